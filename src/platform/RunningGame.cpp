/*
 * Passes what a second start of the game was to open to the game already running, through a local
 * socket named after the data folder. HandOver() sends the list and counts it as delivered only
 * when a reply comes. Listen() takes the list in the running game, replies and calls back.
 */
#include "platform/RunningGame.h"
#include "engine/Device.h"
#include <QCoreApplication>
#include <QDataStream>
#include <QLocalServer>
#include <QLocalSocket>

namespace {
constexpr int PATIENCE = 2000;              // milliseconds; a game that takes longer has hung, and a new one starts beside it

QString Socket() { return Device::GetDataFolder() + "/running"; }
}

bool RunningGame::HandOver(const QStringList& opened)
{
    QLocalSocket game;
    game.connectToServer(Socket());
    // This wait and the one for the reply block for up to PATIENCE each, so a start can be held up
    // for about 4 seconds.
    if (!game.waitForConnected(PATIENCE))
        return false;
    QDataStream stream(&game);
    stream << opened;
    return game.waitForReadyRead(PATIENCE);
}

void RunningGame::Listen(std::function<void(const QStringList&)> onOpened)
{
    auto* server = new QLocalServer(qApp);
    server->setSocketOptions(QLocalServer::UserAccessOption);
    // Must come before listen(), which on Unix fails while the old socket file exists. It would
    // also take the name from a game that still runs, so call Listen() only after HandOver() has
    // returned false.
    QLocalServer::removeServer(Socket());           // the socket that a crashed game has left
    if (!server->listen(Socket()))
        qWarning("Links will open a second game: %s", qPrintable(server->errorString()));
    QObject::connect(qApp, &QCoreApplication::aboutToQuit, server, &QLocalServer::close);
    QObject::connect(server, &QLocalServer::newConnection, server, [server, onOpened] {
        QLocalSocket* other = server->nextPendingConnection();
        QObject::connect(other, &QLocalSocket::disconnected, other, &QObject::deleteLater);
        QObject::connect(other, &QLocalSocket::readyRead, other, [other, onOpened] {
            QDataStream stream(other);
            QStringList opened;
            // The list may arrive in pieces. A failed commit puts the read bytes back, and the
            // next readyRead starts again from the beginning of the list.
            stream.startTransaction();
            stream >> opened;
            if (!stream.commitTransaction())
                return;                             // the rest is still to come
            other->write("1");
            onOpened(opened);
        });
    });
}
