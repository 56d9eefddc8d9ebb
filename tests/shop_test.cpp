#include "core/Extension.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainSceneController.h"
#include "shop/BaseShopItem.h"
#include "shop/ShopPageController.h"

class Shop : public SignedInGame
{
protected:
    Shop() { account.profile.update({{"coin", 40000}, {"gem", 2000}}); }
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
    }

    static View Open(MainPageMenuType page = MainPageMenuType::MARKET)
    {
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = page;
        StartScene(Scenes::MAIN);
        return Page();
    }
    static View Page() { return PageViewLayout::Instance()->GetPage(MainPageMenuType::MARKET); }
    static QList<BaseShopItem*> Items()
    {
        QList<BaseShopItem*> items = Page().Item()->findChildren<BaseShopItem*>();
        items.removeIf([](BaseShopItem* item) { return item->IsDestroyed(); });
        return items;
    }
    static QString NameOf(const BaseShopItem* item) { return item->GetProduct().product_id.section('.', -1); }
    static QString Sold()
    {
        QStringList names;
        for (const BaseShopItem* item : Items())
            names << NameOf(item);
        return names.join(' ');
    }
    static View Find(const QString& name)
    {
        for (BaseShopItem* item : Items()) {
            if (NameOf(item) == name)
                return View(item);
        }
        return {};
    }
    static View Alert() { return BaseLayout::GetSafeArea().Find("AlertPopup"); }
    static void Buy(const QString& name)
    {
        Button(Find(name).Find("btnItem")).Click();
        Run(0.6);
        Click(Alert().Find("btnPositive"));
    }
    void ExpectEqualBalances(const char* what)
    {
        const User& me = app->GetMyUser();
        EXPECT_EQ(me.coinCount, account.profile["coin"].get<int>()) << what;
        EXPECT_EQ(me.gemCount, account.profile["gem"].get<int>()) << what;
        EXPECT_EQ(me.ticketCount, account.profile["ticket"].get<int>()) << what;
        EXPECT_EQ(Label(Page().Find("txtCoinCount")).Text(), Extension::GetCurrencyFormattedValue(me.coinCount)) << what;
        EXPECT_EQ(Label(Page().Find("txtGemCount")).Text(), Extension::GetCurrencyFormattedValue(me.gemCount)) << what;
    }
};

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
    EXPECT_EQ(Sold(), PACKS) << "the parts of the combined offer went together";
    EXPECT_EQ(server->asked["purchase"], 7);
}

TEST_F(Shop, ARefusedOrLostPurchaseCostsNothing)
{
    account.profile["gem"] = 10;
    const ScrollView area(Open().Find("srContent"));
    area.SetNormalizedPosition(0.3);
    const double offset = area.Offset().y();
    Button(Find("coin_1500").Find("btnItem")).Click();
    Button(Find("gem_80").Find("btnItem")).Click();
    Run(0.6);
    Click(Alert().Find("btnNegative"));
    Run(0.6);
    EXPECT_TRUE(Alert().IsNull()) << "one question at a time";

    const auto isFree = [](const char* name) { return !Find(name).Find("loader").IsActive() && Button(Find(name).Find("btnItem")).IsInteractable(); };
    Buy("coin_1500");
    ASSERT_TRUE(Arrives("insufficient_gem"));
    EXPECT_TRUE(isFree("coin_1500"));
    Run(0.6);
    EXPECT_TRUE(Alert().Find("currencyGem").IsActive());
    Click(Alert().Find("btnPositive"));
    Run(0.6);

    // The answer to this one never comes, though the server has taken it.
    server->levers.silent = true;
    Buy("starter");
    EXPECT_FALSE(isFree("gem_80"));
    server->levers.silent = false;
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    server->Ask(account, "purchase", {{"product_id", "com.vorbex.trivia.starter"}});
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    Run(8);
    EXPECT_TRUE(isFree("gem_80"));
    EXPECT_TRUE(Find("starter").IsNull());
    ExpectEqualBalances("after the lost answer");
    EXPECT_NEAR(area.Offset().y(), offset, 1);
}

TEST_F(Shop, WhatCannotBeBoughtIsNotOffered)
{
    QList<VXProduct>& products = const_cast<QList<VXProduct>&>(app->GetProductsData().products);
    for (VXProduct& product : products) {
        if (product.product_id.endsWith("gem_80"))
            product.content.clear();
        if (product.product_id.endsWith("starter"))
            product.templateName = "unknown";
    }
    User& me = app->GetMyUser();
    me.inventory.append({ItemType::AVATAR, 21});                // Space Fox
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
    MainSceneController::GO_TO_SHOP_EVENT.Send(CurrencyType::TICKET);       // as an alert does
    Run(1);
    EXPECT_FALSE(count.IsActive());
    const View tickets = Find("ticket_3");
    EXPECT_TRUE(Page().Find("srContent").WorldRect().contains(tickets.WorldPosition()));

    Receive("watch_earn_claimed", R"({"available": false, "available_at": 9999999999, "used_count": 5})");
    QList<View> free;
    for (const View& item : Page().Find("rtContent").Children().last().Find("grid").Children())
        free << item;
    ASSERT_EQ(free.size(), 2);
    EXPECT_FALSE(free[0].Find("btnRewarded").IsActive());
    EXPECT_TRUE(free[0].Find("txtRemainingTime").IsActive());
    EXPECT_TRUE(free[1].Find("btnFree").IsActive());
    Open(MainPageMenuType::MAIN);
    EXPECT_FALSE(Label(BaseLayout::GetSafeArea().Find("txtRewardCount")).IsActive());
}

TEST_F(Shop, FromAnotherSceneItOpensAtWhatIsMissing)
{
    Enter(Scenes::VERSUS);
    MainSceneController::OpenShop(CurrencyType::TICKET);
    Run(2);
    EXPECT_TRUE(Page().Find("srContent").WorldRect().contains(Find("ticket_3").WorldPosition()));
    Click(Find("ticket_3"));
    Run(0.6);
    EXPECT_FALSE(Alert().IsNull());
}

TEST_F(Shop, Pictures)
{
    LocalizationManager& texts = *LocalizationManager::Instance();
    texts.SetTranslationsUrl(app->GetParams().translation_url);
    for (const char* country : {"TR", "US"}) {
        SetLanguage(country);
        bool isThere = false;
        texts.DownloadLocalizationFile(1, [&](bool) { isThere = true; });
        ASSERT_TRUE(RunUntil([&] { return isThere; }));
        texts.LoadStringsFromJson();
        LoadCatalogues(country);
        const ScrollView area(Open().Find("srContent"));
        for (int i = 0; i < 4; ++i) {
            area.SetOffset({0, i * 1040.0});
            Run(0.2);
            Picture(QString("shop_%1_%2").arg(country).arg(i));
        }
    }
}
