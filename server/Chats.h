#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
// Messages are kept by the name of their conversation and their number in it.
std::string MessageId(const std::string& chat, int number);
using Message = std::map<std::string, Json>::const_iterator;
// Up to that second, the newest first. The next page begins before the second of the last message, so a page never ends within one.
Json PageOf(std::pair<Message, Message> messages, int before);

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
    std::pair<Message, Message> Messages(const std::string& me, const std::string& other);
    const Json& Add(const Account& from, const std::string& to, const Json& message, double time);
    void Forget(const std::string& uid);

private:
    GameServer& mServer;
    Table<Json> mChats, mMessages; // by both uids, messages also by their number
};
}
