#pragma once
#include "core/BaseLayout.h"

enum class FreeItemType { Coin, WheelSpin, Ticket };

// What the shop gives for a video, or for nothing, a few times a day. In between it shows the time until the next one.
class FreeShopItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static FreeShopItemLayout* Create(const View& parent, FreeItemType type);
    bool IsClaimable() const { return mIsClaimable; }
    bool IsDue() const;             // the waiting time is over: the player's record has to be read again

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;

private:
    void SetData(FreeItemType type);
    void RefreshData();

    Button btnItem{this, "btnItem"};
    Image imgReward{this, "imgReward"};
    Label txtTitle{this, "txtTitle"};
    View btnFree{this, "btnFree"};
    View btnRewarded{this, "btnRewarded"};
    Label txtRemainingTime{this, "txtRemainingTime"};
    View imgDot{this, "imgDot"};
    FreeItemType mType = FreeItemType::Coin;
    bool mIsClaimable = false;
};
