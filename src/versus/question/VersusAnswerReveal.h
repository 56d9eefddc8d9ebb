#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class AnswersLayout;
class TimerLayout;
struct VersusAnswer;

// The end of a duel's question: the answers show who was right, the points fly from the countdown to the player, and the question
// is dimmed.
class VersusAnswerReveal : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetParts(AnswersLayout* answers, TimerLayout* timer, const View& myAvatar);
    void Start(const VersusAnswer& answer, int opponentOption, std::function<void()> onComplete);
    void Reset();               // stops the animation and brightens the question again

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
