#include "Accounts.h"
#include "Catalogues.h"
#include "fixture/Peer.h"

namespace {
constexpr double DAY = 86400;
}

TEST(QuestionOfTheDay, AsksOnceForFreeAndThenForTicketsAndPaysEachRightAnswerOnce)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    const server::Account& account = *server.accounts->Find(ann.account["uid"]);
    const json cards = server.catalogues->Params().at("qod_rewards");
    server.ChangeProfile(account.uid, {{"ticket", 1}, {"energy", 0}});
    const auto played = [&] { return ann.Ask("get_qod", nullptr, "get_qod")["played_count"].get<int>(); };

    json state = ann.Ask("get_qod", nullptr, "get_qod");
    EXPECT_FALSE(state["remaning_qod"]);
    EXPECT_GT(state["next_qod"], server.Now());
    const json first = ann.Ask("qod", nullptr, "qod");
    const int time = first["question"]["ttl"];
    EXPECT_GT(time, first["question"]["play_time"]) << "it has to open first";
    server.levers.clockShift = 5;
    const json again = ann.Ask("qod", nullptr, "qod");
    EXPECT_EQ(again["question"]["id"], first["question"]["id"]);
    EXPECT_NEAR(again["question"]["ttl"].get<int>(), time - 5, 1);
    EXPECT_EQ(played(), 0);
    EXPECT_TRUE(ann.Ask("get_qod", nullptr, "get_qod")["remaning_qod"]);

    // Right: the card that was drawn, once, however often the answer comes.
    const json answer = {{"id", first["question"]["id"]}, {"answer", first["question"]["answer"]}};
    const json result = ann.Ask("qod_answer", answer, "qod_answered");
    EXPECT_TRUE(result["isTrue"]);
    EXPECT_EQ(ann.Ask("qod_answer", answer, "qod_answered"), result);
    EXPECT_EQ(played(), 1);
    const json card = cards[result["rewardIndex"].get<int>()];
    const std::string type = card["content_type"];
    const int before = account.profile[type];
    EXPECT_EQ(ann.Ask("qod_claim_reward", nullptr, "qod_claim_rewarded"), json({{"amount", card["amount"]}, {"content_type", type}}));
    ann.Ask("qod_claim_reward", nullptr, "nothing_to_claim");
    EXPECT_EQ(account.profile[type], before + card["amount"].get<int>());

    // Too late: the ticket is gone, and the question counts.
    const json second = ann.Ask("qod", nullptr, "qod");
    EXPECT_EQ(second["ticket"], 0);
    server.levers.clockShift += 100;
    EXPECT_EQ(played(), 2);
    EXPECT_FALSE(ann.Ask("qod_answer", {{"id", second["question"]["id"]}, {"answer", second["question"]["answer"]}}, "qod_answered")["isTrue"]);
    EXPECT_EQ(played(), 2);
    ann.Ask("qod", nullptr, "cannot_get_question");
    server.ChangeProfile(account.uid, {{"ticket", 5}});
    ann.Ask("qod", nullptr, "qod");
    server.levers.clockShift += 100;
    ann.Ask("qod", nullptr, "cannot_get_question");
    EXPECT_EQ(account.profile["ticket"], 4);

    server.levers.clockShift += DAY;
    EXPECT_EQ(ann.Ask("qod", nullptr, "qod")["ticket"], 4);
}
