#pragma once
#include "social/chat/ChatListAdapter.h"

// The lines of a duel's chat: what the two say to each other, their attacks, and how their duels ended.
class VersusChatListAdapter : public ChatListAdapter<>
{
public:
    using ChatListAdapter::ChatListAdapter;
    void SetOpponent(const std::optional<Player>& opponent) { mOpponent = opponent.value_or(Player()); }       // results name this player
    void Reset(const QList<ChatData>& lines);       // replaces all lines and scrolls to the newest
    // `lines` are the newest of the chat. Adds those that aren't shown yet, and returns them.
    QList<ChatData> Follow(const QList<ChatData>& lines);

private:
    PoolObjectType KindOf(const ChatData& line) const override;
    void Fill(const View& row, const ChatData& line) override;

    Player mOpponent;
};
