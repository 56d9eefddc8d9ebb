#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
struct Account;

std::string PairOf(const std::string& one, const std::string& other); // the same in both orders

// Who is a friend of whom, and who has asked to be one.
class Friends
{
public:
    explicit Friends(GameServer& server) : mTies(*server.store, "friends") {}

    std::vector<std::string> Of(const std::string& uid) const;
    bool AreFriends(const std::string& one, const std::string& other) const;
    // The request, or what has become of it, as {uid: who asked, fid: whom, status, updated_at}; null when there is none.
    const Json* Find(const std::string& one, const std::string& other) const;
    std::vector<Json> Ties(const std::string& uid) const;

    // Each change makes the list of both a new version.
    void Set(GameServer& server, const std::string& asker, const std::string& asked, const char* status);
    void Part(GameServer& server, const std::string& one, const std::string& other);
    void LookChanged(GameServer& server, const std::string& uid); // his friends' lists are old

private:
    Table<Json> mTies; // by both uids
};
}
