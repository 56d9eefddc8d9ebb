#pragma once
#include <functional>

class QObject;

namespace PurchaseAlert {
// Asks whether the player really wants to buy it, one question at a time. Nothing happens when the buyer has gone meanwhile.
void Ask(QObject* buyer, std::function<void()> buy);
}
