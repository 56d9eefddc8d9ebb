/*
 * Decides which hint of the booster phase comes when, and opens it over the panel. An event picks
 * a hint, ShowWhenFree holds it back until the cards are free, and Show opens it; where a hint was
 * shown before, Remind moves slots or cards instead. GameSceneController::tutorialStates tells
 * what was shown. Outside the phases of the first match mScene is null, and the events return
 * early. Stop ends waiting hints, the open hint and reminders together, so two of them don't
 * compete.
 */
#include "boosters/BoosterHints.h"
#include "boosters/AutoBoosterLayout.h"
#include "boosters/BoosterLayout.h"
#include "boosters/BoosterPlayersLayout.h"
#include "boosters/BoosterSlotsLayout.h"
#include "boosters/TurnLimits.h"
#include "core/Extension.h"
#include "core/MathUtils.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engagement/TutorialPanel.h"
#include "engine/Input.h"
#include "match/GameSceneController.h"

namespace {
// Compared with the number of finished questions: revenge belongs to the phase after the first
// question, the quick attack to the one after the second.
constexpr int REVENGE_PHASE = 1, QUICK_ATTACK_PHASE = 2;
constexpr double BETWEEN_HINTS = 1, REMINDER_INTERVAL = 2;
constexpr double ROOM = 8, ARROW_ROOM = 100;
constexpr double FINGERTIP = 70;                // the fingertip is so far to the right of the hand's position

// At the middle, not at the lower right as usual: the neighbours are near.
void PointAtMiddle(TutorialData& step, const View& view)
{
    // PointAt places the hand, so x can be corrected only after it.
    step.PointAt(view, TutorialHandAnimation::TAP);
    step.handPosition.setX(view.WorldPosition().x());
}

bool IsQuickAttackKnown()
{
    return PreferenceHelper::GetBool(PreferenceKey::AUTO_BOOSTER_TUTORIAL_SHOWN, false);
}
}

BoosterHints::BoosterHints(const View& panel, BoosterSlotsLayout* slotsLayout, BoosterPlayersLayout* playersLayout)
    : mPanel(panel), mSlots(slotsLayout), mPlayers(playersLayout)
{
}

// ---- Events of the booster phase

void BoosterHints::OnPhaseBegan(GameSceneController* scene, const std::shared_ptr<MatchData>& matchData, int questionCount)
{
    // Clears what an earlier phase may have left. It must run before mScene is set, since it
    // resets it, and it also silences the events when a later match follows the first one.
    OnPhaseEnded();
    const bool isFirstMatch = matchData->IsTutorialMatch();
    // In the first match the button is hidden after questions 1 and 2 and visible from question 3
    // on. ShowQuickAttack turns it on earlier, and the recorded state keeps it on if the same
    // phase begins again.
    mSlots->GetAutoBooster().SetActive(!isFirstMatch || questionCount > QUICK_ATTACK_PHASE || GameSceneController::tutorialStates.contains(TutorialState::AUTO_BOOSTER));
    if (!isFirstMatch)
        return;
    mScene = scene;
    mMatchData = matchData;
    mQuestionCount = questionCount;
    const Player& me = *mMatchData->GetMyPlayer();
    mHasActed = !me.selected_boosters.isEmpty();        // before the player left and came back
    if (!me.effected_obstacles.isEmpty())               // obstacles can come while the answers are still being revealed
        OnObstacleReceived();
    WaitForQuickAttack();
}

void BoosterHints::OnPhaseEnded()
{
    // Stop needs mScene to cancel the delayed hints, so the pointer is cleared only afterwards.
    Stop();
    if (mScene)
        GameSceneController::tutorialStates.remove(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU);        // this warning comes in each phase
    mScene = nullptr;
}

void BoosterHints::OnPlayerActed()
{
    if (!mScene)
        return;
    Stop();
    // From here on obstacles bring no more warnings in this phase. Stop has also cancelled a
    // waiting quick attack hint, so it is asked for again below.
    mHasActed = true;
    WaitForQuickAttack();
}

void BoosterHints::OnObstacleReceived()
{
    if (!mScene || mHasActed || IsShown())
        return;
    // The state is removed at the end of each phase, so finding it means that the warning has
    // already been shown in this one.
    if (GameSceneController::tutorialStates.contains(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU))
        WaitForRevenge();
    else
        ShowWhenFree(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU, 0, &BoosterHints::ShowWarning);
}

void BoosterHints::OnTargetsShown()
{
    if (!mScene)
        return;
    const QList<View> targets = GetTargets();
    if (IsShown()) {
        if (targets.contains(mTarget))
            return;
        Stop();             // others have thrown so much at mTarget that it can't be hit any more
    }
    // The hint with the hand comes once, in the revenge phase. Reminders that already run are left
    // alone: Remind fetches its views anew in each round, and a restart would break off their
    // movement.
    if (mQuestionCount == REVENGE_PHASE && !targets.isEmpty() && !GameSceneController::tutorialStates.contains(TutorialState::USE_BOOSTER_ON_SOMEONE))
        ShowThrow(targets.first());
    else if (mReminded.isEmpty())
        Remind(&BoosterHints::GetTargets);
}

// ---- Hints

bool BoosterHints::IsShown() const
{
    return mTutorialPanel && View(mTutorialPanel).IsDrawn();
}

void BoosterHints::ShowWhenFree(TutorialState state, double delay, void (BoosterHints::*show)())
{
    // The hint is passed as a function, so its slots and cards are looked up when it opens, not
    // when it was asked for.
    mScene->ShowTutorialWhenFree(state, delay, [this] { return IsBusy(); }, [this, show] { (this->*show)(); });
}

// True while the panel slides in, while the player chooses a target, and while a dialog, the chat or another hint lies over the
// cards.
bool BoosterHints::IsBusy() const
{
    if (Tween::IsTweening(mPanel.Item()) || mPlayers->IsChoosingTarget())
        return true;
    // Tests the place of the player's own card: if a touch there wouldn't reach the cards,
    // something lies over them.
    return !Input::IsTouchable(View(mPlayers), View(mPlayers->GetPlayerLayout(mMatchData->GetMyPlayer()->uid)).WorldPosition());
}

void BoosterHints::ShowWarning()
{
    TutorialData step = MakeOverCards(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU, Strings::TUTORIAL_PANEL_WATCH_OUT_TO_USED_BOOSTERS_ON_YOU);
    const QRectF card = View(mPlayers->GetPlayerLayout(mMatchData->GetMyPlayer()->uid)).WorldRect();
    step.MaskPosition.first().setY(card.center().y());          // lights only the row of the player's card
    // A card 60 high gets a strip of 60 + 2 * 8 = 76, the same margin that MakeOverCards leaves.
    // Horizontally the light still spans all cards.
    step.ObjectSize.first().setHeight(card.height() + 2 * ROOM);
    step.arrowEnabled = step.arrowUpsideDown = true;
    step.arrowPosition = {card.center().x(), card.top() - ARROW_ROOM};
    step.onComplete = [this] {
        if (!mScene || mHasActed)
            return;
        // WaitForRevenge would start the slot reminders in any other phase, so it is called only
        // in this one.
        if (mQuestionCount == REVENGE_PHASE)
            WaitForRevenge();
        WaitForQuickAttack();           // the warning has delayed this hint
    };
    Show(step);
}

void BoosterHints::WaitForRevenge()
{
    if (mQuestionCount == REVENGE_PHASE && !GameSceneController::tutorialStates.contains(TutorialState::SELECT_BOOSTER))
        ShowWhenFree(TutorialState::SELECT_BOOSTER, BETWEEN_HINTS, &BoosterHints::ShowRevenge);
    else
        Remind(&BoosterHints::GetSlots);
}

void BoosterHints::ShowRevenge()
{
    // Puts hopping slots back in place before Light and PointAtMiddle measure them; in mid-hop a
    // slot can be up to 20 off.
    StopReminding();
    QList<BoosterLayout*> obstacles = mSlots->GetBoosterLayouts();
    obstacles.removeIf([](const BoosterLayout* slot) { return !slot->GetBoosterType().IsObstacle() || !slot->IsCanUse(); });
    if (obstacles.isEmpty())
        return;
    // Mud is preferred; without it the first usable obstacle is lit. If there is none, the method
    // has already returned and no hint opens.
    const auto* mud = Extension::Find(obstacles, [](const BoosterLayout* slot) { return slot->GetBoosterType() == BoosterType::MUD; });
    const View slot(mud ? *mud : obstacles.first());
    TutorialData step = Make(TutorialState::SELECT_BOOSTER, Strings::TUTORIAL_PANEL_REVENGE);
    step.Light(slot);
    PointAtMiddle(step, slot);
    step.onComplete = [this] {          // called if the hint closes without a tap on the slot
        if (mScene)
            Remind(&BoosterHints::GetSlots);
    };
    Show(step);
}

void BoosterHints::ShowThrow(const View& target)
{
    // Remembered so that OnTargetsShown can tell whether the hand still points at a possible
    // target.
    mTarget = target;
    TutorialData step = MakeOverCards(TutorialState::USE_BOOSTER_ON_SOMEONE, Strings::TUTORIAL_PANEL_USE_BOOSTER_ON_SOMEONE);
    PointAtMiddle(step, target);
    step.handPosition -= QPointF(FINGERTIP, 0);         // keeps the fingertip off the neighbour's card
    Show(step);
}

void BoosterHints::WaitForQuickAttack()
{
    if (mQuestionCount == QUICK_ATTACK_PHASE && !IsQuickAttackKnown())
        ShowWhenFree(TutorialState::AUTO_BOOSTER, BETWEEN_HINTS, &BoosterHints::ShowQuickAttack);
}

void BoosterHints::ShowQuickAttack()
{
    const View button = mSlots->GetAutoBooster();
    // Shown before the checks, so the player gets the button even if the hint is skipped.
    button.SetActive(true);
    if (TurnLimits::HasUsedAll(*mMatchData->GetMyPlayer()) || AutoBoosterLayout::GetAvailablePlayerId().isEmpty())
        return;
    // Saved only when the hint really opens. After a skipped one, WaitForQuickAttack may still ask
    // for it again.
    PreferenceHelper::SetBool(PreferenceKey::AUTO_BOOSTER_TUTORIAL_SHOWN, true);
    TutorialData step = Make(TutorialState::AUTO_BOOSTER, Strings::TUTORIAL_PANEL_AUTO_BOOSTER);
    step.Light(button);
    step.PointDownAt(button, TutorialHandAnimation::TAP);
    Show(step);
}

TutorialData BoosterHints::Make(TutorialState state, Strings message) const
{
    TutorialData step;
    step.tutorialState = state;
    step.message = LocalizationManager::GetString(message);
    return step;
}

// Lights all cards. The sentence stands lower than the icon that waits to be thrown.
TutorialData BoosterHints::MakeOverCards(TutorialState state, Strings message) const
{
    TutorialData step = Make(state, message);
    QRectF lit;
    // Uniting with the empty starting rectangle gives just the first card, so the lit area isn't
    // stretched to the origin.
    for (const Player& player : mMatchData->players)
        lit |= View(mPlayers->GetPlayerLayout(player.uid)).WorldRect().adjusted(-ROOM, -ROOM, ROOM, ROOM);
    step.MaskPosition = {lit.center()};
    step.ObjectSize = {lit.size()};
    step.messagePositionY = View(mSlots->GetBoosterLayouts().last()).WorldPosition().y();
    return step;
}

void BoosterHints::Show(const TutorialData& step)
{
    // Must come before the new panel is stored, or it would hide that one.
    Stop();
    mScene->SetTutorialShown(step.tutorialState);
    mTutorialPanel = TutorialPanel::Create(mPanel)->SetData(step);
}

void BoosterHints::Stop()
{
    StopReminding();
    if (mScene)
        mScene->CancelTutorialDelays();
    if (mTutorialPanel)
        mTutorialPanel->Hide();
    // Forgotten at once, so IsShown is false even if hiding takes a while.
    mTutorialPanel = nullptr;
}

// ---- Reminders

void BoosterHints::Remind(QList<View> (BoosterHints::*getViews)() const)
{
    // Puts the views back first; otherwise the places saved below would be those of a movement
    // under way, and the views would drift from round to round.
    StopReminding();
    const bool isHopping = MathUtils::GetRandomSign() > 0;
    for (const View& view : (this->*getViews)()) {
        const QPointF place = view.LocalPosition();
        const auto i = double(mReminded.size());
        // The delay grows with the index and makes a wave: the third view (i = 2) hops after 0.4
        // s, or swells after 0.2 s.
        mReminded.append({view, place, isHopping ? Tween::MoveY(view, place.y() + 20, 0.15).After(0.2 * i).PingPong(2) : Tween::Scale(view, 1.1, 0.2).After(0.1 * i).PingPong(4)});
    }
    // Starts the next round even if no view was found, so slots or cards that become usable later
    // join in.
    mReminder = Tween::Delay(this, REMINDER_INTERVAL, [this, getViews] { Remind(getViews); });
}

void BoosterHints::StopReminding()
{
    Tween::Cancel(mReminder);
    for (const Reminded& reminded : std::exchange(mReminded, {})) {
        Tween::Cancel(reminded.animation);
        // A cancelled animation can leave the view in mid-move, so its saved place and normal
        // scale are restored.
        reminded.view.SetLocalPosition(reminded.place);
        reminded.view.SetScale(1);
    }
}

QList<View> BoosterHints::GetSlots() const
{
    QList<View> views;
    for (BoosterLayout* slot : mSlots->GetBoosterLayouts()) {
        if (slot->IsCanUse())
            views.append(View(slot));
    }
    return views;
}

QList<View> BoosterHints::GetTargets() const
{
    QList<View> views;
    for (const Player& player : mMatchData->players) {
        // Besides what TurnLimits allows, a rival with two boosters on him already is left out.
        if (!player.IsMyPlayer() && TurnLimits::CanTakeObstacle(player) && player.effected_boosters.size() < 2)
            views.append(View(mPlayers->GetPlayerLayout(player.uid)));
    }
    return views;
}
