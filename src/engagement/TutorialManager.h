#pragma once
#include "core/BaseManager.h"
#include "engagement/TutorialPanel.h"
#include "protocol/MatchData.h"

struct GameStateKeys;

// A new player's scripted first match, against built-in rivals. The manager plays the server's part: it takes the requests, and tells
// the screens what the server would tell them, so they are those of any match. The server hears nothing of it, and the application
// object neither: nothing is paid, won or counted. AppSettings::IsTutorialAvailable() tells whether it is still to be played.
class TutorialManager : public QObject, public BaseManager<TutorialManager>
{
public:
    bool OnRequest(WebSocketDataType type, const BaseWebSocketData* data);      // whether it is the script's, not the server's
    void OnSearchOpened();

    void StartTutorial(const TutorialData& tutorialData);       // shows a step, in place of the one before
    static TutorialState GetCurrentState() { return mCurrentState; }
    void SetPlayers(QList<Player> players);                     // each rival gets a cover
    const QList<Player>& GetPlayers() const { return mTutorialPlayers; }

private:
    void Next();
    void Stop();
    void LeaveStep();
    void After(double seconds, std::function<void()> action);   // unless the step or the match ends before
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
    QList<PlayerAnswer> CloseQuestion();                        // gives its answers

    inline static TutorialState mCurrentState = TutorialState::NONE;
    QList<Player> mTutorialPlayers;
    QList<PlayerAnswer> mPlayerTutorialAnswers;                 // to the question that is open
    QPointer<TutorialPanel> mTutorialPanel;
    QPointer<QObject> mStep;                                    // owns what is still to come in it; goes with the scene
};
