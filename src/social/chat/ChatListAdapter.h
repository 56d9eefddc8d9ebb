#pragma once
#include "protocol/ChatData.h"
#include "social/chat/ChatItemLayout.h"
#include "ui/ListAdapter.h"

// The lines of a chat, oldest first: the player's own at the right, those of others at the left. A chat with further kinds of lines
// derives its own adapter from this one.
template <class Line = ChatData>
class ChatListAdapter : public ListAdapter<Line>
{
public:
    using ListAdapter<Line>::ListAdapter;
    ChatListAdapter& AddListener(IChatItemEvents* listener)
    {
        mListener = listener;
        return *this;
    }
    void MoveToBottom() { this->List()->MoveToBottom(); }
    // True: it is time to ask for older lines.
    bool IsNearTop() { return !this->GetItems().isEmpty() && this->List()->Area().NormalizedPosition() > 0.9; }

protected:
    PoolObjectType KindOf(const Line& line) const override { return line.player.IsMyPlayer() ? PoolObjectType::MY_CHAT_ITEM : PoolObjectType::FRIEND_CHAT_ITEM; }
    void Fill(const View& row, const Line& line) override
    {
        const Widget<ChatItemLayout> bubble(row);
        bubble->SetData(line);
        bubble->AddListener(mListener);
    }

private:
    IChatItemEvents* mListener = nullptr;
};
