#pragma once
#include <QByteArray>
#include <atomic>
#include <memory>

// A clip while it sounds: samples of one channel, 16 bits each. `volume` and `isStopping` may change at any time.
struct Voice
{
    QByteArray samples;
    double rate = 1;            // samples in a second, the pitch counted in
    bool isLooping = false;
    std::atomic<float> volume = 1;
    std::atomic<bool> isStopping = false;

    bool Mix(float* output, int count, int outputRate);     // adds its next samples; false when it has ended

private:
    float At(qint64 index) const;

    double mPosition = 0;
    float mGain = -1;           // follows the volume, quickly but without a click
};

// The audio device, on a thread of its own, because opening one may take long. Without a device voices vanish silently.
namespace Speaker {
void Play(std::shared_ptr<Voice> voice);
void SetPaused(bool isPaused);      // all voices wait where they are; of new ones only loops do, or all effects would sound at once
}
