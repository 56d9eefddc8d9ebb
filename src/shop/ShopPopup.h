#pragma once
#include "core/Popup.h"
#include "economy/MainHeaderLayout.h"

class ShopSectionsLayout;
enum class ProductSectionType;

// A small shop over whatever the player is doing when he runs out of something. It closes by itself when he has bought, and he
// goes on where he was.
class ShopPopup : public Popup<ShopPopup>, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static QPointer<ShopPopup> sInstance;                // while one is open

    static ShopPopup* OpenForGems();                            // or the one that is open
    static ShopPopup* OpenFor(CurrencyType currency);           // who only looks around, and sees this first
    ShopPopup* SetData(const QList<ProductSectionType>& productSectionsToShow, std::optional<CurrencyType> ranOutCurrencyType);
    ShopPopup* SimulateHeader(int coinCount, int gemCount);     // what the player has left, when he has picked things that he will pay for
    ShopPopup* OfferVideoAfterClose();                          // to a player who doesn't buy

    void OnBuyButtonClicked(CurrencyType currencyType) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

protected:
    void SetListeners() override;
    void OnHide() override;

private:
    static ShopPopup* OpenOnce(const QList<ProductSectionType>& productSectionsToShow, std::optional<CurrencyType> ranOutCurrencyType);
    void RefreshHeader();
    void CreateProducts();

    Label txtTitle{this, "txtTitle"};
    Widget<MainHeaderLayout> mMainHeaderLayout{this, "mMainHeaderLayout"};
    Widget<ShopSectionsLayout> mSections{this, "mSections"};

    QList<ProductSectionType> mProductSectionsToShow;
    QStringList mOffers;                                        // as they are shown
    bool mIsNeedShowVideoPromoAfterClose = false;
};
