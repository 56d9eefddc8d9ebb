#pragma once
#include "Levers.h"
#include <QHostAddress>
#include <QObject>
#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <typeindex>

namespace server {
class Accounts;
class Catalogues;
class Clock;
class Connections;
class HttpServer;
class Questions;
class Store;
struct Account;
}

// The game's opponent on this machine: balancer, HTTP, content and web socket. It lives on the event loop of whoever makes it.
// How to add to it: Messages.h.
class GameServer : public QObject
{
public:
    using Json = nlohmann::ordered_json;

    static QString DataFolder(); // the game's own content

    // The town lasts in `stateFile`; without one it ends with the server.
    explicit GameServer(const QString& stateFile = {}, const QString& dataFolder = DataFolder());
    ~GameServer() override;

    // Port 0 takes any free one. False when one is taken, or another server has the state.
    bool Listen(quint16 port = 0, quint16 balancerPort = 0, const QHostAddress& address = QHostAddress::LocalHost);
    std::string Host() const; // as it stands in a URL
    std::string Url() const; // "http://host:port"
    quint16 Port() const;
    quint16 BalancerPort() const;

    Levers levers;
    std::map<std::string, int> asked; // how often each path and message has come
    void CloseSockets(const std::string& uid = {}); // of everybody without a uid
    void ChangeProfile(const std::string& uid, const Json& values);
    std::optional<Levers::Fault> TakeFault(const std::string& name);

    // ---- For the areas.
    double Now() const; // UTC, seconds since 1970, as the clock of the town tells it
    // Soon, in real time, as long as `owner` lives. What takes longer or has to happen belongs to the clock.
    void After(double seconds, QObject* owner, std::function<void()> then);

    // A player who is away gets it if he comes back soon. A bot answers as its area says.
    void Send(const std::string& uid, const std::string& name, const Json& data);
    // A step of a match, a lobby or an open duel: whoever comes back reads those anew, so it does not wait for him.
    void SendStep(const std::string& uid, const std::string& name, const Json& data);
    void SendError(const std::string& uid, const std::string& request, const std::string& error);
    // What a player's request does; throws `Refusal`.
    void Ask(server::Account& me, const std::string& request, const Json& data);

    // What an area keeps: one object of its class, made with the server when it is first asked for.
    template <class Area>
    Area& Get()
    {
        std::shared_ptr<void>& area = mAreas[typeid(Area)];
        if (!area)
            area = std::make_shared<Area>(*this);
        return *static_cast<Area*>(area.get());
    }

    std::unique_ptr<server::Store> store;
    std::unique_ptr<server::Clock> clock;
    std::unique_ptr<server::Catalogues> catalogues;
    std::unique_ptr<server::Accounts> accounts;
    std::unique_ptr<server::Questions> questions;
    std::unique_ptr<server::Connections> connections;

private:
    bool LetBotHear(const std::string& uid, const std::string& name, const Json& data);

    std::unique_ptr<server::HttpServer> mHttp, mBalancer;
    QHostAddress mAddress;
    std::map<std::type_index, std::shared_ptr<void>> mAreas;
};
