#pragma once
#include "GameServer.h"
#include "HttpServer.h"
#include "Store.h"

namespace server {
struct Account;

// The photos that players upload of themselves: the one that everybody sees, and one that waits to be judged.
class ProfilePictures
{
public:
    explicit ProfilePictures(GameServer& server) : mServer(server), mPhotos(*server.store, "photos") {}

    void Open(); // called when the server starts
    HttpAnswer File(const std::string& uid) const; // the photo that everybody sees
    void Take(Account& owner, const std::string& jpeg);
    bool Judge(Account& owner); // approves or rejects the waiting photo; everybody sees it once it is approved
    void Forget(const std::string& uid) { mPhotos.Remove(uid); }

private:
    std::string Address(const std::string& uid, const Json& photo) const;

    GameServer& mServer;
    Table<Json> mPhotos; // by uid
};
}
