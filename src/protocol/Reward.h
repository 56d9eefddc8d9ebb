#pragma once
#include "protocol/Record.h"

// What a reward or a product line is made of.
enum class VXContentType { NONE, GEM, COIN, ITEM, TROPHY, TICKET, ENERGY };
WIRE_STRINGS(VXContentType,
    {NONE, ""},
    {GEM, "gem"},
    {COIN, "coin"},
    {ITEM, "item"},
    {TROPHY, "trophy"},
    {TICKET, "ticket"},
    {ENERGY, "energy"})

enum class ItemType { NONE, BOOSTER, AVATAR, EMOTE_PACK, COVER_IMAGE, REACTION, PROFILE_UPLOAD };
WIRE_STRINGS(ItemType,
    {NONE, "none"},
    {BOOSTER, "booster"},
    {AVATAR, "avatar"},
    {EMOTE_PACK, "emote_pack"},
    {COVER_IMAGE, "cover_image"},
    {REACTION, "reaction"},
    {PROFILE_UPLOAD, "profile_upload"})

enum class Rarity { COMMON, RARE, VERY_RARE };
WIRE_STRINGS(Rarity,
    {COMMON, "common"},
    {RARE, "rare"},
    {VERY_RARE, "very_rare"})

struct Reward
{
    int amount = 0;
    int item_id = 0;                            // for items
    WireEnum<VXContentType> content_type;
    WireEnum<ItemType> item_type;               // for items
    QList<int> range{0, 0};                     // league rewards: the first and the last place that it is for, from 1
    WireEnum<Rarity> rarity;                    // colours a slice of the wheel
    void Check() { range.resize(2); }
    static const RecordFields& Fields();
};

// The index of the reward that the server has chosen from `rewards`, which the player sees. An index outside becomes the nearest inside.
inline int ChosenReward(const QList<Reward>& rewards, int index) { return qBound(0, index, qMax(0, int(rewards.size()) - 1)); }
