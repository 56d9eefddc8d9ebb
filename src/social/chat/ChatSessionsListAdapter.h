#pragma once
#include "social/chat/ChatSessionItemLayout.h"
#include "ui/ListAdapter.h"

class ChatSessionsListAdapter : public ListAdapter<ChatSession>
{
public:
    using ListAdapter::ListAdapter;
    void AddListener(IChatSessionItemEvent* listener) { mListener = listener; }

private:
    PoolObjectType KindOf(const ChatSession&) const override { return PoolObjectType::CHAT_SESSION_ITEM; }
    void Fill(const View& row, const ChatSession& session) override
    {
        const Widget<ChatSessionItemLayout> item(row);
        item->SetData(session);
        item->AddListener(mListener);
    }

    IChatSessionItemEvent* mListener = nullptr;
};
