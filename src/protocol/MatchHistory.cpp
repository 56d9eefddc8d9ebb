/*
 * Lists the fields of finished matches and of records against single opponents.
 */
#include "protocol/MatchHistory.h"

FIELDS(MatchHistory, id, bet, category, players, game_over_data, created_at, updated_at, winner, profiles, is_friendly, friendly_bet)
FIELDS(Head2Head, player, won)
FIELDS(HeadToHead, opponent)
