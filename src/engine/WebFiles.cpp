#include "engine/WebFiles.h"
#include "engine/Device.h"
#include <QNetworkReply>

namespace {
constexpr int SILENCE = 10'000;     // milliseconds without any data that end a download
}

WebFiles::WebFiles(const QString& folder, qint64 longestFile, qint64 diskSpace) : mLongestFile(longestFile)
{
    mDisk.setCacheDirectory(Device::GetDataFolder() + '/' + folder);
    mDisk.setMaximumCacheSize(diskSpace);
}

QUrl WebFiles::ToUrl(const QString& address)
{
    const QUrl url(address);
    return url.scheme() == "http" || url.scheme() == "https" ? url : QUrl();
}

void WebFiles::Download(const QString& address, std::function<void(const QByteArray&)> onDone, std::function<void(double)> onProgress)
{
    QNetworkReply* reply = mNetwork.get(QNetworkRequest(ToUrl(address)));
    mSilence.Watch(reply, SILENCE);
    QObject::connect(reply, &QNetworkReply::downloadProgress, reply, [=, longest = mLongestFile](qint64 received, qint64 total) {
        if (qMax(received, total) > longest)
            reply->abort();
        else if (onProgress && total > 0)
            onProgress(double(received) / double(total));
    });
    QObject::connect(reply, &QNetworkReply::finished, reply, [=] {
        reply->deleteLater();
        const bool isAnswered = reply->error() == QNetworkReply::NoError || reply->error() >= QNetworkReply::ContentAccessDenied;
        onDone(reply->error() == QNetworkReply::NoError ? reply->readAll() : QByteArray(isAnswered ? "" : nullptr));
    });
}

QByteArray WebFiles::GetKept(const QString& address)
{
    const std::unique_ptr<QIODevice> file(mDisk.data(QUrl(address)));
    return file ? file->readAll() : QByteArray();
}

void WebFiles::Keep(const QString& address, const QByteArray& file)
{
    QNetworkCacheMetaData description;
    description.setUrl(QUrl(address));
    description.setSaveToDisk(true);
    description.setRawHeaders({{"content-type", "application/octet-stream"}});      // without headers, newer versions of Qt don't find the file again
    QIODevice* place = mDisk.prepare(description);
    if (!place)
        return;                         // the disk is full: the file will be downloaded again
    if (place->write(file) == file.size())
        mDisk.insert(place);
    else
        mDisk.remove(description.url());        // a part of a file would be taken for the whole
}
