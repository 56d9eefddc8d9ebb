#pragma once
#include "app/TutorialState.h"
#include "engine/Tween.h"
#include "engine/View.h"
#include "protocol/MatchData.h"

class BoosterPlayersLayout;
class BoosterSlotsLayout;
class GameSceneController;
class TutorialPanel;
enum class Strings;
struct TutorialData;

// Leads a player through the booster phases of his first match: rivals throw things at him, he picks a booster for revenge and
// throws it, and one question later he gets the quick attack. A hint that was shown already becomes a reminder: slots or cards
// move until he acts. It does nothing in later matches, and between the phases.
class BoosterHints : public QObject
{
public:
    BoosterHints(const View& panel, BoosterSlotsLayout* slotsLayout, BoosterPlayersLayout* playersLayout);

    void OnPhaseBegan(GameSceneController* scene, const std::shared_ptr<MatchData>& matchData, int questionCount);
    void OnPhaseEnded();
    void OnPlayerActed();                       // call it when the player has tapped a slot, thrown something, or put a booster back
    void OnTargetsShown();                      // call it when the player is to choose a target, and when the possible targets have changed
    void OnObstacleReceived();
    bool IsShown() const;                       // true while a hint covers the panel

private:
    // ---- Hints
    void ShowWhenFree(TutorialState state, double delay, void (BoosterHints::*show)());
    bool IsBusy() const;
    void ShowWarning();
    void WaitForRevenge();                      // if that hint was shown already, reminds the player instead
    void ShowRevenge();
    void ShowThrow(const View& target);
    void WaitForQuickAttack();
    void ShowQuickAttack();
    TutorialData Make(TutorialState state, Strings message) const;
    TutorialData MakeOverCards(TutorialState state, Strings message) const;
    void Show(const TutorialData& step);
    void Stop();

    // ---- Reminders
    void Remind(QList<View> (BoosterHints::*getViews)() const);
    void StopReminding();
    QList<View> GetSlots() const;
    QList<View> GetTargets() const;

    struct Reminded
    {
        View view;
        QPointF place;
        TweenId animation;
    };

    View mPanel;
    BoosterSlotsLayout* mSlots;
    BoosterPlayersLayout* mPlayers;
    GameSceneController* mScene = nullptr;      // only in a phase of the first match
    std::shared_ptr<MatchData> mMatchData;
    int mQuestionCount = 0;                     // questions finished
    bool mHasActed = false;                     // the player has used the slots in this phase
    QPointer<TutorialPanel> mTutorialPanel;
    View mTarget;                               // the card at which the hand points
    QList<Reminded> mReminded;
    TweenId mReminder = 0;
};
