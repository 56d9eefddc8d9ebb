#include "versus/chat/ChatPanel.h"
#include "engine/QmlClass.h"
#include "protocol/VersusMatchData.h"

ChatPanel* ChatPanel::SetData(const std::shared_ptr<VersusMatchData>& /*match*/)
{
    return this;
}

QML_CLASS(ChatPanel)
#include "moc_ChatPanel.cpp"
