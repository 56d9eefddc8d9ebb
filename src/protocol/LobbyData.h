#pragma once
#include "protocol/ChatData.h"
#include "protocol/MatchData.h"

// The kinds of lines that a lobby's chat shows.
enum class ChatDataType { DEFAULT, PLAYER_LEFT, PLAYER_JOINED, CATEGORY_CHANGED, GAME_STARTING, BET_CHANGED, WAITING_FOR_READY };

// One line of a lobby's chat: what a player writes (DEFAULT), or what happens in the lobby.
struct LobbyChatData : ChatData
{
    ChatDataType chatDataType = ChatDataType::DEFAULT;
    int categoryId = 0;
    FriendlyBetType friendlyBetType = FriendlyBetType::ICE_CREAM;
    double startsAt = 0;                        // when the countdown to the match ends, in the time of Frame::Time()
};

// A chat message as the lobby keeps it for players who join later.
struct LobbyMessage : ChatMessageKeys
{
    QString uid;
    static const RecordFields& Fields();
};

// The private lobby that the player is in.
struct LobbyData
{
    QString lobbyId;
    QString ownerUid;
    QString accessKey;                          // what others type to join
    QList<Friend> players;
    int categoryId = 0;
    FriendlyBetType betType = FriendlyBetType::ICE_CREAM;
    int createdTime = 0;
    int updatedTime = 0;
    AppState appState = AppState::NOT_STARTED;
    QList<LobbyMessage> lastMessages;
    const Friend* GetPlayer(const QString& uid) const;
    int GetCategoryId() const { return std::max(categoryId, 1); }      // the first category until another is chosen
    bool IsOwner(const QString& userUid) const { return !ownerUid.isEmpty() && userUid == ownerUid; }
};
