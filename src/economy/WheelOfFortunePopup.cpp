/*
 * Runs the wheel from the offer of a spin to the collected prize. A free spin goes through READY,
 * ASKED, SPINNING and WON; one for a video passes AT_VIDEO before ASKED, where a token is fetched
 * and the video shown. SetState changes the state, the buttons and the time limit together. The
 * slice is known before the wheel moves: OnResult works out the way from the server's index,
 * SpinTheWheel plays it, and Collect sends the gain to the header. A refusal, a missing answer or
 * an unwatched video leads back to READY.
 */
#include "economy/WheelOfFortunePopup.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/SoundManager.h"
#include "core/Strings.h"
#include "economy/AdManager.h"
#include "economy/WheelSlice.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "protocol/EconomyMessages.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
#include <QRandomGenerator>

namespace {
constexpr double QUIET = 0.02;                  // volume of the music, so that one hears the wheel
constexpr double PATIENCE = 3;                  // seconds, after which the player may go on without an answer
constexpr double TIME_OF_A_TURN = 1.5;
constexpr double LIGHT_PITCH = 22.5;            // degrees from a yellow light to the next white one

const User& GetMyUser() { return AppPlayer::Instance()->GetMyUser(); }
// Like QEasingCurve::OutQuart without its last tenth, in which the wheel would seem to stand already.
QEasingCurve SlowDown()
{
    QEasingCurve curve;
    // Dividing by 1 - 0.1^4 = 0.9999 stretches the shortened curve so that it ends at exactly 1;
    // at time 0.5 it gives (1 - 0.55^4) / 0.9999, about 0.91. The lambda must not capture
    // anything, since setCustomType takes a plain function pointer.
    curve.setCustomType([](double time) { return (1 - std::pow(1 - 0.9 * time, 4)) / (1 - std::pow(0.1, 4)); });
    return curve;
}

int CountRewardedSpins() { return AppConfig::Instance()->GetParams().max_spin_rewarded_count - GetMyUser().spin_rewarded_count; }
}

bool WheelOfFortunePopup::HasSpins()
{
    // Without prizes in the parameters there is nothing to win, so even a free spin doesn't count.
    return !AppConfig::Instance()->GetParams().wheel_params.isEmpty() && (GetMyUser().dailyBonusData.can_claim || CountRewardedSpins() > 0);
}

void WheelOfFortunePopup::Open()
{
    // The object can still exist when its popup already counts as destroyed; such a one must not
    // stop a new wheel from opening.
    if (sOpen && !sOpen->IsDestroyed())
        return;
    sOpen = CreatePopup<WheelOfFortunePopup>(true);
    sOpen->Show();
}

void WheelOfFortunePopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnSpin, [this] { Spin(); });
    // Both buttons lead to the same method, which finds out from can_claim which kind of spin it
    // is.
    WhenClicked(btnSpinRewarded, [this] { Spin(); });
    WhenClicked(btnClaimRewards, [this] { Collect(); });
}

void WheelOfFortunePopup::PrepareUi()
{
    Popup::PrepareUi();
    SoundManager::Instance()->SetLoopVolume(QUIET);
    SetRewards(AppConfig::Instance()->GetParams().wheel_params);
    SetState(READY);
    // 1440 degrees are four full turns, so the arrow ends in the direction it had. The sound is
    // tied to the start of the tween, which waits a second.
    Tween::Rotate(arrow, arrow.Rotation() + 1440, 2).Ease(QEasingCurve::OutBack).After(1).OnStart([] { PlaySound(Audio::CLAIM_TROPHY); });
}

void WheelOfFortunePopup::OnStart()
{
    Popup::OnStart();
    AnalyticsManager::Instance()->PanelOpen("wheel_panel_open");
}

void WheelOfFortunePopup::Hide(bool willItBeDestroyed)
{
    // OnStopped ends the turning and leads to WON, after which the popup can be closed again.
    if (mState != SPINNING)
        Popup::Hide(willItBeDestroyed);
}

void WheelOfFortunePopup::OnHide()
{
    Popup::OnHide();
    sOpen.clear();
    mUnseen.reset();
    if (mState == ASKED)
        App::Instance()->ReadProfileAgain();        // the answer may be lost: the profile tells whether the spin was taken
    SoundManager::Instance()->SetLoopVolume(Audio::MAIN_LOOP.volume);
    ReminderManager::Instance()->OnReminderClosed(0);
}

// ---- What it shows

// With fewer prizes than slices, some prizes stand there more than once.
void WheelOfFortunePopup::SetRewards(const QList<Reward>& rewards)
{
    // With 8 slices and 6 prizes, slices 6 and 7 show prizes 0 and 1 again. The test for an empty
    // list keeps the remainder from dividing by zero.
    for (int i = 0; i < slices.size() && !rewards.isEmpty(); ++i)
        slices[i]->SetReward(rewards[i % rewards.size()]);
}

void WheelOfFortunePopup::SetState(State state)
{
    mState = state;
    // The old limit ends with each change of state, so it can't fire in the next one. Only
    // AT_VIDEO and ASKED wait for an answer and get a new limit. When it runs out the state stays
    // as it is, until an event or an answer changes it.
    Tween::Cancel(mPatience);
    if (state == AT_VIDEO || state == ASKED)
        mPatience = Tween::Delay(this, IndicatorLayout::PATIENCE, [] { App::Instance()->MakeUpForAnswer(); });
    btnClaimRewards.SetActive(state == WON);
    btnBaseClose.SetActive(state != SPINNING);
    ShowSpins();
}

void WheelOfFortunePopup::ShowSpins()
{
    const bool isFree = GetMyUser().dailyBonusData.can_claim;
    const int count = CountRewardedSpins();
    // The free spin goes first: the button for a video appears only when can_claim is false and
    // rewarded spins are left.
    btnSpin.SetActive(mState == READY && isFree);
    btnSpinRewarded.SetActive(mState == READY && !isFree && count > 0);
    txtSubtitle.SetActive(mState == READY);
    txtSpinRewCount.SetText(QString::number(count));
    txtSubtitle.SetText(GetString(isFree ? Strings::WHEEL_POPUP_SUBTITLE
                                  : count > 0 ? Strings::WHEEL_POPUP_REWARDED_SUBTITLE : Strings::WHEEL_POPUP_TRY_TOMORROW_SUBTITLE));
}

void WheelOfFortunePopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    // The order of the enum matters here: below SPINNING are READY, AT_VIDEO and ASKED. Once the
    // wheel turns the answer has come, and a late event must not bring the spin buttons back.
    if (e == App::USER_DATA_CHANGED_EVENT)
        ShowSpins();
    else if (e == App::ANSWER_MISSING_EVENT && mState < SPINNING)
        SetState(READY);
}

// ---- A spin is asked for

void WheelOfFortunePopup::Spin()
{
    // Cleared for each spin, or a reconnection before this one would silence the message about its
    // refusal.
    mIsAskedAgain = false;
    // These 3 seconds limit the indicator only. The state has its own limit, which SetState starts
    // with IndicatorLayout::PATIENCE.
    if (App::Instance()->IsLoggedIn())
        IndicatorLayout::ShowAtMost(PATIENCE);
    if (GetMyUser().dailyBonusData.can_claim) {
        SetState(ASKED);
        App::Instance()->owedClaims.Owe(WebSocketDataType::SPIN_WHEEL_REQUEST);
    } else {
        SetState(AT_VIDEO);
        SendWebSocketData(WebSocketDataType::GET_SPIN_REWARDED_TOKEN);
    }
}

void WheelOfFortunePopup::OnToken(const GetSpinTokenResponse& reply)
{
    // A token that comes after the state has gone back to READY must not start a video the player
    // no longer waits for.
    if (mState != AT_VIDEO)
        return;
    IndicatorLayout::HideIndicator();
    if (reply.token.isEmpty()) {
        SetState(READY);
        return;
    }
    // The state stays AT_VIDEO during the video, which may last longer than the limit for an
    // answer, so the timer is stopped by hand.
    Tween::Cancel(mPatience);
    AdManager::Instance()->ShowVideo("spin", [popup = QPointer(this), token = reply.token](AdResult result) {
        const bool isWatched = result == AdResult::WATCHED;
        // Sets the state whatever it is by now, as a new connection may have put it back to READY
        // during the video. The spin itself is owed below even without a popup.
        if (popup)
            popup->SetState(isWatched ? ASKED : READY);
        if (!isWatched)
            return;
        AnalyticsManager::Instance()->LogEvent("wheel_rewarded_shown");
        AnalyticsManager::Instance()->LogEvent("wheel_rewarded_dismissed");
        const auto spin = std::make_shared<SpinWheelRequest>();
        spin->token = token;
        App::Instance()->owedClaims.Owe(spin);
    });
}

// OwedClaims repeats the request for a spin by itself. Nobody repeats the one for a video: the player can press again.
void WheelOfFortunePopup::OnWebSocketConnect()
{
    Popup::OnWebSocketConnect();
    mIsAskedAgain = true;
    if (mState == AT_VIDEO)
        SetState(READY);
}

void WheelOfFortunePopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (const auto reply = As<GetSpinTokenResponse>(data))
        OnToken(*reply);
    else if (const auto reply = As<SpinWheelResponse>(data))
        OnResult(*reply);
}

void WheelOfFortunePopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    const bool isSpin = dataType == WebSocketDataType::SPIN_WHEEL_RESPONSE && mState == ASKED;
    const bool isToken = dataType == WebSocketDataType::GET_SPIN_REWARDED_TOKEN && mState == AT_VIDEO;
    if (error == Connection::NOT_SIGNED_IN || (!isSpin && !isToken))
        return;
    IndicatorLayout::HideIndicator();
    SetState(READY);
    if (!mIsAskedAgain)             // a repeat is refused if the first request had arrived: the player already has its prize
        AlertPopup::ShowMessage(GetString(Strings::CANNOT_SPIN_YET));
}

// ---- The wheel turns

void WheelOfFortunePopup::OnResult(const SpinWheelResponse& reply)
{
    // A second answer must not start the wheel again or replace a prize that waits to be
    // collected. READY is let through, because an answer may come after the time limit.
    if (mState == SPINNING || mState == WON)
        return;
    IndicatorLayout::HideIndicator();
    // Kept for Collect, which needs the gain of this spin after the animation. mUnseen lives from
    // here until Collect, or until OnHide if the player leaves without collecting.
    mGain = AppPlayer::Instance()->GetLastGain();
    mUnseen.emplace(mGain);
    // The remainder keeps the index within the slices: with 8 of them, index 10 means slice 2.
    sliceNumber = reply.GetIndex() % int(slices.size());
    slices[sliceNumber]->SetReward(reply.reward);        // the prize that the server gives, whatever the slice has shown
    SetState(SPINNING);
    AnalyticsManager::Instance()->LogEvent("wheel_spin_started");
    // The angle falls while the wheel turns, so this is the way down to the slice. From 30 to a
    // slice at 90 it is 30 - 90 + 360 = 300, and 30 - 300 = -270 is the same position as 90.
    // Adding 360 keeps a start between 0 and 360 from giving a negative remainder.
    const double way = std::fmod(wheel.Rotation() - AngleOf(sliceNumber) + 360, 360);
    // bounded(2) gives 0 or 1, so the wheel makes 6 or 8 turns in 9 or 12 seconds. Whole turns
    // don't change where it stops.
    const int turns = 6 + 2 * QRandomGenerator::global()->bounded(2);
    SpinTheWheel(turns * TIME_OF_A_TURN, 360 * turns + way);
}

// Clockwise. It ticks whenever a new slice comes under the pointer.
void WheelOfFortunePopup::SpinTheWheel(double time, double maxAngle)
{
    const double start = wheel.Rotation();
    Tween::Value(this, start, start - maxAngle, time).Ease(SlowDown())
        .OnUpdate([this](double angle) {
            wheel.SetRotation(angle);
            // Rounds to the nearest slice, so the tick changes halfway between two: with 8 slices,
            // 112 degrees give 2.49 and tick 2, 113 give 2.51 and tick 3. mTick is already the new
            // value when Tick reads it.
            if (const int tick = qRound(angle * double(slices.size()) / 360); std::exchange(mTick, tick) != tick)
                Tick();
        })
        .OnComplete([this] { OnStopped(); });
}

void WheelOfFortunePopup::Tick()
{
    PlaySound(Audio::WHEEL_LIGHTS);
    // Odd and even ticks swap the lights. The comparison is with 0 because the angle runs below
    // zero, and an odd negative tick leaves -1.
    imgLights.SetRotation(mTick % 2 == 0 ? 0 : LIGHT_PITCH);
}

void WheelOfFortunePopup::OnStopped()
{
    PlaySound(Audio::WHEEL_LIGHTS);
    // The tween ends many turns below the start. This sets the same position as an angle from 0 to
    // below 360, which the calculation of the next spin builds on.
    wheel.SetRotation(AngleOf(sliceNumber));
    // Puts the slice above its neighbours before it grows over them. The state stays SPINNING
    // until the pulse is over, so the popup can't close in between.
    slices[sliceNumber].SetAsLastSibling();
    Tween::Scale(slices[sliceNumber], 1.1, 0.25).Ease(QEasingCurve::OutBack).PingPong(2).OnComplete([this] {
        PlaySound(Audio::CLAIM_GEM);
        SetState(WON);
    });
}

void WheelOfFortunePopup::Collect()
{
    SendEvent(App::ANIMATE_HEADER_WITH_ANIM_EVENT, mGain);
    mUnseen.reset();
    SetState(READY);
    // Asked after the return to READY: if spins are left their button is showing again, otherwise
    // the popup closes.
    if (!HasSpins())
        Hide();
}

QML_CLASS(WheelOfFortunePopup)
#include "moc_WheelOfFortunePopup.cpp"
