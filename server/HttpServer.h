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

// One port of the server: answers its calls, and lets a web socket open at "/ws".
class HttpServer : public QAbstractHttpServer
{
public:
    HttpServer(GameServer& server, const std::vector<HttpCalls>& areas);

protected:
    bool handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) override;
    void missingHandler(const QHttpServerRequest& request, QTcpSocket* socket) override;

private:
    HttpAnswer Answer(const std::string& path, const QHttpServerRequest& request) const;

    GameServer& mServer;
    std::map<std::string, decltype(HttpCall::answer)> mCalls;
};
}
