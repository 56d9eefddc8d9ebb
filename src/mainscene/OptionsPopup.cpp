#include "mainscene/OptionsPopup.h"
#include "app/AppSettings.h"
#include "core/LocalizedText.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double SMALL = 0.5;       // as it comes and goes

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
    BaseLayout::SetListeners();
    WhenClicked(btnClosePopup, [this] { Hide(); });
    const auto connect = [this](Button& button, void (OptionsPopupEvent::*choice)()) {
        button.OnClick([this, choice] {
            Hide();
            (mListener->*choice)();
        });
    };
    connect(btnNotifications, &OptionsPopupEvent::OnNotificationsButtonClicked);
    connect(btnAchievements, &OptionsPopupEvent::OnAchievementsButtonClicked);
    connect(btnFriends, &OptionsPopupEvent::OnFriendsButtonClicked);
    connect(btnSettings, &OptionsPopupEvent::OnSettingsButtonClicked);
    connect(btnBoosters, &OptionsPopupEvent::OnBoostersInfoButtonClicked);
    connect(btnShareEarn, &OptionsPopupEvent::OnShareEarnButtonClicked);
}

void OptionsPopup::OnUpdate()
{
    BaseLayout::OnUpdate();
    const QPointF finger = Input::PointerPosition();
    const bool isFirstFrame = !std::exchange(mIsWatching, true);       // in which the touch that opened the menu may still count
    if (!isFirstFrame && Input::WentPointerDown() && !imgMenu.Contains(finger) && !btnClosePopup.Contains(finger))
        Hide();
}

void OptionsPopup::Show(double)
{
    PlaySound(Audio::POPUP_OPEN);
    imgDotBoosters.SetActive(!AppSettings::Instance()->GetDots(PreferenceKey::DOT_ACTIVE_BOOSTERS).isEmpty());
    cgPopup.SetScale(SMALL);
    cgPopup.SetAlpha(0);
    Tween::Scale(cgPopup, 1, 0.3).Ease(QEasingCurve::OutQuint);
    Tween::Alpha(cgPopup, 1, 0.2);
}

void OptionsPopup::Hide(bool willItBeDestroyed)
{
    if (std::exchange(mIsClosing, true))
        return;
    Tween::CancelAll(cgPopup.Item());
    Tween::Scale(cgPopup, SMALL, 0.3).Ease(QEasingCurve::OutQuint).OnComplete([this, willItBeDestroyed] { BaseLayout::Hide(willItBeDestroyed); });
    Tween::Alpha(cgPopup, 0, 0.1);
}

QML_CLASS(OptionsPopup)
#include "moc_OptionsPopup.cpp"
