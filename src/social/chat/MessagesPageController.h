#pragma once
#include "core/BaseController.h"
#include "social/chat/ChatSessionsListAdapter.h"

// The player's conversations, the newest first. A tab of the social page.
class MessagesPageController : public BaseController, public IChatSessionItemEvent
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<ChatSession> GET_EXIST_CHAT_SESSION_MESSAGES_EVENT;      // a chat opens whose messages the game holds

    static void OpenChat(const QString& uid);               // with whomever, from wherever
    static bool EndOpening(const QString& uid);             // its messages are here; whether the player waits for them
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
