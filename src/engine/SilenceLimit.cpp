#include "engine/SilenceLimit.h"
#include <QNetworkReply>
#include <QTimer>

void SilenceLimit::Watch(QNetworkReply* reply, int milliseconds)
{
    auto* timer = new QTimer(reply);
    const auto isWaiting = std::make_shared<bool>(true);
    const auto hear = [=, this] {
        mLastSign.start();
        timer->start(milliseconds);
    };
    QObject::connect(reply, &QNetworkReply::requestSent, timer, [=] {
        *isWaiting = false;
        timer->start(milliseconds);
    });
    QObject::connect(reply, &QNetworkReply::uploadProgress, timer, hear);
    QObject::connect(reply, &QNetworkReply::downloadProgress, timer, hear);
    QObject::connect(timer, &QTimer::timeout, reply, [=, this] {
        const qint64 rest = *isWaiting && mLastSign.isValid() ? milliseconds - mLastSign.elapsed() : 0;
        rest > 0 ? timer->start(int(rest)) : reply->abort();
    });
    timer->start(milliseconds);
}
