#pragma once
#include <QString>
#include <memory>

struct Voice;

// Plays one sound at a time. IsPlaying follows the frame clock, so it is the same on a device without sound.
class SoundSource
{
public:
    SoundSource() = default;
    SoundSource(SoundSource&&) = default;
    SoundSource& operator=(SoundSource&&) = default;
    ~SoundSource();         // stops a loop; any other sound is heard to its end

    void Play(const QString& clip, double volume, double pitch, bool isLooping);       // stops the former sound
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
