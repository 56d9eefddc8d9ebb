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
    void Close(const std::string& uid); // of everybody without a uid
    std::vector<std::string> Online() const; // uids
    bool IsOnline(const std::string& uid) const { return Find(uid); }
    bool IsSession(const std::string& uid, const std::string& key) const; // the one that this player has now

    // What waits for a player who is not there follows his next "login_info", if that comes within 5 minutes: after so short an
    // absence the game asks for nothing again.
    void Send(const std::string& uid, const std::string& name, const Json& data, bool waits);
    void SendError(const std::string& uid, const std::string& request, const std::string& error);

private:
    struct Waiting
    {
        double since;
        std::string name;
        Json data;
    };
    struct Letter
    {
        QPointer<QWebSocket> socket;
        std::function<void()> tell;
        bool isLate = false; // then those that follow on the same socket wait, too
    };

    QWebSocket* Find(const std::string& uid) const;
    void Receive(QWebSocket* socket, const QString& text);
    void Login(QWebSocket* socket, const Json& data);
    void Leave(QWebSocket* socket);
    void Write(QWebSocket* socket, const std::string& name, const Json& message);
    void Tell();

    GameServer& mServer;
    std::map<QWebSocket*, std::string> mSockets; // with the uid signed in there
    std::map<std::string, std::string> mSessionKeys; // by uid
    std::map<std::string, std::deque<Waiting>> mWaiting;
    std::list<Letter> mOutbox; // goes out when what it tells is stored
    QTimer mTellSoon;

    // The request being handled, and what spoils the answer to it.
    QWebSocket* mAsking = nullptr;
    std::string mRequest;
    std::optional<Levers::Fault> mFault;
};
}
