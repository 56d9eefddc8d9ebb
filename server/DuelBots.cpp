// How bots play duels. They get the same messages as players, and take their turns after a while.
#include "Accounts.h"
#include "Boosters.h"
#include "Duels.h"
#include "Match.h"
#include "Messages.h"
#include "Random.h"
#include "Town.h"

namespace server {
namespace {
// Each handler takes a message that the bot gets, and hands the bot's own request to Town with a
// wait. A turn is a chain: TakeTurn requests a question, the message that brings it leads to
// AnswerQuestion, and messages about the next step lead back to TakeTurn or EndTurn. Nothing is
// remembered between the steps, so the handlers that need the duel look it up by its id.
constexpr double FINDS_TIME = 5 * 60, THINKS = 10, ATTACKS = 60;

// Makes one entry for each item of the first round, about half of them without an obstacle. If
// Random(2) gives 1 and Random(6) gives 3, the entry's ids are [5].
Json Obstacles(const Json& duel)
{
    Json boosters = Json::array();
    for (int index = 0; index < int(duel["rounds"][0].size()); ++index)
        boosters.push_back({{"q_index", index}, {"ids", Random(2) ? Json::array({std::vector{1, 2, 4, 5, 6, 11}[Random(6)]}) : Json::array()}});
    return boosters;
}

// The message only names the duel; what to do is read from the duel as it stands now. If it is
// gone, over or at the other player's turn, the bot does nothing.
void TakeTurn(GameServer& server, Account& bot, const Json& step)
{
    const Json* duel = server.Get<Duels>().Find(Number(step, "match_id"));
    if (!duel || IsOver(*duel) || UidOf(*duel, duel->at("turn")) != bot.uid)
        return;
    const Json &id = duel->at("id"), &state = duel->at("state");
    const bool isFirst = duel->at("question") == 0;
    Town& town = server.Get<Town>();
    if (state == "attack")
        town.LetAsk(bot, ATTACKS, "vs_attack", {{"match_id", id}, {"boosters", Obstacles(*duel)}});
    else if (state == "extra_life")
        town.LetAsk(bot, THINKS, "vs_extra_life", {{"match_id", id}, {"accepted", Random(3) == 0}, {"with", "ad"}});
    else if (isFirst && !Random(60))
        town.LetAsk(bot, FINDS_TIME, "vs_resign", {{"id", id}});
    else
        town.LetAsk(bot, isFirst ? FINDS_TIME : THINKS, "vs_get_question", {{"id", id}});
}

// The answer is chosen now, for the question that is open now, and only its sending waits.
void AnswerQuestion(GameServer& server, Account& bot, const Json& asked)
{
    const Json& duel = Known(server.Get<Duels>().Find(asked["match_id"]));
    server.Get<Town>().LetAsk(bot, THINKS, "vs_answer", {{"match_id", duel["id"]}, {"answer", AnswerOf(server, bot.Skill(), OpenQuestion(duel))}});
}

// A turn is over. If the next one is the bot's, he takes it. Otherwise he perhaps writes something, and then closes the duel.
void EndTurn(GameServer& server, Account& bot, const Json& step)
{
    TakeTurn(server, bot, step);
    const Json* duel = server.Get<Duels>().Find(Number(step, "match_id"));
    const Account* other = duel ? server.accounts->Find(UidOf(*duel, 1 - SideOf(*duel, bot.uid))) : nullptr;
    // If the turn is the bot's, TakeTurn has dealt with it above, and he must not close the duel.
    if (!other || duel->at("turn") == SideOf(*duel, bot.uid))
        return;
    if (const Json lines = SmallTalk(server, *other, "answers"); !lines.empty() && !Random(4))
        server.Get<Town>().LetAsk(bot, 10, "send_vs_msg", {{"vs_match_id", duel->at("id")}, {"type", "text"}, {"data", {{"body", AnyOf(lines)}}}});
    server.Get<Town>().LetAsk(bot, 20, "vs_unsubscribe", {{"id", duel->at("id")}});
}

// Messages from bots get no answer, or two bots could go on answering each other. Types with "vs_"
// are the results that DuelSessions writes, not talk.
void AnswerMessage(GameServer& server, Account& bot, const Json& message)
{
    const Account* from = server.accounts->Find(Text(message, "from_id"));
    if (!from || from->IsBot() || Text(message, "type").starts_with("vs_") || Random(2))
        return;
    if (const Json lines = SmallTalk(server, *from, "answers"); !lines.empty())
        server.Get<Town>().LetAsk(bot, 40, "send_vs_msg", {{"vs_match_id", message["match_id"]}, {"type", "text"}, {"data", {{"body", AnyOf(lines)}}}});
}

// The id makes RequestDuel take this as an answer, not as a new invitation. About one in eight is
// rejected.
void AnswerInvitation(GameServer& server, Account& bot, const Json& data)
{
    server.Get<Town>().LetAsk(bot, 90, "vs_matchup_request",
                              {{"req_type", "invite"}, {"vs_type", "1v1"}, {"id", data["request"]["id"]}, {"status", Random(8) ? "accept" : "reject"}});
}

// Only a bot who lost asks, about one time in three. Without an id the request counts as a new
// invitation.
void AskForRevenge(GameServer& server, Account& bot, const Json& end)
{
    const Json* duel = server.Get<Duels>().Find(end["match_id"]);
    if (duel && duel->at("winner") == 1 - SideOf(*duel, bot.uid) && !Random(3))
        server.Get<Town>().LetAsk(bot, 3600, "vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", UidOf(*duel, 1 - SideOf(*duel, bot.uid))}});
}
}

const BotAnswers answers{
    {"1v1_match_started", TakeTurn},
    {"vs_next_question", TakeTurn},
    {"vs_next_state", TakeTurn},
    {"vs_question_expired", TakeTurn},
    {"vs_next_turn", EndTurn},
    {"vs_next_round", EndTurn},
    {"vs_get_question", AnswerQuestion},
    {"vs_extra_life", AnswerQuestion},
    {"vs_game_over", AskForRevenge},
    {"vs_chat_mgs_received", AnswerMessage},
    {"vs_match_invited", AnswerInvitation},
};
}
