#pragma once
#include <functional>

namespace MissingGems {
// Tells the player that he has too few gems. What he was about to buy closes when he goes to the shop instead.
void Tell(std::function<void()> close);
}
