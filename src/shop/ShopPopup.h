#pragma once
#include "core/Popup.h"
#include "economy/MainHeaderLayout.h"

class ShopSectionsLayout;
enum class ProductSectionType;

// A small shop over whatever the player is doing when a balance runs out. It closes by itself after a purchase, and the player
// goes on from there.
class ShopPopup : public Popup<ShopPopup>, public IMainHeaderEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static QPointer<ShopPopup> sInstance;                // the popup that is open, if any

    static ShopPopup* OpenForGems();                            // returns the popup that is open, if there is one
    static ShopPopup* OpenFor(CurrencyType currency);           // for a player who only looks around: this currency comes first
    ShopPopup* SetData(const QList<ProductSectionType>& productSectionsToShow, std::optional<CurrencyType> ranOutCurrencyType);
    ShopPopup* SimulateHeader(int coinCount, int gemCount);     // shows what is left after the things that the player has picked and not yet paid
    ShopPopup* OfferVideoAfterClose();                          // if the player buys nothing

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
    QStringList mOffers;                                        // ids of the offers in the popup
    bool mIsNeedShowVideoPromoAfterClose = false;
};
