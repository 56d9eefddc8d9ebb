#pragma once
#include "core/BaseController.h"
#include "protocol/Params.h"
#include "shop/IShopItemEvent.h"

// What the shop sells, in sections one below the other. The page and the popup of the shop fill it; it sells by itself: it asks
// before a purchase, and the price of what is being bought turns until the server has answered.
class ShopSectionsLayout : public BaseController, public IShopItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static QList<VXProduct> GetPacks(ProductSectionType section);       // of gems, coins or tickets, from the smallest on
    // Those of which the player can have one now, in the catalogue's order: promotions, or what is sold only once.
    static QList<VXProduct> GetOffers(ProductSectionType section);

    void Clear();
    View AddSection(ProductSectionType section);                        // its title, and the grid for its items, which this returns
    void AddPacks(const View& grid, ProductSectionType section, const QList<VXProduct>& packs);
    void AddOffers(const View& grid, const QList<VXProduct>& products);
    void AddCombinedOffer(const View& grid, const QList<VXProduct>& products);      // the parts, and last the whole
    void ScrollToSection(ProductSectionType section);                   // stays where it is if there is none

    void SetShopItemInteractables(bool isInteractable);
    void ResetShopItems();
    void ShowBuying();                                                  // on items that were made while the server was asked

    void OnShopItemClicked(const VXProduct& product) override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Buy(const VXProduct& product);

    ScrollView srContent{this, "srContent"};
    View rtContent{this, "rtContent"};
    View mSectionReference{this, "mSectionReference"};
    QHash<ProductSectionType, View> mSections;
    QString mBuying;                                                    // the product for which the server was asked
};
