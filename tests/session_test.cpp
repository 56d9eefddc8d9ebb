/*
 * Drives a signed-in player through pauses, lost sockets, a vanished server and refused sign-ins,
 * and watches what the player sees of them. The tests act from two sides: on the client through
 * App and BaseTemplateController, on the server through the fixture's server object. The outcome
 * is read from the messages that arrive, the alert, the indicator and the active scene. Since
 * messages gathers what has come in, it is cleared before a part that must prove that something
 * arrives anew or stays away.
 */
#include "core/BaseLayout.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "protocol/ProjectSettings.h"
#include "protocol/WebSocketManager.h"
#include "ui/IndicatorLayout.h"

// A signed-in player whose connection comes and goes. The scenes are empty here.
class Session : public SignedInGame
{
protected:
    static void Pause(double seconds)
    {
        BaseTemplateController::SetApplicationPaused(true);
        Run(seconds);
        BaseTemplateController::SetApplicationPaused(false);
    }
    static View Alert() { return BaseLayout::GetSafeArea().Find("AlertPopup"); }
    static View Indicator() { return BaseLayout::GetSafeArea().Find("IndicatorLayout"); }
};

TEST_F(Session, AnAbsenceEndsWhereItsLengthSays)
{
    // Five seconds in MAIN need just a new sign-in, the same five in VERSUS also a new profile, as
    // do 60 in MAIN; after 400 the game restarts at SPLASH without asking for a profile.
    const struct { Scenes scene; double seconds; bool isProfileAsked; bool isRestarted; } cases[] = {
        {Scenes::MAIN, 5, false, false}, {Scenes::VERSUS, 5, true, false}, {Scenes::MAIN, 60, true, false}, {Scenes::MAIN, 400, false, true}};
    for (const auto& c : cases) {
        Enter(c.scene);
        // The 7 is set on the client alone, so it survives unless a profile from the server
        // overwrites it.
        app->GetMyUser().gemCount = 7;
        messages.clear();
        Pause(c.seconds);
        ASSERT_TRUE(Arrives("login_info")) << c.seconds;
        if (c.isProfileAsked)
            ASSERT_TRUE(Arrives("profile"));
        else
            Run(0.5);
        EXPECT_EQ(messages.contains("profile"), c.isProfileAsked) << c.seconds;
        EXPECT_EQ(app->GetMyUser().gemCount == 7, !c.isProfileAsked);
        EXPECT_EQ(ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH, c.isRestarted);
        EXPECT_TRUE(Alert().IsNull()) << "a pause is nobody's fault";
        EXPECT_TRUE(Indicator().IsNull());
    }
}

TEST_F(Session, ALostConnectionIsShownOnceAndComesBackByItself)
{
    server->CloseSockets();
    ASSERT_TRUE(RunUntil([] { return !Alert().IsNull(); }));
    Run(1);
    EXPECT_FALSE(App::Instance()->IsLoggedIn());
    // The claim is noted while nobody is signed in, so it has to wait for the next sign-in.
    App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_REQUEST);
    ASSERT_TRUE(Arrives("login_info"));
    ASSERT_TRUE(RunUntil([] { return Alert().IsNull(); }));
    ASSERT_TRUE(Arrives("video_energy_reward_claimed")) << "what was earned meanwhile";
    messages.clear();
    server->CloseSockets();
    ASSERT_TRUE(Arrives("login_info")) << "and again";
    Run(1);
    EXPECT_FALSE(messages.contains("video_energy_reward_claimed")) << "but it is paid once";
}

TEST_F(Session, AServerThatWasAwayIsFoundAgain)
{
    // The token is copied before the server goes, because the new one must know it for the
    // client's stored sign-in to be accepted.
    const std::string token = server->accounts->Find("me")->token;
    const quint16 port = server->Port();
    server.reset();
    ASSERT_TRUE(RunUntil([] { return !Alert().IsNull(); }));
    Run(20);
    EXPECT_EQ(BaseLayout::GetSafeArea().Children().size(), 1) << "one alert, whatever number of tries";

    server = std::make_unique<LocalServer>();
    server->accounts->Create("me", "Işıl", "TR", 1).token = token;
    // The new server may listen on another port, so the client is told the address again.
    ProjectSettings::SetApiUrlAndPort(QString::fromStdString(server->Host()), QString::number(port == server->Port() ? port : server->Port()));
    EXPECT_TRUE(Arrives("login_info"));
}

TEST_F(Session, ACloseThatTheClientWantedIsSilentAndTheNextOneIsNot)
{
    App::Instance()->SetPauseForAd(true);
    Pause(30);
    App::Instance()->SetPauseForAd(false);
    EXPECT_TRUE(WebSocketManager::Instance()->IsConnected()) << "an advertisement keeps the connection";
    App::Instance()->DisconnectFromWebSocket();
    Run(8);
    EXPECT_TRUE(Alert().IsNull());
    EXPECT_FALSE(WebSocketManager::Instance()->IsConnected());

    App::Instance()->ConnectToWebSocket();
    ASSERT_TRUE(Arrives("login_info"));
    server->CloseSockets();
    EXPECT_TRUE(RunUntil([] { return !Alert().IsNull(); }));
}

TEST_F(Session, ARefusedSignInLeadsToANewStartLaterAndLater)
{
    server->accounts->Find("me")->token = "somebody else's.";
    server->CloseSockets();
    ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH; }));
    EXPECT_EQ(PreferenceHelper::GetUId(), "");
    server.reset();         // or the start scene would sign in again meanwhile
    // The wait doubles with a further refusal. It is checked from both sides: for 2 the scene is
    // still MAIN after 1.5 seconds and SPLASH after 2.5.
    for (const double pause : {2, 4, 8}) {
        for (const View& scene : View(Stage::SceneLayer()).Children())
            View(scene).Destroy();
        Enter(Scenes::MAIN);
        App::Instance()->OnLoginRefused();
        Run(pause - 0.5);
        EXPECT_EQ(ScenesManager::Instance()->GetActiveScene(), Scenes::MAIN);
        Run(1);
        EXPECT_EQ(ScenesManager::Instance()->GetActiveScene(), Scenes::SPLASH);
    }
}
