#include "match/lobby/BetChangedChatItemLayout.h"
#include "app/AppContent.h"
#include "engine/QmlClass.h"

void BetChangedChatItemLayout::SetData(const QString& info, FriendlyBetType betType)
{
    txtItem.SetText(info);
    imgItem.SetSprite(AppContent::GetFriendlyBetSprites().value(int(betType)));
}

QML_CLASS(BetChangedChatItemLayout)
#include "moc_BetChangedChatItemLayout.cpp"
