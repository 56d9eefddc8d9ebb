/*
 * Starts the game at the splash scene against a local server and checks which scene it ends in,
 * which requests it made and what the player was told. A test first arranges the world: an
 * account, stored preferences, or levers of the server that spoil chosen answers. Launch then
 * destroys the managers and opens the splash scene, while the preferences stay, as they would
 * between two processes. Reach and IsAlertUp let the game run until it gets somewhere or a time
 * limit ends the wait. Launch also empties server.asked, so the counts belong to the latest start,
 * while a fault is used up by the request it hits.
 */
#include "app/App.h"
#include "Accounts.h"
#include "Matches.h"
#include "app/Application.h"
#include "core/Strings.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Stage.h"
#include "fixture/GameTest.h"
#include "fixture/LocalServer.h"
#include "protocol/MatchMessages.h"
#include "startup/MaintenancePanel.h"
#include "startup/SplashPanel.h"
#include "startup/SplashSceneController.h"
#include <nlohmann/json.hpp>

// From the launch to the next scene, against a real server.
class StartUp : public GameTest
{
protected:
    // The base fixture comes first, then a state that does not depend on earlier tests: no
    // preferences and an English device. Quitting is replaced by a flag, so a test can press an
    // exit button and go on.
    void SetUp() override
    {
        GameTest::SetUp();
        PreferenceHelper::DeleteAll();
        Device::SetLanguage(QLocale::English);
        Device::sQuitter = [this] { hasQuit = true; };
    }
    // The managers go while the base fixture still stands. The quitter must be emptied as well,
    // because its lambda holds a pointer to this fixture, which is gone after the test.
    void TearDown() override
    {
        Application::DestroyManagers(false);
        Device::sQuitter = {};
        GameTest::TearDown();
    }

    // Starts the game as a new process would.
    void Launch()
    {
        // Without this the new start would find the objects of the last one, and data held in
        // memory would hide whether it was stored. The server's levers are not reset here, so a
        // test can set them before the launch.
        Application::DestroyManagers(false);
        hasQuit = false;
        server.asked.clear();
        ScenesManager::Instance()->StartScene(Scenes::SPLASH);
    }
    static Scenes Scene() { return ScenesManager::Instance()->GetActiveScene(); }
    // Gives up after 60 and returns false, which is why most callers wrap it in ASSERT_TRUE: the
    // checks that follow make sense just in the expected scene.
    static bool Reach(Scenes scene) { return RunUntil([scene] { return Scene() == scene; }, 60); }
    // Looks the popup up anew at each call, so the result is current after a popup has closed or a
    // new start has replaced the layout.
    static View Alert() { return BaseLayout::GetSafeArea().Find("AlertPopup"); }
    static View FindPanel() { return BaseLayout::GetSafeArea().Find("MaintenancePanel"); }
    // Has a longer limit than Reach, because the alert comes after several failed attempts, and
    // the waits of them all must fit in.
    static bool IsAlertUp() { return RunUntil([] { return !Alert().IsNull(); }, 90); }

    // Makes an account that the server finds by this device.
    void SignUp(const char* country = "US")
    {
        // The first argument is the uid, by which later tests find the account. Tying it to the
        // device id lets the start sign in without stored credentials. Without SignUp the server
        // doesn't know the device, and the start ends at the sign-in scene.
        const server::Account& account = server.accounts->Create("ada", "Ada", country, 1);
        server.accounts->SetDevice(Device::GetId().toStdString(), account.uid);
    }

    // As a member it exists before SetUp and outlives TearDown, so the game has its server until
    // the managers are gone.
    LocalServer server;
    bool hasQuit = false;
};

// With nothing stored, each piece of content has to be fetched. The count must be exactly 1, so a
// request that is sent twice fails the test just as a forgotten one does.
TEST_F(StartUp, ANewDeviceGetsEverythingAndGoesToTheSignIn)
{
    Launch();
    ASSERT_TRUE(Reach(Scenes::LOGIN));
    for (const char* path : {"config", "country", "versions", "params", "categories", "products", "translations/US.json", "pre_register", "check_device"})
        EXPECT_EQ(server.asked[path], 1) << path;
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "US");
    EXPECT_FALSE(App::Instance()->GetCategoriesData().categories.isEmpty());
}

// The dropped answer holds the start at the categories, so the title and the bar can be read in
// the middle of the way. The stored categories are deleted first, since the game would not ask for
// them again if their version were current.
TEST_F(StartUp, TheSceneTellsWhatItIsDoing)
{
    PictureInBothLanguages("splash", [this] {
        PreferenceHelper::DeleteKey(PreferenceKey::CATEGORY_DATA);
        server.levers.faults = {{.name = "categories", .kind = Levers::Fault::Drop}};
        Launch();
        ASSERT_TRUE(RunUntil([this] { return server.asked["categories"] == 1; }));
        Run(4);
        EXPECT_EQ(Label(BaseUtilityController::FindView("txtProgressTitle")).Text(), LocalizationManager::GetString(Strings::SPLASH_SCENE_CATEGORIES_PREPARING));
        const double percent = Slider(BaseUtilityController::FindView("GameLoadProgress")).Value();
        EXPECT_GT(percent, 0);
        EXPECT_LT(percent, 100);
    });
}

// The first start fills the storage and the second shows what is asked for in spite of it. The
// names are joined into one text, so that an additional request fails the test too.
TEST_F(StartUp, AKnownDeviceComesBackAndThenFetchesOnlyWhatHasChanged)
{
    SignUp();
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(App::Instance()->GetMyUser().nickname, "Ada");
    EXPECT_TRUE(App::Instance()->GetLeaderboardData());

    // As if the server had published a new list since.
    CategoriesData categories = App::Instance()->GetCategoriesData();
    // This makes the stored version higher than the server's, and the list is fetched all the
    // same: what counts is that the two differ, not which one is greater.
    categories.version += 1;
    Extension::SaveData(categories, PreferenceKey::CATEGORY_DATA);
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    std::string asked;
    for (const auto& [name, count] : server.asked)
        asked += name + ' ';
    // Country, params, products and translations are absent because their stored copies are
    // current. The device check is absent because the credentials of the first start are used.
    EXPECT_EQ(asked, "categories config get_chat_sessions get_friends get_leaderboard_data get_qod get_vs_match_requests get_vs_matches get_vs_sessions login my_profile versions ");
}

TEST_F(StartUp, TheServerCanHaveOneVersionOfTheGameFetchEverythingAnewOnce)
{
    SignUp();
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    ParamsData params = App::Instance()->GetParamsData();
    // The mark is put into the stored text of the parameters, where it names the version of the
    // running game. The replacement works only while the server sends this key with an empty
    // value.
    params.params.replace("\"clear_cache_version\":\"\"", "\"clear_cache_version\":\"" + Device::GetVersion() + '"');
    // The first round fetches everything and thereby overwrites the marked parameters, so the mark
    // is stored again for the second. That round fetches nothing: the game remembers that it has
    // obeyed, or it would load everything at each start.
    for (const int fetched : {1, 0}) {
        Extension::SaveData(params, PreferenceKey::PARAMS_DATA);
        Launch();
        ASSERT_TRUE(Reach(Scenes::MAIN));
        for (const char* path : {"params", "categories", "products"})
            EXPECT_EQ(server.asked[path], fetched) << path;
    }
}

TEST_F(StartUp, AnAnswerThatStaysAwayIsAskedForAgainAndThenThePlayerIsTold)
{
    using enum Levers::Fault::Kind;
    // One spoiled answer is repeated without a word to the player, while three in a row bring the
    // alert. The kinds are mixed, because a refusal, an unreadable answer and silence have to lead
    // to the same repetition.
    const struct { const char* name; Levers::Fault::Kind kind; int times; } cases[] = {{"config", Refuse, 3}, {"versions", Garble, 1}, {"params", Drop, 1},
        {"country", Refuse, 3}, {"products", Refuse, 3}, {"my_profile", Drop, 3}, {"get_vs_sessions", Refuse, 3}};
    SignUp();
    for (const auto& c : cases) {
        // Empties the storage for each case, since content that is already there would not be
        // asked for and its fault would never be met.
        PreferenceHelper::DeleteAll();
        // One entry spoils one request. With three of them the three attempts fail, and the
        // request after the button is pressed gets a proper answer.
        server.levers.faults.assign(c.times, {.name = c.name, .kind = c.kind});
        Launch();
        if (c.times == 3) {
            ASSERT_TRUE(IsAlertUp()) << c.name;
            EXPECT_EQ(server.asked[c.name], 3);
            Run(1);
            Click(Alert().Find("btnPositive"));
        }
        ASSERT_TRUE(Reach(Scenes::MAIN)) << c.name;
        EXPECT_FALSE(PreferenceHelper::GetString(PreferenceKey::SELECTED_LANGUAGE).isEmpty());
        EXPECT_TRUE(Alert().IsNull());
    }
}

// These answers arrive and can be parsed, but a field is missing or has the wrong type, such as a
// text where energy_capacity needs a number. They count as failed attempts, so three of them lead
// to the alert.
TEST_F(StartUp, AnAnswerThatLacksWhatIsNeededIsNone)
{
    const struct { const char *name, *answer; } cases[] = {
        {"config", R"({"active": true})"},
        {"country", "{}"},
        {"params", R"({"params": {}, "v": 9})"},
        {"params", R"({"params": {"bundle_url": "http://x/{TYPE}", "energy_capacity": "plenty"}, "v": 9})"},
        {"categories", R"({"v": 9})"},
        {"check_device", "{}"},
        {"pre_register", "{}"}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.answer);
        PreferenceHelper::DeleteAll();
        server.levers.faults.assign(3, {.name = c.name, .kind = Levers::Fault::Replace, .text = c.answer});
        Launch();
        ASSERT_TRUE(IsAlertUp());
        EXPECT_EQ(Label(Alert().Find("txtMessage")).Text(), LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN)) << "the alert doesn't blame the player's internet";
        Run(1);
        Click(Alert().Find("btnPositive"));
        EXPECT_TRUE(Reach(Scenes::LOGIN));
    }

    // An answer that lacks something never replaces what the device has.
    const ParamsData good = App::Instance()->GetParamsData();
    // Makes the game ask for the parameters again; with the current version stored it would not
    // ask, and the faults would not be met.
    App::Instance()->ForgetParamsVersion();
    server.levers.faults.assign(3, {.name = "params", .kind = Levers::Fault::Replace});
    Launch();
    ASSERT_TRUE(IsAlertUp());
    EXPECT_EQ(App::Instance()->GetParamsData().params, good.params);
}

TEST_F(StartUp, YesterdaysContentServesWhileTheNewOneIsMissing)
{
    SignUp();
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    ParamsData params = App::Instance()->GetParamsData();
    // The address of the bundles now leads nowhere, but the first start has stored them. The cover
    // picture must therefore come from the device.
    params.params.replace("/bundles/", "/nowhere/");
    Extension::SaveData(params, PreferenceKey::PARAMS_DATA);
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_GT(App::Instance()->GetCoverSprite(2).Size().width(), 1);
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["params"], 1) << "the parameters may be wrong, so they are read again";
}

// Here no earlier start has stored the bundles, so one that is missing stops the player, unlike in
// the test before. Six of seven parts are 85.7 percent, and the label drops the fraction instead
// of rounding up to 86.
TEST_F(StartUp, NobodyEntersWithoutTheContent)
{
    SignUp();
    server.levers.missingBundles = {"covers"};
    Launch();
    ASSERT_TRUE(IsAlertUp());
    EXPECT_EQ(Label(BaseUtilityController::FindView("txtProgressTitle")).Text(), "Downloading content (6/7)");
    EXPECT_EQ(Label(BaseUtilityController::FindView("txtProgressValue1")).Text(), "85%");
    Run(0.5);
    server.levers.missingBundles.clear();
    Click(Alert().Find("btnPositive"));
    EXPECT_TRUE(Reach(Scenes::MAIN));
}

// The short limit of 4 is the point of the test: a start that took the event for a loss of its own
// connection would wait before it tried again.
TEST_F(StartUp, TheConnectionOfTheSceneBeforeMayCloseLate)
{
    SignUp();
    Launch();
    Run(0.2);
    BaseUtilityController::SendEvent(App::ON_WEB_SOCKET_DISCONNECTED_EVENT);
    EXPECT_TRUE(RunUntil([this] { return server.asked["versions"] == 1; }, 4)) << "a late event of the old connection doesn't delay the start";
}

// A connection that another class opens would begin a new pass of the scene, and the answers so far would be lost.
TEST_F(StartUp, OnlyTheStartSceneOpensItsConnection)
{
    // The first case pauses and resumes the game after the start has begun; the second asks for a
    // connection before the scene has opened its own.
    const struct { std::function<void()> before, meanwhile; } cases[] = {
        {[] {}, [] { BaseTemplateController::SetApplicationPaused(true); BaseTemplateController::SetApplicationPaused(false); }},
        {[] { App::Instance()->ConnectToWebSocket(); }, [] {}}};
    for (const auto& c : cases) {
        Launch();
        ASSERT_TRUE(Reach(Scenes::LOGIN));
        App::Instance()->DisconnectFromWebSocket();
        // Without a stored language the start has to ask for the country, whose count shows below
        // whether a second pass has begun.
        PreferenceHelper::DeleteKey(PreferenceKey::SELECTED_LANGUAGE);
        server.asked.clear();
        BaseUtilityController::StartScene(Scenes::SPLASH, true);
        // These two waits place the disturbance. At 0.04 the scene has not connected yet, and 0.3
        // later the start is under way.
        Run(0.04);
        c.before();             // the scene is there, but not connected yet
        Run(0.3);
        c.meanwhile();
        ASSERT_TRUE(RunUntil([this] { return server.asked["versions"] > 0; }));
        EXPECT_EQ(server.asked["country"], 1);
    }
}

// The server closes the connection at each login. The three attempts share one config answer, and
// only the button makes the game read it again. The counts are not emptied in between, so 2 means
// one more request.
TEST_F(StartUp, AServerThatAlwaysHangsUpIsNoSecret)
{
    SignUp();
    server.levers.faults.assign(3, {.name = "login", .kind = Levers::Fault::Close});
    Launch();
    ASSERT_TRUE(IsAlertUp());
    EXPECT_EQ(server.asked["login"], 3);
    EXPECT_EQ(server.asked["config"], 1);
    Run(1);
    Click(Alert().Find("btnPositive"));
    EXPECT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["config"], 2) << "the server may have moved";
}

// The closed connection makes the game ask for the versions again, but the parameters were stored
// in the first pass and are not fetched twice. One loss is repaired without an alert.
TEST_F(StartUp, ALostConnectionBeginsANewPass)
{
    SignUp();
    server.levers.faults = {{.name = "get_qod", .kind = Levers::Fault::Close}};
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["versions"], 2);
    EXPECT_EQ(server.asked["params"], 1);
    EXPECT_EQ(server.asked["get_qod"], 2);
}

TEST_F(StartUp, WithoutAServerThePlayerIsToldOnceAndTheGameGoesOnWhenItIsBack)
{
    SignUp();
    const QByteArray port = qgetenv("BRAINWISP_BALANCER_PORT_LOCAL");
    // No server listens on port 1, so even the first request fails. The real port is kept and put
    // back before the player tries again.
    qputenv("BRAINWISP_BALANCER_PORT_LOCAL", "1");
    Launch();
    ASSERT_TRUE(IsAlertUp());
    Run(30);
    // The last sibling is drawn on top. After 30 more the one alert must still be there, with
    // nothing laid over it.
    EXPECT_EQ(BaseLayout::GetSafeArea().Find("AlertPopup").SiblingIndex(), BaseLayout::GetSafeArea().Children().size() - 1);
    // Only the flag is set by this button, since the fixture replaces the quitter. The same alert
    // can therefore be used for the other button too.
    Click(Alert().Find("btnNegative"));
    EXPECT_TRUE(hasQuit);
    qputenv("BRAINWISP_BALANCER_PORT_LOCAL", port);
    Click(Alert().Find("btnPositive"));
    EXPECT_TRUE(Reach(Scenes::MAIN));
}

// The first login uses the stored token and is refused; the second uses what the server finds by
// the device. The new token must be stored, or the next start would be refused again.
TEST_F(StartUp, RefusedCredentialsAreReplacedByThoseOfTheDevice)
{
    SignUp();
    PreferenceHelper::SetUId("ada");
    PreferenceHelper::SetAuthToken("not this one.");
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["login"], 2);
    EXPECT_EQ(PreferenceHelper::GetAuthToken().toStdString(), server.accounts->Find("ada")->token);
}

TEST_F(StartUp, AServerThatRefusesEverySignInIsNotAskedForEver)
{
    SignUp();
    // Nine faults are more than the start may use. It has to stop after three, and the rest are
    // cleared so that the button leads to success.
    server.levers.faults.assign(9, {.name = "login", .kind = Levers::Fault::Refuse});
    Launch();
    ASSERT_TRUE(IsAlertUp());
    EXPECT_EQ(server.asked["login"], 3);
    server.levers.faults.clear();
    Run(1);
    Click(Alert().Find("btnPositive"));
    ASSERT_TRUE(Reach(Scenes::MAIN));
    // Leaves time for a repetition that was planned before the alert; if it were not cancelled, it
    // would take the player out of the main scene.
    Run(10);
    EXPECT_EQ(Scene(), Scenes::MAIN) << "the new start that was due does not come any more";
}

// The server places the device in DE, for which the texts are US. A profile from "tr" then needs
// Turkish texts, so the start is repeated and logs in twice. For US and DE the language is right
// at once and one login is enough.
TEST_F(StartUp, ThePlayersCountryDecidesTheLanguage)
{
    const struct { const char* country; const char* language; int logins; } cases[] = {{"tr", "TR", 2}, {"US", "US", 1}, {"DE", "US", 1}};
    for (const auto& c : cases) {
        PreferenceHelper::DeleteAll();
        SignUp(c.country);
        server.ChangeProfile("ada", {{"country", c.country}});
        server.levers.country = "DE";
        Launch();
        ASSERT_TRUE(Reach(Scenes::MAIN)) << c.country;
        EXPECT_EQ(LocalizationManager::GetLanguageCode(), c.language);
        EXPECT_EQ(server.asked["login"], c.logins) << c.country;
    }
}

// Goes through the moments at which a link can arrive: before the start, before a start that loses
// its connection, during the start, and while a match is running. The lobby "gone" does not exist,
// so each join request ends in the main scene.
TEST_F(StartUp, ALobbyOrAMatchThatWaitsIsEntered)
{
    SignUp();
    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("https://brainwisp.example/?lobby=gone");
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN)) << "a link to a closed lobby leads home";
    EXPECT_EQ(server.asked["join_lobby"], 1);

    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("https://brainwisp.example/?lobby=gone");
    server.levers.faults = {{.name = "get_qod", .kind = Levers::Fault::Close}};
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["join_lobby"], 1) << "a lost connection doesn't make the game forget the link";

    Launch();
    // The request for get_qod marks a point late in the start, where the link has to be noticed
    // although it was not there at the beginning.
    ASSERT_TRUE(RunUntil([this] { return server.asked["get_qod"] == 1; }));
    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("https://brainwisp.example/?lobby=gone");
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_TRUE(RunUntil([this] { return server.asked["join_lobby"] == 1; })) << "a link that comes during the start is followed, too";

    server.levers.searchTime = 0.1;
    FindMatchRequest request;
    request.category = 1;
    BaseUtilityController::SendWebSocketData(request);
    // Asks the server itself whether the match exists, because the launch below must not come
    // before it.
    ASSERT_TRUE(RunUntil([this] { return server.Get<server::Matches>().Of("ada") != nullptr; }));
    Launch();
    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("https://brainwisp.example/?lobby=gone");
    ASSERT_TRUE(Reach(Scenes::GAME)) << "the player comes back into the running match";
    EXPECT_EQ(server.asked["join_lobby"], 0) << "the link waits until he is home";
    EXPECT_EQ(App::Instance()->GetMyUser().totalMatchCount, 1) << "the match was counted when it began";
    EXPECT_EQ(App::Instance()->GetMatchData()->players.size(), 5);
}

// The match begins on the server while no game is running, so the stake can reach the client only
// by what it is told on coming back.
TEST_F(StartUp, WhoComesBackIntoAFriendlyMatchKnowsItsStake)
{
    SignUp();
    server.Get<server::Matches>().Begin(1, {server.accounts->Find("ada"), &server.accounts->Create("can", "Can", "US", 2)}, "pizza");
    Launch();
    ASSERT_TRUE(Reach(Scenes::GAME));
    EXPECT_EQ(App::Instance()->GetFriendlyBetType(), FriendlyBetType::PIZZA);
}

TEST_F(StartUp, ADeadLinkLeavesThePlayerHisOwnRoom)
{
    SignUp();
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    BaseUtilityController::SendWebSocketData(WebSocketDataType::CREATE_LOBBY_REQUEST);
    ASSERT_TRUE(Reach(Scenes::GAME));
    // Taken as a copy before the launch replaces the lobby data; the same id afterwards proves
    // that no new room was made.
    const QString room = App::Instance()->GetLobbyData()->lobbyId;
    Launch();
    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("https://brainwisp.example/?lobby=gone");
    ASSERT_TRUE(Reach(Scenes::GAME));
    EXPECT_EQ(App::Instance()->GetLobbyData()->lobbyId, room);
}

// The fault spoils the first claim, so the reward stays owed over the launch. The next start
// claims it again by itself, once, and notes it under the player's uid, which keeps the reminder
// from offering the reward again.
TEST_F(StartUp, WhoIsPaidForHisRatingDuringTheStartIsNotPromisedItAgain)
{
    SignUp();
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    server.levers.faults = {{.name = "claim_rate_reward"}};
    App::Instance()->owedClaims.Owe(WebSocketDataType::CLAIM_RATE_REWARD_REQUEST);
    ASSERT_TRUE(RunUntil([this] { return server.asked["claim_rate_reward"] == 1; }));
    Launch();
    ASSERT_TRUE(Reach(Scenes::MAIN));
    EXPECT_EQ(server.asked["claim_rate_reward"], 1);
    EXPECT_TRUE(PreferenceHelper::GetString(PreferenceKey::REMINDER_SHOWN_MATCH_COUNTS).contains("RateRewarded ada"));
}

// The size counts the different names asked for. It stays 1 after 30, so the start neither goes on
// behind the panel nor asks for other things.
TEST_F(StartUp, MaintenanceIsTheEndOfTheWay)
{
    server.levers.maintenance = true;
    Launch();
    ASSERT_TRUE(RunUntil([] { return !FindPanel().IsNull(); }));
    Run(30);
    EXPECT_EQ(server.asked.size(), 1);
    Click(FindPanel().Find("mExitButton"));
    EXPECT_TRUE(hasQuit);
}

TEST_F(StartUp, TheMaintenanceTellsAboutHowLongItTakes)
{
    const double now = Clock::Utc().toSecsSinceEpoch();
    // The time is rounded down to steps of five minutes and kept between 5 and 60: 14 gives 10,
    // 25.5 gives 25, 61 gives 60, and an end that has passed gives 5. An end of 0 means that none
    // is known and hides the time.
    const struct { double minutes; const char* text; } cases[] = {{-2, "05:00"}, {7, "05:00"}, {14, "10:00"}, {25.5, "25:00"}, {61, "60:00"}, {6000, "60:00"}};
    OpenEmptyPage();
    for (const auto& c : cases) {
        auto* panel = MaintenancePanel::Create(BaseLayout::GetSafeArea())->SetData(now + c.minutes * 60);
        EXPECT_EQ(Label(View(panel).Find("txtRemainingTime")).Text(), c.text);
        EXPECT_TRUE(View(panel).Find("remainingTimePanel").IsActive());
        EXPECT_FALSE(View(panel->SetData(0)).Find("remainingTimePanel").IsActive());
    }
    PictureInBothLanguages("maintenance", [now] { MaintenancePanel::Create(BaseLayout::GetSafeArea())->SetData(now + 1800); });
    PictureInBothLanguages("splash_panel", [] {
        SplashPanel::Create(BaseLayout::GetSafeArea());
        Run(0.1);
    });
}

// The first start stores the content, so that the second can show it being thrown away. Closing
// the sockets tests that a lost connection does not begin a new pass under the alert.
TEST_F(StartUp, AnOldGameMustBeUpdated)
{
    Launch();
    ASSERT_TRUE(Reach(Scenes::LOGIN));
    server.levers.minVersion = "1.0.1";
    Launch();
    ASSERT_TRUE(IsAlertUp());
    server.CloseSockets();
    Run(30);
    EXPECT_FALSE(Alert().IsNull()) << "the alert stays, whatever happens";
    EXPECT_EQ(server.asked["categories"], 0);
    EXPECT_TRUE(App::Instance()->GetCategoriesData().categories.isEmpty()) << "the new version gets everything anew";
    Click(Alert().Find("btnNegative"));
    EXPECT_TRUE(hasQuit);
}

// Needs no game, since both functions are static and work on their arguments alone. The values lie
// at the limits: 4000, 1751 and 8 are just enough, one less in any of them makes the device weak,
// and a 0 in the middle is not held against it.
TEST(SplashScene, KnowsWeakDevicesAndNewVersions)
{
    EXPECT_FALSE(SplashSceneController::IsWeakDevice(4000, 1751, 8));
    EXPECT_FALSE(SplashSceneController::IsWeakDevice(4000, 0, 8));
    EXPECT_TRUE(SplashSceneController::IsWeakDevice(3999, 1751, 8));
    EXPECT_TRUE(SplashSceneController::IsWeakDevice(4000, 1750, 8));
    EXPECT_TRUE(SplashSceneController::IsWeakDevice(4000, 1751, 7));

    // Parts are compared as numbers, so 1.10 is newer than 1.9. If one version continues the
    // other, the longer is newer: 1.2.0 comes after 1.2, but not the other way round. An empty or
    // unreadable minimum demands nothing.
    const struct { const char* minimum; const char* version; bool isNewer; } cases[] = {
        {"1.2.0", "1.2", true}, {"1.10", "1.9", true}, {"1.2", "1.2", false}, {"1.2", "1.2.0", false}, {"0.9.9", "1.0.0", false}, {"", "1.0.0", false}, {"soon", "1.0.0", false}};
    for (const auto& c : cases)
        EXPECT_EQ(SplashSceneController::IsNewerVersion(c.minimum, c.version), c.isNewer) << c.minimum;
}
