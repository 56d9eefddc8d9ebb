#pragma once
#include "shop/BaseOfferPopup.h"

struct DailyRewards;

// Offers coins in two ways: for watching a video, or in a product, which may also hold a time without advertisements.
class SpecialOfferPopup : public Popup<SpecialOfferPopup, BaseOfferPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    SpecialOfferPopup* SetData(const VXProduct& product, const DailyRewards& dailyRewards);

    void OnShopItemClicked(const VXProduct& product) override;

protected:
    void SetListeners() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    Label txtAdTitle{this, "txtAdTitle"};
    Button btnWatch{this, "btnWatch"};
    Label txtBuyTitle{this, "txtBuyTitle"};
    View noAdsPanel{this, "noAdsPanel"};
    Label txtNoAds{this, "txtNoAds"};
};
