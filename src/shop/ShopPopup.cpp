/*
 * Runs the small shop as a single popup: OpenOnce makes it, or returns the one that is open.
 * SetData stores the wanted sections, sets the title and builds the products through mSections,
 * which also handles the purchases. Events then refresh the header, rebuild the sections if the
 * promotions differ from mOffers, and after a purchase hide the popup with a delay. OnHide frees
 * the static pointer for the next popup and may go on to a video offer.
 */
#include "shop/ShopPopup.h"
#include "app/App.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/VideoPromoPopup.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "shop/ShopSectionsLayout.h"

using enum ProductSectionType;

namespace {
constexpr double CLOSES_AFTER = 1;          // seconds after a purchase

Strings GetTitle(std::optional<CurrencyType> ranOutCurrencyType)
{
    // Without a currency that ran out, the title is simply the market's name.
    if (!ranOutCurrencyType)
        return Strings::MAIN_PAGE_NAVIGATION_MARKET_BUTTON;
    switch (*ranOutCurrencyType) {
    case CurrencyType::COIN: return Strings::INSUFFICIENT_GOLD;
    case CurrencyType::TICKET: return Strings::INSUFFICIENT_TICKET;
    case CurrencyType::ENERGY: return Strings::INSUFFICIENT_ENERGY;
    default: return Strings::INSUFFICIENT_GEM;
    }
}

// Offers of a special day are sold in the large shop only. The newest comes first.
QList<VXProduct> GetPromotions()
{
    QList<VXProduct> promotions = ShopSectionsLayout::GetOffers(PROMO);
    promotions.removeIf([](const VXProduct& product) { return product.product_id.contains("special"); });
    // Goes by the ids compared as text, in descending order, not by the place in the catalogue as
    // on the shop page.
    std::sort(promotions.begin(), promotions.end(), [](const VXProduct& a, const VXProduct& b) { return a.product_id > b.product_id; });
    return promotions;
}

// Leaves out packs that begin with another currency than the section's.
QList<VXProduct> GetPacks(ProductSectionType section)
{
    const VXContentType content = section == GEM ? VXContentType::GEM : section == COIN ? VXContentType::COIN : VXContentType::NONE;
    QList<VXProduct> packs = ShopSectionsLayout::GetPacks(section);
    // Reading content[0] is fine here because ShopSectionsLayout::GetPacks has left out products
    // without content.
    packs.removeIf([content](const VXProduct& pack) { return pack.content[0].content_type != content; });
    return packs;
}

QStringList GetIds(const QList<VXProduct>& products)
{
    QStringList ids;
    for (const VXProduct& product : products)
        ids << product.product_id;
    return ids;
}
}

ShopPopup* ShopPopup::OpenForGems()
{
    return OpenOnce({GEM, PROMO}, CurrencyType::GEM);
}

ShopPopup* ShopPopup::OpenFor(CurrencyType currency)
{
    // A currency other than coins begins with the gems. The empty second argument keeps the title
    // from saying that something ran out.
    return currency == CurrencyType::COIN ? OpenOnce({COIN, GEM, PROMO}, {}) : OpenOnce({GEM, COIN, PROMO}, {});
}

ShopPopup* ShopPopup::OpenOnce(const QList<ProductSectionType>& productSectionsToShow, std::optional<CurrencyType> ranOutCurrencyType)
{
    // If a popup is open, it comes back as it is: the sections and the currency passed here are
    // ignored, and its title stays.
    if (!sInstance) {
        sInstance = CreatePopup<ShopPopup>(true)->SetData(productSectionsToShow, ranOutCurrencyType);
        sInstance->Show();
    }
    return sInstance;
}

// ---- What it shows

ShopPopup* ShopPopup::SetData(const QList<ProductSectionType>& productSectionsToShow, std::optional<CurrencyType> ranOutCurrencyType)
{
    // Kept as a member because CreateProducts runs again when the promotions change, and must then
    // show the same sections.
    mProductSectionsToShow = productSectionsToShow;
    txtTitle.SetText(Extension::ToVXUpper(GetString(GetTitle(ranOutCurrencyType))));
    RefreshHeader();
    CreateProducts();
    return this;
}

void ShopPopup::RefreshHeader()
{
    mMainHeaderLayout->ShowMine();
}

ShopPopup* ShopPopup::SimulateHeader(int coinCount, int gemCount)
{
    const User& me = App::Instance()->GetMyUser();
    // Only coins and gems are replaced. The other balances are the real ones, and the user data
    // isn't touched, so the next RefreshHeader brings back the true numbers.
    mMainHeaderLayout->SetData(me.trophyCount, gemCount, coinCount, me.ticketCount, me.energyCount, false);
    return this;
}

void ShopPopup::CreateProducts()
{
    const QList<VXProduct> promotions = GetPromotions();
    mOffers = GetIds(promotions);
    mSections->Clear();
    for (const ProductSectionType section : std::as_const(mProductSectionsToShow)) {
        // Without promotions, PROMO goes on to the next branch. GetPacks compares it with NONE
        // there, so products that begin with a real reward drop out and no empty section appears.
        if (section == PROMO && !promotions.isEmpty())
            mSections->AddOffers(mSections->AddSection(section), promotions);
        else if (const QList<VXProduct> packs = GetPacks(section); !packs.isEmpty())
            mSections->AddPacks(mSections->AddSection(section), section, packs);
    }
}

void ShopPopup::SetListeners()
{
    Popup::SetListeners();
    // Brings clicks on the header's plus buttons to OnBuyButtonClicked.
    mMainHeaderLayout->AddListener(this);
}

// The player is in the shop already: the plus buttons only explain the balance.
void ShopPopup::OnBuyButtonClicked(CurrencyType currencyType)
{
    if (currencyType == CurrencyType::COIN)
        mMainHeaderLayout->ShowCoinTooltip();
    else if (currencyType == CurrencyType::GEM)
        mMainHeaderLayout->ShowGemTooltip();
}

// ---- How it ends

void ShopPopup::OnEventReceive(int e, const QVariantList& datas)
{
    Popup::OnEventReceive(e, datas);
    // The list is made in the same way as in CreateProducts, so it differs only if a promotion has
    // come or gone, or their order has changed.
    if (e == App::USER_DATA_CHANGED_EVENT && GetIds(GetPromotions()) != mOffers)
        CreateProducts();
    if (e == App::ON_PURCHASED_EVENT || e == App::ON_WEB_SOCKET_CONNECTED_EVENT || e == App::ANSWER_MISSING_EVENT)
        RefreshHeader();        // ends SimulateHeader
    if (e != App::ON_PURCHASED_EVENT)
        return;
    // The video is meant for a player who bought nothing, so a purchase withdraws it before the
    // delayed Hide reaches OnHide.
    mIsNeedShowVideoPromoAfterClose = false;
    mSections.SetBlockRaycast(false);
    Tween::Delay(this, CLOSES_AFTER, [this] { Hide(); });
}

ShopPopup* ShopPopup::OfferVideoAfterClose()
{
    mIsNeedShowVideoPromoAfterClose = true;
    return this;
}

void ShopPopup::OnHide()
{
    Popup::OnHide();
    // Only the registered popup clears the pointer. Another instance that hides must not make
    // OpenOnce forget the one that is still open.
    if (sInstance == this)
        sInstance = nullptr;
    // Whether a video can be watched is asked only now, as this may have changed since
    // OfferVideoAfterClose was called.
    if (mIsNeedShowVideoPromoAfterClose && VideoPromoPopup::CanWatch())
        VideoPromoPopup::Open();
}

QML_CLASS(ShopPopup)
#include "moc_ShopPopup.cpp"
