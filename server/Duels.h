#pragma once
#include "GameServer.h"
#include "Questions.h"
#include "Store.h"

namespace server {
struct Account;

// One-to-one matches in turns. They last for days, and go on while nobody looks. A duel is
//     {id, session, type, players: the uids by side, state, turn: a side, round: from 1, question: its index for the side on turn,
//      rounds, created_at, updated_at, turn_ends_at, and at its end end_type, winner, results}
// A round is a list of {question, sides}, the same for both. What stands there for a side is its play:
//     {shown_at, answer, result: "correct" or "wrong" once it is known, score, lent: by a joker, used: boosters, removed: an option, obstacles,
//      extra: {question, play} of an extra life}
class Duels
{
public:
    explicit Duels(GameServer& server) : mServer(server), mDuels(*server.store, "duels") {}

    Json* Find(int id) { return mDuels.Find(std::to_string(id)); }
    Json& Create(const char* type, const std::vector<std::string>& players);
    void Remove(int id);
    void StopClocks(int id);
    std::vector<const Json*> Of(const std::string& uid) const; // the newest first
    const Json* Running(const std::string& one, const std::string& other) const;
    const std::map<std::string, Json>& All() const { return mDuels.All(); }

    // Which duel a player has open; the other one of it hears when he comes and leaves.
    void Open(const Account& who, const Json& duel);
    void Close(const std::string& uid);
    bool IsOpen(const std::string& uid, int id) const;
    bool IsLooking(const Account& who, int id) const; // not while his connection is lost
    // His connection is lost; when he is back, he opens it anew.
    void Leave(const std::string& uid);
    void Return(const std::string& uid) { mOpen.erase(uid); }
    // Whoever has it open reads it anew after an absence, so for him nothing waits.
    void Tell(const std::string& uid, const Json& duel, const std::string& name, const Json& data);

private:
    GameServer& mServer;
    Table<Json> mDuels;
    std::map<std::string, int> mOpen;
};

constexpr int NOBODY = 2; // beside the sides 0 and 1

Json& MyDuel(GameServer& server, const Account& me, int id); // refuses any other
Json NewPlay();
Question OpenQuestion(const Json& duel); // before the side on turn: its own, or that of its extra life
int SideOf(const Json& duel, const std::string& uid);
std::string UidOf(const Json& duel, int side); // empty: not found yet
bool IsOver(const Json& duel);
int PointsOf(const Json& duel, int side, int round); // `round` from 0
int PointsOf(const Json& duel, int side);
int WinnerOf(const Json& duel, int round);
// They decide who wins. While it runs, only a round that both have answered counts.
int RoundsWon(const Json& duel, int side);
std::vector<int> UsedBy(const Json& play); // with those of its extra life
int ObstaclesThrown(const Json& duel, int side);
int InstantsUsed(const Json& duel, int side); // jokers have a count of their own
int JokersLeft(GameServer& server, const Json& duel, int side, int round);

Json DuelPlayer(GameServer& server, const Account& account, int duel);
// The duel, its row in a list, and a question of it, as one of the two sees them.
Json DuelFor(GameServer& server, const Json& duel, const Account& me);
Json DuelRowFor(GameServer& server, const Json& duel, const Account& me);
Json DuelQuestionFor(GameServer& server, const Json& duel, const Json& question, const Account& me);

bool MayMeet(const Account& one, const Account& other); // whatever they play already
// Between two who want it. The first one is there, and begins.
void BeginDuel(GameServer& server, const char* type, Account& me, Account& other);
void GiveTurn(GameServer& server, Json& duel, int side);
void EndDuel(GameServer& server, Json& duel, const char* type, int loser, const Json& answer = nullptr);
// Tells both what has happened, and how the duel stands now. Who looks elsewhere hears only what names the duel.
// `answer` is {side, option, right, correct, score, extra_life}.
void TellDuel(GameServer& server, const Json& duel, const std::string& name, const Json& answer = nullptr, const Json& more = nullptr);
}
