#pragma once
#include "boosters/BoosterPrice.h"
#include "core/BaseController.h"

// One booster that is for sale: its picture, what it costs now, and how many trophies unlock it. Subclasses say from which
// balance it is paid, and what a tap does.
class BoosterSlotLayout : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(Look look READ GetLook NOTIFY lookChanged)
    Q_PROPERTY(bool lacksGems READ LacksGems NOTIFY lookChanged)

public:
    enum Look { HELPING, THROWN, SELECTED, INSUFFICIENT, LOCKED };
    Q_ENUM(Look)

    void AddListener(IBoosterEvent* listener) { mListener = listener; }
    void ResetUI() { mBuyingCounter = 0; }                      // call it before a new match
    void SetInteractable(bool canInteract);                     // ignored after SetTutorialAvailable(true)
    void SetTutorialAvailable(bool isAvailable);                // true: the slot can't be pressed, whatever SetInteractable says
    void PrepareCost(bool isPopping);                           // call it when the price or the balance has changed

    const BoosterData& GetBoosterData() const { return mBoosterData; }
    BoosterType GetBoosterType() const { return mBoosterData.GetBoosterType(); }
    const BoosterPrice& GetPrice() const { return mPrice; }
    QString GetPriceText() const { return txtPrice.Text(); }
    Sprite GetBoosterSprite() const { return imgBoosterIcon.GetSprite(); }
    Sprite GetCurrencySprite() const { return imgCurrency.GetSprite(); }
    const View& GetBoosterImage() const { return imgBoosterIcon; }
    bool IsCanUse() const { return !mIsLocked && mPrice.isUsable; }
    bool IsLocked() const { return mIsLocked; }                 // by the trophy road
    bool IsSold() const { return !mCosts.isEmpty(); }           // false: it has no price, and the slot hides
    bool IsFree() const { return !mIsLocked && mPrice.isFree; }

signals:
    void lookChanged();

protected:
    void SetListeners() override;

    void Fill(const BoosterData& boosterData, const QList<CostData>& costs, bool canBeLocked = true);
    void Count() { SetBuyingCounter(mBuyingCounter + 1); }      // one more was bought
    void SetBuyingCounter(int count) { mBuyingCounter = std::clamp(count, 0, qMax(0, int(mCosts.size()) - 1)); }
    void Refresh();
    virtual BoosterPrice Evaluate() const = 0;                  // what it costs now
    virtual bool IsSelected() const { return false; }
    virtual void OnBoosterClicked() = 0;                        // a tap on a slot that isn't locked
    virtual View GetBubbleParent() { return GetSafeArea(); }    // the bubble that explains the lock moves with this view

    IBoosterEvent* mListener = nullptr;
    Button btnBooster{this, "btnBooster"};
    View rtBoosterBackground{this, "rtBoosterBackground"};
    QList<CostData> mCosts;
    int mBuyingCounter = 0;             // how often its kind was bought in this match, up to the last price

private:
    Look GetLook() const;
    bool LacksGems() const { return GetLook() == INSUFFICIENT && mPrice.currency == CurrencyType::GEM; }

    Image imgBoosterIcon{this, "imgBoosterIcon"};
    Image imgCurrency{this, "imgCurrency"};
    Label txtTitle{this, "txtTitle"};
    Label txtPrice{this, "txtPrice"};
    View mPriceContainer{this, "mPriceContainer"};
    View mFreeText{this, "mFreeText"};
    BoosterData mBoosterData;
    BoosterPrice mPrice;
    bool mIsLocked = false, mTutorialAvailable = false;
};
