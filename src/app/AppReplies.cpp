#include "app/App.h"
#include "core/Extension.h"
#include "protocol/AccountMessages.h"
#include "protocol/EconomyMessages.h"
#include "protocol/FriendMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SessionMessages.h"
#include "protocol/SwipeMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

// Which message goes to which function. Messages that are not here concern the screens alone.
class AppReplies
{
public:
    using Handler = std::function<void(App&, const std::shared_ptr<BaseWebSocketData>&)>;

    static const QHash<WebSocketDataType, Handler>& Table()
    {
        using enum WebSocketDataType;
        static const QHash<WebSocketDataType, Handler> sTable{
            {LOGIN_INFO_RESPONSE, To(&App::OnLoginInfo)},
            {PROFILE_RESPONSE, To(&App::OnProfile)},
            {JOIN_LOBBY_RESPONSE, To(&App::OnLobbyData)},
            {MATCH_DATA_RESPONSE, To(&App::OnMatchData)},

            {MATCH_CREATED_RESPONSE, To(&App::OnMatchCreated)},
            {GAME_END_RESPONSE, To(&App::OnGameOver)},
            {OWNER_CHANGED_RESPONSE, To(&App::OnOwnerChanged)},
            {INVITED_LOBBY_RESPONSE, To(&App::OnInvitedLobby)},
            {MATCH_HISTORY_RESPONSE, To<MatchHistoryResponse>([](App& app, const auto& reply) { app.SetMatchHistoryData(reply.history); })},

            {ADD_FRIEND_RESPONSE, To(&App::OnFriendRequestSent)},
            {FRIEND_DELETED_RESPONSE, To(&App::OnFriendDeleted)},
            {FRIEND_REQUEST_RECEIVED_RESPONSE, To(&App::OnFriendRequestReceived)},
            {FRIEND_REQUEST_ACCEPTED_RESPONSE, To(&App::OnFriendRequestAccepted)},
            {FRIEND_REQUEST_REJECTED_RESPONSE, To(&App::OnFriendRequestRejected)},
            {FRIEND_STATUS_CHANGED_RESPONSE, To(&App::OnFriendStatusChanged)},
            {GET_FRIENDS_RESPONSE, To(&App::OnFriendsData)},
            {BLOCK_USER_RESPONSE, To(&App::OnUserBlocked)},
            {UNBLOCK_USER_RESPONSE, To(&App::OnUserUnblocked)},
            {REPORT_USER_RESPONSE, To<ReportUserResponse>([](App&, const auto& reply) { App::SendEvent(App::USER_REPORTED_EVENT, reply.uid); })},
            {PUSH_NOTIFICATION_ID_RESPONSE, To<PushNotificationIdResponse>([](App&, const auto& reply) {
                PreferenceHelper::SetString(PreferenceKey::PUSH_TOKEN, reply.push_token);
                PreferenceHelper::SetString(PreferenceKey::PUSH_USER_ID, reply.onesignal_id);
            })},

            {CHAT_SESSION_MESSAGES_RESPONSE, [](App& app, const auto& data) { if (const auto reply = As<ChatSessionMessagesResponse>(data)) app.OnSessionMessages(reply); }},
            {PRIVATE_CHAT_MESSAGE_RECEIVED_RESPONSE, To<PrivateChatMessageReceivedResponse>([](App& app, const auto& reply) { app.OnChatMessage(reply, false); })},
            {PRIVATE_CHAT_MESSAGE_SENT_RESPONSE, To<PrivateChatMessageReceivedResponse>([](App& app, const auto& reply) { app.OnChatMessage(reply, true); })},
            {SET_LAST_READ_MESSAGE_ID_RESPONSE, To(&App::OnLastReadMessageSet)},
            {CHAT_SESSION_DELETED_RESPONSE, To(&App::OnChatSessionDeleted)},
            {CHAT_SESSION_ACCEPTED_RESPONSE, To(&App::OnChatSessionAccepted)},

            {PURCHASE_RESPONSE, To(&App::OnPurchased)},
            {CLAIM_VIDEO_PROMO_RESPONSE, To(&App::OnWatchEarnClaimed)},
            {CLAIM_VIDEO_TICKET_REWARD_RESPONSE, To(&App::OnVideoTicketClaimed)},
            {CLAIM_VIDEO_ENERGY_REWARD_RESPONSE, To(&App::OnVideoEnergyClaimed)},
            {CLAIM_DAILY_CHEST_RESPONSE, To(&App::OnChestClaimed)},
            {BUY_ENERGY_RESPONSE, To(&App::OnEnergyBought)},
            {CONSUME_ENERGY_RESPONSE, To(&App::OnEnergyConsumed)},
            {SWIPE_MORE_RESPONSE, To(&App::OnSwipeMore)},
            {SWIPE_ACTION_RESPONSE, To(&App::OnSwipeAction)},
            {CHANGE_AVATAR_RESPONSE, To<ChangeAvatarResponse>([](App& app, const auto& reply) {
                app.GetMyUser().customization.avatar_id = reply.avatar_id;
                app.ShowProfileImage(ProfileImageType::AVATAR);
            })},
            {CHANGE_PROFILE_PICTURE_RESPONSE, [](App& app, const auto&) { app.ShowProfileImage(ProfileImageType::PROFILE_PICTURE); }},
        };
        return sTable;
    }

private:
    template <class Message>
    static Handler To(void (App::*handle)(const Message&))
    {
        return To<Message>([handle](App& app, const Message& message) { (app.*handle)(message); });
    }

    template <class Message, class Handle>
    static Handler To(Handle handle)
    {
        return [handle](App& app, const std::shared_ptr<BaseWebSocketData>& data) {
            if (const auto message = As<Message>(data))
                handle(app, *message);
        };
    }
};

void App::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    if (const auto handler = AppReplies::Table().constFind(dataType); handler != AppReplies::Table().cend())
        (*handler)(*this, data);
    else
        HandleVersusReply(dataType, data);
}

void App::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    switch (dataType) {
    case WebSocketDataType::PURCHASE_RESPONSE:
        OnPurchaseRefused(error);
        break;
    case WebSocketDataType::LOGIN_INFO_RESPONSE:
        if (ScenesManager::Instance()->GetActiveScene() != Scenes::SPLASH)
            OnLoginRefused();
        break;
    case WebSocketDataType::VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE:
        IndicatorLayout::HideIndicator();
        HandleVersusMatchUpRequestErrorResponse(data, error);
        break;
    case WebSocketDataType::VERSUS_GET_MATCH_RESPONSE:
        IndicatorLayout::HideIndicator();
        break;
    case WebSocketDataType::VERSUS_USE_EXTRA_LIFE_RESPONSE:
        GetMyUser().freeUsageData.extra_life_used = true;
        SetMyUser(GetMyUser());
        break;
    default:
        break;
    }
}
