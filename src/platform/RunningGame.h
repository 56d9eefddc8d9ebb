#pragma once
#include <QStringList>
#include <functional>

// One game runs for each data folder: a second one with the same account would sign the first one out. So the second game hands over
// what it was to open, and ends.
namespace RunningGame {
bool HandOver(const QStringList& opened);                // false when no running game answers
void Listen(std::function<void(const QStringList&)> onOpened);
}
