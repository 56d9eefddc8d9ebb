/*
 * Plays a signed-in game against a test server and checks what becomes of its connection after
 * losses, pauses, refused sign-ins and faulty answers. The tests take away the sockets, the
 * address or the answers, let time pass with Run() or Pause(), and then look at the connection's
 * state, the scene and what lies over the page. Questions to the server are counted in
 * server->asked, and what the game received is kept in messages. Both go on growing during a test,
 * so they are cleared before a step whose own traffic is to be checked.
 */
#include "core/Strings.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engine/Stage.h"
#include "fixture/Peer.h"
#include "fixture/SignedInGame.h"
#include "protocol/EconomyMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/ProjectSettings.h"
#include "ui/IndicatorLayout.h"
#include <QTcpServer>

// A signed-in player whose connection comes and goes. Enter() tells the game in which scene the player is.
class ConnectionTest : public SignedInGame
{
protected:
    static void SetMinimised(bool isMinimised) { BaseTemplateController::SetApplicationPaused(isMinimised); }
    // Coming back is part of the call, but signing in again is not: a test has to wait for that
    // itself. Pause(0) still goes through both changes.
    static void Pause(double seconds)
    {
        SetMinimised(true);
        Run(seconds);
        SetMinimised(false);
    }

    // Takes the network away; Find() gives it back.
    void Lose()
    {
        // The address changes before the sockets close, so that no attempt set off by the loss can
        // still reach the server.
        ProjectSettings::SetApiUrlAndPort("127.0.0.1", "1");
        server->CloseSockets();
    }
    void Find() const { ProjectSettings::SetApiUrlAndPort(QString::fromStdString(server->Host()), QString::number(server->Port())); }

    static View Alert() { return BaseLayout::GetSafeArea().Find("AlertPopup"); }
    static View Indicator() { return BaseLayout::GetSafeArea().Find("IndicatorLayout"); }
    // Like RunUntil, for what takes long: most of the time passes without waiting for the network.
    static bool Comes(const std::function<bool()>& isDone)
    {
        // Each turn looks for 0.1 s and then runs 0.4 s blindly, so 120 turns make up the 60 s. A
        // state that holds only briefly can be missed. The condition is asked once more at the
        // end, so it must still hold then, and it may run many times, which matters where it also
        // records something.
        for (double left = 60; left > 0 && !RunUntil(isDone, 0.1); left -= 0.5)
            Run(0.4);
        return isDone();
    }
    static bool IsAlertUp() { return Comes([] { return !Alert().IsNull(); }); }
    static Scenes Scene() { return ScenesManager::Instance()->GetActiveScene(); }
};

TEST_F(ConnectionTest, TheStatesOneAfterAnother)
{
    using enum Connection::State;
    enum Seen { THE_PAGE, BUSY, ALERT };
    QTcpServer mute;            // accepts a connection but never answers
    mute.listen(QHostAddress::LocalHost);
    const auto lose = [this] { server->CloseSockets(); };
    const auto wait = [] {};
    const auto minimise = [] { SetMinimised(true); };
    const auto comeBack = [] { SetMinimised(false); };
    const auto beSilent = [this] { server->levers.silent = true; };
    const auto speak = [this] { server->levers.silent = false; };
    // The port opens but the handshake gets no answer, so the game stays in OPENING until it gives
    // up, long enough to be observed.
    const auto findNothing = [&] { ProjectSettings::SetApiUrlAndPort("127.0.0.1", QString::number(mute.serverPort())); };

    // The rows form one chain: each starts in the state where the one before ended, so a row can't
    // be moved or left out alone. An alert shown after a loss stays through the background,
    // OPENING and SIGNING_IN until the player is signed in, whereas a pause that began in
    // SIGNED_IN shows just the indicator.
    const struct { Connection::State from; std::function<void()> what; Connection::State to; Seen seen; bool isLoggedIn; } steps[] = {
        {SIGNED_IN, lose, LOST, ALERT, false},
        {LOST, findNothing, OPENING, ALERT, false},
        {OPENING, wait, LOST, ALERT, false},
        {LOST, minimise, IN_BACKGROUND, ALERT, false},
        {IN_BACKGROUND, comeBack, OPENING, ALERT, false},
        {OPENING, minimise, IN_BACKGROUND, ALERT, false},
        {IN_BACKGROUND, [=, this] { Find(); beSilent(); comeBack(); }, SIGNING_IN, ALERT, false},
        {SIGNING_IN, wait, LOST, ALERT, false},
        {LOST, speak, SIGNED_IN, THE_PAGE, true},

        {SIGNED_IN, minimise, IN_BACKGROUND, BUSY, false},
        {IN_BACKGROUND, [=] { beSilent(); comeBack(); }, SIGNING_IN, BUSY, false},
        {SIGNING_IN, speak, SIGNED_IN, THE_PAGE, true},

        {SIGNED_IN, [this] { app->SetPausedForGoogleLogin(); }, AT_PROVIDER, THE_PAGE, false},
        {AT_PROVIDER, minimise, AT_PROVIDER, THE_PAGE, false},
        {AT_PROVIDER, comeBack, AT_PROVIDER, THE_PAGE, false},
        {AT_PROVIDER, [this] { app->OnProviderClosed(); }, SIGNED_IN, THE_PAGE, true},

        {SIGNED_IN, [=, this] { app->SetPauseForAd(true); minimise(); comeBack(); }, SIGNED_IN, THE_PAGE, true},
        {SIGNED_IN, lose, LOST, THE_PAGE, false},
        {LOST, [this] { app->SetPauseForAd(false); }, LOST, ALERT, false},
        {LOST, [this] { app->DisconnectFromWebSocket(); }, CLOSED, THE_PAGE, false},
        {CLOSED, [=] { minimise(); comeBack(); }, CLOSED, THE_PAGE, false},
        {CLOSED, [this] { PreferenceHelper::SetUId(""); app->ConnectToWebSocket(); }, OPEN, THE_PAGE, false},
        {OPEN, lose, LOST, ALERT, false}};
    const Connection& connection = app->GetConnection();
    for (const auto& step : steps) {
        const ptrdiff_t i = &step - steps;
        ASSERT_EQ(connection.GetState(), step.from) << i;
        step.what();
        ASSERT_TRUE(Comes([&] { return connection.GetState() == step.to; })) << i << " is " << connection.GetState();
        Run(0.6);           // an alert that was closing has gone by now
        EXPECT_EQ(Alert().IsNull() ? Indicator().IsNull() ? THE_PAGE : BUSY : ALERT, step.seen) << i;
        EXPECT_TRUE(Alert().IsNull() || Indicator().IsNull()) << i << ": nothing lies over the alert";
        EXPECT_EQ(app->IsLoggedIn(), step.isLoggedIn) << i;
    }
}

TEST_F(ConnectionTest, AnAbsenceEndsWhereItsLengthSays)
{
    // In the main scene 5 s cost only a new sign-in, 60 s also a new profile, and 400 s a restart
    // in the splash scene. In the versus scene 5 s are enough for a new profile.
    const struct { Scenes scene; double seconds; bool isProfileAsked; bool isRestarted; } cases[] = {
        {Scenes::MAIN, 5, false, false}, {Scenes::VERSUS, 5, true, false}, {Scenes::MAIN, 60, true, false}, {Scenes::MAIN, 400, false, true}};
    for (const auto& c : cases) {
        Enter(c.scene);
        // A mark: 7 must differ from the gems in the account, so that it disappears when a profile
        // is taken over.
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
        EXPECT_EQ(Scene() == Scenes::SPLASH, c.isRestarted);
        EXPECT_TRUE(Alert().IsNull()) << "a pause is no reason for an alert";
        EXPECT_TRUE(Indicator().IsNull());
    }
}

// The length of an absence counts from the loss of the session, however many attempts to connect fail in between.
TEST_F(ConnectionTest, AnAbsenceBeginsWithTheLossOfTheSession)
{
    // In the last case the attempts fail for 600 s. If each failure began the count anew, the
    // absence would seem short and there would be no restart. In the third, 60 s and 20 s add up
    // to 80 s, which is still too short for one.
    const struct { double paused, lost; bool isRestarted; } cases[] = {{0, 1, false}, {0, 60, false}, {60, 20, false}, {0, 600, true}};
    for (const auto& c : cases) {
        Enter(Scenes::MAIN);
        server->ChangeProfile("me", {{"coin", 777}});
        app->GetMyUser().coinCount = 500;
        messages.clear();
        Lose();
        Pause(c.paused);
        Run(c.lost);
        Find();
        ASSERT_TRUE(Arrives("login_info"));
        Run(0.1);
        EXPECT_EQ(Scene() == Scenes::SPLASH, c.isRestarted) << c.paused << ' ' << c.lost;
        EXPECT_TRUE(c.isRestarted || RunUntil([this] { return app->GetMyUser().coinCount == 777; })) << c.paused << ' ' << c.lost;
    }
}

TEST_F(ConnectionTest, ALostConnectionIsShownOnceAndComesBackByItself)
{
    server->ChangeProfile("me", {{"energy", 1}});
    server->CloseSockets();
    ASSERT_TRUE(IsAlertUp());
    Run(1);
    EXPECT_FALSE(app->IsLoggedIn());
    // The claim is made while nobody is signed in, so it has to wait for the next sign-in.
    app->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_REQUEST);
    ASSERT_TRUE(Arrives("login_info"));
    ASSERT_TRUE(RunUntil([] { return Alert().IsNull(); }));
    ASSERT_TRUE(Arrives("video_energy_reward_claimed")) << "a reward that was earned without a connection is claimed now";
    messages.clear();
    server->CloseSockets();
    ASSERT_TRUE(Arrives("login_info")) << "the game connects again after the second loss, too";
    Run(1);
    EXPECT_FALSE(messages.contains("video_energy_reward_claimed")) << "the reward is paid only once";
}

// The server has sold the energy, but its answer got lost.
TEST_F(ConnectionTest, WhatWasAskedJustBeforeAShortAbsenceIsInTheRecord)
{
    server->ChangeProfile("me", {{"gem", 500}, {"energy", 1}});
    app->GetMyUser().gemCount = 500;
    server->levers.faults = {{.name = "buy_energy"}};
    BaseUtilityController::SendWebSocketData(WebSocketDataType::BUY_ENERGY_REQUEST);
    ASSERT_TRUE(RunUntil([this] { return server->asked["buy_energy"] == 1; }));
    // In the main scene even 5 s bring no new profile, as AnAbsenceEndsWhereItsLengthSays shows.
    // With a purchase left open the new balance must come all the same.
    Pause(3);
    ASSERT_TRUE(RunUntil([this] { return app->GetMyUser().gemCount < 500; }));
    EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"]);
}

TEST_F(ConnectionTest, AClaimThatGotLostOnItsWayIsRepeated)
{
    server->ChangeProfile("me", {{"energy", 1}});
    // A silent server still counts the question in asked but sends no reply, so the claim stays
    // open for the game.
    server->levers.silent = true;
    app->owedClaims.Owe(WebSocketDataType::CLAIM_VIDEO_ENERGY_REWARD_REQUEST);
    ASSERT_TRUE(RunUntil([this] { return server->asked["claim_video_energy_reward"] == 1; }));
    server->levers.silent = false;
    for (int i = 0; i < 2; ++i) {
        server->CloseSockets();
        ASSERT_TRUE(Arrives("profile"));
        ASSERT_TRUE(Arrives("video_energy_reward_claimed"));
        Run(1);
        EXPECT_EQ(messages.count("video_energy_reward_claimed"), 1) << "the claim is paid only once";
        // Only the profile is removed, so the next round waits for a new one. The reward from the
        // first round stays in the list, where it satisfies Arrives() again and keeps the count at
        // 1 unless it is paid twice.
        messages.removeOne("profile");
    }
}

// The player sees a video to its end without a connection and then leaves the game for good.
TEST_F(ConnectionTest, WhatIsOwedOutlivesTheGame)
{
    const std::string token = "t";
    account.profile["spin_token"] = token;
    account.profile["ticket_card"] = {{"reward", {{"content_type", "ticket"}, {"amount", 2}}}, {"rewardIndex", 1}};
    const int tickets = account.profile["ticket"];
    Lose();
    ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    const auto spin = std::make_shared<SpinWheelRequest>();
    spin->token = QString::fromStdString(token);
    app->owedClaims.Owe(spin);
    app->owedClaims.Hold(WebSocketDataType::CLAIM_VIDEO_TICKET_REWARD_REQUEST);
    app->owedClaims = {};           // a new start finds only what is on the device
    Find();
    ASSERT_TRUE(Arrives("wheel_reward_claimed"));
    ASSERT_TRUE(Arrives("video_ticket_reward_claimed"));
    EXPECT_EQ(account.profile["ticket"].get<int>(), tickets + 2);
    // A second fresh start: if a paid claim were still stored on the device, it would be sent
    // again and the sum below would be more than 2.
    app->owedClaims = {};
    messages.clear();
    server->CloseSockets();
    ASSERT_TRUE(Arrives("login_info"));
    Run(1);
    EXPECT_EQ(server->asked["spin_wheel"] + server->asked["claim_video_ticket_reward"], 2) << "each claim is paid only once";
}

TEST_F(ConnectionTest, TwoDevicesDoNotTakeTheSessionFromEachOther)
{
    Peer other(*server);
    other.account = {{"uid", "me"}, {"token", account.token}};
    other.Connect();
    other.SignIn();
    ASSERT_TRUE(IsAlertUp());
    const int signIns = server->asked["login"];
    // After an ordinary loss the game signs in again on its own. Here it must not, or the two
    // devices would push each other out in turn; 30 s give such an attempt time to show up.
    Run(30);
    EXPECT_EQ(server->asked["login"], signIns) << "the game doesn't take the session back by itself";
    Click(Alert().Find("btnPositive"));
    ASSERT_TRUE(Arrives("profile"));
    other.Hear("not_signed_in");
    EXPECT_TRUE(RunUntil([] { return Alert().IsNull(); }));
    EXPECT_EQ(app->GetConnection().GetState(), Connection::SIGNED_IN);
}

TEST_F(ConnectionTest, ASecondLossIsShownWhileTheFirstAlertStillCloses)
{
    server->CloseSockets();
    ASSERT_TRUE(IsAlertUp());
    // The sign-in starts the closing of the first alert, and the next loss follows at once, while
    // that alert is still there.
    ASSERT_TRUE(RunUntil([this] { return app->IsLoggedIn(); }));
    server->CloseSockets();
    ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    // By then the first alert is gone, so the one found below belongs to the second loss.
    Run(1);
    EXPECT_FALSE(Alert().IsNull());
}

TEST_F(ConnectionTest, TheAlertAnswersAlsoAfterTheGameWasMinimised)
{
    Lose();
    ASSERT_TRUE(IsAlertUp());
    Pause(2);
    Run(2);
    EXPECT_TRUE(Indicator().IsNull()) << "the indicator would take every touch";
    EXPECT_EQ(BaseLayout::GetSafeArea().Children().size(), 1) << "one alert, however many attempts have failed";
    // Find() isn't called here, so the address from Lose() still leads nowhere. The game can sign
    // in only if the click makes it ask for the config, which is counted.
    const int asked = server->asked["config"];
    Click(Alert().Find("btnPositive"));
    EXPECT_TRUE(Arrives("login_info")) << "the game has asked the balancer where the server is";
    EXPECT_EQ(server->asked["config"], asked + 1);
}

TEST_F(ConnectionTest, AServerThatRestsIsAMatterOfTheStartScene)
{
    Lose();
    ASSERT_TRUE(IsAlertUp());
    Run(1);
    server->levers.maintenance = true;
    Click(Alert().Find("btnPositive"));
    EXPECT_TRUE(RunUntil([] { return Scene() == Scenes::SPLASH; }));
}

TEST_F(ConnectionTest, WhatTheSessionNeedsIsAskedForAgainAndThenThePlayerIsTold)
{
    using enum Levers::Fault::Kind;
    const struct { const char* name; Levers::Fault::Kind kind; } cases[] = {{"login", Drop}, {"my_profile", Garble}, {"my_profile", Refuse}};
    for (const auto& c : cases) {
        // One fault is made good without a word. Three in a row bring up the alert, and the
        // profile must still arrive afterwards.
        for (const int times : {1, 3}) {
            messages.clear();
            server->levers.faults.assign(times, {.name = c.name, .kind = c.kind});
            Pause(60);
            QString told;
            // The alert may have closed by the time the profile arrives, so the first text is
            // noted in passing. If none appears, told stays empty, which is what a single fault
            // expects.
            ASSERT_TRUE(Comes([&] {
                if (told.isEmpty() && !Alert().IsNull())
                    told = Label(Alert().Find("txtMessage")).Text();
                return messages.contains("profile");
            })) << c.name << c.kind;
            const Strings reason = c.kind == Refuse ? Strings::API_ERROR_MESSAGE_UNKNOWN : Strings::INTERNET_CONNECTION_FAILED;
            EXPECT_EQ(told, times == 3 ? LocalizationManager::GetString(reason) : "") << c.name << c.kind;
            Run(1);
            EXPECT_TRUE(app->IsLoggedIn());
            EXPECT_TRUE(Alert().IsNull() && Indicator().IsNull());
        }
    }
}

TEST_F(ConnectionTest, ARefusedListIsAskedForAgain)
{
    for (const char* list : {"get_chat_sessions", "get_friends", "get_vs_match_requests", "get_vs_matches"}) {
        app->SetFriendsData({{}, {}, -1});      // the friends have changed meanwhile
        server->levers.faults = {{.name = list, .kind = Levers::Fault::Refuse}};
        server->asked.clear();
        Pause(60);
        EXPECT_TRUE(Comes([&] { return server->asked[list] == 2; })) << list;
    }
    // A short absence, after which the sign-in reads no lists, when the time has come
    server->levers.faults = {{.name = "get_vs_matches", .kind = Levers::Fault::Refuse}};
    server->asked.clear();
    messages.clear();
    Pause(60);
    ASSERT_TRUE(Arrives("refused"));
    Run(7);
    Pause(5);
    EXPECT_TRUE(Comes([&] { return server->asked["get_vs_matches"] == 2; }));
}

// The player comes back into a lobby or a match, but the answer that should lead there gets lost or is a refusal.
TEST_F(ConnectionTest, TheWayBackIntoAMatchAlwaysLeadsSomewhere)
{
    using enum Levers::Fault::Kind;
    // An answer lost once or three times still ends in the resume event, since the question is
    // repeated. A refusal is final and ends in the event for a match that is gone.
    const struct { Levers::Fault::Kind kind; int times; int end; } cases[] = {
        {Drop, 1, App::GAME_SCENE_ON_RESUME_EVENT}, {Drop, 3, App::GAME_SCENE_ON_RESUME_EVENT}, {Refuse, 1, App::GAME_SCENE_MATCH_GONE_EVENT}};
    // The same cases serve for the lobby and the match. The caller must have brought the player
    // into one of them first, and names the question that leads back.
    const auto comeBack = [&](const char* question) {
        for (const auto& c : cases) {
            Enter(Scenes::GAME);
            events.clear();
            server->asked.clear();
            server->levers.faults.assign(c.times, {.name = question, .kind = c.kind});
            Pause(20);
            bool isTold = false;
            ASSERT_TRUE(Comes([&] {
                // The |= keeps the sighting, since the alert may be gone again before the event
                // comes.
                isTold |= !Alert().IsNull();
                return CountOf(c.end) > 0;
            })) << question << c.times;
            EXPECT_EQ(isTold, c.times == 3) << question;
            Run(1);
            EXPECT_TRUE(Alert().IsNull() && Indicator().IsNull()) << question;
        }
    };
    BaseUtilityController::SendWebSocketData(WebSocketDataType::CREATE_LOBBY_REQUEST);
    ASSERT_TRUE(Arrives("lobby_created"));
    comeBack("join_lobby");
    BaseUtilityController::SendWebSocketData(WebSocketDataType::LEAVE_LOBBY_REQUEST);
    server->levers.searchTime = 0.1;
    FindMatchRequest request;
    request.category = 1;
    BaseUtilityController::SendWebSocketData(request);
    ASSERT_TRUE(Arrives("match_created"));
    comeBack("get_match_data");
    // asked was last cleared before the refusal, so both profiles belong to that case: one read at
    // the sign-in, one after the match turned out to be gone.
    EXPECT_TRUE(RunUntil([this] { return server->asked["my_profile"] >= 2; })) << "the first profile was read before the match ended";
}

TEST_F(ConnectionTest, ALinkIntoALobbyWaitsUntilThePlayerIsHomeOrInALobby)
{
    const auto isFollowed = [this](Scenes scene) {
        Enter(scene);
        server->asked.clear();
        messages.clear();
        ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("?lobby=gone");
        Pause(20);
        EXPECT_TRUE(Arrives("profile"));
        BaseUtilityController::SendWebSocketData(WebSocketDataType::GET_LEADERBOARD_DATA_REQUEST);
        EXPECT_TRUE(Arrives("leaderboard_data"));        // by now the server has everything that was sent before
        return server->asked["join_lobby"] > 0;
    };
    // The first and the last call use the same scene; what differs is the lobby created in
    // between. So the order matters: the first call needs a game without a lobby.
    EXPECT_FALSE(isFollowed(Scenes::GAME));
    EXPECT_FALSE(isFollowed(Scenes::VERSUS));
    EXPECT_TRUE(isFollowed(Scenes::MAIN));
    BaseUtilityController::SendWebSocketData(WebSocketDataType::CREATE_LOBBY_REQUEST);
    ASSERT_TRUE(Arrives("lobby_created"));
    EXPECT_TRUE(isFollowed(Scenes::GAME));
}

// Whatever closes the connection on purpose also cancels the planned attempt to connect again.
TEST_F(ConnectionTest, NothingOpensBehindThePlayersBack)
{
    const struct { const char* where; std::function<void()> go; std::function<void()> comeBack; } cases[] = {
        {"in the background", [] { SetMinimised(true); }, [] { SetMinimised(false); }},
        {"behind a sign-in", [this] { app->SetPausedForGoogleLogin(); }, [this] { app->OnProviderClosed(); }},
        {"in the start scene", [this] { app->DisconnectFromWebSocket(); Enter(Scenes::SPLASH); }, [this] { Enter(Scenes::MAIN); app->ConnectToWebSocket(); }}};
    for (const auto& c : cases) {
        // With false the next attempt is only planned, with true it is already under way; leaving
        // has to stop both.
        for (const bool isOpening : {false, true}) {
            server->CloseSockets();
            ASSERT_TRUE(IsAlertUp());
            if (isOpening)
                app->ConnectToWebSocket();
            server->asked.clear();
            messages.clear();
            c.go();
            // An attempt that was not cancelled would sign in within this time and be counted.
            Run(20);
            EXPECT_EQ(server->asked["login"], 0) << c.where;
            c.comeBack();
            EXPECT_TRUE(Arrives("profile")) << c.where;
            Run(1);
        }
    }
}

TEST_F(ConnectionTest, AConnectionLostBehindAnAdvertisementComesBack)
{
    app->SetPauseForAd(true);
    server->CloseSockets();
    EXPECT_TRUE(Arrives("login_info"));
    EXPECT_TRUE(Alert().IsNull());
}

TEST_F(ConnectionTest, ARefusedSignInLeadsToANewStartLaterAndLater)
{
    server->accounts->Find("me")->token = "somebody else's.";
    server->CloseSockets();
    ASSERT_TRUE(RunUntil([] { return Scene() == Scenes::SPLASH; }));
    EXPECT_EQ(PreferenceHelper::GetUId(), "");
    server.reset();         // otherwise the splash scene would sign in again meanwhile
    // The wait before the restart doubles with each refusal and is checked from both sides: for 8,
    // the main scene must still be there after 7.5 s and the splash scene after 8.5 s.
    for (const double pause : {2, 4, 8}) {
        for (const View& scene : View(Stage::SceneLayer()).Children())
            View(scene).Destroy();
        OpenEmptyPage();
        Enter(Scenes::MAIN);
        // With the server gone no refusal can come over the network, so it is reported to the game
        // directly.
        app->OnLoginRefused();
        Run(pause - 0.5);
        EXPECT_EQ(Scene(), Scenes::MAIN);
        EXPECT_EQ(Alert().IsNull(), pause == 2) << "an alert explains the longer waits";
        Run(1);
        EXPECT_EQ(Scene(), Scenes::SPLASH);
    }
}
