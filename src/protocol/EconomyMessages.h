#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/Catalogues.h"
#include "protocol/PlayerBonuses.h"
#include "protocol/PlayerStats.h"

// Messages by which the player spends and earns. Requests without content have no struct. Times are the server's.

// ---- Shop

struct PurchaseRequest : WebSocketData<PurchaseRequest>
{
    QString product_id;
    WireEnum<PlatformType> platform = PlatformType::ANDROID;
    WireEnum<CurrencyType> currency;
    double amount = 0;                          // the price
    static const RecordFields& Fields();
};

struct PurchaseResponse : WebSocketData<PurchaseResponse>
{
    QString product_id;
    WireEnum<CurrencyType> currency;
    double cost = 0;
    QList<Reward> content;
    int no_ads_duration = 0;                    // days
    static const RecordFields& Fields();
};

// ---- Levels and the trophy road

struct LevelUpResponse : WebSocketData<LevelUpResponse>
{
    Level new_level;
    Reward reward;
    static const RecordFields& Fields();
};

// A level-up that waits to be shown.
struct LevelUpData
{
    Level newLevel;
    Reward reward;
};

struct ClaimTrophyRoadRewardRequest : WebSocketData<ClaimTrophyRoadRewardRequest>
{
    int id = 0;                                 // the step
    static const RecordFields& Fields();
};

struct ClaimTrophyRoadRewardResponse : WebSocketData<ClaimTrophyRoadRewardResponse>
{
    int trophy_road_id = 0;                     // the last step claimed
    TrophyRoadItemData road_item;
    static const RecordFields& Fields();
};

// ---- The wheel and the daily chest

struct SpinWheelRequest : WebSocketData<SpinWheelRequest>
{
    QString token;                              // of a spin earned with a video; the free spin sends no content
    static const RecordFields& Fields();
};

struct SpinWheelResponse : WebSocketData<SpinWheelResponse>
{
    int index = 0;                              // see GetIndex()
    Reward reward;
    int GetIndex() const;                       // the slice, always one of Params::wheel_params
    static const RecordFields& Fields();
};

struct GetSpinTokenResponse : WebSocketData<GetSpinTokenResponse>
{
    QString token;                              // for one spin; empty when no video is offered
    static const RecordFields& Fields();
};

struct ClaimDailyChestResponse : WebSocketData<ClaimDailyChestResponse>
{
    Reward reward;
    std::optional<DailyChestActivity> daily_chest;
    static const RecordFields& Fields();
};

// ---- Videos, sharing and rating

struct VideoPromoResponse : WebSocketData<VideoPromoResponse>
{
    int amount = 0;
    double ends_at = 0;
    static const RecordFields& Fields();
};

struct ClaimedVideoPromoResponse : WebSocketData<ClaimedVideoPromoResponse>
{
    WatchEarnData data;
    static const RecordFields& Fields();
};

struct GetVideoTicketRewardResponse : WebSocketData<GetVideoTicketRewardResponse>
{
    Reward reward;
    int rewardIndex = 0;                        // see GetRewardIndex()
    int GetRewardIndex() const;                 // the card, always one of Params::video_ticket_rewards
    static const RecordFields& Fields();
};

struct ClaimVideoTicketRewardResponse : WebSocketData<ClaimVideoTicketRewardResponse>
{
    Reward reward;
    int video_ticket_reward_count = 0;
    double video_ticket_reward_avl_at = 0;      // when ticket videos open again
    static const RecordFields& Fields();
};

// `amount` counts coins; in ClaimVideoEnergyRewardResponse it counts energy.
template <class T>
struct AmountResponse : WebSocketData<T>
{
    int amount = 0;
};

struct ClaimShareRewardResponse : AmountResponse<ClaimShareRewardResponse>
{
    static const RecordFields& Fields();
};

struct ClaimMultipliedRewardResponse : AmountResponse<ClaimMultipliedRewardResponse>
{
    static const RecordFields& Fields();
};

struct ClaimRateRewardResponse : AmountResponse<ClaimRateRewardResponse>
{
    static const RecordFields& Fields();
};

struct ClaimVideoEnergyRewardResponse : AmountResponse<ClaimVideoEnergyRewardResponse>
{
    static const RecordFields& Fields();
};

struct RateQuestionRequest : WebSocketData<RateQuestionRequest>
{
    int qid = 0;
    bool is_possitive = false;
    static const RecordFields& Fields();
};

// ---- Energy: the new balances, and the time from which the energy grows again

struct BuyEnergyResponse : WebSocketData<BuyEnergyResponse>
{
    int gem = 0;
    int energy = 0;
    double last_energy_at = 0;
    static const RecordFields& Fields();
};

struct ConsumeEnergyResponse : WebSocketData<ConsumeEnergyResponse>
{
    int energy = 0;
    double last_energy_at = 0;
    static const RecordFields& Fields();
};

// ---- Achievements

enum class AchievementType { TYPE_1, TYPE_2 };

// One row of the list of achievements.
struct Achievement
{
    AchievementType type = AchievementType::TYPE_1;
    QString title;
    QString message;
    int coinsCount = 0;                         // the reward
    int progressMaxValue = 0;
    int progressValue = 0;
};
