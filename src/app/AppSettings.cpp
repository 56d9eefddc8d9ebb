/*
 * Reads the stored preferences into members once and writes later changes through to the store, so
 * memory and store agree. LoadSettings has to run first; until then the getters give the defaults
 * of the header. Dots have no member and are read from the store at each call. Whether a tutorial
 * may appear depends on a stored flag or count and on the number of matches that AppPlayer
 * reports.
 */
#include "app/AppSettings.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "protocol/ProjectSettings.h"

void AppSettings::LoadSettings()
{
    mFreeTutorialStates = PreferenceHelper::GetData<QMap<QString, int>>(PreferenceKey::FREE_TUTORIAL_STATE).value_or(QMap<QString, int>());
    // While the project setting is off, the stored flag isn't even read, so the tutorial stays
    // unavailable whatever was saved.
    mIsTutorialAvailable = ProjectSettings::IS_TUTORIAL_ENABLED() && PreferenceHelper::GetBool(PreferenceKey::IS_TUTORIAL_AVAILABLE, true);
    mIsMusicSoundOn = PreferenceHelper::GetBool(PreferenceKey::IS_MUSIC_SOUND_ON, false);
    mIsSFXSoundOn = PreferenceHelper::GetBool(PreferenceKey::IS_SFX_SOUND_ON, true);
    mIsVibrationOn = PreferenceHelper::GetBool(PreferenceKey::IS_VIBRATION_ON, true);
    mIsChatOn = PreferenceHelper::GetBool(PreferenceKey::IS_CHAT_ON, true);
}

void AppSettings::SetSwitch(bool& isOn, PreferenceKey key, SwitchButtonStatus status)
{
    // A status other than OPEN counts as off.
    isOn = status == SwitchButtonStatus::OPEN;
    PreferenceHelper::SetBool(key, isOn);
}

QList<int> AppSettings::GetDots(PreferenceKey key) const
{
    return PreferenceHelper::GetData<QList<int>>(key).value_or(QList<int>());
}

void AppSettings::SetDots(PreferenceKey key, const QList<int>& ids)
{
    Extension::SaveData(ids, key);
}

bool AppSettings::IsDotActiveProfile() const
{
    using enum PreferenceKey;
    const auto keys = {DOT_ACTIVE_AVATARS, DOT_ACTIVE_COVERS, DOT_ACTIVE_EMOTES, DOT_ACTIVE_REACTIONS};
    return std::any_of(keys.begin(), keys.end(), [this](PreferenceKey key) { return !GetDots(key).isEmpty(); });
}

// ---- Tutorials

bool AppSettings::IsTutorialAvailable() const
{
    return mIsTutorialAvailable && AppPlayer::Instance()->GetMyUser().totalMatchCount < 3;
}

void AppSettings::SetTutorialShown()
{
    mIsTutorialAvailable = false;
    PreferenceHelper::SetBool(PreferenceKey::IS_TUTORIAL_AVAILABLE, false);
}

void AppSettings::SetFreeTutorialState(TutorialState state)
{
    // A state that isn't in the map starts at 0, so its first call stores 1.
    ++mFreeTutorialStates[Extension::GetDescription(state)];
    Extension::SaveData(mFreeTutorialStates, PreferenceKey::FREE_TUTORIAL_STATE);
}

bool AppSettings::IsTutorialStateAvailable(TutorialState state) const
{
    // Counts 0, 1 and 2 pass. The third SetFreeTutorialState makes the count 3 and ends the
    // tutorial, and so does the tenth match.
    return mFreeTutorialStates.value(Extension::GetDescription(state)) <= 2 && AppPlayer::Instance()->GetMyUser().totalMatchCount < 10;
}

void AppSettings::SetFreeTutorialShown()
{
    if (IsTutorialAvailable())          // in the scripted first match the player only practises
        return;
    // 3 is the lowest count that IsTutorialStateAvailable refuses, so both tutorials end at once.
    for (const TutorialState state : {TutorialState::SELECT_BOOSTER, TutorialState::USE_BOOSTER_ON_SOMEONE})
        mFreeTutorialStates[Extension::GetDescription(state)] = 3;
    Extension::SaveData(mFreeTutorialStates, PreferenceKey::FREE_TUTORIAL_STATE);
}

void AppSettings::DeleteTutorialData()
{
    using enum PreferenceKey;
    for (const PreferenceKey key : {INSTANT_BOOSTER_SEE_ANSWERS_TUTORIAL_SHOWN, INSTANT_BOOSTER_REMOVE_OPTION_TUTORIAL_SHOWN,
                                    INSTANT_BOOSTER_REMOVE_OBSTACLES_TUTORIAL_SHOWN, AUTO_BOOSTER_TUTORIAL_SHOWN})
        PreferenceHelper::SetBool(key, false);
}
