#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
struct Account;

std::string PairOf(const std::string& one, const std::string& other); // the key of two players, the same in either order

// Who is a friend of whom, and who has asked to be one.
class Friends
{
public:
    explicit Friends(GameServer& server);

    std::vector<std::string> Of(const std::string& uid) const;
    bool AreFriends(const std::string& one, const std::string& other) const;
    // The friend request between two players, as {uid: who asked, fid: whom, status: "pending" or "accepted", updated_at}.
    // Null: there is none.
    const Json* Find(const std::string& one, const std::string& other) const;
    std::vector<Json> Ties(const std::string& uid) const; // all friend requests from and to this player, also the accepted ones

    // `Set` and `Part` raise "friends_version" of both players, by which their games know that the list of friends has changed.
    void Set(GameServer& server, const std::string& asker, const std::string& asked, const char* status);
    void Part(GameServer& server, const std::string& one, const std::string& other);
    void LookChanged(GameServer& server, const std::string& uid); // call it when the player's name or look has changed: his friends' lists show it

private:
    void Tie(const std::string& one, const std::string& other);

    Table<Json> mTies; // by `PairOf`
    std::map<std::string, std::set<std::string>> mTied; // the uids of all who share a tie with a player, by his uid
};
}
