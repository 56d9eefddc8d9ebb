/*
 * Binds the parts of the pack card's template to members, which SetData fills from a product and a
 * picture that the caller has chosen for it.
 */
#pragma once
#include "shop/BaseShopItem.h"

// A pack of gems, coins or tickets.
class ShopItemLayout : public BaseShopItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ShopItemLayout* Create(const View& parent) { return FromTemplate<ShopItemLayout>("Prefabs/Items/ShopItemLayout", parent); }
    void SetData(const VXProduct& product, const Sprite& rewardSprite);

private:
    View imgBg{this, "imgBg"};
    Image imgReward{this, "imgReward"};
    Label txtAmount{this, "txtAmount"};
    View imgNoAds{this, "imgNoAds"};
    Label txtNoAdsDuration{this, "txtNoAdsDuration"};
};
