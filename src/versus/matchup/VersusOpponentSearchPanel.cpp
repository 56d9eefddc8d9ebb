#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "app/AnalyticsManager.h"
#include "app/AppEvents.h"
#include "app/AppPlayer.h"
#include "app/AppVersus.h"
#include "core/BaseSceneController.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "protocol/User.h"
#include "protocol/WebSocketDataType.h"
#include "versus/matchup/OpponentProfileVersusLayout.h"

namespace {
constexpr double MOVE_TIME = 0.7, PARTICLES_TIME = 0.65, FAR_AWAY = 3000;
}

VersusOpponentSearchPanel* VersusOpponentSearchPanel::Create()
{
    if (!sInstance || sInstance->mIsClosing)
        sInstance = FromTemplate<VersusOpponentSearchPanel>("Prefabs/Panels/VersusOpponentSearchPanel", View(Stage::TopLayer()));
    return sInstance;
}

void VersusOpponentSearchPanel::OnAwake()
{
    BaseController::OnAwake();
    KeepTouches();
    SetCancelable<VersusOpponentSearchPanel>(true);
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        mMatchBefore = match->id;
    goButtons.SetActive(false);
    StartingAnim();
}

void VersusOpponentSearchPanel::OnStart()
{
    BaseController::OnStart();
    AnalyticsManager::Instance()->PanelOpen("versus_opponent_search_panel_open");
    myProfileLayout->SetPlayer(AppPlayer::Instance()->GetMyUser().ToPlayer());
    CheckOpponent();
    if (!mIsOppSet)
        opponentProfileLayout->StartSearchAnimation();
}

// ---- The two halves

void VersusOpponentSearchPanel::MoveParts(double from, double to, QEasingCurve::Type curve, std::function<void()> onComplete)
{
    const auto place = [this](double distance) {
        goTopPart.SetLocalPositionY(distance);
        goBottomPart.SetLocalPositionY(-distance);
    };
    place(from);
    Tween::Cancel(mMove);
    mMove = Tween::Value(this, from, to, MOVE_TIME).Ease(curve).OnUpdate(place).OnComplete(std::move(onComplete));
}

void VersusOpponentSearchPanel::StartingAnim()
{
    MoveParts(FAR_AWAY, 0, QEasingCurve::InSine, [this] {
        mIsAnimationCompleted = true;
        CheckReadyToStartGame();
    });
    goParticles.SetScale(0);
    Tween::Scale(goParticles, 1, PARTICLES_TIME).After(0.3).Ease(QEasingCurve::InOutBack);
    for (const Button& button : {btnStart, btnCancel}) {
        button.SetScale(0);
        Tween::Scale(button, 1, 0.3).After(0.3);
    }
}

void VersusOpponentSearchPanel::Hide(bool)
{
    if (std::exchange(mIsClosing, true))
        return;
    goButtons.SetActive(false);
    Tween::CancelAll(goParticles.Item());
    Tween::Scale(goParticles, 0, PARTICLES_TIME).Ease(QEasingCurve::InOutBack);
    MoveParts(goTopPart.LocalPosition().y(), FAR_AWAY, QEasingCurve::InQuad, [this] {
        if (sInstance == this)
            sInstance = nullptr;
        BaseController::Hide(true);
        if (!mIsPageCancelled && HasNewMatch())
            OPPONENT_SEARCH_PANEL_CLOSED_EVENT.Send();
    });
}

// ---- Who plays

void VersusOpponentSearchPanel::SetOpponent(const Player& opp)
{
    mIsOppSet = true;
    opponentProfileLayout->SetPlayer(opp);
}

// The new duel may have an opponent from the start: somebody who was waiting for one.
void VersusOpponentSearchPanel::CheckOpponent()
{
    if (const auto match = AppVersus::Instance()->GetVersusMatchData(); !mIsOppSet && HasNewMatch() && match->opponent)
        SetOpponent(*match->opponent);
}

void VersusOpponentSearchPanel::SetContinueWithStartButton(std::function<void()> onStart, std::function<void()> onCancel)
{
    mIsWaitingContinueBtn = true;
    mMatchBefore = 0;
    goButtons.SetActive(true);
    btnStart.SetOnClick([this, onStart] {
        PlaySound(Audio::BUTTON_CLICK);
        mIsWaitingContinueBtn = false;
        if (onStart)
            onStart();
        mIsAnimationCompleted = true;           // the player need not wait for the rest of the animation
        CheckReadyToStartGame();
        Hide();
    });
    btnCancel.SetOnClick([this, onCancel] {
        PlaySound(Audio::BUTTON_CLICK);
        mIsPageCancelled = true;
        if (onCancel)
            onCancel();
        Hide();
    });
}

void VersusOpponentSearchPanel::OnBackPressed()
{
    BaseController::OnBackPressed();
    if (mIsWaitingContinueBtn)
        btnCancel.Click();
}

// ---- The duel begins

bool VersusOpponentSearchPanel::HasNewMatch() const
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    return match && match->id != mMatchBefore;
}

void VersusOpponentSearchPanel::CheckReadyToStartGame()
{
    if (!mIsAnimationCompleted || mIsWaitingContinueBtn || !HasNewMatch())
        return;
    mIsAnimationCompleted = false;
    StartScene(Scenes::VERSUS);
}

void VersusOpponentSearchPanel::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT) {
        CheckOpponent();
        CheckReadyToStartGame();
    } else if (e == BaseSceneController::SCENE_STARTED_EVENT && ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH)
        Hide();                                 // the game starts anew
    else if (e == AppEvents::ANSWER_MISSING_EVENT)
        HideWithoutMatch();
}

// The message that begins the duel may have been lost with the connection, and isn't repeated. If the duel has begun, it is in the
// player's list.
void VersusOpponentSearchPanel::HideWithoutMatch()
{
    if (!HasNewMatch())
        Hide();
}

void VersusOpponentSearchPanel::OnWebSocketDisconnect()
{
    BaseController::OnWebSocketDisconnect();
    HideWithoutMatch();
}

void VersusOpponentSearchPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    BaseController::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE)
        HideWithoutMatch();
}

QML_CLASS(VersusOpponentSearchPanel)
#include "moc_VersusOpponentSearchPanel.cpp"
