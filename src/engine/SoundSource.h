#pragma once
#include <QString>
#include <memory>

struct Voice;

// Plays one clip at a time. Whether it plays is counted on the frame clock, so it is the same on a device without sound.
class SoundSource
{
public:
    SoundSource() = default;
    SoundSource(SoundSource&&) = default;
    SoundSource& operator=(SoundSource&&) = default;
    ~SoundSource();         // an effect is heard to its end

    void Play(const QString& clip, double volume, double pitch, bool isLooping);       // in place of what it played
    void Stop();
    bool IsPlaying() const;
    void SetVolume(double volume);
    void SetMuted(bool isMuted);

private:
    std::shared_ptr<Voice> mVoice;
    double mEndsAt = 0;
    double mVolume = 1;
    bool mIsMuted = false;
};
