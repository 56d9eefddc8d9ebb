#pragma once
#include "social/chat/ChatListAdapter.h"

// The lines of a duel's chat: what the two say to each other, their attacks, and how their duels ended.
class VersusChatListAdapter : public ChatListAdapter<>
{
public:
    using ChatListAdapter::ChatListAdapter;
    void SetOpponent(const std::optional<Player>& opponent) { mOpponent = opponent.value_or(Player()); }       // for the results
    void Reset(const QList<ChatData>& lines);       // all anew, from the newest
    QList<ChatData> Follow(const QList<ChatData>& lines);      // the newest of the chat: those that aren't shown yet are added, and told

private:
    PoolObjectType KindOf(const ChatData& line) const override;
    void Fill(const View& row, const ChatData& line) override;

    Player mOpponent;
};
