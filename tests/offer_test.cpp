/*
 * Opens the two popups for offers and checks that a purchase starts only on purpose and that its
 * animation ends whatever becomes of the answer. The tests buy through the popup's button, wait
 * for the server's message and then look at the popup and the balances. To lose an answer they
 * silence the server and cut the connection, so the popup has to learn of the purchase when the
 * game signs in again.
 */
#include "engine/Stage.h"
#include "fixture/ShopGame.h"
#include "shop/SpecialOfferSinglePopup.h"
#include "unshown/DailyRewards.h"
#include "unshown/SpecialOfferPopup.h"
#include <QQuickWindow>

// The popups of the offers. Their purchase animation ends with every answer, and without one.
class Offer : public ShopGame
{
protected:
    // The name is the end of a product id and must be in the loaded products, because the result
    // is dereferenced straight away. The reference points into the game's own list.
    const VXProduct& Get(const QString& name)
    {
        const QList<VXProduct>& products = app->GetProductsData().products;
        return *std::find_if(products.cbegin(), products.cend(), [&name](const VXProduct& product) { return product.product_id.endsWith(name); });
    }
    View Open(const QString& name)
    {
        SpecialOfferSinglePopup::Open(Get(name));
        // More than the quiet second that the button needs before it buys.
        Run(1.1);
        return Screen("SpecialOfferSinglePopup");
    }
    static QString Lines(const View& popup)
    {
        QStringList lines;
        // Reads the siblings of the template row, in their order. Children without a text are left
        // out.
        for (const View& line : popup.Find("mContentReference").Parent().Children()) {
            if (const Label text(line.Find("txtContent")); !text.IsNull())
                lines << text.Text();
        }
        return lines.join(", ");
    }
    // A purchase shows in two ways, and both are asked for: the loader is visible and the button
    // takes no more clicks.
    static bool IsBuying(const View& popup) { return popup.Find("loader").IsActive() && !Button(popup.Find("btnItem")).IsInteractable(); }
};

TEST_F(Offer, Look)
{
    for (const char* country : {"TR", "US"}) {
        LoadLanguage(country);
        for (const char* name : {"promo_weekend", "special_day_space", "starter"}) {
            const View popup = Open(name);
            Picture(QString("offer_%1_%2").arg(name, country));
            popup.Destroy();
        }
        // The fixture's own Open hides the template of the base class, so that one has to be named
        // in full.
        const View popup = SignedInGame::Open<SpecialOfferPopup>([this](auto* popup) { popup->SetData(Get("promo_weekend"), {{.amount = 100}}); });
        Picture(QString("offer_video_%1").arg(country));
        popup.Destroy();
    }
    Stage::Window()->resize(1115, 1860);
    Run(0.1);
    Open("special_day_space");
    Picture("offer_wide");
}

// The popup may open under a finger that taps on "Play" again and again, so its button needs a quiet second before it buys.
TEST_F(Offer, NobodyBuysWhatHeCannotHaveRead)
{
    UseFingers(true);
    SpecialOfferSinglePopup::Open(Get("promo_weekend"));
    Run(0.4);
    const View popup = Screen("SpecialOfferSinglePopup");
    const QPointF place = popup.Find("btnItem").WorldPosition();
    // The taps come 0.95, 1.5 and 2.05 s after the opening. Each falls within a second of the one
    // before and starts the quiet time anew; if it were counted from the opening alone, the last
    // tap would buy.
    for (const int x : {-200, -200, 0}) {           // the second tap is a double tap, which the button itself ignores
        Run(0.55);
        ClickAt(place + QPointF(x, 0));
        EXPECT_FALSE(IsBuying(popup));
    }
    // The press comes 0.9 s after the last tap, a little too early, and is held until the second
    // is long over. What counts is when the finger went down, not when it was lifted.
    Run(0.9);
    Press(place + QPointF(100, 0));
    Run(1.1);
    MoveTo(place + QPointF(100, 0));
    Release(place + QPointF(100, 0));
    EXPECT_FALSE(IsBuying(popup)) << "the finger went down before the button was ready";
    Run(1.1);
    ClickAt(place + QPointF(200, 0));
    EXPECT_TRUE(IsBuying(popup));
}

TEST_F(Offer, ABoughtLookFliesToThePlayersOwnAndTheOfferIsGone)
{
    LoadLanguage("US");
    const View popup = Open("special_day_space");
    EXPECT_EQ(Lines(popup), "SPACE FOX AVATAR, STARRY NIGHT COVER, 5,000 COINS");
    EXPECT_FALSE(popup.Find("adContentObj").IsActive());
    // Fetched before the purchase, because the picture then leaves the popup and could no longer
    // be found in it.
    const View look = popup.Find("imgContent");
    Click(popup.Find("btnItem"));
    EXPECT_TRUE(IsBuying(popup));
    ASSERT_TRUE(Arrives("purchased"));
    Run(0.3);
    // In flight it belongs to the safe area, so it can outlive the popup that is closing under it.
    EXPECT_TRUE(look.Parent() == BaseLayout::GetSafeArea());
    Run(0.5);
    EXPECT_TRUE(look.IsNull());
    EXPECT_TRUE(Screen("SpecialOfferSinglePopup").IsNull());
    ExpectEqualBalances("special day");
}

TEST_F(Offer, ARefusedOrLostPurchaseEndsItsAnimation)
{
    // Too little for the offer, so the server refuses.
    account.profile["gem"] = 10;
    View popup = Open("promo_weekend");
    Click(popup.Find("btnItem"));
    ASSERT_TRUE(Arrives("insufficient_gem"));
    EXPECT_FALSE(IsBuying(popup));
    Run(0.6);
    Click(Screen("AlertPopup").Find("btnPositive"));
    Run(0.6);

    // The server handles this purchase, but its answer never comes.
    server->levers.silent = true;
    Click(popup.Find("btnItem"));
    // With no answer the animation goes on, and nothing but the new sign-in can end it.
    EXPECT_TRUE(IsBuying(popup));
    account.profile["gem"] = 1000;
    server->levers.silent = false;
    server->CloseSockets("me");
    // The purchase is made on the server behind the game's back, while the game has no connection
    // to hear of it.
    server->Ask(account, "purchase", {{"product_id", "com.vorbex.trivia.promo_weekend"}});
    // The loss is awaited first. Otherwise the second wait could end at once with the state from
    // before the break.
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    Run(1);
    EXPECT_TRUE(Screen("SpecialOfferSinglePopup").IsNull());
    ExpectEqualBalances("after the lost answer");
}

TEST_F(Offer, TheOtherOneAlsoPaysForAVideo)
{
    ads.isReady = true;
    const int coins = app->GetMyUser().coinCount;
    const View popup = SignedInGame::Open<SpecialOfferPopup>([this](auto* popup) { popup->SetData(Get("promo_weekend"), {{.amount = 100}}); });
    Click(popup.Find("btnWatch"));
    // Plays the end of a watched video. The coins come only with the server's answer, so that is
    // awaited before they are counted.
    ads.End(AdResult::WATCHED);
    ASSERT_TRUE(Arrives("watch_earn_claimed"));
    EXPECT_EQ(app->GetMyUser().coinCount, coins + 100);
    Run(0.6);
    EXPECT_TRUE(popup.IsNull());
}
