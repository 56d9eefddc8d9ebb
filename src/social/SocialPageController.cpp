#include "social/SocialPageController.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/MainHeaderLayout.h"
#include "engine/QmlClass.h"
#include "mainscene/GoToEvents.h"
#include "mainscene/MainPageController.h"
#include "mainscene/PageViewLayout.h"
#include "match/lobby/CreateLobbyPopup.h"
#include "protocol/VersusMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/friends/AddFriendPopup.h"
#include "social/friends/FriendListLayout.h"
#include "social/friends/FriendRequestListPopup.h"
#include "ui/AlertPopup.h"

namespace {
enum Tab { FRIENDS, MESSAGES };
}

void SocialPageController::OnAwake()
{
    BaseController::OnAwake();
    friendsListLayout->SetNoItemsGameObject(goNoFriends);
    tabView->AddListener(this);
}

void SocialPageController::SetListeners()
{
    BaseController::SetListeners();
    const auto connect = [](const Button& button, const char* name, std::function<void()> action) {
        WhenClicked(button, [name, action] {
            AnalyticsManager::Instance()->LogEvent(QString("social_page_%1_button_click").arg(name));
            action();
        });
    };
    connect(btnFindFriends, "find_friends", [] { AddFriendPopup::Open(); });
    connect(btnFriendRequests, "friend_requests", [] { FriendRequestListPopup::Create(GetSafeArea())->SetCancelable(true)->Show(); });
    connect(btnShareAndEarn, "share_and_earn", [] { SendEvent(SHARE_AND_EARN_BUTTON_CLICKED_EVENT); });
    connect(btnLobby, "create_lobby", [] { CreatePopup<CreateLobbyPopup>(true); });
}

void SocialPageController::PrepareUi()
{
    BaseController::PrepareUi();
    mMainHeaderLayout->ShowMine();
    RefreshShareButton();
    friendsListLayout->RefreshList();
}

void SocialPageController::RefreshShareButton()
{
    QString text = GetString(Strings::SOCIAL_PAGE_SHARE);
    const bool isPaid = MainPageController::IsSharingPaid();
    if (isPaid)
        text += '\n' + Extension::Colorize("& " + GetString(Strings::SOCIAL_PAGE_EARN) + ' ' + QString::number(App::Instance()->GetParams().share_reward_amount), Constants::BASE_YELLOW_COLOR);
    txtBtnShare.SetColoredText(text);
    goShareAndEarnCoinIcon.SetActive(isPaid);
}

void SocialPageController::OnTabSelected(int index)
{
    if (index == FRIENDS)
        friendsListLayout->RefreshList();
}

void SocialPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == MainPageController::SHARE_POPUP_ON_SHARED_EVENT || e == AppEvents::USER_DATA_CHANGED_EVENT)
        RefreshShareButton();
    else if (e == GoToEvents::GO_TO_PRIVATE_CHAT_EVENT)
        tabView->OnTabClick(MESSAGES);
    PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT.On(e, datas, [](MainPageMenuType page) {
        if (page == MainPageMenuType::SOCIAL)
            AnalyticsManager::Instance()->PanelOpen("social_page_open");
    });
}

void SocialPageController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    const auto reply = As<MatchUpResponse>(data);
    if (reply && reply->type == VersusInviteRequestType::INVITE && !reply->IsInvitationAnswer())
        AlertPopup::ShowMessage(GetString(Strings::FRIENDS_PANEL_DUEL_INVITE_SENT_ALERT));
}

void SocialPageController::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::CREATE_LOBBY_RESPONSE)
        AlertPopup::ShowMessage(GetString(error == "lobby_not_found" ? Strings::GAME_SCENE_LOBBY_NOT_FOUND : Strings::GAME_SCENE_LOBBY_PANEL_ERROR));
}

QML_CLASS(SocialPageController)
#include "moc_SocialPageController.cpp"
