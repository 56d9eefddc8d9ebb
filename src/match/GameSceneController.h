#pragma once
#include "app/TutorialState.h"
#include "core/BaseSceneController.h"
#include "protocol/MatchData.h"

class BoosterPanel;
class GameEndPanel;
class LobbyPanel;
class OpponentSearchPanel;
class QuestionPanel;
struct NextStateResponse;
struct PlayerUsedBoosterResponse;

// Where matches are played: it follows the server through a match and puts the panel in front that belongs to each phase.
// The scene opens on a search, in a private lobby, or in the middle of a match that the player comes back to. Its record of the
// match is the application object's, which every message has already reached; it stays here when it is taken from there.
class GameSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> GAME_SCENE_MATCH_CREATED_EVENT;                     // the rivals are there
    inline static const Event<FriendlyBetType, int> FRIENDLY_MATCH_CREATED_EVENT;   // the members of the lobby play; in which category
    inline static const Event<> QUESTION_PANEL_OPENING_EVENT;                       // the next question ends the booster phase

    // Hints of this match, over the question and between two: which were shown (who comes back to it has a new scene, and has
    // read them), and which wait for their moment.
    inline static QSet<TutorialState> tutorialStates;
    QHash<TutorialState, int> tutorialDelayRefs;
    // After the delay and as soon as nothing is in its way, in place of the same one that still waits. None comes late in a phase.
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
    bool IsScripted() const { return mMatchData && mMatchData->isScripted; }       // then it goes on whatever becomes of the connection

    // ---- Before the match
    void StartSearch(double time);
    void SearchAgain();
    void OpenLobby(double time);
    void OnMatchCreated();
    void CheckReadyToStart();

    // ---- Its phases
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
    void TellAndLeave(Strings message);             // the answer leads home

    View mPanels{this, "panels"};
    Widget<OpponentSearchPanel> mOpponentSearchPanel{this, "mOpponentSearchPanel"};
    Widget<QuestionPanel> mQuestionPanel{this, "mQuestionPanel"};
    Widget<BoosterPanel> mBoosterPanel{this, "mBoosterPanel"};
    Widget<LobbyPanel> mLobbyPanel{this, "mLobbyPanel"};
    Widget<GameEndPanel> mGameEndPanel{this, "mGameEndPanel"};

    std::shared_ptr<MatchData> mMatchData;
    QList<UsedBoosterData> mUsedBoosterDatas;       // thrown since the question opened; the next one shows what they do
    bool mIsInLobby = false;
    bool mIsSearching = false;                      // until the rivals are there
    bool mIsPrepared = false;                       // its panels know the match
    bool mIsOver = false;                           // the results are there, or on their way
    bool mIsBeginningAnew = false;                  // another scene takes over in a moment
    bool imagesLoaded = false, searchAnimCompleted = false;
    int mPhase = 0;                                 // counts; what was begun in an earlier one opens nothing any more
};
