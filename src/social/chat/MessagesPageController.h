#pragma once
#include "core/BaseController.h"
#include "social/chat/ChatSessionsListAdapter.h"

// The player's conversations, the newest first. A tab of the social page.
class MessagesPageController : public BaseController, public IChatSessionItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<ChatSession> GET_EXIST_CHAT_SESSION_MESSAGES_EVENT;      // opens a chat whose messages are in memory

    static void OpenChat(const QString& uid);               // opens the chat with this player, from any screen
    static bool EndOpening(const QString& uid);             // call it when a chat's messages have come; true: that chat is to be opened
    void OnChatSessionItemClick(const ChatSession& session) override { OpenChat(session.pid); }

protected:
    void SetListeners() override;
    void OnStart() override;
    void OnResume() override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void Refresh();

    ChatSessionsListAdapter mChatSessionsListAdapter{this, "rtChatSessions"};
    View mNoAnyMessagesContainer{this, "mNoAnyMessagesContainer"};
    Button btnFriends{this, "btnFriends"};
    Button btnFriendsInTopRight{this, "btnFriendsInTopRight"};
};
