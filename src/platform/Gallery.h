#pragma once
#include <functional>

class QImage;
class QString;

// The player's own pictures on this device. On a desktop they are files, and the system's dialog chooses one.
namespace Gallery {
// Calls back on the main thread; never if the player cancels or chooses a file that is no picture.
void PickImage(std::function<void(const QImage& picture)> onPicked);

inline std::function<QString()> sReplacement;       // set by tests: gives the path of the chosen file without a dialog
}
