#pragma once
#include "core/BaseLayout.h"

// A bubble whose words and time its owner writes, with the picture of the other player if it isn't the template's isMyMessage.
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
