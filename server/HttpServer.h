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
    HttpServer(GameServer& server, bool isBalancer) : mServer(server), mIsBalancer(isBalancer) {}

protected:
    bool handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) override;
    void missingHandler(const QHttpServerRequest& request, QTcpSocket* socket) override;

private:
    HttpAnswer Answer(const std::string& path, const QHttpServerRequest& request) const;

    GameServer& mServer;
    bool mIsBalancer;
};
}
