#pragma once
#include "core/Audio.h"
#include "core/BaseManager.h"
#include "engine/SoundSource.h"
#include <vector>

// Plays one track of music at a time and any number of effects over it.
class SoundManager : public QObject, public BaseManager<SoundManager>
{
public:
    void PlaySound(const Audio& audio);
    void MuteLoop(bool isMuted) { mLoopSource.SetMuted(isMuted); }
    void PauseLoopSound() { mLoopSource.Stop(); }       // for good: the next track begins with PlaySound
    void SetLoopVolume(double volume) { mLoopSource.SetVolume(volume); }

private:
    friend class BaseManager<SoundManager>;
    SoundManager();

    SoundSource mLoopSource;
    std::vector<SoundSource> mDefaultSources;       // oldest first
};
