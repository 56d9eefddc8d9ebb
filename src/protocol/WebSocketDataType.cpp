/*
 * Maps message types to their wire texts and classes, and back again, from one constexpr table
 * with a row for each WebSocketDataType. Going from a type to its text or class is a plain array
 * access, so the rows must stand in the order of the enumeration, which a static_assert proves at
 * compile time. The way back, from a class, a type string or an answered request, goes through
 * hash indexes. Each is built from the table at the first call of its lookup function and is only
 * read afterwards. A lookup that finds nothing yields UNDEFINED, and callers have to expect that.
 */
#include "protocol/WebSocketDataType.h"
#include "protocol/AccountMessages.h"
#include "protocol/EconomyMessages.h"
#include "protocol/FriendMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/QodMessages.h"
#include "protocol/SessionMessages.h"
#include "protocol/SwipeMessages.h"
#include "protocol/VersusChatMessages.h"
#include "protocol/VersusMessages.h"
#include "protocol/VersusQuestionMessages.h"
#include <array>
#include <nlohmann/json.hpp>
#include <unordered_map>

namespace {
using enum WebSocketDataType;

// What the table needs of a message class, as two function pointers without the class in their
// type, so that rows for different classes fit into one array. Both are null in a row that gives
// {}, as UNDEFINED and MULTIPLE_TYPE do, so they have to be tested before a call.
struct MessageClass
{
    // A function and not the record itself: its address is a constant that a constexpr table can
    // hold, while the record is asked for only at run time.
    const RecordFields& (*fields)() = nullptr;
    std::shared_ptr<BaseWebSocketData> (*read)(const nlohmann::json&) = nullptr;
};

// Class<LoginRequest>, for example, holds &LoginRequest::Fields and the reader instantiated for
// LoginRequest. A class named in the table therefore needs a static Fields() and its header among
// the includes above.
template <class T>
constexpr MessageClass Class{&T::Fields, &ReadWebSocketData<T>};
// For rows without a class of their own. They still have a reader, unlike the rows with {}, for
// which Read() returns null. As they all share the record of BaseWebSocketData, their class can't
// tell one such message from another.
constexpr MessageClass NO_CONTENT = Class<BaseWebSocketData>;

// One row of the table. The members with defaults may be left out, so most requests end after
// their class. A typeString need not be unique: a request and its response can share one, as with
// "find_match", and so can two responses, as with "account_linked".
struct Message
{
    // Must equal the position of the row, because lookups by type use it as the array index.
    WebSocketDataType type;
    std::string_view typeString;
    MessageClass messageClass;
    std::string_view replyString{};             // the type string of the request that this message answers
    // Picks the row that gets the error when several rows name the same request in replyString.
    // Where just one row does, as for "vs_attack", the flag changes nothing in the index.
    bool isErrorResponse = false;
};

// Some of these texts are misspelled: so the server knows them.
// Many replies name no request, and must stay so: when the server refuses such a request, screens expect the error under the request's
// type (as ADD_FRIEND_REQUEST), and not under the reply's.
constexpr auto MESSAGES = std::to_array<Message>({
    {UNDEFINED, "undefined", {}},
    {MULTIPLE_TYPE, "undefined", {}},

    {LOGIN_REQUEST, "login", Class<LoginRequest>},
    {GET_PROFILE_REQUEST, "my_profile", NO_CONTENT},
    {FIND_MATCH_REQUEST, "find_match", Class<FindMatchRequest>},
    {ANSWER_REQUEST, "answer", Class<AnswerRequest>},
    {READY_TO_START_REQUEST, "ready_to_start", NO_CONTENT},
    {USE_BOOSTER_REQUEST, "use_booster", Class<UseBoosterRequest>},
    {SEND_MATCH_MESSAGE_REQUEST, "send_match_msg", Class<SendMatchMessageRequest>},
    {CANCEL_FIND_MATCH_REQUEST, "stop_finding", NO_CONTENT},
    {GET_MATCH_DATA_REQUEST, "get_match_data", NO_CONTENT},
    {GET_PLAYER_PROFILE_REQUEST, "player_profile", Class<GetPlayerProfileRequest>},
    {ADD_FRIEND_REQUEST, "send_friend_request", Class<AddFriendRequest>},
    {ACCEPT_FRIEND_REQUEST, "accept_friend_request", Class<AcceptFriendRequest>},
    {REJECT_FRIEND_REQUEST, "reject_friend_request", Class<RejectFriendRequest>},
    {DELETE_FRIEND_REQUEST, "delete_friend", Class<DeleteFriendRequest>},
    {GET_FRIENDS_REQUEST, "get_friends", NO_CONTENT},
    {GET_MATCH_HISTORY_REQUEST, "get_match_history", NO_CONTENT},
    {CREATE_LOBBY_REQUEST, "create_lobby", NO_CONTENT},
    {LEAVE_LOBBY_REQUEST, "leave_lobby", NO_CONTENT},
    {INVITE_FRIENDS_REQUEST, "invite_lobby", Class<InviteFriendsRequest>},
    {JOIN_LOBBY_REQUEST, "join_lobby", Class<JoinLobbyRequest>},
    {START_LOBBY_MATCH_REQUEST, "start_match_lobby", NO_CONTENT},
    {CHANGE_LOBBY_CATEGORY_REQUEST, "change_lobby_category", Class<ChangeLobbyCategoryRequest>},
    {LOBBY_SEND_MESSAGE_REQUEST, "send_msg_lobby", Class<LobbySendMessageRequest>},
    {SUGGEST_CATEGORY_REQUEST, "suggest_lobby_category", Class<SuggestCategoryRequest>},
    {CHANGE_LOBBY_BET_REQUEST, "change_lobby_bet", Class<ChangeLobbyBetRequest>},
    {GET_CHAT_SESSIONS_REQUEST, "get_chat_sessions", Class<GetChatSessionsRequest>},
    {SEND_PRIVATE_CHAT_MESSAGE_REQUEST, "send_chat_msg", Class<SendPrivateChatMessageRequest>},
    {READ_CHAT_MESSAGES_REQUEST, "read_chat_session_msgs", Class<ReadChatMessagesRequest>},
    {DELETE_CHAT_SESSION_REQUEST, "delete_chat_session", Class<DeleteChatSessionRequest>},
    {ACCEPT_CHAT_SESSION_REQUEST, "accept_chat_session", Class<AcceptChatSessionRequest>},
    {GET_LEADERBOARD_DATA_REQUEST, "get_leaderboard_data", NO_CONTENT},
    {SET_LAST_READ_MESSAGE_ID_REQUEST, "set_last_read_msg_id", Class<SetLastReadMessageIdRequest>},
    {SEARCH_PLAYERS_REQUEST, "search_players", Class<SearchPlayersRequest>},
    {PURCHASE_REQUEST, "purchase", Class<PurchaseRequest>},
    {SOCIAL_LINK_REQUEST, "social_link", Class<SocialLinkRequest>},
    {SOCIAL_UNLINK_REQUEST, "social_unlink", Class<SocialUnlinkRequest>},
    {SELECT_SOCIAL_ACCOUNT_REQUEST, "select_social_account", Class<SelectSocialAccountRequest>},
    {GET_FACEBOOK_FRIENDS_REQUEST, "get_fb_profiles", Class<GetFacebookFriendsRequest>},
    {ADD_FACEBOOK_FRIENDS_REQUEST, "send_friend_requests", Class<AddFacebookFriendsRequest>},
    {CHANGE_AVATAR_REQUEST, "select_avatar", Class<ChangeAvatarRequest>},
    {SELECT_PROFILE_REQUEST, "select_profile", Class<SelectProfileRequest>},
    {CHANGE_NICKNAME_REQUEST, "change_nickname", Class<ChangeNicknameRequest>},
    {CLAIM_VIDEO_PROMO_REQUEST, "claim_watch_earn", NO_CONTENT},
    {SET_PUSH_NOTIFICATION_ID_REQUEST, "set_pn_id", Class<SetPushNotificationConfigRequest>},
    {BLOCK_USER_REQUEST, "block_user", Class<BlockUserRequest>},
    {UNBLOCK_USER_REQUEST, "unblock_user", Class<UnBlockUserRequest>},
    {REPORT_USER_REQUEST, "report_user", Class<ReportUserRequest>},
    {SPIN_WHEEL_REQUEST, "spin_wheel", Class<SpinWheelRequest>},
    {RESET_BOOSTERS_REQUEST, "reset_boosters", NO_CONTENT},
    {CHANGE_COVER_REQUEST, "change_cover", Class<ChangeCoverImageRequest>},
    {CHANGE_REACTION_REQUEST, "change_reaction", Class<ChangeReactionRequest>},
    {CHANGE_EMOTE_PACK_REQUEST, "change_emote_pack", Class<ChangeEmotePackRequest>},
    {CLAIM_TROPHY_ROAD_REWARD_REQUEST, "claim_trophy_road_reward", Class<ClaimTrophyRoadRewardRequest>},
    {DELETE_ACCOUNT_REQUEST, "delete_account", NO_CONTENT},
    {GET_SPIN_REWARDED_TOKEN, "get_spin_rewarded_token", NO_CONTENT},
    {RESET_BOOSTERS_VIDEO_REQUEST, "reset_boosters_video", NO_CONTENT},
    {CLAIM_SHARE_REWARD_REQUEST, "claim_share_reward", NO_CONTENT},
    {CLAIM_MULTIPLIED_REWARD_REQUEST, "claim_multiplier_reward", NO_CONTENT},
    {QUESTION_OF_THE_DAY_REQUEST, "qod", NO_CONTENT},
    {QUESTION_OF_THE_DAY_ANSWER_REQUEST, "qod_answer", Class<QuestionOfTheDayAnswerRequest>},
    {QUESTION_OF_THE_DAY_CLAIM_REWARD_REQUEST, "qod_claim_reward", NO_CONTENT},
    {GET_VIDEO_TICKET_REWARD_REQUEST, "get_video_ticket_reward", NO_CONTENT},
    {CLAIM_VIDEO_TICKET_REWARD_REQUEST, "claim_video_ticket_reward", NO_CONTENT},
    {CLAIM_VIDEO_ENERGY_REWARD_REQUEST, "claim_video_energy_reward", NO_CONTENT},
    {BUY_ENERGY_REQUEST, "buy_energy", NO_CONTENT},
    {CONSUME_ENERGY_REQUEST, "consume_energy", NO_CONTENT},
    {CLAIM_RATE_REWARD_REQUEST, "claim_rate_reward", NO_CONTENT},
    {RATE_QUESTION_REQUEST, "rate_question", Class<RateQuestionRequest>},
    {GET_QOD_DATA_REQUEST, "get_qod", NO_CONTENT},
    {CHANGE_COUNTRY_REQUEST, "change_country", Class<ChangeCountryRequest>},
    {GET_SWIPE_LIST_REQUEST, "swipe_list", Class<GetSwipeListRequest>},
    {SWIPE_ACTION_REQUEST, "swipe_action", Class<SwipeActionRequest>},
    {SWIPE_MORE_REQUEST, "swipe_more", Class<SwipeMoreRequest>},
    {SWIPE_MORE_CAN_WATCH_AD_REQUEST, "swipe_more_can_watch_ad", NO_CONTENT},
    {VERSUS_MATCH_UP_REQUEST, "vs_matchup_request", Class<VersusMatchUpRequest>},
    {VERSUS_ANSWER_REQUEST, "vs_answer", Class<VersusAnswerRequest>},
    {VERSUS_ATTACK_QUESTION_REQUEST, "vs_attack", Class<VersusAttackRequest>},
    {VERSUS_CHANGE_QUESTION_REQUEST, "vs_change_question", Class<VersusChangeQuestionRequest>},
    {VERSUS_GET_NEXT_QUESTION_REQUEST, "vs_get_question", Class<VersusGetNextQuestionRequest>},
    {VERSUS_GET_MATCH_REQUEST, "vs_match", Class<VersusGetMatchRequest>},
    {VERSUS_GET_ACTIVE_MATCHES_REQUEST, "get_vs_matches", Class<VersusGetActiveMathesRequest>},
    {VERSUS_GET_MATCH_REQUESTS_REQUEST, "get_vs_match_requests", Class<VersusGetMatchRequestsRequest>},
    {VERSUS_USE_INSTANT_BOOSTER_REQUEST, "vs_use_instant_booster", Class<VersusUseInstantBoosterRequest>},
    {VERSUS_UNSUBSCRIBE_MATCH_REQUEST, "vs_unsubscribe", Class<VersusUnsubscribeMatchRequest>},
    {SWIPE_ADD_TO_LIST_REQUEST, "swipe_add_to_list", Class<SwipeAddToListRequest>},
    {VERSUS_SEND_CHAT_MESSAGE_REQUEST, "send_vs_msg", Class<VersusSendChatMessageRequest>},
    {VERSUS_GET_SESSIONS_REQUEST, "get_vs_sessions", Class<VersusGetSessionsRequest>},
    {VERSUS_GET_MESSAGES_REQUEST, "read_vs_msgs", Class<VersusGetMessagesRequest>},
    {CHANGE_SOCIALS_REQUEST, "change_socials", Class<ChangeSocialsRequest>},
    {GET_VS_SESSION_REQUEST, "get_vs_session", Class<GetVsSessionRequest>},
    {VERSUS_RESIGN_GAME_REQUEST, "vs_resign", Class<VersusResignGameRequest>},
    {VERSUS_SWITCH_MUTE_CHAT_REQUEST, "vs_chat_mute", Class<VersusSwitchMuteChatRequest>},
    {CLAIM_DAILY_CHEST_REQUEST, "claim_chest", NO_CONTENT},
    {VERSUS_USE_EXTRA_LIFE_REQUEST, "vs_extra_life", Class<VersusUseExtraLifeRequest>},

    {MAINTENANCE_RESPONSE, "maintenance", Class<MaintenanceResponse>},
    {LOGIN_INFO_RESPONSE, "login_info", Class<LoginInfoResponse>, "login"},
    {PROFILE_RESPONSE, "profile", Class<GetProfileResponse>, "my_profile"},
    {FIND_MATCH_RESPONSE, "find_match", Class<FindMatchResponse>, "find_match"},
    {MATCH_CREATED_RESPONSE, "match_created", Class<MatchCreatedResponse>},
    {GAME_STARTED_RESPONSE, "game_started", Class<GameStartedResponse>},
    {PLAYER_READY_TO_START_RESPONSE, "ready_to_start", NO_CONTENT},
    {NEXT_STATE_RESPONSE, "next_state", Class<NextStateResponse>},
    {PLAYER_ANSWERED_RESPONSE, "answered", Class<PlayerAnsweredResponse>},
    {PLAYER_USED_BOOSTER_RESPONSE, "booster_used", Class<PlayerUsedBoosterResponse>, "use_booster"},
    {GAME_END_RESPONSE, "game_over", Class<GameEndResponse>},
    {PLAYER_SENT_MATCH_MESSAGE_RESPONSE, "match_msgs_received", Class<PlayerSentMatchMessageResponse>},
    {CANCEL_FIND_MATCH_RESPONSE, "stop_finding", NO_CONTENT},
    {MATCH_DATA_RESPONSE, "match_data", Class<MatchDataResponse>},
    {ADD_FRIEND_RESPONSE, "friend_request_sent", Class<AddFriendResponse>},
    {FRIEND_DELETED_RESPONSE, "friend_deleted", Class<FriendDeletedResponse>},
    {GET_FRIENDS_RESPONSE, "friends_data", Class<GetFriendsResponse>},
    {FRIEND_REQUEST_RECEIVED_RESPONSE, "friend_request_received", Class<FriendRequestReceivedResponse>},
    {FRIEND_REQUEST_ACCEPTED_RESPONSE, "friend_request_accepted", Class<FriendRequestAcceptedResponse>},
    {FRIEND_REQUEST_REJECTED_RESPONSE, "friend_request_rejected", Class<FriendRequestRejectedResponse>},
    {FRIEND_STATUS_CHANGED_RESPONSE, "friend_status_changed", Class<FriendStatusChangedResponse>},
    {MATCH_HISTORY_RESPONSE, "match_history", Class<MatchHistoryResponse>},
    {CREATE_LOBBY_RESPONSE, "lobby_created", Class<LobbyDataResponse>, "create_lobby"},
    {LEAVE_LOBBY_RESPONSE, "leave_data", Class<LeaveLobbyResponse>},
    {INVITE_FRIENDS_RESPONSE, "invite_lobby", Class<InviteFriendsResponse>},
    {INVITED_LOBBY_RESPONSE, "invited_lobby", Class<InvitedLobbyResponse>},
    {START_LOBBY_MATCH_RESPONSE, "start_match_lobby", Class<StartLobbyMatchResponse>, "start_match_lobby"},
    {JOIN_LOBBY_RESPONSE, "lobby_data", Class<LobbyDataResponse>, "join_lobby"},
    {USER_LEFT_LOBBY_RESPONSE, "user_left_lobby", Class<UserLeftLobbyResponse>},
    {USER_JOINED_LOBBY_RESPONSE, "user_joined_lobby", Class<UserJoinedLobbyResponse>},
    {CATEGORY_CHANGED_RESPONSE, "category_changed", Class<CategoryChangedResponse>},
    {RECEIVED_LOBBY_MESSAGE_RESPONSE, "lobby_msgs_received", Class<ReceivedLobbyMessageResponse>},
    {OWNER_CHANGED_RESPONSE, "owner_changed", Class<OwnerChangedResponse>},
    {CATEGORY_SUGGESTED_RESPONSE, "category_suggested", Class<CategorySuggestedResponse>},
    {LOBBY_BET_CHANGED_RESPONSE, "lobby_bet_changed", Class<LobbyBetChangedResponse>},
    {CHAT_SESSIONS_RESPONSE, "chat_sessions", Class<ChatSessionsResponse>},
    {PRIVATE_CHAT_MESSAGE_SENT_RESPONSE, "chat_msg_sent", Class<PrivateChatMessageReceivedResponse>, "send_chat_msg"},
    {PRIVATE_CHAT_MESSAGE_RECEIVED_RESPONSE, "chat_msg_received", Class<PrivateChatMessageReceivedResponse>},
    {CHAT_SESSION_MESSAGES_RESPONSE, "session_msgs", Class<ChatSessionMessagesResponse>},
    {CHAT_SESSION_DELETED_RESPONSE, "chat_session_deleted", Class<ChatSessionDeletedResponse>},
    {CHAT_SESSION_ACCEPTED_RESPONSE, "accepted", Class<ChatSessionAcceptedResponse>},
    {CHAT_REQUEST_ACCEPTED_RESPONSE, "chat_request_accepted", Class<ChatRequestAcceptedResponse>},
    {GET_LEADERBOARD_DATA_RESPONSE, "leaderboard_data", Class<GetLeaderboardDataResponse>},
    {SET_LAST_READ_MESSAGE_ID_RESPONSE, "set_last_read_msg_id", Class<SetLastReadMessageIdReponse>},
    {SEARCH_PLAYERS_RESPONSE, "search_players", Class<SearchPlayersResponse>},
    {PURCHASE_RESPONSE, "purchased", Class<PurchaseResponse>, "purchase"},
    {SOCIAL_LINK_RESPONSE, "account_linked", Class<SocialLinkResponse>},
    {SOCIAL_ALREADY_LINKED_RESPONSE, "account_linked", Class<SocialAlreadyLinkedResponse>, "social_link"},
    {SOCIAL_UNLINK_RESPONSE, "account_unlinked", Class<SocialUnlinkResponse>},
    {SELECT_SOCIAL_ACCOUNT_RESPONSE, "social_account_selected", Class<SelectedSocialAccountResponse>},
    {FACEBOOK_FRIENDS_RESPONSE, "fb_profiles", Class<FacebookFriendsResponse>},
    {ADD_FACEBOOK_FRIENDS_RESPONSE, "send_friend_requests", Class<AddFacebookFriendsResponse>},
    {CHANGE_AVATAR_RESPONSE, "avatar_updated", Class<ChangeAvatarResponse>},
    {CHANGE_PROFILE_PICTURE_RESPONSE, "profile_selected", NO_CONTENT},
    {CHANGE_NICKNAME_RESPONSE, "nickname_changed", Class<ChangeNicknameResponse>, "change_nickname"},
    {LEVEL_UP_RESPONSE, "level_up", Class<LevelUpResponse>},
    {VIDE_PROMO_RESPONSE, "video_promo", Class<VideoPromoResponse>},
    {CLAIM_VIDEO_PROMO_RESPONSE, "watch_earn_claimed", Class<ClaimedVideoPromoResponse>},
    {PUSH_NOTIFICATION_ID_RESPONSE, "pn_id_setted", Class<PushNotificationIdResponse>},
    {BLOCK_USER_RESPONSE, "user_blocked", Class<BlockUserResponse>},
    {UNBLOCK_USER_RESPONSE, "user_unblocked", Class<UnBlockUserResponse>},
    {REPORT_USER_RESPONSE, "user_reported", Class<ReportUserResponse>},
    {SPIN_WHEEL_RESPONSE, "wheel_reward_claimed", Class<SpinWheelResponse>, "spin_wheel"},
    {CHANGE_COVER_RESPONSE, "cover_changed", Class<ChangeCoverImageResponse>},
    {CHANGE_REACTION_RESPONSE, "reaction_changed", Class<ChangeReactionResponse>},
    {CHANGE_EMOTE_PACK_RESPONSE, "emote_pack_changed", Class<ChangeEmotePackResponse>},
    {CLAIM_TROPHY_ROAD_REWARD_RESPONSE, "trophy_road_claimed", Class<ClaimTrophyRoadRewardResponse>, "claim_trophy_road_reward"},
    {DELETE_ACCOUNT_RESPONSE, "delete_account", Class<DeleteAccountResponse>},
    {GET_SPIN_REWARDED_TOKEN_RESPONSE, "token_created", Class<GetSpinTokenResponse>},
    {CLAIM_SHARE_REWARD_RESPONSE, "share_reward_claimed", Class<ClaimShareRewardResponse>, "claim_share_reward"},
    {CLAIM_MULTIPLIED_REWARD_RESPONSE, "claim_multiplier_rewarded", Class<ClaimMultipliedRewardResponse>, "claim_multiplier_reward"},
    {QUESTION_OF_THE_DAY_RESPONSE, "qod", Class<QuestionOfTheDayResponse>, "qod"},
    {QUESTION_OF_THE_DAY_ANSWER_RESPONSE, "qod_answered", Class<QuestionOfTheDayAnswerResponse>},
    {QUESTION_OF_THE_DAY_CLAIM_REWARD_RESPONSE, "qod_claim_rewarded", Class<QuestionOfTheDayClaimRewardResponse>, "qod_claim_reward"},
    {GET_VIDEO_TICKET_REWARD_RESPONSE, "video_ticket_rewarded", Class<GetVideoTicketRewardResponse>},
    {CLAIM_VIDEO_TICKET_REWARD_RESPONSE, "video_ticket_reward_claimed", Class<ClaimVideoTicketRewardResponse>, "claim_video_ticket_reward"},
    {CLAIM_VIDEO_ENERGY_REWARD_RESPONSE, "video_energy_reward_claimed", Class<ClaimVideoEnergyRewardResponse>, "claim_video_energy_reward"},
    {BUY_ENERGY_RESPONSE, "bought_energy", Class<BuyEnergyResponse>, "buy_energy"},
    {CLAIM_RATE_REWARD_RESPONSE, "rate_rewarded", Class<ClaimRateRewardResponse>, "claim_rate_reward"},
    {RATE_QUESTION_RESPONSE, "rate_question", NO_CONTENT, "rate_question"},
    {CONSUME_ENERGY_RESPONSE, "consume_energy", Class<ConsumeEnergyResponse>, "consume_energy"},
    {GET_QOD_DATA_RESPONSE, "get_qod", Class<GetQodDataResponse>, "get_qod"},
    {CHANGE_COUNTRY_RESPONSE, "change_country", Class<ChangeCountryResponse>, "change_country"},
    {GET_SWIPE_LIST_RESPONSE, "swipe_list", Class<GetSwipeListResponse>, "swipe_list"},
    {SWIPE_ACTION_RESPONSE, "swipe_action", Class<SwipeActionResponse>, "swipe_action"},
    {SWIPE_MORE_RESPONSE, "swipe_more", Class<CurrentGemResponse>, "swipe_more"},
    {SWIPE_MORE_CAN_WATCH_AD_RESPONSE, "swipe_more_can_watch_ad", Class<SwipeMoreCanWatchAdResponse>, "swipe_more_can_watch_ad"},
    {START_1V1_MATCH_RESPONSE, "1v1_match_started", Class<Start1v1MatchResponse>},
    {VERSUS_MATCH_UP_RESPONSE, "request_added", Class<MatchUpResponse>, "vs_matchup_request"},
    {VERSUS_CHANGE_QUESTION_RESPONSE, "vs_change_question", Class<VersusChangeQuestionResponse>, "vs_change_question"},
    {VERSUS_GET_MATCH_RESPONSE, "vs_match", Class<VersusGetVersusMatchResponse>, "vs_match"},
    {VERSUS_GET_ACTIVE_MATCHES_RESPONSE, "vs_matches", Class<VersusGetActiveMatchesResponse>, "get_vs_matches"},
    {VERSUS_GET_MATCH_REQUESTS_RESPONSE, "vs_match_requests", Class<VersusGetMatchRequestsResponse>, "get_vs_match_requests"},
    {VERSUS_GET_NEXT_QUESTION_RESPONSE, "vs_get_question", Class<VersusGetNextQuestionResponse>, "vs_get_question"},
    {VERSUS_ANSWER_NEXT_QUESTION_RESPONSE, "vs_next_question", Class<VersusAnswerNextQuestionResponse>, "vs_answer"},
    {VERSUS_ANSWER_NEXT_STATE_RESPONSE, "vs_next_state", Class<VersusAnswerNextStateResponse>, "vs_answer"},
    {VERSUS_ANSWER_NEXT_TURN_RESPONSE, "vs_next_turn", Class<VersusAnswerNextTurnResponse>, "vs_answer"},
    {VERSUS_ANSWER_NEXT_ROUND_RESPONSE, "vs_next_round", Class<VersusAnswerNextRoundResponse>, "vs_answer"},
    {VERSUS_ANSWER_QUESTION_EXPIRED_RESPONSE, "vs_question_expired", Class<VersusAnswerQuestionExpiredResponse>, "vs_answer"},
    {VERSUS_ANSWER_GAME_OVER_RESPONSE, "vs_game_over", Class<VersusAnswerGameOverResponse>, "vs_answer"},
    {VERSUS_ANSWER_ERROR_RESPONSE, "", NO_CONTENT, "vs_answer", true},
    {VERSUS_ATTACK_ERROR_RESPONSE, "", NO_CONTENT, "vs_attack", true},
    {VERSUS_USE_INSTANT_BOOSTER_RESPONSE, "vs_instant_booster_used", Class<VersusUseInstantBoosterResponse>, "vs_use_instant_booster"},
    {VERSUS_OPP_GET_QUESTION_RESPONSE, "vs_question", NO_CONTENT},
    {VERSUS_OPPONENT_FOUND_GAME_RESPONSE, "vs_opponent_found", Class<VersusOpponentFoundGameRepsonse>},
    {VERSUS_PLAYER_UNSUBSCRIBE_RESPONSE, "vs_opponent_left", Class<VersusOpponentLeftResponse>},
    {VERSUS_PLAYER_JOINED_RESPONSE, "vs_opponent_joined", Class<VersusPlayerJoinedResponse>},
    {VERSUS_PLAYER_INVITED_RESPONSE, "vs_match_invited", Class<VersusPlayerInvitedResponse>},
    {VERSUS_INVITE_MATCH_STARTED_RESPONSE, "1v1_invite_match_started", Class<VersusInviteMatchStartedResponse>},
    {VERSUS_INVITE_ACCEPTED_RESPONSE, "vs_invite_accepted", NO_CONTENT},
    {VERSUS_MY_CHAT_MESSAGE_SENT_RESPONSE, "vs_chat_msg_sent", Class<VersusMyChatMessageSentResponse>, "send_vs_msg"},
    {VERSUS_CHAT_MESSAGE_RECEIVED_RESPONSE, "vs_chat_mgs_received", Class<VersusChatMessageReceivedResponse>},
    {VERSUS_GET_SESSIONS_RESPONSE, "vs_match_sessions", Class<VersusGetSessionsResponse>, "get_vs_sessions"},
    {VERSUS_GET_MESSAGES_RESPONSE, "vs_session_msgs", Class<VersusGetMessagesResponse>, "read_vs_msgs"},
    {CHANGE_SOCIALS_RESPONSE, "socials_changed", Class<ChangeSocialsResponse>, "change_socials"},
    {VERSUS_SWIPE_MATCH_STARTED_RESPONSE, "1v1_swipe_match_started", Class<VersusInviteMatchStartedResponse>},
    {GET_VS_SESSION_RESPONSE, "vs_match_session", Class<GetVsSessionResponse>, "get_vs_session"},
    {VERSUS_RESIGN_GAME_RESPONSE, "vs_resigned", NO_CONTENT, "vs_resign"},
    {VERSUS_OPPONENT_RESIGNED_RESPONSE, "vs_opponent_resigned", Class<VersusOpponentResignedResponse>},
    {VERSUS_SWITCH_MUTE_CHAT_RESPONSE, "chat_muted", NO_CONTENT},
    {VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE, "", Class<VersusMatchUpRequestErrorResponse>, "vs_matchup_request", true},
    {VERSUS_MATCH_INVITE_REJECTED_RESPONSE, "vs_invite_rejected", NO_CONTENT},
    {CLAIM_DAILY_CHEST_RESPONSE, "chest_claimed", Class<ClaimDailyChestResponse>, "claim_chest"},
    {VERSUS_USE_EXTRA_LIFE_RESPONSE, "vs_extra_life", Class<VersusUseExtraLifeResponse>, "vs_extra_life"},
});

// Holds only if each row stands at the position of its type and no row is missing or surplus. It
// relies on COUNT being the last enumerator, so new types go before it.
constexpr bool IsInOrder()
{
    // If the row of LOGIN_REQUEST, at position 2, were deleted, GET_PROFILE_REQUEST with the value
    // 3 would move to position 2 and be caught here.
    for (size_t i = 0; i < MESSAGES.size(); ++i) {
        if (size_t(MESSAGES[i].type) != i)
            return false;
    }
    // Rows missing at the very end shift no other row, so the loop passes and only the count
    // reveals them.
    return MESSAGES.size() == size_t(COUNT);
}
// Turns a forgotten or misplaced row into a build error. Without it, the types behind a missing
// row would quietly get the text and class of their neighbour.
static_assert(IsInOrder(), "every message needs one line, in the order of the enumeration");

// Rests on the order of the enumeration: requests come first, and responses start at
// MAINTENANCE_RESPONSE. A new request has to be placed before that value, in the enumeration as
// well as in the table, or it would be taken for a response. UNDEFINED and MULTIPLE_TYPE lie below
// the bound and count as requests too.
constexpr bool IsRequest(const Message& message) { return message.type < MAINTENANCE_RESPONSE; }
// The values before LOGIN_REQUEST belong to both groups, so the text "undefined" is in the request
// index as well as in the response index. It leads to UNDEFINED in both, since that row comes
// before MULTIPLE_TYPE.
constexpr bool IsResponse(const Message& message) { return message.type < LOGIN_REQUEST || message.type >= MAINTENANCE_RESPONSE; }

// The first message with each key.
template <class Key>
using Index = std::unordered_map<Key, WebSocketDataType>;

// Leads from a message class to its request type. The key is the address of the record that
// Fields() returns, so each class must keep its record at one address for the whole run. Responses
// are left out, because a class can serve both directions, as BaseWebSocketData does.
Index<const RecordFields*> RequestsByClass()
{
    Index<const RecordFields*> index;
    for (const Message& message : MESSAGES) {
        // The second test skips the rows with {}, whose null function must not be called. If
        // several requests share a class, emplace() keeps the first: BaseWebSocketData leads to
        // GET_PROFILE_REQUEST, and the other requests with NO_CONTENT can't be found by class. A
        // request that is to be found this way needs a class of its own.
        if (IsRequest(message) && message.messageClass.fields)
            index.emplace(&message.messageClass.fields(), message.type);
    }
    return index;
}

// Builds the index for one direction, chosen by the predicate. The directions must stay apart
// because they share texts: "qod" is QUESTION_OF_THE_DAY_REQUEST among the requests and
// QUESTION_OF_THE_DAY_RESPONSE among the responses. A common index would keep just the request,
// whose row comes first.
Index<std::string_view> ByType(bool (*isOne)(const Message&))
{
    // The keys are views of string literals in the table, which live as long as the program, so no
    // text has to be copied.
    Index<std::string_view> index;
    for (const Message& message : MESSAGES) {
        // The first row with a text wins, since emplace() leaves an existing key alone. Thus
        // "account_linked" leads to SOCIAL_LINK_RESPONSE, while SOCIAL_ALREADY_LINKED_RESPONSE is
        // found only through the request it answers, "social_link". Changing the order of such
        // rows changes the result.
        if (isOne(message))
            index.emplace(message.typeString, message.type);
    }
    return index;
}

// The message under which the error to a request is told. If several messages answer the request, this is the one with isErrorResponse;
// without such a one it is UNDEFINED.
Index<std::string_view> ResponsesByReply()
{
    Index<std::string_view> index;
    // For "vs_answer", VERSUS_ANSWER_NEXT_QUESTION_RESPONSE enters first.
    // VERSUS_ANSWER_NEXT_STATE_RESPONSE then finds the key taken and turns the entry into
    // UNDEFINED, and the next rows leave it so, until VERSUS_ANSWER_ERROR_RESPONSE with its flag
    // takes the place.
    for (const Message& message : MESSAGES) {
        // Rows that name no request would otherwise all meet under one empty key.
        if (message.replyString.empty())
            continue;
        // If the key exists already, emplace() changes nothing and `entry` points to the older
        // element, which the lines below then judge and perhaps replace.
        const auto [entry, isFirst] = index.emplace(message.replyString, message.type);
        // This looks at the row that holds the entry so far, not at `message`. For an entry that
        // has become UNDEFINED it is row 0, which has no flag, so a flagged row can still take
        // over later.
        const bool isFlagged = MESSAGES[size_t(entry->second)].isErrorResponse;
        // A flagged entry is final, so it doesn't matter whether the flagged row stands before or
        // after the others. "vs_matchup_request" moves from VERSUS_MATCH_UP_RESPONSE to
        // VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE here. Two rows without a flag end as UNDEFINED,
        // because neither may claim the error.
        if (!isFirst && !isFlagged)
            entry->second = message.isErrorResponse ? message.type : UNDEFINED;
    }
    return index;
}

// Gives the same answer for an absent key and for one stored with UNDEFINED, as ResponsesByReply()
// does for ambiguous requests. Key is deduced from both arguments, which must agree exactly, so a
// text has to arrive as a std::string_view.
template <class Key>
WebSocketDataType Find(const Index<Key>& index, const Key& key)
{
    const auto found = index.find(key);
    return found == index.end() ? UNDEFINED : found->second;
}
}

namespace WebSocketDataTypes {
// The type must be below COUNT, because the array access checks no bounds. UNDEFINED and
// MULTIPLE_TYPE both give "undefined", so the text doesn't always lead back to the same type.
QString GetTypeString(WebSocketDataType type)
{
    const std::string_view text = MESSAGES[size_t(type)].typeString;
    // The length is passed along because a string_view promises no terminating zero.
    return QString::fromLatin1(text.data(), text.size());
}

// Lets the class of a request object decide its type, so the object needs no type member for this
// lookup. A response object gives UNDEFINED, unless a request uses the same class.
WebSocketDataType ValueOfRequest(const BaseWebSocketData& data)
{
    // Built at the first call. The language lets one thread do this while others wait, and as the
    // map is only read afterwards, it needs no lock. The same holds for the other static indexes
    // below.
    static const Index<const RecordFields*> index = RequestsByClass();
    // The address is compared and not the content: Class() must return the very record that the
    // static Fields() of the class returns, as an equal copy would not be found.
    const WebSocketDataType type = Find(index, &data.Class());
    // The warning stops nothing: UNDEFINED goes back to the caller, and GetTypeString() would make
    // the text "undefined" of it. A new request class gets its type through a row in the table.
    if (type == UNDEFINED)
        qWarning("GameSocketDataType is missing: %s", data.Class().Name());
    return type;
}

// A text that no response row has gives UNDEFINED and no error. This includes texts that only a
// request uses, such as "login", whose answer comes as "login_info".
WebSocketDataType ValueOfResponseByType(std::string_view value)
{
    static const Index<std::string_view> index = ByType(IsResponse);
    // A view without data compares equal to any empty text, so a missing type has to be recognised
    // by its null pointer, before the lookup.
    return value.data() ? Find(index, value) : UNDEFINED;
}

// Takes the type string of the request, not of the response: "login" gives LOGIN_INFO_RESPONSE.
// UNDEFINED can mean that no row names the request, as for "send_friend_request", or that several
// do and none has the flag.
WebSocketDataType ValueOfResponseByReply(std::string_view value)
{
    static const Index<std::string_view> index = ResponsesByReply();
    // Needs no test for a missing text, since ResponsesByReply() enters no empty key.
    return Find(index, value);
}

// Gives the request's own type, which also exists where ValueOfResponseByReply() has no answer:
// "send_friend_request" leads to ADD_FRIEND_REQUEST here.
WebSocketDataType ValueOfRequestByType(std::string_view value)
{
    static const Index<std::string_view> index = ByType(IsRequest);
    return Find(index, value);
}

// Chooses the class by type alone and leaves the payload to that class's reader. As in
// GetTypeString(), the type must be below COUNT.
std::shared_ptr<BaseWebSocketData> Read(WebSocketDataType type, const nlohmann::json& payload)
{
    const auto read = MESSAGES[size_t(type)].messageClass.read;
    // UNDEFINED and MULTIPLE_TYPE have no reader, so for them the result is null and the payload
    // stays unread. Callers have to test the pointer before they use it.
    return read ? read(payload) : nullptr;
}
}
