#pragma once

namespace Fonts {
// Once, before the first text: emoji in running text keep their colours.
void Install();
}
