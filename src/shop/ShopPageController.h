#pragma once
#include "core/BaseController.h"

class MainHeaderLayout;
class ShopSectionsLayout;
enum class CurrencyType;
enum class ProductSectionType;

// The shop: everything that is sold now, in the order that the server gives.
class ShopPageController : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static std::optional<ProductSectionType> FIRST_SECTION;      // the next shop page scrolls to this section, and resets it

    static ProductSectionType GetSection(std::optional<CurrencyType> currency);         // the section that sells this currency
    void ScrollToSection(ProductSectionType section);

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void AssignObjects() override;
    void PrepareUi() override;

private:
    void CreateProducts();
    void AddOneTimeOffers();
    void ShowClaimableRewards();
    static QStringList GetOfferIds();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<ShopSectionsLayout> mSections{this, "mSections"};
    QStringList mOffers;            // ids of the offers on the page
};
