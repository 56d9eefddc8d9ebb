/*
 * Covers advertisements and the popup that refills energy, both with a fake source of
 * advertisements whose outcome the test decides. The first fixture listens to the ad manager
 * itself and notes each notification as a word, so that a test can compare what was heard and in
 * which order. The second one gives client and server the same balances before the popup opens,
 * then lets the server refuse, stay silent or lose the connection. Its tests watch both the number
 * of requests and the final balances, since a payment must be made exactly once.
 */
#include "economy/AdManager.h"
#include "economy/EnergyRefillPopup.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainSceneController.h"
#include <QQuickWindow>

// ---- Advertisements

class Ads : public SignedInGame, public IAdEvent
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        AdManager::Instance()->AddListener(this);
    }
    void TearDown() override
    {
        AdManager::Instance()->RemoveListener(this);
        SignedInGame::TearDown();
    }
    void OnRewardedAdShown(const QString& reason) override { heard << "watched " + reason; }
    void OnRewardedAdDismiss() override { heard << "video gone"; }
    void OnInterstitialAdShown() override { heard << "interstitial"; }
    void OnInterstitialAdDismiss() override { heard << "interstitial gone"; }
    void OnRewardedAdLoaded() override { heard << "loaded"; }

    QStringList heard;
};

TEST_F(Ads, WhoeverAsksForAVideoLearnsHowItEnded)
{
    ads.isReady = true;
    // The callback tells the one who asked how the video ended, while listeners hear of a reward
    // only if it was watched. The dismissal follows in all three cases.
    const struct { AdResult result; QStringList heard; } cases[] = {
        {AdResult::WATCHED, {"watched spin", "video gone"}}, {AdResult::CLOSED_EARLY, {"video gone"}}, {AdResult::FAILED, {"video gone"}}};
    for (const auto& c : cases) {
        heard.clear();
        QList<AdResult> results;
        const auto ask = [&] { AdManager::Instance()->ShowVideo("spin", [&](AdResult result) { results << result; }); };
        ask();
        // The second call comes while the first video is still open. It must neither open another
        // one nor add a second result.
        ask();
        EXPECT_EQ(ads.shown, QStringList{"spin"}) << "a double tap opens one video";
        server->CloseSockets("me");
        ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
        EXPECT_FALSE(app->GetConnection().IsAlertUp()) << "no alert comes while an advertisement covers the game";
        ads.End(c.result);
        EXPECT_EQ(results, QList{c.result});
        EXPECT_EQ(heard, c.heard);
        ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; })) << "the game connects again";
        // The connection is cut a second time to show that the cover is really gone. The wait
        // after it brings the game back to a signed-in state, from which the next case starts.
        server->CloseSockets("me");
        EXPECT_TRUE(RunUntil([this] { return app->GetConnection().IsAlertUp(); })) << "the next loss is shown, as no advertisement covers the game any more";
        ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::SIGNED_IN; }));
        ads.shown.clear();
    }
}

TEST_F(Ads, APlayerWhoWaitsForAVideoHearsOfItOnce)
{
    QList<AdResult> results;
    AdManager::Instance()->ShowVideo("coin", [&](AdResult result) { results << result; });
    EXPECT_EQ(results, QList{AdResult::FAILED});
    Run(0.5);
    Picture("no_video");
    Click(BaseLayout::GetSafeArea().Find("btnPositive"));
    Run(0.5);
    ads.loads.clear();
    Run(200);
    const qsizetype tries = ads.loads.count(AdType::REWARDED);
    // Four to eight attempts in 200 seconds mean an average pause of 25 to 50 seconds.
    EXPECT_TRUE(tries >= 4 && tries <= 8) << "the pauses between two attempts grow: " << tries;
    EXPECT_EQ(heard.count("loaded"), 0);
    ads.isOffline = false;
    // The pause has grown by now, so the test leaves enough time for the next attempt to fall due.
    Run(70);
    // Asking again whether a video is ready must not announce the same video a second time.
    AdManager::Instance()->IsVideoReady();
    EXPECT_EQ(heard.count("loaded"), 1);
}

TEST_F(Ads, InterstitialsSpareNewPlayersAndThoseWhoHavePaid)
{
    const double later = app->GetServerTime() + 60;
    // A mode counts only its own games: a trivia battle needs 4 matches and ignores the 9 duels of
    // the first case, the other mode needs 2 duels. An end of the ad-free time that lies ahead, or
    // -1, silences everything, even the dismissal. In the other cases without an advertisement the
    // dismissal still comes, so a caller that waits for it can go on. The end at later - 120 lies
    // a minute in the past and no longer protects.
    const struct { ModeType mode; int matches, duels; double noAdsEndsAt; bool isReady, isShown; QStringList heard; } cases[] = {
        {ModeType::TRIVIA_BATTLE, 3, 9, 0, true, false, {"interstitial gone"}}, {ModeType::TRIVIA_BATTLE, 4, 0, 0, true, true, {"interstitial", "interstitial gone"}},
        {ModeType::ZINDLE_MODE, 9, 1, 0, true, false, {"interstitial gone"}}, {ModeType::ZINDLE_MODE, 0, 2, later - 120, true, true, {"interstitial", "interstitial gone"}},
        {ModeType::TRIVIA_BATTLE, 9, 9, 0, false, false, {"interstitial gone"}}, {ModeType::LOBBY, 9, 9, 0, true, false, {"interstitial gone"}},
        {ModeType::TRIVIA_BATTLE, 9, 9, -1, true, false, {}}, {ModeType::ZINDLE_MODE, 9, 9, later, true, false, {}}};
    for (const auto& c : cases) {
        heard.clear();
        ads.isReady = c.isReady;
        User& me = app->GetMyUser();
        me.totalMatchCount = c.matches;
        me.totalVersusMatch = c.duels;
        me.noAdsEndsAt = c.noAdsEndsAt;
        EXPECT_EQ(AdManager::Instance()->ShowInterstitialIfNeed("game_end_go_home", c.mode), c.isShown);
        // An advertisement that fails is dismissed like one that was seen, and the connection must
        // not stay marked as covered.
        if (c.isShown)
            ads.End(AdResult::FAILED);
        EXPECT_EQ(heard, c.heard) << int(c.mode) << ' ' << c.matches;
        EXPECT_FALSE(app->GetConnection().IsCoveredByAd());
    }
}

// ---- Energy

class EnergyRefill : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->accounts->Refresh(account);
        SetBalances(3, 345);
        ads.isReady = true;
    }
    // Each value goes to the client and to the server's account in one chain. If they differed,
    // the next answer from the server would change the balances under the test.
    void SetBalances(int energy, int gems)
    {
        account.profile["energy"] = app->GetMyUser().energyCount = energy;
        account.profile["gem"] = app->GetMyUser().gemCount = gems;
        account.profile["last_energy_at"] = app->GetMyUser().lastEnergyAt = app->GetServerTime();
        app->TellMyUser(true);
    }
    static View Find(const char* name) { return BaseLayout::GetSafeArea().Find("EnergyRefillPopup").Find(name); }
    static void OpenPopup()
    {
        EnergyRefillPopup::Open();
        Run(1.1);       // until then it sells nothing
    }
    void SetParam(const char* name, int value)
    {
        // The parameters are one JSON text, so a single value is changed by reading the text,
        // replacing the entry and writing all of it back.
        auto params = server::Json::parse(app->GetParamsData().params.toStdString());
        params[name] = value;
        app->SetParamsData({QString::fromStdString(params.dump()), 2});
    }
};

TEST_F(EnergyRefill, Look)
{
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        SetBalances(3, 345);
        // The previous size left the count at 99, which would hide the offer of a video.
        app->GetMyUser().video_energy_reward_count = 0;
        const QString name = QString("refill_%1").arg(size.width());
        PictureInBothLanguages(name, OpenPopup);
        app->GetMyUser().video_energy_reward_count = 99;
        PictureInBothLanguages(name + "_gems", OpenPopup);
        SetBalances(25, 345);
        PictureInBothLanguages(name + "_full", OpenPopup);
    }
}

TEST_F(EnergyRefill, OffersWhatThereIs)
{
    // The price is the missing energy divided by the rate, but at least 2 gems. With 6 of 50 at
    // rate 2, 44 are missing and cost 22; with 24 of 25 only one is missing and still costs 2. A
    // rate of 0 switches the purchase off and leaves the video. Energy at or above the capacity,
    // or a capacity of 0, leaves only the information text.
    const struct { int energy, videos, rate, capacity; bool canWatch, canBuy; const char* price; } cases[] = {
        {24, 0, 1, 25, true, true, "2"}, {23, 0, 1, 25, true, true, "2"}, {6, 0, 2, 50, true, true, "22"}, {3, 99, 1, 25, false, true, "22"},
        {3, 0, 0, 25, true, false, ""}, {25, 0, 1, 25, false, false, ""}, {26, 0, 1, 25, false, false, ""}, {0, 0, 1, 0, false, false, ""}};
    for (const auto& c : cases) {
        SetParam("gem_energy_conversion_rate", c.rate);
        SetParam("energy_capacity", c.capacity);
        app->GetMyUser().energyCount = c.energy;
        app->GetMyUser().video_energy_reward_count = c.videos;
        OpenPopup();
        EXPECT_EQ(Find("watchContainer").IsActive(), c.canWatch) << c.energy;
        EXPECT_EQ(Find("buyContainer").IsActive(), c.canBuy) << c.energy << ' ' << c.rate;
        EXPECT_EQ(Find("txtInfo").IsActive(), !c.canWatch && !c.canBuy);
        if (c.canBuy) {
            EXPECT_EQ(Label(Find("txtBuyAmount")).Text(), c.price);
        }
    }
}

TEST_F(EnergyRefill, AVideoWatchedToItsEndIsPaidWhateverHappensToTheConnection)
{
    const int reward = app->GetParams().video_energy_reward;
    OpenPopup();
    Click(Find("btnWatch"));
    ads.End(AdResult::CLOSED_EARLY);
    Run(0.5);
    EXPECT_EQ(server->asked["claim_video_energy_reward"], 0);

    Click(Find("btnWatch"));
    // The video ends while there is no connection, so the claim can reach the server only after
    // the game has signed in again. It has to arrive once, neither lost nor repeated.
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([this] { return app->GetConnection().GetState() == Connection::LOST; }));
    ads.End(AdResult::WATCHED);
    ASSERT_TRUE(Arrives("video_energy_reward_claimed"));
    EXPECT_EQ(app->GetMyUser().energyCount, 3 + reward);
    EXPECT_EQ(app->GetMyUser().video_energy_reward_count, 1);
    Run(1);
    EXPECT_TRUE(Find("btnWatch").IsNull()) << "the popup has closed";
    EXPECT_EQ(server->asked["claim_video_energy_reward"], 1);
}

TEST_F(EnergyRefill, IsBoughtOnceHoweverOftenOneTaps)
{
    OpenPopup();
    Click(Find("btnBuy"));
    Click(Find("btnBuy"));
    ASSERT_TRUE(Arrives("bought_energy"));
    EXPECT_EQ(server->asked["buy_energy"], 1);
    EXPECT_EQ(app->GetMyUser().energyCount, 25);
    // 22 units are missing from 25, at one gem each.
    EXPECT_EQ(app->GetMyUser().gemCount, 345 - 22);
}

// It opens over "Play", and its price lies at the same place.
TEST_F(EnergyRefill, WhoTapsOnPlayAgainAndAgainBuysNothing)
{
    // The helper is not used here because it would wait until the popup sells.
    EnergyRefillPopup::Open();
    // The taps come at 0.5, 1.0, 1.5 and 2.0 seconds. The last two lie beyond the opening pause of
    // about a second and still buy nothing, so each tap has to start the pause anew. Afterwards
    // 0.5 + 0.6 seconds without a tap are enough.
    for (int i = 0; i < 4; ++i) {
        Run(0.5);
        Click(Find("btnBuy"));
    }
    Run(0.5);
    EXPECT_EQ(server->asked["buy_energy"], 0);
    Run(0.6);
    Click(Find("btnBuy"));
    EXPECT_TRUE(Arrives("bought_energy"));
}

TEST_F(EnergyRefill, IsThereAlsoWhenNobodySaysSo)
{
    OpenPopup();
    // The answer to the purchase is dropped, so the client has to learn the result in another way.
    // The balance of 323 gems shows that the energy was paid for once, whatever the client did to
    // find out.
    server->levers.faults.push_back({"buy_energy", Levers::Fault::Drop});
    Click(Find("btnBuy"));
    Run(11);
    EXPECT_TRUE(RunUntil([this] { return app->GetMyUser().energyCount == 25; }));
    EXPECT_EQ(app->GetMyUser().gemCount, 345 - 22);
}

TEST_F(EnergyRefill, ARefusalBringsTheTrueBalancesAndAWayOn)
{
    OpenPopup();
    // Only the server knows of the missing gems. The client still believes in 345, so it sends the
    // request instead of stopping at its own check.
    account.profile["gem"] = 5;
    Click(Find("btnBuy"));
    ASSERT_TRUE(Arrives("insufficient_gem"));
    EXPECT_EQ(app->GetMyUser().gemCount, 5);
    Run(0.5);
    Picture("refill_no_gems");
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    EXPECT_EQ(CountOf(MainSceneController::GO_TO_SHOP_EVENT), 1);
    Run(0.5);

    SetBalances(3, 345);
    OpenPopup();
    // Now the server's energy is full while the client still shows 3. The refusal must correct the
    // energy and take no gems.
    account.profile["energy"] = 25;
    Click(Find("btnBuy"));
    ASSERT_TRUE(Arrives("energy_already_full"));
    EXPECT_EQ(app->GetMyUser().energyCount, 25);
    EXPECT_EQ(app->GetMyUser().gemCount, 345);
}
