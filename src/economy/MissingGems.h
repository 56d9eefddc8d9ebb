#pragma once
#include <functional>

namespace MissingGems {
// Tells the player that gems are missing. Who goes to the shop from here leaves the purchase: `close` is called.
void Tell(std::function<void()> close);
}
