#include "core/Application.h"
#include "engine/Fonts.h"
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
    Application::Start({size.value(0).toInt(), size.value(1).toInt()});
    const int result = app.exec();
    Application::End();
    return result;
}
