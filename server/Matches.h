#pragma once
#include "Match.h"
#include <memory>

namespace server {
// Players who search, by category, and the matches that run.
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
    struct Group
    {
        std::vector<std::string> uids;
        QTimer wait;
    };
    void Start(int category);

    GameServer& mServer;
    std::map<int, Group> mGroups;
    std::vector<std::unique_ptr<Match>> mMatches;
};
}
