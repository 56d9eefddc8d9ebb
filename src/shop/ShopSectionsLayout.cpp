/*
 * Chooses what can be sold, lays it out in sections and takes a purchase from the click to its
 * end. GetPacks and GetOffers filter a copy of the catalogue; the owner passes the results back
 * through AddSection and the methods that add cards. A click goes to OnShopItemClicked, then
 * through the player's answer to Buy, which stores the id in mBuying and locks the cards. The id
 * stays until an event or an error answer calls ResetShopItems, so cards that are rebuilt in
 * between can be locked again with ShowBuying.
 */
#include "shop/ShopSectionsLayout.h"
#include "app/App.h"
#include "core/Strings.h"
#include "engagement/OfferReminder.h"
#include "engine/QmlClass.h"
#include "shop/CombinedProductLayout.h"
#include "shop/PurchaseAlert.h"
#include "shop/ShopItemLayout.h"
#include "shop/ShopPromoItemLayout.h"

namespace {
Strings GetTitle(ProductSectionType section)
{
    switch (section) {
    case ProductSectionType::GEM: return Strings::SHOP_PAGE_GEM_SECTION_TITLE;
    case ProductSectionType::COIN: return Strings::SHOP_PAGE_COIN_SECTION_TITLE;
    case ProductSectionType::TICKET: return Strings::SHOP_PAGE_TICKET_SECTION_TITLE;
    case ProductSectionType::ONE_TIME_PROMO: return Strings::ONE_TIME_OFFERS_SECTION_TITLE;
    case ProductSectionType::REWARDS: return Strings::SHOP_PAGE_DAILY_SECTION_TITLE;
    default: return Strings::SHOP_PAGE_PROMO_SECTION_TITLE;
    }
}

QList<Sprite> GetPiles(ProductSectionType section)
{
    switch (section) {
    case ProductSectionType::GEM: return AppContent::GetShopGemSprites();
    case ProductSectionType::COIN: return AppContent::GetShopCoinSprites();
    default: return AppContent::GetShopTicketSprites();
    }
}

bool IsCampaignRunning(const VXProduct& product)
{
    // A campaign that is listed but no longer running doesn't count.
    const QList<UserCampaign>& campaigns = App::Instance()->GetMyUser().campaigns;
    return std::any_of(campaigns.cbegin(), campaigns.cend(), [&product](const UserCampaign& campaign) {
        return campaign.product_id == product.product_id && OfferReminder::IsRunning(campaign);
    });
}

// True if the product contains an item that the player has: then it isn't sold.
bool IsOwned(const VXProduct& product)
{
    const QList<InventoryItemData>& inventory = App::Instance()->GetMyUser().inventory;
    return std::any_of(inventory.cbegin(), inventory.cend(), [&product](const InventoryItemData& item) {
        return std::any_of(product.content.cbegin(), product.content.cend(), [&item](const Reward& line) {
            // Both type and id must match, as ids are compared only within a type. One owned item
            // is enough to take the whole product out of the offers.
            return line.content_type == VXContentType::ITEM && line.item_type == item.item_type && line.item_id == item.item_id;
        });
    });
}

QList<VXProduct> Select(ProductSectionType section, const std::function<bool(const VXProduct&)>& isWanted)
{
    // A copy, so removeIf leaves the shared catalogue as it is.
    QList<VXProduct> products = App::Instance()->GetProductsData().products;
    products.removeIf([&](const VXProduct& product) { return product.section != section || !isWanted(product); });
    return products;
}
}

// ---- What is sold

QList<VXProduct> ShopSectionsLayout::GetPacks(ProductSectionType section)
{
    // Empty products must go first, because the sort reads content[0]. It goes by the first
    // reward's amount alone, and equal amounts keep the catalogue's order.
    QList<VXProduct> packs = Select(section, [](const VXProduct& product) { return !product.content.isEmpty(); });
    std::stable_sort(packs.begin(), packs.end(), [](const VXProduct& a, const VXProduct& b) { return a.content[0].amount < b.content[0].amount; });
    return packs;
}

QList<VXProduct> ShopSectionsLayout::GetOffers(ProductSectionType section)
{
    return Select(section, [](const VXProduct& product) {
        // A promotion depends on its campaign and can be sold again while that runs. Any other
        // offer ends with its first purchase.
        const bool isOffered = product.section == ProductSectionType::PROMO ? IsCampaignRunning(product) : !product.IsBoughtBefore();
        // An offer without a picture for its template is left out as well, since the card has
        // nothing else to show in its place.
        return isOffered && !product.content.isEmpty() && !IsOwned(product) && !App::Instance()->GetOfferShopItem(product.templateName).IsNull();
    });
}

// ---- Sections

void ShopSectionsLayout::Clear()
{
    for (const View& section : std::as_const(mSections))
        section.Destroy();
    mSections.clear();
}

View ShopSectionsLayout::AddSection(ProductSectionType section)
{
    const View made = mSectionReference.Clone();
    Label(made.Find("txtTitle")).SetText(GetString(GetTitle(section)));
    // Clear and ScrollToSection reach a section only through this map. Add each type once between
    // two calls of Clear: a second one would push the first out, and it would stay on the page.
    mSections[section] = made;
    return made.Find("grid");
}

void ShopSectionsLayout::AddPacks(const View& grid, ProductSectionType section, const QList<VXProduct>& packs)
{
    const QList<Sprite> piles = GetPiles(section);
    const int smallest = section == ProductSectionType::TICKET ? 1 : 0;         // the picture of a single ticket belongs to the free one
    for (qsizetype i = 0; i < packs.size(); ++i) {
        ShopItemLayout* pack = ShopItemLayout::Create(grid);
        pack->AddListener(this);
        // Packs beyond the last picture repeat it. With four pictures, five ticket packs get 1, 2,
        // 3, 3, 3, and five coin packs 0, 1, 2, 3, 3. The list must hold at least one picture.
        pack->SetData(packs[i], piles[qMin(smallest + i, piles.size() - 1)]);
    }
}

void ShopSectionsLayout::AddOffers(const View& grid, const QList<VXProduct>& products)
{
    for (const VXProduct& product : products) {
        ShopPromoItemLayout* card = ShopPromoItemLayout::Create(grid);
        card->AddListener(this);
        card->SetData(product);
    }
}

void ShopSectionsLayout::AddCombinedOffer(const View& grid, const QList<VXProduct>& products)
{
    CombinedProductLayout::Create(grid)->SetData(products, this);
}

void ShopSectionsLayout::ScrollToSection(ProductSectionType section)
{
    if (const View found = mSections.value(section)) {
        // Cards may just have been added, so the layout is brought up to date before positions and
        // heights are read.
        rtContent.RebuildLayout();
        srContent.Stop();
        // The offset stays between 0 and the end of the content. With a content of 2000 and a view
        // of 800 the limit is 1200: a section at 1000 gives 800, one at 100 gives 0, and one at
        // 1900 gives 1200. Content shorter than the view doesn't scroll.
        const double lowest = qMax(0.0, rtContent.GetHeight() - srContent.GetHeight());
        srContent.SetOffset({0, qBound(0.0, found.Item()->y() - srContent.GetHeight() / 4, lowest)});       // leaves room for a tooltip of the header
    }
}

// ---- Purchases

void ShopSectionsLayout::SetShopItemInteractables(bool isInteractable)
{
    for (auto* item : findChildren<BaseShopItem*>())
        item->Interactable(isInteractable);
}

void ShopSectionsLayout::ResetShopItems()
{
    // Cleared along with the cards, or the next ShowBuying would lock them again for a purchase
    // that is over.
    mBuying.clear();
    for (auto* item : findChildren<BaseShopItem*>())
        item->ResetUI();
}

void ShopSectionsLayout::OnShopItemClicked(const VXProduct& product)
{
    // The product is captured by value, because the answer comes long after this reference may
    // have gone. Passing `this` as the buyer keeps Buy from running on a deleted layout.
    PurchaseAlert::Ask(product, this, [this, product] { Buy(product); });
}

void ShopSectionsLayout::Buy(const VXProduct& product)
{
    // Set before ShowBuying, which does nothing while the id is empty.
    mBuying = product.product_id;
    ShowBuying();
    BuyProduct(product);
}

void ShopSectionsLayout::ShowBuying()
{
    if (mBuying.isEmpty())
        return;
    // All cards are locked, so no second purchase can start from here, but only the card with this
    // id gets the spinner.
    SetShopItemInteractables(false);
    for (auto* item : findChildren<BaseShopItem*>())
        item->ShowLoader(item->GetProduct().product_id == mBuying);
}

void ShopSectionsLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    // After a new connection or a missing answer the result may never arrive, so the cards are
    // released then too.
    if (e == App::ON_PURCHASED_EVENT || e == App::ON_WEB_SOCKET_CONNECTED_EVENT || e == App::ANSWER_MISSING_EVENT)
        ResetShopItems();
}

void ShopSectionsLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    // Errors of other requests say nothing about the purchase and leave its spinner on.
    if (dataType == WebSocketDataType::PURCHASE_RESPONSE)
        ResetShopItems();
}

QML_CLASS(ShopSectionsLayout)
#include "moc_ShopSectionsLayout.cpp"
