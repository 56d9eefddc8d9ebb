#pragma once
#include "core/BaseLayout.h"
#include "protocol/SharedEnums.h"

// Hears the switches of the settings.
class ISwitchButtonEvent
{
public:
    virtual ~ISwitchButtonEvent() = default;
    virtual void OnMusicSoundSwitchButtonStatusChange(SwitchButtonStatus status) = 0;
    virtual void OnSFXSoundSwitchButtonStatusChange(SwitchButtonStatus status) = 0;
    virtual void OnVibrationSwitchButtonStatusChange(SwitchButtonStatus status) = 0;
    virtual void OnChatSwitchButtonStatusChange(SwitchButtonStatus status) = 0;
};

// A line of the settings with a switch, such as the one for music.
class SettingSwitchButtonLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(SwitchButtonType type MEMBER mSwitchButtonType)

public:
    enum SwitchButtonType { MUSIC_SOUND, SFX_SOUND, VIBRATION, CHAT };
    Q_ENUM(SwitchButtonType)

    SettingSwitchButtonLayout* AddListener(ISwitchButtonEvent* listener);
    SettingSwitchButtonLayout* SetStatus(SwitchButtonStatus status);        // doesn't call the listener, which hears only of the player's changes

protected:
    void SetListeners() override;

private:
    void OnSwitchButtonClick();

    Button btnSwitch{this, "btnSwitch"};
    Label txtStatus{this, "txtStatus"};
    View imgSetting{this, "imgSetting"};
    SwitchButtonType mSwitchButtonType = MUSIC_SOUND;
    SwitchButtonStatus mStatus = SwitchButtonStatus::OPEN;
    ISwitchButtonEvent* mListener = nullptr;
};
