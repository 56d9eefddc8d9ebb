#include "social/friends/InviteFriendItemLayout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

void InviteFriendItemLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnItem.OnClick([this] {
        mSelectedItemIcon.SetActive(!mSelectedItemIcon.IsActive());
        mOnClick(mSelectedItemIcon.IsActive());
    });
}

void InviteFriendItemLayout::SetData(const Friend& other, bool isSelected, std::function<void(bool)> onClick)
{
    mOnClick = std::move(onClick);
    imgProfile->SetData(other);
    txtNickname.SetText(Extension::ToVXUpper(other.nickname));
    View(this).SetProperty("isOnline", other.status == UserStatusType::ONLINE);
    mSelectedItemIcon.SetActive(isSelected);
    btnItem.SetInteractable(other.canSendRequest);
}

void InviteFriendsListAdapter::Fill(const View& row, const Friend& item)
{
    Widget<InviteFriendItemLayout>(row)->SetData(item, mSelected.contains(item.uid), [this, item](bool isSelected) {
        if (isSelected)
            mSelected.insert(item.uid);
        else
            mSelected.remove(item.uid);
        if (mListener)
            mListener->OnItemClicked(item);
    });
}

QML_CLASS(InviteFriendItemLayout)
#include "moc_InviteFriendItemLayout.cpp"
