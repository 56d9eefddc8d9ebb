#pragma once
#include "app/TutorialState.h"
#include "core/BaseSceneController.h"
#include "engine/Tween.h"
#include "protocol/MatchData.h"

class BoosterPanel;
class GameEndPanel;
class LobbyPanel;
class OpponentSearchPanel;
class QuestionPanel;
struct NextStateResponse;
struct PlayerUsedBoosterResponse;

// Where matches are played: it follows the server through a match and puts the panel in front that belongs to each phase. The
// scene opens on a search, in a private lobby, or in the middle of a match that the player comes back to. It shares the record of
// the match with App, which applies every message before the scene hears it, and keeps that record when App drops it.
class GameSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> GAME_SCENE_MATCH_CREATED_EVENT;                     // the search has found the rivals
    inline static const Event<FriendlyBetType, int> FRIENDLY_MATCH_CREATED_EVENT;   // a match begins from the lobby: its stake and its category
    inline static const Event<> QUESTION_PANEL_OPENING_EVENT;                       // the next question ends the booster phase

    // Hints of this match, in questions and booster phases: those that were shown (static, as a player who comes back to the
    // match gets a new scene), and the delayed calls of those that wait for their moment.
    inline static QSet<TutorialState> tutorialStates;
    QHash<TutorialState, TweenId> tutorialDelayRefs;
    // Calls `show` after the delay, once `isBusy` is false, but not in the last seconds of a phase. Replaces the same hint if it
    // still waits.
    void ShowTutorialWhenFree(TutorialState state, double delay, std::function<bool()> isBusy, std::function<void()> show);
    void SetTutorialShown(TutorialState state);
    void CancelTutorialDelays();

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnAwake() override;
    void OnStart() override;
    void OnPause() override;
    void OnBackPressed() override;
    void OnDestroyed() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void BringForward(BaseLayout* panel, double time);
    bool IsScripted() const { return mMatchData && mMatchData->isScripted; }       // the match of TutorialManager, which needs no connection

    // ---- Before the match
    void StartSearch(double time);
    void SearchAgain();
    void OpenLobby(double time);
    void OnMatchCreated();
    void CheckReadyToStart();

    // ---- The phases of the match
    void OnGameStarted();
    void PrepareMatch();
    void OnNextState(const NextStateResponse& reply);
    void OpenNextQuestion();
    void OpenBoosterPhase();
    void OnBoosterUsed(const PlayerUsedBoosterResponse& reply);
    void OnGameOver(const QList<DeltaTrophyData>& players, const QList<PlayerAnswer>& summary);
    void Reveal(const QList<PlayerAnswer>& summary, std::function<void()> onComplete);
    void OpenResults(const QList<DeltaTrophyData>& players);
    void WhenPictureIsThere(std::function<void()> open);

    // ---- Coming back (GameSceneResume.cpp)
    void ReconnectToGame();
    void CollectUsedBoosters();
    void OnResumed();
    void OnMatchGone();
    void TellAndLeave(Strings message);             // shows the message in a popup whose button leads home

    View mPanels{this, "panels"};
    Widget<OpponentSearchPanel> mOpponentSearchPanel{this, "mOpponentSearchPanel"};
    Widget<QuestionPanel> mQuestionPanel{this, "mQuestionPanel"};
    Widget<BoosterPanel> mBoosterPanel{this, "mBoosterPanel"};
    Widget<LobbyPanel> mLobbyPanel{this, "mLobbyPanel"};
    Widget<GameEndPanel> mGameEndPanel{this, "mGameEndPanel"};

    std::shared_ptr<MatchData> mMatchData;
    QList<UsedBoosterData> mUsedBoosterDatas;       // thrown since the question opened; they act on the next one
    bool mIsInLobby = false;
    bool mIsSearching = false;                      // until the rivals are found
    bool mIsPrepared = false;                       // PrepareMatch() has run for this match
    bool mIsOver = false;                           // the results are shown, or are about to be
    bool mIsBeginningAnew = false;                  // the scene is being loaded again, and the new one takes over
    bool imagesLoaded = false, searchAnimCompleted = false;
    int mPhase = 0;                                 // counts the phases: a callback from an earlier phase opens nothing
};
