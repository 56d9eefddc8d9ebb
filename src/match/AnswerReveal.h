#pragma once
#include "engine/Tween.h"
#include "protocol/MatchData.h"
#include <QObject>

class AnswersLayout;
class PlayerStripLayout;
class QuestionPanelPlayerLayout;
class TimerLayout;

// Shows the end of a question, one player after the other, the fewest points first: the avatar flies home from the countdown, the
// card tells whether the answer was right, and the cards change places.
class AnswerReveal : public QObject
{
public:
    AnswerReveal(PlayerStripLayout* players, AnswersLayout* answers, TimerLayout* timer) : mPlayers(players), mAnswers(answers), mTimer(timer) {}

    void Start(const std::shared_ptr<MatchData>& matchData, const QList<UsedBoosterData>& usedBoosters, QList<PlayerAnswer> summary,
        std::function<void()> onComplete);
    void Stop();                // adds the points not shown yet to the scores, without a call of onComplete

private:
    void Step();
    void Book(const PlayerAnswer& answer);
    void Show(const PlayerAnswer& answer);
    void ShowMine(const PlayerAnswer& answer);

    PlayerStripLayout* mPlayers;
    AnswersLayout* mAnswers;
    TimerLayout* mTimer;
    std::shared_ptr<MatchData> mMatchData;
    QList<UsedBoosterData> mUsedBoosters;
    QList<PlayerAnswer> mSummary;       // what is still to be shown
    std::function<void()> mOnComplete;
    TweenId mNextStep = 0;
};
