#pragma once
#include <QLocale>
#include <QString>
#include <functional>

// What the game knows of the device it runs on and asks of it.
namespace Device {
enum class Platform { ANDROID, IOS, EDITOR, STANDALONE, WEB };

Platform GetPlatform();             // a Linux machine passes for an Android phone
QString GetId();                    // the same at every start; another one for each data folder, so that two players can share a machine
QString GetVersion();               // of the game
QLocale::Language GetLanguage();
int GetMemoryMB();
int GetProcessorCount();
int GetProcessorMHz();              // 0 when the machine does not tell
QString GetDataFolder();            // exists, and keeps what is put there

void SetKeepAwake(bool isAwake);    // the screen does not go dark meanwhile
void SetClipboard(const QString& text);
void OpenAddress(const QString& url);
void Vibrate();
void Quit();

// For tests and developers. An empty folder means the usual one.
void SetPlatform(Platform platform);
void SetLanguage(QLocale::Language language);
void SetDataFolder(const QString& folder);
inline std::function<void()> sVibrator;     // a desktop has none
inline std::function<void()> sQuitter;      // takes the place of the end of the program
}
