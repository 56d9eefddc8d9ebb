#include "engine/Device.h"
#include <QClipboard>
#include <QCryptographicHash>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingReply>
#include <QDesktopServices>
#include <QDir>
#include <QFile>
#include <QGuiApplication>
#include <QStandardPaths>
#include <QSysInfo>
#include <QThread>
#include <QUrl>
#include <optional>
#include <unistd.h>

namespace {
Device::Platform sPlatform = Device::Platform::ANDROID;
std::optional<QLocale::Language> sLanguage;
QString sDataFolder;

// Calls the desktop's screen saver, if there is one. When the program ends, the screen saver forgets these calls by itself.
QDBusPendingCall AskScreenSaver(const QString& method, const QVariantList& arguments)
{
    const QString name = "org.freedesktop.ScreenSaver";
    QDBusMessage message = QDBusMessage::createMethodCall(name, "/org/freedesktop/ScreenSaver", name, method);
    message.setArguments(arguments);
    return QDBusConnection::sessionBus().asyncCall(message);
}
}

Device::Platform Device::GetPlatform()
{
    return sPlatform;
}

void Device::SetPlatform(Platform platform)
{
    sPlatform = platform;
}

QString Device::GetId()
{
    const QByteArray place = QSysInfo::machineUniqueId() + GetDataFolder().toUtf8();
    return QString::fromLatin1(QCryptographicHash::hash(place, QCryptographicHash::Sha256).first(16).toHex());
}

QString Device::GetVersion()
{
    return GAME_VERSION;
}

QLocale::Language Device::GetLanguage()
{
    return sLanguage.value_or(QLocale::system().language());
}

void Device::SetLanguage(QLocale::Language language)
{
    sLanguage = language;
}

int Device::GetMemoryMB()
{
    return int(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024);
}

int Device::GetProcessorCount()
{
    return QThread::idealThreadCount();
}

int Device::GetProcessorMHz()
{
    QFile file("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq");
    return file.open(QIODevice::ReadOnly) ? file.readAll().trimmed().toInt() / 1000 : 0;
}

QString Device::GetDataFolder()
{
    if (sDataFolder.isEmpty())
        sDataFolder = QStandardPaths::writableLocation(QStandardPaths::GenericDataLocation) + "/Brainwisp";
    QDir().mkpath(sDataFolder);
    return sDataFolder;
}

void Device::SetDataFolder(const QString& folder)
{
    sDataFolder = folder.isEmpty() ? folder : QDir(folder).absolutePath();
}

void Device::SetKeepAwake(bool isAwake)
{
    static std::optional<QDBusPendingReply<uint>> sPromise;
    if (isAwake == sPromise.has_value() || qEnvironmentVariableIsEmpty("DBUS_SESSION_BUS_ADDRESS"))
        return;
    if (isAwake) {
        sPromise = AskScreenSaver("Inhibit", {"Brainwisp", "A game is running"});
    } else {
        AskScreenSaver("UnInhibit", {sPromise->value()});
        sPromise.reset();
    }
}

void Device::SetClipboard(const QString& text)
{
    QGuiApplication::clipboard()->setText(text);
}

void Device::OpenAddress(const QString& url)
{
    const QUrl address(url);
    if (QStringList{"http", "https", "mailto"}.contains(address.scheme()))
        QDesktopServices::openUrl(address);
}

void Device::Vibrate()
{
    if (sVibrator)
        sVibrator();
}

void Device::Quit()
{
    if (sQuitter)
        sQuitter();
    else
        QCoreApplication::quit();
}
