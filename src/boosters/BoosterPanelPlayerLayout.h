#pragma once
#include "match/PlayerCardLayout.h"

class IBoosterPanelProfileLayoutEvent
{
public:
    virtual ~IBoosterPanelProfileLayoutEvent() = default;
    virtual void OnPlayerLayoutClicked(const QString& uid) = 0;
};

// A player's card between two questions. A tap makes this player the target of the selected booster.
class BoosterPanelPlayerLayout : public PlayerCardLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void AddListener(IBoosterPanelProfileLayoutEvent* listener) { mListener = listener; }
    void ResetUI();                                         // call it for a new phase: nothing was thrown yet
    void RefreshSelectedBoosters();                         // shows how many boosters this player has used in this phase

    // Where on the card a booster lands.
    const View& GetBoosterPoint(bool isPositiveBooster) const { return isPositiveBooster ? positiveBoosterPointMiddleTransform : boosterPointMiddleTransform; }

protected:
    void SetListeners() override;

private:
    Button btnPlayer{this, "btnPlayer"};
    Label txtSelectedBoostersLength{this, "txtSelectedBoostersLength"};
    View boosterPointMiddleTransform{this, "boosterPointMiddleTransform"};
    View positiveBoosterPointMiddleTransform{this, "positiveBoosterPointMiddleTransform"};
    IBoosterPanelProfileLayoutEvent* mListener = nullptr;
};
