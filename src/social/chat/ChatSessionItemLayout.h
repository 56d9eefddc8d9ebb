#pragma once
#include "core/BaseLayout.h"
#include "protocol/PrivateChat.h"

class AvatarView;

class IChatSessionItemEvent
{
public:
    virtual ~IChatSessionItemEvent() = default;
    virtual void OnChatSessionItemClick(const ChatSession& session) = 0;
};

// A conversation in the list: the other player and the last message.
class ChatSessionItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const ChatSession& session);
    const ChatSession& GetData() const { return mSession; }
    void AddListener(IChatSessionItemEvent* listener) { mListener = listener; }

protected:
    void SetListeners() override;

private:
    Button btnItem{this, "btnItem"};
    Widget<AvatarView> avatarView{this, "avatarView"};
    View onlineDot{this, "onlineDot"};
    Label txtUsername{this, "txtUsername"};
    Label txtLastMessage{this, "txtLastMessage"};
    Image imgLastMessageEmoji{this, "imgLastMessageEmoji"};
    Label txtLastMessageTime{this, "txtLastMessageTime"};
    View goNewBadge{this, "goNewBadge"};            // while it is shown, the template highlights the last message
    ChatSession mSession;
    IChatSessionItemEvent* mListener = nullptr;
};
