#include "versus/chat/VersusChatListAdapter.h"
#include "versus/chat/VersusChatItemLayout.h"
#include "versus/chat/VersusResultChatItemLayout.h"

void VersusChatListAdapter::Reset(const QList<ChatData>& lines)
{
    SetData(lines);
    MoveToBottom();
}

QList<ChatData> VersusChatListAdapter::Follow(const QList<ChatData>& lines)
{
    const QList<ChatData>& shown = GetItems();
    const ChatData last = shown.isEmpty() ? ChatData() : shown.last();
    const auto isLikeLast = [&last](const ChatData& line) {
        return line.createdTime == last.createdTime && line.type == last.type && line.message == last.message && line.player.uid == last.player.uid;
    };
    // Equal stickers within one second can't be told apart: as many of them as are shown count as old.
    auto old = std::count_if(shown.cbegin(), shown.cend(), isLikeLast);
    qsizetype seam = 0;
    for (qsizetype i = 0; i < lines.size() && old > 0; ++i) {
        if (isLikeLast(lines[i])) {
            seam = i + 1;
            --old;
        }
    }
    if (seam == 0) {
        Reset(lines);
        return lines;
    }
    const QList<ChatData> added = lines.sliced(seam);
    for (const ChatData& line : added)
        AddItem(line);
    return added;
}

PoolObjectType VersusChatListAdapter::KindOf(const ChatData& line) const
{
    if (IsResult(line.type))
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
