#pragma once
#include <functional>

class QObject;
struct VXProduct;

namespace PurchaseAlert {
// Names what is to be bought and its price, and asks whether the player really wants it, one question at a time. Nothing happens
// when the buyer has gone meanwhile.
void Ask(const VXProduct& product, QObject* buyer, std::function<void()> buy);
}
