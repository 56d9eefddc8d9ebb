#pragma once
#include "protocol/MatchData.h"

// A finished real-time match, as the player's history lists it.
struct MatchHistory
{
    QString id;
    int bet = 0;
    int category = 0;
    QStringList players;                                // uids
    QList<GameOverData> game_over_data;                 // each player's result
    int created_at = 0;
    int updated_at = 0;
    QString winner;                                     // uid
    QList<Friend> profiles;
    bool is_friendly = false;                           // from a private lobby
    WireEnum<FriendlyBetType> friendly_bet;
    static const RecordFields& Fields();
};

// Wins against one opponent.
struct Head2Head
{
    QString player;                                     // the opponent's uid
    int won = 0;
    static const RecordFields& Fields();
};

struct HeadToHead
{
    Friend opponent;
    static const RecordFields& Fields();
};
