#pragma once
#include "engine/Views.h"

namespace Extension {
// A balance that changes: the text pops up green or red, counts to its new value and comes to rest in the given colour.
// With `isEnergy` the text ends in "/" and the energy limit. A new count replaces one that still runs.
void AnimateTextValue(const Label& txt, int start, int end, bool format, const QColor& color, std::function<void()> onComplete = {}, bool isEnergy = false, double duration = 0.9);
}
