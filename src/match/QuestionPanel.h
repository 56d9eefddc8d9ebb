#pragma once
#include "core/BaseController.h"
#include "match/AnswerReveal.h"
#include "match/QuestionHints.h"
#include "protocol/MatchData.h"
#include "ui/question/TimerLayout.h"

class AnswersLayout;
class GameSceneController;
class MatchChatLayout;
class PlayerStripLayout;
class QuestionBoostersLayout;
class QuestionCard;
class TutorialPanel;
struct PlayerAnsweredResponse;

// The question screen of the real-time match. The game scene's controller drives it with the match's messages; it hears itself
// who has answered and who says something.
//
// Its parts are the players (PlayerStripLayout), the answers (AnswersLayout), the boosters (QuestionBoostersLayout), the countdown,
// the quick chat (MatchChatLayout), the end of a question (AnswerReveal), and a beginner's hints (QuestionHints). Here is the
// question, and what one part has to know of another.
class QuestionPanel : public BaseController, public ITimerEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    // ---- For the controller, in this order
    void PrepareForNewGame();
    void SetData(const QList<UsedBoosterData>& usedBoosterDatas);      // call it before every question, with what was thrown in the phase before
    void PrepareForNextQuestion(bool isReconnection);
    void AddUsedBoostersToPlayerLayouts();
    void PrepareForReconnection();
    // Reveals every answer, lowest score first, and then calls back. Another question ends it early, with all scores booked.
    void StartPlayersAnsweredAnimation(const QList<PlayerAnswer>& summary, std::function<void()> onComplete);
    void StopReveal() { mReveal->Stop(); }
    void CloseChat();                           // call it before another panel covers this one: an open drawer would take its back key

    QList<UsedBoosterData> usedBoosters;        // in the last booster phase, by anybody
    GameSceneController* mGameSceneController = nullptr;

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    friend class QuestionHints;

    void StartTimer();
    void OnTimeIsOver() override;
    void HandleAnswerResponse(const PlayerAnsweredResponse& response);              // the player's own answer is confirmed
    void HandlePlayerAnsweredResponse(const PlayerAnsweredResponse& response);      // somebody else has answered
    void ShowPlayersOnAnswers();

    Widget<PlayerStripLayout> mPlayers{this, "mPlayers"};
    Widget<AnswersLayout> mAnswers{this, "mAnswers"};
    Widget<QuestionBoostersLayout> mBoosters{this, "mBoosters"};
    Widget<TimerLayout> mTimerLayout{this, "mTimerLayout"};
    Widget<MatchChatLayout> mChat{this, "mChat"};
    Widget<QuestionCard> mQuestion{this, "mQuestion"};
    Widget<TutorialPanel> mTutorialPanel{this, "mTutorialPanel"};

    std::unique_ptr<AnswerReveal> mReveal;
    std::unique_ptr<QuestionHints> mHints;
    std::shared_ptr<MatchData> mMatchData;
    GameStateData mGameStateData;
    bool mAmIAnswered = false;                  // the server has confirmed the player's answer
    bool mIsOver = true;                        // no answer counts any more
};
