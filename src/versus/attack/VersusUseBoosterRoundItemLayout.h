#pragma once
#include "versus/attack/VersusUseBoosterSlotLayout.h"

// One of the rival's next questions: a card with its number and two places for obstacles, which are filled in order.
class VersusUseBoosterRoundItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isActiveRound MEMBER mIsActiveRound NOTIFY activeRoundChanged)

public:
    void SetData(int questionCount);                    // the question's number in the match, from 1; also empties the places
    void SetActiveRound(bool isActive);                 // true: the next obstacles go onto this question
    void SetBooster(int boosterId);                     // puts an obstacle into the next free place
    void SetSkip();                                     // the places that are still free stay empty
    void Dip();                                         // call it when an obstacle has landed on the card

    bool IsRoundComplete() const { return mActiveSlot >= mVersusUseBoosterSlotLayouts.size(); }
    View GetActiveSlot() const { return mVersusUseBoosterSlotLayouts.value(mActiveSlot); }
    QList<int> GetBoosterIds() const;                   // one id for each filled place

signals:
    void activeRoundChanged();

private:
    void SelectSlot(int slot);

    ViewList<Widget<VersusUseBoosterSlotLayout>> mVersusUseBoosterSlotLayouts{this, "mVersusUseBoosterSlotLayout"};
    View cgActiveRound{this, "cgActiveRound"};          // covers the card while this question gets the obstacles
    View rtCard{this, "rtCard"};
    Label txtCount1{this, "txtCount1"};
    Label txtCount2{this, "txtCount2"};                 // the same number on cgActiveRound
    int mActiveSlot = 0;
    bool mIsActiveRound = false;
};
