#include "GameServer.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "HttpServer.h"
#include "Lobbies.h"
#include "Matches.h"
#include "Messages.h"
#include <QDateTime>
#include <QPointer>
#include <QTimer>
#include <QWebSocket>

using namespace server;

QString GameServer::DataFolder()
{
    return SERVER_DATA;
}

GameServer::GameServer(const QString& stateFile, const QString& dataFolder)
    : catalogues(std::make_unique<Catalogues>(*this, dataFolder)),
      accounts(std::make_unique<Accounts>(*this, stateFile)),
      questions(std::make_unique<Questions>(dataFolder)),
      lobbies(std::make_unique<Lobbies>()),
      matches(std::make_unique<Matches>(*this)),
      mHttp(std::make_unique<HttpServer>(*this, std::vector<HttpCalls>{CATALOGUE_CALLS, ACCOUNT_CALLS, LEVER_CALLS})),
      mBalancer(std::make_unique<HttpServer>(*this, std::vector<HttpCalls>{BALANCER_CALLS}))
{
    connect(mHttp.get(), &QAbstractHttpServer::newWebSocketConnection, this, &GameServer::Accept);
}

GameServer::~GameServer()
{
    for (const auto& [socket, uid] : mSockets)
        socket->disconnect(this);
}

bool GameServer::Listen(quint16 port, quint16 balancerPort, const QHostAddress& address)
{
    mAddress = address;
    return mHttp->listen(address, port) && mBalancer->listen(address, balancerPort);
}

std::string GameServer::Host() const
{
    return (mAddress.isEqual(QHostAddress::Any) ? QHostAddress(QHostAddress::LocalHost) : mAddress).toString().toStdString();
}

std::string GameServer::Url() const
{
    return "http://" + Host() + ":" + std::to_string(Port());
}

quint16 GameServer::Port() const
{
    return mHttp->serverPorts().value(0);
}

quint16 GameServer::BalancerPort() const
{
    return mBalancer->serverPorts().value(0);
}

double GameServer::Now() const
{
    return QDateTime::currentMSecsSinceEpoch() / 1000.0 + levers.clockShift;
}

void GameServer::After(double seconds, QObject* owner, std::function<void()> then)
{
    QTimer::singleShot(int(seconds * 1000), owner, std::move(then));
}

std::optional<Levers::Fault> GameServer::TakeFault(const std::string& name)
{
    for (auto fault = levers.faults.begin(); fault != levers.faults.end(); ++fault) {
        if (fault->name != name || --fault->nth > 0)
            continue;
        const Levers::Fault taken = *fault;
        levers.faults.erase(fault);
        return taken;
    }
    return {};
}

void GameServer::Accept()
{
    while (mHttp->hasPendingWebSocketConnections()) {
        QWebSocket* socket = mHttp->nextPendingWebSocketConnection().release();
        socket->setParent(this);
        socket->setMaxAllowedIncomingMessageSize(64 * 1024);
        mSockets[socket];
        connect(socket, &QWebSocket::textMessageReceived, this, [=, this](const QString& text) { Receive(socket, text); });
        connect(socket, &QWebSocket::disconnected, this, [=, this] { Leave(socket); });
    }
}

void GameServer::Leave(QWebSocket* socket)
{
    const std::string uid = mSockets[socket];
    mSockets.erase(socket);
    if (!uid.empty())
        matches->SetOnline(uid, false);
    socket->deleteLater();
}

void GameServer::CloseSockets(const std::string& uid)
{
    const auto sockets = mSockets;
    for (const auto& [socket, who] : sockets)
        if (uid.empty() || who == uid)
            socket->close();
}

void GameServer::ChangeProfile(const std::string& uid, const Json& values)
{
    if (Account* account = accounts->Find(uid)) {
        account->profile.update(values);
        account->profile["uid"] = uid;
    }
    accounts->Save();
}

std::vector<std::string> GameServer::Online() const
{
    std::vector<std::string> uids;
    for (const auto& [socket, uid] : mSockets)
        if (!uid.empty())
            uids.push_back(uid);
    return uids;
}

void GameServer::Receive(QWebSocket* socket, const QString& text)
{
    const Json message = Json::parse(text.toStdString(), nullptr, false);
    const std::string name = Text(message, "n");
    const Json data = message.is_object() ? message.value("d", Json()) : Json();

    ++asked[name];
    mAsking = socket;
    mRequest = name;
    mFault = TakeFault(name);
    try {
        if (mFault && mFault->kind == Levers::Fault::Refuse)
            throw Refusal{std::exchange(mFault, {})->error};
        if (name == "login") {
            Login(socket, data);
        } else {
            static const std::map<std::string, decltype(Message::handle)> handlers = [] {
                std::map<std::string, decltype(Message::handle)> all;
                for (const Messages& area : {ACCOUNT_MESSAGES, REWARD_MESSAGES, MATCH_MESSAGES, LOBBY_MESSAGES, SOCIAL_MESSAGES})
                    for (const Message& entry : area)
                        all[entry.name] = entry.handle;
                return all;
            }();
            Account* me = accounts->Find(mSockets[socket]);
            const auto handler = handlers.find(name);
            if (!me || handler == handlers.end())
                throw Refusal{me ? "unknown_request" : "not_signed_in"};
            handler->second(*this, *me, data);
        }
    } catch (const Refusal& refusal) {
        Write(socket, name, {{"r", name}, {"e", refusal.error}, {"d", refusal.data}});
    } catch (const std::exception& error) {
        qWarning("%s: %s", name.c_str(), error.what());
        Write(socket, name, {{"r", name}, {"e", "server_error"}, {"d", nullptr}});
    }
    mAsking = nullptr;
    mRequest.clear();
    mFault.reset();
}

void GameServer::Login(QWebSocket* socket, const Json& data)
{
    Account* account = accounts->Find(Text(data, "uid"));
    if (!account || account->token != Text(data, "token"))
        throw Refusal{"bad_credentials"};
    // A player has one place: the socket of a connection that he lost without a close hears nothing more.
    for (auto& [other, uid] : mSockets)
        if (uid == account->uid)
            uid.clear();
    mSockets[socket] = account->uid;
    matches->SetOnline(account->uid, true);
    accounts->SetDevice(Text(data, "dev_id"), account->uid);
    Send(account->uid, "login_info", {{"uid", account->uid}, {"timestamp", qint64(Now())}, {"sk", Accounts::NewToken()}});
}

void GameServer::Send(const std::string& uid, const std::string& name, const Json& data)
{
    for (const auto& [socket, who] : mSockets)
        if (who == uid)
            return Write(socket, name, {{"n", name}, {"d", data}});
}

void GameServer::Write(QWebSocket* socket, const std::string& name, const Json& message)
{
    const std::string text = message.dump(-1, ' ', false, Json::error_handler_t::replace);
    const auto send = [text, socket = QPointer(socket)] {
        if (socket)
            socket->sendTextMessage(QString::fromStdString(text));
    };
    // An answer can carry the name of its request, which has been counted already.
    const auto fault = socket == mAsking && mFault ? mFault : name == mRequest ? std::nullopt : TakeFault(name);
    if (!fault)
        send();
    else if (fault->kind == Levers::Fault::Delay)
        After(fault->seconds, this, send);
    else if (fault->kind == Levers::Fault::Garble)
        socket->sendTextMessage(QString::fromStdString(text.substr(0, text.size() / 2)));
    else if (fault->kind == Levers::Fault::Close)
        socket->close();
}
