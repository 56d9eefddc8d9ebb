#include "profile/AvatarSelectionLayout.h"
#include "app/AppContent.h"
#include "content/RemotePictures.h"
#include "core/Extension.h"
#include "core/PreferenceKey.h"
#include "engine/QmlClass.h"
#include "protocol/Catalogues.h"
#include "protocol/CustomizationData.h"

void AvatarSelectionLayout::SetData(bool isMe, const Avatar& avatar, bool active, const Action& onAvatarSelected)
{
    SetItem(avatar.id, PreferenceKey::DOT_ACTIVE_AVATARS, isMe, onAvatarSelected);
    CustomizationData look;
    look.avatar_id = avatar.id;
    look.profile_img_type = ProfileImageType::AVATAR;
    AppContent::Instance()->ChangeSpriteToPlayerAvatar(look, imgAvatar);
    imgAvatarBack.SetColor(Extension::ToColor(avatar.color_code));
    ShowState(active, isMe && !active);
}

void AvatarSelectionLayout::SetPhoto(const QString& url, bool active, const Action& onPhotoSelected)
{
    SetItem(-1, PreferenceKey::DOT_ACTIVE_AVATARS, true, onPhotoSelected);
    RemotePictures::Instance()->Show(imgAvatar, url, RemotePictures::QUESTION);         // not as a circle: the photo fills the cell
    ShowState(active, !active);
}

QML_CLASS(AvatarSelectionLayout)
#include "moc_AvatarSelectionLayout.cpp"
