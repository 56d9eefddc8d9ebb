#pragma once
#include "ui/MenuPopup.h"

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

// The menu that opens below the options button of the home page. Its parent is the strip that has this button at its right end.
class OptionsPopup : public MenuPopup
{
    Q_OBJECT
    QML_ELEMENT

public:
    static OptionsPopup* Create(const View& parent);

    OptionsPopup* AddListener(OptionsPopupEvent* listener);
    OptionsPopup* SetUnreadNotificationCount(int value);
    OptionsPopup* SetFriendRequestCount(int value);
    OptionsPopup* ChangeShareEarnButtonText();      // call it when sharing is no longer rewarded

    void Show(double time = 0.5) override;

protected:
    void SetListeners() override;

private:
    Button btnNotifications{this, "btnNotifications"};
    Button btnAchievements{this, "btnAchievements"};
    Button btnFriends{this, "btnFriends"};
    Button btnBoosters{this, "btnBoosters"};
    Button btnSettings{this, "btnSettings"};
    Button btnShareEarn{this, "btnShareEarn"};
    Label txtNotificationsCount{this, "txtNotificationsCount"};
    Label txtFriendReqCount{this, "txtFriendReqCount"};
    View imgDotBoosters{this, "imgDotBoosters"};
    OptionsPopupEvent* mListener = nullptr;
};
