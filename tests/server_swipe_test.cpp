/*
 * Plays the swipe deck from both sides: a server and two signed-up players, Ann and Bob, are set
 * up anew for each test, and the requests go through the two peers. The tests follow cards from
 * the deck to a like, a pass or an undo, and two likes to a match. Prices show in the gems of the
 * answers, which start at 50. Some requests are sent twice, since a client repeats what got no
 * answer, and the repeat must not cost again.
 */
#include "Clock.h"
#include "fixture/Peer.h"

namespace {
// Ann and Bob are two people. Bots do nothing here.
struct ServerSwipe : testing::Test
{
    void SetUp() override
    {
        ASSERT_TRUE(server.Listen());
        server.levers.botsWait = 1e9;
        ann.SignUp("Ann");
        bob.SignUp("Bob");
        a = ann.account["uid"];
        b = bob.account["uid"];
    }
    static json List(Peer& peer) { return peer.Ask("swipe_list", nullptr, "swipe_list"); }
    // Decides about a card; isLiked false is a pass. The last parameter names the message to wait
    // for, so a test of a refusal gives the name of the error there.
    static json Act(Peer& peer, const char* reason, const json& to, bool isLiked = true, const char* answer = "swipe_action")
    {
        return peer.Ask("swipe_action", {{"reason", reason}, {"to_id", to}, {"val", isLiked}}, answer);
    }

    // Declared before the peers, which are built with it: members are constructed in this order
    // and destroyed in reverse.
    GameServer server;
    Peer ann{server}, bob{server};
    std::string a, b;
};
}

TEST_F(ServerSwipe, TwoWhoLikeEachOtherPlay)
{
    const json list = ann.Ask("swipe_add_to_list", {{"id", b}}, "swipe_list");
    EXPECT_EQ(list["current_order"], 1);
    EXPECT_EQ(list["items"][0]["user"]["uid"], b);
    EXPECT_EQ(list["items"][0]["list_order"], -1);
    // A superlike costs 5 of the 50 gems. No match was running, which existing_match tells with
    // -1.
    EXPECT_EQ(Act(ann, "superlike", b), (json{{"funds", {{"gem", 45}, {"coin", 500}}}, {"match_up", false}, {"existing_match", -1}}));
    EXPECT_EQ(Act(ann, "superlike", b)["funds"]["gem"], 45) << "a request that is repeated, as its answer was lost, costs nothing more";

    const json cards = List(bob)["items"];
    const auto invited = std::find_if(cards.begin(), cards.end(), [this](const json& card) { return card["user"]["uid"] == a; });
    ASSERT_NE(invited, cards.end());
    EXPECT_EQ((*invited)["reason"], "superlike");
    const json match = Act(bob, "like", a);
    EXPECT_EQ(match["match_up"], true);
    EXPECT_EQ(match["existing_match"], -1);
    const json started = bob.Hear("1v1_match_started")["match"];
    EXPECT_EQ(started["opponent"]["uid"], a);
    // Bob's like completed the pair, so he and Ann get messages of different names, but with the
    // id of the same match.
    const json told = ann.Hear("1v1_swipe_match_started")["match"];
    EXPECT_EQ(told["id"], started["id"]);
    EXPECT_EQ(told["matchup_type"], "superlike");
    const json again = Act(ann, "superlike", b);
    EXPECT_EQ(again["existing_match"], started["id"]) << "the two play already";
    EXPECT_EQ(again["funds"]["gem"], 45) << "so the invitation costs nothing";
}

TEST_F(ServerSwipe, WhoMeetsInTheDeckHasNoInvitationLeftToAnswer)
{
    ann.Ask("vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", b}}, "request_added");
    EXPECT_EQ(bob.Ask("get_vs_match_requests", nullptr, "vs_match_requests")["list"].size(), 1u);
    Act(ann, "like", b);
    Act(bob, "like", a);
    EXPECT_TRUE(bob.Ask("get_vs_match_requests", nullptr, "vs_match_requests")["list"].empty());
}

TEST_F(ServerSwipe, APassTakesBackALikeWhoseAnswerWasLost)
{
    Act(ann, "like", b);
    Act(ann, "like", b, false);
    EXPECT_EQ(Act(bob, "like", a)["match_up"], false);
}

TEST_F(ServerSwipe, EachCardIsDecidedOnceAndTheLastCanBeTakenBack)
{
    const json cards = List(ann)["items"];
    ASSERT_GE(cards.size(), 10u);
    const auto uid = [&](int place) { return cards[place]["user"]["uid"]; };
    for (int place = 0; place < 3; ++place)
        Act(ann, "like", uid(place), false);
    EXPECT_EQ(List(ann)["current_order"], 4);
    EXPECT_EQ(Act(ann, "undo", uid(2))["funds"]["gem"], 50) << "the first undo is free";
    EXPECT_EQ(Act(ann, "undo", uid(2))["funds"]["gem"], 50) << "a request that is repeated, as its answer was lost, costs nothing more";
    EXPECT_EQ(Act(ann, "undo", uid(1))["funds"]["gem"], 48);
    // Cards 1 and 2 are passed again, then one undo of card 1 takes back both for the price of
    // one: 48 - 2 = 46.
    for (int place = 1; place < 3; ++place)
        Act(ann, "like", uid(place), false);
    EXPECT_EQ(Act(ann, "undo", uid(1))["funds"]["gem"], 46) << "a client that missed the answer about the last card takes back the one before";
    Act(ann, "undo", uid(7), true, "nothing_to_undo");
    // Only card 0 is still decided, so the deck stands at 2; the refused undo of card 7 moved
    // nothing.
    EXPECT_EQ(List(ann)["current_order"], 2);
    server.ChangeProfile(a, {{"gem", 1}});
    EXPECT_EQ(Act(ann, "undo", uid(0), true, "not_enough_gems"), (json{{"gem", 1}}));

    // A day and one second, so the date changes whatever the hour is.
    server.levers.clockShift = 86401;
    const json next = List(ann);
    EXPECT_EQ(next["current_order"], 1) << "a new deck every day";
    EXPECT_EQ(ann.SignIn()["free_usage"]["undo_used"], false);
    // One card of the later deck is decided too. That deck and the first one both stand at 2 now,
    // so a 1 after the clock goes back can only come from a fresh deck.
    Act(ann, "like", next["items"][0]["user"]["uid"], false);
    server.levers.clockShift = 0;
    EXPECT_EQ(List(ann)["current_order"], 1) << "a clock that was ahead doesn't keep the new deck away";
}

TEST_F(ServerSwipe, VideosAndGemsBringMoreCards)
{
    const size_t count = List(ann)["items"].size();
    ann.Ask("swipe_more", {{"value", "love"}}, "type_not_found");
    for (int video = 0; video < 3; ++video) {
        EXPECT_EQ(ann.Ask("swipe_more_can_watch_ad", nullptr, "swipe_more_can_watch_ad")["canWatch"], true);
        ann.Ask("swipe_more", {{"value", "ad"}}, "swipe_more");
    }
    EXPECT_EQ(ann.Ask("swipe_more_can_watch_ad", nullptr, "swipe_more_can_watch_ad")["canWatch"], false);
    ann.Ask("swipe_more", {{"value", "ad"}}, "ad_already_limit_reached");
    EXPECT_EQ(ann.Ask("swipe_more", {{"value", "gem"}}, "swipe_more")["gem"], 40);
    EXPECT_EQ(List(ann)["items"].size(), count + 25);
    ann.Ask("swipe_more", {{"value", "gem"}}, "swipe_more");
    ann.Ask("swipe_more", {{"value", "gem"}}, "no_more_swipe_items");
    // Two purchases at 10 gems each; the refused third one took nothing.
    EXPECT_EQ(ann.SignIn()["gem"], 30);
}
