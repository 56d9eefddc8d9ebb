/*
 * Gives access to settings that live in two places. The four switches and the tutorial state sit
 * in members that LoadSettings fills and the setters keep equal to the store. Counters, times,
 * dots and the asset bundle URL go to PreferenceHelper at each call, so they need no loading. The
 * reward count, the consent flag and the resolution factor aren't stored by this class and start
 * from their defaults in a new object.
 */
#pragma once
#include "app/AppPart.h"
#include "app/TutorialState.h"
#include "core/PreferenceHelper.h"
#include "protocol/SharedEnums.h"
#include <QMap>

// The player's settings on this device, its counters, and which marks and tutorials were seen.
class AppSettings : public AppPart<AppSettings>
{
public:
    void LoadSettings();

    bool IsMusicSoundOn() const { return mIsMusicSoundOn; }
    bool IsSFXSoundOn() const { return mIsSFXSoundOn; }
    bool IsVibrationOn() const { return mIsVibrationOn; }
    bool IsChatOn() const { return mIsChatOn; }
    // Each of these setters must pair a member with the key that LoadSettings reads it from. With
    // a wrong key the switch would work now and be lost at the next load.
    void SetMusicSound(SwitchButtonStatus status) { SetSwitch(mIsMusicSoundOn, PreferenceKey::IS_MUSIC_SOUND_ON, status); }
    void SetSFXSound(SwitchButtonStatus status) { SetSwitch(mIsSFXSoundOn, PreferenceKey::IS_SFX_SOUND_ON, status); }
    void SetVibration(SwitchButtonStatus status) { SetSwitch(mIsVibrationOn, PreferenceKey::IS_VIBRATION_ON, status); }
    void SetChat(SwitchButtonStatus status) { SetSwitch(mIsChatOn, PreferenceKey::IS_CHAT_ON, status); }

    int GetRateUsShowCount() const { return PreferenceHelper::GetInt(PreferenceKey::RATE_US_SHOW_COUNT, 0); }
    // With nothing stored the count reads as 0, so the first call writes 1.
    void IncreaseRateUsShowCount() { PreferenceHelper::SetInt(PreferenceKey::RATE_US_SHOW_COUNT, GetRateUsShowCount() + 1); }
    int GetWatchAndEarnShownAt() const { return PreferenceHelper::GetInt(PreferenceKey::LAST_WATCH_AND_EARN_SHOWN_AT, 0); }
    void SetWatchAndEarnShownAt(int time) { PreferenceHelper::SetInt(PreferenceKey::LAST_WATCH_AND_EARN_SHOWN_AT, time); }
    int GetTicketVideoShownAt() const { return PreferenceHelper::GetInt(PreferenceKey::LAST_TICKET_VIDEO_SHOWN_AT, 0); }
    void SetTicketVideoShownAt(int time) { PreferenceHelper::SetInt(PreferenceKey::LAST_TICKET_VIDEO_SHOWN_AT, time); }
    int GetNotUsedBoosterCount() const { return PreferenceHelper::GetInt(PreferenceKey::NOT_USED_BOOSTER_COUNT, 0); }
    void SetNotUsedBoosterCount(int count) { PreferenceHelper::SetInt(PreferenceKey::NOT_USED_BOOSTER_COUNT, count); }
    QString GetLastSavedAssetBundleUrl() const { return PreferenceHelper::GetString(PreferenceKey::LAST_SAVED_ASSET_BUNDLE_URL); }
    void SetLastSavedAssetBundleUrl(const QString& url) { PreferenceHelper::SetString(PreferenceKey::LAST_SAVED_ASSET_BUNDLE_URL, url); }

    // Ids of items that carry a mark because they are new: the DOT_ACTIVE_... keys.
    QList<int> GetDots(PreferenceKey key) const;
    void SetDots(PreferenceKey key, const QList<int>& ids);
    // GetDots returns a copy, so the longer list counts only once SetDots has stored it whole. Ids
    // aren't compared: adding 4 to [4] stores [4, 4].
    void AddDot(PreferenceKey key, int id) { SetDots(key, GetDots(key) << id); }
    bool IsDotActiveProfile() const;
    int GetClaimableRewardCount() const { return mClaimableRewardCount; }
    void SetClaimableRewardCount(int count) { mClaimableRewardCount = count; }
    bool IsUserConsentQuestionAvailable() const { return mIsUserConsentQuestionAvailable; }
    void SetUserConsentQuestionAvailable(bool isAvailable) { mIsUserConsentQuestionAvailable = isAvailable; }
    double resolutionFactor = 1;

    bool IsTutorialAvailable() const;               // the scripted first match is still to be played. Only a developer's setting turns it on
    void SetTutorialShown();
    void SetFreeTutorialState(TutorialState state);
    bool IsTutorialStateAvailable(TutorialState state) const;
    void SetFreeTutorialShown();
    void DeleteTutorialData();

private:
    void SetSwitch(bool& isOn, PreferenceKey key, SwitchButtonStatus status);

    // These repeat the defaults in LoadSettings. Change both together, or a new player would get
    // different answers before and after the load.
    bool mIsMusicSoundOn = false, mIsSFXSoundOn = true, mIsVibrationOn = true, mIsChatOn = true;
    // mIsTutorialAvailable starts false although its stored default is true, so no tutorial is
    // offered before LoadSettings has checked the project setting.
    bool mIsUserConsentQuestionAvailable = false, mIsTutorialAvailable = false;
    int mClaimableRewardCount = 0;
    // How often each tutorial state was counted, by the text that Extension::GetDescription gives
    // for it. The map is stored with these texts as keys, so a state whose text changes starts
    // again at 0.
    QMap<QString, int> mFreeTutorialStates;
};
