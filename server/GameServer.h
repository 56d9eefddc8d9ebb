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

// The game's server: balancer, HTTP calls, content and web socket. It runs in the event loop of the thread that makes it.
// How to add messages to it: Messages.h.
class GameServer : public QObject
{
public:
    using Json = nlohmann::ordered_json;

    static QString DataFolder(); // server/data of the source tree, with the game's content

    // `stateFile` keeps the town, which is all players and what they do. If it is empty, the town ends with the server.
    explicit GameServer(const QString& stateFile = {}, const QString& dataFolder = DataFolder());
    ~GameServer() override;

    // Port 0 means any free port. Returns false if a port or the state's file can't be used, perhaps because another server has it.
    bool Listen(quint16 port = 0, quint16 balancerPort = 0, const QHostAddress& address = QHostAddress::LocalHost);
    std::string Host() const; // the address as URLs write it
    std::string Url() const; // "http://host:port"
    quint16 Port() const { return mPort; }
    quint16 BalancerPort() const;

    Levers levers;
    std::map<std::string, int> asked; // by name: how often this HTTP path or message has come
    void CloseSockets(const std::string& uid = {}); // empty: those of all players
    void ChangeProfile(const std::string& uid, const Json& values);
    std::optional<Levers::Fault> TakeFault(const std::string& name);

    // ---- For the areas of the game (Messages.h tells what an area is).
    double Now() const; // the town's time: UTC, seconds since 1970
    // Calls `then` after some seconds of real time, if `owner` still exists. What must also happen after a restart: `clock->PlanAt`.
    void After(double seconds, QObject* owner, std::function<void()> then);

    // Sends a message. A player who is offline gets it if he comes back within 5 minutes; for a bot its `BotAnswers` are called.
    void Send(const std::string& uid, const std::string& name, const Json& data);
    // Sends a step of a match, a lobby or an open duel. It isn't kept for a player who is offline: back online, his game reads the whole
    // match, lobby or duel again.
    void SendStep(const std::string& uid, const std::string& name, const Json& data);
    void SendError(const std::string& uid, const std::string& request, const std::string& error);
    // Handles a request as if `me` had sent it. Throws `Refusal`.
    void Ask(server::Account& me, const std::string& request, const Json& data);

    // The server's one object of the class `Area`, made at the first call: there an area keeps its state.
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
    quint16 mPort = 0; // kept here, since Qt searches all open connections for it
    std::map<std::type_index, std::shared_ptr<void>> mAreas;
};
