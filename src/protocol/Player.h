#pragma once
#include "protocol/Friend.h"
#include "protocol/UsedBoosters.h"

// A player in a match.
struct Player
{
    QString uid;
    QString nickname;
    CustomizationData customization;
    QString share_id;
    int trophy = 0;
    int coin = 0;
    int score = 0;                              // in this match
    QList<EffectedBooster> effected_obstacles;  // what acts against this player in the turn
    QList<EffectedBooster> effected_boosters;   // what acts for this player
    QList<int> selected_boosters;
    int last_answer = 0;
    bool acted_in_turn = false;                 // has answered this question
    int last_rem_time = 0;
    UsedItems used_items_count;
    UsedBoostersByType used_boosters_by_type;
    bool active = false;                        // connected

    Player();
    bool IsMyPlayer() const;
    bool IsOwner() const;                       // of the lobby in which the signed-in player is
    Friend GetFriendData() const;
    QList<EffectedBooster> GetEffects() const { return effected_boosters + effected_obstacles; }       // either list may hold both kinds
    void Check();
    static const RecordFields& Fields();
};
