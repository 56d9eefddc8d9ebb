#pragma once
#include "Levers.h"
#include <QHostAddress>
#include <QObject>
#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <optional>

class QWebSocket;

namespace server {
class Accounts;
class Catalogues;
class HttpServer;
class Lobbies;
class Matches;
class Questions;
struct Account;
}

// The game's opponent on this machine: balancer, HTTP, content and web socket. It lives on the event loop of whoever makes it.
class GameServer : public QObject
{
public:
    using Json = nlohmann::ordered_json;

    static QString DataFolder(); // the game's own content

    // `stateFile` keeps accounts and balances over restarts; without one they end with the server.
    explicit GameServer(const QString& stateFile = {}, const QString& dataFolder = DataFolder());
    ~GameServer() override;

    // Port 0 takes any free one.
    bool Listen(quint16 port = 0, quint16 balancerPort = 0, const QHostAddress& address = QHostAddress::LocalHost);
    std::string Host() const;
    std::string Url() const; // "http://host:port"
    quint16 Port() const;
    quint16 BalancerPort() const;

    Levers levers;
    void CloseSockets(const std::string& uid = {}); // of everybody without a uid
    void ChangeProfile(const std::string& uid, const Json& values);

    double Now() const; // UTC, seconds since 1970
    void After(double seconds, QObject* owner, std::function<void()> then);
    std::vector<std::string> Online() const; // uids
    // To the player's socket; lost when he is not there.
    void Send(const std::string& uid, const std::string& name, const Json& data);
    std::optional<Levers::Fault> TakeFault(const std::string& name);
    std::map<std::string, int> asked; // how often each path and message has come

    std::unique_ptr<server::Catalogues> catalogues;
    std::unique_ptr<server::Accounts> accounts;
    std::unique_ptr<server::Questions> questions;
    std::unique_ptr<server::Lobbies> lobbies;
    std::unique_ptr<server::Matches> matches;

private:
    void Accept();
    void Receive(QWebSocket* socket, const QString& text);
    void Login(QWebSocket* socket, const Json& data);
    void Leave(QWebSocket* socket);
    void Write(QWebSocket* socket, const std::string& name, const Json& message);

    std::unique_ptr<server::HttpServer> mHttp, mBalancer;
    QHostAddress mAddress;
    std::map<QWebSocket*, std::string> mSockets; // with the uid signed in there

    // The request being handled, and what spoils the answer to it.
    QWebSocket* mAsking = nullptr;
    std::string mRequest;
    std::optional<Levers::Fault> mFault;
};
