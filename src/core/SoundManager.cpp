#include "core/SoundManager.h"
#include "core/PreferenceHelper.h"

SoundManager::SoundManager()
{
    mLoopSource.SetMuted(!PreferenceHelper::GetBool(PreferenceKey::IS_MUSIC_SOUND_ON, false));
}

void SoundManager::PlaySound(const Audio& audio)
{
    if (audio.audioType == AudioType::LOOP) {
        mLoopSource.Play(audio.audioClip, audio.volume, audio.pitch, true);
        return;
    }
    std::erase_if(mDefaultSources, [](const SoundSource& source) { return !source.IsPlaying(); });
    if (PreferenceHelper::GetBool(PreferenceKey::IS_SFX_SOUND_ON, true))
        mDefaultSources.emplace_back().Play(audio.audioClip, audio.volume, audio.pitch, false);
}
