#pragma once
#include "core/BaseController.h"
#include "protocol/ChatData.h"

// The last lines of a duel's chat, on its board and under its result.
class MiniChatListLayout : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    MiniChatListLayout* SetData(const QList<ChatData>& chatDatas);
};
