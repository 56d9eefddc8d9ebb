#include "ui/NotificationPopup.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double SPACING = 50;
}

NotificationPopup* NotificationPopup::Create(const View& parent)
{
    return FromTemplate<NotificationPopup>("Prefabs/Popups/NotificationPopup", parent);
}

NotificationPopup* NotificationPopup::SetData(NotificationType notificationType, const QString& alertMessage, bool alertPositivity)
{
    mNotificationType = notificationType;
    const bool isVersus = notificationType >= NotificationType::VERSUS_INVITE;
    const bool isRating = notificationType == NotificationType::QUESTION_RATE;
    const bool isFriendRequest = notificationType == NotificationType::FRIEND_REQUEST;
    mVersusAlertContainer.SetActive(isVersus);
    mQuestionRateAlertContainer.SetActive(isRating);
    mFriendRequestAlertContainer.SetActive(isFriendRequest);
    mNotificationAlertContainer.SetActive(!isVersus && !isRating && !isFriendRequest);
    mQuestionRateLikeIcon.SetActive(alertPositivity);
    mQuestionRateDislikeIcon.SetActive(!alertPositivity);
    if (isRating)
        POPUP_DISPLAY_TIME = 2;
    txtAlert.SetText(alertMessage);
    AnimateIcon();
    StartInitAnimation();
    return this;
}

NotificationPopup* NotificationPopup::AddListener(INotificationPopupEvent* listener)
{
    mListeners.Add(listener);
    return this;
}

void NotificationPopup::SetListeners()
{
    BaseLayout::SetListeners();
    btnPopup.OnClick([this] { OnClick(); });
}

void NotificationPopup::AnimateIcon()
{
    if (mNotificationType == NotificationType::DEFAULT)
        RingBell();
    for (const View& icon : {mPlusIcon, mVersusIcon}) {
        if (icon.IsActive())
            Tween::Rotate(icon, 360, 0.8).Loop(2).Ease(QEasingCurve::OutBack);
    }
}

void NotificationPopup::RingBell()
{
    mBellIcon.SetRotation(-7);
    mBellKnobIcon.SetRotation(-14);
    Tween::Rotate(mBellIcon, 7, 0.13).PingPong();
    Tween::Rotate(mBellKnobIcon, 14, 0.18).PingPong();
    for (const View& wave : imgSoundWavesLeft + imgSoundWavesRight) {
        const int side = imgSoundWavesLeft.contains(wave) ? -1 : 1;
        const QPointF place = wave.LocalPosition();
        wave.SetLocalPosition({0, 0});
        wave.SetAlpha(0);
        Tween::Alpha(wave, 1, 1);
        Tween::Move(wave, place, 1.5).Ease(QEasingCurve::OutQuint);
        Tween::Value(wave.Item(), 0, 1, 0.7).OnUpdate([wave, side](double size) { wave.SetLocalScale({side * size, size}); });
    }
}

int NotificationPopup::FindFreePlace()
{
    sBanners.removeIf([](const auto& banner) { return !banner || banner->IsDestroyed(); });
    int place = 1;
    while (std::any_of(sBanners.cbegin(), sBanners.cend(), [place](const auto& banner) { return banner->mPlace == place; }))
        ++place;
    return place;
}

void NotificationPopup::StartInitAnimation()
{
    mPlace = FindFreePlace();
    sBanners.append(this);
    const double height = mPopupRectTransform.GetHeight();
    mFirstPositionY = (View(this).GetHeight() + height) / 2;
    mPopupRectTransform.SetLocalPositionY(mFirstPositionY);
    Tween::MoveY(mPopupRectTransform, mFirstPositionY - mPlace * (height + SPACING), 0.4).Ease(QEasingCurve::OutBack)
        .OnComplete([this] { SlideOut(POPUP_DISPLAY_TIME); });
}

void NotificationPopup::SlideOut(double delay)
{
    Tween::MoveY(mPopupRectTransform, mFirstPositionY, 0.4).After(delay).Ease(QEasingCurve::InBack)
        .OnComplete([this] { View(this).Destroy(); });
}

void NotificationPopup::OnClick()
{
    if (std::exchange(mIsNotificationClicked, true))
        return;
    mListeners.ForEach([this](auto* listener) { listener->OnNotificationPopupClicked(mNotificationType); });
    Tween::CancelAll(mPopupRectTransform.Item());
    SlideOut(0);
}

QML_CLASS(NotificationPopup)
#include "moc_NotificationPopup.cpp"
