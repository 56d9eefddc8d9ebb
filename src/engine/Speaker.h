#pragma once
#include <QByteArray>
#include <atomic>
#include <memory>

// A sound that is playing: samples of one channel, 16 bits each. `volume` and `isStopping` may be set while it plays.
struct Voice
{
    QByteArray samples;
    double rate = 1;            // samples in a second, multiplied by the pitch
    bool isLooping = false;
    std::atomic<float> volume = 1;
    std::atomic<bool> isStopping = false;

    bool Mix(float* output, int count, int outputRate);     // adds the next `count` samples to `output`; false: the sound has ended

private:
    float At(qint64 index) const;

    double mPosition = 0;
    float mGain = -1;           // approaches `volume` in small steps, which avoids clicks; −1: not begun yet
};

// The audio device. It has a thread of its own, because opening it may take long. Without a device nothing is heard.
namespace Speaker {
void Play(std::shared_ptr<Voice> voice);
void SetPaused(bool isPaused);      // true: all sounds wait, and new effects are dropped, which would otherwise sound all at once later
}
