#pragma once
#include "engine/SilenceLimit.h"
#include <QNetworkAccessManager>
#include <QNetworkDiskCache>
#include <functional>

// Downloads files. Those that are given to Keep stay on the device, by address; when the space is full, the oldest are deleted.
class WebFiles
{
public:
    WebFiles(const QString& folder, qint64 longestFile, qint64 diskSpace);

    // Returns an empty address for anything but http and https. Its download fails like that of a server that can't be reached.
    static QUrl ToUrl(const QString& address);

    // Calls `onDone` once. `file` is empty when the server refused it, and null when no server answered or the file is too long.
    void Download(const QString& address, std::function<void(const QByteArray& file)> onDone, std::function<void(double progress)> onProgress = {});

    QByteArray GetKept(const QString& address);         // empty when no file is kept for this address
    void Keep(const QString& address, const QByteArray& file);
    void Forget(const QString& address) { mDisk.remove(QUrl(address)); }
    void Clear() { mDisk.clear(); }

private:
    qint64 mLongestFile;
    QNetworkDiskCache mDisk;
    SilenceLimit mSilence;
    QNetworkAccessManager mNetwork;
};
