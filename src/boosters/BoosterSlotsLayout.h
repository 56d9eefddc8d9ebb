#pragma once
#include "core/BaseLayout.h"

class AutoBoosterLayout;
class BoosterLayout;
class BoosterType;
class IBoosterEvent;
struct Player;

// Everything that is for sale between two questions: one slot for each booster, and the quick attack.
class BoosterSlotsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void AddListener(IBoosterEvent* listener);
    void ResetUI();                                                     // call it before a new match
    void PrepareBoosters(bool isTutorialMatch);                         // call it before each phase
    void OnReconnection(const Player& me);                              // prices go on from what the player has bought in this match
    void OnBoughtBooster(const BoosterType& boosterType);
    void CheckBoostersInteractable(const Player& me);                   // call it when the player has used or received something
    void RefreshPrices();                                               // call it when the balance has changed

    BoosterLayout* GetBoosterLayout(int boosterId) const;               // null when it has no slot
    const QList<BoosterLayout*>& GetBoosterLayouts() const { return mShown; }
    const View& GetAutoBooster() const { return mAutoBoosterLayout; }

private:
    ViewList<Widget<BoosterLayout>> mBoosterLayouts{this, "mBoosterLayout"};
    QList<BoosterLayout*> mShown;                                       // the slots of this phase
    Widget<AutoBoosterLayout> mAutoBoosterLayout{this, "mAutoBoosterLayout"};
};
