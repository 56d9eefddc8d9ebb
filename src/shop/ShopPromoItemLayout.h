#pragma once
#include "shop/BaseShopItem.h"

class MovingPicture;
class TooltipPopup;

// The wide card of an offer: what is in it, the time that is left, and a moving picture that the content brings.
class ShopPromoItemLayout : public BaseShopItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    static ShopPromoItemLayout* Create(const View& parent) { return FromTemplate<ShopPromoItemLayout>("Prefabs/Items/ShopPromoItemLayout", parent); }
    void SetData(const VXProduct& product);

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    void RefreshTime();

    View tile{this, "tile"};
    Widget<MovingPicture> picture{this, "picture"};
    Button btnRewardImage{this, "btnRewardImage"};
    Label txtTitle{this, "txtTitle"};
    Label txtContent{this, "txtContent"};
    Label txtRemainingTime{this, "txtRemainingTime"};
    View goDiscount{this, "goDiscount"};
    Label txtDiscountPercent{this, "txtDiscountPercent"};

    QStringList mContents;
    QPointer<TooltipPopup> mTooltipPopup;
};
