#include "match/OpponentProfileLayout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/Player.h"
#include "ui/AvatarView.h"

void OpponentProfileLayout::StartSearchAnimation()
{
    mIsFound = false;
    avtProfile.SetActive(false);
    txtOpponentNames.SetText("?");
    txtTrophy.SetText("");
    imgSearch.SetActive(true);
    imgCheck.SetActive(false);
}

void OpponentProfileLayout::SetPlayer(const Player& player)
{
    mIsFound = true;
    avtProfile.SetActive(true);
    avtProfile->SetData(player);
    txtOpponentNames.SetText(Extension::ToVXUpper(player.nickname));
    txtTrophy.SetText(QString::number(player.trophy));
    imgSearch.SetActive(false);
    imgCheck.SetActive(!player.IsMyPlayer());
}

QML_CLASS(OpponentProfileLayout)
#include "moc_OpponentProfileLayout.cpp"
