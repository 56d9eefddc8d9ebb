#pragma once
#include "protocol/BoosterType.h"
#include "protocol/Question.h"

// A booster that acts on a player in this turn. The player's record lists them.
struct EffectedBooster
{
    QString uid;                                // who used it
    int b_id = 0;
    int remove_option = 0;                      // the option that a REMOVE_OPTION took away
    QString joker;                              // a number, or the uid of the partner
    BoosterType GetBoosterType() const { return BoosterType::GetById(b_id); }
    void Check() { remove_option = CheckOption(remove_option); }
    static const RecordFields& Fields();

    // For the records that hold such lists: drops boosters that do not exist.
    static void Check(QList<EffectedBooster>& boosters);
};

// The client's own note of one use in this turn, from which the question screen makes the effects.
struct UsedBoosterData
{
    QString actedPlayerUid;
    QString effectedPlayerUid;
    BoosterType boosterType = BoosterType::NONE;
    int removedOptionIndex = NO_OPTION;
    QString jokerToUid;
};

// How many of each kind a player has bought in this match. MUD is spelled mug.
struct UsedItems
{
    int ice = 0;
    int mug = 0;
    int doublePoint = 0;
    int bomb = 0;
    int mirror = 0;
    int shake = 0;
    int removeOption = 0;
    int winwin = 0;
    int removeObstacles = 0;
    int seeAnswers = 0;
    int flower = 0;
    int joker = 0;
    static const RecordFields& Fields();
};

// The same, by category.
struct UsedBoostersByType
{
    int booster = 0;                            // positive ones of the booster phase
    int obstacle = 0;
    int booster_instant = 0;
    static const RecordFields& Fields();
};

// What a joker did to one answer.
struct JokerBoosterData
{
    QStringList jokers;                         // uids of the players who share in the points
    int score = 0;
    static const RecordFields& Fields();
};
