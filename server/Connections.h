#pragma once
#include "Json.h"
#include "Levers.h"
#include <QPointer>
#include <QTimer>
#include <deque>
#include <functional>
#include <list>
#include <map>
#include <optional>

class GameServer;
class QWebSocket;

namespace server {
// The web sockets, and who is signed in on them.
class Connections : public QObject
{
public:
    explicit Connections(GameServer& server);
    ~Connections() override;

    void Take(QWebSocket* socket);
    void Close(const std::string& uid); // empty: closes the sockets of all players
    std::vector<std::string> Online() const; // uids
    bool IsOnline(const std::string& uid) const { return Find(uid); }
    bool IsSession(const std::string& uid, const std::string& key) const; // whether `key` belongs to the player's present session

    // `waits`: a player whom the message doesn't reach gets it after his next "login_info", if he signs in within 5 minutes. After so short
    // an absence his game asks for nothing again.
    void Send(const std::string& uid, const std::string& name, const Json& data, bool waits);
    void SendError(const std::string& uid, const std::string& request, const std::string& error);

private:
    struct News
    {
        qint64 id;
        double since;
        std::string name;
        Json data;
    };
    struct Letter
    {
        QPointer<QWebSocket> socket;
        std::function<void()> tell;
        bool isLate = false; // held back by a fault, and with it all that follow on the same socket
    };

    QWebSocket* Find(const std::string& uid) const;
    void Receive(QWebSocket* socket, const QString& text);
    void Login(QWebSocket* socket, const Json& data);
    void Leave(QWebSocket* socket);
    void Write(QWebSocket* socket, const std::string& name, const Json& message);
    void Deliver(const std::string& uid, const News& news);
    void Forget(const std::string& uid, qint64 last); // the news up to this id
    void Tell();

    GameServer& mServer;
    std::map<QWebSocket*, std::string> mSockets; // with the uid that is signed in on each, or ""
    std::map<std::string, std::string> mSessionKeys; // by uid
    std::map<std::string, std::deque<News>> mNews; // by uid: what has not reached the player yet, in the order of ids
    qint64 mLastNews = 0;
    std::list<Letter> mOutbox; // `Tell` sends these, after it has stored the changes that they report
    QTimer mTellSoon;

    // The request that is being handled: its socket, its name, and the fault that will spoil its answer.
    QWebSocket* mAsking = nullptr;
    std::string mRequest;
    std::optional<Levers::Fault> mFault;
};
}
