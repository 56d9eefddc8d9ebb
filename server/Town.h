#pragma once
#include "Accounts.h"

namespace server {
// The bots: some eighty accounts like those of players. They come and go, play among themselves, and send the server requests as players do.
class Town
{
public:
    explicit Town(GameServer& server) : mServer(server) {}

    void Open();
    void Live(); // called every 10 minutes: bots come, go and play a match
    bool IsAwake(const std::string& uid) const { return mAwake.contains(uid); }

    // Idle bots of a country who play about as well as somebody with so many trophies.
    std::vector<Account*> Opponents(int count, int trophies, const std::string& country);

    // Some bot, always the same one for the same name.
    const Account& StandIn(const std::string& name) const;

    // A time by chance, at most `seconds`, unless the lever `bots_wait` sets another one.
    double Soon(double seconds) const;
    // Lets the bot send a request, after `Soon(seconds)`.
    void LetAsk(const Account& bot, double seconds, const std::string& request, const Json& data = nullptr);
    void Hurry(const std::string& bot); // requests planned by `LetAsk` are sent now; empty: those of all bots

private:
    void Settle(const Json& bot);
    void ComeAndGo();
    void PlayAMatch();

    GameServer& mServer;
    std::set<std::string> mAwake;
};

// "online", "ingame" or "offline".
std::string Status(GameServer& server, const std::string& uid);
// What other players see of somebody.
Json Friend(GameServer& server, const Account& account);
// What bots say to `hearer`, in his language. `kind`: the greeting of a "friend" or a "stranger", or the list of "answers".
Json SmallTalk(GameServer& server, const Account& hearer, const std::string& kind);
}
