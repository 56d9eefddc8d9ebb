#include "unshown/VersusGameEndPlayerLayout.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "app/AppFriends.h"
#include "app/AppVersus.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "unshown/AvatarLayout.h"

void VersusGameEndPlayerLayout::SetData(const Player& player)
{
    const Friend other = player.GetFriendData();
    btnAddFriend.SetActive(!player.IsMyPlayer() && AppFriends::Instance()->CanAsk(other));
    lblInvitationSent.SetActive(!player.IsMyPlayer() && !btnAddFriend.IsActive() && !other.IsMyFriend());
    AppContent::Instance()->SetThisCoverImage(imgCover, player.customization);
    for (const View& before : imgAvatarRing.Children())
        before.Destroy();
    AvatarLayout* avatar = AvatarLayout::Create(imgAvatarRing, player.customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(player.customization.cover_image))
        avatar->SetRing(Extension::ToColor(cover->color_code));
    txtNickname.SetText(Extension::ToVXUpper(player.nickname));
    txtTrophy.SetText(QString::number(player.trophy));
    if (const auto match = AppVersus::Instance()->GetVersusMatchData())
        txtScore.SetText(QString::number(match->GetPlayerScore(player)));
}

QML_CLASS(VersusGameEndPlayerLayout)
#include "moc_VersusGameEndPlayerLayout.cpp"
