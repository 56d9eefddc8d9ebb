#pragma once
#include <QLocale>
#include <QString>
#include <functional>

// What the game can learn about the device on which it runs, and what it can make the device do.
namespace Device {
enum class Platform { ANDROID, IOS, EDITOR, STANDALONE, WEB };

Platform GetPlatform();             // a Linux machine passes for an Android phone
QString GetId();                    // the same at every start; another one for each data folder, so that two players can share a machine
QString GetVersion();               // the game's own version
QLocale::Language GetLanguage();
int GetMemoryMB();
int GetProcessorCount();
int GetProcessorMHz();              // 0 when the machine does not tell
QString GetDataFolder();            // created if need be; its files last

void SetKeepAwake(bool isAwake);    // true: the screen doesn't go dark by itself
void SetClipboard(const QString& text);
void OpenAddress(const QString& url);
void Vibrate();
void Quit();

// For tests and developers. An empty folder means the usual one.
void SetPlatform(Platform platform);
void SetLanguage(QLocale::Language language);
void SetDataFolder(const QString& folder);
inline std::function<void()> sVibrator;     // called by Vibrate, since a desktop can't vibrate
inline std::function<void()> sQuitter;      // called by Quit in place of ending the program
}
