#include "core/App.h"
#include "core/Application.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Stage.h"
#include "fixture/GameTest.h"
#include "fixture/LocalServer.h"
#include "protocol/ApiManager.h"
#include "protocol/WebSocketManager.h"
#include "Accounts.h"
#include "startup/MaintenancePanel.h"
#include "startup/SplashSceneController.h"

// From the launch to the next scene, against a real server.
class StartUp : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        PreferenceHelper::DeleteAll();
        Device::SetLanguage(QLocale::English);
        Device::sQuitter = [this] { hasQuit = true; };
    }
    void TearDown() override
    {
        Application::DestroyManagers(false);
        Device::sQuitter = {};
        GameTest::TearDown();
    }

    // As a new process would.
    void Launch()
    {
        Application::DestroyManagers(false);
        hasQuit = false;
        server.asked.clear();
        ScenesManager::Instance()->StartScene(Scenes::SPLASH);
    }
    static Scenes Scene() { return ScenesManager::Instance()->GetActiveScene(); }
    static bool Reach(Scenes scene) { return RunUntil([scene] { return Scene() == scene; }, 60); }
    static View Alert() { return BaseLayout::GetSafeArea().Find("AlertPopup"); }
    static bool IsAlertUp() { return RunUntil([] { return !Alert().IsNull(); }, 90); }

    // A player whom this device has signed in before.
    void SignUp(const char* country = "US")
    {
        const server::Account& account = server.accounts->Create("ada", "Ada", country, 1);
        server.accounts->SetDevice(Device::GetId().toStdString(), account.uid);
    }

    LocalServer server;
    bool hasQuit = false;
};

TEST_F(StartUp, ANewDeviceGetsEverythingAndGoesToTheSignIn)
{
    Launch();
    ASSERT_TRUE(Reach(Scenes::LOGIN));
    for (const char* path : {"config", "country", "versions", "params", "categories", "products", "translations/US.json", "pre_register", "check_device"})
        EXPECT_EQ(server.asked[path], 1) << path;
}

TEST_F(StartUp, Pictures)
{
    for (const char* language : {"us", "tr"}) {
        PreferenceHelper::DeleteAll();
        Device::SetLanguage(language[0] == 't' ? QLocale::Turkish : QLocale::English);
        server.levers.faults = {{.name = "categories", .kind = Levers::Fault::Drop}};
        Launch();
        Run(0.03);
        Picture(QString("splash_first_") + language);
        RunUntil([this] { return server.asked["categories"] == 1; });
        Run(4);
        Picture(QString("splash_") + language);
        server.levers.maintenance = true;
        server.levers.maintenanceEndsAt = Clock::Utc().toSecsSinceEpoch() + 25 * 60 + 30;
        Launch();
        RunUntil([] { return !BaseLayout::GetSafeArea().Find("MaintenancePanel").IsNull(); });
        Run(1);
        Picture(QString("maintenance_") + language);
        server.levers.maintenance = false;
        server.levers.minVersion = "9.0";
        Launch();
        IsAlertUp();
        Run(1);
        Picture(QString("force_update_") + language);
        server.levers.minVersion.clear();
    }
}
