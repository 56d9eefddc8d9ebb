#pragma once
#include <QElapsedTimer>

class QNetworkReply;

// Aborts a request when no data has come or gone for a time. Share one SilenceLimit for all requests of a QNetworkAccessManager: it
// runs only a few at once, and a request that waits for its turn is aborted only when the others are silent, too.
class SilenceLimit
{
public:
    void Watch(QNetworkReply* reply, int milliseconds);

private:
    QElapsedTimer mLastSign;
};
