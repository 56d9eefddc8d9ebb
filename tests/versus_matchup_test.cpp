/*
 * Plays the screens around a duel against a test server: the search for a rival, the popup with
 * the ways into a duel, and the result. The fixture keeps the server silent, so it counts requests
 * in server->asked while the tests hand the replies to the client with Receive. The client learns
 * its current duel from such a message, so a test delivers one before it opens a screen that
 * depends on it. Tests about a lost connection turn the silence off, because the client must be
 * able to sign in again.
 */
#include "core/BaseSceneController.h"
#include "core/PreferenceHelper.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainPageController.h"
#include "unshown/VersusGameEndPlayerLayout.h"
#include "versus/chat/ChatPanel.h"
#include "versus/matchup/VersusGameEndPanel.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/matchup/ZindlePlayPopup.h"

// What comes before and after a duel: the search for a rival, and the result.
class VersusMatchup : public SignedInGame
{
protected:
    void SetUp() override
    {
        // The base comes first, since the lines below use the server and the app that it sets up.
        // A failed ASSERT_TRUE leaves only this method, so the levers below it would then stay
        // unset.
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        server->levers.silent = true;
        app->GetMyUser().customization.cover_image = 3;
    }
    void TearDown() override
    {
        // The panel is held in a static pointer and would outlive its test, so it goes before the
        // base takes the game down. Many tests leave no panel open; Destroy then runs on an empty
        // View.
        View(VersusOpponentSearchPanel::sInstance).Destroy();
        SignedInGame::TearDown();
    }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static Scenes Scene() { return ScenesManager::Instance()->GetActiveScene(); }

    // Has the same uid, nickname, avatar 4 and cover 5 as the opponent in Match(), so a panel
    // filled by hand shows the same rival as one filled by a message. Change both together.
    static Player Rival()
    {
        Player rival;
        rival.uid = "oguz";
        rival.nickname = "Oğuzhan Büyükçelebioğlu";
        rival.customization.avatar_id = 4;
        rival.customization.cover_image = 5;
        return rival;
    }
    // The text in `more` lands inside the "match" object, right after the opponent, so it must
    // begin with a comma and leave no brace open. The user "me" is first in players, which makes
    // him side 0, with 7 points against the rival's 5.
    static QByteArray Match(int id, const QByteArray& more = "")
    {
        return R"({"match": {"id": )" + QByteArray::number(id) + R"(, "players": ["me", "oguz"], "score": [7, 5],
            "opponent": {"uid": "oguz", "nickname": "Oğuzhan Büyükçelebioğlu", "customization": {"avatar_id": 4, "cover_image": 5}})" + more + "}}";
    }
};

// ---- Before the duel

TEST_F(VersusMatchup, TheNewDuelOpensWhenBothHalvesHaveMet)
{
    Receive("1v1_match_started", Match(1));
    VersusOpponentSearchPanel::Create();
    // Duel 1 was known before the panel opened, so a whole second passes without a change of
    // scene. Only duel 2, which arrives during the search, ends it.
    Run(1);
    EXPECT_EQ(Scene(), Scenes::MAIN) << "the search doesn't end with the duel that was there before";
    Receive("1v1_match_started", Match(2));
    EXPECT_TRUE(RunUntil([] { return Scene() == Scenes::VERSUS; }, 1));

    EXPECT_TRUE(RunUntil([] { return !VersusOpponentSearchPanel::sInstance; })) << "the scene of the duel removes the panel";
    Enter(Scenes::MAIN);
    VersusOpponentSearchPanel::Create();
    // The rival arrives just 0.2 seconds after the panel opened. At 0.5 seconds he is visible but
    // the scene is still MAIN, and the duel opens within the second after that: a quick match
    // doesn't cut the introduction short.
    Run(0.2);
    Receive("1v1_match_started", Match(3));
    Run(0.3);
    EXPECT_EQ(Scene(), Scenes::MAIN);
    EXPECT_TRUE(View(VersusOpponentSearchPanel::sInstance).Find("opponentProfileLayout").Find("txtNickname").IsDrawn()) << "the rival shows before the duel opens";
    EXPECT_TRUE(RunUntil([] { return Scene() == Scenes::VERSUS; }, 1));
}

TEST_F(VersusMatchup, ASearchThatNothingCanEndAnyMoreGivesTheScreenBack)
{
    server->levers.silent = false;              // the client signs in again
    // Each entry is a name for the failure trace and the act that ends the search. The game
    // starting anew needs both steps: entering SPLASH, and the scene event, which is sent by hand.
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"the connection is lost", [this] { server->CloseSockets("me"); }},
        {"signed in again", [this] { Receive("login_info", R"({"uid": "me", "timestamp": 1790000000})"); }},
        {"the game starts anew", [this] { Enter(Scenes::SPLASH); BaseLayout::SendEvent(BaseSceneController::SCENE_STARTED_EVENT); }},
        {"the back key", [] { PressBackKey(); }},
    };
    for (const auto& [what, end] : ends) {
        SCOPED_TRACE(what);
        // The pass with SPLASH leaves the main page, so each pass returns to it. The events are
        // cleared as well, or the count of closing events below would include those of an earlier
        // pass.
        Enter(Scenes::MAIN);
        events.clear();
        VersusOpponentSearchPanel::Create();
        Run(1.1);
        end();
        EXPECT_TRUE(RunUntil([] { return !VersusOpponentSearchPanel::sInstance; }, 3));
        EXPECT_EQ(CountOf(VersusOpponentSearchPanel::OPPONENT_SEARCH_PANEL_CLOSED_EVENT), 0) << "the duel behind the panel must not take this for its start";
        // The first ending drops the connection. Without this wait the next pass could begin while
        // the client is still signed out.
        ASSERT_TRUE(RunUntil([this] { return app->IsLoggedIn(); }));
    }
}

TEST_F(VersusMatchup, ADuelThatWaitsForThePlayerOpensWhenHeStartsIt)
{
    // Cancelling comes first because it leaves the game on the main page, where the second pass
    // has to begin. The other order would start the second pass inside the duel's scene.
    for (const bool isStarted : {false, true}) {
        SCOPED_TRACE(isStarted);
        Receive("1v1_match_started", Match(1));
        events.clear();
        QString said;
        auto* panel = VersusOpponentSearchPanel::Create();
        panel->SetOpponent(Rival());
        // Both callbacks append to `said`, so a callback that ran twice would give "startstart"
        // and fail the comparison. They hold a reference to a variable of this pass, and the panel
        // is gone before the pass ends.
        panel->SetContinueWithStartButton([&] { said += "start"; }, [&] { said += "cancel"; });
        Run(1);
        EXPECT_EQ(Scene(), Scenes::MAIN);
        Click(View(panel).Find(isStarted ? "btnStart" : "btnCancel"));
        Run(1);
        EXPECT_EQ(said, isStarted ? "start" : "cancel");
        EXPECT_EQ(Scene(), isStarted ? Scenes::VERSUS : Scenes::MAIN);
        // The count is compared with a bool: starting must send the closing event exactly once,
        // cancelling not at all.
        EXPECT_EQ(CountOf(VersusOpponentSearchPanel::OPPONENT_SEARCH_PANEL_CLOSED_EVENT), isStarted);
        EXPECT_FALSE(VersusOpponentSearchPanel::sInstance);
    }
}

TEST_F(VersusMatchup, PicturesOfTheHalves)
{
    for (const QString country : {"US", "TR"}) {
        for (const bool isFound : {false, true}) {
            SetLanguage(country);
            auto* panel = VersusOpponentSearchPanel::Create();
            if (isFound) {
                panel->SetOpponent(Rival());
                // The callbacks are empty since no button is clicked here. The call is needed for
                // the picture, which shows the half of the rival together with the buttons.
                panel->SetContinueWithStartButton({}, {});
            }
            Run(2);
            Picture(QString(isFound ? "duel_intro_" : "duel_search_") + country.toLower());
            EXPECT_EQ(View(panel).Find("opponentProfileLayout").Find("emptyCG").IsActive(), !isFound);
            View(panel).Destroy();
            Run(0.1);
        }
    }
}

// ---- The ways into a duel

TEST_F(VersusMatchup, ADuelAgainstAnybodyCostsEnergyUnlessOneIsWaiting)
{
    const int cost = app->GetParams().v1_random_energy_cost;
    // Sits on the boundary: with energy equal to the cost, the click is still expected to send the
    // event for too little energy.
    app->GetMyUser().energyCount = cost;
    const View popup = Open<ZindlePlayPopup>();
    Click(popup.Find("btnRandom"));
    EXPECT_EQ(Heard(MainPageController::START_MATCH_ENERGY_NOT_ENOUGH_EVENT).value(0).value<GameMode>(), GameMode::ZINDLE);

    app->GetMyUser().energyCount = app->GetParams().energy_capacity;
    // The last renewal lies 300 seconds back, so the check below can tell a restarted timer from
    // an untouched one. It allows one second of difference from the server's time.
    app->GetMyUser().lastEnergyAt = app->GetServerTime() - 300;
    Click(popup.Find("btnRandom"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
    Receive("request_added", R"({"type": "random", "energy": 1})");
    EXPECT_TRUE(VersusOpponentSearchPanel::sInstance);
    EXPECT_EQ(app->GetMyUser().energyCount, 1);
    EXPECT_NEAR(app->GetMyUser().lastEnergyAt, app->GetServerTime(), 1) << "the energy was full, so its renewal begins now";
    // With the search still open, the next message would count as the rival that was found.
    // Removing the panel also uncovers the popup for the second click.
    View(VersusOpponentSearchPanel::sInstance).Destroy();

    // Duel 9 has "me" as its only player, so it still waits for a rival. The button then reads
    // this duel with vs_match, and the count of matchup requests stays at 1.
    Receive("1v1_match_started", R"({"match": {"id": 9, "players": ["me"], "turn": 0, "vs_state": "question"}})");
    Click(popup.Find("btnRandom"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_match"] == 1; }));
    EXPECT_EQ(server->asked["vs_matchup_request"], 1);
}

TEST_F(VersusMatchup, ANewPlayerIsShownOneWayAfterTheOther)
{
    app->GetMyUser().totalVersusMatch = 0;
    // The order is part of the test: the popup remembers between openings what it has shown, so
    // the first opening hints at one button, the second at the other, and the third at none.
    for (const QString hint : {"random", "swipe", ""}) {
        SCOPED_TRACE(hint.toStdString());
        auto* popup = ZindlePlayPopup::Create()->SetCancelable(true);
        popup->Show();
        Run(0.2);
        // This tap comes 0.2 seconds after opening and must be ignored. The same tap 0.6 seconds
        // later closes the popup.
        ClickAt({0, 500});
        Run(0.6);
        ASSERT_FALSE(popup->IsDestroyed()) << "the second of two quick taps doesn't close the popup";
        EXPECT_EQ(View(popup).Find("randomButtonSoftTutorialAnimator").IsActive(), hint == "random");
        EXPECT_EQ(View(popup).Find("swipeButtonSoftTutorialAnimator").IsActive(), hint == "swipe");
        ClickAt({0, 500});
        Run(0.6);
        EXPECT_TRUE(Find("ZindlePlayPopup").IsNull());
    }
    PictureInBothLanguages("duel_ways", [] { Open<ZindlePlayPopup>(); });
}

// ---- After the duel

TEST_F(VersusMatchup, TheResultSaysWhoHasWonWhateverTheScores)
{
    using enum VersusPlayerSide;
    // The score is 7 to 5 for the player in every row, so a title taken from the score would say
    // "Win" throughout. The second row still expects "Lose", because winner_side decides. A
    // resignation or an expiry marks the loser: in the third row that is the player, in the fourth
    // the rival.
    const struct
    {
        VersusPlayerSide winner;
        VersusGameEndType end;
        int trophies;
        const char* title;
        const char* myBanner;
        const char* rivalsBanner;
        const char* trophyText;
    } cases[] = {
        {PLAYER_1, VersusGameEndType::NORMAL, 25, "Win", "Winner", "", "<font color=\"#bbff6a\">+25</font>"},
        {PLAYER_2, VersusGameEndType::NORMAL, -20, "Lose", "", "Winner", "<font color=\"#E94573\">-20</font>"},
        {PLAYER_2, VersusGameEndType::RESIGN, -20, "Lose", "Resigned", "Winner", "<font color=\"#E94573\">-20</font>"},
        {PLAYER_1, VersusGameEndType::EXPIRE, 0, "Win", "Winner", "Expired", " 0"},
        {NONE, VersusGameEndType::NORMAL, 0, "Draw", "", "", " 0"},
    };
    for (const auto& [winner, end, trophies, title, myBanner, rivalsBanner, trophyText] : cases) {
        SCOPED_TRACE(std::string(title) + myBanner);
        Receive("1v1_match_started", Match(1, R"(, "vs_state": "finished", "winner_side": )" + QByteArray::number(int(winner))));
        VersusGameEndSummary summary;
        // The last number is the score, the one before it the trophies, and the third value the
        // coins. The coins repeat the trophy number here, as no check in this test reads them.
        summary.players = {{"me", 0, trophies, trophies, 7}, {"oguz", 0, 0, 0, 5}};
        const View panel = Open<VersusGameEndPanel>([&](auto* screen) { screen->SetData(summary, false, end); });
        // Joins the names of the parts that are active. Two titles at once would give "WinLose",
        // so one comparison proves both that the right part shows and that the others don't.
        const auto shown = [](const View& view, const QString& form, const QStringList& names) {
            QString all;
            for (const QString& name : names)
                all += view.Find(form.arg(name)).IsActive() ? name : "";
            return all;
        };
        EXPECT_EQ(shown(panel, "go%1ResultTextContainer", {"Win", "Lose", "Draw"}), title);
        // The rival's row is reached as the second child of the same parent, so the order of the
        // rows in the prefab matters to this test.
        const View mine = panel.Find("mVersusGameEndPlayersLayout"), rivals = mine.Parent().Children().value(1);
        EXPECT_EQ(shown(mine, "go%1Banner", {"Winner", "Resigned", "Expired"}), myBanner);
        EXPECT_EQ(shown(rivals, "go%1Banner", {"Winner", "Resigned", "Expired"}), rivalsBanner);
        EXPECT_EQ(Label(mine.Find("txtScore")).Text() + Label(rivals.Find("txtScore")).Text(), "75");
        EXPECT_FALSE(mine.Find("btnAddFriend").IsActive());
        EXPECT_TRUE(rivals.Find("btnAddFriend").IsActive());
        EXPECT_EQ(Label(panel.Find("txtTrophyReward")).Text(), trophyText);
        EXPECT_EQ(panel.Find("btnInfo").IsActive(), winner == PLAYER_1 && trophies == 0) << "only a friendly duel, which brings no trophies, needs the info";
        panel.Destroy();
    }
}

TEST_F(VersusMatchup, WhatADuelHasBroughtIsCountedBeforeTheNextOne)
{
    Receive("1v1_match_started", Match(1, R"(, "vs_state": "finished", "winner_side": 0)"));
    VersusGameEndSummary summary;
    summary.players = {{"me", 0, 100, 25, 7}, {"oguz", 0, 0, 0, 5}};
    const View panel = Open<VersusGameEndPanel>([&](auto* screen) { screen->SetData(summary, true, VersusGameEndType::NORMAL); });
    EXPECT_FALSE(panel.Find("btnRematch").IsActive());
    EXPECT_FALSE(panel.Find("btnMainPage").IsActive());
    // Until the coins have been counted, neither button is offered. After 0.6 seconds the header
    // has been told of the 100 coins, and the way back to the main page appears.
    Run(0.6);
    EXPECT_EQ(Heard(App::ANIMATE_HEADER_WITH_ANIM_EVENT).value(0).value<DeltaCurrencyData>().deltaCoin, 100);
    EXPECT_TRUE(panel.Find("btnMainPage").IsActive());

    Click(panel.Find("btnRematch"));
    EXPECT_TRUE(panel.Find("goRematchSent").IsActive());
    EXPECT_FALSE(panel.Find("btnRematch").IsActive());
    ReceiveError("vs_matchup_request", "country_not_same");
    EXPECT_TRUE(panel.Find("btnRematch").IsActive()) << "after a refusal the button is back";
    EXPECT_FALSE(panel.Find("goRematchSent").IsActive());

    server->CloseSockets("me");
    // The silent server doesn't answer a new sign-in, so the client stays signed out while both
    // buttons are clicked.
    ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    const View rivals = panel.Find("mVersusGameEndPlayersLayout").Parent().Children().value(1);
    for (const Button& button : {Button(panel.Find("btnRematch")), Button(rivals.Find("btnAddFriend"))}) {
        button.Click();
        EXPECT_TRUE(button.IsActive()) << "without a connection nothing is sent, and the button stays";
    }
}

TEST_F(VersusMatchup, ARematchThatGotLostCanBeAskedForAgain)
{
    Receive("1v1_match_started", Match(1, R"(, "vs_state": "finished", "winner_side": 0)"));
    const View results = Open<VersusGameEndPanel>([](auto* screen) { screen->SetData({}, false, VersusGameEndType::NORMAL); });
    Click(results.Find("btnRematch"));
    VersusSessionData session;
    session.opponent = Player();
    session.opponent->uid = "oguz";
    const View chat = Open<ChatPanel>([&](auto* screen) { screen->SetData(session, {}); });
    server->levers.silent = false;
    // The server closes the connection on the very request that the chat sends. The result panel's
    // own request went unanswered before, so both screens are waiting, and the loss must give both
    // their buttons back.
    server->levers.faults = {{.name = "vs_matchup_request", .kind = Levers::Fault::Close}};
    Click(chat.Find("btnRematch"));
    EXPECT_FALSE(chat.Find("btnRematch").IsActive());
    EXPECT_TRUE(RunUntil([&] { return chat.Find("btnRematch").IsActive() && results.Find("btnRematch").IsActive(); }));
}

TEST_F(VersusMatchup, ARematchThatTheRivalAcceptsIsOneTapAway)
{
    Receive("1v1_match_started", Match(1, R"(, "vs_state": "finished", "winner_side": 0)"));
    VersusGameEndSummary summary;
    summary.players = {{"me", 0, 0, 0, 7}, {"oguz", 0, 0, 0, 5}};
    const View panel = Open<VersusGameEndPanel>([&](auto* screen) { screen->SetData(summary, false, VersusGameEndType::NORMAL); });
    Click(panel.Find("btnRematch"));
    // Duel 8 is with "ada" and must leave the request standing; only duel 9, with "oguz", answers
    // it. Both messages carry "match_id", whereas Match() writes "id".
    Receive("1v1_invite_match_started", R"({"match": {"match_id": 8, "players": ["ada", "me"], "opponent": {"uid": "ada"}}})");
    EXPECT_TRUE(panel.Find("goRematchSent").IsActive()) << "a duel with somebody else is not the rematch";
    Receive("1v1_invite_match_started", R"({"match": {"match_id": 9, "players": ["oguz", "me"], "opponent": {"uid": "oguz"}}})");
    EXPECT_FALSE(panel.Find("goRematchSent").IsActive());
    Click(panel.Find("btnGoToActiveMatch"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_match"] == 1; }));
}

TEST_F(VersusMatchup, PicturesOfTheResult)
{
    for (const bool isWon : {true, false}) {
        PictureInBothLanguages(isWon ? "duel_won" : "duel_lost", [&] {
            Receive("1v1_match_started", Match(1, R"(, "vs_state": "finished", "winner_side": )" + QByteArray(isWon ? "0" : "1")));
            VersusGameEndSummary summary;
            summary.players = {{"me", 0, isWon ? 100 : 0, isWon ? 25 : -20, 7}, {"oguz", 0, 0, 0, 5}};
            // The two pictures differ in how the duel ended as well as in who won, so together
            // they cover the banner for resigning on the rival's row and the one for expiring on
            // the player's.
            Open<VersusGameEndPanel>([&](auto* screen) { screen->SetData(summary, false, isWon ? VersusGameEndType::RESIGN : VersusGameEndType::EXPIRE); });
        });
    }
}

TEST_F(VersusMatchup, ARowOfTheResultOffersFriendshipOnce)
{
    Receive("1v1_match_started", Match(1));
    auto* row = BaseLayout::FromTemplate<VersusGameEndPlayerLayout>("Prefabs/Items/VersusGameEndPlayerLayout", BaseLayout::GetSafeArea());
    // Sets the data again at each call, so that the row looks up the friendship anew. The result
    // is "add", "sent" or empty, and "addsent" if both showed at once.
    const auto offer = [row] {
        row->SetData(Rival());
        return QString(View(row).Find("btnAddFriend").IsActive() ? "add" : "") + (View(row).Find("lblInvitationSent").IsActive() ? "sent" : "");
    };
    EXPECT_EQ(offer(), "add");
    EXPECT_EQ(Label(View(row).Find("txtScore")).Text(), "5");
    Picture("duel_row");
    Receive("friends_data", R"({"requests": [{"uid": "me", "fid": "oguz"}]})");
    EXPECT_EQ(offer(), "sent");
    Receive("friends_data", R"({"friends": [{"uid": "oguz"}]})");
    EXPECT_EQ(offer(), "");
}
