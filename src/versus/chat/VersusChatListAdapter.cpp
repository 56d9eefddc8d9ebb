#include "versus/chat/VersusChatListAdapter.h"
#include "versus/chat/VersusChatItemLayout.h"
#include "versus/chat/VersusResultChatItemLayout.h"

void VersusChatListAdapter::Reset(const QList<ChatData>& lines)
{
    SetData(lines);
    MoveToBottom();
}

void VersusChatListAdapter::Follow(const QList<ChatData>& lines)
{
    const ChatData last = GetItems().isEmpty() ? ChatData() : GetItems().last();
    const auto seam = std::find_if(lines.crbegin(), lines.crend(), [&last](const ChatData& line) {
        return line.createdTime == last.createdTime && line.type == last.type && line.message == last.message && line.player.uid == last.player.uid;
    });
    if (seam == lines.crend())
        return Reset(lines);
    for (auto line = seam.base(); line != lines.cend(); ++line)
        AddItem(*line);
}

PoolObjectType VersusChatListAdapter::KindOf(const ChatData& line) const
{
    if (line.type == MessageType::MATCH_RESULT || line.type == MessageType::RESIGN || line.type == MessageType::EXPIRE)
        return PoolObjectType::VERSUS_MATCH_RESULT_CHAT_ITEM;
    return line.player.IsMyPlayer() ? PoolObjectType::VERSUS_RIGHT_CHAT_ITEM : PoolObjectType::VERSUS_LEFT_CHAT_ITEM;
}

void VersusChatListAdapter::Fill(const View& row, const ChatData& line)
{
    if (KindOf(line) == PoolObjectType::VERSUS_MATCH_RESULT_CHAT_ITEM)
        Widget<VersusResultChatItemLayout>(row)->SetData(line, mOpponent);
    else
        Widget<VersusChatItemLayout>(row)->SetData(line);
}
