#pragma once
#include "core/Event.h"
#include <memory>

enum class UserStatusType;
struct ChatSession;
struct ChatSessionMessagesResponse;
struct DeltaCurrencyData;
struct Friend;
struct PrivateMessage;
struct TrophyRoadItemData;
struct User;
struct UserDataChanged;
struct VersusListItemData;
struct VersusPlayerInvitedResponse;
struct VersusSessionData;

// What the application object tells the screens, and what they tell each other through it.
struct AppEvents
{
    // ---- Connection
    inline static const Event<> ON_WEB_SOCKET_CONNECTED_EVENT;
    inline static const Event<> ON_WEB_SOCKET_DISCONNECTED_EVENT;                       // only if Connection doesn't alert the player itself
    inline static const Event<> ON_WEB_SOCKET_ERRORED_EVENT;
    inline static const Event<> ANSWER_MISSING_EVENT;                                   // an answer didn't come in time: screens stop waiting for it
    inline static const Event<> PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT;

    // ---- The player
    inline static const Event<UserDataChanged> USER_DATA_CHANGED_EVENT;
    inline static const Event<DeltaCurrencyData> ANIMATE_HEADER_WITH_ANIM_EVENT;        // plays a gain that the record holds already
    inline static const Event<TrophyRoadItemData> ANIMATE_PROFILE_WITH_ANIM_EVENT;      // an item from the trophy road
    inline static const Event<> REFRESH_DOTS;                                           // the marks of new items have changed

    // ---- Matches and lobbies
    inline static const Event<> MATCH_DATA_CHANGED_EVENT;
    inline static const Event<> GAME_STATE_DATA_CHANGED_EVENT;
    inline static const Event<> GAME_SCENE_ON_RESUME_EVENT;                             // the match or lobby of the game scene was read again
    inline static const Event<> GAME_SCENE_MATCH_GONE_EVENT;                            // the match of the game scene has ended while the player was away
    inline static const Event<> LOBBY_DATA_CHANGED_EVENT;
    inline static const Event<Friend> INVITED_LOBBY_EVENT;

    // ---- Friends and notifications
    inline static const Event<Friend> FRIENDS_DATA_CHANGED_EVENT;                       // the friend who came or went; empty after other changes
    inline static const Event<Friend, UserStatusType> FRIENDS_STATUS_CHANGED_EVENT;     // the friend, and the status before
    inline static const Event<Friend> FRIEND_REQUEST_RECEIVED_EVENT;
    inline static const Event<Friend> FRIEND_REQUEST_ACCEPTED_EVENT;
    inline static const Event<> FRIEND_REQUEST_DATA_CHANGED_EVENT;
    inline static const Event<> NOTIFICATION_DATA_CHANGED_EVENT;
    inline static const Event<QString> USER_BLOCKED_EVENT;                              // uid
    inline static const Event<QString> USER_UNBLOCKED_EVENT;                            // uid
    inline static const Event<QString> USER_REPORTED_EVENT;                             // uid

    // ---- Private chat
    inline static const Event<std::shared_ptr<ChatSessionMessagesResponse>, ChatSession> CHAT_SESSION_MESSAGES_RESPONSE_EVENT;
    inline static const Event<PrivateMessage, bool, ChatSession> PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT;// whether there was a session before
    inline static const Event<PrivateMessage, bool> PRIVATE_CHAT_MESSAGE_SENT_EVENT;    // whether there was a session before
    inline static const Event<> CHAT_SESSION_UPDATE_EVENT;
    inline static const Event<QString> CHAT_SESSION_DELETED_EVENT;                      // uid of the other player
    inline static const Event<QString> CHAT_SESSION_ACCEPTED_EVENT;                     // uid of the other player

    // ---- Purchases
    inline static const Event<> ON_PURCHASED_EVENT;
    inline static const Event<QString> ON_PROMO_PRODUCT_PURCHASED_EVENT;                // product id
    inline static const Event<User> ON_NOAD_PRODUCT_PURCHASED_EVENT;
    inline static const Event<DeltaCurrencyData> VIDEO_PROMO_VIDEO_REWARD_CLAIMED;

    // ---- One-to-one matches
    inline static const Event<> VERSUS_MATCH_DATA_CHANGED_EVENT;
    inline static const Event<> VERSUS_MATCH_OPENED_EVENT;                              // only for a match that the player has chosen, not when it is read again
    inline static const Event<> VERSUS_LIST_DATA_CHANGED_EVENT;
    inline static const Event<VersusListItemData> VERSUS_MATCH_STARTED_EVENT;
    inline static const Event<VersusSessionData> VERSUS_MESSAGE_RECEIVED_EVENT;
    inline static const Event<VersusListItemData> VERSUS_MATCH_ENDED_EVENT;
    inline static const Event<VersusListItemData> VERSUS_MATCH_YOUR_TURN_EVENT;
    inline static const Event<VersusPlayerInvitedResponse> VERSUS_INVITE_RECEIVED_EVENT;
    inline static const Event<> CHALLENGES_ENDED_EVENT;                                 // refused, declined or lost: no challenge counts as sent any more
    inline static const Event<> VERSUS_SESSION_DATA_CHANGED_EVENT;
};
