/*
 * Compares a profile with the signed-in player's data in ClientState and copies it into the
 * smaller records Friend, Player and SwipeUser. The copies are independent, so later changes to
 * the User do not reach them.
 */
#include "protocol/User.h"
#include "protocol/ClientState.h"
#include "protocol/Player.h"
#include "protocol/SwipeRecords.h"

bool User::IsMyFriend() const
{
    return ClientState::Current().GetFriendsData().IsThisMyFriend(uid);
}

bool User::IsMe() const
{
    return uid == ClientState::Current().GetMyUser().uid;
}

Friend User::GetFriendData() const
{
    Friend other;
    other.level = level;
    other.nickname = nickname;
    other.uid = uid;
    other.customization = customization;
    other.coin = coinCount;
    other.total_won = totalWonCount;
    other.trophy = trophyCount;
    return other;
}

Player User::ToPlayer() const
{
    // A profile does not say whether the player is online, so active keeps its default.
    Player player;
    player.customization = customization;
    player.coin = coinCount;
    player.nickname = nickname;
    player.trophy = trophyCount;
    player.uid = uid;
    return player;
}

SwipeUser User::ToSwipeUser() const
{
    // gender and online have no source here and keep their defaults.
    SwipeUser user;
    user.uid = uid;
    user.nickname = nickname;
    user.best_trophy = bestTrophyCount;
    user.level = level;
    user.customization = customization;
    user.favorite_categories = favorite_categories;
    user.league = leagueValue;
    user.category_trophies = categoryStats;
    user.coin = coinCount;
    return user;
}
