/*
 * Turns number keys into tutorial steps. OnUpdate() maps a digit to a method; most of these go
 * through ShowOnce(), which delays the step and remembers its state. MakeStep() then fills the
 * data that the question or booster overlay receives through SetData. Waiting calls collect in
 * tutorialDelayRefs, so that HideAll() can cancel them. The overlays' functions must be set before
 * the keys are used, as calling an empty std::function throws.
 */
#include "TestController.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engine/Frame.h"
#include "engine/Input.h"

TestController::TestController(QQuickItem* parent) : QQuickItem(parent)
{
    Frame::EachFrame(this, Frame::UPDATE, [this] { OnUpdate(); });
}

void TestController::OnUpdate()
{
    if (Input::WentKeyDown(Qt::Key_Q) || Input::WentKeyDown(Qt::Key_B)) {
        // If Q and B go down in the same frame, Q wins.
        const bool isQuestion = Input::WentKeyDown(Qt::Key_Q);
        questionpanel.SetActive(isQuestion);
        boosterpanel.SetActive(!isQuestion);
    }
    using Step = void (TestController::*)();
    // The index is the digit: 0 calls HideAll, 3 calls ShowIce. Inserting a step in the middle
    // shifts the keys of those after it.
    const Step steps[] = {&TestController::HideAll, &TestController::ShowTimer, &TestController::ShowMud, &TestController::ShowIce,
                          &TestController::ShowBoosterUsedOnYou, &TestController::ShowBoosterSelection,
                          &TestController::ShowPositiveBooster, &TestController::ShowThrowingBooster};
    for (int key = 0; key < int(std::size(steps)); ++key) {
        if (Input::WentKeyDown(Qt::Key(Qt::Key_0 + key))) {
            (this->*steps[key])();
            return;
        }
    }
}

TutorialData TestController::MakeStep(TutorialState state, Strings message, const View& target, QSizeF size)
{
    TutorialData step;
    step.tutorialState = state;
    step.message = LocalizationManager::GetString(message);
    // Read when the step is made, which for a delayed step is after the wait and not at the key
    // press.
    step.MaskPosition = {target.WorldPosition()};
    step.ObjectSize = {size};
    return step;
}

// Records the state when the delay ends, not when it starts, so a step that HideAll() cancels
// while it waits can still be shown later. Once shown, the state stays in the set, and its key
// does nothing more.
void TestController::ShowOnce(TutorialState state, double delay, const std::function<void()>& show)
{
    if (tutorialStates.contains(state))
        return;
    tutorialDelayRefs.append(Tween::Delay(this, delay, [this, state, show] {
        tutorialStates.insert(state);
        show();
    }));
}

void TestController::HideAll()
{
    // Cancelling comes before hiding, as a waiting step would otherwise appear on an overlay that
    // was just hidden. std::exchange leaves the member list empty for the next steps.
    for (const TweenId call : std::exchange(tutorialDelayRefs, {}))
        Tween::Cancel(call);
    questiontutorialpanel.Hide();
    boostertutorialpanel.Hide();
}

void TestController::ShowTimer()
{
    ShowOnce(TutorialState::TIMER_POINT, 1, [this] {
        const View& area = imgTimerTutorialBg;
        TutorialData step = MakeStep(TutorialState::TIMER_POINT, Strings::TUTORIAL_PANEL_TIMER_POINT, area, {area.GetWidth() * 1.2, area.GetHeight() * 3});
        // Only this step hands over the overlay's Hide as onComplete; the others leave that field
        // as MakeStep() returned it.
        step.onComplete = questiontutorialpanel.Hide;
        questiontutorialpanel.SetData(step);
    });
}

void TestController::ShowMud()
{
    ShowOnce(TutorialState::REMOVE_MUD, 0.1, [this] {
        const View& answers = mAnswerButtonsContainer;
        // The position comes from a target of its own, but the size from the answers' container:
        // 400 by 100 gives 600 by 280.
        TutorialData step = MakeStep(TutorialState::REMOVE_MUD, Strings::TUTORIAL_PANEL_REMOVE_MUD, mudtutorialmasktarget, {answers.GetWidth() * 1.5, answers.GetHeight() * 2.8});
        step.messagePositionY = questiontutorialmessageTarget.WorldPosition().y();
        // value(0) gives an empty View if there are no buttons, where [0] would be out of range.
        step.PointAt(mAnswerButtons.value(0), TutorialHandAnimation::MUD_SWIPE);
        questiontutorialpanel.SetData(step);
    });
}

void TestController::ShowIce()
{
    ShowOnce(TutorialState::REMOVE_ICE, 0.1, [this] {
        const View& answers = mAnswerButtonsContainer;
        TutorialData step = MakeStep(TutorialState::REMOVE_ICE, Strings::TUTORIAL_PANEL_REMOVE_ICE, answers, {answers.GetWidth() * 1.5, answers.GetHeight() * 1.5});
        step.PointAt(mAnswerButtons.value(0), TutorialHandAnimation::DOUBLE_TAP);
        questiontutorialpanel.SetData(step);
    });
}

void TestController::ShowBoosterUsedOnYou()
{
    ShowOnce(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU, 0, [this] {
        const View& strip = imgSelectOpponentPanel;
        App::Instance()->SetFreeTutorialState(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU);
        boostertutorialpanel.SetData(MakeStep(TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU, Strings::TUTORIAL_PANEL_WATCH_OUT_TO_USED_BOOSTERS_ON_YOU,
                                              strip, {strip.GetWidth() * 10, strip.GetHeight() * 2}));
    });
}

void TestController::ShowBoosterSelection()
{
    ShowOnce(TutorialState::SELECT_BOOSTER, 1, [this] {
        // Falls back to the second slot when the first is an empty View or the list has no
        // entries.
        const View slot = mBoosterLayouts.value(0) ? mBoosterLayouts.value(0) : mBoosterLayouts.value(1);
        TutorialData step = MakeStep(TutorialState::SELECT_BOOSTER, Strings::TUTORIAL_PANEL_REVENGE, slot, {slot.GetWidth() * 2, slot.GetHeight() * 2});
        step.PointAt(slot, TutorialHandAnimation::TAP);
        boostertutorialpanel.SetData(step);
    });
}

// Doesn't go through ShowOnce(), so the step can be repeated, but its delay is still listed for
// HideAll() to cancel. The slot is captured by value because the local is gone when the delay
// ends.
void TestController::ShowPositiveBooster()
{
    const View slot = mBoosterLayouts.value(1);
    if (!slot)
        return;
    tutorialDelayRefs.append(Tween::Delay(this, 1.5, [this, slot] {
        // Adds a fixed margin instead of scaling: a slot of 100 by 120 gives 150 by 170.
        TutorialData step = MakeStep(TutorialState::SELECT_POSITIVE_BOOSTER, Strings::TUTORIAL_PANEL_SELECT_POSITIVE_BOOSTER, slot, {slot.GetWidth() + 50, slot.GetHeight() + 50});
        step.PointAt(slot, TutorialHandAnimation::TAP);
        boostertutorialpanel.SetData(step);
    }));
}

// Shows the step at once and on each press: there is no delay to cancel and no state recorded.
void TestController::ShowThrowingBooster()
{
    const View& strip = imgSelectOpponentPanel;
    TutorialData step = MakeStep(TutorialState::USE_BOOSTER_ON_SOMEONE, Strings::TUTORIAL_PANEL_USE_BOOSTER_ON_SOMEONE, strip, {strip.GetWidth() * 10, strip.GetHeight() * 3});
    step.PointAt(mBoosterPanelPlayerLayouts.value(1), TutorialHandAnimation::TAP);
    boostertutorialpanel.SetData(step);
}
