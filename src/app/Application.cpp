#include "app/Application.h"
#include "app/App.h"
#include "app/EnergyTimerManager.h"
#include "content/AssetBundleManager.h"
#include "content/RemotePictures.h"
#include "core/SoundManager.h"
#include "engagement/ReminderManager.h"
#include "engagement/TutorialManager.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "protocol/ApiManager.h"
#include "protocol/WebSocketManager.h"
#include <QFontMetricsF>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QThreadPool>

namespace {
// The game pauses while its window is minimised or the phone shows another program, but not when it only loses the focus.
void CheckPause()
{
    static bool sIsPaused = false;
    const Qt::ApplicationState state = QGuiApplication::applicationState();
    const bool isPaused = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden || Stage::Window()->windowStates().testFlag(Qt::WindowMinimized);
    if (std::exchange(sIsPaused, isPaused) != isPaused)
        BaseTemplateController::SetApplicationPaused(isPaused);
}
}

void Application::Start(QSize pixels)
{
    // The first text needs the system's fonts, which take long to read: that happens beside the making of the first scene.
    QThreadPool::globalInstance()->start([] { QFontMetricsF(QFont()).height(); });
    Stage::Open(pixels);
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, Stage::Window(), CheckPause);
    QObject::connect(Stage::Window(), &QWindow::windowStateChanged, Stage::Window(), CheckPause);
    ScenesManager::Instance()->StartScene(Scenes::SPLASH);
    // The icon is drawn later, so that the first frame doesn't wait for it.
    Tween::Delay(Stage::Window(), 0.5, [] { qGuiApp->setWindowIcon(QPixmap::fromImage(Sprites::Get("Logo").Draw({256, 256}))); });
}

void Application::End()
{
    DestroyManagers(true);
    Stage::Close();
    QThreadPool::globalInstance()->waitForDone();
}

void Application::DestroyManagers(bool isQuitting)
{
    for (const View& scene : View(Stage::SceneLayer()).Children())
        View(scene).Destroy();
    ScenesManager::Destroy(isQuitting);
    AssetBundleManager::Destroy(isQuitting);
    RemotePictures::Destroy(isQuitting);
    SoundManager::Destroy(isQuitting);
    ReminderManager::Destroy(isQuitting);
    TutorialManager::Destroy(isQuitting);
    EnergyTimerManager::Destroy(isQuitting);        // before App, which the timer uses
    App::Destroy(isQuitting);
    WebSocketManager::Destroy(isQuitting);
    ApiManager::Destroy(isQuitting);
    LocalizationManager::Destroy(isQuitting);
}
