#include "match/lobby/LobbyChatListAdapter.h"
#include "engine/Frame.h"
#include "match/lobby/BetChangedChatItemLayout.h"
#include "match/lobby/CategoryChangedChatItemLayout.h"
#include "match/lobby/GameStartingChatItemLayout.h"
#include "match/lobby/PlayerStatusChangedChatItemLayout.h"

PoolObjectType LobbyChatListAdapter::KindOf(const LobbyChatData& line) const
{
    switch (line.chatDataType) {
    case ChatDataType::PLAYER_LEFT:
    case ChatDataType::PLAYER_JOINED:
        return PoolObjectType::PLAYER_STATUS_CHANGED_ITEM;
    case ChatDataType::CATEGORY_CHANGED:
        return PoolObjectType::CATEGORY_CHANGED_ITEM;
    case ChatDataType::BET_CHANGED:
        return PoolObjectType::BET_CHANGED_ITEM;
    case ChatDataType::GAME_STARTING:
        return PoolObjectType::GAME_STARTING_ITEM;
    case ChatDataType::WAITING_FOR_READY:
        return PoolObjectType::WAITING_FOR_READY_ITEM;
    case ChatDataType::DEFAULT:
        break;
    }
    return ChatListAdapter::KindOf(line);
}

void LobbyChatListAdapter::Fill(const View& row, const LobbyChatData& line)
{
    switch (line.chatDataType) {
    case ChatDataType::PLAYER_LEFT:
    case ChatDataType::PLAYER_JOINED:
        Widget<PlayerStatusChangedChatItemLayout>(row)->SetData(line.player, line.message, line.chatDataType == ChatDataType::PLAYER_JOINED);
        break;
    case ChatDataType::CATEGORY_CHANGED:
        Widget<CategoryChangedChatItemLayout>(row)->SetData(line.message, line.categoryId);
        break;
    case ChatDataType::BET_CHANGED:
        Widget<BetChangedChatItemLayout>(row)->SetData(line.message, line.friendlyBetType);
        break;
    case ChatDataType::GAME_STARTING:
        Widget<GameStartingChatItemLayout>(row)->SetData(line.message, line.startsAt - Frame::Time(), line.categoryId);
        break;
    case ChatDataType::WAITING_FOR_READY:
        break;
    case ChatDataType::DEFAULT:
        ChatListAdapter::Fill(row, line);
    }
}
