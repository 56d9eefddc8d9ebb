#include "app/App.h"
#include "core/Extension.h"
#include "mainscene/MainSceneController.h"
#include "protocol/VersusMessages.h"
#include "ui/ComingSoon.h"

// What the main scene makes of the game's events: mostly a banner for something that happened elsewhere.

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
    return type <= MessageType::REACTION;      // the others tell what happened in the match
}
}

void MainSceneController::ShowBanner(NotificationType type, const QString& text, bool isPositive)
{
    NotificationPopup::Create(GetSafeArea())->SetData(type, text, isPositive)->AddListener(this);
}

void MainSceneController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseSceneController::OnEventReceive(e, datas);
    using Scene = MainSceneController;
    using Datas = QVariantList;
    static const QHash<int, void (*)(Scene&, const Datas&)> sHandlers{
        {App::ANIMATE_HEADER_WITH_ANIM_EVENT, [](Scene& scene, const Datas& datas) { scene.HeaderAnim(datas.value(0).value<DeltaCurrencyData>()); }},
        {App::PUSH_NOTIFICATION_DATA_AVAILABLE_EVENT, [](Scene& scene, const Datas&) { scene.CheckPushNotification(); }},
        {App::CHAT_SESSION_MESSAGES_RESPONSE_EVENT, [](Scene&, const Datas&) { ComingSoon::Show("PrivateChatPanel"); }},
        {GO_TO_SHOP_EVENT, [](Scene&, const Datas&) { PageView()->SetMenuType(MainPageMenuType::MARKET); }},

        {App::FRIEND_REQUEST_ACCEPTED_EVENT, [](Scene& scene, const Datas& datas) {
            scene.ShowBanner(NotificationType::DEFAULT, GetString(Strings::NOTIFICATION_FRIEND_ACCEPTED, NameOf(datas.value(0).value<Friend>())));
        }},
        {App::FRIEND_REQUEST_RECEIVED_EVENT, [](Scene& scene, const Datas& datas) {
            scene.ShowBanner(NotificationType::FRIEND_REQUEST, GetString(Strings::NOTIFICATION_FRIEND_REQUEST, NameOf(datas.value(0).value<Friend>())));
        }},
        {App::FRIENDS_STATUS_CHANGED_EVENT, [](Scene& scene, const Datas& datas) {
            const Friend changed = datas.value(0).value<Friend>();
            if (changed.status == UserStatusType::ONLINE && datas.value(1).value<UserStatusType>() != UserStatusType::INGAME)
                scene.ShowBanner(NotificationType::FRIEND_ONLINE, GetString(Strings::NOTIFICATION_FRIEND_ONLINE, NameOf(changed)));
        }},
        {App::INVITED_LOBBY_EVENT, [](Scene& scene, const Datas& datas) {
            scene.ShowBanner(NotificationType::LOBBY_INVITE, GetString(Strings::NOTIFICATION_INVITED_LOBBY, NameOf(datas.value(0).value<Friend>())));
        }},

        {App::VERSUS_MATCH_STARTED_EVENT, [](Scene& scene, const Datas& datas) {
            const auto match = datas.value(0).value<VersusListItemData>();
            if (match.matchup_type == VersusMatchupType::INVITE)
                scene.ShowBanner(NotificationType::VERSUS_INVITE_ACCEPTED, GetString(Strings::NOTIFICATION_VERSUS_INVITE_ACCEPTED, NameOf(match.opponent)));
            else if (match.matchup_type == VersusMatchupType::SUPER_LIKE)
                scene.ShowBanner(NotificationType::VERSUS_SWIPE_MATCH, GetString(Strings::NOTIFICATION_VERSUS_MATCH_STARTED, NameOf(match.opponent)));
        }},
        {App::VERSUS_MATCH_ENDED_EVENT, [](Scene& scene, const Datas& datas) {
            const auto match = datas.value(0).value<VersusListItemData>();
            const bool isWon = match.opponent_score < match.my_score;
            const QString score = QString("%1-%2").arg(match.my_score).arg(match.opponent_score);
            scene.ShowBanner(NotificationType::VERSUS_GAME_OVER,
                             GetString(isWon ? Strings::NOTIFICATION_VERSUS_WON : Strings::NOTIFICATION_VERSUS_LOST, NameOf(match.opponent), score), isWon);
        }},
        {App::VERSUS_MATCH_YOUR_TURN_EVENT, [](Scene& scene, const Datas& datas) {
            scene.ShowBanner(NotificationType::VERSUS_YOUR_TURN, GetString(Strings::NOTIFICATION_VERSUS_YOUR_TURN, NameOf(datas.value(0).value<VersusListItemData>().opponent)));
        }},
        {App::VERSUS_MESSAGE_RECEIVED_EVENT, [](Scene& scene, const Datas& datas) {
            const auto session = datas.value(0).value<VersusSessionData>();
            if (session.last_msg && IsFromPlayer(session.last_msg->type))
                scene.ShowBanner(NotificationType::VERSUS_NEW_MESSAGE, GetString(Strings::NOTIFICATION_VERSUS_NEW_MESSAGE, NameOf(session.opponent)));
        }},
        {App::VERSUS_INVITE_RECEIVED_EVENT, [](Scene& scene, const Datas& datas) {
            scene.ShowBanner(NotificationType::VERSUS_INVITE, GetString(Strings::NOTIFICATION_VERSUS_INVITE_RECEIVED, NameOf(datas.value(0).value<VersusPlayerInvitedResponse>().request.opponent)));
        }},
    };
    if (const auto handler = sHandlers.value(e))
        handler(*this, datas);
}
