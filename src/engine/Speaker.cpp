#include "engine/Speaker.h"
#include <QAudioSink>
#include <QCoreApplication>
#include <QGuiApplication>
#include <QMediaDevices>
#include <QThread>
#include <mutex>
#include <vector>

namespace {
constexpr double FADE_SECONDS = 0.008;
constexpr double BUFFER_SECONDS = 0.08;      // with less, some sound servers starve

std::mutex sMutex;
std::vector<std::shared_ptr<Voice>> sNewVoices;

// What the device reads: all voices added up.
class Mixer : public QIODevice
{
public:
    explicit Mixer(const QAudioFormat& format) : mFormat(format) { open(ReadOnly | Unbuffered); }
    bool isSequential() const override { return true; }
    qint64 bytesAvailable() const override { return mFormat.bytesForDuration(1'000'000); }

protected:
    qint64 readData(char* data, qint64 maximum) override
    {
        {
            const std::lock_guard lock(sMutex);
            mVoices.insert(mVoices.end(), sNewVoices.begin(), sNewVoices.end());
            sNewVoices.clear();
        }
        const int channels = mFormat.channelCount(), count = int(maximum / mFormat.bytesPerFrame());
        mSum.assign(count, 0);
        std::erase_if(mVoices, [&](const auto& voice) { return !voice->Mix(mSum.data(), count, mFormat.sampleRate()); });
        auto* output = reinterpret_cast<qint16*>(data);
        for (int i = 0; i < count * channels; ++i)
            output[i] = qint16(std::clamp(mSum[i / channels], -1.0f, 1.0f) * 32767);
        return count * mFormat.bytesPerFrame();
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    const QAudioFormat mFormat;
    std::vector<std::shared_ptr<Voice>> mVoices;
    std::vector<float> mSum;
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
        isSilent = device.isNull() || !device.isFormatSupported(format);
        if (isSilent)
            return;
        Mixer mixer(format);
        QAudioSink sink(device, format);
        sink.setBufferSize(format.bytesForDuration(qint64(BUFFER_SECONDS * 1'000'000)));
        sink.start(&mixer);
        exec();
    }
};
}

bool Voice::Mix(float* output, int count, int outputRate)
{
    const float target = isStopping ? 0 : volume.load(), fade = 1 / float(FADE_SECONDS * outputRate);
    const double step = rate / outputRate, length = samples.size() / 2;
    if (mGain < 0)
        mGain = target;
    for (int i = 0; i < count; ++i) {
        if (mPosition >= length) {
            if (!isLooping)
                return false;
            mPosition -= length;
        }
        // A cubic curve through the four samples around the place.
        const qint64 index = qint64(mPosition);
        const float t = float(mPosition - index), a = At(index - 1), b = At(index), c = At(index + 1), d = At(index + 2);
        output[i] += mGain * (b + t * 0.5f * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
        mGain += std::clamp(target - mGain, -fade, fade);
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
        thread->isSilent = QGuiApplication::platformName() == "offscreen";      // nobody is there
        if (!thread->isSilent) {
            thread->start(QThread::HighPriority);
            qAddPostRoutine([] {
                sThread->quit();
                sThread->wait(2000);
            });
        }
        return thread;
    }();
    if (sThread->isSilent)
        return;
    const std::lock_guard lock(sMutex);
    sNewVoices.push_back(std::move(voice));
}
