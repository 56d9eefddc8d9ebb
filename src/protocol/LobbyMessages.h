/*
 * Declares what client and server tell each other about a private lobby. `LobbyDataResponse`
 * brings the whole lobby, and `GetLobbyData()` converts it into the client's own record. The
 * smaller responses each report one change, such as a player, the owner, the category or the bet,
 * with just the values that differ. Each struct passes itself to `WebSocketData` and describes its
 * content with its own `Fields()`.
 */
#pragma once
#include "protocol/LobbyData.h"
#include "protocol/MatchMessages.h"

// Messages of a private lobby. Requests without content have no struct.

struct JoinLobbyRequest : WebSocketData<JoinLobbyRequest>
{
    QString uid;                                // the lobby's id or its access key
    static const RecordFields& Fields();
};

struct LobbyDataResponse : WebSocketData<LobbyDataResponse>
{
    QString id;
    QString owner_id;
    QString access_key;
    // 0 passes into `LobbyData` unchanged; `LobbyData::GetCategoryId()` reads it as category 1.
    int category = 0;
    QList<Friend> players;
    // Converts to the plain enum when `GetLobbyData()` fills the lobby record.
    WireEnum<FriendlyBetType> bet;
    int created_at = 0;
    int updated_at = 0;
    WireEnum<AppState> status;
    QList<LobbyMessage> last_msgs;
    LobbyData GetLobbyData() const;
    static const RecordFields& Fields();
};

struct LeaveLobbyResponse : WebSocketData<LeaveLobbyResponse>
{
    WireEnum<SocketDataStatus> status;
    static const RecordFields& Fields();
};

// Has no content: its arrival is the whole message.
struct StartLobbyMatchResponse : WebSocketData<StartLobbyMatchResponse>
{
    static const RecordFields& Fields();
};

// ---- The lobby's players

struct InviteFriendsRequest : WebSocketData<InviteFriendsRequest>
{
    // One request can invite several friends.
    QStringList uids;
    static const RecordFields& Fields();
};

struct InviteFriendsResponse : WebSocketData<InviteFriendsResponse>
{
    WireEnum<SocketDataStatus> status;
    static const RecordFields& Fields();
};

struct InvitedLobbyResponse : WebSocketData<InvitedLobbyResponse>
{
    QString from;                               // the friend who invites
    QString lobby;
    static const RecordFields& Fields();
};

struct UserJoinedLobbyResponse : WebSocketData<UserJoinedLobbyResponse>
{
    // A complete profile of the same type as the entries of `LobbyData::players`, so the newcomer
    // needs no separate lookup.
    Friend data;
    static const RecordFields& Fields();
};

struct UserLeftLobbyResponse : WebSocketData<UserLeftLobbyResponse>
{
    // Enough to find the player with `LobbyData::GetPlayer()`.
    QString uid;
    static const RecordFields& Fields();
};

struct OwnerChangedResponse : WebSocketData<OwnerChangedResponse>
{
    // The new owner, comparable with `LobbyData::ownerUid`.
    QString uid;
    static const RecordFields& Fields();
};

// ---- The category and the bet of the next match

struct ChangeLobbyCategoryRequest : WebSocketData<ChangeLobbyCategoryRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct CategoryChangedResponse : WebSocketData<CategoryChangedResponse>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct SuggestCategoryRequest : WebSocketData<SuggestCategoryRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct CategorySuggestedResponse : WebSocketData<CategorySuggestedResponse>
{
    QString uid;                                // who suggests it
    // The suggested category, which the other category messages call `id`.
    int cat = 0;
    static const RecordFields& Fields();
};

struct ChangeLobbyBetRequest : WebSocketData<ChangeLobbyBetRequest>
{
    WireEnum<FriendlyBetType> bet;
    static const RecordFields& Fields();
};

struct LobbyBetChangedResponse : WebSocketData<LobbyBetChangedResponse>
{
    WireEnum<FriendlyBetType> bet;
    static const RecordFields& Fields();
};

// ---- The lobby's chat

struct LobbySendMessageRequest : WebSocketData<LobbySendMessageRequest>, ChatMessageKeys
{
    // The content comes from `ChatMessageKeys`; the sender's uid is not part of the request.
    static const RecordFields& Fields();
};

// Shares its members with the stored messages in `LobbyDataResponse::last_msgs`, so that live and
// earlier lines have the same form.
struct ReceivedLobbyMessageResponse : WebSocketData<ReceivedLobbyMessageResponse>, LobbyMessage
{
    // Hides the `Fields()` inherited from `LobbyMessage`.
    static const RecordFields& Fields();
};
