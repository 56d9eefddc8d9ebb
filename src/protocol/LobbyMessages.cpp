/*
 * Lists the fields of the lobby messages and turns the server's description of a lobby into the
 * `LobbyData` that the client works with.
 */
#include "protocol/LobbyMessages.h"

FIELDS(JoinLobbyRequest, uid)
FIELDS(LobbyDataResponse, id, owner_id, access_key, category, players, bet, created_at, updated_at, status, last_msgs)
FIELDS(LeaveLobbyResponse, status)
FIELDS(StartLobbyMatchResponse)
FIELDS(InviteFriendsRequest, uids)
FIELDS(InviteFriendsResponse, status)
FIELDS(InvitedLobbyResponse, from, lobby)
FIELDS(UserJoinedLobbyResponse, data)
FIELDS(UserLeftLobbyResponse, uid)
FIELDS(OwnerChangedResponse, uid)
FIELDS(ChangeLobbyCategoryRequest, id)
FIELDS(CategoryChangedResponse, id)
FIELDS(SuggestCategoryRequest, id)
FIELDS(CategorySuggestedResponse, uid, cat)
FIELDS(ChangeLobbyBetRequest, bet)
FIELDS(LobbyBetChangedResponse, bet)
FIELDS(LobbySendMessageRequest, type, text, msg_id)
FIELDS(ReceivedLobbyMessageResponse, uid, type, text, msg_id)

LobbyData LobbyDataResponse::GetLobbyData() const
{
    // Positional, so the order must follow the declarations in `LobbyData`, where the players come
    // before the category. Swapping neighbours of the same type, such as the two times, would
    // still compile.
    return {id, owner_id, access_key, players, category, bet, created_at, updated_at, status, last_msgs};
}
