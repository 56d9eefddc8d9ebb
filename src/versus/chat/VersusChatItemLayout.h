#pragma once
#include "social/chat/ChatItemLayout.h"

// A bubble of a duel's chat. It also shows the time, and beside an attack a devil, or an angel if no obstacle was thrown.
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
