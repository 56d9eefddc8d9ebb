#include "economy/ShareAndEarnPopup.h"
#include "economy/VideoPromoPopup.h"
#include "fixture/SignedInGame.h"
#include "unshown/IdfaRequestLayout.h"

// The popup that offers coins for a video.
class VideoPromo : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ads.isReady = true;
    }
    static View Find(const char* name) { return BaseLayout::GetSafeArea().Find("VideoPromoPopup").Find(name); }
    void OpenPopup()
    {
        // Each report of a popup is appended, so `closed` shows both how often and in which order
        // popups ended.
        VideoPromoPopup::Open([this](bool isWatched) { closed << isWatched; });
        Run(0.5);
    }

    QList<bool> closed;
};

TEST_F(VideoPromo, Look)
{
    PictureInBothLanguages("video_promo", [this] { OpenPopup(); });
    const auto share = [] { SignedInGame::Open<ShareAndEarnPopup>(); };
    PictureInBothLanguages("share_and_earn", share);
    app->GetMyUser().shareRewardClaimCnt = 3;
    PictureInBothLanguages("share", share);
}

TEST_F(VideoPromo, AVideoWatchedToItsEndIsPaidOnce)
{
    const int coins = app->GetMyUser().coinCount;
    OpenPopup();
    Click(Find("btnWatch"));
    ads.End(AdResult::CLOSED_EARLY);
    OpenPopup();
    Run(0.5);
    EXPECT_EQ(closed, QList{false}) << "the second popup has replaced the first";

    Click(Find("btnWatch"));
    // The connection is dropped while the video plays and the test waits until the game has
    // noticed. The claim therefore starts offline and has to arrive after a reconnect.
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    ads.End(AdResult::WATCHED);
    ASSERT_TRUE(Arrives("watch_earn_claimed"));
    Run(1);
    EXPECT_TRUE(Find("btnWatch").IsNull());
    EXPECT_EQ(closed, QList({false, true}));
    EXPECT_EQ(server->asked["claim_watch_earn"], 1);
    EXPECT_EQ(app->GetMyUser().coinCount, coins + 100);
}

TEST_F(VideoPromo, IsOfferedWhenOneIsDue)
{
    const double now = app->GetServerTime();
    // Times are relative to the server's clock. With four videos used, a time one second ago
    // allows the next and one second ahead forbids it; five used forbid it whatever the time.
    const struct { bool isAvailable; int used; double at; bool canWatch; } cases[] = {
        {true, 4, 0, true}, {true, 4, now - 1, true}, {true, 4, now + 1, false}, {true, 5, 0, false}, {false, 0, 0, false}};
    for (const auto& c : cases) {
        app->GetMyUser().watch_earn = {c.isAvailable, c.at, c.used};
        EXPECT_EQ(VideoPromoPopup::CanWatch(), c.canWatch) << c.isAvailable << ' ' << c.used << ' ' << c.at - now;
    }
}

// ---- The panel that prepares for the phone's question about tracking

TEST_F(VideoPromo, TheTrackingPanelStaysForASecondTime)
{
    PictureInBothLanguages("idfa", [] { IdfaRequestLayout::Create()->Show(); Run(0.6); });
    const View panel(IdfaRequestLayout::Create()->SetCancelable<IdfaRequestLayout>(true, true));
    static_cast<IdfaRequestLayout*>(panel.Item())->Show();
    Run(0.6);
    Click(panel.Find("btnContinue"));
    Run(1);
    // Continue only hides the panel: the view still exists but isn't drawn, so the same object can
    // be shown again.
    EXPECT_FALSE(panel.IsNull());
    EXPECT_FALSE(panel.IsDrawn());
}
