/*
 * Plays the wheel of fortune against a local server and checks the picture, the angle at which it
 * stops, and the balances. A test sets the spins with SetSpins, opens the popup, lets an answer
 * start the wheel and waits with Stops for the button that collects the prize. Where the prize
 * must be known, the server is kept silent and the test hands in the answer itself. Other tests
 * cut the connection or swallow answers at chosen moments, then compare the game's balance with
 * the account's. SetSpins must come before Open when a test needs other spins than the free one
 * from SetUp.
 */
#include "economy/WheelOfFortunePopup.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include <QQuickWindow>

// The wheel of fortune: what it shows, where it stops, and that every spin is paid once, whatever comes between.
class Wheel : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ads.isReady = true;
        SetSpins(true, 0);
    }
    // Gives the account's profile and the running game the same state. If only one side changed,
    // the popup would offer a spin that the server refuses, which ARefusalLeavesNothingToCollect
    // does on purpose.
    void SetSpins(bool isFree, int videos)
    {
        server->accounts->Refresh(account);
        account.profile["daily_bonus"]["can_claim"] = app->GetMyUser().dailyBonusData.can_claim = isFree;
        account.profile["spin_rewarded_count"] = app->GetMyUser().spin_rewarded_count = videos;
    }
    // Looks the view up anew on each call, so that it also works after the popup was closed and
    // opened again.
    static View Find(const char* name) { return BaseLayout::GetSafeArea().Find("WheelOfFortunePopup").Find(name); }
    static void Open()
    {
        WheelOfFortunePopup::Open();
        Run(0.5);
        // The slices belong to the popup just opened, so they have to be fetched again after each
        // opening.
        sSlices = Find("wheel").Children();
    }
    static void Close()
    {
        Click(Find("btnClose"));
        Run(0.6);
        ASSERT_TRUE(Find("wheel").IsNull());
    }
    // How far a prize is from the pointer, in degrees clockwise.
    static double PlaceOf(int slice)
    {
        // With x as the first argument the angle is 0 on the positive y axis and grows towards
        // positive x: (0, 5) gives 0 degrees and (5, 0) gives 90.
        const QPointF prize = sSlices[slice].Find("imgReward").PositionIn(Find("arrow").Parent());
        return qRadiansToDegrees(std::atan2(prize.x(), prize.y()));
    }
    // Lets at most 150 steps of 0.1 seconds pass, 15 seconds of game time, and tells whether the
    // prize can be collected. If the button is active already, no time passes at all.
    static bool Stops()
    {
        for (int i = 0; i < 150 && !Find("btnClaimRewards").IsActive(); ++i)
            Run(0.1);
        return Find("btnClaimRewards").IsActive();
    }
    int Coins() const { return account.profile["coin"]; }

    inline static QList<View> sSlices;          // in the order of the prizes
};

TEST_F(Wheel, Look)
{
    server->levers.silent = true;
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        // The width alone tells the pictures apart, as in wheel_978 and wheel_978_video, so no two
        // sizes may share one.
        const QString name = QString("wheel_%1").arg(size.width());
        SetSpins(true, 0);
        PictureInBothLanguages(name, Open);
        SetSpins(false, 1);
        PictureInBothLanguages(name + "_video", Open);
    }
    Open();
    Receive("wheel_reward_claimed", R"({"index": 3, "reward": {"content_type": "gem", "amount": 25, "rarity": "very_rare"}})");
    // The pauses add up: the pictures are taken 0.05, 0.1, 0.2, 1.2, 3.2, 5.2 and 7.2 seconds
    // after the answer, close together where the wheel starts.
    for (const double pause : {0.05, 0.05, 0.1, 1.0, 2.0, 2.0, 2.0}) {
        static int sNumber = 0;
        Run(pause);
        Picture(QString("wheel_spin%1").arg(++sNumber));
    }
    ASSERT_TRUE(Stops());
    Picture("wheel_won");
}

TEST_F(Wheel, SlowsDownAndStopsWithThePrizeUnderThePointer)
{
    server->levers.silent = true;
    Open();
    const int coins = app->GetMyUser().coinCount;
    // Slice 3 comes twice in a row, so a wheel that already points at the prize must still make a
    // full show of turning.
    for (const int slice : {3, 3, 0, 7}) {
        Receive("wheel_reward_claimed", QString(R"({"index": %1, "reward": {"content_type": "coin", "amount": 40}})").arg(slice).toUtf8());
        EXPECT_EQ(UnseenGain::GetAll().deltaCoin, 40) << "the header doesn't show the prize yet";
        // Larger than any way the wheel can go, so the first half second only has to show that it
        // moves.
        double last = 1e9;
        for (int i = 0; i < 6; ++i) {
            const double before = Find("wheel").Rotation();
            Run(0.5);
            // The rotation falls while the wheel turns, so the difference is positive. From 100 to
            // 60 degrees is a way of 40, and the next half second must bring less.
            const double way = before - Find("wheel").Rotation();
            EXPECT_TRUE(way > 0 && way < last) << way << " after " << last;
            last = way;
        }
        PressBackKey();
        ASSERT_TRUE(Stops()) << "the back key doesn't close a wheel that turns";
        EXPECT_NEAR(PlaceOf(slice), 0, 0.01) << slice;
        EXPECT_EQ(Label(sSlices[slice].Find("txtRewardAmount")).Text(), "40");
        // Forgets the events of earlier rounds, so that the one read below comes from this click.
        events.clear();
        Click(Find("btnClaimRewards"));
        EXPECT_EQ(Heard(App::ANIMATE_HEADER_WITH_ANIM_EVENT).value(0).value<DeltaCurrencyData>().deltaCoin, 40);
        EXPECT_EQ(UnseenGain::GetAll().deltaCoin, 0);
        Run(0.5);
    }
    EXPECT_EQ(app->GetMyUser().coinCount, coins + 4 * 40) << "each prize is paid once";
    EXPECT_TRUE(Find("wheel").IsNull()) << "that was the last spin of the day";
}

TEST_F(Wheel, AFreeSpinAndThenOnesForVideos)
{
    Open();
    Click(Find("btnSpin"));
    ASSERT_TRUE(Arrives("wheel_reward_claimed"));
    ASSERT_TRUE(Stops());
    Click(Find("btnClaimRewards"));
    Run(0.1);
    EXPECT_EQ(Label(Find("txtSpinRewCount")).Text(), "3");

    // Without a watched video there is no spin, and the button is there again.
    const auto watch = [this](AdResult result) {
        // Arrives must wait for the token of this click and not find that of an earlier one.
        messages.clear();
        Click(Find("btnSpinRewarded"));
        EXPECT_FALSE(Find("btnSpinRewarded").IsActive());
        ASSERT_TRUE(Arrives("token_created"));
        ads.End(result);
        Run(0.1);
    };
    watch(AdResult::CLOSED_EARLY);
    EXPECT_TRUE(Find("btnSpinRewarded").IsActive());
    // Now the token comes but there is no video to show. The popup has to bring its button back
    // and show an alert, which is dismissed before the next try.
    ads.isReady = false;
    messages.clear();
    Click(Find("btnSpinRewarded"));
    ASSERT_TRUE(Arrives("token_created"));
    Run(0.5);
    EXPECT_TRUE(Find("btnSpinRewarded").IsActive());
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    Run(0.5);
    // The real server stays quiet, so that the answer handed in below is the only one to this
    // click.
    server->levers.silent = true;
    Click(Find("btnSpinRewarded"));
    Receive("token_created", R"({"token": ""})");
    server->levers.silent = false;
    EXPECT_TRUE(Find("btnSpinRewarded").IsActive());

    ads.isReady = true;
    watch(AdResult::WATCHED);
    ASSERT_TRUE(Arrives("wheel_reward_claimed"));
    // One free spin and one for the watched video. The three attempts without a watched video must
    // not have asked for any.
    EXPECT_EQ(server->asked["spin_wheel"], 2);
    EXPECT_EQ(app->GetMyUser().spin_rewarded_count, 1);
    ASSERT_TRUE(Stops());
    Close();
    EXPECT_EQ(UnseenGain::GetAll().deltaCoin + UnseenGain::GetAll().deltaGem, 0) << "a prize that was not collected shows when the popup has closed";
    EXPECT_EQ(app->GetMyUser().coinCount, Coins());
    EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"]);
}

TEST_F(Wheel, AConnectionLostOnTheWayCostsNoSpin)
{
    // The profile is the sign that the game has signed in again. The log is cleared first, since
    // an earlier profile would end the wait at once.
    const auto reconnect = [this] {
        server->CloseSockets("me");
        messages.clear();
        ASSERT_TRUE(Arrives("profile"));
    };
    const auto spin = [this] {
        server->asked["spin_wheel"] = 0;        // an earlier spin may have been asked for twice
        Click(Find("btnSpin"));
        // Waits until the request has reached the server; even a silent server counts it. Only
        // then is it certain that the cut which follows hits the answer and not the click.
        ASSERT_TRUE(RunUntil([this] { return server->asked["spin_wheel"] > 0; }));
    };
    // The video ends without a connection.
    SetSpins(false, 0);
    Open();
    Click(Find("btnSpinRewarded"));
    ASSERT_TRUE(Arrives("token_created"));
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    ads.End(AdResult::WATCHED);
    ASSERT_TRUE(Arrives("wheel_reward_claimed"));
    ASSERT_TRUE(Stops());
    Close();

    // The request gets lost on its way.
    SetSpins(true, 0);
    Open();
    server->levers.silent = true;
    spin();
    // The server speaks again before the reconnect, so that the repeated request gets its answer.
    server->levers.silent = false;
    reconnect();
    ASSERT_TRUE(Arrives("wheel_reward_claimed"));
    ASSERT_TRUE(Stops());
    Close();

    // The server has paid the spin, but its answer gets lost.
    SetSpins(true, 0);
    Open();
    server->levers.faults = {{.name = "spin_wheel"}};
    spin();
    reconnect();
    // The repeated request is refused because the first one used up the spin. The popup must take
    // this as paid: it offers the next video, with nothing to collect and the balances up to date.
    ASSERT_TRUE(Arrives("cannot_spin_yet"));
    Run(1);
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("AlertPopup").IsNull()) << "no alert for a spin that was paid";
    EXPECT_TRUE(Find("btnSpinRewarded").IsActive());
    EXPECT_FALSE(Find("btnClaimRewards").IsActive());
    EXPECT_EQ(app->GetMyUser().coinCount, Coins());
    EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"]);
}

TEST_F(Wheel, AnAnswerThatNeverComesLeavesTheOtherSpins)
{
    Open();
    // The order matters: the free spin has to be used up before the button for a video takes its
    // place in the second round.
    for (const auto& [request, button] : {std::pair{"spin_wheel", "btnSpin"}, {"get_spin_rewarded_token", "btnSpinRewarded"}}) {
        server->levers.faults = {{.name = request}};
        messages.clear();
        Click(Find(button));
        EXPECT_FALSE(Find(button).IsActive());
        // Long enough for the popup to stop waiting. The profile that must follow brings the
        // balance, which may include a prize whose answer was lost.
        Run(10);
        ASSERT_TRUE(Arrives("profile")) << request;
        EXPECT_TRUE(Find("btnSpinRewarded").IsActive()) << request;
        EXPECT_EQ(app->GetMyUser().coinCount, Coins());
        EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"]);
    }

    // A player who closes the popup while the answer is awaited sees the prize in the balance.
    Close();
    SetSpins(true, 0);
    Open();
    server->levers.faults = {{.name = "spin_wheel"}};
    Click(Find("btnSpin"));
    Run(3);
    // Three seconds are less than the ten given above, so the popup closes while the answer is
    // still awaited and the balance has to be updated without it.
    Close();
    EXPECT_TRUE(RunUntil([this] { return !app->GetMyUser().dailyBonusData.can_claim; })) << "the home page must not offer the same spin again";
    EXPECT_EQ(app->GetMyUser().coinCount, Coins());
    EXPECT_EQ(app->GetMyUser().gemCount, account.profile["gem"]);
}

TEST_F(Wheel, ARefusalLeavesNothingToCollect)
{
    Open();
    // Only the account changes. The game still believes in its free spin, so the button is there
    // to be clicked.
    account.profile["daily_bonus"]["can_claim"] = false;        // taken on another phone
    Click(Find("btnSpin"));
    ASSERT_TRUE(Arrives("cannot_spin_yet"));
    Run(0.5);
    Picture("wheel_refused");
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("AlertPopup").IsNull());
    EXPECT_FALSE(Find("btnClaimRewards").IsActive());
    EXPECT_TRUE(RunUntil([] { return Find("btnSpinRewarded").IsActive(); })) << "the button of the refused spin makes room for that of a video";
}
