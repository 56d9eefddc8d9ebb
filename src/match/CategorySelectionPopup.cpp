#include "match/CategorySelectionPopup.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/Strings.h"
#include "economy/EnergyEvents.h"
#include "engine/QmlClass.h"
#include "match/CategoryButtonsLayout.h"
#include "protocol/WebSocketDataType.h"
#include "ui/SmallCurrencyAnimation.h"

namespace {
constexpr double COST_SHOWN = 0.6, PATIENCE = 10;
}

CategorySelectionPopup* CategorySelectionPopup::SetData(GameMode gameMode, std::function<void()> onPlayClicked, bool showTutorial)
{
    mGameMode = gameMode;
    mOnPlayClicked = std::move(onPlayClicked);
    mIsTutorial = showTutorial;
    const bool isClassic = gameMode == GameMode::CLASSIC;
    txtTitle.SetText(GetString(isClassic ? Strings::HISTORY_PANEL_TRIVIA_BATTLE_MODE_TITLE : Strings::HISTORY_PANEL_ZINDLE_MODE_TITLE));
    goBattleTitleBg.SetActive(isClassic);
    goZindleTitleBg.SetActive(!isClassic);
    btnBaseClose.SetActive(!showTutorial);
    mAnimFinger.SetActive(showTutorial);
    mCategoryButtonsLayout->BlockInput(showTutorial);
    return this;
}

void CategorySelectionPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnPlay, [this] { OnPlayClicked(); });
}

void CategorySelectionPopup::OnStart()
{
    Popup::OnStart();
    mCategoryButtonsLayout->SetData(ModeType::TRIVIA_BATTLE);
}

void CategorySelectionPopup::OnPressOutside()
{
    if (!mIsTutorial)
        Popup::OnPressOutside();
}

int CategorySelectionPopup::GetCost() const
{
    const Params& params = AppConfig::Instance()->GetParams();
    if (mGameMode != GameMode::CLASSIC)
        return params.v1_random_energy_cost;
    return AppPlayer::Instance()->GetMyUser().totalMatchCount > 0 ? params.energy_match_cost : 0;      // the very first match is free
}

void CategorySelectionPopup::OnPlayClicked()
{
    if (mJustClickedPlay)
        return;
    const int cost = GetCost();
    if (cost > 0 && AppPlayer::Instance()->GetMyUser().energyCount <= cost) {
        AnalyticsManager::Instance()->LogEvent(mGameMode == GameMode::CLASSIC ? "main_menu_start_button_click" : "zindle_popup_random_button_clicked", "not_enough_energy");
        SendEvent(EnergyEvents::START_MATCH_ENERGY_NOT_ENOUGH_EVENT, mGameMode);
        return;
    }
    Lock();
    if (cost < 1) {
        Ask();
        return;
    }
    SmallCurrencyAnimation::Create(btnPlay)->SetData({0, 0, 0, 0, -cost});
    SendEvent(EnergyEvents::START_BUTTON_CLICKED_EVENT, mGameMode);
    mPlay = Tween::Delay(this, COST_SHOWN, [this] {
        mPlay = 0;
        Ask();
    });
}

void CategorySelectionPopup::Ask()
{
    Lock();
    mWaiting = Tween::Delay(this, PATIENCE, [this] { GiveUp(); });
    mOnPlayClicked();
}

void CategorySelectionPopup::Hide(bool willItBeDestroyed)
{
    if (mWaiting == 0)
        Popup::Hide(willItBeDestroyed);
}

// Closing the sheet while the cost is still shown calls the match off: nothing is paid.
void CategorySelectionPopup::OnHide()
{
    Popup::OnHide();
    if (mJustClickedPlay)
        GiveUp();
}

void CategorySelectionPopup::GiveUp()
{
    Unlock();
    AppPlayer::Instance()->TellMyUser(true);
}

// A late answer opens the match, too. If the player has pressed play again by then, the second request isn't sent.
void CategorySelectionPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::FIND_MATCH_RESPONSE)
        Tween::Cancel(mPlay);
}

void CategorySelectionPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::FIND_MATCH_RESPONSE)
        Unlock();
}

void CategorySelectionPopup::Lock()
{
    mJustClickedPlay = true;
    mCategoryButtonsLayout->BlockInput(true);
}

void CategorySelectionPopup::Unlock()
{
    Tween::Cancel(std::exchange(mPlay, 0));
    Tween::Cancel(std::exchange(mWaiting, 0));
    mJustClickedPlay = false;
    mCategoryButtonsLayout->BlockInput(mIsTutorial);
}

QML_CLASS(CategorySelectionPopup)
#include "moc_CategorySelectionPopup.cpp"
