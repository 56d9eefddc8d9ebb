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
    void ResetUI();                                                     // for a new match
    void PrepareBoosters(bool isTutorialMatch);                         // for a phase
    void OnReconnection(const Player& me);                              // who has bought something before
    void OnBoughtBooster(const BoosterType& boosterType);
    void CheckBoostersInteractable(const Player& me);                   // whenever he has used or received something
    void RefreshPrices();                                               // the balance has changed

    BoosterLayout* GetBoosterLayout(int boosterId) const;               // null when it has no slot
    const QList<BoosterLayout*>& GetBoosterLayouts() const { return mShown; }
    const View& GetAutoBooster() const { return mAutoBoosterLayout; }

private:
    ViewList<Widget<BoosterLayout>> mBoosterLayouts{this, "mBoosterLayout"};
    QList<BoosterLayout*> mShown;                                       // those of this phase
    Widget<AutoBoosterLayout> mAutoBoosterLayout{this, "mAutoBoosterLayout"};
};
