#pragma once
#include "core/BaseController.h"

class BoosterSlotLayout;

// A button that picks the cheapest obstacle among the slots by itself. It hides while none of them is unlocked.
class BaseAutoBoosterLayout : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    void SetData(const QList<BoosterSlotLayout*>& boosterLayouts);      // call it when the slots have been filled
    void RefreshLayout();                                               // call it when the prices of the slots have changed
    int GetActiveBoosterId() const;                                     // 0: there is no pick
    const View& GetBoosterImage() const { return imgBooster; }

protected:
    void SetListeners() override;
    virtual int GetCompetingPrice(const BoosterSlotLayout& slot) const;
    virtual bool IsAllowed() const { return true; }                     // asked only if the balance covers the price
    virtual void OnButtonClick() = 0;                                   // called only when there is a pick
    void SetCanUse(bool canUse);
    void ButtonClickAnimation();

    QPointer<BoosterSlotLayout> mActiveBoosterLayout;                   // the pick
    Button btnThis{this, "btnThis"};
    bool mIsCanUse = false;

private:
    void FindBestBoosterLayout();

    QList<BoosterSlotLayout*> mBoosterLayouts;
    Image imgBooster{this, "imgBooster"};
    Image imgCurrency{this, "imgCurrency"};
    Label txtPrice{this, "txtPrice"};
    View mPriceContainer{this, "mPriceContainer"};
    View goFreeText{this, "goFreeText"};
    View imgBaseBg{this, "imgBaseBg"};
    View imgPriceBg{this, "imgPriceBg"};
    View imgDepth{this, "imgDepth"};
    View goOverlay{this, "goOverlay"};
    View goInsufficientBalanceBadge{this, "goInsufficientBalanceBadge"};
    View rtArrows{this, "rtArrows"};
    View rtCircles{this, "rtCircles"};
};
