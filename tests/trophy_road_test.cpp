/*
 * Plays the trophy road through its real panel against the fixture's server. A test first sets
 * what the player has earned and claimed, in the server's account and in the app alike, then opens
 * the panel and presses buttons in it. It checks the rows on screen, the user in the app, the
 * account and the number of claims that the server was asked for. Further tests leave the panel
 * out: one sends claims straight to the server, another lets the main scene decide when to open
 * the road.
 */
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/PageViewLayout.h"
#include "progress/TrophyRoadPanel.h"
#include "protocol/EconomyMessages.h"
#include "ui/AlertPopup.h"
#include <QQuickWindow>

class TrophyRoad : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        // A fatal failure in SetUp() keeps GoogleTest from running the test body, so no test goes
        // on without the bundles.
        ASSERT_TRUE(LoadBundles());
    }
    // The claimed step and the best count go to both sides, because the panel reads the app while
    // the server judges a claim by its own account. The present count goes to the app alone.
    // Stand(17, 1300, 1300) means that step 17 is taken and that step 18 is the next one.
    void Stand(int claimed, int best, int now)
    {
        account.profile["trophy_road_id"] = claimed;
        account.profile["best_trophy"] = best;
        User& me = app->GetMyUser();
        me.trophyRoadId = claimed;
        me.bestTrophyCount = best;
        me.trophyCount = now;
    }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static void Open(int focusedStep = 0)
    {
        TrophyRoadPanel::Open(focusedStep);
        Run(0.6);
    }
    static QList<View> Rows()
    {
        QList<View> rows = Find("mRecyclerView").Children();
        // Inactive children are left out, so RowOf() can't return a row that is out of use and
        // Rows().size() counts just the rows in use.
        rows.removeIf([](const View& row) { return !row.IsActive(); });
        return rows;
    }
    // Compares the whole text, so 10 doesn't find the row of 1000. A step that has no active row,
    // for example because it is scrolled far away, gives an empty View. A test therefore has to
    // open the panel near the step it wants to press.
    static View RowOf(int trophies)
    {
        for (const View& row : Rows()) {
            if (Label(row.Find("txtTrophy")).Text() == QString::number(trophies))
                return row;
        }
        return {};
    }
    // Presses "claim" twice. Returns how many claims have reached the server.
    int Claim(int trophies, const char* answer = "trophy_road_claimed")
    {
        // Cleared before the presses, so that the answer awaited below is one to this claim and
        // not an older one.
        messages.clear();
        Click(RowOf(trophies).Find("btnClaim"));
        Click(RowOf(trophies).Find("btnClaim"));
        EXPECT_TRUE(Arrives(answer)) << trophies;
        Run(0.5);
        // Reading the count also sets it back to 0, so two calls in a row can each expect 1.
        return std::exchange(server->asked["claim_trophy_road_reward"], 0);
    }
};

TEST_F(TrophyRoad, Look)
{
    // The best count can lie above the present one: in "avatar" the player once had 330 trophies
    // and has fallen to 290.
    const struct { const char* name; int claimed, best, now; } cases[] = {
        {"first", 0, 12, 12}, {"avatar", 7, 330, 290}, {"upload", 17, 1310, 1000}, {"emotes", 34, 3400, 3100}, {"end", 56, 9100, 8200}};
    for (const auto& c : cases) {
        Stand(c.claimed, c.best, c.now);
        PictureInBothLanguages(QString("road_") + c.name, [] { Open(); });
    }
    Stand(18, 1400, 1330);
    for (const QSize size : {QSize(978, 2120), QSize(1115, 1860), QSize(1440, 1920)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        Open();
        Picture(QString("road_%1").arg(size.width()));
    }
}

TEST_F(TrophyRoad, AfterAMatchThePlayerTakesAllThatHeHasEarned)
{
    // Steps 10 and 30 lie within 40 trophies and step 60 doesn't, so exactly two claims are owed.
    Stand(0, 40, 40);
    int closed = 0;
    TrophyRoadPanel::OpenForClaiming([&closed] { ++closed; });
    Run(0.6);
    for (int i = 0; i < 2; ++i) {
        PressBackKey();                 // only asks whether the player wants to leave the game
        Run(0.6);
    }
    // The way back stays hidden while an earned step is unclaimed. It appears below, after the
    // claim at 30.
    EXPECT_FALSE(Find("btnBack").IsActive());
    const int coins = app->GetMyUser().coinCount;
    EXPECT_EQ(Claim(10), 1) << "a second press is no second claim";
    EXPECT_EQ(app->GetMyUser().coinCount, coins + 200);
    EXPECT_EQ(account.profile["coin"], coins + 200);
    EXPECT_TRUE(RowOf(10).Find("imgClaimed").IsActive());
    // The callback stays silent here, because the step at 30 is still owed.
    Run(4);
    EXPECT_EQ(closed, 0);
    EXPECT_EQ(Claim(30), 1);
    EXPECT_TRUE(Find("btnBack").IsActive());
    PressBackKey();
    Run(4);
    // Pressing back doesn't report the end yet: the popup for the booster comes first, and the
    // callback runs once after "btnContinue".
    ASSERT_TRUE(Find("BoosterUnlockPopup"));
    EXPECT_EQ(closed, 0) << "the player still looks at the new booster";
    Click(Find("btnContinue"));
    Run(4.5);
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(Find("TrophyRoadPanel"));
}

TEST_F(TrophyRoad, NeitherARefusalNorALostAnswerHoldsThePlayer)
{
    // 70 trophies reach the steps at 10, 30 and 60: one for the refusal and one for each way to
    // lose an answer.
    Stand(0, 70, 70);
    TrophyRoadPanel::OpenForClaiming({});
    Run(0.6);
    server->levers.faults = {{.name = "claim_trophy_road_reward", .kind = Levers::Fault::Refuse}};
    Claim(10, "refused");
    EXPECT_TRUE(Find("btnBack").IsActive());
    ASSERT_TRUE(Find("AlertPopup"));
    PressBackKey();
    Run(0.6);
    // The test never lifts the fault, so this also relies on a fault being used up by the request
    // it hits.
    EXPECT_EQ(Claim(10), 1) << "after a refusal the claim can be repeated";

    for (const int trophies : {30, 60}) {
        TrophyRoadPanel::OpenForClaiming({});
        Run(0.6);
        server->asked.clear();
        server->levers.faults = {{.name = "claim_trophy_road_reward"}};
        Click(RowOf(trophies).Find("btnClaim"));
        // The request has to reach the server before the sockets close. Otherwise no reward would
        // be given and there would be nothing to recover.
        ASSERT_TRUE(RunUntil([this] { return server->asked["claim_trophy_road_reward"] == 1; }));
        EXPECT_FALSE(Find("btnBack").IsActive());
        // The answer is lost in two ways: at 30 the connection stays and the panel has to stop
        // waiting by itself, at 60 the connection breaks. The expected step is 30 / 30 + 1 = 2 and
        // 60 / 30 + 1 = 3.
        trophies == 30 ? Run(8) : server->CloseSockets();
        ASSERT_TRUE(RunUntil([&] { return app->GetMyUser().trophyRoadId == trophies / 30 + 1; })) << "the server had given the reward, so the step counts as claimed";
        EXPECT_TRUE(RowOf(trophies).Find("imgClaimed").IsActive());
        // This holds after 30 too, although the step at 60 is still owed: a lost answer gives the
        // way back at once.
        EXPECT_TRUE(Find("btnBack").IsActive());
    }
}

TEST_F(TrophyRoad, TheRightToAPictureLeadsToIt)
{
    Stand(17, 1300, 1300);
    Open();
    Claim(1300);
    Run(0.6);
    EXPECT_TRUE(Find("ProfilePictureUploadPopup").Find("btnUploadProfile").IsActive());
    EXPECT_EQ(account.profile["customization"]["profile_upload_state"], "available");
    Picture("upload_claimed");
    // Listed from the top down, since each press of the back key may close just the uppermost one.
    for (const char* above : {"ProfilePictureUploadPopup", "ProfilePanelNew", "TrophyRoadPanel"}) {
        ASSERT_TRUE(Find(above));
        PressBackKey();
        Run(0.6);
        EXPECT_FALSE(Find(above));
    }
}

TEST_F(TrophyRoad, WhatWasClaimedIsOnePressAway)
{
    // A null "opens" means that the press leads nowhere. Page 0 means that the tab isn't checked,
    // as the comparison below then takes 0 on both sides.
    const struct { int trophies; const char* opens; int page; } cases[] = {
        {320, "ProfilePanelNew", 1}, {560, "ProfilePanelNew", 3}, {480, "BoosterInfoSinglePopup", 0}, {650, "ProfilePanelNew", 0}, {400, nullptr, 0}, {850, nullptr, 0}};
    TrophyRoadData road = app->GetTrophyRoadData();
    // Makes sure that index 11 is still the step at 650 before its kind is changed. The road is a
    // copy, so the change counts only once it is set again.
    ASSERT_EQ(road.trophy_road[11].trophy, 650);
    road.trophy_road[11].content_type = VXContentType::ENERGY;      // a kind that has no page of its own
    app->SetTrophyRoadData(road);
    // Steps up to 13 are claimed. The step at 850 lies beyond the best count of 800, so pressing
    // it must open nothing.
    Stand(13, 800, 800);
    for (const auto& c : cases) {
        // The focus brings the wanted row into use, without which RowOf() would find nothing to
        // press.
        Open(c.trophies == 850 ? 14 : c.trophies == 650 ? 12 : 8);
        Click(RowOf(c.trophies).Find("btnClaim"));
        Run(0.6);
        // One child is the road alone, two are the road and what it opened. Opening the road anew
        // for each case must therefore not pile up panels.
        EXPECT_EQ(BaseLayout::GetSafeArea().Children().size(), c.opens ? 2 : 1) << c.trophies;
        if (c.opens) {
            EXPECT_TRUE(Find(c.opens)) << c.trophies;
            EXPECT_EQ(c.page, c.page ? Find("mTabView").Item()->property("selectedPage").toInt() : 0);
            PressBackKey();
            Run(0.6);
        }
    }
    Open(8);
    Click(RowOf(320).Find("btnInfo"));
    Run(0.6);
    EXPECT_TRUE(Find("AvatarDetailPopup"));
}

// The steps may also have unknown categories and items, and come in any order.
TEST_F(TrophyRoad, HundredsOfStepsNeedFewRows)
{
    TrophyRoadData road;
    // Steps are added from the last to the first. Step 600 needs 6000 trophies and has content
    // type 1 and item type 5; for steps below 20 the last value is -1.
    for (int id = 600; id > 0; --id)
        road.trophy_road.append({id, 10 * id, VXContentType(1 + id % 6), ItemType(id % 7), id, 900 + id, id / 20 - 1});
    app->SetTrophyRoadData(road);
    Stand(299, 3000, 2995);
    for (const int focused : {0, 1, 17, 421, 599, 600}) {
        Open(focused);
        // Focus 0 names no step. The road then has to show the next one to claim, which is step
        // 300 at 3000 trophies, as 299 are claimed.
        const View row = RowOf(focused ? 10 * focused : 3000);
        ASSERT_TRUE(row) << focused;
        EXPECT_TRUE(BaseLayout::GetSafeArea().Contains(row.Find("imgContentBg").WorldPosition())) << focused;
    }
    const ScrollView area(Find("mRecyclerView").Parent().Parent());
    for (double place = 0; place <= 1; place += 0.001) {
        area.SetNormalizedPosition(place);
        ASSERT_LT(Rows().size(), 10);
    }
    // Inactive rows are counted here as well, so rows must be reused while the whole road scrolls
    // by.
    EXPECT_LT(Find("mRecyclerView").Children().size(), 60);
    Picture("road_unknown");
    app->SetTrophyRoadData({});
    Open();
    EXPECT_TRUE(Find("mEmptyRoad").IsActive());
    Picture("road_empty");
}

TEST_F(TrophyRoad, TheServerGivesTheNextStepAndNoOther)
{
    // In order: a step is skipped, one trophy is missing, a step is claimed again, a step after 56
    // is asked for, and the rightful next step is claimed.
    const struct { int claimed, best, id; const char* answer; } cases[] = {
        {0, 40, 2, "not_claimable"}, {0, 9, 1, "not_claimable"}, {1, 40, 1, "not_claimable"}, {56, 99'999, 57, "not_claimable"}, {1, 40, 2, "trophy_road_claimed"}};
    for (const auto& c : cases) {
        Stand(c.claimed, c.best, 0);
        messages.clear();
        ClaimTrophyRoadRewardRequest request;
        request.id = c.id;
        BaseUtilityController::SendWebSocketData(request);
        EXPECT_TRUE(Arrives(c.answer)) << c.id;
    }
    // One item in the inventory shows that the four refused claims gave none.
    EXPECT_EQ(account.profile["inventory"], server::Json::parse(R"([{"item_type": 1, "item_id": 4}])"));
}

TEST_F(TrophyRoad, OpensByItselfWhenAMatchHasBroughtTheTrophies)
{
    // A reward at 10 is owed in both rounds, so it is the gain and not the open claim that brings
    // up the road.
    for (const int gain : {0, 30}) {
        Stand(0, 40, 40);
        app->SetDeltaCurrencyData({.deltaTrophy = gain});
        StartScene(Scenes::MAIN);
        Run(6);
        EXPECT_EQ(bool(Find("TrophyRoadPanel")), gain > 0);
    }
    app->SetDeltaCurrencyData({.deltaTrophy = 30});
    StartScene(Scenes::MAIN);
    // The scene has taken over the gain by now, but the player moves to another page before the
    // road opens. The opening has to wait for the main page and for the alert to close, and must
    // not be lost meanwhile.
    ASSERT_TRUE(RunUntil([this] { return app->GetDeltaCurrencyData().IsEmpty(); }));
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::SOCIAL);
    Run(6);
    EXPECT_FALSE(Find("TrophyRoadPanel"));
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::MAIN);
    AlertPopup::ShowMessage("Wait");
    Run(6);
    EXPECT_FALSE(Find("TrophyRoadPanel")) << "the road doesn't open over an alert";
    PressBackKey();
    Run(2);
    EXPECT_TRUE(Find("TrophyRoadPanel"));
}
