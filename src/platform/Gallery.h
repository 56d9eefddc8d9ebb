#pragma once
#include <functional>

class QImage;
class QString;

// The player's own pictures on this device. On a desktop they are files, and the system's dialog chooses one.
namespace Gallery {
// Answers on the main thread. Not at all when the player has thought better of it, or has chosen what is no picture.
void PickImage(std::function<void(const QImage& picture)> onPicked);

inline std::function<QString()> sReplacement;       // a test's own choice in place of the dialog
}
