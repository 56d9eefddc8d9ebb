#pragma once
#include "Match.h"
#include <memory>

namespace server {
// Players who search, by country and category, and the matches that run.
class Matches : public QObject
{
public:
    explicit Matches(GameServer& server) : mServer(server) {}
    void Open(); // matches end with the server, and cost nothing then

    void Search(Account& account, int category);
    void StopSearch(const std::string& uid);
    void Begin(int category, const std::vector<Account*>& players, const std::string& friendlyBet = {});
    // The running match of a player, or none.
    Match* Of(const std::string& uid);
    void SetOnline(const std::string& uid, bool isOnline);

private:
    using Wish = std::pair<std::string, int>; // rivals can duel later, which only one country's can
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
