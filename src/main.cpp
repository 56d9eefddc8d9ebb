#include "core/LocalizationManager.h"
#include "core/ScenesManager.h"
#include "engine/Fonts.h"
#include "engine/Stage.h"
#include <QCommandLineParser>
#include <QGuiApplication>

int main(int argc, char** argv)
{
    QGuiApplication app(argc, argv);
    app.setApplicationName("Brainwisp");
    QCommandLineParser options;
    options.addHelpOption();
    options.addOption({"size", "The window's size in pixels.", "WxH", "540x960"});
    options.process(app);

    const QStringList size = options.value("size").split('x');
    Fonts::Install();
    LocalizationManager::Instance()->InitLanguage(LocalizationManager::GetSystemLanguageCode());
    Stage::Open({size.value(0).toInt(), size.value(1).toInt()});
    ScenesManager::Instance()->StartScene(Scenes::SPLASH);
    return app.exec();
}
