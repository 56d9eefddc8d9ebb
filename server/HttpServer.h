#pragma once
#include "Messages.h"
#include <QAbstractHttpServer>
#include <QWebSocket>

namespace server {
struct HttpAnswer
{
    QByteArray body;
    QByteArray type = "application/json";
    int status = 200;
};

// One port of the server: the balancer's, which answers "config" alone, or the game's with all the rest and a web socket at "/ws".
class HttpServer : public QAbstractHttpServer
{
public:
    HttpServer(GameServer& server, bool isBalancer);
    bool Listen(const QHostAddress& address, quint16 port);

protected:
    // A request is answered through this object. Qt 6.8 has changed its type.
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    using Asker = QTcpSocket*;
#else
    using Asker = QHttpServerResponder&;
#endif
    bool handleRequest(const QHttpServerRequest& request, Asker asker) override;
    void missingHandler(const QHttpServerRequest& request, Asker asker) override;

private:
    HttpAnswer Answer(const std::string& path, const QHttpServerRequest& request) const;

    GameServer& mServer;
    bool mIsBalancer;
};
}
