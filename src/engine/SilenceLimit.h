#pragma once
#include <QElapsedTimer>

class QNetworkReply;

// Ends the requests of one client for which nothing comes or goes any more. Only a few run at once, and one that still waits for
// its turn is no more silent than those before it.
class SilenceLimit
{
public:
    void Watch(QNetworkReply* reply, int milliseconds);

private:
    QElapsedTimer mLastSign;
};
