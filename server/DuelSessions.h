#pragma once
#include "Chats.h"

namespace server {
// A session holds what all duels of the same two players have in common: {id, players, duel: the id of the last one, count: how many
// messages they have written, updated_at, and as lists in the order of `players`: wins, last_score, mutes, unseen: how many messages}.
class DuelSessions
{
public:
    explicit DuelSessions(GameServer& server);

    Json* Find(int id) { return mSessions.Find(std::to_string(id)); }
    // Puts the duel into the session of its two players, which is new if they have never met.
    void Begin(Json& duel);
    void End(const Json& duel);
    void Forget(const std::string& uid);
    std::vector<const Json*> Of(const std::string& uid) const;

    // The session as messages carry it to `me`.
    Json View(const Json& session, const Account& me);
    std::pair<Message, Message> Messages(int session) const;
    // Stores a chat message and sends it to the other player. Returns it, so that the caller can send it to `from`.
    Json Write(const Json& duel, const Account& from, const std::string& type, const Json& data);

private:
    GameServer& mServer;
    Table<Json> mSessions, mMessages;
};
}
