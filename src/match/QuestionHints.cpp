#include "match/QuestionHints.h"
#include "app/App.h"
#include "boosters/InstantBoosterLayout.h"
#include "core/BaseSceneController.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engagement/TutorialPanel.h"
#include "engine/Tween.h"
#include "match/GameSceneController.h"
#include "match/MatchChatLayout.h"
#include "match/QuestionBoostersLayout.h"
#include "match/QuestionPanel.h"
#include "ui/question/AnswersLayout.h"

namespace {
constexpr int BEGINNER_MATCHES = 9;
constexpr int REMOVE_OPTION_QUESTION = 2, QUESTION_WITHOUT_JOKER = 4;       // counted from 0
constexpr double OBSTACLE_DELAY = 0.1, DELAY = 1;
constexpr double TOP_ROOM = 186, CATEGORY_ROOM = 34, ARROW = 210, ARROW_ROOM = 10, MESSAGE_ROOM = 250, HAND = 212;
}

struct QuestionHints::BoosterHint
{
    BoosterType boosterType;
    TutorialState state;
    TutorialState step;                         // the TutorialPanel::Rule of this state applies
    Strings message;
    PreferenceKey isShownKey;

    static const BoosterHint& Of(const BoosterType& boosterType)
    {
        using enum TutorialState;
        using enum PreferenceKey;
        static const BoosterHint HINTS[] = {
            {BoosterType::SEE_ANSWERS, INSTANT_BOOSTER_SEE_ANSWERS, INSTANT_BOOSTER_SEE_ANSWERS, Strings::TUTORIAL_PANEL_INSTANT_BOOSTER_SEE_ANSWERS,
                INSTANT_BOOSTER_SEE_ANSWERS_TUTORIAL_SHOWN},
            {BoosterType::REMOVE_OPTION, INSTANT_BOOSTER_REMOVE_OPTION, INSTANT_BOOSTER_REMOVE_OPTION, Strings::TUTORIAL_PANEL_INSTANT_BOOSTER_REMOVE_OPTION,
                INSTANT_BOOSTER_REMOVE_OPTION_TUTORIAL_SHOWN},
            {BoosterType::JOKER, INSTANT_BOOSTER_JOKER, INSTANT_BOOSTER_REMOVE_OPTION, Strings::TUTORIAL_PANEL_INSTANT_BOOSTER_REMOVE_OPTION,
                INSTANT_BOOSTER_JOKER_TUTORIAL_SHOWN},
            {BoosterType::REMOVE_OBSTACLES, INSTANT_BOOSTER_REMOVE_OBSTACLES, INSTANT_BOOSTER_REMOVE_OBSTACLES,
                Strings::TUTORIAL_PANEL_INSTANT_BOOSTER_REMOVE_OBSTACLES, INSTANT_BOOSTER_REMOVE_OBSTACLES_TUTORIAL_SHOWN},
        };
        return *std::find_if(std::begin(HINTS), std::end(HINTS), [&boosterType](const BoosterHint& hint) { return hint.boosterType == boosterType; });
    }
};

// ---- Which hint comes

// Who comes back to a question may have seen its hint already. Then only obstacles over the answers are explained.
void QuestionHints::PrepareForNextQuestion(bool isReconnection)
{
    CloseTutorials();
    if (!mScreen->mGameSceneController || ShowObstacleTutorial() || isReconnection)
        return;
    if (mScreen->mMatchData->IsTutorialMatch()) {
        if (mScreen->mGameStateData.questionCount == REMOVE_OPTION_QUESTION)
            ShowInstantBoosterTutorial(BoosterType::REMOVE_OPTION);
        return;
    }
    const User& user = App::Instance()->GetMyUser();
    if (user.totalMatchCount > BEGINNER_MATCHES || ShowInstantBoosterTutorial(BoosterType::SEE_ANSWERS) || ShowInstantBoosterTutorial(BoosterType::REMOVE_OPTION))
        return;
    if (mScreen->mGameStateData.questionCount != QUESTION_WITHOUT_JOKER && !user.freeUsageData.joker_used)
        ShowInstantBoosterTutorial(BoosterType::JOKER);
}

// In the first match the player learns to clear obstacles by hand, later that a booster clears them.
bool QuestionHints::ShowObstacleTutorial()
{
    const QList<BoosterType> obstacles = mScreen->mBoosters->GetObstaclesOnMe();
    if (obstacles.isEmpty())
        return false;
    if (!mScreen->mMatchData->IsTutorialMatch())
        return ShowInstantBoosterTutorial(BoosterType::REMOVE_OBSTACLES);
    const bool isIce = obstacles.first() == BoosterType::ICE;
    const TutorialState state = isIce ? TutorialState::REMOVE_ICE : TutorialState::REMOVE_MUD;
    if (obstacles.size() > 1 || (!isIce && obstacles.first() != BoosterType::MUD) || IsShown(state))
        return false;
    ShowSoon(state, OBSTACLE_DELAY, [this, state, isIce] {
        if (mScreen->mBoosters->IsOver())
            return;
        TutorialData step;
        step.tutorialState = state;
        step.message = BaseUtilityController::GetString(isIce ? Strings::TUTORIAL_PANEL_REMOVE_ICE : Strings::TUTORIAL_PANEL_REMOVE_MUD);
        LightQuestion(step, mScreen->mAnswers.WorldRect());
        step.PointAt(View(mScreen->mAnswers->GetAnswerButton(0)), isIce ? TutorialHandAnimation::DOUBLE_TAP : TutorialHandAnimation::MUD_SWIPE);
        Show(state, step);
    });
    return true;
}

bool QuestionHints::ShowInstantBoosterTutorial(const BoosterType& boosterType)
{
    const BoosterHint& hint = BoosterHint::Of(boosterType);
    if (IsShown(hint.state) || PreferenceHelper::GetBool(hint.isShownKey, false) || !mScreen->mBoosters->GetUsableBooster(boosterType))
        return false;
    ShowSoon(hint.state, DELAY, [this, &hint] {
        InstantBoosterLayout* slot = mScreen->mBoosters->GetUsableBooster(hint.boosterType);
        if (!slot)
            return;
        TutorialData step;
        step.tutorialState = hint.step;
        step.message = BaseUtilityController::GetString(hint.message, Extension::ToVXUpper(slot->GetBoosterData().title));
        LightQuestion(step, mScreen->mAnswers.WorldRect() | mScreen->mBoosters.WorldRect());
        step.PointDownAt(View(slot), TutorialHandAnimation::POINT);
        // The hand comes from the upper left, and covers neither the answer nor the booster's picture.
        step.handPosition = View(slot).WorldPosition() + QPointF(slot->width() / 2, slot->height() * 0.35);
        step.handPosition.setX(qMax(step.handPosition.x(), View(mScreen).WorldRect().left() + HAND));
        Show(hint.state, step);
        PreferenceHelper::SetBool(hint.isShownKey, true);
    });
    return true;
}

// Lights the question, too: the player can read it with the hint, as the time runs on.
void QuestionHints::LightQuestion(TutorialData& step, const QRectF& below) const
{
    const QRectF lit = mScreen->mQuestion.WorldRect().adjusted(0, 0, 0, CATEGORY_ROOM) | below;
    step.MaskPosition = {lit.center()};
    step.ObjectSize = {lit.size()};
    step.messagePositionY = View(mScreen).WorldRect().bottom() - TOP_ROOM;
}

void QuestionHints::ShowTimerTutorial()
{
    if (!mScreen->mGameSceneController || !mScreen->mMatchData->IsTutorialMatch() || mScreen->mGameStateData.questionCount > 0 || IsShown(TutorialState::TIMER_POINT))
        return;
    ShowSoon(TutorialState::TIMER_POINT, DELAY, [this] {
        const View timer = mScreen->mTimerLayout;
        TutorialData step;
        step.tutorialState = TutorialState::TIMER_POINT;
        step.message = BaseUtilityController::GetString(Strings::TUTORIAL_PANEL_TIMER_POINT);
        step.Light(timer);
        step.arrowEnabled = step.arrowUpsideDown = true;
        step.arrowPosition = {mScreen->mTimerLayout->GetPointText().WorldPosition().x(), timer.WorldRect().top() - ARROW_ROOM - ARROW / 2};
        step.messagePositionY = step.arrowPosition.y() - MESSAGE_ROOM;
        Show(TutorialState::TIMER_POINT, step);
    });
}

// ---- When a hint comes and goes

bool QuestionHints::IsShown(TutorialState state) const
{
    return GameSceneController::tutorialStates.contains(state);
}

// True while something covers the question, or while the connection is lost and a tap would do nothing.
bool QuestionHints::IsBusy() const
{
    return !View(mScreen).IsDrawn() || Tween::IsTweening(mScreen) || mScreen->mChat->IsOpen() || BaseSceneController::GetTopCover()
        || !App::Instance()->IsLoggedIn();
}

void QuestionHints::ShowSoon(TutorialState state, double delay, std::function<void()> show)
{
    mScreen->mGameSceneController->ShowTutorialWhenFree(state, delay, [this] { return IsBusy(); }, std::move(show));
}

void QuestionHints::Show(TutorialState state, const TutorialData& step)
{
    mScreen->mTutorialPanel.SetActive(true);
    mScreen->mTutorialPanel->SetData(step);
    mScreen->mGameSceneController->SetTutorialShown(state);
}

void QuestionHints::CloseTutorials()
{
    if (mScreen->mGameSceneController)
        mScreen->mGameSceneController->CancelTutorialDelays();
    mScreen->mTutorialPanel->Hide(false);
    mScreen->mTutorialPanel.SetActive(false);
}
