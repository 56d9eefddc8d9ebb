#pragma once
#include "GameServer.h"
#include "Questions.h"
#include "Store.h"

namespace server {
struct Account;

// Duels: two players, side 0 and side 1, answer the same questions in turns. They needn't be online together, so a duel can last days.
// A duel is
//     {id, session, type: "random", "invite", "like" or "superlike", players: their uids by side,
//      state: "question", "extra_life", "attack" or "game_over", turn: the side that plays now, round: from 1,
//      question: the index of this side's question in the round, rounds, created_at, updated_at, turn_ends_at,
//      and after its end: end_type, winner, results}
// A round is a list of {question, sides}, and `sides` holds what each side has done with the question, its play:
//     {shown_at, answer, result: "" until it is known, then "correct" or "wrong", score, lent: points by a joker, used: boosters,
//      removed: an option, obstacles, extra: {question, play} of an extra life}
class Duels
{
public:
    explicit Duels(GameServer& server)
        : mServer(server), mDuels(*server.store, "duels", {"id", "session", "type", "players", "state", "turn", "round", "question", "rounds",
                                                            "created_at", "updated_at", "turn_ends_at"}) {}

    Json* Find(int id) { return mDuels.Find(std::to_string(id)); }
    Json& Create(const char* type, const std::vector<std::string>& players);
    void Remove(int id);
    void StopClocks(int id);
    std::vector<const Json*> Of(const std::string& uid) const; // the newest first
    const Json* Running(const std::string& one, const std::string& other) const;
    const std::map<std::string, Json>& All() const { return mDuels.All(); }

    // A player opens a duel on his screen, and closes it. His opponent is told of both.
    void Open(const Account& who, const Json& duel);
    void Close(const std::string& uid);
    bool IsOpen(const std::string& uid, int id) const;
    bool IsLooking(const Account& who, int id) const; // has it open and is online
    // Called when a player's connection is lost, and when he is online again: then his game opens the duel anew.
    void Leave(const std::string& uid);
    void Return(const std::string& uid) { mOpen.erase(uid); }
    // Sends a message about a duel. It isn't kept for a player who has the duel open but is offline: his game will read the duel again.
    void Tell(const std::string& uid, const Json& duel, const std::string& name, const Json& data);

private:
    GameServer& mServer;
    Table<Json> mDuels;
    std::map<std::string, int> mOpen;
};

constexpr int NOBODY = 2; // in place of a side

Json& MyDuel(GameServer& server, const Account& me, int id); // refuses if `me` doesn't play in it
Json NewPlay();
Question OpenQuestion(const Json& duel); // what the side on turn has to answer: the round's question, or that of an extra life
int SideOf(const Json& duel, const std::string& uid);
std::string UidOf(const Json& duel, int side); // empty: the second player hasn't been found yet
bool IsOver(const Json& duel);
int PointsOf(const Json& duel, int side, int round); // `round` from 0
int PointsOf(const Json& duel, int side);
int WinnerOf(const Json& duel, int round);
// Who has won more rounds wins the duel. A round counts when both have answered it, or when the duel is over.
int RoundsWon(const Json& duel, int side);
std::vector<int> UsedBy(const Json& play); // the boosters of a play, with those of its extra life
int ObstaclesThrown(const Json& duel, int side);
int InstantsUsed(const Json& duel, int side); // without jokers: `JokersLeft` counts them
int JokersLeft(GameServer& server, const Json& duel, int side, int round);

Json DuelPlayer(GameServer& server, const Account& account, int duel);
// A duel, its row in the list of duels, and one of its questions, as messages carry them to `me`.
Json DuelFor(GameServer& server, const Json& duel, const Account& me);
Json DuelRowFor(GameServer& server, const Json& duel, const Account& me);
Json DuelQuestionFor(GameServer& server, const Json& duel, const Json& question, const Account& me);

bool MayMeet(const Account& one, const Account& other); // same country, and neither blocks the other; they may have a running duel
// Begins a duel that both players want. It opens on the screen of `me`, who has the first turn.
void BeginDuel(GameServer& server, const char* type, Account& me, Account& other);
void GiveTurn(GameServer& server, Json& duel, int side);
void EndDuel(GameServer& server, Json& duel, const char* type, int loser, const Json& answer = nullptr);
// Tells both players what has happened, and how the duel stands now. A player who doesn't have the duel open hears only of a new turn,
// a new round and the end.
// `answer` is {side, option, right, correct, score, extra_life}.
void TellDuel(GameServer& server, const Json& duel, const std::string& name, const Json& answer = nullptr, const Json& more = nullptr);
}
