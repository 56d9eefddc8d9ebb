#include "GameServer.h"
#include "Store.h"
#include <QCommandLineParser>
#include <QDeadlineTimer>
#include <QEventLoop>
#include <QGuiApplication>
#include <QNetworkAccessManager>
#include <QNetworkInterface>
#include <QNetworkReply>
#include <QThread>
#include <QTimer>
#include <cstdio>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/resource.h>

namespace {
// Whether a server answers at this address. A server that has only just started gets some seconds for it.
bool DoesAnswer(const QString& balancer)
{
    constexpr int START_LIMIT = 4000, ANSWER_LIMIT = 15000; // milliseconds
    QNetworkAccessManager http;
    http.setTransferTimeout(ANSWER_LIMIT); // for its first game the server draws many pictures, and answers nobody meanwhile
    for (const QDeadlineTimer end(START_LIMIT); !end.hasExpired(); QThread::msleep(100)) {
        const QNetworkReply* reply = http.get(QNetworkRequest(balancer + "/config"));
        QEventLoop answered;
        QObject::connect(reply, &QNetworkReply::finished, &answered, &QEventLoop::quit);
        answered.exec();
        if (reply->error() == QNetworkReply::NoError)
            return true;
    }
    return false;
}
}

int main(int argc, char** argv)
{
    // The server draws the pictures of the content bundles, which needs a QGuiApplication, but no window.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QGuiApplication app(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({{"port", "Port of HTTP and web socket.", "port", "7980"},
                        {"balancer-port", "Port of the balancer.", "port", "7979"},
                        {"address", "Address to listen on, by which games reach this machine.", "address", "127.0.0.1"},
                        {"state", "Keeps the town in this file.", "file"},
                        {"while-held", "Ends when nobody holds a lock on this file any more.", "file"},
                        {"data", "Takes the game's content from this folder.", "folder", GameServer::DataFolder()}});
    options.process(app);

    // The balancer tells games this address, so it can be neither a name nor 0.0.0.0.
    const QHostAddress address(options.value("address"));
    if (!address.isLoopback() && !QNetworkInterface::allAddresses().contains(address)) {
        fprintf(stderr, "--address takes the address by which games reach this machine, one of those that \"ip address\" shows, and not \"%s\".\n",
                qPrintable(options.value("address")));
        return 1;
    }

    // As many open files as the system allows: each game that starts holds a dozen connections for two minutes.
    rlimit files;
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);

    GameServer server(options.value("state"), options.value("data"));
    if (!server.Listen(options.value("port").toUShort(), options.value("balancer-port").toUShort(), address)) {
        const QString balancer = QString::fromStdString("http://" + server.Host()) + ':' + options.value("balancer-port");
        if (options.isSet("while-held") && server.store->IsElsewhere() && DoesAnswer(balancer))
            return 0; // another server already serves the games of this machine
        fprintf(stderr, "Ports %s and %s, or the town, are in use. Games find a server at another address by BRAINWISP_BALANCER_BASE_URL_LOCAL=http://ADDRESS.\n",
                qPrintable(options.value("port")), qPrintable(options.value("balancer-port")));
        return 1;
    }
    printf("Game on http://%s:%d, balancer on port %d\n", server.Host().c_str(), server.Port(), server.BalancerPort());
    fflush(stdout);

    QTimer lockCheck;
    if (options.isSet("while-held")) {
        // Games hold this lock while they run. When the last has ended, the server takes the lock and ends. A game that starts just then
        // waits for the lock, and starts a new server.
        const int file = open(qPrintable(options.value("while-held")), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
        QObject::connect(&lockCheck, &QTimer::timeout, &app, [file] {
            if (flock(file, LOCK_EX | LOCK_NB) == 0)
                QCoreApplication::quit();
        });
        lockCheck.start(1000);
    }
    return app.exec();
}
