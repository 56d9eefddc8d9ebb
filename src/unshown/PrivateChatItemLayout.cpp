#include "unshown/PrivateChatItemLayout.h"
#include "engine/QmlClass.h"

void PrivateChatItemLayout::SetMessageData(const QString& message, const QString& messageTime, const Sprite& profile)
{
    txtMessage.SetText(message);
    txtMessageTime.SetText(messageTime);
    if (!property("isMyMessage").toBool())
        imgProfile.SetSprite(profile);
}

QML_CLASS(PrivateChatItemLayout)
#include "moc_PrivateChatItemLayout.cpp"
