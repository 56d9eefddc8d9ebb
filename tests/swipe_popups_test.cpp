/*
 * Tests the popups that offer more cards to swipe, and those around a super invitation. The
 * fixture makes the server silent, so a test either feeds answers in through Receive and
 * ReceiveError or lifts the silence and waits with Arrives. The counters in asked show what the
 * client really sent, refills counts how often the popup reported new cards, and Left tells which
 * layers are still open. Four tests begin with OpenOverPage, which returns once the popup accepts
 * clicks.
 */
#include "economy/EnergyRefillPopup.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "ui/AlertPopup.h"
#include "versus/swipe/SuperInviteSuggestionPopup.h"
#include "versus/swipe/SuperInviteTutorialPopup.h"
#include "versus/swipe/SwipeLoadingAnim.h"
#include "versus/swipe/SwipeOutPopup.h"
#include <nlohmann/json.hpp>

// The popups over the deck of rivals.
class SwipePopups : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->levers.silent = true;
        ads.isReady = true;
        app->GetMyUser().gemCount = Cost();
    }
    int Cost() const { return app->GetParams().matchup_swipe_more_gem_cost; }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }

    // Opens the popup over an alert, which stands for the swipe page
    View OpenOverPage(int watched = 0)
    {
        page = AlertPopup::Create()->SetCancelable(true);
        page->Show();
        const View popup = Open<SwipeOutPopup>([&](auto* popup) { popup->SetData(watched, [this] { ++refills; }, page); });
        const auto spent = [this] { return server->asked["swipe_more"] + server->asked["vs_matchup_request"]; };
        const int before = spent();
        for (const char* button : {"btnBuy", "btnRandom"})
            Click(popup.Find(button));      // by a player who still swipes and has read nothing
        // Waits out the time in which the popup ignores its buttons. Both clicks above came right
        // after opening and must have sent nothing, neither a purchase nor a duel request; a click
        // after this line counts.
        Run(1.1);
        EXPECT_EQ(spent(), before);
        return popup;
    }
    // What is still open: "page ", "popup", both or nothing
    static QString Left()
    {
        Run(0.6);
        return QString(Find("AlertPopup").IsNull() ? "" : "page ") + (Find("SwipeOutPopup").IsNull() ? "" : "popup");
    }

    QPointer<AlertPopup> page;
    int refills = 0;
};

TEST_F(SwipePopups, MoreCardsCostGems)
{
    View popup = OpenOverPage();
    app->GetMyUser().gemCount = Cost() - 1;
    Click(popup.Find("btnBuy"));
    Run(0.3);
    EXPECT_EQ(server->asked["swipe_more"], 0);
    Run(0.3);
    Click(Find("ShopPopup").Find("btnClose"));
    Run(0.5);

    server->levers.silent = false;
    account.profile["gem"] = app->GetMyUser().gemCount = Cost();
    Click(popup.Find("btnBuy"));
    // A second click while the first purchase is under way must not buy again. The count of 1
    // below also covers the attempt with too few gems, which sent nothing.
    Click(popup.Find("btnBuy"));
    ASSERT_TRUE(Arrives("swipe_more"));
    EXPECT_EQ(app->GetMyUser().gemCount, 0);
    EXPECT_EQ(refills, 1);
    EXPECT_EQ(Left(), "page ");
    EXPECT_EQ(server->asked["swipe_more"], 1);
    page->Hide();
    Run(0.6);

    // The answer is lost, so the game can't know whether the purchase was made, and reads the deck again.
    app->GetMyUser().gemCount = Cost();
    server->levers.silent = true;
    Click(OpenOverPage().Find("btnBuy"));
    // The purchase went out to a silent server, so its answer never comes. The silence has to end
    // before the sockets close, or the login after the reconnect would get no answer either.
    server->levers.silent = false;
    server->CloseSockets("me");
    messages.clear();
    ASSERT_TRUE(Arrives("login_info"));
    EXPECT_EQ(refills, 2);
    EXPECT_EQ(Left(), "page ");
}

TEST_F(SwipePopups, OnlyTheVideoForCardsBringsCards)
{
    const View popup = OpenOverPage();
    app->GetMyUser().energyCount = 0;
    EnergyRefillPopup::Open();
    Run(0.5);
    Click(Find("EnergyRefillPopup").Find("btnWatch"));
    ads.End(AdResult::WATCHED);
    ASSERT_TRUE(RunUntil([this] { return server->asked["claim_video_energy_reward"] == 1; }));
    Find("EnergyRefillPopup").Destroy();
    Run(0.1);
    Click(popup.Find("btnWatch"));
    ads.End(AdResult::CLOSED_EARLY);
    Run(0.3);
    // Covers two videos: the one watched to the end for energy, which the popup beneath must not
    // take for its own, and its own one that was closed early.
    EXPECT_EQ(server->asked["swipe_more"], 0);

    // The connection is lost during the video.
    const server::Json gems = account.profile["gem"] = 100;
    Click(popup.Find("btnWatch"));
    EXPECT_EQ(ads.shown.last(), "swipe_more_video");
    server->levers.silent = false;
    server->CloseSockets("me");
    // The video may end only after the client has noticed the loss, so that the claim arises while
    // nobody is logged in and has to wait for the next login.
    ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    ads.End(AdResult::WATCHED);
    ASSERT_TRUE(Arrives("swipe_more"));
    EXPECT_EQ(refills, 1);
    EXPECT_EQ(account.profile["gem"], gems) << "the video has paid for the cards";
}

TEST_F(SwipePopups, ThePageClosesWithItUnlessThereAreCards)
{
    // Each row opens a fresh page and popup, lets one thing happen and names what Left must report
    // afterwards. The refusal not_enough_gems keeps both open, new cards keep the page alone, and
    // the rest close both.
    const struct { const char* what; std::function<void(View)> happens; QString left; } cases[] = {
        {"the button", [](View popup) { Click(popup.Find("btnClose")); }, ""},
        {"the back key", [](View) { PressBackKey(); }, ""},
        {"a tap beside the popup", [](View) { ClickAt({0, 940}); }, ""},
        {"more cards", [this](View) { Receive("swipe_more", R"({"gem": 3})"); }, "page "},
        {"fewer gems than thought", [this](View) { ReceiveError("swipe_more", "not_enough_gems"); }, "page popup"},
        {"any other refusal", [this](View) { ReceiveError("swipe_more", "type_not_found"); }, ""},
        {"the limit", [this](View) {
            ReceiveError("swipe_more", "ad_already_limit_reached");
            Run(0.6);
            // The page is an AlertPopup too, so the message about the limit is taken as the
            // topmost child of the safe area instead of by its name.
            Click(BaseLayout::GetSafeArea().Children().last().Find("btnPositive"));
        }, ""},
        {"another duel opens beneath it", [this](View) {
            Enter(Scenes::VERSUS);
            Receive("1v1_match_started", R"({"match": {"id": 9, "players": ["me"]}})");
        }, ""},
    };
    for (const auto& c : cases) {
        c.happens(OpenOverPage());
        EXPECT_EQ(Left(), c.left) << c.what;
        View(page).Destroy();
        Find("SwipeOutPopup").Destroy();
        Find("ShopPopup").Destroy();
    }
}

TEST_F(SwipePopups, OffersWhatTheServerGives)
{
    const int limit = app->GetParams().matchup_swipe_more_ad_limit;
    View popup = OpenOverPage(limit);
    const auto offered = [&] { return QString(popup.Find("btnWatch").IsActive() ? "video " : "") + (popup.Find("btnBuy").IsActive() ? "gems" : ""); };
    EXPECT_EQ(offered(), "gems");
    Receive("swipe_more_can_watch_ad", R"({"canWatch": true})");
    EXPECT_EQ(offered(), "video gems");
    ReceiveError("swipe_more_can_watch_ad", "refused");
    EXPECT_EQ(offered(), "gems");
    // This refusal takes the gems away as well, whereas the one before removed just the video.
    ReceiveError("swipe_more_can_watch_ad", "no_more_swipe_items");
    EXPECT_EQ(offered(), "");

    // The popup still offers a duel against anybody.
    app->GetMyUser().energyCount = app->GetParams().v1_random_energy_cost;
    Click(popup.Find("btnRandom"));
    Click(popup.Find("btnRandom"));
    // RunUntil stops at the first moment the count is 1, so a second request from the double click
    // gets time to show up beforehand.
    Run(0.6);
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
}

TEST_F(SwipePopups, ASuperInvitationIsSentOrNot)
{
    for (const bool isSent : {true, false}) {
        int sent = 0;
        const View popup = Open<SuperInviteSuggestionPopup>([&](auto* screen) { screen->SetData([&] { ++sent; }); });
        const Button button(popup.Find(isSent ? "btnSend" : "btnBack"));
        Click(button);
        Click(button);
        // The bool compares as 1 or 0: two clicks on btnSend call back once, clicks on btnBack not
        // at all.
        EXPECT_EQ(sent, isSent);
        Run(0.6);
        EXPECT_TRUE(Find("SuperInviteSuggestionPopup").IsNull());
    }
}

TEST_F(SwipePopups, Pictures)
{
    ASSERT_TRUE(LoadBundles());
    PictureInBothLanguages("swipe_out", [] { Open<SwipeOutPopup>(); });
    // With 99 videos watched the video button is gone as long as the limit isn't above that, which
    // leaves the gems.
    PictureInBothLanguages("swipe_out_gems", [] { Open<SwipeOutPopup>([](auto* popup) { popup->SetData(99, {}, nullptr); }); });
    PictureInBothLanguages("super_suggestion", [] { Open<SuperInviteSuggestionPopup>([](auto* popup) { popup->SetData({}); }); });
    PictureInBothLanguages("super_tutorial", [] {
        Open<SuperInviteTutorialPopup>([](auto* popup) { popup->SetData("Büyükçelebioğlu", {}); });
    });
    auto* pile = BaseLayout::FromTemplate<SwipeLoadingAnim>("Prefabs/Items/SwipeLoadingAnim", BaseLayout::GetSafeArea());
    View(pile).SetWorldPosition({});
    View(pile).SetScale(2);
    for (const char* name : {"swipe_loading_1", "swipe_loading_2", "swipe_loading_3", "swipe_loading_4"}) {
        Run(0.2);
        Picture(name);
    }
}
