#pragma once
#include "core/BaseManager.h"
#include "engagement/TutorialPanel.h"
#include "protocol/MatchData.h"

struct GameStateKeys;

// A new player's scripted first match, against built-in rivals. The manager plays the server's part: it takes the requests and sends
// the screens the messages that the server would send, so the match uses the same screens as any other. Neither the server nor the
// application object hears of the match: nothing is paid, won or counted. AppSettings::IsTutorialAvailable() tells whether the match
// is still to be played.
class TutorialManager : public QObject, public BaseManager<TutorialManager>
{
public:
    bool OnRequest(WebSocketDataType type, const BaseWebSocketData* data);      // true: the script has taken the request, so it must not be sent
    void OnSearchOpened();

    void StartTutorial(const TutorialData& tutorialData);       // shows a step, and closes the one before
    static TutorialState GetCurrentState() { return mCurrentState; }
    void SetPlayers(QList<Player> players);                     // also gives each rival a random cover picture
    const QList<Player>& GetPlayers() const { return mTutorialPlayers; }

private:
    void Next();
    void Stop();
    void LeaveStep();
    void After(double seconds, std::function<void()> action);   // calls `action`, unless the step or the match ends before
    void ShowWhenFree(double delay, const char* target, const std::function<void(const View&)>& show);

    // ---- The steps
    void WaitForOpponents();
    void OpenQuestion();
    void OpenBoosterPhase();
    void EndMatch();

    // ---- What the server would do
    void CreateMatch();
    void EnterPhase(GameStateKeys& reply, GameState phase, double delay);
    void OnAnswered(const PlayerAnswer& answer);
    void OnMyAnswer(int option);
    bool HaveIAnswered() const;
    void OnBoosterUsed(const QString& user, const QString& target, int boosterId);
    QList<PlayerAnswer> CloseQuestion();                        // returns everybody's answers to the question

    inline static TutorialState mCurrentState = TutorialState::NONE;
    QList<Player> mTutorialPlayers;
    QList<PlayerAnswer> mPlayerTutorialAnswers;                 // the answers to the open question
    QPointer<TutorialPanel> mTutorialPanel;
    QPointer<QObject> mStep;                                    // owns the delayed calls of the current step; destroyed with the scene
};
