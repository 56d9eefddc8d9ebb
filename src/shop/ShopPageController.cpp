#include "shop/ShopPageController.h"
#include "app/App.h"
#include "engine/QmlClass.h"
#include "mainscene/MainHeaderLayout.h"
#include "mainscene/MainSceneController.h"
#include "shop/ShopSectionsLayout.h"

using enum ProductSectionType;

namespace {
bool IsSpecial(const VXProduct& product)
{
    return product.product_id.contains("special");
}

// Special ones first, and the newest of each kind before the others.
QList<VXProduct> GetPromotions()
{
    QList<VXProduct> promotions = ShopSectionsLayout::GetPromotions();
    std::stable_sort(promotions.begin(), promotions.end(), [](const VXProduct& a, const VXProduct& b) { return IsSpecial(a) < IsSpecial(b); });
    std::reverse(promotions.begin(), promotions.end());
    return promotions;
}
}

void ShopPageController::AssignObjects()
{
    BaseController::AssignObjects();
    CreateProducts();
}

void ShopPageController::PrepareUi()
{
    BaseController::PrepareUi();
    const User& me = App::Instance()->GetMyUser();
    mMainHeaderLayout->SetData(me.trophyCount, me.gemCount, me.coinCount, me.ticketCount, me.energyCount, true);
}

void ShopPageController::ScrollToSection(ProductSectionType section)
{
    mSections->ScrollToSection(section);
}

void ShopPageController::CreateProducts()
{
    mSections->Clear();
    QList<ProductSectionType> order;
    for (const ProductSectionType section : App::Instance()->GetParams().shop_section_order)
        order << section;
    if (order.isEmpty())
        order = {ONE_TIME_PROMO, PROMO, GEM, COIN, TICKET, REWARDS};
    for (const ProductSectionType section : std::as_const(order)) {
        if (section == PROMO) {
            if (const QList<VXProduct> promotions = GetPromotions(); !promotions.isEmpty())
                mSections->AddOffers(mSections->AddSection(section), promotions);
        } else if (section == GEM || section == COIN || section == TICKET) {
            if (!ShopSectionsLayout::GetPacks(section).isEmpty())
                mSections->AddPacks(mSections->AddSection(section), section);
        }
    }
}

void ShopPageController::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    if (e == App::ON_PROMO_PRODUCT_PURCHASED_EVENT)
        CreateProducts();
}

QML_CLASS(ShopPageController)
#include "moc_ShopPageController.cpp"
