// Plays one match without a window and prints what happens. ./run --headless starts it with a server.
#include "engine/Frame.h"
#include "fixture/WirePlayer.h"
#include <QCoreApplication>
#include <QTemporaryDir>
#include <QTimer>
#include <cstdio>
#include <nlohmann/json.hpp>

int main(int argc, char** argv)
{
    QCoreApplication app(argc, argv);
    Frame::Start();
    WirePlayer player(argc > 1 ? argv[1] : "Headless");
    player.tell = [](const QString& line) { puts(qPrintable(line)); };

    QObject watcher;
    bool isProfileShown = false;
    Frame::EachFrame(&watcher, Frame::LATE, [&] {
        // The exchange is reached only once there is a profile, and it sets the flag in the same
        // step, so the profile is printed a single time.
        if (player.profile && !std::exchange(isProfileShown, true))
            puts(nlohmann::ordered_json::parse(ObjectExtension::VXToJson(*player.profile).toStdString()).dump(2).c_str());
        if (player.result || !player.failure.isEmpty())
            app.quit();
    });
    // Only notes the failure after five minutes; the check in the next frame sees it and quits.
    QTimer::singleShot(5 * 60'000, &app, [&] { player.failure = "the match takes too long"; });
    app.exec();

    // The loop ends with a result or a failure. Leaving here on a failure makes sure that the
    // result exists below, and the 1 tells a calling script.
    if (!player.failure.isEmpty()) {
        fprintf(stderr, "%s\n", qPrintable(player.failure));
        return 1;
    }
    for (const DeltaTrophyData& end : player.result->players)
        printf("%s: %+d trophies, %+d coins\n", qPrintable(end.uid), end.delta_trophy, end.delta_coin);
    return 0;
}
