#pragma once
#include "protocol/ChatData.h"
#include "protocol/MatchData.h"

// The kinds of lines that a lobby's chat shows.
enum class ChatDataType { DEFAULT, PLAYER_LEFT, PLAYER_JOINED, CATEGORY_CHANGED, GAME_STARTING, BET_CHANGED, WAITING_FOR_READY };

// One line of a lobby's chat. The server sends the sender and the message; the lobby screen fills the rest in.
struct LobbyChatData : ChatMessageKeys
{
    QString uid;
    std::optional<Friend> player;               // the sender, or whom the line is about
    int categoryId = 0;
    QString message;                            // what the line shows
    Sprite emojiSprite;
    bool isSticker = false;
    double remainingTime = 0;                   // of the countdown to the match
    ChatDataType chatDataType = ChatDataType::DEFAULT;
    QString gameStartingTitle;
    FriendlyBetType friendlyBetType = FriendlyBetType::ICE_CREAM;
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
    QList<LobbyChatData> lastMessages;
    bool IsOwner(const QString& userUid) const { return !ownerUid.isEmpty() && userUid == ownerUid; }
};
