#include "versus/board/VersusAvatarView.h"
#include "engine/QmlClass.h"

void VersusAvatarView::SetData(const Player& player, bool isMyTurn)
{
    AvatarView::SetData(player);
    imgRoot.SetActive(isMyTurn);
}

QML_CLASS(VersusAvatarView)
#include "moc_VersusAvatarView.cpp"
