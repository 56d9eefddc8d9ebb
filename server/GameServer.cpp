/*
 * Builds the parts of the server, opens its two ports and carries messages between the areas and
 * the players. An area sends through `Send` or `SendStep`: a bot's message goes to its
 * `BotAnswers`, any other to the connections. `Ask` is the way in, and finds the handler of a
 * request by its name. The parts hold a reference to this object and reach each other through it,
 * so the order in which they are made, opened and destroyed matters.
 */
#include "GameServer.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "Clock.h"
#include "Connections.h"
#include "HttpServer.h"
#include "Matches.h"
#include "Messages.h"
#include "ProfilePictures.h"
#include "Questions.h"
#include "Store.h"
#include "Town.h"
#include <QTimer>

using namespace server;

QString GameServer::DataFolder()
{
    return SERVER_DATA;
}

// Members are made in the order in which the class declares them, not in the order of this list.
// The store comes first among the parts, and the two HTTP servers come last.
GameServer::GameServer(const QString& stateFile, const QString& dataFolder)
    : store(std::make_unique<Store>(stateFile)),
      clock(std::make_unique<Clock>(*this)),
      catalogues(std::make_unique<Catalogues>(*this, dataFolder)),
      accounts(std::make_unique<Accounts>(*this)),
      questions(std::make_unique<Questions>(*this, dataFolder)),
      connections(std::make_unique<Connections>(*this)),
      mHttp(std::make_unique<HttpServer>(*this, false)),
      mBalancer(std::make_unique<HttpServer>(*this, true))
{
    connect(mHttp.get(), &QAbstractHttpServer::newWebSocketConnection, this, [this] {
        // One signal may stand for several waiting sockets, so all are taken. `release` gives up
        // the ownership, which passes to `Take`.
        while (mHttp->hasPendingWebSocketConnections())
            connections->Take(mHttp->nextPendingWebSocketConnection().release());
    });
}

// The areas are destroyed right after this body, since `mAreas` is declared last. The store, whose
// tables they use, still exists then.
GameServer::~GameServer()
{
    connections.reset(); // before the areas: a lost connection calls their "offline" events
}

bool GameServer::Listen(quint16 port, quint16 balancerPort, const QHostAddress& address)
{
    mAddress = address;
    if (!store->IsOpen() || !mHttp->Listen(address, port) || !mBalancer->Listen(address, balancerPort))
        return false;
    // With port 0 the system picks the port, so the real number is known only now. Until then
    // `Port` and `Url` give 0.
    mPort = mHttp->serverPorts().value(0);
    Get<Matches>().Open();
    Get<Town>().Open();
    Get<ProfilePictures>().Open();
    clock->CatchUp();
    return true;
}

std::string GameServer::Host() const
{
    // A URL needs brackets around an IPv6 address, or its colons would run into that of the port:
    // "::1" becomes "[::1]".
    const std::string address = mAddress.toString().toStdString();
    return mAddress.protocol() == QAbstractSocket::IPv6Protocol ? '[' + address + ']' : address;
}

std::string GameServer::Url() const
{
    return "http://" + Host() + ":" + std::to_string(Port());
}

quint16 GameServer::BalancerPort() const
{
    return mBalancer->serverPorts().value(0);
}

void GameServer::CloseSockets(const std::string& uid)
{
    connections->Close(uid);
}

void GameServer::ChangeProfile(const std::string& uid, const Json& values)
{
    if (Account* account = accounts->Find(uid)) {
        account->profile.update(values, true); // true: merges inner objects, so `customization` keeps the keys that `values` lacks
        // Set again after the merge, so `values` can't give the profile another uid.
        account->profile["uid"] = uid;
    }
}

std::optional<Levers::Fault> GameServer::TakeFault(const std::string& name)
{
    // Each call counts down the faults of this name until one is due. With `nth` 3, two calls
    // leave 2 and 1, and the third reaches 0 and takes the fault. Faults after the taken one
    // aren't counted in that call.
    for (auto fault = levers.faults.begin(); fault != levers.faults.end(); ++fault) {
        if (fault->name != name || --fault->nth > 0)
            continue;
        const Levers::Fault taken = *fault;
        levers.faults.erase(fault);
        return taken;
    }
    return {};
}

double GameServer::Now() const
{
    return clock->Now();
}

void GameServer::After(double seconds, QObject* owner, std::function<void()> then)
{
    // The timer counts whole milliseconds, so 0.0015 seconds become 1. With `owner` as its
    // context, Qt drops the call when `owner` is destroyed.
    QTimer::singleShot(int(seconds * 1000), owner, [then = std::move(then)] { LetHappen("soon", then); });
}

void GameServer::Send(const std::string& uid, const std::string& name, const Json& data)
{
    if (!LetBotHear(uid, name, data))
        connections->Send(uid, name, data, true);
}

void GameServer::SendStep(const std::string& uid, const std::string& name, const Json& data)
{
    if (!LetBotHear(uid, name, data))
        connections->Send(uid, name, data, false);
}

// True means that the message is dealt with, also when the bot has no answer to it, so nothing for
// a bot reaches the connections. The answer runs before `Send` returns, so a caller must expect
// the state to have changed.
bool GameServer::LetBotHear(const std::string& uid, const std::string& name, const Json& data)
{
    Account* account = accounts->Find(uid);
    if (!account || !account->IsBot())
        return false;
    if (const auto* answer = BotAnswers::Find(name))
        (*answer)(*this, *account, data);
    return true;
}

void GameServer::SendError(const std::string& uid, const std::string& request, const std::string& error)
{
    connections->SendError(uid, request, error);
}

void GameServer::Ask(Account& me, const std::string& request, const Json& data)
{
    const auto* handle = Messages::Find(request);
    if (!handle)
        throw Refusal{"unknown_request"};
    (*handle)(*this, me, data);
}
