/*
 * Checks what players pay and get: purchases, the limits on daily gifts, and whether the game's
 * own record keeps up with the server's. Some tests talk to a listening server through a peer,
 * others call the server's functions on an account directly. The last part runs the real game
 * client beside the server and compares both after each request. Days are passed by shifting the
 * server's clock, and balances are read from the live account, so each step builds on the ones
 * before it.
 */
#include "Catalogues.h"
#include "Rewards.h"
#include "Shop.h"
#include "fixture/Peer.h"
#include "fixture/SignedInGame.h"
#include "protocol/EconomyMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/WebSocketManager.h"
#include <ctime>

using enum WebSocketDataType;

namespace {
constexpr double DAY = 86400;
}

TEST(Shop, TakesThePriceOfTheCatalogueAndNothingForARefusal)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    const server::Account& account = *server.accounts->Find(ann.account["uid"]);
    const auto buy = [&](const std::string& product, const std::string& answer) {
        // Each request claims a price of 1 coin. The balances below show that the server goes by
        // its catalogue instead.
        return ann.Ask("purchase", {{"product_id", "com.vorbex.trivia." + product}, {"platform", "android"}, {"currency", "coin"}, {"amount", 1}}, answer);
    };
    server.ChangeProfile(account.uid, {{"gem", 1000}, {"coin", 899}});
    // The balances are running totals after each purchase. The first coin_1500 takes 40 gems (1000
    // to 960) and adds 1500 coins (899 to 2399); a refusal repeats the line before it. Buying
    // treasure_2 also closes treasure_0, and the order matters, since coin_5000 fails only because
    // 90 gems are left.
    const struct { const char *product, *answer; int gems, coins; } purchases[] = {
        {"ticket_3", "insufficient_gold", 1000, 899},
        {"ticket_4", "not_for_sale", 1000, 899},
        {"coin_1500", "purchased", 960, 2399},
        {"coin_1500", "purchased", 920, 3899},
        {"special_day_space", "purchased", 470, 8899},
        {"special_day_space", "not_for_sale", 470, 8899},
        {"promo_weekend", "purchased", 230, 20899},
        {"promo_weekend", "not_for_sale", 230, 20899},
        {"treasure_2", "purchased", 140, 20899},
        {"treasure_0", "not_for_sale", 140, 20899},
        {"starter", "purchased", 240, 18399},
        {"starter", "not_for_sale", 240, 18399},
        {"profile_upload", "purchased", 90, 18399},
        {"profile_upload", "not_for_sale", 90, 18399},
        {"coin_5000", "insufficient_gem", 90, 18399}};
    for (const auto& c : purchases) {
        buy(c.product, c.answer);
        EXPECT_EQ(account.profile["gem"], c.gems) << c.product;
        EXPECT_EQ(account.profile["coin"], c.coins) << c.product;
    }
    const double adFreeUntil = account.profile["no_ads_ends_at"];
    EXPECT_NEAR(adFreeUntil, server.Now() + 7 * DAY, 60);
    server.ChangeProfile(account.uid, {{"total_match", 3}});
    // Three matches are enough to be shown offers, so the list is empty because both have been
    // bought.
    EXPECT_EQ(ann.SignIn()["campaigns"], json::array());

    // The weekend's offer comes back. The special day's doesn't: the player has its avatar already.
    server.levers.clockShift = 3 * DAY;
    server.ChangeProfile(account.uid, {{"gem", 1000}, {"total_match", 2}});
    EXPECT_EQ(ann.SignIn()["campaigns"], json::array()) << "a newcomer gets no offers";
    server.ChangeProfile(account.uid, {{"total_match", 3}});
    const json campaigns = ann.SignIn()["campaigns"];
    ASSERT_EQ(campaigns.size(), 1u);
    EXPECT_EQ(campaigns[0]["product_id"], "com.vorbex.trivia.promo_weekend");
    EXPECT_GT(campaigns[0]["ends_at"], server.Now());
    buy("promo_weekend", "purchased");
    // The second purchase adds its week to the end of the first, though only three days have
    // passed: 14 days in all, not 10.
    EXPECT_EQ(account.profile["no_ads_ends_at"], adFreeUntil + 7 * DAY);
}

TEST(Shop, NobodyGetsRichByChangingToAndFro)
{
    GameServer server;
    const json products = server.catalogues->Get("products", "US")["products"];
    double cheapest = 1e9, best = 0; // in coins for a gem
    for (const json& product : products) {
        // A product without content counts as amount 0. Dividing by it gives infinity, which can't
        // become the cheapest, and 0 coins can't become the best.
        const double cost = product["cost"], amount = product["content"].empty() ? 0 : product["content"][0].value("amount", 0.0);
        if (product["section"] == "gem")
            cheapest = std::min(cheapest, cost / amount);
        if (product["section"] == "coin")
            best = std::max(best, amount / cost);
    }
    // Both rates are in coins for a gem. A pack of 1500 coins for 40 gems gives 37.5, so if a gem
    // could be bought for less than that, changing back and forth would make coins from nothing.
    EXPECT_GT(cheapest, best);
}

TEST(Gifts, AreThereOnceADayHoweverOftenOneAsks)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    const server::Account& account = *server.accounts->Find(ann.account["uid"]);
    // The second day repeats the whole course, which shows that every limit reached on the first
    // has been lifted.
    for (int day = 0; day < 2; ++day) {
        server.levers.clockShift = day * DAY;
        ann.Ask("spin_wheel", nullptr, "wheel_reward_claimed");
        ann.Ask("spin_wheel", nullptr, "cannot_spin_yet");
        for (int video = 0; video < 3; ++video) {
            const json token = ann.Ask("get_spin_rewarded_token", nullptr, "token_created");
            // Asking again gives the token that is still unused, so repeated requests can't pile
            // up spins. The video's ticket card below works the same way.
            EXPECT_EQ(ann.Ask("get_spin_rewarded_token", nullptr, "token_created"), token);
            ann.Ask("spin_wheel", token, "wheel_reward_claimed");
            ann.Ask("spin_wheel", token, "cannot_spin_yet");

            const int tickets = account.profile["ticket"];
            const json card = ann.Ask("get_video_ticket_reward", nullptr, "video_ticket_rewarded");
            EXPECT_EQ(ann.Ask("get_video_ticket_reward", nullptr, "video_ticket_rewarded"), card);
            EXPECT_EQ(ann.Ask("claim_video_ticket_reward", nullptr, "video_ticket_reward_claimed")["reward"], card["reward"]);
            ann.Ask("claim_video_ticket_reward", nullptr, "nothing_to_claim");
            // The number of tickets was read before the card was drawn, so this also shows that
            // the refused second claim added nothing.
            EXPECT_EQ(account.profile["ticket"], tickets + card["reward"]["amount"].get<int>());
        }
        // After three videos the answer keeps its type but carries an empty token.
        EXPECT_EQ(ann.Ask("get_spin_rewarded_token", nullptr, "token_created")["token"], "");
        ann.Ask("get_video_ticket_reward", nullptr, "limit_reached");
        EXPECT_GT(account.profile["video_ticket_reward_avl_at"], server.Now());
        const json coins = ann.Ask("claim_watch_earn", nullptr, "watch_earn_claimed");
        EXPECT_EQ(coins["used_count"], 1) << "the videos of the day before no longer count";
        EXPECT_LT(coins["available_at"], server.Now());
    }
}

TEST(Gifts, NoWaitOutlastsAClockThatWasAhead)
{
    GameServer server;
    server::Account& account = server.accounts->Create("me", "Ann", "US", 1);
    const json& params = server.catalogues->Params();
    const double renewal = params["energy_renew_min"].get<double>() * 60, videos = params["watch_earn_period"];
    // As if saved while the clock ran 30 days ahead. Taken literally, these times would keep the
    // player waiting for a month.
    account.profile.update({{"energy", 3}, {"last_energy_at", server.Now() + 30 * DAY},
                            {"watch_earn", {{"available", false}, {"available_at", server.Now() + 30 * DAY + videos}, {"used_count", 5}}}});
    // This gives no energy yet, but brings the times back to the present: one renewal period later
    // the player has exactly one renewal more.
    server.accounts->Refresh(account);
    EXPECT_EQ(account.profile["energy"], 3);
    server.levers.clockShift = renewal + 1;
    server.accounts->Refresh(account);
    EXPECT_EQ(account.profile["energy"], 3 + params["energy_renew_amount"].get<int>());
    server.levers.clockShift = videos + 1;
    server.accounts->Refresh(account);
    EXPECT_EQ(account.profile["watch_earn"]["available"], true);
}

TEST(Gifts, ChestsAndSpinsBeginAnewAtThePlayersMidnightAndVideosAtThatOfTheServer)
{
    // In this notation the sign is turned round: TRT-3 lies three hours ahead of UTC. The player's
    // midnight is therefore 180 minutes before the server's.
    qputenv("TZ", "TRT-3");
    tzset();
    GameServer server;
    server::Account& account = server.accounts->Create("me", "Ann", "US", 1);
    // Unix time counts UTC days of 86400 seconds, so rounding down and adding one day gives the
    // next UTC midnight.
    const double midnight = (std::floor(server.Now() / DAY) + 1) * DAY;
    // Minutes are counted from the server's midnight. The chest holds 100 at first and gets 50
    // each time: 150 at -181, then a new day at -180 leaves only the 50 of -179, then 100 and 150.
    // The spin comes back at the same moment, while the video count lasts until after 0.
    const struct { int minutes, score; bool canSpin; int videos; } times[] = {{-181, 150, false, 1}, {-179, 50, true, 1}, {-1, 100, true, 1}, {1, 150, true, 0}};
    server.levers.clockShift = midnight - 4 * 3600 - server.Now();
    server.accounts->Refresh(account);
    account.profile["daily_bonus"]["can_claim"] = false;
    account.profile["video_ticket_reward_count"] = 1;
    server::AddToChest(server, account, 100);
    for (const auto& c : times) {
        // `Now` already includes the shift, so only the distance still missing is added.
        server.levers.clockShift += midnight + c.minutes * 60 - server.Now();
        server::AddToChest(server, account, 50);
        EXPECT_EQ(account.profile["chest"]["total_score"], c.score) << c.minutes;
        EXPECT_EQ(account.profile["daily_bonus"]["can_claim"], c.canSpin) << c.minutes;
        EXPECT_EQ(account.profile["video_ticket_reward_count"], c.videos) << c.minutes;
    }
    // The zone belongs to the whole process, and later tests would otherwise run in it.
    qunsetenv("TZ");
    tzset();
}

TEST(Gifts, ANewDayBeginsForWhomTheFileBrings)
{
    GameServer server;
    server::Account& account = server.accounts->Create("me", "Ann", "US", 1);
    account.profile["watch_earn"]["used_count"] = 2;
    // A reference into the profile that is held while a key is added would then point to the old
    // place.
    account.profile = json(account.profile);        // as read from the file: the first key that is added moves the others in memory
    server.accounts->Refresh(account);
    EXPECT_EQ(account.profile["watch_earn"]["used_count"], 0);
}

// Keeps the game and the server side by side: each request goes through the real client, and
// afterwards both records must match.
class Purse : public SignedInGame
{
protected:
    Purse() { account.profile["total_match"] = 3; }         // enough matches to get offers
    void SetUp() override
    {
        SignedInGame::SetUp();
        User& me = app->GetMyUser();
        // No message tells the game about these gifts, so each one is made on both sides by hand.
        // Changing only one side would break every comparison that follows.
        account.profile["gem"] = me.gemCount = 5000;
        account.profile["coin"] = me.coinCount = 100'000;
        server::AddToChest(*server, account, 1800);
        me.daily_chest.total_score += 1800;
    }
    // The record in the game must say the same as the profile that a new sign-in would bring.
    void ExpectAgreement(const std::string& after)
    {
        json profile = account.profile;
        // Offers are worked out at sign-in and not taken from the stored profile, so they have to
        // be added for the comparison.
        profile["campaigns"] = server::Campaigns(*server, account.profile);
        const auto sent = ObjectExtension::VXFromJson<GetProfileResponse>(QString::fromStdString(profile.dump()));
        ASSERT_TRUE(sent);
        GetProfileResponse held;
        held.user = app->GetMyUser();
        // Both sides pass through the same type and the same `ToJson`, so a difference lies in the
        // values and not in how they are written.
        json there = json::parse(sent->ToJson().toStdString()), here = json::parse(held.ToJson().toStdString());
        there["daily_bonus"].erase("claimed_at"); // game and server take this time from different clocks
        here["daily_bonus"].erase("claimed_at");
        for (const char* key : {"gem", "coin", "ticket", "energy", "inventory", "customization", "campaigns", "one_time_products", "chest", "daily_bonus",
                                "spin_rewarded_count", "video_ticket_reward_count", "video_ticket_reward_avl_at"})
            EXPECT_EQ(here[key], there[key]) << key << " after " << after;
    }
    template <class Request>
    void Ask(const Request& request, const char* answer)
    {
        // An answer left from an earlier request could otherwise pass for this one.
        messages.clear();
        WebSocketManager::Instance()->Send(request);
        ASSERT_TRUE(Arrives(answer)) << answer;
        ExpectAgreement(answer);
    }
};

TEST_F(Purse, HoldsTheSameHereAndOnTheServer)
{
    ExpectAgreement("the sign-in");
    bool isTreasureGone = false;
    for (const VXProduct& product : app->GetProductsData().products) {
        PurchaseRequest request;
        request.product_id = product.product_id;
        SCOPED_TRACE(product.product_id.toStdString());
        // Only the first decoy can be bought. `std::exchange` runs just for decoys: it returns
        // false for the first and true for the later ones, which must be refused.
        Ask(request, product.is_decoy && std::exchange(isTreasureGone, true) ? "not_for_sale" : "purchased");
    }
    for (int chest = 0; chest < 4; ++chest)
        Ask(CLAIM_DAILY_CHEST_REQUEST, "chest_claimed");
    Ask(CLAIM_DAILY_CHEST_REQUEST, "not_claimable");
    Ask(SPIN_WHEEL_REQUEST, "wheel_reward_claimed");
    Ask(GET_SPIN_REWARDED_TOKEN, "token_created");
    SpinWheelRequest spin;
    // The token is taken from the server's profile, where the request before has left it.
    spin.token = QString::fromStdString(account.profile["spin_token"]);
    Ask(spin, "wheel_reward_claimed");
    Ask(GET_VIDEO_TICKET_REWARD_REQUEST, "video_ticket_rewarded");
    Ask(CLAIM_VIDEO_TICKET_REWARD_REQUEST, "video_ticket_reward_claimed");
}
