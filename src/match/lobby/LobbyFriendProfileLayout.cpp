#include "match/lobby/LobbyFriendProfileLayout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/Friend.h"
#include "social/PlayerProfile.h"
#include "ui/AvatarView.h"

void LobbyFriendProfileLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnProfile.OnClick([this] {
        PlayerProfile::Ask(mUid);
    });
}

void LobbyFriendProfileLayout::SetData(const Friend& player)
{
    mUid = player.uid;
    btnProfile.SetActive(true);
    btnProfile.SetInteractable(!player.IsMyPlayer());
    View(this).SetProperty("isMine", player.IsMyPlayer());
    txtNickname.SetText(Extension::ToVXUpper(player.nickname));
    imgProfile->SetData(player);
}

QML_CLASS(LobbyFriendProfileLayout)
#include "moc_LobbyFriendProfileLayout.cpp"
