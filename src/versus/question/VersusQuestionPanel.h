#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include "ui/question/TimerLayout.h"

class AnswersLayout;
class QuestionCard;
class VersusAnswerReveal;
class VersusContinueLayout;
class VersusQuestionBoosterEffectLayout;
class VersusTimerLayout;
struct VersusAnswer;
struct VersusQuestion;

// The question screen of a duel. The scene fills it with each question that comes and shows it. Here the player answers; then comes
// the result (VersusAnswerReveal), and then what he can do next (VersusContinueLayout).
class VersusQuestionPanel : public BaseController, public ITimerEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> ALL_INTERACTIONS_ARE_DISABLED_EVENT;        // the player has chosen an answer, or can't any more
    inline static const Event<> QUESTION_PANEL_OPENED_EVENT;
    inline static const Event<> QUESTION_PANEL_HIDED_EVENT;                 // the panel has slid out
    inline static const Event<> ME_ANSWERED_EVENT;                          // the result is known and about to be shown

    VersusQuestionPanel* SetData(const VersusQuestion& question);          // the open match must contain the question already
    void Show(double time = 0.5) override;
    static bool IsOpen() { return sIsOpen; }                                // true until the panel has slid out

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnDestroyed() override;
    void OnResume() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    VersusQuestion* GetQuestion() const;        // looked up in the open match, which may have been read again
    void StartTimer(const VersusQuestion& question);
    void OnTimeIsOver() override;
    void SendAnswerRequest();
    void DisableInteractions();

    void OnAnswered(const VersusAnswer& answer);
    void OnStepWithoutAnswer();
    void OnMatchRead();
    void ShowResult(const VersusAnswer& answer);
    void SetMyAnswerData(const VersusAnswer& answer);
    void Leave();

    Widget<QuestionCard> mQuestion{this, "mQuestion"};
    Widget<AnswersLayout> mAnswers{this, "mAnswers"};
    Widget<VersusTimerLayout> mTimerLayout{this, "mTimerLayout"};
    Widget<VersusQuestionBoosterEffectLayout> mBoosters{this, "mBoosters"};
    Widget<VersusAnswerReveal> mReveal{this, "mReveal"};
    Widget<VersusContinueLayout> mContinue{this, "mContinue"};
    View mPlayers{this, "mPlayers"};

    inline static bool sIsOpen = false;
    TweenId mAnswerTimer = 0;                   // runs until the server has replied to the answer
    int mQuestionCount = 0;                     // the question's number in the match, from 1
    bool mIsQuestionDone = true;                // the question's result is known
    bool mIsReplyLost = false;                  // the answer may not have reached the server: OnMatchRead sends it again
    bool mIsLeaving = false;
};
