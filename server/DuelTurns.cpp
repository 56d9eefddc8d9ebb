// What the two players do in their turns. Side 0 answers the questions of a round, then side 1 does. If the duel isn't decided then,
// side 1 puts obstacles on the questions that side 0 gets in the next round. Side 0 begins that round by doing the same to side 1.
#include "Accounts.h"
#include "Boosters.h"
#include "Catalogues.h"
#include "Clock.h"
#include "DuelSessions.h"
#include "Duels.h"
#include "Match.h"
#include "Messages.h"
#include "Results.h"
#include "Rewards.h"

namespace server {
namespace {
constexpr double LATE_ANSWERS = 1.2; // seconds added to the time of a question: clients count whole seconds, and so end later
constexpr int OBSTACLES = 2;         // at most, on one question

Json& MyTurn(GameServer& server, const Account& me, int id, const char* state)
{
    Json& duel = MyDuel(server, me, id);
    if (IsOver(duel))
        throw Refusal{"match_not_active"};
    if (duel["turn"] != SideOf(duel, me.uid) || duel["state"] != state)
        throw Refusal{"not_now"};
    return duel;
}

Json& Current(Json& duel)
{
    return duel["rounds"][duel["round"].get<int>() - 1][duel["question"].get<int>()];
}

// The question that the side on turn has to answer now, with this side's play of it.
struct Open
{
    explicit Open(Json& duel)
        : side(duel["turn"]), question(OpenQuestion(duel)), own(Current(duel)["sides"][side]), isExtra(own.contains("extra")),
          play(isExtra ? own["extra"]["play"] : own) {}

    int side;
    Question question;
    Json& own;
    bool isExtra;
    Json& play;

    Json Answer(int option) const
    {
        return {{"side", side}, {"option", option}, {"right", question.answer}, {"correct", option == question.answer},
                {"score", play["score"]}, {"extra_life", isExtra}};
    }
};

void Ask(GameServer& server, Json& duel, Json& play)
{
    play["shown_at"] = server.Now();
    server.clock->PlanAt(server.Now() + server.catalogues->Param("1v1_answer_time") + LATE_ANSWERS, "duel_question_ends", duel["id"]);
}

// Moves the duel on after a question. Returns the name of the message that tells the players.
std::string Advance(GameServer& server, Json& duel)
{
    duel["state"] = "question";
    Add(duel, "question", 1);
    if (duel["question"] < duel["rounds"][0].size())
        return "vs_next_question";
    if (duel["turn"] == 0) {
        GiveTurn(server, duel, 1);
        return "vs_next_turn";
    }
    duel["question"] = 0;
    duel["state"] = "attack";
    const int rounds = int(duel["rounds"].size());
    const bool isDecided = std::max(RoundsWon(duel, 0), RoundsWon(duel, 1)) > rounds / 2;
    return isDecided || duel["round"] == rounds ? "vs_game_over" : "vs_next_state";
}

void GoOn(GameServer& server, Json& duel, const Json& answer = nullptr)
{
    const std::string next = Advance(server, duel);
    if (next == "vs_game_over")
        EndDuel(server, duel, "normal", NOBODY, answer);
    else
        TellDuel(server, duel, next, answer);
}

// Shows the opponent, if he has the duel open, that `me` has a question before him.
void LetOtherSee(GameServer& server, const Json& duel, const Account& me)
{
    const std::string other = UidOf(duel, 1 - SideOf(duel, me.uid));
    if (server.Get<Duels>().IsOpen(other, duel["id"]))
        server.SendStep(other, "vs_question", {{"match_id", duel["id"]}});
}

void GetQuestion(GameServer& server, Account& me, const Json& data)
{
    Json& duel = MyTurn(server, me, Number(data, "id"), "question");
    server.Get<Duels>().Open(me, duel);
    const Open open(duel);
    if (open.play["shown_at"] == 0) {
        Ask(server, duel, open.play);
        LetOtherSee(server, duel, me);
    }
    Json question = DuelQuestionFor(server, duel, Current(duel), me);
    if (open.isExtra) // the player was offline, and asks again for the question of his extra life
        question = Json(question["players"][open.side]["extra_life"]);
    server.SendStep(me.uid, "vs_get_question", {{"question", question}, {"question_index", duel["question"]}, {"match_id", duel["id"]}});
}

// A side that has used a joker also gets the points that the other side earns with the same question.
void Lend(Json& sides)
{
    for (int side = 0; side < 2; ++side)
        if (const std::vector<int> used = UsedBy(sides[side]); std::find(used.begin(), used.end(), JOKER) != used.end())
            sides[side]["lent"] = sides[1 - side]["score"];
}

void Answer(GameServer& server, Account& me, const Json& data)
{
    Json& duel = MyTurn(server, me, Number(data, "match_id"), "question");
    const Open open(duel);
    const int option = Number(data, "answer");
    if (open.play["shown_at"] == 0 || option < 0 || option > 2)
        throw Refusal{"cannot_answer"};
    const bool isRight = option == open.question.answer;
    const double passed = (server.Now() - open.play["shown_at"].get<double>()) / server.catalogues->Param("1v1_answer_time");
    open.play.update({{"answer", option}, {"result", isRight ? "correct" : "wrong"}, {"score", isRight ? PointsAfter(server.catalogues->Params(), passed) : 0}});
    AddToChest(server, me, open.play["score"]);
    CountAnswer(me.profile, open.question.category, isRight);
    Lend(Current(duel)["sides"]);
    server.clock->Cancel("duel_question_ends", duel["id"]);
    if (isRight || open.isExtra)
        return GoOn(server, duel, open.Answer(option));
    duel["state"] = "extra_life";
    TellDuel(server, duel, "vs_next_state", open.Answer(option));
}

void EndQuestion(GameServer& server, const Json& id)
{
    Json& duel = Known(server.Get<Duels>().Find(id));
    const Open open(duel);
    open.play["result"] = "wrong";
    const Json answer = open.Answer(-1);
    const std::string next = Advance(server, duel);
    if (next == "vs_game_over")
        return EndDuel(server, duel, "normal", NOBODY, answer); // `answer`: the client first shows how the question ended
    TellDuel(server, duel, "vs_question_expired", answer);
    if (next == "vs_next_turn")
        TellDuel(server, duel, next);
}

void EndTurn(GameServer& server, const Json& id)
{
    Json& duel = Known(server.Get<Duels>().Find(id));
    if (duel["players"].size() == 2)
        EndDuel(server, duel, "timeout", duel["turn"]);
    else
        server.Get<Duels>().Remove(id); // there is no second player who could win
}

// A player's first extra life is free, and so is one for a video.
void PayExtraLife(GameServer& server, Json& profile, const std::string& with)
{
    const bool isFree = profile["free_usage"]["extra_life_used"] == false || with == "ad";
    if (!isFree && !Take(server, profile, {{"currency", "gem"}, {"amount", server.catalogues->Param("1v1_extra_life_cost_gem")}}))
        throw Refusal{"insufficient_gem"};
    profile["free_usage"]["extra_life_used"] = true;
}

void UseExtraLife(GameServer& server, Account& me, const Json& data)
{
    Json& duel = MyTurn(server, me, Number(data, "match_id"), "extra_life");
    if (!Flag(data, "accepted"))
        return GoOn(server, duel);
    const Question question = server.questions->Mix(1).front(); // chosen first: without a question the player must not pay
    if (!me.IsBot())
        PayExtraLife(server, me.profile, Text(data, "with"));
    Json& extra = Current(duel)["sides"][SideOf(duel, me.uid)]["extra"] = {{"question", question}, {"play", NewPlay()}};
    duel["state"] = "question";
    Ask(server, duel, extra["play"]);
    const Json shown = DuelQuestionFor(server, duel, Current(duel), me)["players"][SideOf(duel, me.uid)]["extra_life"];
    server.SendStep(me.uid, "vs_extra_life", {{"question", shown}, {"match_id", duel["id"]}});
    LetOtherSee(server, duel, me);
}

// `prices` names the price list. Each booster bought from it in this duel makes the next one dearer; a beginner's first one is free.
bool PayBooster(GameServer& server, Json& profile, const char* prices, int bought)
{
    const Json& params = server.catalogues->Params();
    const Json& costs = params.at(prices);
    if (bought == 0 && profile["best_trophy"] < Number(params, "1v1_free_booster_trophy_threshold"))
        return true;
    return Take(server, profile, {{"currency", "coin"}, {"amount", costs[std::min(bought, int(costs.size()) - 1)]}});
}

bool PayJoker(GameServer& server, Json& profile)
{
    const bool isFree = profile["free_usage"]["joker_used"] == false;
    profile["free_usage"]["joker_used"] = true;
    return isFree || Take(server, profile, JokerCost(server));
}

// The booster in use on this question that rules out `booster`.
int InUse(const Json& play, int booster)
{
    for (const int used : play["used"])
        if ((booster == REMOVE_OPTION || booster == SEE_ANSWERS) && (used == REMOVE_OPTION || used == SEE_ANSWERS))
            return used;
    return booster;
}

bool CanUse(GameServer& server, const Json& duel, const Json& play, int side, int booster)
{
    const std::vector<int> used = play["used"];
    const auto isUsed = [&](int id) { return std::find(used.begin(), used.end(), id) != used.end(); };
    if (booster == JOKER)
        return JokersLeft(server, duel, side, duel["round"].get<int>() - 1) > 0;
    if (booster == REMOVE_OBSTACLES)
        return !isUsed(booster) && !play["obstacles"].empty();
    return !isUsed(REMOVE_OPTION) && !isUsed(SEE_ANSWERS);
}

void UseInstant(GameServer& server, Account& me, const Json& data)
{
    Json& duel = MyTurn(server, me, Number(data, "match_id"), "question");
    const Open open(duel);
    const int id = Number(data, "b_id");
    const auto told = [&](int booster) -> Json {
        return {{"id", booster}, {"coin", me.profile["coin"]}, {"gem", me.profile["gem"]}, {"removed_option", booster == REMOVE_OPTION ? open.play.value("removed", -1) : -1}};
    };
    if (open.play["shown_at"] == 0 || Booster(server, id)["type"] != "booster_instant")
        throw Refusal{"not_now"};
    if (!CanUse(server, duel, open.play, open.side, id))
        throw Refusal{"booster_already_used", told(InUse(open.play, id))}; // names it: the client may have missed the first answer
    const bool isPaid = id == JOKER ? PayJoker(server, me.profile) : PayBooster(server, me.profile, "1v1_instant_costs", InstantsUsed(duel, open.side));
    if (!isPaid)
        throw Refusal{id == JOKER && JokerCost(server)["currency"] == "gem" ? "not_enough_gem" : "not_enough_coin", told(id)};
    open.play["used"].push_back(id);
    if (id == REMOVE_OPTION)
        open.play["removed"] = open.question.AnyWrong();
    Lend(Current(duel)["sides"]);
    server.SendStep(me.uid, "vs_instant_booster_used", told(id));
}

// The round with the obstacles of `boosters` on the opponent's questions. Their price is taken from `profile`.
Json WithObstacles(GameServer& server, const Json& duel, Json round, const Account& me, Json& profile, const Json& boosters)
{
    const int other = 1 - SideOf(duel, me.uid);
    int thrown = ObstaclesThrown(duel, 1 - other);
    for (const Json& target : boosters) {
        Json& obstacles = round.at(Number(target, "q_index"))["sides"][other]["obstacles"];
        for (const int id : target.value("ids", Json::array())) {
            if (obstacles.size() >= OBSTACLES || Booster(server, id)["type"] != "obstacle" || (!me.IsBot() && IsLocked(server, profile, id)))
                throw Refusal{"cannot_attack"};
            if (!me.IsBot() && !PayBooster(server, profile, "1v1_booster_cost_array", thrown++))
                throw Refusal{"not_enough_coin"};
            obstacles.push_back(id);
        }
    }
    return round;
}

void Attack(GameServer& server, Account& me, const Json& data)
{
    Json& duel = MyTurn(server, me, Number(data, "match_id"), "attack");
    const int side = duel["turn"], before = ObstaclesThrown(duel, side);
    Json profile = me.profile;
    Json& round = duel["rounds"][duel["round"].get<int>() - (side == 0)];
    round = WithObstacles(server, duel, round, me, profile, data.value("boosters", Json::array()));
    me.profile = profile;
    server.Get<DuelSessions>().Write(duel, me, "vs_attack", {{"count", ObstaclesThrown(duel, side) - before}});
    if (side == 0) {
        duel["state"] = "question";
        return TellDuel(server, duel, "vs_next_state");
    }
    Add(duel, "round", 1);
    GiveTurn(server, duel, 0); // the state stays "attack": side 0 begins the round with it
    TellDuel(server, duel, "vs_next_round");
}

void Resign(GameServer& server, Account& me, const Json& data)
{
    Json& duel = MyDuel(server, me, Number(data, "id"));
    if (IsOver(duel))
        throw Refusal{"match_not_active"};
    if (duel["players"].size() < 2)
        throw Refusal{"cannot_resign"};
    server.SendStep(me.uid, "vs_resigned", nullptr);
    EndDuel(server, duel, "resign", SideOf(duel, me.uid));
}

void GetDuel(GameServer& server, Account& me, const Json& data)
{
    const Json& duel = MyDuel(server, me, Number(data, "id"));
    server.Get<Duels>().Open(me, duel);
    if (Json* session = server.Get<DuelSessions>().Find(duel["session"]))
        session->at("unseen")[SideOf(*session, me.uid)] = 0;
    server.SendStep(me.uid, "vs_match", {{"match", DuelFor(server, duel, me)}});
}

void StopLooking(GameServer& server, Account& me, const Json& data)
{
    if (server.Get<Duels>().IsOpen(me.uid, Number(data, "id"))) // the player may have opened another duel already
        server.Get<Duels>().Close(me.uid);
}
}

const Messages messages{
    {"vs_match", GetDuel},
    {"vs_unsubscribe", StopLooking},
    {"vs_get_question", GetQuestion},
    {"vs_answer", Answer},
    {"vs_extra_life", UseExtraLife},
    {"vs_use_instant_booster", UseInstant},
    {"vs_attack", Attack},
    {"vs_resign", Resign},
};

const Deadlines deadlines{
    {"duel_question_ends", EndQuestion},
    {"duel_turn_ends", EndTurn},
};
}
