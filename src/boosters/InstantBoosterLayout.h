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
    void SetData(const BoosterData& boosterData, const VersusMatchData* versusMatchData = nullptr);     // none in a match
    void OnReconnection(int boughtCount);                               // in this match
    void OnBoughtBooster(const BoosterType& boughtBoosterType);         // also when it was another one
    void OnRefused();                                                   // this one or another
    void SetCanUse(bool isCanUse);                                      // now, if the balance covers it
    bool IsUsable() const { return mIsCanUse && IsCanUse(); }
    void OpenSoftTutorial();                                            // a hand points at it

protected:
    BoosterPrice Evaluate() const override;
    void OnBoosterClicked() override;

private:
    bool ClearsObstacles() const { return GetBoosterType() == BoosterType::REMOVE_OBSTACLES; }

    Widget<TutorialHand> softTutorialAnim{this, "softTutorialAnim"};
    int mVersusMatchId = 0;                                             // 0 in a match
    TweenId mPatience = 0;                                              // with the server, which may have taken its price
    bool mIsCanUse = true;
};
