#pragma once
#include "core/EventManager.h"

// What the application object tells the screens, and what they tell each other through it. Listed with the values that come along.
struct AppEvents
{
#define EVENT(name) inline static const int name = EventManager::GetNewEventId()

    // ---- Connection
    EVENT(ON_WEB_SOCKET_CONNECTED_EVENT);
    EVENT(ON_WEB_SOCKET_DISCONNECTED_EVENT);            // one that was expected
    EVENT(ON_WEB_SOCKET_ERRORED_EVENT);
    EVENT(PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT);

    // ---- The player
    EVENT(USER_DATA_CHANGED_EVENT);                     // UserDataChanged; from some screens nothing
    EVENT(ANIMATE_HEADER_WITH_ANIM_EVENT);              // DeltaCurrencyData
    EVENT(ANIMATE_PROFILE_WITH_ANIM_EVENT);             // from the trophy road
    EVENT(REFRESH_DOTS);                                // the marks of new items have changed

    // ---- Matches and lobbies
    EVENT(MATCH_DATA_CHANGED_EVENT);
    EVENT(GAME_STATE_DATA_CHANGED_EVENT);
    EVENT(GAME_SCENE_ON_RESUME_EVENT);                  // the game scene's match or lobby is there again
    EVENT(GAME_SCENE_MATCH_GONE_EVENT);                 // … or has ended while the player was away
    EVENT(LOBBY_DATA_CHANGED_EVENT);
    EVENT(INVITED_LOBBY_EVENT);                         // Friend

    // ---- Friends and notifications
    EVENT(FRIENDS_DATA_CHANGED_EVENT);                  // Friend, or nothing
    EVENT(FRIENDS_STATUS_CHANGED_EVENT);                // Friend, the UserStatusType before
    EVENT(FRIEND_REQUEST_RECEIVED_EVENT);               // Friend
    EVENT(FRIEND_REQUEST_ACCEPTED_EVENT);               // Friend
    EVENT(FRIEND_REQUEST_DATA_CHANGED_EVENT);
    EVENT(NOTIFICATION_DATA_CHANGED_EVENT);
    EVENT(USER_BLOCKED_EVENT);                          // uid
    EVENT(USER_UNBLOCKED_EVENT);                        // uid
    EVENT(USER_REPORTED_EVENT);                         // uid

    // ---- Private chat
    EVENT(CHAT_SESSION_MESSAGES_RESPONSE_EVENT);        // std::shared_ptr<ChatSessionMessagesResponse>, ChatSession
    EVENT(PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT);         // PrivateMessage, whether there was a session, ChatSession
    EVENT(PRIVATE_CHAT_MESSAGE_SENT_EVENT);             // PrivateMessage, whether there was a session
    EVENT(CHAT_SESSION_UPDATE_EVENT);
    EVENT(CHAT_SESSION_DELETED_EVENT);                  // uid of the other player
    EVENT(CHAT_SESSION_ACCEPTED_EVENT);                 // uid of the other player

    // ---- Purchases
    EVENT(ON_PURCHASED_EVENT);                          // User with the new balances, PurchaseCompletion
    EVENT(ON_PROMO_PRODUCT_PURCHASED_EVENT);            // product id
    EVENT(ON_NOAD_PRODUCT_PURCHASED_EVENT);             // User
    EVENT(VIDEO_PROMO_VIDEO_REWARD_CLAIMED);            // DeltaCurrencyData

    // ---- One-to-one matches
    EVENT(VERSUS_MATCH_DATA_CHANGED_EVENT);
    EVENT(VERSUS_LIST_DATA_CHANGED_EVENT);
    EVENT(VERSUS_MATCH_STARTED_EVENT);                  // VersusListItemData
    EVENT(VERSUS_MESSAGE_RECEIVED_EVENT);               // VersusSessionData
    EVENT(VERSUS_MATCH_ENDED_EVENT);                    // VersusListItemData
    EVENT(VERSUS_MATCH_YOUR_TURN_EVENT);                // VersusListItemData
    EVENT(VERSUS_INVITE_RECEIVED_EVENT);                // VersusPlayerInvitedResponse
    EVENT(VERSUS_SESSION_DATA_CHANGED_EVENT);

#undef EVENT
};
