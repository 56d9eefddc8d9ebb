#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class AvatarView;
struct ChatData;

class IChatItemEvents
{
public:
    virtual ~IChatItemEvents() = default;
    virtual void OnChatItemClicked(const QString& uid) = 0;        // the avatar beside a message was tapped
};

// One bubble of a chat: the writer's name or the message's age, above a text or a picture. The other player's avatar stands beside it.
class ChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const ChatData& line);
    void AddListener(IChatItemEvents* listener) { mListener = listener; }

protected:
    void SetListeners() override;

private:
    Label txtSender{this, "txtSender"};
    Label txtMessage{this, "txtMessage"};
    Image imgMessage{this, "imgMessage"};
    Widget<AvatarView> avatarView{this, "avatarView", View::MAY_MISS};
    Button btnProfile{this, "btnProfile", View::MAY_MISS};
    IChatItemEvents* mListener = nullptr;
    QString mUid;
    TweenId mAvatarTimer = 0;
};
