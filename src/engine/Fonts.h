#pragma once

namespace Fonts {
// Call it once, before the first text. Sets the font of all texts, with emoji in colour.
void Install();
}
