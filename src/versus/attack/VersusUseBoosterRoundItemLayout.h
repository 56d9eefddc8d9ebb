#pragma once
#include "versus/attack/VersusUseBoosterSlotLayout.h"

// One of the rival's next questions: a card with its number and two places for obstacles, which are filled in order.
class VersusUseBoosterRoundItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isActiveRound MEMBER mIsActiveRound NOTIFY activeRoundChanged)

public:
    void SetData(int questionCount);                    // its number in the whole match; empties the places
    void SetActiveRound(bool isActive);                 // it is the one that is filled
    void SetBooster(int boosterId);                     // into its next place
    void SetSkip();                                     // what is still empty stays so
    void Dip();                                         // something has landed on it

    bool IsRoundComplete() const { return mActiveSlot >= mVersusUseBoosterSlotLayouts.size(); }
    View GetActiveSlot() const { return mVersusUseBoosterSlotLayouts.value(mActiveSlot); }
    QList<int> GetBoosterIds() const;                   // without the empty places

signals:
    void activeRoundChanged();

private:
    void SelectSlot(int slot);

    ViewList<Widget<VersusUseBoosterSlotLayout>> mVersusUseBoosterSlotLayouts{this, "mVersusUseBoosterSlotLayout"};
    View cgActiveRound{this, "cgActiveRound"};          // its look while it is filled
    View rtCard{this, "rtCard"};
    Label txtCount1{this, "txtCount1"};
    Label txtCount2{this, "txtCount2"};                 // the same, for that look
    int mActiveSlot = 0;
    bool mIsActiveRound = false;
};
