#pragma once
#include "protocol/ChatData.h"
#include "social/chat/ChatItemLayout.h"
#include "ui/ListAdapter.h"

// The lines of a chat, oldest first: the player's own at the right, those of others at the left.
class ChatListAdapter : public ListAdapter<ChatData>
{
public:
    using ListAdapter::ListAdapter;
    ChatListAdapter& AddListener(IChatItemEvents* listener)
    {
        mListener = listener;
        return *this;
    }
    void MoveToBottom() { List()->MoveToBottom(); }

private:
    PoolObjectType KindOf(const ChatData& line) const override { return line.player.IsMyPlayer() ? PoolObjectType::MY_CHAT_ITEM : PoolObjectType::FRIEND_CHAT_ITEM; }
    void Fill(const View& row, const ChatData& line) override
    {
        const Widget<ChatItemLayout> bubble(row);
        bubble->SetData(line);
        bubble->AddListener(mListener);
    }

    IChatItemEvents* mListener = nullptr;
};
