#pragma once
#include "core/BaseController.h"

class MainHeaderLayout;
class ShopSectionsLayout;
enum class ProductSectionType;

// The shop: everything that is sold now, in the order that the server gives.
class ShopPageController : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    void ScrollToSection(ProductSectionType section);

    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void AssignObjects() override;
    void PrepareUi() override;

private:
    void CreateProducts();

    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<ShopSectionsLayout> mSections{this, "mSections"};
};
