#pragma once
#include "Match.h"
#include <memory>

namespace server {
// Players who search, by country and category, and the matches that run.
class Matches : public QObject
{
public:
    explicit Matches(GameServer& server) : mServer(server) {}
    void Open(); // called at the start: gives back what players paid for matches that ended with the last server

    void Search(Account& account, int category);
    void StopSearch(const std::string& uid);
    void Begin(int category, const std::vector<Account*>& players, const std::string& friendlyBet = {});
    // The running match of a player, or none.
    Match* Of(const std::string& uid);
    void SetOnline(const std::string& uid, bool isOnline);

private:
    using Wish = std::pair<std::string, int>; // {country, category}: rivals can duel later, and duels need one country
    struct Group
    {
        std::vector<std::string> uids;
        QTimer wait;
    };
    void Start(const Wish& wish);

    GameServer& mServer;
    std::map<Wish, Group> mGroups;
    std::vector<std::unique_ptr<Match>> mMatches;
};
}
