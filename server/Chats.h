#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
// The id of a message, from its conversation and its number there: ids sort by age.
std::string MessageId(const std::string& chat, int number);
using Message = std::map<std::string, Json>::const_iterator;
// A page of the messages from before the second `before` (0: the latest page), the newest first. All messages of one second are on the
// same page, since the client asks for the next page by the time of the last message that it has.
Json PageOf(std::pair<Message, Message> messages, int before);

// Private conversations of two players.
class Chats
{
public:
    explicit Chats(GameServer& server) : mServer(server), mChats(*server.store, "chats"), mMessages(*server.store, "chat_messages", {"created_at"}) {}

    // The conversation: {state, by: the uid that asked, count: how many messages it has had, and under the uid of each player
    // {read: the id of the last message that he has read, from: the number of the first message that he hasn't deleted}}.
    // The state is "new" at first, and "friends" once friends have written. Between strangers the first message makes it "asked"; the
    // other player makes it "accepted" by an answer or by consent, or "rejected" by deleting the conversation.
    Json& Of(const std::string& one, const std::string& other);
    std::vector<std::string> Partners(const std::string& uid) const;

    // The messages that `me` hasn't deleted, the oldest first.
    std::pair<Message, Message> Messages(const std::string& me, const std::string& other);
    const Json& Add(const Account& from, const std::string& to, const Json& message, double time);
    void Forget(const std::string& uid);

private:
    GameServer& mServer;
    Table<Json> mChats, mMessages; // by `PairOf`, and by `MessageId`
};
}
