#include "mainscene/MainSceneController.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engagement/NotificationPanel.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/PushNotificationManager.h"
#include "engagement/ReminderManager.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/MainPageController.h"
#include "profile/ProfilePanelNew.h"
#include "progress/LeaderboardPanel.h"
#include "protocol/AccountMessages.h"
#include "protocol/LobbyMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/PushNotificationData.h"
#include "protocol/SessionMessages.h"
#include "shop/ShopPageController.h"
#include "social/friends/FriendsPanel.h"
#include "startup/MaintenancePanel.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include "versus/MatchUp.h"

namespace {
constexpr double REMINDERS_AFTER = 0.1, SHARED_PROFILE_AFTER = 0.5, PUSH_AFTER = 0.3;     // delays, so that the player sees the scene first

void AskForProfile(const QString& uid, const QString& shareId)
{
    GetPlayerProfileRequest request;
    request.uid = uid;
    request.share_id = shareId;
    BaseUtilityController::SendWebSocketData(request);
}
}

void MainSceneController::OnAwake()
{
    BaseSceneController::OnAwake();
    PageView()->SetCancelable<PageViewLayout>(false, true)->Show(0);
}

void MainSceneController::OnStart()
{
    BaseSceneController::OnStart();
    App::Instance()->ClearVersusMatchData();
    AnalyticsManager::Instance()->PanelOpen("main_scene_open");
    AnalyticsManager::Instance()->SetUserId(AppPlayer::Instance()->GetMyUser().uid);
    Device::SetKeepAwake(false);
    PlaySound(Audio::MAIN_LOOP);
    CheckPushNotification(true);
    for (auto* header : findChildren<MainHeaderLayout*>())
        header->AddListener(this);
    AskForConsent();
    Tween::Delay(this, REMINDERS_AFTER, [this] {
        ReminderManager::Instance()->CheckLastLeagueReward([page = QPointer(this)] { if (page) page->CheckDeepLinkShare(); });
        ReminderManager::Instance()->CheckRateUs();         // comes last: first the season's result, then the gains, then the question for a rating
    });
}

// Asks once for each installation, even if the player closes the question without an answer.
void MainSceneController::AskForConsent()
{
    if (!App::Instance()->IsUserConsentQuestionAvailable())
        return;
    App::Instance()->SetUserConsentQuestionAvailable(false);
    PreferenceHelper::SetInt(PreferenceKey::USER_CONSENT_SHOWN_BEFORE, 1);
    AlertPopup::Ask(GetString(Strings::GDPR_ALERT), [] { PreferenceHelper::SetString(PreferenceKey::USER_CONSENT_ACCEPTED, "1"); });
}

// ---- What opened the game

void MainSceneController::CheckDeepLinkShare()
{
    if (!App::Instance()->IsLoggedIn())         // App::FollowLinks() follows the link after the next sign-in
        return;
    const QString shareId = ProcessDeepLinkManager::Instance()->GetShareKey();
    ProcessDeepLinkManager::Instance()->ClearShareKey();
    if (!shareId.isEmpty())
        Tween::Delay(this, SHARED_PROFILE_AFTER, [shareId] { AskForProfile({}, shareId); });
    // A key is left if the link came too late for the start scene, before the player had an account, or while he was in a match or a duel.
    if (const QString lobbyKey = ProcessDeepLinkManager::Instance()->GetLobbyKey(); !lobbyKey.isEmpty())
        App::JoinLobby(lobbyKey);
}

void MainSceneController::CheckPushNotification(bool isSceneNew)
{
    RegisterForPush();
    if (const auto push = App::Instance()->GetPushNotificationData(); push && App::Instance()->IsLoggedIn()) {      // before a sign-in, the notification waits for App::FollowLinks()
        App::Instance()->SetPushNotificationData({});
        FollowPush(*push, isSceneNew);
    }
}

void MainSceneController::RegisterForPush()
{
    SetPushNotificationConfigRequest request;
    request.push_token = PushNotificationManager::GetPushToken();
    request.onesignal_id = PushNotificationManager::GetUserId();
    const bool isKnown = PreferenceHelper::GetString(PreferenceKey::PUSH_TOKEN) == request.push_token
        && PreferenceHelper::GetString(PreferenceKey::PUSH_USER_ID) == request.onesignal_id;
    if (!request.push_token.isEmpty() && !isKnown)
        SendWebSocketData(request);
}

void MainSceneController::FollowPush(const PushNotificationData& push, bool isSceneNew)
{
    const auto goTo = [=, this](MainPageMenuType page) {
        Tween::Delay(this, PUSH_AFTER, [=] {
            if (!isSceneNew)                    // a new scene is covered only by its own questions, which stay
                CloseCovers();
            PageView()->SetMenuType(page);
        });
    };
    switch (push.type) {
    case LinkDirectionValueType::LOBBY:
        App::JoinLobby(push.data);
        break;
    case LinkDirectionValueType::FRIEND:
        AskForProfile(push.data, {});
        break;
    case LinkDirectionValueType::CHAT:
        goTo(MainPageMenuType::SOCIAL);
        Tween::Delay(this, PUSH_AFTER, [] { SendEvent(GO_TO_PRIVATE_CHAT_EVENT); });
        break;
    case LinkDirectionValueType::EVENTS:
        goTo(MainPageMenuType::EVENTS);
        break;
    case LinkDirectionValueType::SHOP:
        goTo(MainPageMenuType::MARKET);
        break;
    case LinkDirectionValueType::VS_INVITE:
        goTo(MainPageMenuType::VERSUS);
        break;
    case LinkDirectionValueType::LEADERBOARD:
        Tween::Delay(this, PUSH_AFTER, &LeaderboardPanel::Open);
        break;
    case LinkDirectionValueType::PROMO:
        Tween::Delay(this, PUSH_AFTER, [] { SendEvent(PROMO_PUSH_EVENT); });
        break;
    case LinkDirectionValueType::VS_MATCH:
    case LinkDirectionValueType::VS_INVITE_ACCEPTED:
        OpenVersusMatch(push.data);
        break;
    case LinkDirectionValueType::NONE:
    case LinkDirectionValueType::SHARE:
        break;
    }
}

void MainSceneController::OpenVersusMatch(const QString& matchId)
{
    bool isNumber = false;
    const int id = matchId.toInt(&isNumber);
    if (isNumber && id != -1)
        MatchUp::Open(id);
}

// ---- Messages of the server

void MainSceneController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseSceneController::OnWebSocketDataReceive(dataType, data);
    if (const auto profile = As<GetProfileResponse>(data)) {
        if (const User user = profile->GetUser(); !user.IsMe())
            ProfilePanelNew::Open(user);
        else
            ReminderManager::Instance()->CheckLastLeagueReward([] {});     // the profile was read again: a season may have ended meanwhile
    } else if (const auto maintenance = As<MaintenanceResponse>(data)) {
        MaintenancePanel::Create()->SetCancelable(false)->SetData(maintenance->ends_at)->Show();
    } else if (const auto said = As<PrivateChatMessageReceivedResponse>(data)) {
        OnChatMessage(said->message.from_id);
    } else if (const auto lobby = As<LobbyDataResponse>(data)) {
        OnLobbyJoined(*lobby);
    }
}

void MainSceneController::OnChatMessage(const QString& from)
{
    const MainPageMenuType page = PageView()->GetActiveMenuType();
    if (from != App::Instance()->GetMyUser().uid && page != MainPageMenuType::VERSUS && page != MainPageMenuType::SOCIAL)
        ShowBanner(NotificationType::NEW_MESSAGE, GetString(Strings::NOTIFICATION_HAVE_NEW_MESSAGE));
}

void MainSceneController::OnLobbyJoined(const LobbyDataResponse& reply)
{
    App::Instance()->SetLobbyData(reply.GetLobbyData());
    App::Instance()->RemoveInvitation(reply.id);
    SendEvent(JOIN_LOBBY_RESPONSE_EVENT);
    StartScene(Scenes::GAME, true);
}

void MainSceneController::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseSceneController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::JOIN_LOBBY_RESPONSE)
        IndicatorLayout::HideIndicator();
    const struct { WebSocketDataType type; const char* error; Strings text; } answers[] = {
        {WebSocketDataType::JOIN_LOBBY_RESPONSE, "lobby_not_found", Strings::JOIN_LOBBY_RESPONSE_LOBBY_NOT_FOUND_ALERT},
        {WebSocketDataType::JOIN_LOBBY_RESPONSE, "max_users", Strings::LOBBY_MAX_USERS},
        {WebSocketDataType::CLAIM_RATE_REWARD_RESPONSE, "rate_rewarded_already", Strings::RATE_REWARD_ALREADY_CLAIMED_ALERT}};
    for (const auto& answer : answers) {
        if (dataType != answer.type || error != answer.error)
            continue;
        AlertPopup::ShowMessage(GetString(answer.text));
    }
}

// ---- Ways to other pages

void MainSceneController::OnBuyButtonClicked(CurrencyType currencyType)
{
    if (currencyType == CurrencyType::ENERGY) {
        Widget<MainPageController>(View(this).Find("mMainPage"))->OnEnergyHeaderClicked();
    } else if (PageView()->GetActiveMenuType() != MainPageMenuType::MARKET) {
        GoToShop(currencyType);
        SendEvent(ON_HEADER_BUTTON_CLICKED, currencyType);
    } else {
        CloseCovers();          // the question of the day may lie over the shop
    }
}

void MainSceneController::GoToShop(std::optional<CurrencyType> currency)
{
    CloseCovers();
    if (PageView()->GetActiveMenuType() == MainPageMenuType::MARKET)
        return;
    PageView()->SetMenuType(MainPageMenuType::MARKET);
    Widget<ShopPageController>(FindView("mShopPage"))->ScrollToSection(ShopPageController::GetSection(currency));
}

void MainSceneController::OnNotificationPopupClicked(NotificationType notificationType)
{
    switch (notificationType) {
    case NotificationType::DEFAULT:
    case NotificationType::LOBBY_INVITE:
        NotificationPanel::Open();
        break;
    case NotificationType::FRIEND_REQUEST:
        FriendsPanel::Open();
        break;
    case NotificationType::NEW_MESSAGE:
        CloseCovers();
        PageView()->SetMenuType(MainPageMenuType::SOCIAL);
        SendEvent(GO_TO_PRIVATE_CHAT_EVENT);
        break;
    case NotificationType::FRIEND_ONLINE:
    case NotificationType::FRIEND_REQUEST_SENT:
    case NotificationType::QUESTION_RATE:
        break;
    default:
        CloseCovers();
        PageView()->SetMenuType(MainPageMenuType::VERSUS);
    }
}

QML_CLASS(MainSceneController)
#include "moc_MainSceneController.cpp"
