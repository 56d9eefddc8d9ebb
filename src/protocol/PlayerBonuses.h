#pragma once
#include "protocol/Reward.h"

// What a player's profile says about bonuses, free uses, offers and owned items. Times are the server's, in epoch seconds.

// The free daily spin of the wheel.
struct DailyBonus
{
    bool can_claim = false;                     // available now
    int streak = 0;
    double claimed_at = 0;                      // the last free spin
    static const RecordFields& Fields();
};

struct DailyBonusReward
{
    int day = 0;
    Reward reward;
    static const RecordFields& Fields();
};

// Paid actions that are free once.
struct FreeUsageData
{
    bool undo_used = false;                     // of the swipe deck
    bool extra_life_used = false;               // of a one-to-one match
    bool joker_used = false;
    static const RecordFields& Fields();
};

// An offer made to the player.
struct UserCampaign
{
    QString product_id;
    double ends_at = 0;
    bool offer = false;
    static const RecordFields& Fields();
};

struct InventoryItemData
{
    ItemType item_type = ItemType::NONE;
    int item_id = 0;
    static const RecordFields& Fields();
};

struct DailyChestActivity
{
    int claims = 0;                             // chests claimed today
    int total_score = 0;                        // gathered today
    QList<Reward> rewards;
    static const RecordFields& Fields();
};

// Coins for watching videos.
struct WatchEarnData
{
    bool available = false;
    double available_at = 0;                    // when videos can be watched again
    int used_count = 0;                         // videos of this period
    static const RecordFields& Fields();
};
