#pragma once
#include "boosters/BoosterPanelPlayerLayout.h"
#include "boosters/BoosterPrice.h"
#include "boosters/MyBoosterAnimation.h"
#include "protocol/MatchData.h"

class BoosterHints;
class BoosterPlayersLayout;
class BoosterSlotsLayout;
struct PlayerUsedBoosterResponse;

// How boosters are used between two questions: a tap on a slot uses one at once or asks for a target, the server answers, and
// the icon lands on its card. Also shows what the others use.
class BoosterUse : public QObject, public IBoosterEvent, public IBoosterPanelProfileLayoutEvent
{
public:
    BoosterUse(const View& panel, const View& midTarget, BoosterSlotsLayout* slotsLayout, BoosterPlayersLayout* playersLayout, BoosterHints* hints);

    void SetData(const std::shared_ptr<MatchData>& matchData) { mMatchData = matchData; }
    void Reset();                                       // call it before another phase: drops whatever was begun
    void OnPointerDown(QPointF worldPosition);          // a touch beside the slot and the cards deselects the booster

    void OnBoosterClicked(int boosterId, const View& btnBoosterTransform) override;
    void OnPlayerLayoutClicked(const QString& uid) override;
    void OnAutoBoosterSent(int boosterId, QPointF startPos);

    void OnBoosterUsed(const PlayerUsedBoosterResponse& reply);
    void OnRefused(int boosterId);                      // 0: the server doesn't say which

private:
    void Send(const BoosterType& boosterType, const QString& targetUid);
    void ShowTargets();
    void Deselect();                                    // the icon flies back to its slot
    bool IsTarget(const Player& player) const;

    void ShowMyUse(const BoosterType& boosterType, const Player& target);
    void ShowUseOnMe(const BoosterType& boosterType, const QString& actedUid);
    void AddBooster(const BoosterType& boosterType, const QString& uid, double delay);

    View mPanel;
    BoosterSlotsLayout* mSlots;
    BoosterPlayersLayout* mPlayers;
    BoosterHints* mHints;
    MyBoosterAnimation mMyAnimation;
    std::shared_ptr<MatchData> mMatchData;
    BoosterType mSelectedBooster = BoosterType::NONE;   // the booster that waits for a target
    QList<int> mUnanswered;                             // ids of the boosters asked for, in the order of the requests
    std::unique_ptr<QObject> mPhase;                    // owns the animations that are still to come in this phase
};
