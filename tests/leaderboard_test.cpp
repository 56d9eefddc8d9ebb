/*
 * Tests the league and world rankings, from the rows with the titles between their zones up to the
 * page with its podium, its list and the band that holds the player's own row. Helpers make up a
 * league, give it to the app along with a world list, and turn the rows that appear into short
 * texts to compare. The data has to be set before the panel opens; drags, taps and simulated time
 * then drive the page. World heights grow upwards, so bottom() of a world rectangle is its upper
 * edge on the screen.
 */
#include "core/PoolManager.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "fixture/SignedInGame.h"
#include "progress/LeaderBoardItemLayout.h"
#include "progress/LeaderboardPanel.h"
#include "progress/LeagueList.h"
#include "ui/IndicatorLayout.h"
#include "unshown/LeaderboardMemberOfTop3Layout.h"

class Leaderboards : public SignedInGame
{
protected:
    // A league of the players p1, p2, … The player has the place `myPlace`, from 1; 0: none.
    static LeagueData MakeLeague(LeagueType type, int players, int promotion, int relegation, int myPlace = 0)
    {
        LeagueData league;
        league.active = true;
        league.league = type;
        league.promotion = promotion;
        league.relegation = relegation;
        // place counts from 0, so with myPlace 0 nobody matches and the league goes without the
        // player. Gains fall by 10 from place to place, in line with the ranks: of 12 players the
        // first has 120 and the last 10.
        for (int place = 0; place < players; ++place)
            league.data.append(MakeUser(place, place + 1 == myPlace ? "me" : "p" + QString::number(place + 1), 10 * (players - place)));
        return league;
    }
    static TopListUser MakeUser(int rank, const QString& uid, int gain)
    {
        Friend profile;
        profile.uid = profile.nickname = uid;
        profile.customization.avatar_id = 1 + rank % 8;
        profile.customization.cover_image = 1 + rank % 6;
        TopListUser user;
        user.uid = uid;
        user.rank = rank;
        user.delta_trophy = gain;
        user.trophy = 2000 + 10 * gain;
        user.profile = profile;
        return user;
    }
    // Gives the game this league and a world list of a hundred players. There the player has the place `myPlaceInWorld`, from 1; 0:
    // none.
    void SetLeaderboard(const LeagueData& league, int myPlaceInWorld = 0)
    {
        LeaderboardData data;
        data.leagueData = league;
        // Puts the end of the season 52 hours ahead, whatever time the given league had. A test
        // that needs a finished season has to change the time afterwards and hand the data to the
        // app itself.
        data.leagueData.time = Clock::GetServerTime() + 2 * 86400 + 4 * 3600;
        data.topList = MakeLeague(LeagueType::NONE, 100, 0, 0, myPlaceInWorld).data;
        app->SetLeaderboardData(data);
    }
    // The places that the visible rows of a tab show
    static QStringList Places(const View& tab)
    {
        const View area = tab.Find("srLeaderboard");
        QMap<double, QString> places;       // sorted from the top downwards
        // Titles have no txtRank and are left out. A row counts as visible when its position point
        // lies in the area, so a row that is cut off at the edge may or may not count.
        for (const View& row : tab.Find("mLeaderboardListAdapter").Children()) {
            if (const Label rank(row.Find("txtRank")); rank && area.Contains(row.WorldPosition()))
                places[-row.WorldPosition().y()] = rank.Text();
        }
        return places.values();
    }
    // The rows as a text: each place, with + for a promotion or - for a relegation, and the titles between them as ^ and v
    static QString Describe(const QList<LeaderboardRow>& rows)
    {
        QStringList words;
        for (const LeaderboardRow& row : rows) {
            // The promotion type is used as an index: 0 for no zone, 1 for relegation, 2 for
            // promotion. Another order of the enum would change the signs.
            if (const auto* user = std::get_if<TopListUser>(&row))
                words.append(QString::number(user->rank + 1) + QStringList{"", "-", "+"}[int(user->userPromotionType)]);
            else
                words.append(std::get<LeagueListPromotionTitleData>(row).isUp ? "^" : "v");
        }
        return words.join(' ');
    }
};

TEST_F(Leaderboards, TitlesStandBetweenTheZonesOfALeague)
{
    using enum LeagueType;
    // `first` is an index from 0, so 3 starts the list at place 4, behind the podium. In the first
    // case places 1 to 3 are the promoted ones, hence ^ opens the list though none of its rows has
    // a +. The student league is expected without v, the genius league without ^, and the leagues
    // of six players or fewer without titles. A relegation of 9 among 4 players simply marks the
    // one row that is left.
    const struct { LeagueType type; int players, promotion, relegation, first; const char* rows; } cases[] = {
        {PROFESSOR, 10, 3, 2, 3, "^ 4 5 6 7 8 v 9- 10-"},
        {PROFESSOR, 12, 5, 2, 0, "1+ 2+ 3+ 4+ 5+ ^ 6 7 8 9 10 v 11- 12-"},
        {STUDENT, 8, 2, 2, 3, "^ 4 5 6 7- 8-"},
        {GENIUS, 8, 2, 2, 3, "4 5 6 v 7- 8-"},
        {PROFESSOR, 6, 2, 2, 3, "4 5- 6-"},
        {PROFESSOR, 4, 0, 9, 3, "4-"},
        {PROFESSOR, 2, 1, 1, 3, ""},
        {PROFESSOR, 0, 1, 1, 0, ""}};
    for (const auto& [type, players, promotion, relegation, first, rows] : cases)
        EXPECT_EQ(Describe(LeagueList::Create(MakeLeague(type, players, promotion, relegation), first)), rows) << players << " players from place " << first;
}

TEST_F(Leaderboards, ARowOffersTheRewardOfItsPlace)
{
    const View row = PoolManager::Instance()->PullFromPool(PoolObjectType::LEADERBOARD_ITEM, BaseLayout::GetSafeArea());
    const Button box(row.Find("imgBox"));
    const auto show = [&](const LeagueData& league, int place) {
        // The same view is filled again for each place, so SetData must also undo what the former
        // player left there. The index place - 1 fits only because these leagues have no zones and
        // so no titles among their rows; std::get would throw on a title.
        Widget<LeaderBoardItemLayout>(row)->SetData(std::get<TopListUser>(LeagueList::Create(league).at(place - 1)));
        return !box.IsActive() ? "none" : box.IsInteractable() ? "box" : "empty place";
    };
    const LeagueData league = MakeLeague(LeagueType::PROFESSOR, 12, 0, 0);
    // The places stand on both sides of the two borders: within the list, 4 to 10 have a box.
    for (const auto& [place, shown] : {std::pair(3, "none"), std::pair(4, "box"), std::pair(10, "box"), std::pair(11, "none")})
        EXPECT_STREQ(show(league, place), shown) << place;
    EXPECT_STREQ(show(MakeLeague(LeagueType::NONE, 12, 0, 0), 4), "empty place") << "a league that the catalogue doesn't know";
}

TEST_F(Leaderboards, AGainOfThousandsCountsOnFromWhereItWas)
{
    const View row = PoolManager::Instance()->PullFromPool(PoolObjectType::LEADERBOARD_ITEM, BaseLayout::GetSafeArea());
    const Widget<LeaderBoardItemLayout> layout(row);
    layout->SetData(MakeUser(8, "me", 1200));
    // From rank 8 with 1200 to rank 3, which the row shows as 4, and to 1200 + 40, within one
    // second. The first look comes at half of that time, the second after its end.
    layout->AnimateDeltaTrophyAndRank(3, 40, 1);
    Run(0.5);
    const Label gain(row.Find("txtCoinsCount")), rank(row.Find("txtRank"));
    EXPECT_TRUE(gain.Text().startsWith("1.2")) << qPrintable(gain.Text());
    Run(0.6);
    EXPECT_EQ(gain.Text(), "1.240");
    EXPECT_EQ(rank.Text(), "4");
}

TEST_F(Leaderboards, ThePodiumMakesRoomForTheListAndComesBack)
{
    SetLeaderboard(MakeLeague(LeagueType::PROFESSOR, 30, 5, 5, 16));
    const View tab = Open<LeaderboardPanel>().Find("leagueContainer"), band = tab.Find("rtMyProfileBand");
    const double listTop = tab.Find("srLeaderboard").WorldRect().bottom();
    EXPECT_TRUE(band.IsDrawn()) << "the player's own row is further down";
    const QRectF mine = band.Find("mBandItem").WorldRect();
    // The two points lie 12 units outside the player's row, one below and one above it, where the
    // band still covers the list.
    for (const double y : {mine.top() - 12, mine.bottom() + 12})
        EXPECT_FALSE(Input::IsTouchable(tab.Find("srLeaderboard"), {mine.center().x(), y})) << "nobody can see the rows beneath the band";

    Drag({0, 100}, {0, 20}, 5);         // a drag on the podium
    Run(0.8);
    // The drag of 5 × 20 units goes wholly into folding the podium away: the upper edge of the
    // list rises by 880, while place 4 remains its first row.
    EXPECT_EQ(tab.Find("srLeaderboard").WorldRect().bottom(), listTop + 880);
    EXPECT_EQ(Places(tab).first(), "4") << "the list stands at its start";
    EXPECT_FALSE(tab.Find("rtTop3PlayersContainer").IsDrawn());

    // Starts where there is room for the way, at -700 for a drag upwards and at 500 for one
    // downwards. The two seconds let the list come to rest before the next look.
    const auto drag = [](double way) { Drag({0, way > 0 ? -700.0 : 500.0}, {0, way / 10}, 10); Run(2); };
    const double bottom = band.WorldPosition().y();
    // The check for place 30 ends the loop at the end of the list if the band doesn't go away, so
    // the test fails instead of hanging.
    while (band.IsDrawn() && Places(tab).last() != "30")
        drag(300);
    EXPECT_TRUE(Places(tab).contains("16")) << "the player's own row has come into view";
    while (!band.IsDrawn() && Places(tab).last() != "30")
        drag(300);
    EXPECT_GT(band.WorldPosition().y(), bottom + 1000) << "the player's own row is above the visible part, and so is the band";

    // The offset goes back to the start in one step, so no frame shows the player's row passing
    // by. The band has to change sides all the same.
    ScrollView(tab.Find("srLeaderboard")).SetOffset({});
    Run(0.1);
    EXPECT_EQ(band.WorldPosition().y(), bottom) << "the band is at the bottom again, though the list jumped past the player's row";
    drag(-300);
    EXPECT_EQ(tab.Find("srLeaderboard").WorldRect().bottom(), listTop);
    EXPECT_TRUE(tab.Find("rtTop3PlayersContainer").IsDrawn());
}

TEST_F(Leaderboards, TheListFollowsASlowFingerFromItsStart)
{
    SetLeaderboard(MakeLeague(LeagueType::PROFESSOR, 30, 5, 5, 16));
    const View tab = Open<LeaderboardPanel>().Find("leagueContainer");
    // 80 moves of 5 units are a slow way of 400. Place 4 must be first both when the finger is
    // lifted and after everything has settled.
    Drag({0, 100}, {0, 5}, 80);
    EXPECT_EQ(Places(tab).first(), "4");
    Run(2);
    EXPECT_EQ(Places(tab).first(), "4");
}

TEST_F(Leaderboards, ATapOnAPlayerAsksForHisProfileOnce)
{
    server->levers.silent = true;
    SetLeaderboard(MakeLeague(LeagueType::PROFESSOR, 30, 5, 5, 2));
    const View tab = Open<LeaderboardPanel>().Find("leagueContainer");
    // The player himself is second in this league, so this tap is on his own card.
    Click(tab.Find("mSecondPlayerLayout/txtNickname"));
    for (int i = 0; i < 2; ++i)
        Click(tab.Find("mThirdPlayerLayout/txtNickname"));
    Run(1.1);
    IndicatorLayout::HideIndicator();
    Click(tab.Find("mLeaderboardListAdapter/txtUsername"));
    // Two requests in total: one for the pair of taps at the third place and one for the row in
    // the list. The player's own card may add none.
    EXPECT_TRUE(RunUntil([this] { return server->asked["player_profile"] == 2; }));
    IndicatorLayout::HideIndicator();

    Click(tab.Find("mFirstPlayerLayout/imgBox"));
    Run(0.5);
    EXPECT_EQ(Label(tab.Find("TooltipPopup/txtTooltip")).Text(), "60 elmas");
    Click(tab.Find("mLeaderboardListAdapter/imgBox"));
    Run(0.5);
    EXPECT_EQ(Label(tab.Find("TooltipPopup/txtTooltip")).Text(), "1.300 altın");
}

TEST_F(Leaderboards, ANewSeasonIsReadAndAnnounced)
{
    account.profile["total_match"] = 3;
    SetLeaderboard(MakeLeague(LeagueType::PROFESSOR, 30, 5, 5, 16));
    Open<LeaderboardPanel>().Destroy();
    EXPECT_EQ(server->asked["get_leaderboard_data"], 0) << "the season still runs";

    // A copy, because the server's answer replaces the app's data in the first round, and the
    // second round needs the finished season again.
    LeaderboardData old = *app->GetLeaderboardData();
    old.leagueData.time = Clock::GetServerTime() - 60;
    // The round without a result has to come first: once the reward is in the account's profile,
    // it stays there.
    for (const bool hasResult : {false, true}) {
        app->SetLeaderboardData(old);
        if (hasResult)
            account.profile["last_league_reward"] = {{"rank", 2}, {"league", 4}, {"type", "coin"}, {"amount", 100}};
        messages.clear();
        const View panel = Open<LeaderboardPanel>();
        ASSERT_TRUE(Arrives("leaderboard_data"));
        ASSERT_TRUE(Arrives("profile")) << "the profile brings the result of the old season";
        Run(0.5);
        EXPECT_EQ(app->GetLeaderboardData()->leagueData.league, LeagueType::STUDENT);
        EXPECT_EQ(Label(panel.Find("mLeaderboardHeaderLayout/txtTitle")).Text(), "Öğrenci Ligi");
        const View note = BaseLayout::GetSafeArea().Find("AlertPopup");
        EXPECT_EQ(note.IsNull(), hasResult) << "no note when a result tells of the new season";
        View(note).Destroy();
        panel.Destroy();
    }
}

TEST_F(Leaderboards, WithoutPlayersOrALeagueThePageShowsPlacesThatAreEmpty)
{
    // No player at all, a podium with a gap, and a podium with 4 - 3 = 1 row below it. The player
    // is in none of these leagues, hence no band.
    for (const int players : {0, 2, 4}) {
        SetLeaderboard(MakeLeague(LeagueType::PROFESSOR, players, 1, 1));
        const View panel = Open<LeaderboardPanel>(), tab = panel.Find("leagueContainer");
        EXPECT_EQ(Places(tab).size(), qMax(0, players - 3));
        EXPECT_EQ(tab.Find("mThirdPlayerLayout").IsActive(), players > 2);
        EXPECT_FALSE(tab.Find("rtMyProfileBand").IsActive());
        panel.Destroy();
    }
    // The world list still has its hundred players here, so the notice depends on the league
    // alone.
    SetLeaderboard({});
    EXPECT_TRUE(Open<LeaderboardPanel>().Find("noLeagueContainer").IsActive());
}

TEST_F(Leaderboards, TheLargeCardTellsTheRewardOfItsPlace)
{
    const View page = BaseLayout::GetSafeArea();
    auto* card = BaseLayout::FromTemplate<LeaderboardMemberOfTop3Layout>("Prefabs/Items/LeaderboardMemberOfTop3Layout", page);
    card->SetData(LeagueList::CreatePodium(MakeLeague(LeagueType::PROFESSOR, 5, 1, 1)).first());
    Run(0.1);
    EXPECT_EQ(Label(page.Find("txtRewardAmount")).Text(), "60");
    EXPECT_TRUE(page.Find("imgBox").IsDrawn());
    Picture("leaderboard_large_card");
}

TEST_F(Leaderboards, OnATabletTheRowsStayInTheMiddle)
{
    ChangeScreen({1440, 1920}, {});
    OpenEmptyPage();
    SetLeaderboard(MakeLeague(LeagueType::PROFESSOR, 30, 5, 5, 16));
    const View tab = Open<LeaderboardPanel>().Find("leagueContainer");
    EXPECT_EQ(tab.Find("mLeaderboardListAdapter").Children().first().WorldRect().width(), 1000);
    // The band's row must begin at the same left edge as the rows of the list, or the player's row
    // would seem to jump sideways when one takes over from the other.
    EXPECT_EQ(tab.Find("mLeaderboardListAdapter").Children().first().WorldRect().left(), tab.Find("mBandItem").WorldRect().left());
    Picture("leaderboard_tablet");
}

TEST_F(Leaderboards, Pictures)
{
    ASSERT_TRUE(LoadBundles());
    LeagueData league = MakeLeague(LeagueType::PROFESSOR, 19, 5, 2, 11);
    // The long name stands at place 3 and at place 6, so both a podium card and a row of the list
    // have to cope with it.
    const QStringList names{"Mert", "Şule", "Oğuzhan Büyükçelebioğlu", "Işıl Güneş", "Barış Çağlar", "Oğuzhan Büyükçelebioğlu"};
    for (int i = 0; i < names.size(); ++i)
        league.data[i].profile->nickname = names[i];
    SetLeaderboard(league, 40);
    const auto fold = [] {
        Drag({0, 100}, {0, 20}, 5);
        Run(0.8);
    };
    const auto openWorld = [] {
        LeaderboardPanel::Open();
        Run(0.6);
        Click(BaseLayout::GetSafeArea().Find("tabs").Children()[1]);
        Run(0.6);
    };
    PictureInBothLanguages("leaderboard_league", [] { LeaderboardPanel::Open(); Run(0.6); });
    PictureInBothLanguages("leaderboard_league_folded", [&] { LeaderboardPanel::Open(); Run(0.6); fold(); });
    PictureInBothLanguages("leaderboard_world", openWorld);
    PictureInBothLanguages("leaderboard_world_folded", [&] { openWorld(); fold(); });
    SetLeaderboard({});
    PictureInBothLanguages("leaderboard_no_league", [] { LeaderboardPanel::Open(); Run(0.6); });
}
