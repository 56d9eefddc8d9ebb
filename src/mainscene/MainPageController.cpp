#include "mainscene/MainPageController.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/BaseSceneController.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/EnergyRefillPopup.h"
#include "economy/MainHeaderLayout.h"
#include "economy/ShareAndEarnPopup.h"
#include "engagement/NotificationPanel.h"
#include "engagement/TutorialPopup.h"
#include "engine/QmlClass.h"
#include "mainscene/BoostersInfoPanel.h"
#include "mainscene/MainPageModes.h"
#include "mainscene/MainPageProfile.h"
#include "mainscene/MainPageSideButtons.h"
#include "mainscene/MainPageTrophyRoad.h"
#include "mainscene/PageViewLayout.h"
#include "mainscene/SettingsPanel.h"
#include "match/CategorySelectionButtonLayout.h"
#include "match/CategorySelectionPopup.h"
#include "profile/ProfilePanelNew.h"
#include "progress/AchievementsPanel.h"
#include "progress/LeaderboardPanel.h"
#include "progress/TrophyRoadPanel.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProjectSettings.h"
#include "social/SocialPageController.h"
#include "social/friends/FriendsPanel.h"
#include "ui/NotificationPopup.h"
#include "versus/matchup/ZindlePlayPopup.h"

void MainPageController::SetListeners()
{
    BaseController::SetListeners();
    mModes->SetOnPlay([this] { OnStartButtonClicked(); });
    mProfile->btnOpenMyProfile.OnClick([] { ProfilePanelNew::Open(App::Instance()->GetMyUser()); });
    mProfile->btnOpenOptions.OnClick([this] { OpenOptions(); });
    mSideButtons->btnShareEarn.OnClick([this] { OpenShareAndEarn(); });
    WhenClicked(mSideButtons->btnLeaderBoard, &LeaderboardPanel::Open);
    WhenClicked(mTrophyRoad->btnTrophyRoad, [] { TrophyRoadPanel::Open(); });
}

void MainPageController::PrepareUi()
{
    BaseController::PrepareUi();
    RefreshHeader();
    mProfile->Refresh();
    RefreshPanels();
    mSideButtons->RefreshSideButtons();
}

void MainPageController::OnStart()
{
    BaseController::OnStart();
    mModes->SetHere(IsHere());
    const User& me = App::Instance()->GetMyUser();
    if (me.totalMatchCount + me.totalVersusMatch > 0)       // a player who has played is in a league, where the ranks may have changed
        SendWebSocketData(WebSocketDataType::GET_LEADERBOARD_DATA_REQUEST);
}

bool MainPageController::IsHere()
{
    return PageViewLayout::Instance()->GetActiveMenuType() == MainPageMenuType::MAIN;
}

void MainPageController::OnUpdate()
{
    BaseController::OnUpdate();
    if (mAreGainsDue)
        CheckDeltasForPanels();
    if (mIsClimbDue && !BaseSceneController::GetTopCover() && App::Instance()->IsLoggedIn())
        ShowWhatTrophiesBring();
}

// ---- What it shows

void MainPageController::RefreshHeader()
{
    mMainHeaderLayout->ShowMine();
}

void MainPageController::RefreshPanels()
{
    mSideButtons->RefreshLeague();
    mTrophyRoad->RefreshTrophyRoadRewardImage();
    mTrophyRoad->RefreshTrophyBar();
    if (!IsSharingPaid())
        mSideButtons->HideShareEarnButton();
}

void MainPageController::OnUserDataChanged()
{
    mProfile->Refresh();
    RefreshPanels();
    mSideButtons->RefreshSideButtons();
    if (mAreGainsDue)
        CheckDeltasForPanels();         // at once, so that the gains come before the next reminder: the season's result may just have been seen
}

void MainPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == App::USER_DATA_CHANGED_EVENT) {
        OnUserDataChanged();
    } else if (e == App::REFRESH_DOTS || e == App::FRIENDS_DATA_CHANGED_EVENT || e == App::NOTIFICATION_DATA_CHANGED_EVENT) {
        mProfile->RefreshDots();
    } else if (e == BaseSceneController::SCENE_STARTED_EVENT) {
        mAreGainsDue = IsHere();        // not earlier: at this event ReminderManager forgets that reminders are held
    } else if (e == START_MATCH_ENERGY_NOT_ENOUGH_EVENT) {
        OnEnergyHeaderClicked();
    } else if (e == SocialPageController::SHARE_AND_EARN_BUTTON_CLICKED_EVENT) {
        mSideButtons->btnShareEarn.Click();
    }
    CategorySelectionButtonLayout::CATEGORY_CHANGED_EVENT.On(e, datas, [](int category) { App::Instance()->SetCategoryType(category); });
    App::ON_PROMO_PRODUCT_PURCHASED_EVENT.On(e, datas, [this](const QString& productId) { mSideButtons->RemoveOfferButton(productId); });
    PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT.On(e, datas, [this](MainPageMenuType page) {
        mModes->SetHere(page == MainPageMenuType::MAIN);
        page == MainPageMenuType::MAIN ? CheckDeltasForPanels() : LeaveGains();
    });
}

// ---- Play

void MainPageController::OnStartButtonClicked()
{
    switch (mModes->GetSelectedMode()) {
    case ModeType::ZINDLE_MODE:
        AnalyticsManager::Instance()->LogEvent("main_menu_start_button_click", "zindle");
        ZindlePlayPopup::Create(GetSafeArea())->SetCancelable(true)->Show();
        break;
    case ModeType::TRIVIA_BATTLE: {
        AnalyticsManager::Instance()->LogEvent("main_menu_start_button_click", "classic");
        const bool isFirstMatch = App::Instance()->GetMyUser().totalMatchCount < 1;
        CategorySelectionPopup* sheet = CategorySelectionPopup::Create(GetSafeArea())->SetCancelable(true);
        sheet->SetData(GameMode::CLASSIC, [sheet] { FindMatch(sheet); }, isFirstMatch)->Show();
        break;
    }
    default:
        break;
    }
}

// Before the first match, TutorialPopup explains how a match goes. If the player closes it with the back key, the sheet is there again,
// and its play button searches for a match without the explanation.
void MainPageController::FindMatch(CategorySelectionPopup* sheet)
{
    const auto shown = PreferenceHelper::GetData<TutorialPopupSaveData>(PreferenceKey::TUTORIAL_POPUP_SHOWN);
    if (shown && (shown->Contains(TutorialPopupType::TriviaQuestion) || App::Instance()->GetMyUser().totalMatchCount > 0))
        return SendFindMatchRequest(App::Instance()->GetLastSelectedCategoryType());
    sheet->GiveUp();
    CreatePopup<TutorialPopup>(true)->SetData({TutorialPopupType::TriviaQuestion, TutorialPopupType::TriviaBooster}, [sheet = QPointer(sheet)] {
        if (sheet)
            sheet->Ask();
    });
}

void MainPageController::SendFindMatchRequest(int categoryId)
{
    AnalyticsManager::Instance()->LogEvent("main_menu_start_button_click", "trivia");
    FindMatchRequest request;
    request.category = categoryId;
    SendWebSocketData(request);
}

void MainPageController::OnFindMatchResponse(const FindMatchResponse& reply)
{
    App::Instance()->SetPlayerCount(reply.player_count);
    SendEvent(FIND_MATCH_RESPONSE_OK_EVENT);
    StartScene(Scenes::GAME, true);
    AnalyticsManager::Instance()->LogEvent("match_found");
}

void MainPageController::OnEnergyHeaderClicked()
{
    EnergyRefillPopup::Open();
}

// ---- The server's answers

void MainPageController::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<FindMatchResponse>(data)) {
        OnFindMatchResponse(*reply);
    } else if (dataType == WebSocketDataType::GET_QOD_DATA_RESPONSE) {
        mSideButtons->RefreshSideButtons();
    } else if (dataType == WebSocketDataType::GET_LEADERBOARD_DATA_RESPONSE) {
        mSideButtons->RefreshLeague();
    }
}

void MainPageController::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::CLAIM_SHARE_REWARD_RESPONSE)
        mSideButtons->HideShareEarnButton();
    else if (dataType == WebSocketDataType::FIND_MATCH_RESPONSE && error == "not_enough_energy")
        OnEnergyHeaderClicked();
    else if (dataType == WebSocketDataType::FIND_MATCH_RESPONSE && error == "has_active_match")
        StartScene(Scenes::SPLASH, true);       // the start scene leads back into the active match
}

// ---- Rewards for videos and for sharing

void MainPageController::OpenShareAndEarn()
{
    ShareAndEarnPopup::Create(GetSafeArea())->SetCancelable(true)->SetData([this] { OnShareEarnButtonClicked(); })->Show();
    AnalyticsManager::Instance()->Share("shareEarnClicked");
}

void MainPageController::OnRewardedAdLoaded()
{
    NotificationPopup::Create(GetSafeArea())->SetData(NotificationType::DEFAULT, GetString(Strings::REWARDED_VIDEO_LOADED));
}

void MainPageController::OnShareEarnButtonClicked()
{
    AnalyticsManager::Instance()->LogEvent("share_clicked");
    const QString code = Extension::ToENUpper(App::Instance()->GetMyUser().share_id);
    ShareSheet::Open(GetString(Strings::DEEP_LINK_ADD_FRIEND, code), ProjectSettings::GetShareLinkUrl().toHtmlEscaped(),
                     [page = QPointer(this)](ShareResult result) { if (page) page->OnShared(result); });
}

void MainPageController::OnShared(ShareResult result)
{
    SendEvent(SHARE_POPUP_ON_SHARED_EVENT, result);
    if (result == ShareResult::NOT_SHARED) {
        AnalyticsManager::Instance()->LogEvent("share_failed");
    } else if (result == ShareResult::SHARED) {
        App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_SHARE_REWARD_REQUEST);
        AnalyticsManager::Instance()->LogEvent("share_success");
    }
}

bool MainPageController::IsSharingPaid()
{
    return App::Instance()->GetMyUser().shareRewardClaimCnt < App::Instance()->GetParams().max_share_reward_count;
}

// ---- The options menu

void MainPageController::OpenOptions()
{
    OptionsPopup* menu = OptionsPopup::Create(View(mProfile))
        ->AddListener(this)
        ->SetUnreadNotificationCount(int(App::Instance()->GetNotifications().size()))
        ->SetFriendRequestCount(App::Instance()->GetFriendRequestCount());
    if (!IsSharingPaid())
        menu->ChangeShareEarnButtonText();
    menu->Show();
}

void MainPageController::OnNotificationsButtonClicked()
{
    NotificationPanel::Open();
}

void MainPageController::OnAchievementsButtonClicked()
{
    AchievementsPanel::Create()->SetCancelable(true)->Show();
}

void MainPageController::OnFriendsButtonClicked()
{
    FriendsPanel::Open();
}

void MainPageController::OnSettingsButtonClicked()
{
    SettingsPanel::Create()->SetCancelable(true)->Show();
}

void MainPageController::OnBoostersInfoButtonClicked()
{
    BoostersInfoPanel::Create()->SetCancelable(true)->Show();
}

QML_CLASS(MainPageController)
#include "moc_MainPageController.cpp"
