#pragma once
#include "core/BaseLayout.h"

// Hears what the player chooses in the options menu.
class OptionsPopupEvent
{
public:
    virtual ~OptionsPopupEvent() = default;
    virtual void OnNotificationsButtonClicked() = 0;
    virtual void OnAchievementsButtonClicked() = 0;
    virtual void OnFriendsButtonClicked() = 0;
    virtual void OnSettingsButtonClicked() = 0;
    virtual void OnBoostersInfoButtonClicked() = 0;
    virtual void OnShareEarnButtonClicked() = 0;
};

// The menu that drops from the options button of the home page. Its parent is the strip in which that button stands at the right.
class OptionsPopup : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static OptionsPopup* Create(const View& parent);

    OptionsPopup* AddListener(OptionsPopupEvent* listener);
    OptionsPopup* SetUnreadNotificationCount(int value);
    OptionsPopup* SetFriendRequestCount(int value);
    OptionsPopup* ChangeShareEarnButtonText();      // when there is nothing left to earn

    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = true) override;

protected:
    void SetListeners() override;
    void OnUpdate() override;

private:
    Button btnClosePopup{this, "btnClosePopup"};
    Button btnNotifications{this, "btnNotifications"};
    Button btnAchievements{this, "btnAchievements"};
    Button btnFriends{this, "btnFriends"};
    Button btnBoosters{this, "btnBoosters"};
    Button btnSettings{this, "btnSettings"};
    Button btnShareEarn{this, "btnShareEarn"};
    Label txtNotificationsCount{this, "txtNotificationsCount"};
    Label txtFriendReqCount{this, "txtFriendReqCount"};
    View cgPopup{this, "cgPopup"};
    View imgMenu{this, "imgMenu"};
    View imgDotBoosters{this, "imgDotBoosters"};
    OptionsPopupEvent* mListener = nullptr;
    bool mIsWatching = false;
    bool mIsClosing = false;
};
