/*
 * Tests the popups for a new level and for the result of a season, together with the header that
 * counts up the coins. The user in the app already owns the reward when a popup appears; the
 * header holds it back until the player collects it. SetUp therefore gives him a fixed sum and
 * league, from which the expected texts follow.
 */
#include "engine/Stage.h"
#include "engagement/ReminderManager.h"
#include "fixture/SignedInGame.h"
#include "progress/LevelUpPopup.h"
#include <QRegularExpression>

// The popups for a new level and for the end of a season. Each waits for its turn, and its gain is played once.
class Milestones : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->levers.silent = true;
        app->GetMyUser().coinCount = 5000;
        app->GetMyUser().leagueValue = LeagueType::SCHOLAR;
        app->TellMyUser(true);
    }
    static View Scene() { return View(Stage::SceneLayer()); }
    // Takes the rich-text tags out, so that the expected texts don't depend on colours or sizes
    // within a label.
    static QString TextOf(const View& view, const char* label) { return Label(view.Find(label)).Text().remove(QRegularExpression("<[^>]*>")); }
    static View LevelUp(int level, const Reward& reward)
    {
        // 30 points are done in this level and 70 are still to come, so the progress bar stands at
        // 30 / (30 + 70) = 0.3.
        LevelUpPopup::Open({{.level = level, .xp = 500, .xp_comp = 30, .xp_next = 70}, reward});
        Run(1);
        return Scene().Find("LevelUpPopup");
    }
    static Reward Coins(int amount)
    {
        Reward reward;
        reward.content_type = VXContentType::COIN;
        reward.amount = amount;
        return reward;
    }
    static LeagueReward Result(LeagueType league, int amount) { return {.rank = 4, .league = league, .type = CurrencyType::COIN, .amount = amount}; }
    void EndSeason(const LeagueReward& result)
    {
        app->GetMyUser().last_league_reward = result;
        app->TellMyUser();
    }
};

TEST_F(Milestones, ANewLevelIsPlayedWhenItIsCollected)
{
    for (const bool isCollected : {true, false}) {
        events.clear();
        // Level 10 is collected and level 9 just closed. One loop thus covers both widths of the
        // level's background and both ways out, of which only collecting may send the gain to the
        // header.
        const View popup = LevelUp(isCollected ? 10 : 9, Coins(1234));
        EXPECT_EQ(TextOf(popup, "txtRewardCount"), "1.234");
        EXPECT_DOUBLE_EQ(Slider(popup.Find("imgLevelProgress")).Value(), 0.3);
        EXPECT_EQ(popup.Find("imgLevelBackground").GetWidth() == 150, isCollected) << "room for two digits";
        Click(popup.Find(isCollected ? "btnCollectRewards" : "btnClose"));
        EXPECT_EQ(CountOf(App::ANIMATE_HEADER_WITH_ANIM_EVENT), int(isCollected));
        if (isCollected) {
            EXPECT_EQ(Heard(App::ANIMATE_HEADER_WITH_ANIM_EVENT).value(0).value<DeltaCurrencyData>().deltaCoin, 1234);
        }
        Run(1);
        EXPECT_TRUE(popup.IsNull());
    }
    // A reward without content must hide its container instead of showing a zero.
    const View empty = LevelUp(2, {});
    EXPECT_FALSE(empty.Find("rewardContainer").IsActive());
}

TEST_F(Milestones, ASeasonsResultWaitsUntilItWasSeen)
{
    EndSeason(Result(LeagueType::PROFESSOR, 1300));
    User profile = app->GetMyUser();            // the profile of the next start lacks the result, which the server tells only once
    profile.last_league_reward.reset();
    // The app has to carry the untold result over into this profile, as both have the same uid.
    // Otherwise no popup would appear in the scene that starts next.
    app->SetMyUser(profile, true);
    StartScene(Scenes::MAIN);
    const View header = Scene().Find("mMainHeaderLayout");
    // The 5000 coins include the reward of 1300, so the header shows 5000 - 1300 until the claim.
    // The user's own count stays at 5000 throughout.
    EXPECT_EQ(TextOf(header, "txtCoinCount"), "3.7K");
    const View popup = Scene().Find("LeaguePromotionPopup");
    ASSERT_TRUE(popup);
    EXPECT_EQ(TextOf(popup, "txtTitle"), "Bilgin ligine geçtin!") << "the title names the league that the player is in now";
    EXPECT_EQ(TextOf(popup, "txtRewardInfo"), "Profesör ligi ödüllerin");
    EXPECT_EQ(TextOf(popup, "txtRank"), "4");
    // Read before the click, so that only a request caused by the claim can satisfy the wait.
    const int asked = server->asked["get_leaderboard_data"];
    Click(popup.Find("btnClaimRewards"));
    EXPECT_TRUE(RunUntil([&] { return server->asked["get_leaderboard_data"] > asked; })) << "the table of the new season is read";
    Run(1.5);
    EXPECT_TRUE(popup.IsNull());
    EXPECT_EQ(TextOf(header, "txtCoinCount"), "5K");
    EXPECT_EQ(app->GetMyUser().coinCount, 5000);
    // The same profile without a result as before, but now the result has been seen and must not
    // come back.
    app->SetMyUser(profile);
    EXPECT_FALSE(app->GetMyUser().last_league_reward);

    EndSeason(Result(LeagueType::SCHOLAR, 0));
    // With another uid the result that is still waiting has to be dropped, as it belongs to the
    // former player.
    profile.uid = "somebody else on this phone";
    app->SetMyUser(profile);
    EXPECT_FALSE(app->GetMyUser().last_league_reward);
}

TEST_F(Milestones, HowTheyLook)
{
    ASSERT_TRUE(LoadBundles());
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        app->GetMyUser().nickname = country == "TR" ? "Oğuzhan Büyükçelebioğlu" : "Christopher";
        Reward gems = Coins(50);
        gems.content_type = VXContentType::GEM;
        // One digit and three digits, the latter wider than the two that the test above measures.
        for (const auto& [level, reward] : {std::pair(9, gems), std::pair(115, Coins(2300))}) {
            const View popup = LevelUp(level, reward);
            Picture(QString("level_%1_%2").arg(level).arg(country.toLower()));
            View(popup).Destroy();
        }
        // The second result names the league that the player is in already and has no reward. The
        // amount is also part of the picture's name, so the two must differ.
        for (const LeagueReward& result : {Result(LeagueType::PROFESSOR, 1300), Result(LeagueType::SCHOLAR, 0)}) {
            ReminderManager::Instance()->popups.leagueReward(result, {});
            Run(1);
            Picture(QString("season_%1_%2").arg(result.amount).arg(country.toLower()));
            Scene().Find("LeaguePromotionPopup").Destroy();
        }
    }
}
