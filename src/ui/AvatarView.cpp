#include "ui/AvatarView.h"
#include "app/AppConfig.h"
#include "app/AppContent.h"
#include "content/RemotePictures.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/Player.h"

AvatarView* AvatarView::SetData(const CustomizationData& customization)
{
    mIsPhoto = customization.profile_img_type == ProfileImageType::PROFILE_PICTURE;
    mPremiumAvatar = AppContent::Instance()->ChangeSpriteToPlayerAvatar(customization, imgProfile);
    SetBack(customization.avatar_id);
    return this;
}

AvatarView* AvatarView::SetData(const Player& player)
{
    return SetData(player.customization);
}

AvatarView* AvatarView::SetData(const Friend& other)
{
    return SetData(other.customization);
}

void AvatarView::SetData(int avatarId)
{
    DestroyPremiumAvatar();
    SetBack(avatarId);
    imgProfile.SetSprite(AppContent::Instance()->GetAvatarSprite(avatarId));
}

void AvatarView::SetData(const Sprite& picture)
{
    imgProfile.SetSprite(picture);
}

void AvatarView::SetPlainBlue()
{
    imgProfile.SetSprite(RemotePictures::GetPlaceholder(RemotePictures::PHOTO));
}

Sprite AvatarView::GetProfileSprite() const
{
    return mIsPhoto ? imgProfile.GetSprite() : Sprite();
}

void AvatarView::SetBack(int avatarId)
{
    if (const Avatar* avatar = AppConfig::Instance()->GetAvatarData(avatarId))
        imgBack.SetColor(Extension::ToColor(avatar->color_code));
}

QML_CLASS(AvatarView)
#include "moc_AvatarView.cpp"
