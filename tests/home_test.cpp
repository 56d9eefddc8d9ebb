/*
 * Checks the home page: its mode cards, hints, side buttons, trophy bar and the animations that
 * count in what a match has brought. Home silences the server and fills the app's user, trophy
 * road and question of the day with fixed values, so a test changes a value, then opens the page
 * or calls TellMyUser to have it drawn again. HomeOnline lets the server answer again and follows
 * the way from Play to the search, with the energy it costs. There the client's record and the
 * server's account have to agree at the start, since the client reads the account again. Times are
 * part of many checks, as the animations run one after another.
 */
#include "engagement/ReminderManager.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainPageController.h"
#include "mainscene/PageViewLayout.h"
#include "match/CategorySelectionPopup.h"
#include "platform/ReviewService.h"
#include <QQuickWindow>

class Home : public SignedInGame
{
protected:
    // The base class signs in with a server that answers; only then is the server silenced, so
    // that it can't overwrite the values set below.
    void SetUp() override
    {
        SignedInGame::SetUp();
        ReminderManager::Instance()->popups.offer = {};         // no offer opens over the page
        server->levers.silent = true;
        TrophyRoadData road;
        for (int id = 1; id <= 4; ++id) {
            TrophyRoadItemData step;
            step.id = id;
            // The four steps lie at 600, 1600, 2600 and 3600 trophies. Many expected texts in this
            // file rest on these numbers.
            step.trophy = 1000 * id - 400;
            step.content_type = VXContentType::GEM;
            step.amount = 50;
            road.trophy_road.append(step);
        }
        app->SetTrophyRoadData(road);

        User& me = app->GetMyUser();
        me.nickname = "Ceren Yıldız";
        // Between the second step at 1600 and the third at 2600. Together with trophyRoadId 2,
        // which says that two steps are claimed, the bar shows 2480 / 2600.
        me.trophyCount = me.bestTrophyCount = 2480;
        me.trophyRoadId = 2;
        me.level = {14, 0, 60, 40};
        me.gemCount = 345;
        me.coinCount = 1240;
        me.energyCount = 18;
        me.totalMatchCount = 1;
        me.lastEnergyAt = app->GetServerTime() - 348;
        me.dailyBonusData.can_claim = true;
        me.watch_earn.available = true;
        // The first chest is full at 200, so its bar shows 45 / 200.
        me.daily_chest.total_score = 45;
        QodData question;
        question.is_available = true;
        question.question_count = 1;
        app->SetQodData(question);
    }

    // A league with the player as its only entry. His gain of 30 trophies gives the page a league
    // animation to show after the other gains.
    static LeaderboardData MakeLeague()
    {
        TopListUser me;
        me.uid = "me";
        me.rank = 3;
        me.delta_trophy = 30;
        me.profile = Friend();
        me.profile->uid = "me";
        LeaderboardData leaderboard;
        leaderboard.leagueData.active = true;
        leaderboard.leagueData.data = {me};
        return leaderboard;
    }
    static void Open() { StartScene(Scenes::MAIN); }
    // Looks only inside the main page, so views of other pages, popups and the toolbar are not
    // found with it.
    static View Find(const char* name) { return PageViewLayout::Instance()->GetPage(MainPageMenuType::MAIN).Find(name); }
    // For names that occur several times, such as the two mode buttons. An index out of range
    // gives a null view, because value() returns a null pointer there.
    static View Find(const char* name, int index) { return View(PageViewLayout::Instance()->findChildren<QQuickItem*>(name).value(index)); }
    static View Toolbar() { return View(PageViewLayout::Instance()).Find("BottomToolbarContainer"); }
    // Counts the active children only, as buttons without a use stay in the column but are
    // switched off.
    static int CountShown(const char* column)
    {
        const QList<View> buttons = Find(column).Children();
        return int(std::count_if(buttons.cbegin(), buttons.cend(), [](const View& button) { return button.IsActive(); }));
    }
    // Replaces the quoted word "battle" in the raw parameters. Once it has become "zindle" nothing
    // is left to replace, so within one test a later call can't lead back to battle.
    void SetHomeMode(const char* mode)
    {
        const ParamsData& params = app->GetParamsData();
        app->SetParamsData({QString(params.params).replace("\"battle\"", QString("\"%1\"").arg(mode)), 2});
    }
};

TEST_F(Home, Look)
{
    ASSERT_TRUE(LoadBundles());
    app->GetMyUser().customization.avatar_id = 3;
    app->GetMyUser().campaigns = {{"com.vorbex.trivia.promo_weekend", app->GetServerTime() + 100'000, true}};
    app->SetLeaderboardData(MakeLeague());
    const QSize usual = Stage::Window()->size();
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        Open();
        for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860), QSize(1440, 1920)}) {
            // The widths and heights cover narrow and wide screens. Each size gets a moment to lay
            // itself out before its picture.
            Stage::Window()->resize(size);
            Run(0.1);
            Picture(QString("home_%1_%2").arg(size.width()).arg(country.toLower()));
        }
        // Back to the usual size before the taps, and so that neither the second language nor a
        // later test starts with the last size.
        Stage::Window()->resize(usual);
        Run(0.1);
        Click(Find("modeButtons", 1));
        Run(1);
        Picture("zindle_" + country.toLower());
        Click(Find("modeButtons", 0));
        Run(1);
        ScenesManager::Instance()->StartScene(Scenes::GAME);
        Run(1);
        Picture("search_" + country.toLower());
    }
}

TEST_F(Home, TheModeStaysChosen)
{
    // `card` is the card that should be open, with -1 for none: a stored mode without a card here,
    // such as "lobby", opens neither. `first` is the button on the left, which follows the home
    // mode. The cases with battle as home mode must come first, as SetHomeMode can't return to it.
    const struct { const char* stored; const char* home; int card, first; } cases[] = {
        {"", "battle", 0, 0}, {"lobby", "battle", -1, 0}, {"", "zindle", 1, 1}, {"battle", "zindle", 0, 1}};
    for (const auto& c : cases) {
        // Written before Open, since the page reads the stored choice when it is built.
        PreferenceHelper::SetString(PreferenceKey::LAST_SELECTED_GAME_MODE, c.stored);
        SetHomeMode(c.home);
        Open();
        EXPECT_EQ(Find("modeCards", 0).IsActive(), c.card == 0) << c.stored << ' ' << c.home;
        EXPECT_EQ(Find("modeCards", 1).IsActive(), c.card == 1);
        EXPECT_EQ(Find("modeButtonSelectedOutlines", 0).IsActive(), c.card == 0);
        EXPECT_EQ(Find("modeButtons", 0).WorldPosition().x() < Find("modeButtons", 1).WorldPosition().x(), c.first == 0);
    }
    Click(Find("modeButtons", 1));
    Click(Find("modeButtons", 0));       // ignored: the first tap locks both buttons for a moment
    Run(1);
    EXPECT_TRUE(Find("modeCards", 1).IsActive());
    // The card has to end its slide exactly in its place.
    EXPECT_EQ(Find("modeCards", 1).LocalPosition(), QPointF(0, 0));
    // A new page shows the same card, so the tap has also stored the choice.
    Open();
    EXPECT_TRUE(Find("modeCards", 1).IsActive());
}

TEST_F(Home, AHandPointsAtPlayWhenNothingHappens)
{
    Open();
    // The hand is due between 12 and 15 seconds without a touch, hence one check on each side.
    Run(12);
    EXPECT_FALSE(Find("anHand").IsActive());
    Run(3);
    EXPECT_TRUE(Find("anHand").IsActive());
    Picture("hand");
    // Any touch hides the hand, even one beside the buttons.
    ClickAt({0, 0});
    Run(0.1);
    EXPECT_FALSE(Find("anHand").IsActive());
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::EVENTS);
    Run(20);
    EXPECT_FALSE(Find("anHand").IsActive()) << "no hand while another page is open";
}

TEST_F(Home, ANewPlayerIsShownWhereToStart)
{
    app->GetMyUser().totalMatchCount = 0;
    Open();
    EXPECT_TRUE(Find("anHand").IsActive());
    Open();
    EXPECT_FALSE(Find("anHand").IsActive()) << "the hand comes at once only the first time";
}

// Three matches and no try of the second mode bring up the finger on its card. A tap on the mode's
// button uses the hint up, and it doesn't come back on the next page.
TEST_F(Home, TheOtherModeIsShownToThoseWhoNeverTriedIt)
{
    app->GetMyUser().totalMatchCount = 3;
    Open();
    EXPECT_TRUE(Find("modeCardTutorialFingers", 1).IsActive());
    Picture("finger");
    Click(Find("modeButtons", 1));
    EXPECT_FALSE(Find("modeCardTutorialFingers", 1).IsActive());
    EXPECT_TRUE(Find("anHand").IsActive()) << "the next hint is to press Play";
    Open();
    EXPECT_FALSE(Find("modeCardTutorialFingers", 0).IsActive());
}

TEST_F(Home, TheTrophyBarRunsFromStepToStep)
{
    // The second number of the text is the step after the last claimed one: with 2 claimed that is
    // step 3 at 2600. The fill is not simply the quotient of both numbers, as 2100 of 2600 gives
    // 0.75 and not 0.81, and it stops at 1 for 3700 of 3600. With all 4 steps claimed there is
    // nothing left to claim, so the button stays hidden.
    const struct { int best, claimed; const char* text; double fill; bool isClaimable; } cases[] = {
        {300, 0, "300 / 600", 0.5, false}, {600, 0, "600 / 600", 1, true}, {2100, 2, "2100 / 2600", 0.75, false}, {3600, 3, "3600 / 3600", 1, true},
        {3700, 3, "3700 / 3600", 1, true}, {3600, 4, "YAKINDA", 1, false}};
    Open();
    for (const auto& c : cases) {
        app->GetMyUser().bestTrophyCount = c.best;
        app->GetMyUser().trophyRoadId = c.claimed;
        // Redraws the open page from the changed record, without building it anew.
        app->TellMyUser();
        EXPECT_EQ(Label(Find("txtTrophyBar")).Text(), c.text);
        EXPECT_DOUBLE_EQ(Slider(Find("rtTrophyBar")).Value(), c.fill) << c.text;
        EXPECT_EQ(Find("btnClaimTrophyRoadReward").IsActive(), c.isClaimable) << c.text;
    }
    app->SetTrophyRoadData({});
    app->TellMyUser();
    EXPECT_EQ(Slider(Find("rtTrophyBar")).Value(), 0) << "without a trophy road the bar is empty";
}

TEST_F(Home, GainsAreCountedInOnceAndThenTheToolbarWorksAgain)
{
    // The gain is already part of the record: the page takes it off first, 2480 - 30 = 2450, and
    // then counts up to the record.
    app->SetDeltaCurrencyData({.deltaTrophy = 30, .deltaBestTrophy = 30});
    app->AddToDeltaScore(45);
    Open();
    EXPECT_EQ(Label(Find("txtTrophyBar")).Text(), "2450 / 2600") << "the gain is still to be counted in";
    // The toolbar is locked while gains are counted, and unlocked only after the last of them.
    EXPECT_FALSE(Toolbar().Item()->isEnabled());
    EXPECT_EQ(Find("rtAnimPanel").Children().size(), 15);
    Run(0.4);
    EXPECT_TRUE(ReminderManager::Instance()->IsShowingReminder()) << "no popup may open while the icons fly";
    Picture("gains");
    PageViewLayout::Instance()->SendEvent(PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT, MainPageMenuType::MAIN);    // as after a small drag that slides back
    EXPECT_EQ(Find("rtAnimPanel").Children().size(), 15) << "the icons set off only once";
    // The flying icons are children of this panel and are removed when they land, so an empty
    // panel means that the trophies have arrived.
    ASSERT_TRUE(RunUntil([] { return Find("rtAnimPanel").Children().isEmpty(); }));
    // Still locked, because the daily score is counted in after the trophies.
    EXPECT_FALSE(Toolbar().Item()->isEnabled());
    Run(1.7);
    EXPECT_EQ(Label(Find("txtTrophyBar")).Text(), "2480 / 2600");
    Picture("gains_score");
    Run(2);
    EXPECT_TRUE(Toolbar().Item()->isEnabled());
    EXPECT_FALSE(ReminderManager::Instance()->IsShowingReminder());
    // Once shown, the gains are cleared, or the next page would count them in again.
    EXPECT_EQ(app->GetDeltaScore(), 0);
    EXPECT_TRUE(app->GetDeltaCurrencyData().IsEmpty());
    EXPECT_EQ(Label(Find("txtBar")).Text(), "45 / 200");
}

TEST_F(Home, GainsThatTheSwipedAwayPageHasNotCountedPlayOnReturn)
{
    const auto goTo = [](MainPageMenuType page) {
        PageViewLayout::Instance()->SetMenuType(page);
        Run(0.1);
    };
    const auto icons = [] { return Find("rtAnimPanel").Children(); };
    // The page opens on another tab, so the home page exists but is out of sight and must not
    // start its animations.
    PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::SOCIAL;
    // All steps are claimed and the last one, at 3600, is passed. This brings the player to the
    // end of the road, which the bar has to show at the end.
    app->GetMyUser().trophyCount = app->GetMyUser().bestTrophyCount = 3601;
    app->GetMyUser().trophyRoadId = 4;
    app->SetDeltaCurrencyData({.deltaTrophy = 30, .deltaBestTrophy = 30});
    app->AddToDeltaScore(45);
    app->SetLeaderboardData(MakeLeague());
    Open();
    EXPECT_TRUE(icons().isEmpty());
    goTo(MainPageMenuType::MAIN);
    // Long enough for the icons to set off, too short for them to land. Leaving now removes them,
    // unlocks the toolbar and keeps the gain of 30 for the next visit.
    Run(1.5);
    goTo(MainPageMenuType::SOCIAL);
    EXPECT_TRUE(icons().isEmpty());
    EXPECT_TRUE(Toolbar().Item()->isEnabled());
    EXPECT_EQ(app->GetDeltaCurrencyData().deltaTrophy, 30);

    goTo(MainPageMenuType::MAIN);
    ASSERT_EQ(icons().size(), 15);
    const View first = icons().first();
    QPointF landed;
    // Notes the icon's position in each frame until the icon is destroyed, so `landed` holds the
    // last one. The check of `first` keeps a view that has gone from being asked for its place.
    ASSERT_TRUE(RunUntil([&] {
        if (first)
            landed = first.WorldPosition();
        return first.IsNull();
    }));
    const QPointF trophy = Find("imgTrophyRoadTrophy").WorldPosition();
    EXPECT_NEAR(landed.x(), trophy.x(), 1) << "the icons land on the trophy, though the page still slid in when they set off";
    EXPECT_NEAR(landed.y(), trophy.y(), 1);
    ASSERT_TRUE(RunUntil([&] { return icons().isEmpty(); }));
    // The trophies are done and the score animation is running, so leaving now interrupts the
    // second stage and not the first.
    Run(1);
    const auto score = [] { return BaseLayout::GetSafeArea().Find("TextAnimation"); };
    EXPECT_FALSE(score().IsNull());
    goTo(MainPageMenuType::SOCIAL);
    EXPECT_TRUE(score().IsNull());
    // The score is cleared only when its own animation is over, so all 45 points remain to be
    // shown.
    EXPECT_EQ(app->GetDeltaScore(), 45);
    EXPECT_EQ(Label(Find("txtBar")).Text(), "0 / 200") << "the chest's bar is back at the old score";

    goTo(MainPageMenuType::MAIN);
    EXPECT_TRUE(icons().isEmpty()) << "the trophies were counted in before";
    EXPECT_FALSE(score().IsNull());
    Run(4);
    EXPECT_EQ(Label(Find("txtBar")).Text(), "45 / 200");
    EXPECT_EQ(Label(Find("txtTrophyBar")).Text(), "YAKINDA") << "at the end of the road the bar says 'soon'";
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("LeagueAnimPanel")) << "the league comes last";
    Run(6);
    EXPECT_TRUE(Toolbar().Item()->isEnabled());

    // New gains are needed here, since those above have been counted in and cleared.
    app->SetDeltaCurrencyData({.deltaTrophy = 30, .deltaBestTrophy = 30});
    app->DeleteAllData();
    EXPECT_TRUE(app->GetDeltaCurrencyData().IsEmpty()) << "the gains belonged to another player";
}

TEST_F(Home, ASeasonsResultHidesNoGains)
{
    app->GetMyUser().last_league_reward = LeagueReward{.rank = 2, .type = CurrencyType::COIN, .amount = 100};
    app->SetDeltaCurrencyData({.deltaTrophy = 30, .deltaBestTrophy = 30});
    Open();
    // The popup with the season's result lies over the page, so the icons wait. Closing it with
    // its button sets them off.
    Run(1);
    EXPECT_TRUE(Find("rtAnimPanel").Children().isEmpty());
    Click(BaseLayout::GetSafeArea().Find("LeaguePromotionPopup/btnClaimRewards"));
    Run(0.1);
    EXPECT_EQ(Find("rtAnimPanel").Children().size(), 15);
}

TEST_F(Home, TheRequestForARatingWaitsUntilTheGainsAreSeen)
{
    // Stands in for the platform's review service as long as it lives. The destructor takes it out
    // again, also when an ASSERT leaves the test early. It answers with a ticket at once, so the
    // popup never waits for a store.
    struct Store : ReviewService
    {
        Store() { sReplacement = this; }
        ~Store() override { sReplacement = nullptr; }
        void RequestTicket(std::function<void(const QString&)> onAnswer) override { onAnswer("ticket"); }
        void Launch(const QString&) override {}
    } store;
    const auto find = [](const char* cover) { return BaseLayout::GetSafeArea().Find(cover); };
    User& me = app->GetMyUser();
    // The number of matches and the count below make the request for a rating due; everything
    // after that is about what may come before it.
    me.totalMatchCount = 20;
    me.trophyCount = me.bestTrophyCount = 3601;
    me.trophyRoadId = 4;
    app->SetLeaderboardData(MakeLeague());
    app->CountMatch();
    // The gain of 12 trophies comes through the message this time, the way a real match delivers
    // it.
    Receive("game_over", R"({"players": [{"uid": "me", "delta_trophy": 12}]})");
    // emplace() creates the optional reward in place, and its presence is what makes the season's
    // result open first.
    me.last_league_reward.emplace().rank = 2;
    Open();
    Run(1);
    ASSERT_TRUE(find("LeaguePromotionPopup")) << "the season's result comes first";
    EXPECT_TRUE(Find("rtAnimPanel").Children().isEmpty());
    PressBackKey();
    ASSERT_TRUE(RunUntil([] { return !Find("rtAnimPanel").Children().isEmpty(); }));
    // Leaves while the icons fly, so the trophies and the league are still to be seen. The rating
    // must not use the pause.
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::MARKET);
    Run(5);
    EXPECT_TRUE(find("RateUsPopup").IsNull()) << "the question waits for the gains that are still to be seen";
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::MAIN);
    // Ends with whichever of the two comes first, and the next line says that it must have been
    // the league.
    ASSERT_TRUE(RunUntil([&] { return !find("LeagueAnimPanel").IsNull() || !find("RateUsPopup").IsNull(); }));
    EXPECT_TRUE(find("RateUsPopup").IsNull());
    ASSERT_TRUE(RunUntil([&] { return !find("RateUsPopup").IsNull(); }));
    EXPECT_TRUE(find("LeagueAnimPanel").IsNull());
}

TEST_F(Home, SideButtonsShowWhatThereIsAndStayEven)
{
    Open();
    EXPECT_EQ(CountShown("leftButtons"), 3);
    EXPECT_EQ(CountShown("rightButtons"), 3);
    EXPECT_FALSE(Find("timeContainer").IsActive());
    User& me = app->GetMyUser();
    // 11,550 seconds are 3 hours, 12 minutes and 30 seconds.
    me.watch_earn.available_at = app->GetServerTime() + 11'550;
    // Renames the key in the raw parameters, so the page finds no prizes for the wheel.
    app->SetParamsData({QString(app->GetParamsData().params).replace("wheel_params", "no_wheel_params"), 2});
    app->TellMyUser();
    Picture("home_video_waits");
    EXPECT_TRUE(Find("timeContainer").IsActive()) << "the button shows the time until the next video";
    EXPECT_FALSE(Find("wheelLayout").IsActive()) << "without prizes there is no wheel";
    LoadCatalogues("TR");
    me.dailyBonusData.can_claim = false;
    me.spin_rewarded_count = 3;
    me.coinCount = 2000;
    // Three shares are the limit, after which the share button goes.
    me.shareRewardClaimCnt = 3;
    app->GetQodData().is_available = false;
    // One call has to switch off all these buttons on the open page.
    app->TellMyUser();
    EXPECT_EQ(CountShown("leftButtons"), 1) << "only the chest is left";
    EXPECT_EQ(CountShown("rightButtons"), 1) << "only the league is left";
}

TEST_F(Home, SideButtonsKeepTheirNamesOnTheLowestScreen)
{
    ASSERT_TRUE(LoadBundles());
    app->GetMyUser().campaigns = {{"com.vorbex.trivia.promo_weekend", app->GetServerTime() + 100'000, true}};
    ChangeScreen({1115, 1860}, {0, 70, 0, 40});
    Open();
    Picture("home_lowest");
    const QList<View> buttons = Find("leftButtons").Children();
    ASSERT_EQ(buttons.size(), 4);
    // World y grows upwards, while QRectF calls the smaller y top() and the larger one bottom().
    // So the lower edge of a button is its top(), and it must not lie below the upper edge of the
    // next button.
    for (int i = 1; i < 4; ++i)
        EXPECT_GE(buttons[i - 1].WorldRect().top(), buttons[i].WorldRect().bottom());
    EXPECT_GE(buttons[3].WorldRect().top(), Find("modeButtons", 0).WorldRect().bottom());
}

TEST_F(Home, AnOfferTellsItsTwoLargestUnits)
{
    ASSERT_TRUE(LoadBundles());
    // 90,090 seconds are 1 day, 1 hour, 1 minute and 30 seconds, of which only day and hour are
    // shown; 150 seconds show 2 minutes and no seconds. The spare 30 seconds in each case keep the
    // text the same while the page opens.
    const struct { int seconds; const char* text; } cases[] = {{90'090, "1 g 1 sa"}, {11'550, "3 sa 12 dk"}, {150, "2 dk"}};
    for (const auto& c : cases) {
        app->GetMyUser().campaigns = {{"com.vorbex.trivia.promo_weekend", app->GetServerTime() + c.seconds, true}};
        Open();
        EXPECT_EQ(Label(Find("rightButtons").Find("txtTimer")).Text(), c.text);
    }
}

TEST_F(Home, TheLongestWaitFitsItsPlate)
{
    const double next = app->GetServerTime() + 20 * 3600 + 44 * 60 + 30;       // no other time is as wide
    User& me = app->GetMyUser();
    // The three waits come from different fields: the next video has a time of its own, the chest
    // waits because as many are claimed as there are scores, and the question because the only one
    // has been played.
    me.watch_earn.available_at = next;
    me.daily_chest.claims = int(app->GetParams().DailyChestScores().size());
    app->GetQodData().played_count = 1;
    app->GetQodData().next_qod = next;
    Open();
    for (const View& time : {Find("mWatchAndEarnLayout").Find("txtRemainingTime"), Find("qodLayout").Find("txtTimer")}) {
        EXPECT_EQ(Label(time).Text(), "20 sa 44 dk");
        // QML sets this property when a text has been cut to fit, which the text itself wouldn't
        // tell.
        EXPECT_FALSE(time.Item()->property("truncated").toBool());
    }
    Picture("home_waiting");
}

TEST_F(Home, OneOfferFollowsAnotherWhileThePageStands)
{
    ASSERT_TRUE(LoadBundles());
    // The ends lie at 100,000 and 200,000 seconds from now, on both sides of the jump of 150,000
    // made below.
    const UserCampaign weekend{"com.vorbex.trivia.promo_weekend", app->GetServerTime() + 100'000, true},
        space{"com.vorbex.trivia.special_day_space", app->GetServerTime() + 200'000, true};
    app->GetMyUser().campaigns = {weekend};
    Open();
    const auto isShown = [](const UserCampaign& offer) { return Find((offer.product_id + "_OfferButton").toUtf8()).IsActive(); };
    EXPECT_TRUE(isShown(weekend));
    const int withOne = CountShown("leftButtons") + CountShown("rightButtons");

    // The capture computes the later time once, so the clock stands still there: the first offer
    // is over and the second has 50,000 seconds left.
    Clock::SetSource([later = double(Clock::Utc().toSecsSinceEpoch()) + 150'000] { return later; });
    app->TellMyUser();          // the record changes for another reason; the new offers are not known yet
    EXPECT_FALSE(isShown(weekend));
    app->GetMyUser().campaigns = {weekend, space};
    // The second round checks that a further change of the record neither adds another button nor
    // brings the old one back.
    for (int i = 0; i < 2; ++i) {
        app->TellMyUser();
        EXPECT_FALSE(isShown(weekend));
        EXPECT_TRUE(isShown(space));
        EXPECT_EQ(CountShown("leftButtons") + CountShown("rightButtons"), withOne);
    }
    // Gives the real time back. The clock is shared, so later tests would otherwise live in the
    // future.
    Clock::SetSource({});
}

TEST_F(Home, TheNumberOfPlayersFollowsTheHour)
{
    // A range holds its first and last hour, a number and a spread in percent: 800 with 10 gives
    // 720 to 880. If several ranges hold the hour the later one counts, since 500 would be too
    // low. Hour 24 doesn't occur, so the 5 must not show. Without ranges the number lies between
    // 950 and 1100, and 0 stays 0 with any spread.
    const struct { QVariantList ranges; int least, most; } cases[] = {
        {{}, 950, 1100}, {{QVariantList{0, 23, 500, 0}, QVariantList{0, 23, 800, 10}, QVariantList{24, 24, 5, 0}}, 720, 880}, {QVariantList{QVariant(QVariantList{0, 23, 0, 50})}, 0, 0}};
    for (const auto& c : cases) {
        const View count(Stage::Instantiate("Prefabs/Items/OnlinePlayerCount", Stage::SceneLayer()));
        count.Item()->setProperty("playerCountRangeByHours", c.ranges);
        Run(0.3);
        for (int i = 0; i < 20; ++i) {
            const QString text = Label(count.Find("playerCountText")).Text();
            // Turns the shown text back into a number: "1,1K" becomes 1.1 and then 1100, while a
            // text without K is read as it stands.
            const double shown = text.endsWith('K') ? text.chopped(1).replace(',', '.').toDouble() * 1000 : text.toDouble();
            EXPECT_TRUE(!text.isEmpty() && shown >= c.least && shown <= c.most) << shown;
            Run(4);
        }
    }
    Open();
    EXPECT_TRUE(RunUntil([] { return Find("modeCards", 0).Find("playerCountText").IsDrawn(); }));
}

TEST_F(Home, TheMenuOpensOverThePage)
{
    Open();
    for (const auto& [choice, page] : {std::pair("btnSettings", "SettingsPanel"), std::pair("btnAchievements", "AchievementsPanel")}) {
        Click(Find("btnOpenOptions"));
        Run(0.5);
        Picture("menu");
        Click(View(Stage::SceneLayer()).Find(choice));
        Run(0.6);
        Picture(QString("menu_") + page);
        EXPECT_FALSE(BaseLayout::GetSafeArea().Find(page).IsNull());
        PressBackKey();
        Run(1);
        EXPECT_TRUE(BaseLayout::GetSafeArea().Find(page).IsNull());
    }
    // With fingers, the back gesture begins as a touch that the system takes away before it sends
    // the back key. The touch and the key together may close only the menu.
    UseFingers(true);
    Click(Find("btnOpenOptions"));
    Run(0.5);
    Press({0, -600});
    Run(0.1);
    TakeTouchAway();
    PressBackKey();
    Run(0.6);
    EXPECT_TRUE(Find("btnSettings").IsNull());
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("AlertPopup").IsNull()) << "the back gesture has closed the menu, so it must not ask about leaving the game";
}

// The home page with a server that answers.
class HomeOnline : public Home
{
protected:
    // Home::SetUp has silenced the server, so it is switched on only afterwards. The account gets
    // the same number of matches and the same energy as the client's user, or the next reading of
    // the record would change what the tests expect.
    void SetUp() override
    {
        Home::SetUp();
        server->levers.silent = false;
        server->levers.searchTime = 60;         // even on a slow machine no match begins before the test cancels the search
        account.profile.update({{"total_match", 1}, {"energy", 18}, {"last_energy_at", server->Now()}});
        Open();
    }
    // Waits for the scene to become active, as a search goes through the server and the change
    // takes a while.
    static bool IsIn(Scenes scene)
    {
        return RunUntil([scene] { return ScenesManager::Instance()->GetActiveScene() == scene; });
    }
    // Finds what Find can't: popups and the views of the game scene, which lie outside the home
    // page.
    static View InScene(const char* name) { return View(Stage::SceneLayer()).Find(name); }
};

TEST_F(HomeOnline, PlayLeadsToTheSearchAndBack)
{
    const QPointF play = Find("btnStart").WorldPosition();
    for (const char* why : {"the first time", "the server has forgotten the first search"}) {
        // The position was taken before the loop, and the same point is tapped twice: first for
        // the page, then for the sheet.
        ClickAt(play);
        Run(0.6);
        ClickAt(play);          // the button of the sheet that has opened lies at the same place
        Run(0.3);
        Picture("play");
        ASSERT_TRUE(IsIn(Scenes::GAME)) << why;
        Run(0.1);
        Click(InScene("btnCancel"));
        ASSERT_TRUE(IsIn(Scenes::MAIN));
        Run(1.5);
    }
    EXPECT_EQ(app->GetMyUser().energyCount, 18) << "a cancelled search costs nothing";
}

TEST_F(HomeOnline, TheVeryFirstMatchIsFree)
{
    // Client and server must both see a player without matches and without energy; if only one
    // did, either the sheet or the server would refuse.
    account.profile["total_match"] = app->GetMyUser().totalMatchCount = 0;
    account.profile["energy"] = app->GetMyUser().energyCount = 0;
    Open();
    Click(Find("btnStart"));
    Run(0.6);
    Click(InScene("CategorySelectionPopup").Find("btnPlay"));
    Run(0.1);
    EXPECT_FALSE(InScene("SmallCurrencyAnimation")) << "no energy icon flies for a free match";
    EXPECT_FALSE(InScene("EnergyRefillPopup"));
    EXPECT_TRUE(IsIn(Scenes::GAME));
}

TEST_F(HomeOnline, TheTrophyBarNeverFallsBack)
{
    // The bar follows the best number and not the present one, so it starts at 2480. The gain
    // leads to 2440 + 60 = 2500, which is 20 above the old best, and only these 20 are counted in.
    app->GetMyUser().trophyCount = 2440;        // 40 below the player's best
    account.profile.update({{"trophy", 2500}, {"best_trophy", 2500}, {"trophy_road_id", 2}});
    Receive("game_over", R"({"players": [{"uid": "me", "delta_trophy": 60}]})");
    Open();
    EXPECT_EQ(Label(Find("txtTrophyBar")).Text(), "2480 / 2600");
    EXPECT_TRUE(RunUntil([] { return Label(Find("txtTrophyBar")).Text() == "2500 / 2600"; }));
}

TEST_F(HomeOnline, TheFirstMatchLeadsIntoALeague)
{
    account.profile["total_match"] = 1;
    // Far more than anyone else can have, so the rank read from the server has to be 1.
    account.profile["season_trophies"] = 9999;
    app->SetLeaderboardData({});                // as read before the first match
    Open();
    ASSERT_TRUE(RunUntil([] { return Label(Find("txtLeagueRank")).Text() == "1."; }));
}

TEST_F(HomeOnline, WithoutEnergyNobodyPlays)
{
    app->GetMyUser().energyCount = 5;       // exactly the price of a match is not enough
    Click(Find("btnStart"));
    Run(0.6);
    const View sheet = InScene("CategorySelectionPopup");
    Click(sheet.Find("btnPlay"));
    Run(0.2);
    EXPECT_FALSE(InScene("EnergyRefillPopup").IsNull());
    // The sheet itself has refused, without asking the server.
    EXPECT_EQ(server->asked["find_match"], 0);
    Run(0.5);
    PressBackKey();
    Run(1);

    app->GetMyUser().energyCount = 18;
    // Now the two sides differ: the client believes in 18 and sends the search, the server knows
    // of 2 and refuses.
    account.profile["energy"] = 2;
    // Set to the present, so that no energy has grown back that would change the 2.
    account.profile["last_energy_at"] = app->GetServerTime();
    Click(sheet.Find("btnPlay"));
    ASSERT_TRUE(RunUntil([this] { return app->GetMyUser().energyCount == 2; })) << "the refusal tells how much energy there really is";
    EXPECT_FALSE(InScene("EnergyRefillPopup").IsNull());
    EXPECT_EQ(ScenesManager::Instance()->GetActiveScene(), Scenes::MAIN);
}

TEST_F(HomeOnline, PlayWorksOnceUntilTheServerRefuses)
{
    Click(Find("btnStart"));
    Run(0.6);
    const View sheet = InScene("CategorySelectionPopup");
    const View energy = Find("txtEnergyCount");
    server->levers.silent = true;
    // Three taps, one request: the button is locked until the search has been answered or given
    // up.
    for (int i = 0; i < 3; ++i) {
        Click(sheet.Find("btnPlay"));
        Run(1);
    }
    EXPECT_TRUE(RunUntil([this] { return server->asked["find_match"] == 1; }));
    // The price of 5 is taken off the display at once, 18 - 5 = 13, before the server has said
    // anything.
    EXPECT_TRUE(Label(energy).Text().startsWith("13"));
    Run(10);
    EXPECT_TRUE(Label(energy).Text().startsWith("18")) << "without an answer the energy comes back";
    Click(sheet.Find("btnPlay"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["find_match"] == 2; }));
    ReceiveError("find_match", "unknown_category");
    Run(0.1);
    EXPECT_TRUE(Label(energy).Text().startsWith("18")) << "a refused search costs nothing";
    Click(sheet.Find("btnPlay"));
    Run(0.3);
    // Closed 0.3 seconds after the tap, before the request has gone out. That is why the next
    // search below is the third and not the fourth.
    PressBackKey();
    Run(1);
    EXPECT_TRUE(InScene("CategorySelectionPopup").IsNull());
    EXPECT_TRUE(Label(energy).Text().startsWith("18")) << "closing the sheet gives the energy back";

    Click(Find("btnStart"));
    Run(0.6);
    Click(InScene("CategorySelectionPopup").Find("btnPlay"));
    // Waits until the request has reached the server; from then on the back key must not close the
    // sheet.
    EXPECT_TRUE(RunUntil([this] { return server->asked["find_match"] == 3; }));
    PressBackKey();
    Run(1);
    EXPECT_FALSE(InScene("CategorySelectionPopup").IsNull()) << "the sheet stays, as the match can't be called off any more";
    // The refusal releases the sheet, so the same key now closes it.
    ReceiveError("find_match", "unknown_category");
    PressBackKey();
    Run(1);
    EXPECT_TRUE(InScene("CategorySelectionPopup").IsNull());
}

TEST_F(HomeOnline, ANewPlayerReadsHowAMatchGoesBeforeHisFirstSearch)
{
    for (const bool isLeft : {true, false}) {
        // Makes the explanation new to the player again in the second round, too.
        PreferenceHelper::DeleteKey(PreferenceKey::TUTORIAL_POPUP_SHOWN);
        Click(Find("btnStart"));
        Run(0.6);
        const View sheet = InScene("CategorySelectionPopup");
        Click(sheet.Find("btnPlay"));
        Run(15);            // the explanation stays as long as the player reads
        const View pages = InScene("TutorialPopup");
        ASSERT_TRUE(pages.IsDrawn());
        EXPECT_EQ(server->asked["find_match"], 0);
        // In the first round the player leaves the explanation, which gives the energy back and
        // sends nothing; his next tap on Play leads to the search. In the second he reads to the
        // end.
        if (isLeft) {
            PressBackKey();
            Run(0.6);
            EXPECT_TRUE(Label(Find("txtEnergyCount")).Text().startsWith("18"));
            Run(1);
            EXPECT_EQ(server->asked["find_match"], 0);
            Click(sheet.Find("btnPlay"));
        } else {
            Click(pages.Find("btnNext"));
            Click(pages.Find("btnNext"));
            Click(sheet.Find("btnPlay"));
        }
        ASSERT_TRUE(IsIn(Scenes::GAME));
        // Takes the count and sets it back to 0 for the next round. However the explanation ended,
        // exactly one search may have been sent.
        EXPECT_EQ(std::exchange(server->asked["find_match"], 0), 1);
        Run(0.1);
        Click(InScene("btnCancel"));
        ASSERT_TRUE(IsIn(Scenes::MAIN));
        Run(1.5);
    }
}

TEST_F(HomeOnline, APlayThatIsInterruptedCostsNothing)
{
    Click(Find("btnStart"));
    Run(0.6);
    const View sheet = InScene("CategorySelectionPopup");
    Click(sheet.Find("btnPlay"));
    Run(0.3);
    // The pause comes while the energy has been taken off but the match hasn't begun.
    BaseTemplateController::SetApplicationPaused(true);
    Run(2);
    BaseTemplateController::SetApplicationPaused(false);
    ASSERT_TRUE(Arrives("login_info"));
    ASSERT_TRUE(RunUntil([] { return BaseLayout::GetSafeArea().Find("IndicatorLayout").IsNull(); })) << "the indicator goes when the player's record has been read again";
    EXPECT_TRUE(RunUntil([] { return Label(Find("txtEnergyCount")).Text().startsWith("18"); }));
    Click(sheet.Find("btnPlay"));
    EXPECT_TRUE(IsIn(Scenes::GAME)) << "the button works again";
}

TEST_F(HomeOnline, TheChosenCategoryIsPlayed)
{
    ASSERT_TRUE(LoadBundles());
    app->SetCategoryType(2);
    for (const std::string country : {"US", "TR"}) {
        LoadCatalogues(country);
        SetLanguage(QString::fromStdString(country));
        for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860), QSize(1440, 1920)}) {
            Stage::Window()->resize(size);
            Open();
            Click(Find("btnStart"));
            Run(0.8);
            Picture(QString("category_%1_%2").arg(size.width()).arg(QString::fromStdString(country).toLower()));
        }
    }
    // The buttons of the sheet opened last, in the order of the categories. So the last button
    // must lead to the last category, as checked at the end.
    const QList<View> buttons = InScene("mButtonsContainer").Children();
    Click(buttons.last());
    Run(0.5);
    Picture("category_chosen");
    Click(InScene("CategorySelectionPopup").Find("btnPlay"));
    ASSERT_TRUE(IsIn(Scenes::GAME));
    EXPECT_EQ(app->GetLastSelectedCategoryType(), app->GetCategoriesData().categories.last().id);
}

TEST_F(HomeOnline, AnotherScreensLackOfEnergyIsNotThatOfTheHomePage)
{
    const auto error = std::make_shared<BaseWebSocketData>();
    error->raw = "{}";
    // Hands the error straight to both listeners, with no server in between. The error belongs to
    // another kind of match, so neither may set the energy to 0 or open a notification.
    for (WebSocketListener* listener : {static_cast<WebSocketListener*>(app), static_cast<WebSocketListener*>(PageViewLayout::Instance()->findChild<MainPageController*>())})
        listener->OnWebSocketErrorDataReceived(error, WebSocketDataType::VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE, "not_enough_energy");
    EXPECT_GT(app->GetMyUser().energyCount, 0);
    EXPECT_TRUE(InScene("NotificationPopup").IsNull());
}

TEST_F(HomeOnline, SharingEarnsCoinsUntilTheLimit)
{
    const int coins = app->GetMyUser().coinCount;
    for (int i = 1; i <= 3; ++i) {
        Click(Find("btnShareEarn"));
        Run(0.5);
        Click(InScene("ShareAndEarnPopup").Find("btnShare"));
        Run(0.5);
        // Each share brings 50 coins, so the expected sum is 50, 100 and 150 above the start. The
        // wait makes sure that the reward is booked before the next share.
        ASSERT_TRUE(RunUntil([=, this] { return app->GetMyUser().coinCount == coins + 50 * i; }));
    }
    // The third share was the last one allowed, so the button has gone.
    EXPECT_FALSE(Find("btnShareEarn").IsActive());
}
