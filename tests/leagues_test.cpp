/*
 * Tests the panel that presents the leagues with their rewards, and the animation in which the
 * player climbs in his league after a match. The climb is computed from the trophies just won and
 * from a former place that the app may have kept, so the order of SortMyLeagueData,
 * SetLeaderboardData and opening the panel matters. A counter of the closing callback shows that
 * the caller is told exactly once, however the panel ends.
 */
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "progress/LeagueAnimPanel.h"
#include "progress/LeaguesPanel.h"

class Leagues : public SignedInGame
{
protected:
    static View Scene() { return View(Stage::SceneLayer()); }
};

// ---- All leagues

TEST_F(Leagues, EachTellsWhatItsWinnerEarns)
{
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        const View panel = Open<LeaguesPanel>([](auto* leagues) { leagues->SetData(LeagueType::PROFESSOR); });
        Picture("leagues_" + country.toLower());
        // The fourth of the sibling buttons belongs to the professor league. value(3) gives a null
        // view instead of failing an assertion if there are fewer.
        const View mine = panel.Find("mLeaguesSelectionButtonLayouts").Parent().Children().value(3);
        EXPECT_EQ(mine.Find("imgBaseBg").Color(), QColor("#FFE32A"));
        EXPECT_EQ(Label(mine.Find("txtAmount")).Text(), "60");
        Click(mine.Find("btnReward"));
        Run(0.5);
        const View tooltip = Scene().Find("TooltipPopup");
        EXPECT_EQ(Label(tooltip.Find("txtTooltip")).Text(), country == "TR" ? "60 elmas" : "60 gems");
        Click(panel.Find("btnClose"));
        Run(1);
        EXPECT_TRUE(panel.IsNull());
        EXPECT_TRUE(tooltip.IsNull());
    }

    app->SetLeaguesConfigData({});
    const View panel = Open<LeaguesPanel>([](auto* leagues) { leagues->SetData(LeagueType::NONE); });
    EXPECT_FALSE(panel.Find("btnReward").IsActive());
}

// ---- The climb after a match

TEST_F(Leagues, WhoHasWonClimbsPastTheOthers)
{
    ASSERT_TRUE(LoadBundles());
    LeaderboardData data;
    // A reference into `data`: the later changes to `league` reach the app only with the next
    // SetLeaderboardData(data).
    LeagueData& league = data.leagueData;
    league.active = true;
    league.league = LeagueType::PROFESSOR;
    league.promotion = league.relegation = 5;
    for (int rank = 0; rank < 20; ++rank) {
        Friend profile;
        profile.uid = profile.nickname = rank == 3 ? "me" : "p" + QString::number(rank);
        profile.customization.avatar_id = 1 + rank % 8;
        TopListUser user;
        user.uid = profile.uid;
        user.rank = rank;
        // The player at rank 3 has 1050. Less 275 that makes 775, between the 800 of rank 8 and
        // the 750 of rank 9, so eight others are ahead of him.
        user.delta_trophy = 1200 - 50 * rank;       // without the 275 trophies of his last match the player would be ninth
        user.profile = profile;
        league.data.append(user);
    }
    app->SetLeaderboardData(data);

    int closed = 0;
    const auto open = [&](int deltaTrophy) {
        LeagueAnimPanel::Open(deltaTrophy, app->TakeLeaguePlace(), [&closed] { ++closed; });
        Run(0.7);
        return Scene().Find("LeagueAnimPanel");
    };
    const auto places = [](const View& panel) {     // the places from the top; + marks the zone of promotion, ! the player, - a title
        QMap<double, QString> rows;
        for (const View& row : panel.Find("scrollContent").Children()) {
            // The marks follow in this order, so the player within the zone of promotion reads
            // "4+!". The row shows his nickname "me" in capitals.
            if (const Label rank(row.Find("txtRank")); rank)
                rows[-row.LocalPosition().y()] = rank.Text() + (row.Find("imgBandBg").Color() == QColor("#9DFF2A") ? "+" : "") + (Label(row.Find("txtUsername")).Text() == "ME" ? "!" : "");
            else if (row.Find("txtTitle"))
                rows[-row.LocalPosition().y()] = "-";
        }
        return rows.values().join(' ');
    };
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        const View panel = open(275);
        Picture("climb_before_" + country.toLower());
        EXPECT_EQ(places(panel), "1+ 2+ 3+ 4+ 5+ - 6 7 8 9! 10 11 12 13 14 15 - 16 17 18 19 20");
        Run(1.4);
        Picture("climb_" + country.toLower());
        Run(1.5);
        Picture("climb_after_" + country.toLower());
        EXPECT_EQ(places(panel), "1+ 2+ 3+ 4+! 5+ - 6 7 8 9 10 11 12 13 14 15 - 16 17 18 19 20");
        EXPECT_EQ(closed, 0);
        Run(3);
        EXPECT_TRUE(panel.IsNull());
        EXPECT_EQ(std::exchange(closed, 0), 1);
    }

    const View early = open(275);
    Run(1.5);
    PressBackKey();
    Run(0.6);
    EXPECT_TRUE(early.IsNull()) << "the back key works while the player's row climbs, too";
    // Waits beyond the time of the whole animation, to see that what was left of it doesn't call
    // back a second time.
    Run(5);
    EXPECT_EQ(std::exchange(closed, 0), 1);
    EXPECT_EQ(app->GetLeaderboardData()->leagueData.data[3].delta_trophy, 1050) << "the player keeps the trophies";

    for (TopListUser& user : league.data)
        user.delta_trophy = 0;
    // Index 13 is place 14. With 12 trophies taken off the player would have 0 like the nineteen
    // others, so trophies alone can't tell where he stood; the place must come from
    // SortMyLeagueData.
    league.data.move(3, 13);
    league.data[13].rank = 13;
    app->SetLeaderboardData(data);
    app->SortMyLeagueData(12);
    const View first = open(12);
    EXPECT_EQ(places(first), "1+ 2+ 3+ 4+ 5+ - 6 7 8 9 10 11 12 13 14! 15 - 16 17 18 19 20") << "the first trophies of a season: the player climbs from place 14";
    Run(5);
    EXPECT_EQ(std::exchange(closed, 0), 1);

    app->SortMyLeagueData(12);              // trophies of a season that is over before the panel opens
    // The changed time makes this another season, so the place kept a moment ago no longer
    // applies. The player is still at index 13 in this local data, and Sort then moves him up with
    // the only 12 trophies.
    league.time += 1;
    league.data[13].delta_trophy = 12;
    data.Sort();
    app->SetLeaderboardData(data);
    EXPECT_EQ(places(open(12)).right(3), "20!") << "the former place in the new season is unknown, so the climb begins at the end";
    Run(7);
    EXPECT_EQ(std::exchange(closed, 0), 1);

    // No trophies won, and below no league at all: no panel appears in either case, but the
    // callback still has to run.
    EXPECT_TRUE(open(0).IsNull());
    app->SetLeaderboardData({});
    EXPECT_TRUE(open(10).IsNull());
    EXPECT_EQ(closed, 2) << "without a climb to show, the caller goes on at once";
}
