#pragma once
#include "core/BaseLayout.h"
#include "protocol/VXProduct.h"

class MovingPicture;
struct UserCampaign;

// The button of one running offer, with its own moving picture, its discount and the time that is left.
class OfferButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static OfferButtonLayout* Create(const View& parent, const VXProduct& product);     // null when the content has no picture for it
    void SetData(const VXProduct& product, const UserCampaign& campaign);
    void RefreshTime(const UserCampaign& campaign);
    const QString& GetProductId() const { return mProduct.product_id; }
    void OpenDetail();

private:
    Button btnOfferDetail{this, "btnOfferDetail"};
    View tile{this, "tile"};
    Widget<MovingPicture> picture{this, "picture"};
    Label txtTimer{this, "txtTimer"};
    View discount{this, "discount"};
    Label txtDiscountPercent{this, "txtDiscountPercent"};
    VXProduct mProduct;
};
