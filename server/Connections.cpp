/*
 * Holds the WebSocket connections, signs players in, hands their requests on and sends answers and
 * news. While `Receive` handles a request, `mAsking`, `mRequest` and `mFault` describe it, and by
 * them `Send` and `Write` recognise its answers. Letters gather in `mOutbox` until `Tell` has
 * stored the changes behind them. News, unlike an answer, also stays in `mNews` until a pong
 * confirms it, and `Login` delivers the rest to a player who returns.
 */
#include "Connections.h"
#include "Accounts.h"
#include "Clock.h"
#include "GameServer.h"
#include "Messages.h"
#include "Store.h"
#include <QWebSocket>
#include <set>

namespace server {
namespace {
constexpr double LONGEST_WAIT = 5 * 60;
constexpr quint64 LONGEST_MESSAGE = 64 * 1024;
constexpr quint64 LONGEST_FRAME = 1023; // bytes; even a slow line brings so many within a second or two
}

Connections::Connections(GameServer& server) : mServer(server)
{
    mTellSoon.setSingleShot(true);
    connect(&mTellSoon, &QTimer::timeout, this, &Connections::Tell);
}

Connections::~Connections()
{
    // From here on, a socket that closes must no longer call `Leave`.
    for (const auto& [socket, uid] : mSockets)
        socket->disconnect(this);
}

void Connections::Take(QWebSocket* socket)
{
    socket->setParent(this);
    socket->setMaxAllowedIncomingFrameSize(LONGEST_MESSAGE);
    socket->setMaxAllowedIncomingMessageSize(LONGEST_MESSAGE);
    socket->setOutgoingFrameSize(LONGEST_FRAME);
    // Makes an entry with an empty uid: connected, but not signed in.
    mSockets[socket];
    connect(socket, &QWebSocket::textMessageReceived, this, [=, this](const QString& text) { Receive(socket, text); });
    connect(socket, &QWebSocket::pong, this, [=, this](quint64, const QByteArray& last) { Forget(mSockets[socket], last.toLongLong()); });
    connect(socket, &QWebSocket::disconnected, this, [=, this] { Leave(socket); });
}

void Connections::Leave(QWebSocket* socket)
{
    // Copied, since the entry is erased before the event; otherwise a handler of "offline" would
    // still find this socket.
    const std::string uid = mSockets[socket];
    mSockets.erase(socket);
    socket->deleteLater();
    if (Account* account = mServer.accounts->Find(uid))
        Events::CallAll("offline", mServer, *account);
}

void Connections::Close(const std::string& uid)
{
    // A copy, since closing can lead to `Leave`, which erases from `mSockets`. An empty uid closes
    // all sockets.
    const auto sockets = mSockets;
    for (const auto& [socket, who] : sockets)
        if (uid.empty() || who == uid)
            socket->close();
}

std::vector<std::string> Connections::Online() const
{
    std::vector<std::string> uids;
    for (const auto& [socket, uid] : mSockets)
        if (!uid.empty())
            uids.push_back(uid);
    return uids;
}

QWebSocket* Connections::Find(const std::string& uid) const
{
    // Sockets that aren't signed in have an empty uid, so an empty `uid` must not match them.
    const auto found = std::find_if(mSockets.begin(), mSockets.end(), [&](const auto& socket) { return !uid.empty() && socket.second == uid; });
    return found != mSockets.end() ? found->first : nullptr;
}

void Connections::Receive(QWebSocket* socket, const QString& text)
{
    const Json message = Json::parse(text.toStdString(), nullptr, false);
    const std::string name = Text(message, "n");
    const Json data = message.is_object() ? message.value("d", Json()) : Json();

    // Only known names are counted, so that invented ones don't fill the map.
    if (name == "login" || Messages::Find(name))
        ++mServer.asked[name];
    if (mServer.levers.silent)
        return;
    mServer.clock->CatchUp();
    mAsking = socket;
    mRequest = name;
    mFault = mServer.TakeFault(name);
    try {
        // The fault is taken out before the throw: `Write` has no branch for `Refuse` and would
        // send no answer at all.
        if (mFault && mFault->kind == Levers::Fault::Refuse)
            throw Refusal{std::exchange(mFault, {})->error};
        Account* me = mServer.accounts->Find(mSockets[socket]);
        if (name == "login")
            Login(socket, data);
        else if (me)
            mServer.Ask(*me, name, data);
        else
            throw Refusal{"not_signed_in"};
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

void Connections::Login(QWebSocket* socket, const Json& data)
{
    Account* account = mServer.accounts->Find(Text(data, "uid"));
    if (!account || account->IsBot() || account->token != Text(data, "token"))
        throw Refusal{"bad_credentials"};
    // A player is signed in on one socket only. If the former one belongs to another device, this error tells it that its session is over.
    if (QWebSocket* former = Find(account->uid); former && former != socket) {
        // Emptied before the new socket gets the uid, so that `Find` never has two to choose from.
        mSockets[former].clear();
        Write(former, "login", {{"r", "login"}, {"e", "not_signed_in"}, {"d", nullptr}});
    }
    // A socket can sign in again, as the same player or another. Whoever it held before goes
    // offline first.
    Account* before = mServer.accounts->Find(std::exchange(mSockets[socket], account->uid));
    if (before)
        Events::CallAll("offline", mServer, *before);
    mServer.accounts->SetDevice(Text(data, "dev_id"), account->uid);
    // Each login replaces the key, after which `IsSession` no longer accepts the former one.
    const std::string& sessionKey = mSessionKeys[account->uid] = Accounts::NewToken();
    Send(account->uid, "login_info", {{"uid", account->uid}, {"timestamp", qint64(mServer.Now())}, {"sk", sessionKey}}, false);
    // The list is taken out first, since `Deliver` appends to the same one. The news keeps its
    // `since`, so a new delivery doesn't prolong its time.
    if (before != account) // else the game only repeats a request whose answer is late, and the news is on its way behind that answer
        for (const News& news : std::exchange(mNews[account->uid], {}))
            if (news.since > mServer.Now() - LONGEST_WAIT)
                Deliver(account->uid, news);
    Events::CallAll("online", mServer, *account);
}

bool Connections::IsSession(const std::string& uid, const std::string& key) const
{
    const auto session = mSessionKeys.find(uid);
    return session != mSessionKeys.end() && session->second == key;
}

void Connections::Send(const std::string& uid, const std::string& name, const Json& data, bool waits)
{
    // The test for null below matters outside of requests: `mAsking` is null then, too, and news
    // for an absent player would pass for an answer and be lost.
    QWebSocket* socket = Find(uid);
    // An answer doesn't wait either: a game that misses one reads everything again.
    if (waits && (!socket || socket != mAsking))
        Deliver(uid, {++mLastNews, mServer.Now(), name, data});
    else if (socket)
        Write(socket, name, {{"n", name}, {"d", data}});
}

// A message may still be under way when the game closes its connection. So each is kept until the game has answered a ping that follows it.
void Connections::Deliver(const std::string& uid, const News& news)
{
    std::deque<News>& kept = mNews[uid];
    while (!kept.empty() && kept.front().since < mServer.Now() - LONGEST_WAIT)
        kept.pop_front();
    kept.push_back(news);
    if (QWebSocket* socket = Find(uid)) {
        Write(socket, news.name, {{"n", news.name}, {"d", news.data}});
        // The ping follows its message on the same connection, so its pong proves that the message
        // has arrived.
        mOutbox.emplace_back(socket, [=, id = news.id] {
            if (socket->isValid())
                socket->ping(QByteArray::number(id));
        });
    }
}

void Connections::Forget(const std::string& uid, qint64 last)
{
    std::deque<News>& kept = mNews[uid];
    // Ids grow, so a pong with 7 confirms everything up to 7.
    while (!kept.empty() && kept.front().id <= last)
        kept.pop_front();
}

void Connections::SendError(const std::string& uid, const std::string& request, const std::string& error)
{
    if (QWebSocket* socket = Find(uid))
        Write(socket, request, {{"r", request}, {"e", error}, {"d", nullptr}});
}

void Connections::Write(QWebSocket* socket, const std::string& name, const Json& message)
{
    // In ASCII: any other letter can be split between two frames, and clients refuse half a letter.
    const std::string text = message.dump(-1, ' ', true, Json::error_handler_t::replace);
    // If the answer is named like its request, `Receive` has already looked for a fault of that name.
    const auto fault = socket == mAsking && mFault ? mFault : name == mRequest ? std::nullopt : mServer.TakeFault(name);
    // The reference stays valid, since elements of a list keep their place in memory.
    const auto sendText = [&](const std::string& text) -> Letter& {
        return mOutbox.emplace_back(socket, [=] { socket->sendTextMessage(QString::fromStdString(text)); });
    };
    if (!fault) {
        sendText(text);
    } else if (fault->kind == Levers::Fault::Delay) {
        Letter& late = sendText(text);
        late.isLate = true;
        // `Tell` doesn't erase a late letter and moves it only by swap and splice, so `late` still
        // exists when the delay is over.
        mServer.After(fault->seconds, this, [this, &late] {
            late.isLate = false;
            Tell();
        });
    } else if (fault->kind == Levers::Fault::Garble) {
        sendText(text.substr(0, text.size() / 2));
    } else if (fault->kind == Levers::Fault::Replace) {
        sendText(fault->text);
    } else if (fault->kind == Levers::Fault::Close) {
        mOutbox.emplace_back(socket, [=] { socket->close(); });
    }
    // A wait of 0 lets the present event finish first, so that all its letters go out after a
    // single store.
    if (!mTellSoon.isActive())
        mTellSoon.start(0);
}

void Connections::Tell()
{
    // Stored before anything is sent, so that no game hears of a change that isn't kept yet.
    mServer.store->Write();
    std::list<Letter> letters;
    letters.swap(mOutbox); // `tell` may add new letters, whose changes are not stored yet
    std::set<QWebSocket*> held;
    for (auto letter = letters.begin(); letter != letters.end();) {
        // A late letter holds back those behind it for the same socket, to keep their order. Of A1
        // (late), B1 and A2, only B1 goes out.
        if (letter->isLate)
            held.insert(letter->socket);
        if (held.contains(letter->socket)) {
            ++letter;
            continue;
        }
        if (letter->socket)
            letter->tell();
        letter = letters.erase(letter);
    }
    // Held letters return to the front, before those that were added meanwhile.
    mOutbox.splice(mOutbox.begin(), letters);
}
}
