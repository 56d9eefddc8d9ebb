#include "match/AnswerReveal.h"
#include "app/AnalyticsManager.h"
#include "core/BaseUtilityController.h"
#include "core/Constants.h"
#include "match/PlayerStripLayout.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "ui/Burst.h"
#include "ui/question/AnswersLayout.h"
#include "ui/question/TimerLayout.h"

namespace {
constexpr double STEP = 0.6, LAST_LOOK = 0.3, BADGE_TIME = 0.4, SLIDE_TIME = 0.4;
}

void AnswerReveal::Start(const std::shared_ptr<MatchData>& matchData, const QList<UsedBoosterData>& usedBoosters, QList<PlayerAnswer> summary,
    std::function<void()> onComplete)
{
    Stop();
    mTimer->PauseTimerAnimation();
    mMatchData = matchData;
    mUsedBoosters = usedBoosters;
    mOnComplete = std::move(onComplete);
    summary.removeIf([this](const PlayerAnswer& answer) { return !mMatchData->GetPlayer(answer.uid); });
    std::stable_sort(summary.begin(), summary.end(), [](const PlayerAnswer& a, const PlayerAnswer& b) { return a.score < b.score; });
    mSummary = summary;
    if (!mSummary.isEmpty())
        mPlayers->MoveTimerPlayerLayoutBack(mSummary.first().uid, mUsedBoosters);
    mNextStep = Tween::Delay(this, STEP, [this] { Step(); });
}

void AnswerReveal::Stop()
{
    Tween::Cancel(mNextStep);
    for (const PlayerAnswer& answer : std::exchange(mSummary, {}))
        Book(answer);
}

// While one player's answer is shown, the next player's avatar flies home already.
void AnswerReveal::Step()
{
    if (mSummary.isEmpty()) {
        mNextStep = Tween::Delay(this, LAST_LOOK, mOnComplete);
        return;
    }
    const PlayerAnswer answer = mSummary.takeFirst();
    Book(answer);
    Show(answer);
    mPlayers->SortPlayerLayouts(SLIDE_TIME);
    if (!mSummary.isEmpty())
        mPlayers->MoveTimerPlayerLayoutBack(mSummary.first().uid, mUsedBoosters);
    mNextStep = Tween::Delay(this, STEP, [this] { Step(); });
}

void AnswerReveal::Book(const PlayerAnswer& answer)
{
    mMatchData->GetPlayer(answer.uid)->score += answer.score;
    if (!answer.joker_data || answer.joker_data->score == 0)
        return;
    for (const QString& uid : answer.joker_data->jokers) {
        if (Player* partner = mMatchData->GetPlayer(uid))
            partner->score += answer.score;
    }
}

void AnswerReveal::Show(const PlayerAnswer& answer)
{
    QuestionPanelPlayerLayout* card = mPlayers->GetPlayerLayout(answer.uid);
    if (answer.is_correct) {
        card->SetCorrectAnswer(BADGE_TIME);
        card->SetPlusScore(answer.score, mTimer->GetPointText().WorldPosition());
    } else {
        card->SetWrongAnswer(BADGE_TIME);
    }
    card->SetTotalScore(card->GetScore());
    if (card->IsMyPlayer())
        ShowMine(answer);
    if (!answer.joker_data || answer.joker_data->score == 0)
        return;
    for (const QString& uid : answer.joker_data->jokers) {
        if (QuestionPanelPlayerLayout* partner = mPlayers->GetPlayerLayout(uid)) {
            partner->StartJokerBoosterAnimation(card->GetPlayer()->customization);
            partner->SetTotalScore(partner->GetScore());
        }
    }
}

void AnswerReveal::ShowMine(const PlayerAnswer& answer)
{
    AnalyticsManager::Instance()->Score("question_score", answer.score);
    BaseUtilityController::VibrateDevice();
    BaseUtilityController::PlaySound(answer.is_correct ? Audio::CORRECT_ANSWER : Audio::WRONG_ANSWER);
    mTimer->GetPointText().SetColor(answer.is_correct ? Constants::BASE_GREEN_COLOR : Constants::BASE_RED_COLOR);
    const View myAnswer = mAnswers->Reveal(answer.is_correct, answer.c_answer);
    if (answer.is_correct)
        Burst::Play(View(mAnswers), myAnswer.WorldPosition());
}
