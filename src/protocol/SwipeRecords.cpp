/*
 * Sets up the field tables of the swipe card records and turns a card's user into a Player.
 */
#include "protocol/SwipeRecords.h"
#include "protocol/Player.h"

FIELDS(SwipeUser, best_trophy, category_trophies, coin, customization, gender, league, level, nickname, uid, favorite_categories, online)
FIELDS(SwipeCardItem, is_online, list_order, reason, user, action)
FIELDS(Funds, gem, coin)

Player SwipeUser::ToPlayer() const
{
    Player player;
    player.customization = customization;
    player.coin = coin;
    player.nickname = nickname;
    // A card has no current trophy count, so the best one is used.
    player.trophy = best_trophy;
    player.uid = uid;
    player.active = online;
    return player;
}
