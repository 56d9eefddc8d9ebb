#pragma once
#include "boosters/BoosterSlotLayout.h"
#include "engine/Tween.h"

class TutorialHand;
struct VersusMatchData;

// A booster that the player uses on himself while a question is open, in matches and duels. A tap asks the server for it; the
// screen says when it may be used again.
class InstantBoosterLayout : public BoosterSlotLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool clearsObstacles READ ClearsObstacles NOTIFY lookChanged)

public:
    void SetData(const BoosterData& boosterData, const VersusMatchData* versusMatchData = nullptr);     // versusMatchData: the duel; null in a real-time match
    void OnReconnection(int boughtCount);                               // boughtCount: of this booster, in this match
    void OnBoughtBooster(const BoosterType& boughtBoosterType);         // call it on every slot after a purchase
    void OnRefused();                                                   // call it on every slot after a refusal
    void SetCanUse(bool isCanUse);                                      // whether the question allows it now; the balance must cover it, too
    bool IsUsable() const { return mIsCanUse && IsCanUse(); }
    void OpenSoftTutorial();                                            // a hand points at this slot

protected:
    BoosterPrice Evaluate() const override;
    void OnBoosterClicked() override;

private:
    bool ClearsObstacles() const { return GetBoosterType() == BoosterType::REMOVE_OBSTACLES; }

    Widget<TutorialHand> softTutorialAnim{this, "softTutorialAnim"};
    int mVersusMatchId = 0;                                             // 0 in a real-time match
    TweenId mPatience = 0;                                              // time limit for the answer; after it the profile tells whether the price was taken
    bool mIsCanUse = true;
};
