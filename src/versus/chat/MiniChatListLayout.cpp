#include "versus/chat/MiniChatListLayout.h"
#include "engine/QmlClass.h"

MiniChatListLayout* MiniChatListLayout::SetData(const QList<ChatData>& /*chatDatas*/)
{
    return this;
}

QML_CLASS(MiniChatListLayout)
#include "moc_MiniChatListLayout.cpp"
