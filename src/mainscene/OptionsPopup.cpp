#include "mainscene/OptionsPopup.h"
#include "app/AppSettings.h"
#include "core/LocalizedText.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

namespace {
void SetBadge(Label& label, int value)
{
    label.Parent().SetActive(value != 0);
    label.SetText(QString::number(value));
}
}

OptionsPopup* OptionsPopup::Create(const View& parent)
{
    return FromTemplate<OptionsPopup>("Prefabs/Popups/OptionsPopupPrefab", parent);
}

OptionsPopup* OptionsPopup::AddListener(OptionsPopupEvent* listener)
{
    mListener = listener;
    return this;
}

OptionsPopup* OptionsPopup::SetUnreadNotificationCount(int value)
{
    SetBadge(txtNotificationsCount, value);
    return this;
}

OptionsPopup* OptionsPopup::SetFriendRequestCount(int value)
{
    SetBadge(txtFriendReqCount, value);
    return this;
}

OptionsPopup* OptionsPopup::ChangeShareEarnButtonText()
{
    LocalizedText::SetType(btnShareEarn, Strings::MAIN_PAGE_OPTIONS_SHARE);
    return this;
}

void OptionsPopup::SetListeners()
{
    MenuPopup::SetListeners();
    const auto connect = [this](Button& button, void (OptionsPopupEvent::*choice)()) { SetChoice(button, [this, choice] { (mListener->*choice)(); }); };
    connect(btnNotifications, &OptionsPopupEvent::OnNotificationsButtonClicked);
    connect(btnAchievements, &OptionsPopupEvent::OnAchievementsButtonClicked);
    connect(btnFriends, &OptionsPopupEvent::OnFriendsButtonClicked);
    connect(btnSettings, &OptionsPopupEvent::OnSettingsButtonClicked);
    connect(btnBoosters, &OptionsPopupEvent::OnBoostersInfoButtonClicked);
    connect(btnShareEarn, &OptionsPopupEvent::OnShareEarnButtonClicked);
}

void OptionsPopup::Show(double time)
{
    imgDotBoosters.SetActive(!AppSettings::Instance()->GetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS).isEmpty());
    MenuPopup::Show(time);
}

QML_CLASS(OptionsPopup)
#include "moc_OptionsPopup.cpp"
