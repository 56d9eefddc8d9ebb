/*
 * Fills the large shop with sections and rebuilds them when the offers change. CreateProducts goes
 * through the section order from the parameters, or a built-in one, and hands each section's
 * products to mSections, which makes the cards and deals with purchases. The ids kept in mOffers
 * are compared with fresh ones on a tab change or new user data, and only a difference starts a
 * rebuild. The page also keeps the count of free rewards on the shop's button and answers clicks
 * in the header.
 */
#include "shop/ShopPageController.h"
#include "app/App.h"
#include "core/Extension.h"
#include "economy/MainHeaderLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "mainscene/GoToEvents.h"
#include "mainscene/PageViewLayout.h"
#include "shop/FreeShopItemLayout.h"
#include "shop/ShopSectionsLayout.h"

using enum ProductSectionType;

namespace {
constexpr int PARTS_OF_COMBINED_OFFER = 4;      // three parts and the whole offer

bool IsSpecial(const VXProduct& product)
{
    return product.product_id.contains("special");
}

// Offers of a special day come first, and the newest of each kind before the others.
QList<VXProduct> GetPromotions()
{
    QList<VXProduct> promotions = ShopSectionsLayout::GetOffers(PROMO);
    // Sorting puts special offers last and the reversal then brings them to the front, with the
    // catalogue's order turned round within both kinds. The catalogue a, special b, c, special d
    // becomes a, c, b, d and then d, b, c, a. The sort must be stable, or the order within a kind
    // would be lost.
    std::stable_sort(promotions.begin(), promotions.end(), [](const VXProduct& a, const VXProduct& b) { return IsSpecial(a) < IsSpecial(b); });
    std::reverse(promotions.begin(), promotions.end());
    return promotions;
}
}

// ---- What is for sale

void ShopPageController::AssignObjects()
{
    BaseController::AssignObjects();
    CreateProducts();
}

// The order counts too when the lists are compared, so both callers must get the ids from here.
QStringList ShopPageController::GetOfferIds()
{
    QStringList ids;
    for (const VXProduct& product : ShopSectionsLayout::GetOffers(PROMO) + ShopSectionsLayout::GetOffers(ONE_TIME_PROMO))
        ids << product.product_id;
    return ids;
}

void ShopPageController::CreateProducts()
{
    // Taken before the sections are built, so that the next check compares with what this build
    // started from.
    mOffers = GetOfferIds();
    mSections->Clear();
    QList<ProductSectionType> order;
    for (const auto& section : App::Instance()->GetParams().shop_section_order) {
        // An entry counts only if the name of its value equals the text it came with. Others are
        // skipped, and so are repeats, because mSections keeps one section per type.
        const bool isKnown = Extension::GetDescription(ProductSectionType(section)) == section.text;
        if (isKnown && !order.contains(section))
            order << section;
    }
    if (order.isEmpty())
        order = {ONE_TIME_PROMO, PROMO, GEM, COIN, TICKET, REWARDS};
    for (const ProductSectionType section : std::as_const(order)) {
        if (section == ONE_TIME_PROMO) {
            AddOneTimeOffers();
        } else if (section == PROMO) {
            // The check comes before AddSection, which would otherwise leave a title with nothing
            // below it.
            if (const QList<VXProduct> promotions = GetPromotions(); !promotions.isEmpty())
                mSections->AddOffers(mSections->AddSection(section), promotions);
        } else if (section == GEM || section == COIN) {
            if (const QList<VXProduct> packs = ShopSectionsLayout::GetPacks(section); !packs.isEmpty())
                mSections->AddPacks(mSections->AddSection(section), section, packs);
        } else if (section == TICKET) {
            // Needs no check for packs: the free ticket always fills the first place.
            const View grid = mSections->AddSection(section);
            FreeShopItemLayout::Create(grid, FreeItemType::Ticket);
            mSections->AddPacks(grid, section, ShopSectionsLayout::GetPacks(section));
        } else if (section == REWARDS) {
            const View grid = mSections->AddSection(section);
            FreeShopItemLayout::Create(grid, FreeItemType::Coin);
            if (!App::Instance()->GetParams().wheel_params.isEmpty())
                FreeShopItemLayout::Create(grid, FreeItemType::WheelSpin);
        }
    }
    // The cards are new and know nothing of a purchase that is still running, so its lock and
    // spinner are put on again.
    mSections->ShowBuying();
}

void ShopPageController::AddOneTimeOffers()
{
    QList<VXProduct> offers = ShopSectionsLayout::GetOffers(ONE_TIME_PROMO), parts;
    std::copy_if(offers.cbegin(), offers.cend(), std::back_inserter(parts), [](const VXProduct& offer) { return offer.is_decoy; });
    offers.removeIf([](const VXProduct& offer) { return offer.is_decoy; });
    // The combined offer needs all four. If the player already owns an item of one part, GetOffers
    // leaves that part out, three remain, and none of them is shown, since the decoys were taken
    // out of the single offers above.
    const bool isCombined = parts.size() == PARTS_OF_COMBINED_OFFER;
    if (offers.isEmpty() && !isCombined)
        return;
    const View grid = mSections->AddSection(ONE_TIME_PROMO);
    mSections->AddOffers(grid, offers);
    if (!isCombined)
        return;
    // Ids a, b, c, d go in as b, c, d, a.
    std::sort(parts.begin(), parts.end(), [](const VXProduct& a, const VXProduct& b) { return a.product_id < b.product_id; });
    Extension::MoveToEnd(parts, 0);         // the first id is the whole offer's, which comes after its parts
    mSections->AddCombinedOffer(grid, parts);
}

ProductSectionType ShopPageController::GetSection(std::optional<CurrencyType> currency)
{
    // Everything but gems and tickets leads to the coins, also energy and a missing currency.
    return currency == CurrencyType::GEM ? ProductSectionType::GEM : currency == CurrencyType::TICKET ? ProductSectionType::TICKET : ProductSectionType::COIN;
}

void ShopPageController::ScrollToSection(ProductSectionType section)
{
    mSections->ScrollToSection(section);
}

// ---- The page

void ShopPageController::PrepareUi()
{
    BaseController::PrepareUi();
    mMainHeaderLayout->ShowMine();
    ShowClaimableRewards();
    if (const auto section = std::exchange(FIRST_SECTION, {}))
        ScrollToSection(*section);
}

// Shows on the shop's button how many free rewards there are, until the player has opened the shop once.
void ShopPageController::ShowClaimableRewards()
{
    App& app = *App::Instance();
    PageViewLayout& pages = *PageViewLayout::Instance();
    if (pages.GetActiveMenuType() == MainPageMenuType::MARKET) {
        // -1 marks the shop as opened. While it stands, the other branch leaves the badge alone.
        app.SetClaimableRewardCount(-1);
        pages.SetUnclaimedRewardCount(0);
    } else if (app.GetClaimableRewardCount() != -1) {
        // Counts the cards themselves, so CreateProducts must have run before.
        const auto items = findChildren<FreeShopItemLayout*>();
        app.SetClaimableRewardCount(int(std::count_if(items.cbegin(), items.cend(), [](const FreeShopItemLayout* item) { return item->IsClaimable(); })));
        pages.SetUnclaimedRewardCount(app.GetClaimableRewardCount());
    }
}

void ShopPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT) {
        ShowClaimableRewards();
        const auto items = findChildren<FreeShopItemLayout*>();
        // One due item is enough, and the profile is read once however many there are.
        if (std::any_of(items.cbegin(), items.cend(), [](const FreeShopItemLayout* item) { return item->IsDue(); }))
            App::Instance()->ReadProfileAgain();
    }
    // The tooltip comes when the page has slid in.
    GoToEvents::ON_HEADER_BUTTON_CLICKED.On(e, datas, [this](CurrencyType currency) {
        if (currency == CurrencyType::COIN)
            Tween::Delay(this, 0.5, [this] { mMainHeaderLayout->ShowCoinTooltip(); });
        else if (currency == CurrencyType::GEM)
            Tween::Delay(this, 0.5, [this] { mMainHeaderLayout->ShowGemTooltip(); });
    });
    const bool mayHaveChanged = e == PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT || e == App::USER_DATA_CHANGED_EVENT;
    // User data can change without touching the offers. Comparing first keeps the cards from being
    // destroyed and made again each time.
    if (mayHaveChanged && GetOfferIds() != mOffers)
        CreateProducts();
}

QML_CLASS(ShopPageController)
#include "moc_ShopPageController.cpp"
