#pragma once
#include "Chats.h"

namespace server {
// What two players have had with each other in duels: {id, players, wins, last_score, mutes, unseen: messages, by their places there,
// duel: the last one, count: of the messages, updated_at}.
class DuelSessions
{
public:
    explicit DuelSessions(GameServer& server) : mServer(server), mSessions(*server.store, "duel_sessions"), mMessages(*server.store, "duel_messages") {}

    Json* Find(int id) { return mSessions.Find(std::to_string(id)); }
    // The session of the duel's two players, who may have met before.
    void Begin(Json& duel);
    void End(const Json& duel);
    void Forget(const std::string& uid);
    std::vector<const Json*> Of(const std::string& uid) const;

    // As one of its players sees it.
    Json View(const Json& session, const Account& me);
    std::pair<Message, Message> Messages(int session) const;
    // Stored for both, and told to the other one, or to both when the server itself writes it.
    Json Write(const Json& duel, const Account& from, const std::string& type, const Json& data);

private:
    GameServer& mServer;
    Table<Json> mSessions, mMessages;
};
}
