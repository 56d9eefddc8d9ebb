#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
// Conversations of two.
class Chats
{
public:
    explicit Chats(GameServer& server) : mServer(server), mChats(*server.store, "chats"), mMessages(*server.store, "chat_messages") {}

    // {state, by: who began it, count: of its messages, and for the uid of each side {read: the last message that he knows,
    // from: the number of the first one that he has not deleted}}. A state: friends write freely; among strangers the first message
    // asks, and the other's answer or consent makes it "accepted", his deletion "rejected".
    Json& Of(const std::string& one, const std::string& other);
    std::vector<std::string> Partners(const std::string& uid) const;

    // What `me` still has of it, the oldest first.
    using Message = std::map<std::string, Json>::const_iterator;
    std::pair<Message, Message> Messages(const std::string& me, const std::string& other);
    const Json& Add(const Account& from, const std::string& to, const Json& message, double time);

private:
    GameServer& mServer;
    Table<Json> mChats, mMessages; // by both uids, messages also by their number
};
}
