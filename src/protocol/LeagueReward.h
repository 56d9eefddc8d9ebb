#pragma once
#include "protocol/Reward.h"
#include "protocol/SharedEnums.h"

enum class LeagueType { NONE, STUDENT, TEACHER, ASSOC_PROF, PROFESSOR, SCHOLAR, GENIUS };
WIRE_STRINGS(LeagueType,
    {NONE, "NONE"},
    {STUDENT, "STUDENT"},
    {TEACHER, "TEACHER"},
    {ASSOC_PROF, "ASSOC_PROF"},
    {PROFESSOR, "PROFESSOR"},
    {SCHOLAR, "SCHOLAR"},
    {GENIUS, "GENIUS"})

// What the player received when the last league season closed.
struct LeagueReward
{
    int rank = 0;                               // the final place
    LeagueType league = LeagueType::NONE;
    WireEnum<CurrencyType> type;
    int amount = 0;
    int item_id = 0;                            // for items
    static const RecordFields& Fields();
};

// One league of the catalogue.
struct League
{
    int id = 0;                                 // the number of its LeagueType
    QString title;
    QString locale;
    int avg_user_count = 0;
    int promotion_count = 0;                    // LeagueData holds the real counts of the player's own league
    int relegation_count = 0;
    QList<Reward> rewards;                      // first, second and third place, then the places below
    static const RecordFields& Fields();
};
