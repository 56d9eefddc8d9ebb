#include "social/friends/SearchResultItemLayout.h"
#include "app/App.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "social/PlayerProfile.h"
#include "social/friends/AddFriendPopup.h"
#include "ui/AvatarView.h"

void SearchResultItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnItem.OnClick([this] { OnClick(); });
    btnAdd.OnClick([this] { btnAdd.SetActive(!AppFriends::Ask(mFriend.uid)); });
}

void SearchResultItemLayout::SetData(const Friend& other)
{
    mFriend = other;
    txtNickname.SetText(Extension::ToVXUpper(other.nickname));
    imgProfile->SetData(other);
    AppContent::Instance()->SetThisCoverImage(imgCover, other.customization);
    if (const CoverImageData* cover = AppConfig::Instance()->GetCoverData(other.customization.cover_image))
        imgNicknameBG.SetColorHex(cover->color_code);
    btnAdd.SetActive(!other.IsMyPlayer() && AppFriends::Instance()->CanAsk(other));
}

void SearchResultItemLayout::OnClick()
{
    if (mFriend.IsMyPlayer()) {
        SendEvent(AddFriendPopup::OPEN_MY_PROFILE_EVENT);
        return;
    }
    PlayerProfile::Ask(mFriend.uid);
}

QML_CLASS(SearchResultItemLayout)
#include "moc_SearchResultItemLayout.cpp"
