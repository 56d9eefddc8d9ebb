/*
 * Plays matches through the game scene and checks which panel lies in front, what the player's
 * record holds and which requests have reached the server. GameScene sends a search over the web
 * socket, waits for the answer and opens the scene; then the test server moves the match on at the
 * pace of its levers, or it is silenced and the test hands in messages with Receive. The tests
 * mostly poll the front panel, so they follow the order of the panels rather than exact times.
 * ScriptedMatch reuses the same helpers for a first match that runs without the server. Scene and
 * test share the app's user and match data, so whatever a scene reads at its start is set before
 * StartScene.
 */
#include "Connections.h"
#include "Matches.h"
#include "boosters/BoosterPanel.h"
#include "boosters/BoosterPlayersLayout.h"
#include "core/ScenesManager.h"
#include "core/ScreenServices.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "match/GameEndPanel.h"
#include "match/GameSceneController.h"
#include "match/MatchChatLayout.h"
#include "match/QuestionPanel.h"
#include "protocol/MatchMessages.h"

// A match in the game scene. Either the server plays it, or the test silences the server and sends its messages itself.
class GameScene : public SignedInGame
{
protected:
    // The levers are set before the request goes out, so the search already runs by them. A test
    // that needs another value for a later phase has to change the lever after this call, which
    // overwrites all four. A failed ASSERT leaves only this helper, as gtest does, and the calling
    // test goes on.
    void Search(int questions, double playTime = 0.3, double boostTime = 3, double searchTime = 0.1)
    {
        server->levers.searchTime = searchTime;
        server->levers.playTime = playTime;
        server->levers.boostTime = boostTime;
        server->levers.questions = questions;
        FindMatchRequest request;
        request.category = 1;
        BaseUtilityController::SendWebSocketData(request);
        ASSERT_TRUE(Arrives("find_match"));
        StartScene(Scenes::GAME);
    }
    // The result is true only once the connection has signed in again, so callers can go on with a
    // server that knows the player. The seconds pass while the app is paused, but the server's
    // match keeps running.
    bool LeaveAndComeBack(double seconds)
    {
        BaseTemplateController::SetApplicationPaused(true);
        Run(seconds);
        return ComeBack();
    }
    // Kept apart from the pause, so that a test can change things on the server while the player
    // is still away.
    bool ComeBack()
    {
        BaseTemplateController::SetApplicationPaused(false);
        return RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; });
    }
    // Searches from the scene layer on each call, so a lambda that polls with it sees the scene of
    // the moment and not one that has gone.
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static bool IsIn(Scenes scene) { return ScenesManager::Instance()->GetActiveScene() == scene; }
    // The class of the panel that covers the others.
    static QString Front()
    {
        const QList<View> panels = Find("panels").Children();
        // Goes from the last child to the first, because later siblings are drawn over earlier
        // ones. Qt adds a suffix to the class of a QML type, so QuestionPanel_QMLTYPE_12 is cut at
        // the first underscore to QuestionPanel.
        for (auto panel = panels.crbegin(); panel != panels.crend(); ++panel) {
            if (panel->IsDrawn())
                return QString(panel->Item()->metaObject()->className()).section('_', 0, 0);
        }
        // No panel is drawn, as between two scenes; the empty name equals none of the names the
        // tests wait for.
        return {};
    }
};

TEST_F(GameScene, AMatchIsPlayedFromTheSearchToItsResults)
{
    Search(2, 1000, 1000);
    QString front = "OpponentSearchPanel";
    for (const char* next : {"QuestionPanel", "BoosterPanel", "QuestionPanel", "GameEndPanel"}) {
        // Waits for a change of the front panel and not for the expected one, so a wrong panel
        // that slips in between fails the comparison below.
        ASSERT_TRUE(RunUntil([&] { return Front() != front; })) << next << " / " << qPrintable(messages.join(' '));
        front = Front();
        EXPECT_EQ(front, next);
        // The server may have no match for the player any more once the results are shown, hence
        // the check for null.
        if (auto* match = server->Get<server::Matches>().Of("me"))
            match->Next();          // a phase ends only here, once its panel has been seen
    }
    EXPECT_TRUE(RunUntil([this] { return app->GetMyUser().level.xp > 0; }));
    EXPECT_EQ(app->GetMyUser().favorite_categories.size(), 1);
}

TEST_F(GameScene, WhoLeavesWhileTheAnswersAreRevealedComesBackIntoTheMatch)
{
    Search(2);
    // Search has just written 3 here. With 10 the boosters outlast the five seconds away, so the
    // match is still running when the player returns.
    server->levers.boostTime = 10;
    ASSERT_TRUE(RunUntil([this] { return messages.contains("next_state"); }, 60));
    ASSERT_TRUE(LeaveAndComeBack(5)) << "in these seconds all answers would have been revealed";
    EXPECT_TRUE(RunUntil([] { return Front() == "GameEndPanel"; }, 60)) << qPrintable(Front());
}

// The scene is destroyed in the last frame before the boosters would open, and deleted only after the next one.
TEST_F(GameScene, ARevealOpensNothingAfterItsScene)
{
    // Counts the frames from the next phase message until the boosters lie in front, but stops at
    // `longest`. The old messages are cleared first, or a next_state from an earlier phase would
    // end the wait at once.
    const auto reveal = [this](int longest) {
        messages.clear();
        EXPECT_TRUE(RunUntil([this] { return messages.contains("next_state"); }, 60));
        int frames = 0;
        for (; frames < longest && Front() != "BoosterPanel"; ++frames)
            RunFrame();
        return frames;
    };
    // Three questions have two booster phases between them: the first is used to measure the
    // reveal, the second to break it off.
    Search(3, 0.3, 1);
    const int frames = reveal(1000);
    ASSERT_TRUE(RunUntil([] { return Front() == "QuestionPanel"; }, 60));
    // If the first reveal took 40 frames, this one stops after 39, so the panel would open in the
    // very next frame.
    reveal(frames - 1);
    // Scene and match data go before the frame in which the reveal would have ended. No
    // expectation follows; the test is that this frame can run with neither of them there.
    View(Stage::SceneLayer()).Children().first().Destroy();
    app->SetMatchData({});
    RunFrame();
}

TEST_F(GameScene, WhoLeavesWhileHisRivalsAreShownComesBackIntoTheMatch)
{
    Search(1);
    // This message comes before the first question, so the player leaves while the search panel is
    // still presenting the rivals.
    ASSERT_TRUE(RunUntil([this] { return messages.contains("match_created"); }));
    ASSERT_TRUE(LeaveAndComeBack(6)) << "in these seconds all rivals would have been shown";
    EXPECT_TRUE(RunUntil([] { return Front() == "GameEndPanel"; }, 60)) << qPrintable(Front());
}

TEST_F(GameScene, WhoGoesToTheShopWhileHisRivalsAreSoughtIsInNoMatch)
{
    // A search time of 1000 keeps the server from finding a match before the shop is opened.
    Search(1, 1, 1, 1000);
    ScreenServices::OpenShop(CurrencyType::COIN);
    ASSERT_TRUE(Arrives("stop_finding"));
    EXPECT_TRUE(IsIn(Scenes::MAIN));
}

// The player is away when the server takes the price of the match, and when it books the result.
TEST_F(GameScene, AMatchWithoutItsPlayerIsInHisRecord)
{
    server->ChangeProfile("me", {{"energy", 20}, {"total_match", 3}, {"trophy", 100}});
    server->levers.faults = {{.name = "match_created"}};
    Search(1, 1000);
    server::Match* match = nullptr;
    // The lambda assigns the pointer and returns it as the condition, so the wait ends with the
    // first match the server has for the player. It looks at the server's own list, as the client
    // may not have heard of the match.
    ASSERT_TRUE(RunUntil([&] { return match = server->Get<server::Matches>().Of("me"); }));
    ASSERT_TRUE(LeaveAndComeBack(4));
    EXPECT_TRUE(IsIn(Scenes::MAIN));
    // Compared with the server's record and not with a fixed number, since the price has been
    // taken from the 20 while the player was away.
    EXPECT_EQ(app->GetMyUser().energyCount, account.profile["energy"]);

    BaseTemplateController::SetApplicationPaused(true);
    // The match is moved to its end only after the server has noticed that nobody is online;
    // otherwise the result could still reach the player directly.
    ASSERT_TRUE(RunUntil([this] { return server->connections->Online().empty(); }));
    while (!match->IsOver())
        match->Next();
    ASSERT_TRUE(ComeBack());
    // Both checks are needed: the first shows that the match has changed the 100 trophies from the
    // start, the second that the client has read the new number.
    EXPECT_NE(app->GetMyUser().trophyCount, 100);
    EXPECT_EQ(app->GetMyUser().trophyCount, account.profile["trophy"]);
}

TEST_F(GameScene, WhoLeavesAgainBeforeTheSceneHasBegunAnewStaysInTheMatch)
{
    Search(1, 1000);
    ASSERT_TRUE(RunUntil([] { return Front() == "QuestionPanel"; }));
    for (int times = 1; times <= 2; ++times) {
        ASSERT_TRUE(LeaveAndComeBack(0.5));
        // Each return has to send exactly one resume event, so the count is 1 after the first
        // round and 2 after the second.
        ASSERT_EQ(CountOf(App::GAME_SCENE_ON_RESUME_EVENT), times);
    }
    // This pause follows directly on the second return, with no time for the scene to finish
    // beginning anew.
    BaseTemplateController::SetApplicationPaused(true);
    Run(0.5);
    EXPECT_EQ(Front(), "QuestionPanel") << "the scene must not search for a new match";
}

TEST_F(GameScene, WhoComesBackToAMatchThatIsGoneIsToldSo)
{
    Search(1);
    // Search has set 0.3; the longer time keeps the question open while the test takes the match
    // away beneath it.
    server->levers.playTime = 100;
    ASSERT_TRUE(RunUntil([] { return Front() == "QuestionPanel"; }));
    // Silenced first, so that no answer of the server can bring the match back after its id has
    // been cleared.
    server->levers.silent = true;
    app->GetMyUser().currentMatchId.clear();
    // Sent twice on purpose: one tap on the alert must still be enough to get to the main scene.
    for (int i = 0; i < 2; ++i)
        app->SendEvent(App::GAME_SCENE_MATCH_GONE_EVENT);
    Run(1);
    EXPECT_TRUE(IsIn(Scenes::GAME));
    const View alert = Find("AlertPopup");
    ASSERT_FALSE(alert.IsNull());
    Click(alert.Find("btnPositive"));
    Run(1);
    EXPECT_TRUE(IsIn(Scenes::MAIN));
    EXPECT_FALSE(app->GetMatchData()) << "otherwise the next search would open the old match";
}

TEST_F(GameScene, AMatchWhoseStartGotLostGoesOnWithItsNextPhase)
{
    server->levers.silent = true;
    const auto match = std::make_shared<MatchData>();
    for (const char* uid : {"me", "1"}) {
        Player player;
        player.uid = uid;
        match->players.push_back(player);
    }
    // The match must be there before the scene starts. No game_started message follows, so
    // next_state is the first thing the scene hears of it.
    app->SetMatchData(match);
    StartScene(Scenes::GAME);
    const QByteArray phase = R"({"status": "inplay", "game_status": "booster", "next_question_id": 1, "summary": [{"uid": "1", "score": 7}]})";
    Receive("next_state", phase);
    const Widget<MatchChatLayout> chat(Find("mQuestionPanel").Find("mChat"));
    // Opened by hand so that the change to the boosters has an open chat to close.
    chat->Open();
    EXPECT_TRUE(RunUntil([] { return Front() == "BoosterPanel"; })) << qPrintable(Front());
    EXPECT_FALSE(chat->IsOpen()) << "an open chat behind another panel would take the back key";
    app->SetMatchData({});                  // the match is unknown, as after a pause
    app->SetGameStateData({});
    // The chat message names a player of a match that is no longer known, so it has to be taken in
    // without match data to look him up in.
    Receive("match_msgs_received", R"({"uid": "1", "type": "text", "text": "Hi", "msg_id": 0})");
    Receive("next_state", phase);
    Run(1);
    EXPECT_EQ(Front(), "BoosterPanel") << "the panel stays until the match has been read again";
}

TEST_F(GameScene, AMatchThatWentOnBeforeItsSceneWasThereIsReadAgain)
{
    server->levers.silent = true;
    app->GetMyUser().currentMatchId = "match";
    const auto match = std::make_shared<MatchData>();
    match->players.resize(1);
    match->players[0].uid = "me";
    app->SetMatchData(match);
    app->SetIsReconnecting(true);
    // Arrives before there is a scene to hear it. The local match has only a player without a
    // score, so the scene must ask for the whole match when it starts.
    Receive("next_state", R"({"status": "inplay", "game_status": "question", "next_question_id": 1, "question": {"id": 1, "text": "?"}})");
    StartScene(Scenes::GAME);
    // A silent server still counts the requests it gets, which is how the test sees that the scene
    // has asked.
    ASSERT_TRUE(RunUntil([this] { return server->asked["get_match_data"] > 0; }));
    Receive("match_data", R"({"id": "match", "status": "inplay", "game_status": "question", "next_question_id": 1, "question": {"id": 1, "text": "?"}, "players": [{"uid": "me", "score": 30}]})");
    EXPECT_TRUE(RunUntil([] { return Front() == "QuestionPanel"; })) << qPrintable(Front());
    // The 30 stands only in the match_data message, so this text proves that the scene has taken
    // over the match it read again.
    EXPECT_EQ(Label(Find("mQuestionPanelPlayerLayout").Find("txtScore")).Text(), "30");
}

TEST_F(GameScene, TheNextFriendlyMatchEndsTheRevealOfTheOneBefore)
{
    server->levers.silent = true;
    // With lobby data in place the scene belongs to a lobby, to which it returns between friendly
    // matches.
    app->SetLobbyData(LobbyData());
    StartScene(Scenes::GAME);
    const char* created = R"({"id": "match", "is_friendly": true, "status": "not_started", "players": [{"uid": "me"}]})";
    Receive("match_created", created);
    Receive("game_started", R"({"status": "inplay", "game_status": "question", "question": {"id": 1, "text": "?"}})");
    Run(0.6);
    EXPECT_EQ(Front(), "QuestionPanel");
    Receive("game_over", R"({"players": [{"uid": "me"}], "summary": [{"uid": "me"}]})");
    Run(0.5);
    // Half a second after the end the answers are still being revealed. The next match has to stop
    // that, and the three seconds that follow give a reveal that went on time to push another
    // panel to the front.
    Receive("match_created", created);
    Run(3);
    EXPECT_EQ(Front(), "LobbyPanel") << "the lobby shows the countdown to the next match";
}

TEST_F(GameScene, SearchLooks)
{
    ASSERT_TRUE(LoadBundles());
    server->levers.silent = true;
    for (const int players : {5, 10}) {
        app->SetPlayerCount(players);
        // The lambda builds the scene from nothing, match data included, so it can run again for
        // another language without traces of the run before.
        PictureInBothLanguages("search_" + QString::number(players), [&] {
            app->SetMatchData({});
            StartScene(Scenes::GAME);
            Run(0.4);
            auto match = std::make_shared<MatchData>();
            for (int i = 0; i < players; ++i) {
                Player player;
                player.uid = i == 0 ? "me" : QString::number(i);
                // One long name with Turkish letters shows whether the layout and the font can
                // take it.
                player.nickname = i == 1 ? "Oğuzhan Büyükçelebioğlu" : "Theo Marsh";
                player.trophy = 2400 + i;
                // Runs from 1 to 6 and starts over: the seventh player, with i = 6, gets 1 again.
                player.customization.avatar_id = player.customization.cover_image = 1 + i % 6;
                match->players.push_back(player);
            }
            app->SetMatchData(match);
            // The silent server announces no match, so the test sends the scene's own event once
            // the match data is set.
            app->SendEvent(GameSceneController::GAME_SCENE_MATCH_CREATED_EVENT);
            // Ten players take longer to appear than five, and the picture is to show them all.
            Run(players == 5 ? 1.8 : 3.2);
        });
    }
}

TEST_F(GameScene, ResultsStayWhateverHappensAndLeadIntoTheNextMatch)
{
    const auto isOver = [] { return Front() == "GameEndPanel"; };
    Search(1);
    ASSERT_TRUE(RunUntil([this] { return messages.contains("game_over"); }, 60));
    EXPECT_EQ(Front(), "QuestionPanel") << "the answers are still to be revealed";
    // The player leaves once during the reveal and once more, below, while the results are shown.
    // Both times the results must be in front afterwards.
    ASSERT_TRUE(LeaveAndComeBack(1));
    const Widget<MatchChatLayout> chat(Find("mQuestionPanel").Find("mChat"));
    chat->Open();
    ASSERT_TRUE(RunUntil(isOver));
    EXPECT_FALSE(chat->IsOpen()) << "an open chat behind another panel would take the back key";
    Run(1);
    ASSERT_TRUE(LeaveAndComeBack(1));
    Run(1);
    EXPECT_TRUE(isOver());
    if (!Find("GameEndPopup").IsNull()) {   // opens only if the player has won something
        PressBackKey();
        Run(1);
    }
    // From here on the list holds the messages of the second match only, so the count of
    // match_created below must be 1.
    messages.clear();
    Click(Find("btnGoNewGame"));
    ASSERT_TRUE(RunUntil([] { return Front() == "OpponentSearchPanel"; }));
    ASSERT_TRUE(RunUntil(isOver, 60)) << qPrintable(messages.join(' '));
    EXPECT_EQ(messages.count("match_created"), 1);

    Run(1);
    if (!Find("GameEndPopup").IsNull()) {
        PressBackKey();
        Run(1);
    }
    server->levers.silent = true;
    Click(Find("btnGoNewGame"));
    // The third request of this test: one by Search and one for each tap on the button.
    ASSERT_TRUE(RunUntil([this] { return server->asked["find_match"] == 3; }));
    Receive("match_created", R"({"id": "next", "status": "not_started", "players": [{"uid": "me"}]})");
    Run(1);
    EXPECT_EQ(Front(), "OpponentSearchPanel");
    // The late answer to the search still says "searching", although the match has been created in
    // the meantime.
    Receive("find_match", R"({"status": "searching", "player_count": 5})");
    EXPECT_TRUE(app->GetMatchData()) << "an answer that comes after the match must not drop it";
}

// ---- The scripted first match

class ScriptedMatch : public GameScene
{
protected:
    // Set in the constructor, which gtest runs before SetUp, so the settings read there already
    // see it. The destructor unsets it, because the environment is shared with the tests that
    // follow.
    ScriptedMatch() { qputenv("BRAINWISP_IS_TUTORIAL_ENABLED", "1"); }
    ~ScriptedMatch() override { qunsetenv("BRAINWISP_IS_TUTORIAL_ENABLED"); }
    void SetUp() override
    {
        GameScene::SetUp();
        app->LoadSettings();
        // The state of a player who has not played yet, whatever the signed-in account says.
        app->GetMyUser().totalMatchCount = 0;
    }
    // Sends the same request as Search but waits for no answer, since a scripted match doesn't
    // reach the server. The test starts only the main scene; the change to the game scene has to
    // come from the request.
    void Begin(const QString& country)
    {
        SetLanguage(country);
        ASSERT_TRUE(LoadBundles());
        StartScene(Scenes::MAIN);
        FindMatchRequest request;
        request.category = 1;
        BaseUtilityController::SendWebSocketData(request);
        ASSERT_TRUE(Waits("OpponentSearchPanel"));
    }
    static bool Waits(const char* front)
    {
        return RunUntil([front] { return Front() == front; }, 60);
    }
    // Compares with the localized text, so it works in whichever language Begin has set. A hint
    // that exists but isn't drawn doesn't count.
    static bool IsHinted(Strings message)
    {
        const View hint = View(Stage::SceneLayer()).Find("TutorialPanel");
        return hint.IsDrawn() && Label(hint.Find("txtMessage")).Text() == LocalizationManager::GetString(message);
    }
    static bool Hints(Strings message)
    {
        return RunUntil([message] { return IsHinted(message); }, 10);
    }
    // Taps the first answer until the question is over, as obstacles may lie over it.
    static void Answer()
    {
        const View answer = Find("mAnswerButton");
        // Returns as soon as another panel is in front, so callers may check the next panel
        // without waiting.
        while (Front() == "QuestionPanel") {
            Click(answer);
            Run(0.3);
        }
    }
    // Names each kind of request once, in the order of this list and not in the order of sending.
    // An empty result means that the server had no part in the match.
    QStringList GetMatchRequests()
    {
        QStringList requests;
        for (const char* name : {"find_match", "ready_to_start", "answer", "use_booster", "send_match_msg", "rate_question"}) {
            if (server->asked[name] > 0)
                requests.append(name);
        }
        return requests;
    }
};

TEST_F(ScriptedMatch, IsPlayedWithoutTheServerAndLeadsIntoARealOne)
{
    // All that a real match could change for the player, taken before and after the script to be
    // compared as a whole.
    const auto possessions = [this] {
        const User& me = app->GetMyUser();
        return QList{me.coinCount, me.gemCount, me.energyCount, me.trophyCount, me.totalMatchCount, me.daily_chest.total_score, app->GetDeltaScore()};
    };
    const QList<int> before = possessions();
    Begin("US");
    ASSERT_TRUE(Hints(Strings::TUTORIAL_PANEL_WAIT_FOR_OPPONENTS));
    Run(1);
    Picture("script_wait_us");
    ASSERT_TRUE(Waits("QuestionPanel"));
    ASSERT_TRUE(Hints(Strings::TUTORIAL_PANEL_GIVE_AN_ANSWER));
    Run(1);
    Picture("script_answer_us");
    Answer();
    // The same match object is read again after the boosters have been chosen, so it is kept here.
    const auto match = app->GetMatchData();
    EXPECT_EQ(match->GetMyPlayer()->score, 50);

    ASSERT_EQ(Front(), "BoosterPanel");
    Run(0.6);
    const View boosters = Find("mBoosterPanel");
    Click(boosters.Find("mBoosterLayout"));
    Run(0.5);
    // A booster needs a target: after the booster itself, the rival with the uid "1" is tapped.
    Click(View(Widget<BoosterPlayersLayout>(boosters.Find("mPlayers"))->GetPlayerLayout("1")));
    Run(0.5);
    Picture("script_boosters_us");
    EXPECT_FALSE(match->GetMyPlayer()->selected_boosters.isEmpty());
    EXPECT_TRUE(RunUntil([&] { return !match->GetMyPlayer()->effected_obstacles.isEmpty(); })) << "a rival throws something, too";
    ASSERT_TRUE(Waits("QuestionPanel"));
    Run(1);
    Picture("script_obstacle_us");
    Answer();
    ASSERT_TRUE(Waits("QuestionPanel"));
    Answer();
    ASSERT_EQ(Front(), "GameEndPanel");
    ASSERT_TRUE(Hints(Strings::TUTORIAL_PANEL_WELL_PLAYED));
    Run(1);
    Picture("script_end_us");
    EXPECT_EQ(possessions(), before);
    EXPECT_EQ(GetMatchRequests(), QStringList());
    // The script has been played to its end, so the next search, started by the button below, must
    // be a real one.
    EXPECT_FALSE(app->IsTutorialAvailable());

    Run(4);
    Picture("script_results_us");
    Click(Find("btnGoNewGame"));
    ASSERT_TRUE(Waits("OpponentSearchPanel"));
    EXPECT_EQ(GetMatchRequests(), QStringList("find_match"));
}

TEST_F(ScriptedMatch, GoesOnWithoutAnAnswerAndWhileThePlayerIsAway)
{
    Begin("TR");
    Run(1);
    Picture("script_wait_tr");
    ASSERT_TRUE(Hints(Strings::TUTORIAL_PANEL_GIVE_AN_ANSWER));
    Run(1);
    Picture("script_answer_tr");
    // Nobody has answered, so the question has to run out by itself, and its hint has to go with
    // it.
    ASSERT_TRUE(Waits("BoosterPanel"));
    EXPECT_FALSE(IsHinted(Strings::TUTORIAL_PANEL_GIVE_AN_ANSWER));
    ASSERT_TRUE(LeaveAndComeBack(2));
    Run(2);
    ASSERT_TRUE(Waits("QuestionPanel"));
    Run(1);
    Picture("script_obstacle_tr");
    ASSERT_TRUE(Waits("GameEndPanel"));
    ASSERT_TRUE(Hints(Strings::TUTORIAL_PANEL_WELL_PLAYED));
    Run(1);
    Picture("script_end_tr");
    Run(4);
    Picture("script_results_tr");
    Click(Find("btnGoHomePage"));
    Run(1);
    EXPECT_TRUE(IsIn(Scenes::MAIN));
}

TEST_F(ScriptedMatch, WhoLeavesItIsNotFollowedAndBeginsAgain)
{
    Begin("US");
    ASSERT_TRUE(Waits("QuestionPanel"));
    Run(0.6);
    Click(Find("mAnswerButton"));
    Run(5.8);
    EXPECT_EQ(Front(), "QuestionPanel");
    EXPECT_FALSE(IsHinted(Strings::TUTORIAL_PANEL_GIVE_AN_ANSWER)) << "no hint to answer after the player has answered";
    StartScene(Scenes::MAIN);
    // Long enough for any step of the script that is still pending to show itself by opening a
    // panel or the game scene again.
    Run(30);
    EXPECT_TRUE(IsIn(Scenes::MAIN));
    EXPECT_FALSE(app->GetMatchData());
    Begin("US");
    EXPECT_TRUE(Hints(Strings::TUTORIAL_PANEL_WAIT_FOR_OPPONENTS));
}

TEST_F(ScriptedMatch, AnInvitationToALobbyEndsIt)
{
    Begin("US");
    ASSERT_TRUE(Waits("QuestionPanel"));
    // The lobby exists only in this message and not on the server, which is why the player finds
    // it closed after the pause below.
    Receive("lobby_data", R"({"id": "room", "owner": "ada"})");
    ASSERT_TRUE(Waits("LobbyPanel"));
    Run(30);
    EXPECT_EQ(Front(), "LobbyPanel");
    ASSERT_TRUE(LeaveAndComeBack(1));
    EXPECT_TRUE(RunUntil([] { return !Find("AlertPopup").IsNull(); })) << "the alert tells that the lobby has closed";
}

TEST_F(ScriptedMatch, CanFollowARealOne)
{
    ASSERT_TRUE(LoadBundles());
    // With a silent server no real match can start, so the question at the end can only come from
    // the script.
    server->levers.silent = true;
    const auto match = std::make_shared<MatchData>();
    match->players.resize(1);
    match->players[0].uid = "me";
    app->SetMatchData(match);
    StartScene(Scenes::GAME);
    Receive("game_over", R"({"players": [{"uid": "me"}], "summary": [{"uid": "me"}]})");
    ASSERT_TRUE(Waits("GameEndPanel"));
    Run(1);
    Click(Find("btnGoNewGame"));
    EXPECT_TRUE(Waits("QuestionPanel"));
}
