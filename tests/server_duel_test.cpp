/*
 * Plays duels between two signed-up players against a listening server, checking both the answers
 * to requests and the messages that reach the other side. The match id goes into `id` when a duel
 * starts, and the helpers for questions and answers depend on it. A turn is three rounds of
 * getting a question and answering it; after the second player's turn both attack before the next
 * round's questions. Tests pass time by moving `clockShift` and then calling `CatchUp`, which
 * makes the server act on what has run out.
 */
#include "Accounts.h"
#include "Clock.h"
#include "Duels.h"
#include "fixture/Peer.h"
#include <QTemporaryDir>

namespace {
// Ann and Bob are two people. Bots do nothing unless a test lets them.
struct ServerDuel : testing::Test
{
    void SetUp() override
    {
        ASSERT_TRUE(server.Listen());
        // So long a wait keeps bots out of a match that stands open between Ann's request and
        // Bob's. The test with a lone player sets it to 0.
        server.levers.botsWait = 1e9;
        ann.SignUp("Ann");
        bob.SignUp("Bob");
        a = ann.account["uid"];
        b = bob.account["uid"];
    }
    // Ann's request opens a match at once and Bob's joins it, so Ann is side 0 and Bob side 1.
    // Swapping the two requests would turn round every score and winner checked below.
    json Begin()
    {
        ann.Ask("vs_matchup_request", {{"req_type", "random"}, {"vs_type", "1v1"}}, "1v1_match_started");
        const json match = bob.Ask("vs_matchup_request", {{"req_type", "random"}, {"vs_type", "1v1"}}, "1v1_match_started")["match"];
        id = match["id"];
        ann.Hear("vs_opponent_found");
        return match;
    }
    // Reads the answer from the server's own record, because the question sent to a player leaves
    // it out. It needs a question that is still open.
    int Right() { return server::OpenQuestion(*server.Get<server::Duels>().Find(id)).answer; }
    json Get(Peer& peer) { return peer.Ask("vs_get_question", {{"id", id}}, "vs_get_question")["question"]; }
    json Answer(Peer& peer, bool isRight, const std::string& next)
    {
        // The wrong answer stays within the three options: if 2 is right it sends 0, if 0 is right
        // it sends 1.
        return peer.Ask("vs_answer", {{"match_id", id}, {"answer", isRight ? Right() : (Right() + 1) % 3}}, next);
    }
    // Plays a turn of three questions: the first `right` answers are right, the others wrong. Declines each extra life.
    json Play(Peer& peer, int right, const std::string& end)
    {
        json reply;
        for (int question = 0; question < 3; ++question) {
            const std::string next = question < 2 ? "vs_next_question" : end;
            const bool isRight = question < right;
            Get(peer);
            // A wrong answer first leads to the offer of an extra life, and the duel moves on only
            // when that is settled. With `right` = 1 the second question brings vs_next_state,
            // then vs_next_question once the offer is declined. Leaving out "accepted" is what
            // declines it.
            reply = Answer(peer, isRight, isRight ? next : "vs_next_state");
            if (!isRight)
                reply = peer.Ask("vs_extra_life", {{"match_id", id}, {"with", "ad"}}, next);
        }
        return reply;
    }

    // Must stay above the peers: they are built from it and have to be destroyed before it.
    GameServer server;
    Peer ann{server}, bob{server};
    std::string a, b;
    int id = 0;
};
}

TEST_F(ServerDuel, TwoPlayersPlayItToItsEnd)
{
    const json match = Begin();
    EXPECT_EQ(match["players"], json::array({a, b}));
    EXPECT_EQ(match["opponent"]["uid"], a);
    EXPECT_EQ(match["board"][1]["round_scores"], json::array({0}));

    // Ann answers the first question rightly, the second wrongly with an extra life, the third too late.
    const json question = Get(ann);
    bob.Hear("vs_question");
    EXPECT_EQ(question["players"][0]["answer"], -1);
    EXPECT_EQ(question["players"][0]["answer_type"], "");
    EXPECT_FALSE(question.contains("answer"));
    // Asking again gives the same open question, not a new one.
    EXPECT_EQ(Get(ann), question);
    EXPECT_EQ(Answer(ann, true, "vs_next_question")["answer"]["correct"], true);
    const json heard = bob.Hear("vs_next_question")["answer"];
    EXPECT_GT(heard["score"], 80);
    // Bob will get the same question in his turn, so he learns how Ann did but not the solution.
    EXPECT_FALSE(heard.contains("correct_answer"));
    const json seen = bob.Ask("vs_match", {{"id", id}}, "vs_match")["match"]["rounds"][0]["questions"][0];
    EXPECT_EQ(seen["players"][0]["answer_type"], "correct");
    EXPECT_FALSE(seen.contains("text"));                  // Bob has yet to answer this question

    Get(ann);
    const json missed = Answer(ann, false, "vs_next_state");
    EXPECT_EQ(missed["state"], "extra_life");
    const json extra = ann.Ask("vs_extra_life", {{"match_id", id}, {"accepted", true}, {"with", "gem"}}, "vs_extra_life")["question"];
    EXPECT_EQ(extra["players"][0]["answer_type"], "");
    EXPECT_EQ(Answer(ann, true, "vs_next_question")["answer"]["correct"], true);
    EXPECT_EQ(ann.SignIn()["gem"], 50);                    // the first extra life is free
    ann.Ask("vs_match", {{"id", id}}, "vs_match");

    Get(ann);
    // Lets the question's time run out without waiting for it.
    server.levers.clockShift = 20;
    server.clock->CatchUp();
    EXPECT_TRUE(ann.Hear("vs_question_expired")["answer"].contains("correct_answer"));
    const json turn = bob.Hear("vs_next_turn");
    EXPECT_EQ(turn["turn"], 1);
    EXPECT_FALSE(turn.contains("answer"));

    // Bob answers, then attacks Ann's next questions. Ann attacks Bob's questions of the same round.
    Play(bob, 3, "vs_next_state");
    bob.Ask("vs_attack", {{"match_id", id}, {"boosters", {{{"ids", {1, 1, 1}}}}}}, "cannot_attack");
    // The refused attack has cost Bob nothing but the try. An entry without "q_index" counts for
    // question 0, which is why Ann's first question later carries obstacles 1 and 2; the empty
    // list for question 1 is accepted too.
    EXPECT_EQ(bob.Ask("vs_attack", {{"match_id", id}, {"boosters", {{{"ids", {1, 2}}}, {{"q_index", 1}, {"ids", json::array()}}}}}, "vs_next_round")["coin"], 440);
    EXPECT_EQ(ann.Hear("vs_chat_mgs_received")["data"]["count"], 2);
    EXPECT_EQ(ann.Hear("vs_next_round")["round"], 2);
    // The new round has begun, but Ann has to make her own attack before she gets a question.
    ann.Ask("vs_get_question", {{"id", id}}, "not_now");
    ann.Ask("vs_attack", {{"match_id", id}, {"boosters", {{{"q_index", 2}, {"ids", {2}}}}}}, "vs_next_state");
    EXPECT_EQ(Get(ann)["players"][0]["obstacles"], json::array({1, 2}));
    ann.Ask("vs_use_instant_booster", {{"match_id", id}, {"b_id", 9}}, "vs_instant_booster_used");
    ann.Ask("vs_use_instant_booster", {{"match_id", id}, {"b_id", 9}}, "booster_already_used");

    Play(ann, 0, "vs_next_turn");
    // Bob lets the time of the last question run out.
    for (int question = 0; question < 2; ++question) {
        Get(bob);
        Answer(bob, true, "vs_next_question");
    }
    Get(bob);
    server.levers.clockShift += 20;
    server.clock->CatchUp();
    EXPECT_TRUE(bob.Hear("vs_game_over")["answer"].contains("correct_answer"));
    const json end = ann.Hear("vs_game_over");
    EXPECT_EQ(end["summary"]["end_type"], "normal");
    EXPECT_GT(end["summary"]["players"][1]["delta_trophy"], 0);
    EXPECT_EQ(bob.SignIn()["trophy"], end["summary"]["players"][1]["delta_trophy"]);

    const json row = ann.Ask("get_vs_matches", nullptr, "vs_matches")["vs_matches"][0];
    EXPECT_EQ(row["vs_state"], "game_over");
    EXPECT_EQ(row["winner_side"], 1);
    const json session = ann.Ask("get_vs_sessions", nullptr, "vs_match_sessions")["sessions"][0];
    EXPECT_EQ(session["h2h"], json::array({0, 1}));
    EXPECT_EQ(session["last_msg"]["type"], "vs_match");
    // Bob takes both rounds: three right answers against Ann's two, then two against none.
    EXPECT_EQ(session["last_msg"]["data"]["score"], json::array({0, 2}));
}

TEST_F(ServerDuel, AClockThatIsPutBackGivesNoMorePointsThanAQuestionHas)
{
    Begin();
    Get(ann);
    // The answer now seems to come an hour before the question. Without a limit, the negative time
    // would earn more than the full 100 points.
    server.levers.clockShift = -3600;
    EXPECT_EQ(Answer(ann, true, "vs_next_question")["answer"]["score"], 100);
}

TEST_F(ServerDuel, GoesOnAfterAQuestionThatCannotBeAsked)
{
    Begin();
    // A reference into the running match, so the damage below hits the questions that Ann is about
    // to get.
    json& questions = server.Get<server::Duels>().Find(id)->at("rounds")[0];
    questions[0]["question"]["source"]["en"].erase("options");
    questions[1]["question"]["source"].erase("id");
    for (int question = 0; question < 2; ++question) {
        ann.Ask("vs_get_question", {{"id", id}}, "server_error");
        server.levers.clockShift += 20;
        server.clock->CatchUp();
        ann.Hear("vs_question_expired");
    }
    EXPECT_EQ(Get(ann)["id"], questions[2]["question"]["source"]["id"]);
}

TEST_F(ServerDuel, WhoWinsMoreRoundsWinsWhateverThePoints)
{
    struct Case { std::vector<std::pair<int, int>> right; json score; int winner; };
    // Each pair holds the right answers of Ann and Bob in a round. In the first case Ann has 2
    // right answers in all and Bob 3, yet she wins two rounds to one. The second ends after two
    // rounds, as Bob can't be caught. In the third, the last round is a draw and so is the duel.
    for (const auto& [rounds, score, winner] : {Case{{{1, 0}, {0, 3}, {1, 0}}, {2, 1}, 0}, {{{0, 1}, {0, 1}}, {0, 2}, 1}, {{{1, 0}, {0, 3}, {0, 0}}, {1, 1}, server::NOBODY}}) {
        SCOPED_TRACE(score.dump());
        Begin();
        // Stands in for the score before the first round, so that the check on Ann's turn works
        // there too.
        json reply{{"score", {0, 0}}};
        for (size_t round = 0; round < rounds.size(); ++round) {
            if (round > 0) {
                reply = bob.Ask("vs_attack", {{"match_id", id}}, "vs_next_round");
                ann.Ask("vs_attack", {{"match_id", id}}, "vs_next_state");
            }
            EXPECT_EQ(Play(ann, rounds[round].first, "vs_next_turn")["score"], reply["score"]) << "Ann's turn doesn't decide a round before Bob has answered";
            reply = Play(bob, rounds[round].second, round + 1 < rounds.size() ? "vs_next_state" : "vs_game_over");
        }
        EXPECT_EQ(reply["score"], score);
        EXPECT_EQ(reply["summary"]["players"][1]["score"], score[1]);
        EXPECT_EQ(ann.Ask("vs_match", {{"id", id}}, "vs_match")["match"]["winner_side"], winner);
        EXPECT_EQ(ann.Ask("get_vs_sessions", nullptr, "vs_match_sessions")["sessions"][0]["last_score"], score);
    }
}

TEST_F(ServerDuel, APlayerAloneFindsABotThatTakesItsTurns)
{
    server.levers.botsWait = 0;
    id = ann.Ask("vs_matchup_request", {{"req_type", "random"}, {"vs_type", "1v1"}}, "1v1_match_started")["match"]["id"];
    ann.Hear("vs_opponent_found");
    const json* duel = server.Get<server::Duels>().Find(id);
    // The limit on moves makes a bot that gets stuck fail the test instead of hanging it. Ann is
    // side 0, so turn 1 is the bot's, and catching up lets it move.
    for (int moves = 0; moves < 200 && !server::IsOver(*duel); ++moves) {
        if (duel->at("turn") == 1)
            server.clock->CatchUp();
        else if (duel->at("state") == "attack")
            ann.Ask("vs_attack", {{"match_id", id}}, "vs_next_state");
        else
            Play(ann, 3, "vs_next_turn");
        QCoreApplication::processEvents();
    }
    EXPECT_TRUE(server::IsOver(*duel));
    EXPECT_TRUE(ann.Hear("vs_game_over")["summary"].contains("players"));
}

TEST_F(ServerDuel, AnInvitationIsForFunAndATurnThatRunsOutIsLost)
{
    const auto invite = [&](Peer& from, const std::string& to, const std::string& answer) {
        return from.Ask("vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", to}}, answer);
    };
    invite(ann, b, "request_added");
    const json request = bob.Hear("vs_match_invited")["request"];
    EXPECT_EQ(request["opponent"]["uid"], a);
    EXPECT_EQ(bob.Ask("get_vs_match_requests", nullptr, "vs_match_requests")["list"].size(), 1u);
    const json answer{{"req_type", "invite"}, {"vs_type", "1v1"}, {"id", request["id"]}, {"status", "accept"}};
    // Only the invited player can accept: the same request from Ann, who sent the invitation,
    // finds nothing.
    ann.Ask("vs_matchup_request", answer, "request_not_found");
    id = bob.Ask("vs_matchup_request", answer, "1v1_match_started")["match"]["id"];
    // Whoever accepts comes first, so here Bob is side 0 with the first turn, and Ann is side 1.
    EXPECT_EQ(ann.Hear("1v1_invite_match_started")["match"]["players"], json::array({b, a}));
    EXPECT_EQ(invite(ann, b, "has_active_match"), (json{{"match_id", id}, {"to_id", b}}));
    ann.Ask("vs_answer", {{"match_id", id}}, "not_now");
    ann.Ask("vs_resign", {{"id", 5}}, "match_not_found");

    EXPECT_EQ(ann.Ask("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "Go!"}}}}, "vs_chat_msg_sent")["data"]["body"], "Go!");
    EXPECT_EQ(bob.Hear("vs_chat_mgs_received")["match_id"], id);
    // A day and a minute, in seconds: Bob's turn runs out and Ann wins, but a duel by invitation
    // brings her no trophies.
    server.levers.clockShift = 1441 * 60;
    server.clock->CatchUp();
    const json end = ann.Hear("vs_game_over");
    EXPECT_EQ(end["summary"]["end_type"], "timeout");
    EXPECT_EQ(end["summary"]["players"][1]["delta_trophy"], 0);
    EXPECT_EQ(ann.Ask("vs_match", {{"id", id}}, "vs_match")["match"]["winner_side"], 1);
    ann.Ask("vs_resign", {{"id", id}}, "match_not_active");
    // Both want a rematch.
    invite(ann, b, "request_added");
    // Bob's invitation meets the one Ann has just sent, and counts as accepting it.
    EXPECT_EQ(invite(bob, a, "request_added")["status"], "accept");
    bob.Ask("vs_resign", {{"id", bob.Hear("1v1_match_started")["match_id"]}}, "vs_resigned");
    // Setting the time of the last energy to now keeps the server from renewing any before Bob's
    // request.
    server.ChangeProfile(b, {{"country", "TR"}, {"energy", 0}, {"last_energy_at", server.Now()}});
    invite(ann, b, "country_not_same");
    bob.Ask("vs_matchup_request", {{"req_type", "random"}}, "not_enough_energy");
}
