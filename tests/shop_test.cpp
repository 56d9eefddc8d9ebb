/*
 * Buys in the shop page against the local server and checks that the shop's list, the header, the
 * client's player and the server's account agree afterwards. Answers that are refused, dropped,
 * late or overtaken by a lost connection are played through with the server's levers and sockets.
 * After such trouble a fresh profile settles the balances. Other tests cover what the page offers,
 * the count on its button and the ways that lead to it.
 */
#include "core/Extension.h"
#include "core/Strings.h"
#include "fixture/ShopGame.h"
#include "mainscene/MainSceneController.h"
#include "progress/LeaguesPanel.h"
#include "shop/ShopPageController.h"

class Shop : public ShopGame
{
protected:
    static View Open(MainPageMenuType page = MainPageMenuType::MARKET)
    {
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = page;
        StartScene(Scenes::MAIN);
        return FindShop();
    }
    static View FindShop() { return sShop = PageViewLayout::Instance()->GetPage(MainPageMenuType::MARKET); }
    // Hides the version of ShopGame and calls it first, then compares the header's two labels with
    // the player's coins and gems in the same format.
    void ExpectEqualBalances(const char* what)
    {
        const User& me = app->GetMyUser();
        ShopGame::ExpectEqualBalances(what);
        EXPECT_EQ(Label(sShop.Find("txtCoinCount")).Text(), Extension::GetCurrencyFormattedValue(me.coinCount)) << what;
        EXPECT_EQ(Label(sShop.Find("txtGemCount")).Text(), Extension::GetCurrencyFormattedValue(me.gemCount)) << what;
    }
};

// The packs stay on sale after a purchase, so this is what remains of the list when the one-time
// offers are gone.
const QString PACKS = "gem_80 gem_240 gem_500 coin_1500 coin_5000 coin_12000 ticket_3 ticket_10";

TEST_F(Shop, EveryPurchaseCountsTheSameInShopHeaderAndServer)
{
    Open();
    EXPECT_EQ(Sold(), "starter treasure_0 treasure_1 treasure_2 treasure_3 special_day_space promo_weekend " + PACKS);
    for (const char* name : {"gem_500", "coin_5000", "starter", "promo_weekend", "treasure_1", "ticket_3", "special_day_space"}) {
        messages.clear();
        Buy(name);
        EXPECT_TRUE(Find(name).Find("loader").IsActive()) << name;
        ASSERT_TRUE(Arrives("purchased")) << name;
        Run(6);
        ExpectEqualBalances(name);
    }
    EXPECT_EQ(Sold(), PACKS) << "with one part of the combined offer the others go, too";
    EXPECT_EQ(server->asked["purchase"], 7);
}

TEST_F(Shop, ARefusedOrLostPurchaseCostsNothing)
{
    account.profile["gem"] = 10;
    const ScrollView area(Open().Find("srContent"));
    area.SetNormalizedPosition(0.3);
    const double offset = area.Offset().y();
    // Both buttons are clicked directly with no wait in between, so the second click comes before
    // the first question has had time to open.
    Button(Find("coin_1500").Find("btnItem")).Click();
    Button(Find("gem_80").Find("btnItem")).Click();
    Run(0.6);
    Click(Screen("AlertPopup").Find("btnNegative"));
    Run(0.6);
    EXPECT_TRUE(Screen("AlertPopup").IsNull()) << "the second tap has opened no second question";

    const auto isFree = [](const char* name) { return !Find(name).Find("loader").IsActive() && Button(Find(name).Find("btnItem")).IsInteractable(); };
    Buy("coin_1500");
    ASSERT_TRUE(Arrives("insufficient_gem"));
    EXPECT_TRUE(isFree("coin_1500"));
    Run(0.6);
    EXPECT_TRUE(Screen("AlertPopup").Find("currencyGem").IsActive());
    Click(Screen("AlertPopup").Find("btnPositive"));
    Run(0.6);

    // The server handles this purchase, but its answer never comes.
    server->levers.silent = true;
    Buy("starter");
    // An open purchase blocks other items too, here gem_80 while starter is being bought.
    EXPECT_FALSE(isFree("gem_80"));
    server->levers.silent = false;
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    // The server makes the purchase while the connection is lost and before the client signs in
    // again. The client therefore can't learn of it from an answer, but has to find it in what it
    // reads after the new sign-in.
    server->Ask(account, "purchase", {{"product_id", "com.vorbex.trivia.starter"}});
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    Run(8);
    EXPECT_TRUE(isFree("gem_80"));
    EXPECT_TRUE(Find("starter").IsNull());
    ExpectEqualBalances("after the lost answer");
    // starter has left the page meanwhile, yet the place the player had scrolled to is kept,
    // within one unit.
    EXPECT_NEAR(area.Offset().y(), offset, 1);
}

TEST_F(Shop, APurchaseWhoseAnswerIsMissingEndsWithTheTrueBalances)
{
    Open();
    server->levers.faults.push_back({"purchase", Levers::Fault::Drop});
    Buy("coin_1500");
    // After 9 seconds the indicator still waits for the answer; 2 seconds later the client has
    // given up and shows an alert.
    Run(9);
    EXPECT_FALSE(Screen("IndicatorLayout").IsNull());
    Run(2);
    EXPECT_TRUE(Screen("IndicatorLayout").IsNull());
    EXPECT_EQ(Label(Screen("AlertPopup").Find("txtMessage")).Text(), LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    Click(Screen("AlertPopup").Find("btnPositive"));
    ASSERT_TRUE(Arrives("profile"));
    Run(6);
    EXPECT_TRUE(Button(Find("coin_1500").Find("btnItem")).IsInteractable());
    ExpectEqualBalances("without an answer");

    messages.clear();
    // The client adds the 1500 coins and takes the 40 gems once more, though the profile already
    // held the purchase. The difference lasts until the next profile arrives and replaces the
    // balances.
    Receive("purchased", R"({"product_id": "com.vorbex.trivia.coin_1500", "currency": "gem", "cost": 40, "content": [{"type": "coin", "amount": 1500}]})");
    EXPECT_NE(app->GetMyUser().gemCount, account.profile["gem"]) << "the late answer is counted a second time";
    ASSERT_TRUE(Arrives("profile"));
    Run(6);
    ExpectEqualBalances("after the late answer and a new profile");
}

TEST_F(Shop, APurchaseIsThereAfterAnAbsenceThatBeganBeforeItsAnswer)
{
    Open();
    server->levers.faults.push_back({"purchase", Levers::Fault::Drop});
    Buy("coin_1500");
    // The list empties when the server has taken the purchase and used up the fault. A pause
    // before that could begin the absence before the server knows of the purchase.
    ASSERT_TRUE(RunUntil([this] { return server->levers.faults.empty(); }));
    Receive("friend_status_changed", R"({"uid": "ada"})");
    BaseTemplateController::SetApplicationPaused(true);
    Run(1);
    BaseTemplateController::SetApplicationPaused(false);
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    Run(2);
    ExpectEqualBalances("after the profile was read again");
}

TEST_F(Shop, WhatCannotBeBoughtIsNotOffered)
{
    // The client's own product list is changed in place, and before Open, so that the page is
    // built from the changed products.
    QList<VXProduct>& products = const_cast<QList<VXProduct>&>(app->GetProductsData().products);
    for (VXProduct& product : products) {
        if (product.product_id.endsWith("gem_80"))
            product.content.clear();
        if (product.product_id.endsWith("starter"))
            product.templateName = "unknown";
    }
    User& me = app->GetMyUser();
    me.inventory.append({ItemType::AVATAR, 21});                // Space Fox
    // Owning one treasure is enough: all four are missing from the expected list.
    me.one_time_products << "com.vorbex.trivia.treasure_2";
    me.campaigns.last().ends_at = app->GetServerTime() + 60;
    Open();
    EXPECT_EQ(Sold(), "promo_weekend " + QString(PACKS).remove("gem_80 "));
}

TEST_F(Shop, TheButtonOfTheShopCountsWhatIsFreeUntilThePlayerHasSeenIt)
{
    Open(MainPageMenuType::MAIN);
    const Label count(BaseLayout::GetSafeArea().Find("txtRewardCount"));
    EXPECT_EQ(count.Text(), "3");
    EXPECT_TRUE(count.IsActive());
    MainSceneController::GO_TO_SHOP_EVENT.Send(CurrencyType::TICKET);       // as the button of an alert does
    Run(1);
    EXPECT_FALSE(count.IsActive());
    const View tickets = Find("ticket_3");
    EXPECT_TRUE(sShop.Find("srContent").WorldRect().contains(tickets.WorldPosition()));

    Receive("watch_earn_claimed", R"({"available": false, "available_at": 9999999999, "used_count": 5})");
    QList<View> free;
    // The free items stand in the last group of the page, first the one with btnRewarded, then the
    // one with btnFree.
    for (const View& item : sShop.Find("rtContent").Children().last().Find("grid").Children())
        free << item;
    ASSERT_EQ(free.size(), 2);
    EXPECT_FALSE(free[0].Find("btnRewarded").IsActive());
    EXPECT_TRUE(free[0].Find("txtRemainingTime").IsActive());
    EXPECT_TRUE(free[1].Find("btnFree").IsActive());
    // The shop still has a free item, but the player has seen it, so the count stays hidden in a
    // newly started scene.
    Open(MainPageMenuType::MAIN);
    EXPECT_FALSE(Label(BaseLayout::GetSafeArea().Find("txtRewardCount")).IsActive());
}

TEST_F(Shop, ThePlusOfAHeaderLeadsToWhatIsMissingFromAnyScene)
{
    Enter(Scenes::VERSUS);
    // The base is named because Shop has an Open of its own that hides this one.
    const View leagues = SignedInGame::Open<LeaguesPanel>([](auto* panel) { panel->SetData(LeagueType::NONE); });
    Click(leagues.Find("btnBuyEnergy"));
    Run(0.6);
    ASSERT_FALSE(Screen("EnergyRefillPopup").IsNull()) << "energy is not sold in the shop";
    Screen("EnergyRefillPopup").Destroy();
    Click(leagues.Find("btnBuyCoin"));
    Run(2);
    EXPECT_TRUE(FindShop().Find("srContent").WorldRect().contains(Find("coin_1500").WorldPosition()));
    Click(Find("coin_1500"));
    Run(0.6);
    EXPECT_FALSE(Screen("AlertPopup").IsNull());
}

TEST_F(Shop, Pictures)
{
    for (const char* country : {"TR", "US"}) {
        LoadLanguage(country);
        const ScrollView area(Open().Find("srContent"));
        for (int i = 0; i < 4; ++i) {
            // Offsets 0, 1040, 2080 and 3120 walk down the page in four pictures for a language.
            area.SetOffset({0, i * 1040.0});
            Run(0.2);
            Picture(QString("shop_%1_%2").arg(country).arg(i));
        }
    }
}
