#include "profile/ProfileCardLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppEvents.h"
#include "app/AppFriends.h"
#include "engine/QmlClass.h"
#include "profile/EditInstagramPopup.h"
#include "protocol/SwipeRecords.h"

void ProfileCardLayout::SetData(const User& user)
{
    mUser = user;
    ShowPlayer(user.ToSwipeUser());
    SetCategoryItems(user.favorite_categories, false);
    txtTrophy.SetText(QString::number(user.trophyCount));
    ShowStatus();
    btnEditInstagram.SetActive(user.IsMe());
    View(this).SetProperty("hasInstagram", !user.customization.socials.instagram.isEmpty());
}

// Only friends are shown as online or in a match.
void ProfileCardLayout::ShowStatus()
{
    const Friend* other = AppFriends::Instance()->GetFriendsData().GetFriend(mUser.uid);
    const bool isInGame = other && other->status == UserStatusType::INGAME, isOnline = other && other->status == UserStatusType::ONLINE;
    View(this).SetProperty("status", isInGame ? "ingame" : isOnline ? "online" : "");
}

void ProfileCardLayout::SetListeners()
{
    BaseProfileCard::SetListeners();
    btnAvatar.OnClick([this] {
        AnalyticsManager::Instance()->LogEvent("profile_avatar_zoom_button_click");
        ShowPhoto();
    });
    WhenClicked(btnInstagram, [this] {
        AnalyticsManager::Instance()->LogEvent("profile_instagram_button_click");
        OpenInstagram();
    });
    WhenClicked(btnEditInstagram, [this] { EditInstagram(); });
}

void ProfileCardLayout::EditInstagram()
{
    if (mEditInstagramPopup)
        return;
    AnalyticsManager::Instance()->LogEvent("profile_edit_instagram_button_click");
    mEditInstagramPopup = EditInstagramPopup::Create()->SetCancelable(true)->SetData(mUser, this);
    mEditInstagramPopup->Show();
}

void ProfileCardLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseProfileCard::OnEventReceive(e, datas);
    if (e == AppEvents::FRIENDS_STATUS_CHANGED_EVENT || e == AppEvents::FRIENDS_DATA_CHANGED_EVENT)
        ShowStatus();
}

QML_CLASS(ProfileCardLayout)
#include "moc_ProfileCardLayout.cpp"
