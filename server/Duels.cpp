/*
 * Creates, stores and ends duels, and works out their score. A duel is one JSON value that holds
 * its rounds, their questions and each side's play of them; points, rounds won and boosters used
 * are counted from these plays whenever they are needed, so there are no totals to keep in step.
 * GiveTurn starts the clock of a turn, and EndDuel settles the result, pays the players and plans
 * the removal. TellDuel sends each player his own version of a change, so the duel must be changed
 * first. `mOpen` holds the one duel that a player has open, which decides what he is sent and what
 * his opponent hears about him.
 */
#include "Duels.h"
#include "Accounts.h"
#include "Boosters.h"
#include "Catalogues.h"
#include "Clock.h"
#include "Connections.h"
#include "DuelSessions.h"
#include "Messages.h"
#include "Random.h"
#include "Results.h"
#include "Town.h"
#include <numeric>

namespace server {
namespace {
constexpr double KEPT = 30 * 86400; // seconds for which a finished duel is kept

// No question comes twice, since clients tell questions apart by their ids.
Json NewRounds(GameServer& server)
{
    // At least one question is needed, because the turns read `rounds[0]` and the current question
    // without checking for an empty duel.
    const int rounds = std::max(1, server.catalogues->Param("1v1_round_count")), length = std::max(1, server.catalogues->Param("1v1_round_question_count"));
    Json all = Json::array();
    for (const Question& question : server.questions->Mix(rounds * length)) {
        // A new round starts when the last one is full: with a length of 3, six questions become
        // two rounds, the second starting at the fourth question.
        if (all.empty() || int(all.back().size()) == length)
            all.push_back(Json::array());
        all.back().push_back({{"question", question}, {"sides", {NewPlay(), NewPlay()}}});
    }
    return all;
}
}

// These values are tested elsewhere: `shown_at` 0 means not asked yet, and an empty `result` not
// finished. The keys `extra` and `removed` are missing on purpose, since the presence of `extra`
// is what marks an extra life.
Json NewPlay()
{
    return {{"shown_at", 0}, {"answer", -1}, {"result", ""}, {"score", 0}, {"lent", 0}, {"used", Json::array()}, {"obstacles", Json::array()}};
}

// The first round starts with questions, not with an attack. `turn_ends_at` is only a placeholder
// until GiveTurn sets it, which has to come after Add because it needs the stored players and id.
Json& Duels::Create(const char* type, const std::vector<std::string>& players)
{
    const int id = NewNumber(mDuels.All());
    const qint64 now = qint64(mServer.Now());
    Json& duel = mDuels.Add(std::to_string(id), {{"id", id}, {"session", 0}, {"type", type}, {"players", players}, {"state", "question"}, {"turn", 0}, {"round", 1},
                                                 {"question", 0}, {"rounds", NewRounds(mServer)}, {"created_at", now}, {"updated_at", now}, {"turn_ends_at", 0}});
    GiveTurn(mServer, duel, 0);
    return duel;
}

// Without this, a deadline planned earlier could still advance or end a duel that is already over.
// "duel_forgotten" is left alone, as it belongs to finished duels.
void Duels::StopClocks(int id)
{
    mServer.clock->Cancel("duel_turn_ends", id);
    mServer.clock->Cancel("duel_question_ends", id);
}

void Duels::Remove(int id)
{
    StopClocks(id);
    mDuels.Remove(std::to_string(id));
}

// Newest change first. The pointers lead into the table, so they must not be used after their duel
// is removed.
std::vector<const Json*> Duels::Of(const std::string& uid) const
{
    std::vector<const Json*> duels;
    for (const auto& [id, duel] : mDuels.All())
        if (SideOf(duel, uid) != NOBODY)
            duels.push_back(&duel);
    std::sort(duels.begin(), duels.end(), [](const Json* a, const Json* b) { return a->at("updated_at") > b->at("updated_at"); });
    return duels;
}

const Json* Duels::Running(const std::string& one, const std::string& other) const
{
    for (const Json* duel : Of(one))
        if (!IsOver(*duel) && SideOf(*duel, other) != NOBODY)
            return duel;
    return nullptr;
}

// Both GetDuel and GetQuestion call this, and the early return keeps the opponent from being told
// again each time. The new entry is set after Close, which would erase it, and before the message,
// whose `active` is read from it.
void Duels::Open(const Account& who, const Json& duel)
{
    if (IsOpen(who.uid, duel["id"]))
        return;
    Close(who.uid);
    mOpen[who.uid] = duel["id"];
    mServer.SendStep(UidOf(duel, 1 - SideOf(duel, who.uid)), "vs_opponent_joined", {{"match_id", duel["id"]}, {"opponent", DuelPlayer(mServer, who, duel["id"])}});
}

// Leave comes first, because it needs the entry to find the opponent.
void Duels::Close(const std::string& uid)
{
    Leave(uid);
    mOpen.erase(uid);
}

// Tells the opponent but keeps the entry, so that a player who goes offline still counts as having
// the duel open. IsLooking then tells the difference. A duel removed in the meantime is passed
// over.
void Duels::Leave(const std::string& uid)
{
    const auto open = mOpen.find(uid);
    const Json* duel = open != mOpen.end() ? Find(open->second) : nullptr;
    if (duel)
        mServer.SendStep(UidOf(*duel, 1 - SideOf(*duel, uid)), "vs_opponent_left", {{"match_id", duel->at("id")}});
}

bool Duels::IsOpen(const std::string& uid, int id) const
{
    const auto open = mOpen.find(uid);
    return open != mOpen.end() && open->second == id;
}

// A bot counts as present without a connection.
bool Duels::IsLooking(const Account& who, int id) const
{
    return IsOpen(who.uid, id) && (who.IsBot() || mServer.connections->IsOnline(who.uid));
}

void Duels::Tell(const std::string& uid, const Json& duel, const std::string& name, const Json& data)
{
    if (IsOpen(uid, duel["id"]))
        mServer.SendStep(uid, name, data);
    else
        mServer.Send(uid, name, data);
}

// Callers may rely on `me` having a side in the returned duel. Finished duels are returned too, so
// whoever changes one has to check IsOver.
Json& MyDuel(GameServer& server, const Account& me, int id)
{
    Json* duel = server.Get<Duels>().Find(id);
    if (!duel)
        throw Refusal{"match_not_found"};
    if (SideOf(*duel, me.uid) == NOBODY)
        throw Refusal{"not_a_member"};
    return *duel;
}

// `round` counts from 1 and `question` from 0: round 2, question 0 is `rounds[1][0]`. Once the
// side on turn has an extra life, its question takes the place of the original.
Question OpenQuestion(const Json& duel)
{
    const Json& question = duel["rounds"].at(duel["round"].get<int>() - 1).at(duel["question"].get<int>());
    const Json& play = question["sides"].at(duel["turn"].get<int>());
    return (play.contains("extra") ? play["extra"] : question)["question"].get<Question>();
}

int SideOf(const Json& duel, const std::string& uid)
{
    const Json& players = duel["players"];
    const auto place = std::find(players.begin(), players.end(), uid);
    return place != players.end() ? int(place - players.begin()) : NOBODY;
}

// An empty uid means that the side has no player yet; GiveTurn relies on this. `side` must be 0 or
// 1, since only the upper end is checked.
std::string UidOf(const Json& duel, int side)
{
    const Json& players = duel["players"];
    return side < int(players.size()) ? players[side].get<std::string>() : std::string();
}

bool IsOver(const Json& duel)
{
    return duel["state"] == "game_over";
}

// `round` counts from 0. A wrong first answer with 0 points, 80 lent by a joker and 50 from the
// extra life make 130. Lend writes only to the outer play, so the extra one has no lent points to
// add.
int PointsOf(const Json& duel, int side, int round)
{
    int points = 0;
    for (const Json& question : duel["rounds"].at(round)) {
        const Json& play = question["sides"][side];
        points += Number(play, "score") + Number(play, "lent") + (play.contains("extra") ? Number(play["extra"]["play"], "score") : 0);
    }
    return points;
}

int PointsOf(const Json& duel, int side)
{
    int points = 0;
    for (int round = 0; round < duel["round"]; ++round)
        points += PointsOf(duel, side, round);
    return points;
}

int WinnerOf(const Json& duel, int round)
{
    const int first = PointsOf(duel, 0, round), second = PointsOf(duel, 1, round);
    return first == second ? NOBODY : first > second ? 0 : 1;
}

// The current round counts only when both sides have finished it, which is when side 1 is to
// attack or the duel is over. In round 2 that means one round is compared during the questions,
// and two once side 1 attacks. When side 0 attacks, its round is just beginning and is left out.
int RoundsWon(const Json& duel, int side)
{
    const bool isAnswered = IsOver(duel) || (duel["state"] == "attack" && duel["turn"] == 1);
    int won = 0;
    for (int round = 0; round < duel["round"].get<int>() - !isAnswered; ++round)
        won += WinnerOf(duel, round) == side;
    return won;
}

std::vector<int> UsedBy(const Json& play)
{
    std::vector<int> used = play["used"];
    if (play.contains("extra"))
        for (const int booster : play["extra"]["play"]["used"])
            used.push_back(booster);
    return used;
}

namespace {
// Covers rounds not reached yet as well, because side 1 puts its obstacles on the round after the
// current one.
int Sum(const Json& duel, const std::function<int(const Json& sides)>& of)
{
    int sum = 0;
    for (const Json& round : duel["rounds"])
        for (const Json& question : round)
            sum += of(question["sides"]);
    return sum;
}

int Jokers(const Json& play)
{
    const std::vector<int> used = UsedBy(play);
    return int(std::count(used.begin(), used.end(), JOKER));
}
}

// Obstacles are stored with the side that suffers them, hence `1 - side`.
int ObstaclesThrown(const Json& duel, int side)
{
    return Sum(duel, [side](const Json& sides) { return int(sides[1 - side]["obstacles"].size()); });
}

// Jokers have their own price and limit, so they must not make the other boosters dearer. One
// REMOVE_OPTION and one JOKER give 2 - 1 = 1, and the next instant booster costs the second price
// in the list.
int InstantsUsed(const Json& duel, int side)
{
    return Sum(duel, [side](const Json& sides) { return int(UsedBy(sides[side]).size()) - Jokers(sides[side]); });
}

// The allowance applies to each round anew, and a joker used on an extra life counts too.
int JokersLeft(GameServer& server, const Json& duel, int side, int round)
{
    int left = server.catalogues->Param("1v1_joker_count");
    for (const Json& question : duel["rounds"].at(round))
        left -= Jokers(question["sides"][side]);
    return left;
}

// Leaves `state` to the caller. While the side has no player the turn has no end: the clock of the
// previous turn is cancelled, or EndTurn would remove the duel while it waits for an opponent.
void GiveTurn(GameServer& server, Json& duel, int side)
{
    const bool isThere = !UidOf(duel, side).empty();
    const double end = server.Now() + server.catalogues->Param("1v1_turn_expires_after_min") * 60;
    duel.update({{"turn", side}, {"question", 0}, {"updated_at", qint64(server.Now())}, {"turn_ends_at", isThere ? qint64(end) : 0}});
    if (isThere)
        server.clock->PlanAt(end, "duel_turn_ends", duel["id"]);
    else
        server.clock->Cancel("duel_turn_ends", duel["id"]);
}

namespace {
// Adds what a side has won or lost to its account, and returns it for the clients. A duel by invitation changes no balance.
Json Book(GameServer& server, const Json& duel, int side)
{
    const std::string uid = UidOf(duel, side);
    Account* account = server.accounts->Find(uid);
    Json result{{"uid", uid}, {"delta_xp", 0}, {"delta_coin", 0}, {"delta_trophy", 0}, {"score", RoundsWon(duel, side)}};
    if (!account || duel["type"] == "invite")
        return result;
    const bool hasWon = duel["winner"] == side, isDraw = duel["winner"] == NOBODY;
    // A loser gives up no more than he has: with 3 trophies he loses 3, not 5, and the clients are
    // told -3.
    const int trophies = isDraw ? 0 : hasWon ? 8 : -std::min(5, Number(account->profile, "trophy"));
    const int coins = hasWon ? 60 : isDraw ? 20 : 0, experience = hasWon ? 25 : 10;
    GainTrophies(account->profile, trophies);
    Add(account->profile, "coin", coins);
    AddExperience(server, *account, experience);
    result.update({{"delta_xp", experience}, {"delta_coin", coins}, {"delta_trophy", trophies}});
    return result;
}
}

// Must run once per duel, since Book pays on every call. The order matters: RoundsWon counts the
// last round only in the state "game_over", Book reads `winner`, and TellDuel sends the results
// and the new balances.
void EndDuel(GameServer& server, Json& duel, const char* type, int loser, const Json& answer)
{
    duel["state"] = "game_over";
    const int first = RoundsWon(duel, 0), second = RoundsWon(duel, 1);
    // A loser named by the caller stands whatever the score, so a player who leads and resigns
    // still loses. Otherwise 2:1 makes side 1 the loser and side 0 the winner, and equal rounds
    // are a draw.
    if (loser == NOBODY && first != second)
        loser = first < second ? 0 : 1;
    duel.update({{"end_type", type}, {"winner", loser == NOBODY ? NOBODY : 1 - loser}, {"updated_at", qint64(server.Now())}, {"turn_ends_at", 0}});
    duel["results"] = {Book(server, duel, 0), Book(server, duel, 1)};
    server.Get<Duels>().StopClocks(duel["id"]);
    server.clock->PlanAt(server.Now() + KEPT, "duel_forgotten", duel["id"]);
    TellDuel(server, duel, "vs_game_over", answer, {{"summary", {{"end_type", type}, {"players", duel["results"]}}}});
    server.Get<DuelSessions>().End(duel);
}

namespace {
// `option` is -1 when the time ran out.
Json AnswerFor(const Json& answer, int side)
{
    if (answer["side"] == side)
        return {{"correct", answer["correct"]}, {"score", answer["score"]}, {"answer", answer["option"]}, {"correct_answer", answer["right"]}};
    // Without the right option: this side may still have to answer the same question.
    return {{"correct", answer["correct"]}, {"score", answer["score"]}, {"op_answer", answer["option"]}, {"extra_life", answer["extra_life"]}};
}
}

void TellDuel(GameServer& server, const Json& duel, const std::string& name, const Json& answer, const Json& more)
{
    // These three reach a player even if he doesn't have the duel open; the others go only to bots
    // and to players who have it open.
    const bool isForBoth = name == "vs_next_turn" || name == "vs_next_round" || name == "vs_game_over";
    for (int side = 0; side < int(duel["players"].size()); ++side) {
        const Account* account = server.accounts->Find(UidOf(duel, side));
        if (!account)
            continue;
        Json told{{"match_id", duel["id"]}, {"state", duel["state"]}, {"turn", duel["turn"]}, {"round", duel["round"]}, {"question_index", duel["question"]},
                  {"score", {RoundsWon(duel, 0), RoundsWon(duel, 1)}}, {"coin", account->profile["coin"]}, {"gem", account->profile["gem"]}};
        if (!answer.is_null())
            told["answer"] = AnswerFor(answer, side);
        // Comes last, so a key in `more` replaces the same key above.
        if (!more.is_null())
            told.update(more);
        if (isForBoth || account->IsBot() || server.Get<Duels>().IsOpen(account->uid, duel["id"]))
            server.Get<Duels>().Tell(account->uid, duel, name, told);
    }
}

const Events events{
    {"offline", [](GameServer& server, Account& who) { server.Get<Duels>().Leave(who.uid); }},
    {"online", [](GameServer& server, Account& who) { server.Get<Duels>().Return(who.uid); }},
    {"deleted", [](GameServer& server, Account& who) {
        // The list is a copy, so duels can be removed from the table during the loop.
        const std::vector<const Json*> duels = server.Get<Duels>().Of(who.uid);
        for (const Json* duel : duels) {
            const int id = duel->at("id");
            // The opponent gets his win and the message about it before the duel disappears. A
            // duel without a second player is just removed.
            if (!IsOver(*duel) && duel->at("players").size() == 2)
                EndDuel(server, Known(server.Get<Duels>().Find(id)), "resign", SideOf(*duel, who.uid));
            server.Get<Duels>().Remove(id);
        }
        // Only after the loop, because EndDuel still hands the duel to the sessions.
        server.Get<DuelSessions>().Forget(who.uid);
    }},
};
// Until then a finished duel can still be fetched with "vs_match", unless one of its players is
// deleted first.
const Deadlines deadlines{{"duel_forgotten", [](GameServer& server, const Json& id) { server.Get<Duels>().Remove(id); }}};
}
