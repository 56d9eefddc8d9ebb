/*
 * Fills one entry of the chat with a player's avatar, a text that the caller has made, and a
 * background: green for an arrival, purple for a departure.
 */
#include "match/lobby/PlayerStatusChangedChatItemLayout.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

namespace {
constexpr QColor PLAYER_LEFT_BACKGROUND_COLOR{95, 72, 148}, PLAYER_JOINED_BACKGROUND_COLOR{75, 190, 137};
}

void PlayerStatusChangedChatItemLayout::SetData(const Player& player, const QString& info, bool isJoined)
{
    imgProfile->SetData(player);
    txtInfo.SetText(info);
    imgBackground.SetColor(isJoined ? PLAYER_JOINED_BACKGROUND_COLOR : PLAYER_LEFT_BACKGROUND_COLOR);
}

QML_CLASS(PlayerStatusChangedChatItemLayout)
#include "moc_PlayerStatusChangedChatItemLayout.cpp"
