#pragma once
#include "core/Panel.h"

struct VersusMatchData;

// The chat of a duel's two players.
class ChatPanel : public Panel<ChatPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    ChatPanel* SetData(const std::shared_ptr<VersusMatchData>& match);
};
