#pragma once
#include "boosters/BoosterSlotLayout.h"

// A booster that can be bought between two questions of a match. Of all of them, one may be selected.
class BoosterLayout : public BoosterSlotLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const BoosterData& boosterData, bool isTutorialMatch); // for each phase; in a tutorial match everything is free
    void OnReconnection(int boughtCount);                               // of its kind, in this match
    void OnBoughtBooster(const BoosterType& boughtBoosterType);         // also when it was another one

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
