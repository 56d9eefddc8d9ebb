#include "GameServer.h"
#include "Store.h"
#include <QCommandLineParser>
#include <QGuiApplication>
#include <QTimer>
#include <cstdio>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/resource.h>

int main(int argc, char** argv)
{
    // The pictures of the content bundles are drawn here, and no window ever opens.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QGuiApplication app(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    options.addOptions({{"port", "Port of HTTP and web socket.", "port", "7980"},
                        {"balancer-port", "Port of the balancer.", "port", "7979"},
                        {"address", "Address to listen on.", "address", "127.0.0.1"},
                        {"state", "Keeps the town in this file.", "file"},
                        {"while-held", "Ends when nobody holds a lock on this file any more.", "file"},
                        {"data", "Takes the game's content from this folder.", "folder", GameServer::DataFolder()}});
    options.process(app);

    // A game that starts holds a dozen connections for two minutes.
    rlimit files;
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);

    GameServer server(options.value("state"), options.value("data"));
    if (!server.Listen(options.value("port").toUShort(), options.value("balancer-port").toUShort(), QHostAddress(options.value("address")))) {
        if (options.isSet("while-held") && server.store->IsElsewhere())
            return 0; // the games of this machine have their server already
        fprintf(stderr, "Ports %s and %s, or the town, are in use.\n", qPrintable(options.value("port")), qPrintable(options.value("balancer-port")));
        return 1;
    }
    printf("Game on http://%s:%d, balancer on port %d\n", server.Host().c_str(), server.Port(), server.BalancerPort());
    fflush(stdout);

    QTimer look;
    if (options.isSet("while-held")) {
        // Held in its turn until the server is gone, so that the next game starts one of its own.
        const int file = open(qPrintable(options.value("while-held")), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
        QObject::connect(&look, &QTimer::timeout, &app, [file] {
            if (flock(file, LOCK_EX | LOCK_NB) == 0)
                QCoreApplication::quit();
        });
        look.start(1000);
    }
    return app.exec();
}
