#pragma once
#include "protocol/User.h"

// What a player may use of a catalogue: the free things, and those in his inventory.
template <class Item>
QList<Item> GetOwned(const User& user, ItemType type, QList<Item> catalogue)
{
    catalogue.removeIf([&](const Item& item) {
        const auto isThis = [&](const InventoryItemData& one) { return one.item_type == type && one.item_id == item.id; };
        return !item.is_free && std::none_of(user.inventory.begin(), user.inventory.end(), isThis);
    });
    return catalogue;
}
