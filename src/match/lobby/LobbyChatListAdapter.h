#pragma once
#include "protocol/LobbyData.h"
#include "social/chat/ChatListAdapter.h"

// The lines of a lobby's chat: what people say as in every chat, and one kind of row for each thing that happens in the lobby.
class LobbyChatListAdapter : public ChatListAdapter<LobbyChatData>
{
public:
    using ChatListAdapter::ChatListAdapter;

private:
    PoolObjectType KindOf(const LobbyChatData& line) const override;
    void Fill(const View& row, const LobbyChatData& line) override;
};
