#pragma once
#include "engine/SilenceLimit.h"
#include <QNetworkAccessManager>
#include <QNetworkDiskCache>
#include <functional>

// Files from the web. What its user has found good is kept on the device under its address, the oldest making way for new ones.
class WebFiles
{
public:
    WebFiles(const QString& folder, qint64 longestFile, qint64 diskSpace);

    // Only http and https are opened: anything else becomes an empty address, which fails like any that can't be reached.
    static QUrl ToUrl(const QString& address);

    // Every download ends with one call; the file is empty when it could not be had, and null when nobody answered at all.
    void Download(const QString& address, std::function<void(const QByteArray& file)> onDone, std::function<void(double progress)> onProgress = {});

    QByteArray GetKept(const QString& address);         // empty when there is none
    void Keep(const QString& address, const QByteArray& file);
    void Forget(const QString& address) { mDisk.remove(QUrl(address)); }
    void Clear() { mDisk.clear(); }

private:
    qint64 mLongestFile;
    QNetworkDiskCache mDisk;
    SilenceLimit mSilence;
    QNetworkAccessManager mNetwork;
};
