#include "app/Application.h"
#include "core/ScenesManager.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/PushNotificationManager.h"
#include "engine/Fonts.h"
#include "engine/Stage.h"
#include "platform/RunningGame.h"
#include <QApplication>
#include <QCommandLineParser>
#include <QQuickWindow>
#include <QScreen>
#include <QTimer>

namespace {
constexpr QSize USUAL_SIZE(540, 960);
constexpr int FRAME_HEIGHT = 48;        // the most that a window's frame takes: its real height is known only when the window is shown

// Many a laptop's screen is lower than the usual window.
QSize FitToScreen()
{
    const int room = QGuiApplication::primaryScreen()->availableSize().height() - FRAME_HEIGHT;
    return USUAL_SIZE.scaled(USUAL_SIZE.width(), qMin(USUAL_SIZE.height(), room), Qt::KeepAspectRatio);
}

// `opened`: what a push notification carries, then links.
void Open(const QStringList& opened)
{
    for (const QString& link : opened.mid(1))
        ProcessDeepLinkManager::Instance()->OnDeepLinkActivated(link);
    PushNotificationManager::OnNotificationOpened(opened.value(0).toUtf8());
}

void OnOpenedAgain(const QStringList& opened)
{
    QQuickWindow* window = Stage::Window();
    window->setWindowStates(window->windowStates() & ~Qt::WindowMinimized);
    window->raise();
    window->requestActivate();
    Open(opened);
    ProcessDeepLinkManager::LINK_OPENED_EVENT.Send();
}
}

int main(int argc, char** argv)
{
    QApplication app(argc, argv);       // QApplication, because the system's file dialog needs it
    app.setApplicationName("Brainwisp");
    QCommandLineParser options;
    options.addHelpOption();
    options.addOption({"size", "The window's size in pixels, else 540x960 or what the screen has room for.", "WxH"});
    options.addOption({"until", "Ends as soon as this scene is there, with an error if that takes longer than a minute.", "scene"});
    options.addOption({"push", "Opens what a push notification carries, as {\"type\": \"chat\", \"data\": \"UID\"}.", "json"});
    options.addPositionalArgument("link", "Opens a lobby or a player: brainwisp://open?lobby=KEY or ?friend=KEY, as the page of a shared link has it.", "[link]");
    options.process(app);

    const QStringList opened = QStringList(options.value("push")) + options.positionalArguments();
    if (!options.isSet("until") && RunningGame::HandOver(opened))
        return 0;

    const QStringList size = options.value("size").split('x');
    Fonts::Install();
    Application::Start(options.isSet("size") ? QSize(size.value(0).toInt(), size.value(1).toInt()) : FitToScreen());
    Open(opened);
    RunningGame::Listen(OnOpenedAgain);
    QTimer look;
    QObject::connect(&look, &QTimer::timeout, [&, ticks = 0]() mutable {
        if (GetName(ScenesManager::Instance()->GetActiveScene()) == options.value("until"))
            app.exit(0);
        else if (++ticks == 600)
            app.exit(1);
    });
    if (options.isSet("until"))
        look.start(100);
    const int result = app.exec();
    Application::End();
    return result;
}
