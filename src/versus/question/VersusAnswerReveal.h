#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class AnswersLayout;
class TimerLayout;
struct VersusAnswer;

// The end of a duel's question: the answers show who was right, the points fly from the countdown to the player, and dusk falls
// over the question.
class VersusAnswerReveal : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetParts(AnswersLayout* answers, TimerLayout* timer, const View& myAvatar);
    void Start(const VersusAnswer& answer, int opponentOption, std::function<void()> onComplete);
    void Reset();               // day again, and what was still to be shown is not shown

private:
    void ShowAnswer(const VersusAnswer& answer);
    void StartScoreAnimation(int score);
    void ShowOverlay(std::function<void()> onComplete);

    View mAfterQuestionOverlay{this, "mAfterQuestionOverlay"};
    Label txtScoreAnimation{this, "txtScoreAnimation"};

    AnswersLayout* mAnswers = nullptr;
    TimerLayout* mTimer = nullptr;
    View mMyAvatar;
    TweenId mNextStep = 0;
};
