#include "mainscene/SettingSwitchButtonLayout.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

namespace {
const QColor SWITCH_OPEN_COLOR(157, 255, 42), SWITCH_CLOSE_COLOR(3, 97, 246);
}

SettingSwitchButtonLayout* SettingSwitchButtonLayout::AddListener(ISwitchButtonEvent* listener)
{
    mListener = listener;
    return this;
}

SettingSwitchButtonLayout* SettingSwitchButtonLayout::SetStatus(SwitchButtonStatus status)
{
    mStatus = status;
    const bool isOn = status == SwitchButtonStatus::OPEN;
    imgSetting.SetColor(isOn ? SWITCH_OPEN_COLOR : SWITCH_CLOSE_COLOR);
    txtStatus.SetColor(isOn ? SWITCH_OPEN_COLOR : SWITCH_CLOSE_COLOR);
    txtStatus.SetText(GetString(isOn ? Strings::SETTINGS_PANEL_SWITCH_STATUS_ON : Strings::SETTINGS_PANEL_SWITCH_STATUS_OFF));
    return this;
}

void SettingSwitchButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnSwitch.OnClick([this] { OnSwitchButtonClick(); });
}

void SettingSwitchButtonLayout::OnSwitchButtonClick()
{
    SetStatus(mStatus == SwitchButtonStatus::OPEN ? SwitchButtonStatus::CLOSE : SwitchButtonStatus::OPEN);
    if (!mListener)
        return;
    switch (mSwitchButtonType) {
    case MUSIC_SOUND:
        mListener->OnMusicSoundSwitchButtonStatusChange(mStatus);
        break;
    case SFX_SOUND:
        mListener->OnSFXSoundSwitchButtonStatusChange(mStatus);
        break;
    case VIBRATION:
        mListener->OnVibrationSwitchButtonStatusChange(mStatus);
        break;
    case CHAT:
        mListener->OnChatSwitchButtonStatusChange(mStatus);
        break;
    }
}

QML_CLASS(SettingSwitchButtonLayout)
#include "moc_SettingSwitchButtonLayout.cpp"
