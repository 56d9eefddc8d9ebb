#pragma once
#include "Accounts.h"

namespace server {
// The some eighty people whom the server brings along. They are accounts like any other, who come and go, play among themselves,
// and ask the server for things like a player does.
class Town
{
public:
    explicit Town(GameServer& server) : mServer(server) {}

    void Open();
    void Live(); // a few minutes of it
    bool IsAwake(const std::string& uid) const { return mAwake.contains(uid); }

    // Idle bots of a country who play about as well as somebody with so many trophies.
    std::vector<Account*> Opponents(int count, int trophies, const std::string& country);

    // Always the same one for the same name.
    const Account& StandIn(const std::string& name) const;

    // Some time within so many seconds, unless the lever `bots_wait` sets another time.
    double Soon(double seconds) const;
    // The bot's own request, soon.
    void LetAsk(const Account& bot, double seconds, const std::string& request, const Json& data = nullptr);
    void Hurry(const std::string& bot); // or all, without a uid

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
// What bots say to him, in his language: the greeting of a "friend" or of a "stranger", or a list of "answers".
Json SmallTalk(GameServer& server, const Account& hearer, const std::string& kind);
}
