/*
 * Opens the small shop for gems and follows both ways out of it: a purchase closes it, while
 * closing it without one brings the offer of a video. Open keeps the popup in sShop and waits 0.6
 * seconds, so a test starts with it in place.
 */
#include "fixture/ShopGame.h"
#include "shop/ShopPopup.h"

// The small shop that opens when gems run out.
class SmallShop : public ShopGame
{
protected:
    static View Open()
    {
        ShopPopup::OpenForGems()->OfferVideoAfterClose();
        Run(0.6);
        return sShop = Screen("ShopPopup");
    }
};

TEST_F(SmallShop, Look)
{
    for (const char* country : {"TR", "US"}) {
        LoadLanguage(country);
        Open();
        Picture(QString("shop_popup_%1").arg(country));
        View(ShopPopup::sInstance).Destroy();
        Run(0.1);
    }
}

TEST_F(SmallShop, ClosesByItselfAfterAPurchase)
{
    Open();
    EXPECT_EQ(Sold(), "gem_80 gem_240 gem_500 promo_weekend") << "the offer of the special day is not in the small shop";
    Buy("gem_240");
    ASSERT_TRUE(Arrives("purchased"));
    Run(0.5);
    EXPECT_FALSE(Screen("ShopPopup").IsNull());
    // The popup is still there half a second after the purchase and must be gone by 1.6 seconds.
    Run(1.1);
    EXPECT_TRUE(Screen("ShopPopup").IsNull());
    EXPECT_TRUE(Screen("VideoPromoPopup").IsNull());
    ExpectEqualBalances("after the purchase");
}

TEST_F(SmallShop, OffersAVideoToWhoDoesNotBuy)
{
    account.profile["coin"] = 10;
    ShopPopup::OpenForGems()->SimulateHeader(120, 7);
    const View shop = Open();
    app->TellMyUser();
    Run(0.6);
    EXPECT_EQ(Label(shop.Find("txtCoinCount")).Text() + ' ' + Label(shop.Find("txtGemCount")).Text(), "120 7");
    // The account on the server has 10 coins, whatever the header shows, so the purchase is
    // refused and counts as none: closing the shop still offers the video.
    Buy("gem_80");
    ASSERT_TRUE(Arrives("insufficient_gold"));
    Run(0.6);
    Click(Screen("AlertPopup").Find("btnPositive"));
    Run(1.5);
    Click(shop.Find("btnClose"));
    Run(0.6);
    EXPECT_TRUE(shop.IsNull());
    EXPECT_FALSE(Screen("VideoPromoPopup").IsNull());
}
