#include "core/SoundManager.h"
#include "core/PreferenceHelper.h"
#include "engine/Frame.h"

SoundManager::SoundManager()
{
    mLoopSource.SetMuted(!PreferenceHelper::GetBool(PreferenceKey::IS_MUSIC_SOUND_ON, false));
    Frame::EachFrame(this, Frame::UPDATE, [this] {
        std::erase_if(mDefaultSources, [](const SoundSource& source) { return !source.IsPlaying(); });
    });
}

void SoundManager::PlaySound(const Audio& audio)
{
    if (audio.audioType == AudioType::LOOP) {
        mLoopSource.Play(audio.audioClip, audio.volume, audio.pitch, true);
        return;
    }
    // No effect begins in the frame in which the newest one has ended.
    const bool hasJustEnded = !mDefaultSources.empty() && !mDefaultSources.back().IsPlaying();
    if (!hasJustEnded && PreferenceHelper::GetBool(PreferenceKey::IS_SFX_SOUND_ON, true))
        mDefaultSources.emplace_back().Play(audio.audioClip, audio.volume, audio.pitch, false);
}
