#pragma once
#include "core/Panel.h"
#include "ui/question/TimerLayout.h"

class AnswersLayout;
class QuestionCard;
struct QuestionOfTheDayResponse;

// Shows one question of the day with its countdown. When the panel closes, it sends QOD_ANSWERED_EVENT, or QOD_LEFT_EVENT if the result
// isn't known yet.
class QodQuestionPanel : public Panel<QodQuestionPanel>, public ITimerEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<bool, int> QOD_ANSWERED_EVENT;        // whether the answer was right, and which of Params::qod_rewards was drawn
    inline static const Event<> QOD_LEFT_EVENT;                     // the player has left before the result was known

    // `closesAt` is server time. The chosen answer goes to `onAnswer`, which sends it.
    QodQuestionPanel* SetData(const QuestionOfTheDayResponse& reply, int number, double closesAt, std::function<void(int option)> onAnswer);
    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;
    static QString GetTitleText();                                  // the title, its words in two colours by turns

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnResume() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void StartTimer();
    void OnTimeIsOver() override;
    void StartAnsweredAnimation(bool isTrue, int rewardIndex);
    void ShowResult();

    Widget<QuestionCard> mQuestion{this, "mQuestion"};
    Widget<AnswersLayout> mAnswers{this, "mAnswers"};
    Widget<TimerLayout> mTimerLayout{this, "mTimerLayout"};
    View titleContainer{this, "titleContainer"};
    Label txtTitle{this, "txtTitle"};
    View winTitleContainer{this, "winTitleContainer"};
    Label txtWinTitle{this, "txtWinTitle"};
    View loseTitleContainer{this, "loseTitleContainer"};
    Label txtLoseTitle{this, "txtLoseTitle"};

    std::function<void(int)> mOnAnswer;
    int mAnswer = 0, mPlayTime = 0;
    double mClosesAt = 0;
    std::optional<std::pair<bool, int>> mResult;
    bool mIsLeaving = false;
};
