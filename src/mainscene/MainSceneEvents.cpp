#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/HeaderAnimPanel.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/QodRewardsPanel.h"
#include "mainscene/MainSceneController.h"
#include "profile/ProfilePanelNew.h"
#include "protocol/VersusMessages.h"
#include "protocol/VersusSessionData.h"
#include "social/chat/MessagesPageController.h"
#include "social/chat/PrivateChatPanel.h"
#include "social/friends/AddFriendPopup.h"

// The part of MainSceneController that hears the game's events. Most of them show a banner about something that happened elsewhere.

namespace {
template <class Person>
QString NameOf(const Person& person)
{
    return Extension::ToVXUpper(person.nickname);
}

template <class Person>
QString NameOf(const std::optional<Person>& person)
{
    return person ? NameOf(*person) : QString();
}

bool IsFromPlayer(MessageType type)
{
    return type <= MessageType::REACTION;      // the later types are for the server's messages about the duel
}
}

void MainSceneController::ShowBanner(NotificationType type, const QString& text, bool isPositive)
{
    NotificationPopup::Create(GetSafeArea())->SetData(type, text, isPositive)->AddListener(this);
}

void MainSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseSceneController::OnEventReceive(e, datas);
    if (e == AppEvents::PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT)
        CheckPushNotification(false);
    else if (e == ProcessDeepLinkManager::LINK_OPENED_EVENT)
        CheckDeepLinkShare();
    else if (e == AddFriendPopup::OPEN_MY_PROFILE_EVENT)
        ProfilePanelNew::Open(AppPlayer::Instance()->GetMyUser());
    GO_TO_SHOP_EVENT.On(e, datas, GoToShop);
    QodRewardsPanel::HEADER_BUTTON_CLICKED_EVENT.On(e, datas, [this](CurrencyType currency) { OnBuyButtonClicked(currency); });
    AppEvents::ANIMATE_HEADER_WITH_ANIM_EVENT.On(e, datas, HeaderAnimPanel::HeaderAnim);
    AppEvents::CHAT_SESSION_MESSAGES_RESPONSE_EVENT.On(e, datas, PrivateChatPanel::OnMessagesArrived);
    MessagesPageController::GET_EXIST_CHAT_SESSION_MESSAGES_EVENT.On(e, datas, PrivateChatPanel::Open);

    AppEvents::FRIEND_REQUEST_ACCEPTED_EVENT.On(e, datas, [this](const Friend& from) {
        ShowBanner(NotificationType::DEFAULT, GetString(Strings::NOTIFICATION_FRIEND_ACCEPTED, NameOf(from)));
    });
    AppEvents::FRIEND_REQUEST_RECEIVED_EVENT.On(e, datas, [this](const Friend& from) {
        ShowBanner(NotificationType::FRIEND_REQUEST, GetString(Strings::NOTIFICATION_FRIEND_REQUEST, NameOf(from)));
    });
    AppEvents::FRIENDS_STATUS_CHANGED_EVENT.On(e, datas, [this](const Friend& changed, UserStatusType before) {
        if (changed.status == UserStatusType::ONLINE && before != UserStatusType::INGAME)
            ShowBanner(NotificationType::FRIEND_ONLINE, GetString(Strings::NOTIFICATION_FRIEND_ONLINE, NameOf(changed)));
    });
    AppEvents::INVITED_LOBBY_EVENT.On(e, datas, [this](const Friend& from) {
        ShowBanner(NotificationType::LOBBY_INVITE, GetString(Strings::NOTIFICATION_INVITED_LOBBY, NameOf(from)));
    });

    AppEvents::VERSUS_MATCH_STARTED_EVENT.On(e, datas, [this](const VersusListItemData& match) {
        if (match.matchup_type == VersusMatchupType::INVITE)
            ShowBanner(NotificationType::VERSUS_INVITE_ACCEPTED, GetString(Strings::NOTIFICATION_VERSUS_INVITE_ACCEPTED, NameOf(match.opponent)));
        else if (match.matchup_type == VersusMatchupType::SUPER_LIKE)
            ShowBanner(NotificationType::VERSUS_SWIPE_MATCH, GetString(Strings::NOTIFICATION_VERSUS_MATCH_STARTED, NameOf(match.opponent)));
    });
    AppEvents::VERSUS_MATCH_ENDED_EVENT.On(e, datas, [this](const VersusListItemData& match) {
        const bool isWon = int(match.winner_side) == match.GetMyPlayerSide();         // the scores don't tell: a player may have resigned
        const QString score = QString("%1-%2").arg(match.my_score).arg(match.opponent_score);
        ShowBanner(NotificationType::VERSUS_GAME_OVER,
                   GetString(isWon ? Strings::NOTIFICATION_VERSUS_WON : Strings::NOTIFICATION_VERSUS_LOST, NameOf(match.opponent), score), isWon);
    });
    AppEvents::VERSUS_MATCH_YOUR_TURN_EVENT.On(e, datas, [this](const VersusListItemData& match) {
        ShowBanner(NotificationType::VERSUS_YOUR_TURN, GetString(Strings::NOTIFICATION_VERSUS_YOUR_TURN, NameOf(match.opponent)));
    });
    AppEvents::VERSUS_MESSAGE_RECEIVED_EVENT.On(e, datas, [this](const VersusSessionData& session) {
        if (session.last_msg && IsFromPlayer(session.last_msg->type))
            ShowBanner(NotificationType::VERSUS_NEW_MESSAGE, GetString(Strings::NOTIFICATION_VERSUS_NEW_MESSAGE, NameOf(session.opponent)));
    });
    AppEvents::VERSUS_INVITE_RECEIVED_EVENT.On(e, datas, [this](const VersusPlayerInvitedResponse& invitation) {
        ShowBanner(NotificationType::VERSUS_INVITE, GetString(Strings::NOTIFICATION_VERSUS_INVITE_RECEIVED, NameOf(invitation.request.opponent)));
    });
}
