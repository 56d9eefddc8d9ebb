/*
 * Builds finished matches from a few results, shows them in a real GameEndPanel and follows the
 * player from there: the rows, the gains, the hints, a duel and the search for the next match.
 * Show does the building and keeps the panel for its next call, so a second Show also tests how
 * used rows are filled again. The server is silent except while a test reconnects; replies are fed
 * in by hand, and server->asked counts the requests until a test resets it.
 */
#include "core/BaseSceneController.h"
#include "core/Extension.h"
#include "engagement/ReminderManager.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "match/GameEndPanel.h"
#include "unshown/GameEndPanelPlayerLayout.h"

// The results of a match that has just ended, on an empty page.
class GameEnd : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        server->levers.silent = true;
        // With five matches behind him and the hint marked as shown, the player gets no tutorial.
        // The tests about hints set these values back.
        app->GetMyUser().totalMatchCount = 5;
        PreferenceHelper::SetBool(PreferenceKey::GAME_END_ADD_FRIEND_TUTORIAL_SHOWN, true);
    }

    // The gains may be negative, as for lost trophies or a lost bet. What is left out is 0.
    struct Result
    {
        const char* name;
        int score, trophy = 0, coin = 0, bet = 0;
    };
    // The first result is the player's. As after a real match, the player's record contains the gains already.
    void Show(const QList<Result>& results, bool isFriendly = false)
    {
        match = std::make_shared<MatchData>();
        match->isFriendly = isFriendly;
        match->state = AppState::ENDED;
        match->totalQuestions = 8;
        GameEndData data;
        for (const Result& result : results) {
            Player player;
            // The others have their name as uid, so friends_data can make one of them a friend by
            // that name. Names in one match must therefore differ.
            player.uid = match->players.empty() ? "me" : result.name;
            player.nickname = result.name;
            player.score = result.score;
            // The trophies before the match. The row adds the gain itself, so 500 and a gain of 12
            // are shown as 512.
            player.trophy = 500;
            player.customization.avatar_id = int(match->players.size()) + 1;
            player.customization.cover_image = int(match->players.size()) + 1;
            match->players.push_back(player);
            data.playersDeltaTrophies.append({result.trophy, result.coin, result.bet, player.uid, true});
        }
        app->SetMatchData(match);
        // The header counts from the old value to this one: a gain of 60 coins makes 1060 here,
        // and the header starts at 1000.
        app->GetMyUser().trophyCount = 500 + results.first().trophy;
        app->GetMyUser().coinCount = 1000 + results.first().coin;
        // The QPointer becomes null once the panel is deleted; IsDestroyed() covers a panel that
        // is given up but still exists.
        if (!panel || panel->IsDestroyed())
            panel = GameEndPanel::Create(BaseLayout::GetSafeArea());
        // The data must be set before UpdateUI, which fills the rows from it.
        panel->SetGameEndData(data, match);
        panel->UpdateUI();
        panel->SetCancelable<GameEndPanel>(false, true, true);
        panel->Show();
        Run(0.4);
    }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static QString TextOf(const char* name) { return Label(Find(name)).Text(); }
    static QList<View> ShownRows()
    {
        // The parent may hold other things than rows, and rows from a larger match stay there
        // hidden. After four players and then two, only two are returned.
        QList<View> rows = Find("mGameEndPanelPlayerLayouts").Parent().Children();
        rows.removeIf([](const View& row) { return row.Item()->objectName() != "mGameEndPanelPlayerLayouts" || !row.IsActive(); });
        return rows;
    }
    // value() gives an empty view for a row that doesn't exist, where an index would go out of
    // bounds.
    static View Row(int i) { return ShownRows().value(i); }
    static QStringList Rows()
    {
        QStringList rows;
        for (const View& row : ShownRows())
            rows.append(Label(row.Find("txtRank")).Text() + ' ' + Label(row.Find("txtNickname")).Text() + ' ' + Label(row.Find("txtScore")).Text() + ' ' + Label(row.Find("txtTrophy")).Text());
        return rows;
    }

    std::shared_ptr<MatchData> match;
    QPointer<GameEndPanel> panel;
};

TEST_F(GameEnd, PlayersStandInTheOrderOfTheirScores)
{
    // Ada has to be a friend before the rows are filled, since that decides whether her row gets a
    // button.
    Receive("friends_data", R"({"friends": [{"uid": "Ada"}]})");
    Show({{"Ceren", 50, 12, 40}, {"Ada", 30}, {"Kaan", 50}, {"Can", 10}});
    // Ceren and Kaan both have 50 points. They keep the order in which they were given and still
    // get different ranks, 1 and 2.
    EXPECT_EQ(Rows(), QStringList({"1 CEREN 50 512", "2 KAAN 50 500", "3 ADA 30 500", "4 CAN 10 500"}));
    EXPECT_EQ(TextOf("txtDeltaTrophy"), "+12");
    // First whether the button can be seen, then whether the mark of a sent duel can. A row may
    // show neither.
    const auto isChallenged = [](int row) { return std::pair(Row(row).Find("btnSendDuel").IsActive(), Row(row).Find("lblDuelSent").IsActive()); };
    EXPECT_EQ(isChallenged(0), std::pair(false, false)) << "the player's own row has no button for a duel";
    EXPECT_EQ(isChallenged(2), std::pair(false, false)) << "the row of a friend has no button for a duel";
    Click(Row(1).Find("btnSendDuel"));
    EXPECT_EQ(isChallenged(1), std::pair(false, true));
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
    ReceiveError("vs_matchup_request", "blocked");
    EXPECT_EQ(isChallenged(1), std::pair(true, false));
    Run(0.5);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));        // closes the alert that explains the refusal
    Run(0.5);
    // Kaan is challenged once more, so that a row carries the mark when the next match is shown in
    // it.
    Click(Row(1).Find("btnSendDuel"));
    Show({{"Ceren", 50}, {"Can", 60}});
    EXPECT_EQ(Rows().size(), 2);
    EXPECT_EQ(TextOf("txtDeltaTrophy"), "0");
    EXPECT_EQ(isChallenged(0), std::pair(true, false)) << "the row shows another player now, who was not challenged";
}

TEST_F(GameEnd, AFriendlyMatchNamesItsLoser)
{
    // The ending follows the last vowel of the name, as Turkish demands: e in Ayşe gives DEN, a in
    // Kaan gives DAN. Xyz has no vowel and gets DEN.
    const struct { const char* loser; FriendlyBetType stake; const char* title; } cases[] = {
        {"Ayşe", FriendlyBetType::ICE_CREAM, "DONDURMALAR AYŞE'DEN!"}, {"Kaan", FriendlyBetType::PIZZA, "PİZZALAR KAAN'DAN!"}, {"Xyz", FriendlyBetType::COFFEE, "KAHVELER XYZ'DEN!"}};
    for (const auto& c : cases) {
        app->SetFriendlyBetType(c.stake);
        Show({{"Ceren", 50, 0, 0, 1}, {c.loser, 20, 0, 0, -1}}, true);
        EXPECT_EQ(TextOf("txtLoser"), c.title);
    }
    // In a friendly match the last column shows the bet, here -1, instead of the trophies.
    EXPECT_EQ(Rows().last(), "2 XYZ 20 -1");
    EXPECT_FALSE(Find("btnGoHomePage").IsDrawn());
    Click(Find("btnBackToLobby"));
    EXPECT_EQ(CountOf(GameEndPanel::GAME_END_PANEL_BACK_TO_LOBBY), 1);
}

TEST_F(GameEnd, TheNextMatchIsAskedForOnceUntilTheServerAnswers)
{
    const int cost = app->GetParams().energy_match_cost;
    // Exactly enough for one match. With one less, at the end of this test, the button opens the
    // popup for energy instead.
    app->GetMyUser().energyCount = cost;
    Show({{"Ceren", 50}, {"Ada", 60}});
    Run(0.3);
    // Presses three times, twice before the request is waited for and once after, and returns how
    // many requests came of it. exchange() sets the count back to 0, so that each call counts only
    // its own. The result of RunUntil is not used, because in the last case no request may come.
    const auto ask = [this] {
        Click(Find("btnGoNewGame"));
        Run(0.8);
        Click(Find("btnGoNewGame"));
        Run(0.5);
        RunUntil([this] { return server->asked["find_match"] > 0; }, 1);
        Click(Find("btnGoNewGame"));
        Run(1.5);
        return std::exchange(server->asked["find_match"], 0);
    };
    EXPECT_EQ(ask(), 1);
    Run(10);
    EXPECT_EQ(ask(), 1) << "after ten seconds without an answer the button works again";
    Run(10);
    Click(Find("btnGoNewGame"));
    // Answers the request of the previous ask, right after the new press and before that press has
    // sent anything.
    Receive("find_match", R"({"player_count": 5})");
    Run(2);
    EXPECT_EQ(server->asked["find_match"], 0) << "the late answer starts the search, so the new press must not ask again";
    EXPECT_EQ(CountOf(GameEndPanel::NEW_GAME_SEARCHING), 1);
    ReceiveError("find_match", "busy");
    EXPECT_EQ(ask(), 1) << "the button works again after a refusal";
    // Signing in again needs the server's answers. LOST is waited for first, as the state is still
    // SIGNED_IN just after the sockets are closed and the second wait would end at once.
    server->levers.silent = false;
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    server->levers.silent = true;
    EXPECT_EQ(ask(), 1) << "the button works again after a lost connection";
    Receive("find_match", R"({"player_count": 5})");
    EXPECT_EQ(CountOf(GameEndPanel::NEW_GAME_SEARCHING), 2);

    // The search has started, so the panel has to be shown anew before its button can be tried
    // again.
    Show({{"Ceren", 50}, {"Ada", 60}});
    Run(0.3);
    app->GetMyUser().energyCount = cost - 1;
    EXPECT_EQ(ask(), 0);
    EXPECT_TRUE(Find("EnergyRefillPopup").IsDrawn());
}

TEST_F(GameEnd, AVideoMultipliesTheCoinsAndNothingIsLost)
{
    ads.isReady = true;
    enum { ANSWERED, REFUSED, CLOSED_BEFORE };
    // Show has already put the 60 coins on the account, which makes 1060. A granted video adds 60
    // more: 120 are played and 1120 owned. If the popup is closed first, only 60 are played, but
    // the late answer still brings the account to 1120.
    const struct { int answer, played, owned; } cases[] = {{ANSWERED, 120, 1120}, {REFUSED, 60, 1060}, {CLOSED_BEFORE, 60, 1120}};
    for (const auto& c : cases) {
        // Both keep counting over the cases, so each case starts from nothing.
        events.clear();
        server->asked.clear();
        Show({{"Ceren", 585, 12, 60}, {"Ada", 60}});
        Run(0.6);
        ClickAt({0, 940});          // a tap beside the popup doesn't close it
        // A video closed early earns nothing, so the button must work again. The third press comes
        // after the watched one, when its claim is already under way.
        Click(Find("btnRewardMultiplier"));
        ads.End(AdResult::CLOSED_EARLY);
        Click(Find("btnRewardMultiplier"));
        ads.End(AdResult::WATCHED);
        Click(Find("btnRewardMultiplier"));
        ASSERT_TRUE(RunUntil([this] { return server->asked["claim_multiplier_reward"] == 1; }));
        if (c.answer == CLOSED_BEFORE) {
            Click(Find("btnClaimRewards"));
            Run(0.5);
        }
        // A refusal carries the name of the request, a success has a name of its own.
        if (c.answer == REFUSED)
            ReceiveError("claim_multiplier_reward", "nothing_to_multiply");
        else
            Receive("claim_multiplier_rewarded", R"({"amount": 60})");
        Run(4);
        EXPECT_TRUE(Find("GameEndPopup").IsNull()) << c.answer;
        // The animation must run once, whichever of the answer and the closing comes first; the
        // next check reads its first event.
        ASSERT_EQ(CountOf(App::ANIMATE_HEADER_WITH_ANIM_EVENT), 1) << c.answer;
        EXPECT_EQ(Heard(App::ANIMATE_HEADER_WITH_ANIM_EVENT).value(0).value<DeltaCurrencyData>().deltaCoin, c.played) << c.answer;
        EXPECT_EQ(app->GetMyUser().coinCount, c.owned) << c.answer;
        Run(5);
        EXPECT_EQ(Label(View(panel).Find("mMainHeaderLayout").Find("txtCoinCount")).Text(), Extension::GetCurrencyFormattedValue(c.owned)) << c.answer;
    }
}

TEST_F(GameEnd, TheBackKeyClosesTheRewardWhileItsBarFills)
{
    Show({{"Ceren", 585, 12, 60}, {"Ada", 60}});
    // Waits until the bar has begun to fill, so that the key arrives in the middle of the
    // animation.
    ASSERT_TRUE(RunUntil([] { return Slider(Find("scoreSlider")).Value() > 0; }));
    PressBackKey();
    Run(0.5);
    EXPECT_TRUE(Find("GameEndPopup").IsNull());
}

TEST_F(GameEnd, GainsWhosePopupGaveWayToASearchAreSeenWhenItIsRefused)
{
    // The hint at the play button, checked at the end, belongs to the first match.
    app->GetMyUser().totalMatchCount = 1;
    ReminderManager::Instance()->HoldNextReminder();        // as if another popup were shown
    Show({{"Ceren", 585, 12, 60}, {"Ada", 60}});
    Run(0.3);
    const Label coins(View(panel).Find("mMainHeaderLayout").Find("txtCoinCount"));
    // The popup of the gains is held back, so the header still shows the coins from before the
    // match, though the player owns 1060.
    EXPECT_EQ(coins.Text(), Extension::GetCurrencyFormattedValue(1000));
    Click(Find("btnGoNewGame"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["find_match"] == 1; }));
    ReceiveError("find_match", "busy");
    Run(3);
    EXPECT_EQ(coins.Text(), Extension::GetCurrencyFormattedValue(1060));

    const View hint = Find("playBtnTutorialAnim");
    Click(Find("btnGoNewGame"));
    // Called directly, as no popup is open here that could report its end. While the search is
    // under way it must not bring the hint; after the refusal the same call does.
    panel->OnGameEndPopupClosed();
    EXPECT_FALSE(hint.IsActive()) << "no hint at a button that the player has just pressed";
    ReceiveError("find_match", "busy");
    panel->OnGameEndPopupClosed();
    EXPECT_TRUE(hint.IsActive());
}

TEST_F(GameEnd, TheFirstMatchLeadsToTheRewardThenToARivalThenOn)
{
    // SetUp and the hints themselves mark the tutorials as shown, so they are set back for each
    // match to count as the first.
    const auto play = [this] {
        PreferenceHelper::SetBool(PreferenceKey::GAME_END_ADD_FRIEND_TUTORIAL_SHOWN, false);
        PreferenceHelper::SetBool(PreferenceKey::GAME_END_NEW_MATCH_TUTORIAL_SHOWN, false);
        app->GetMyUser().totalMatchCount = 1;
        Show({{"Ceren", 585, 12, 60}, {"Ada", 640}, {"Kaan", 430}});
    };
    const auto isHinting = [] { return Find("TutorialPanel").IsDrawn(); };
    for (const QString country : {"TR", "US"}) {
        SetLanguage(country);
        play();
        Run(5.5);
        EXPECT_TRUE(isHinting());
        Picture("results_hint_claim_" + country);
        // Closes the reward, after which the hint at a rival's duel button is due.
        PressBackKey();
        // The second round puts the popup of a new level in between, and the hint has to wait
        // until that is closed.
        if (country == "US") {
            ReminderManager::Instance()->LevelUp({});
            ReminderManager::Instance()->CheckGameEndReminders();
            Run(4.5);
            EXPECT_FALSE(isHinting()) << "no hint over the popup of the new level";
            Click(Find("btnCollectRewards"));
        }
        Run(5);
        EXPECT_TRUE(isHinting());
        EXPECT_FALSE(Find("playBtnTutorialAnim").IsActive());
        Picture("results_hint_duel_" + country);
        // Row 0 is Ada with 640 points, as the player has 585. Challenging her ends this hint and
        // brings the one at the play button.
        Click(Row(0).Find("btnSendDuel"));
        ASSERT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
        // The second round waits for a count of exactly 1 again.
        server->asked.clear();
        Run(1.5);
        EXPECT_FALSE(isHinting());
        EXPECT_TRUE(Find("playBtnTutorialAnim").IsActive());
        EXPECT_FALSE(ReminderManager::Instance()->IsShowingReminder());
    }
    play();
    Run(1);
    PressBackKey();
    Run(1);
    // Pressed after the reward is closed and before the hint at a rival has appeared.
    Click(Find("btnGoNewGame"));
    Run(4);
    EXPECT_FALSE(isHinting()) << "no hint while the player leaves for the next match";
}

TEST_F(GameEnd, WhoWinsNothingSeesHisTrophiesFall)
{
    // The record says 494 already, and the header falls to it from 500. Without any gain there is
    // no popup to wait for.
    Show({{"Ceren", 10, -6}, {"Ada", 30}, {"Kaan", 50}, {"Can", 40}});
    const Label trophies(View(panel).Find("mMainHeaderLayout").Find("txtTrophyValue"));
    EXPECT_EQ(trophies.Text(), "500");
    Run(3);
    EXPECT_EQ(trophies.Text(), "494");
    EXPECT_TRUE(Find("GameEndPopup").IsNull());
}

TEST_F(GameEnd, Looks)
{
    ads.isReady = true;
    const QList<Result> players{{"Ceren Yıldız", 585, 24, 60}, {"Hannah Price", 640}, {"Oğuzhan Büyükçelebioğlu", 430}, {"Theo Marsh", 315}, {"Ada", 200}};
    PictureInBothLanguages("results", [&] { Show(players); });
    PictureInBothLanguages("results_reward", [&] {
        BaseLayout::SendEvent(BaseSceneController::SCENE_STARTED_EVENT);        // so that the popup of the rewards also opens in the second language
        Show(players);
        Run(5);
    });
    PictureInBothLanguages("results_friendly", [&] { Show(players, true); });
    PictureInBothLanguages("results_10", [&] {
        // The player has the lowest of the ten scores, so his row comes last.
        Show({{"Ceren", 20, -6}, {"Hannah Price", 640}, {"Mert", 430}, {"Theo Marsh", 315}, {"Ada", 200}, {"Can", 190}, {"Efe", 180}, {"Şule", 170}, {"Işıl", 160}, {"Deniz", 150}});
        ScrollView(View(panel).Find("rtContent")).SetNormalizedPosition(0);
        Run(1);
    });
}

TEST_F(GameEnd, AColumnTellsWhatAPlayerHasWonOrOwes)
{
    auto* column = BaseLayout::FromTemplate<GameEndPanelPlayerLayout>("Prefabs/Items/GameEndPanelPlayerLayout", BaseLayout::GetSafeArea());
    Player player;
    player.nickname = "Ceren";
    // The same column is filled twice, so the second call also has to hide what the first one
    // showed.
    const auto fill = [&](bool isFriendly) { column->SetData(player, 40, -6, 1, 2, isFriendly, AppContent::GetFriendlyBetSprites().first()); };
    fill(false);
    Run(0.2);
    EXPECT_EQ(TextOf("txtPlusCoin"), "+40");
    EXPECT_EQ(TextOf("txtPlusTrophy"), "-6");
    EXPECT_FALSE(Find("txtDeltaBet").IsActive());
    // The turn is read before the pause. If the arm went on waving, it would differ a tenth of a
    // second later.
    const double turn = Find("mArm").Rotation();
    EXPECT_LT(turn, 0) << "the arm waves";
    column->PauseAnimations();
    Run(0.1);
    EXPECT_EQ(Find("mArm").Rotation(), turn);
    Picture("result_column");
    fill(true);
    EXPECT_EQ(TextOf("txtDeltaBet"), "+2");
    EXPECT_FALSE(Find("txtPlusCoin").IsActive());
}
