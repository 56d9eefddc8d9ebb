#pragma once
#include "social/chat/ChatItemLayout.h"

// A bubble of a duel's chat. It also tells the time, and of an attack whether it was one.
class VersusChatItemLayout : public ChatItemLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const ChatData& line);

private:
    Label txtTime{this, "txtTime"};
    View goDevil{this, "goDevil"};
    View goAngel{this, "goAngel"};
};
