#pragma once
#include <functional>

class QObject;
struct VXProduct;

namespace PurchaseAlert {
// Names what is to be bought and its price, and asks whether the player really wants it, one question at a time. `buy` isn't
// called if `buyer` was destroyed meanwhile.
void Ask(const VXProduct& product, QObject* buyer, std::function<void()> buy);
}
