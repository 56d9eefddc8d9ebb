#pragma once
#include "shop/BaseOfferPopup.h"

class MovingPicture;
struct Reward;
struct UserCampaign;

// An offer in full: its own moving picture, all that is in it, and the time that is left. Bought items fly to the player's
// picture.
class SpecialOfferSinglePopup : public Popup<SpecialOfferSinglePopup, BaseOfferPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(const VXProduct& product);
    SpecialOfferSinglePopup* SetData(const VXProduct& product);

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void OnHide() override;
    void OnPurchased() override;

private:
    const UserCampaign* FindCampaign() const;
    void AddContent(const Reward& reward, bool isFirst);

    Widget<MovingPicture> picture{this, "picture"};
    View discount{this, "discount"};
    Label txtDiscountPercent{this, "txtDiscountPercent"};
    Label txtTitle{this, "txtTitle"};
    Label txtDescription{this, "txtDescription"};
    View timeContainer{this, "timeContainer"};
    Label txtRemainingTime{this, "txtRemainingTime"};
    View mContentReference{this, "mContentReference"};
    View adContentObj{this, "adContentObj"};
    Label txtAdContent{this, "txtAdContent"};

    QList<View> mLooks;             // pictures of the items in the offer
    bool mWasOffered = false;
};
