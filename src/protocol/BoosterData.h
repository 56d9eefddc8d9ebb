#pragma once
#include "protocol/BoosterType.h"
#include "protocol/Record.h"
#include "protocol/SharedEnums.h"

enum class BoosterEffectType { OBSTACLE, BOOSTER, BOOSTER_INSTANT, OBSTACLE_INSTANT };
WIRE_STRINGS(BoosterEffectType,
    {OBSTACLE, "obstacle"},
    {BOOSTER, "booster"},
    {BOOSTER_INSTANT, "booster_instant"},
    {OBSTACLE_INSTANT, "obstacle_instant"})

struct CostData
{
    WireEnum<CurrencyType> currency;
    int amount = 0;
    static const RecordFields& Fields();
};

// One booster of the catalogue. A price list has one price for each purchase within a match; the last price also counts for all further
// purchases. A booster with an empty list isn't sold.
struct BoosterData
{
    int id = 0;
    QString title;
    WireEnum<BoosterEffectType> type;
    QList<CostData> cost;                       // see Costs()
    bool is_free = false;
    QStringList modes;                          // ModeType texts

    BoosterType GetBoosterType() const { return BoosterType::GetById(id); }
    QList<CostData> Costs() const;              // in real-time matches
    QList<CostData> GetVersusCosts() const;     // in one-to-one matches
    bool IsModeAvailable(ModeType mode) const { return modes.contains(Extension::GetDescription(mode)); }
    bool IsInstantBooster() const { return type == BoosterEffectType::BOOSTER_INSTANT || type == BoosterEffectType::OBSTACLE_INSTANT; }
    int BoosterUnlockTrophy() const;            // the best trophy count that unlocks the booster; 0: it never was locked
    bool IsBoosterLocked() const;
    static const RecordFields& Fields();
};

struct BoostersData
{
    QList<BoosterData> boosters;
    int version = 0;

    const BoosterData* GetBooster(int id) const;
    void Check();
    static const RecordFields& Fields();
};
