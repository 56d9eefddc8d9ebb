#pragma once
#include "engine/Views.h"
#include "protocol/Reward.h"

// How a reward looks and what its catalogue calls it, wherever one is shown: on the trophy road, in the shop and its offers, on
// the wheel, in the chest and on cards.
namespace RewardLook
{
Sprite GetSprite(VXContentType content, ItemType item, int itemId);
QString GetItemName(ItemType item, int itemId);         // empty for what the catalogues don't have
QString GetText(VXContentType content, ItemType item, int itemId, int amount);         // "500 gems", "Space Fox Avatar"
QString GetAmountText(int amount);                      // 1,500 or 05: grouped, with two digits at least

template <class R>                                      // anything with a reward's members
Sprite GetSprite(const R& reward) { return GetSprite(reward.content_type, reward.item_type, reward.item_id); }
template <class R>
QString GetText(const R& reward) { return GetText(reward.content_type, reward.item_type, reward.item_id, reward.amount); }

Sprite GetPile(const Reward& reward);                   // of gems, coins or tickets, when there is more than one
}
