#pragma once
#include "core/BaseLayout.h"
#include "engine/ListenerList.h"
#include "protocol/SharedEnums.h"

class INotificationPopupEvent
{
public:
    virtual ~INotificationPopupEvent() = default;
    virtual void OnNotificationPopupClicked(NotificationType notificationType) = 0;
};

// A banner that slides down from the top edge for a few seconds. Several stand below each other.
//
//     NotificationPopup::Create(GetSafeArea())->SetData(NotificationType::FRIEND_REQUEST, text)->AddListener(this);
class NotificationPopup : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static NotificationPopup* Create(const View& parent);

    // `alertPositivity` is for the rating of a question: whether the player liked it.
    NotificationPopup* SetData(NotificationType notificationType, const QString& alertMessage, bool alertPositivity = false);
    NotificationPopup* AddListener(INotificationPopupEvent* listener);      // hears when the banner is tapped

protected:
    void SetListeners() override;

private:
    void AnimateIcon();
    void RingBell();
    void StartInitAnimation();
    void SlideOut(double delay);
    void OnClick();
    static int FindFreePlace();

    inline static double POPUP_DISPLAY_TIME = 3;        // seconds; the first banner for a rated question shortens it for all later ones
    inline static QList<QPointer<NotificationPopup>> sBanners;

    View mFriendRequestAlertContainer{this, "mFriendRequestAlertContainer"};
    View mNotificationAlertContainer{this, "mNotificationAlertContainer"};
    View mQuestionRateAlertContainer{this, "mQuestionRateAlertContainer"};
    View mVersusAlertContainer{this, "mVersusAlertContainer"};
    View mQuestionRateLikeIcon{this, "mQuestionRateLikeIcon"};
    View mQuestionRateDislikeIcon{this, "mQuestionRateDislikeIcon"};
    View mPlusIcon{this, "mPlusIcon"};
    View mBellIcon{this, "mBellIcon"};
    View mBellKnobIcon{this, "mBellKnobIcon"};
    View mVersusIcon{this, "mVersusIcon"};
    ViewList<> imgSoundWavesLeft{this, "imgSoundWavesLeft"};
    ViewList<> imgSoundWavesRight{this, "imgSoundWavesRight"};
    View mPopupRectTransform{this, "mPopupRectTransform"};
    Button btnPopup{this, "btnPopup"};
    Label txtAlert{this, "txtAlert"};

    ListenerList<INotificationPopupEvent> mListeners;
    NotificationType mNotificationType = NotificationType::DEFAULT;
    double mFirstPositionY = 0;         // where the banner starts: just above the top edge
    int mPlace = 0;                     // 1 for the uppermost banner, 2 for the one below
    bool mIsNotificationClicked = false;
};
