/*
 * Plays the daily chest popup and the chest button of the home page against the test server. A
 * test gives the client and the server's account the same record, or lets the two differ on
 * purpose, then opens the popup, claims and reads the labels. The total score covers the whole
 * day, while the labels show what is left of it after the chests already claimed, measured against
 * the next step of 200, 300, 500 or 800 points. The tests about midnight also replace the clock's
 * source and empty it again at their end.
 */
#include "economy/DailyChestPopup.h"
#include "engine/Clock.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "unshown/DailyBoostersPanelBoosterItemLayout.h"

// Scores of 200, 500, 1000 and 1800 open the four chests of a day.
class DailyChest : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->accounts->Refresh(account);
    }
    // Client and server get the same claims and score but not the same rewards: for four claims
    // the client lists 75 coins, 1 ticket, 225 coins and 300 coins, the server 75 coins each time.
    // Changing only one side afterwards makes them disagree, which is how the tests below stage a
    // lost day or a refusal.
    void SetChests(int claims, int score)
    {
        DailyChestActivity& chest = app->GetMyUser().daily_chest;
        chest = {};
        chest.claims = claims;
        chest.total_score = score;
        account.profile["chest"] = {{"claims", claims}, {"total_score", score}, {"rewards", server::Json::array()}};
        for (int i = 0; i < claims; ++i) {
            Reward& reward = chest.rewards.emplaceBack();
            reward.amount = i == 1 ? 1 : 75 * (i + 1);
            reward.content_type = i == 1 ? VXContentType::TICKET : VXContentType::COIN;
            account.profile["chest"]["rewards"].push_back({{"amount", 75}, {"content_type", "coin"}});
        }
        app->TellMyUser(true);
    }
    static View OpenPopup()
    {
        const View popup = Open<DailyChestPopup>();
        Run(1);
        return popup;
    }
    static QString TextOf(const View& view, const char* label) { return Label(view.Find(label)).Text(); }
    static bool CanClaim(const View& popup) { return popup.Find("btnClaim").IsActive(); }
};

TEST_F(DailyChest, Look)
{
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        const QString name = QString("chest_%1_").arg(size.width());
        SetChests(0, 0);
        PictureInBothLanguages(name + "empty", OpenPopup);
        // Two claimed chests have used up 500 points, so 350 of the 500 for the third are there.
        // With 1100 points, further down, 600 are left and the third chest can be claimed.
        SetChests(2, 850);
        PictureInBothLanguages(name + "half", [] { Click(OpenPopup().Find("miniChestParent").Children().last()); Run(0.5); });
        SetChests(4, 2000);
        PictureInBothLanguages(name + "all", [] { Click(OpenPopup().Find("miniChestParent").Children().first()); Run(0.5); });
        PictureInBothLanguages(name + "opens", [this] {
            SetChests(2, 1100);
            const View popup = OpenPopup();
            Picture(QString("chest_%1_ready").arg(Stage::Window()->width()));
            // This function is called for more than one picture, so an earlier chest_claimed must
            // not satisfy the wait below.
            messages.clear();
            Click(popup.Find("btnClaim"));
            ASSERT_TRUE(Arrives("chest_claimed"));
            Run(0.9);
        });
    }
}

TEST_F(DailyChest, EachStepOfTheScoreOpensOne)
{
    // 600 points pay for two chests, 200 for the first and 300 more for the second, and leave 100
    // of the 500 for the third. The popup's label stops at a full step, so it starts with 200 /
    // 200 and not with 600 / 200.
    SetChests(0, 600);
    const View popup = OpenPopup();
    EXPECT_EQ(TextOf(popup, "txtScore"), "200 / 200");
    for (const bool isFirst : {true, false}) {
        const User before = app->GetMyUser();
        messages.clear();
        Click(popup.Find("btnClaim"));
        EXPECT_FALSE(CanClaim(popup)) << "the button is gone until the claim is answered";
        ASSERT_TRUE(Arrives("chest_claimed"));
        Run(1);
        // The index is 0 in the first round and 1 in the second: the reward that this claim has
        // just added.
        const Reward reward = app->GetMyUser().daily_chest.rewards.value(!isFirst);
        EXPECT_EQ(TextOf(popup.Find("rewardCardLayout"), "txtRewAmount"), QString::number(reward.amount));
        EXPECT_TRUE(popup.Find("frontFaceContainer").IsActive());
        const User& now = app->GetMyUser();
        // A reward may be paid in coins, gems or tickets. The sum of the three balances has to
        // grow by its amount whichever it was.
        EXPECT_EQ(now.coinCount + now.gemCount + now.ticketCount, before.coinCount + before.gemCount + before.ticketCount + reward.amount);
        // The count is 0 in the first round and 1 in the second, because clearing the messages
        // does not reset it. The first reward thus flies during the five seconds below, and the
        // second has not flown yet when this line is reached.
        EXPECT_EQ(CountOf(App::ANIMATE_HEADER_WITH_ANIM_EVENT), !isFirst) << "a reward flies to the header only after its card was shown";
        Run(5);
        EXPECT_EQ(TextOf(popup, "txtScore"), isFirst ? "300 / 300" : "100 / 500");
        EXPECT_EQ(CanClaim(popup), isFirst);
    }
}

TEST_F(DailyChest, AnAnswerThatIsLostOrRefusesBringsTheTrueState)
{
    SetChests(0, 600);
    const View popup = OpenPopup();
    server->levers.faults = {{.name = "claim_chest"}};
    Click(popup.Find("btnClaim"));
    // The fault is used up once the server has dealt with the claim. Cutting the connection before
    // that could lose the request itself instead of its answer.
    ASSERT_TRUE(RunUntil([this] { return server->levers.faults.empty(); }));
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
    Run(1.5);
    EXPECT_EQ(TextOf(popup, "txtScore"), "300 / 300") << "the server had opened the first chest, and only its answer was lost";
    EXPECT_TRUE(CanClaim(popup));

    account.profile["chest"] = {{"claims", 0}, {"total_score", 20}, {"rewards", server::Json::array()}};     // a new day on the server
    // Only the server's record has changed, so the popup still offers the second chest and the
    // claim goes out to be refused.
    Click(popup.Find("btnClaim"));
    ASSERT_TRUE(Arrives("not_claimable"));
    Run(1.5);
    EXPECT_EQ(TextOf(popup, "txtScore"), "20 / 200");
    EXPECT_FALSE(CanClaim(popup));
}

TEST_F(DailyChest, MidnightBringsNewOnesToWhoIsThere)
{
    SetChests(4, 1900);
    const View popup = OpenPopup();
    account.profile["chest"] = {{"claims", 0}, {"total_score", 250}, {"rewards", server::Json::array()}};
    // The server already has a new record, but as long as the day is the same the client has no
    // reason to ask for it.
    Run(2);
    EXPECT_EQ(server->asked["my_profile"], 0);
    // The capture is computed once, so the clock stands still exactly one day ahead and the date
    // changes only this one time.
    Clock::SetSource([tomorrow = double(Clock::Utc().toSecsSinceEpoch()) + 86400] { return tomorrow; });
    ASSERT_TRUE(Arrives("profile"));
    Run(1.5);
    EXPECT_EQ(TextOf(popup, "txtScore"), "200 / 200");
    EXPECT_TRUE(CanClaim(popup));
    EXPECT_EQ(server->asked["my_profile"], 1);
    Clock::SetSource({});
}

TEST_F(DailyChest, MidnightBringsNewOnesToWhoHasJustLookedAway)
{
    // Dividing by the 86400 seconds of a day, rounding down and adding one gives the next midnight
    // in UTC. At second 100000, for example, that is day 2, second 172800, and the moment used
    // here is 172810.
    const double midnight = (std::floor(double(Clock::Utc().toSecsSinceEpoch()) / 86400) + 1) * 86400 + 10;      // the game waits ten seconds for the server's clock
    // Three seconds before that moment the date is already new, but the ten seconds of waiting are
    // not over, so no request may go out yet.
    Clock::SetSource([=] { return midnight - 3; });
    OpenPopup();
    Run(2);
    ASSERT_EQ(server->asked["my_profile"], 0);
    BaseTemplateController::SetApplicationPaused(true);
    // The moment passes while the application is paused. The request has to come after the return,
    // even though no running timer saw the change.
    Clock::SetSource([=] { return midnight + 3; });
    Run(2);
    BaseTemplateController::SetApplicationPaused(false);
    EXPECT_TRUE(RunUntil([this] { return server->asked["my_profile"] == 1; }));
    Clock::SetSource({});
}

TEST_F(DailyChest, TheHomePageFollowsTheRecord)
{
    // Three claims have used up 1000 of the 1900 points. Unlike the popup's label, the bar on the
    // home page does not stop at the full step and shows 900 / 800.
    SetChests(3, 1900);
    StartScene(Scenes::MAIN);
    const View button = View(Stage::SceneLayer()).Find("dailyChestButtonLayout");
    EXPECT_EQ(TextOf(button, "txtBar"), "900 / 800");
    EXPECT_TRUE(button.Find("goClaim").IsActive());
    Click(button.Find("btnOpenChestPopup"));
    Run(1.5);
    const View popup = BaseLayout::GetSafeArea().Find("DailyChestPopup");
    Click(popup.Find("btnClaim"));
    ASSERT_TRUE(Arrives("chest_claimed"));
    Run(1);
    PressBackKey();
    Run(1);
    EXPECT_TRUE(popup.IsNull());
    EXPECT_FALSE(button.Find("goClaim").IsActive());
    EXPECT_FALSE(TextOf(button, "txtBar").contains('/')) << "the bar shows the time until tomorrow's chests";
    Picture("chest_home");

    auto params = server::Json::parse(app->GetParamsData().params.toStdString());
    // The list of thresholds shrinks to a single one, while the other parameters stay as they
    // were.
    params["daily_chest"] = {200};
    app->SetParamsData({QString::fromStdString(params.dump()), 2});
    app->TellMyUser();
    EXPECT_FALSE(button.IsActive()) << "with only one chest a day the button is hidden";
}

TEST_F(DailyChest, ABoosterHasItsTile)
{
    auto* booster = BaseLayout::FromTemplate<DailyBoostersPanelBoosterItemLayout>("Prefabs/Items/DailyBoostersPanelBoosterItemLayout", BaseLayout::GetSafeArea());
    booster->SetData(AppContent::GetBoosterSprite(1));
    Run(0.1);
    EXPECT_EQ(Image(View(booster).Find("imgBooster")).GetSprite(), AppContent::GetBoosterSprite(1));
    Picture("daily_booster");
}
