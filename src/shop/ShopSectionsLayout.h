#pragma once
#include "core/BaseController.h"
#include "protocol/Params.h"
#include "shop/IShopItemEvent.h"

// What the shop sells, in sections one below the other. The page and the popup of the shop fill it. It handles purchases by
// itself: it asks the player first, and a spinner replaces the price until the server has answered.
class ShopSectionsLayout : public BaseController, public IShopItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    static QList<VXProduct> GetPacks(ProductSectionType section);       // of gems, coins or tickets, from the smallest on
    // Offers that the player can buy now, in the catalogue's order: promotions, or what is sold only once.
    static QList<VXProduct> GetOffers(ProductSectionType section);

    void Clear();
    View AddSection(ProductSectionType section);                        // with its title; returns the grid for its items
    void AddPacks(const View& grid, ProductSectionType section, const QList<VXProduct>& packs);
    void AddOffers(const View& grid, const QList<VXProduct>& products);
    void AddCombinedOffer(const View& grid, const QList<VXProduct>& products);      // the parts, then the whole offer
    void ScrollToSection(ProductSectionType section);                   // does nothing if there is no such section

    void SetShopItemInteractables(bool isInteractable);
    void ResetShopItems();
    void ShowBuying();                                                  // call it after adding items: during a purchase they must look like the others

    void OnShopItemClicked(const VXProduct& product) override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    void Buy(const VXProduct& product);

    ScrollView srContent{this, "srContent"};
    View rtContent{this, "rtContent"};
    View mSectionReference{this, "mSectionReference"};
    QHash<ProductSectionType, View> mSections;
    QString mBuying;                                                    // id of the product that is being bought
};
