#include "core/App.h"
#include "fixture/GameTest.h"
#include "mainscene/MainSceneController.h"

class MainScene : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        app = App::Instance();
        app->SetParamsData({R"({"energy_capacity": 25, "energy_match_cost": 5, "energy_renew_min": 10, "energy_renew_amount": 1, "1v1_random_energy_cost": 3})", 1});
        User me;
        me.uid = "me";
        me.trophyCount = 2480;
        me.gemCount = 345;
        me.coinCount = 12450;
        me.ticketCount = 7;
        me.energyCount = 18;
        me.lastEnergyAt = app->GetServerTime() - 348;
        app->SetMyUser(me);
    }
    void TearDown() override
    {
        App::Destroy(false);
        GameTest::TearDown();
    }

    static void Open()
    {
        ScenesManager::Instance()->StartScene(Scenes::MAIN);
        Run(0.2);
    }

    App* app = nullptr;
};

TEST_F(MainScene, Look)
{
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        Open();
        Picture("main_" + country.toLower());
        PageViewLayout::Instance()->SetMenuType(MainPageMenuType::MARKET);
        Run(1);
        Picture("shop_" + country.toLower());
    }
}
