#pragma once
#include "boosters/BoosterSlotLayout.h"

// A booster that can be bought between two questions of a match. At most one of them is selected.
class BoosterLayout : public BoosterSlotLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const BoosterData& boosterData, bool isTutorialMatch); // call it for each phase; in a tutorial match everything is free
    void OnReconnection(int boughtCount);                               // boughtCount: boosters of this kind, in this match
    void OnBoughtBooster(const BoosterType& boughtBoosterType);         // call it on every slot after a purchase: boosters of one kind get dearer together

    void SetSelectedBooster();
    void SetUnSelected();

protected:
    BoosterPrice Evaluate() const override;
    bool IsSelected() const override { return mSelectedBooster == this; }
    void OnBoosterClicked() override;

private:
    void ShowSelection();

    inline static QPointer<BoosterLayout> mSelectedBooster;
    bool mIsTutorialMatch = false;
};
