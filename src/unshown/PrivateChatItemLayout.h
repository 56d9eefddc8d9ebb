#pragma once
#include "core/BaseLayout.h"

// A chat bubble with a message and its time. If the template's isMyMessage is false, it also shows the other player's picture.
class PrivateChatItemLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetMessageData(const QString& message, const QString& messageTime, const Sprite& profile);

private:
    Label txtMessage{this, "txtMessage"};
    Label txtMessageTime{this, "txtMessageTime"};
    Image imgProfile{this, "imgProfile"};
};
