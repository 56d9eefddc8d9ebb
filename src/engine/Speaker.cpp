#include "engine/Speaker.h"
#include <QAudioSink>
#include <QGuiApplication>
#include <QMediaDevices>
#include <QThread>
#include <QTimer>
#include <mutex>
#include <vector>

namespace {
constexpr double FADE_SECONDS = 0.008;       // from silence to full volume: a sudden change would click
constexpr int BUFFER_MS = 60, REFILL_MS = 10;

std::mutex sMutex;
std::vector<std::shared_ptr<Voice>> sNewVoices;
std::atomic<bool> sIsPaused = false;

float StepTowards(float gain, float target, int outputRate)
{
    const float step = 1 / float(FADE_SECONDS * outputRate);
    return gain + std::clamp(target - gain, -step, step);
}

// Adds up all voices and gives the sum in the device's format.
class Mixer
{
public:
    QByteArray Next(const QAudioFormat& format, int count)
    {
        {
            const std::lock_guard lock(sMutex);
            mVoices.insert(mVoices.end(), sNewVoices.begin(), sNewVoices.end());
            sNewVoices.clear();
        }
        const float target = sIsPaused ? 0 : 1;
        mSum.assign(count, 0);
        if (target + mGain > 0)
            std::erase_if(mVoices, [&](const auto& voice) { return !voice->Mix(mSum.data(), count, format.sampleRate()); });
        QByteArray bytes(format.bytesForFrames(count), Qt::Uninitialized);
        auto* output = reinterpret_cast<qint16*>(bytes.data());
        for (float sample : mSum) {
            mGain = StepTowards(mGain, target, format.sampleRate());
            output = std::fill_n(output, format.channelCount(), qint16(std::clamp(sample * mGain, -1.0f, 1.0f) * 32767));
        }
        return bytes;
    }

private:
    std::vector<std::shared_ptr<Voice>> mVoices;
    std::vector<float> mSum;
    float mGain = 1;
};

class DeviceThread : public QThread
{
public:
    std::atomic<bool> isSilent = false;

protected:
    void run() override
    {
        const QAudioDevice device = QMediaDevices::defaultAudioOutput();
        QAudioFormat format = device.preferredFormat();
        format.setSampleFormat(QAudioFormat::Int16);
        QAudioSink sink(device, format);
        sink.setBufferSize(format.bytesForDuration(BUFFER_MS * 1000));
        QIODevice* speaker = device.isNull() ? nullptr : sink.start();
        if (speaker)
            Feed(sink, speaker);
        isSilent = true;
    }

private:
    void Feed(QAudioSink& sink, QIODevice* speaker)
    {
        const QAudioFormat format = sink.format();
        Mixer mixer;
        // Fills the whole buffer each time: a sound server whose buffer was empty plays on only when it is full.
        QTimer refill;
        refill.setTimerType(Qt::PreciseTimer);
        refill.callOnTimeout([&] {
            if (sink.state() == QAudio::StoppedState)
                quit();     // the device is gone
            else if (const int count = format.framesForBytes(sink.bytesFree()))
                speaker->write(mixer.Next(format, count));
        });
        refill.start(REFILL_MS);
        exec();
    }
};
}

bool Voice::Mix(float* output, int count, int outputRate)
{
    const float target = isStopping ? 0 : volume.load();
    const double step = rate / outputRate, length = samples.size() / 2;
    if (mGain < 0)
        mGain = target;
    for (int i = 0; i < count; ++i) {
        if (mPosition >= length) {
            if (!isLooping)
                return false;
            mPosition -= length;
        }
        // A cubic curve through the four samples around mPosition.
        const qint64 index = qint64(mPosition);
        const float t = float(mPosition - index), a = At(index - 1), b = At(index), c = At(index + 1), d = At(index + 2);
        output[i] += mGain * (b + t * 0.5f * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
        mGain = StepTowards(mGain, target, outputRate);
        mPosition += step;
    }
    return !isStopping || mGain > 0;
}

float Voice::At(qint64 index) const
{
    const qint64 length = samples.size() / 2;
    if (isLooping)
        index = (index + length) % length;
    return index < 0 || index >= length ? 0 : reinterpret_cast<const qint16*>(samples.constData())[index] / 32768.0f;
}

void Speaker::Play(std::shared_ptr<Voice> voice)
{
    static DeviceThread* const sThread = [] {
        auto* thread = new DeviceThread;
        thread->isSilent = QGuiApplication::platformName() == "offscreen";      // without a window nobody listens
        if (!thread->isSilent) {
            thread->start(QThread::HighPriority);
            qAddPostRoutine([] {
                sThread->quit();
                sThread->wait(2000);
            });
        }
        return thread;
    }();
    if (sThread->isSilent || (sIsPaused && !voice->isLooping))
        return;
    const std::lock_guard lock(sMutex);
    sNewVoices.push_back(std::move(voice));
}

void Speaker::SetPaused(bool isPaused)
{
    sIsPaused = isPaused;
}
