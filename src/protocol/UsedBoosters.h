#pragma once
#include "protocol/BoosterType.h"
#include "protocol/Question.h"

// A booster that acts on a player in this turn. The player's record lists them.
struct EffectedBooster
{
    QString uid;                                // who used it
    int b_id = 0;
    int remove_option = 0;                      // the option that a REMOVE_OPTION took away
    QString joker;                              // the uid of the partner in a WIN_WIN; otherwise perhaps a number
    BoosterType GetBoosterType() const { return BoosterType::GetById(b_id); }
    void Check() { remove_option = CheckOption(remove_option); }
    static const RecordFields& Fields();

    // For the records that hold such lists: drops boosters that do not exist.
    static void Check(QList<EffectedBooster>& boosters);
};

// One use of a booster in this turn, as the client notes it. The question screen makes the effects from these.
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

// How many boosters a player has bought in this match, by category.
struct UsedBoostersByType
{
    int booster = 0;                            // positive ones of the booster phase
    int obstacle = 0;
    int booster_instant = 0;
    static const RecordFields& Fields();
};

// Who shares in the points of an answer, by a joker or a WIN_WIN.
struct JokerBoosterData
{
    QStringList jokers;                         // uids
    int score = 0;
    static const RecordFields& Fields();
};
