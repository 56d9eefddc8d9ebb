#include "engine/SoundSource.h"
#include "engine/Frame.h"
#include "engine/Speaker.h"
#include <QResource>
#include <QtEndian>
#include <limits>

SoundSource::~SoundSource()
{
    if (mVoice && mVoice->isLooping)
        Stop();
}

void SoundSource::Play(const QString& clip, double volume, double pitch, bool isLooping)
{
    // The files are written by scripts/make_sounds.py: 16 bits, one channel, a header of 44 bytes.
    constexpr int HEADER = 44, RATE = 24;
    Stop();
    // The files lie uncompressed in the program and are played without a copy: copying music would take longer than a frame.
    const QResource file(":/Brainwisp/" + clip + ".wav");
    if (file.size() <= HEADER) {
        qWarning("There is no sound %s", qPrintable(clip));
        return;
    }
    mVoice = std::make_shared<Voice>();
    mVoice->samples = QByteArray::fromRawData(reinterpret_cast<const char*>(file.data()) + HEADER, file.size() - HEADER);
    mVoice->rate = qFromLittleEndian<int>(file.data() + RATE) * pitch;
    mVoice->isLooping = isLooping;
    mEndsAt = isLooping ? std::numeric_limits<double>::infinity() : Frame::Time() + mVoice->samples.size() / 2 / mVoice->rate;
    SetVolume(volume);
    Speaker::Play(mVoice);
}

void SoundSource::Stop()
{
    if (mVoice)
        mVoice->isStopping = true;
    mVoice.reset();
}

bool SoundSource::IsPlaying() const
{
    return mVoice && Frame::Time() < mEndsAt;
}

void SoundSource::SetVolume(double volume)
{
    mVolume = volume;
    if (mVoice)
        mVoice->volume = mIsMuted ? 0 : float(mVolume);
}

void SoundSource::SetMuted(bool isMuted)
{
    mIsMuted = isMuted;
    SetVolume(mVolume);
}
