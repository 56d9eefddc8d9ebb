/*
 * Answers questions about a match player from the client's shared state at each call, so the
 * results follow sign-in and lobby changes. It also copies the player into friend data and tidies
 * received values.
 */
#include "protocol/Player.h"
#include "protocol/ClientState.h"
#include "protocol/LobbyData.h"
#include "protocol/User.h"

FIELDS(Player, uid, nickname, customization, share_id, trophy, coin, score, effected_obstacles, effected_boosters, selected_boosters,
    last_answer, acted_in_turn, last_rem_time, used_items_count, used_boosters_by_type, active)

Player::Player()
{
    customization.avatar_id = 1;
    customization.cover_image = 1;
    customization.reactions = {1, 2, 3};
}

bool Player::IsMyPlayer() const
{
    const QString& myUid = ClientState::Current().GetMyUser().uid;
    // Without the first test, a player with an empty uid would pass as the signed-in one while
    // nobody is signed in.
    return !myUid.isEmpty() && uid == myUid;
}

bool Player::IsOwner() const
{
    const LobbyData* lobby = ClientState::Current().GetLobbyData();
    return lobby && lobby->IsOwner(uid);
}

Friend Player::GetFriendData() const
{
    Friend other;
    other.uid = uid;
    other.customization = customization;
    other.nickname = nickname;
    other.coin = coin;
    other.trophy = trophy;
    return other;
}

void Player::Check()
{
    EffectedBooster::Check(effected_obstacles);
    EffectedBooster::Check(effected_boosters);
    // Removing unknown ids shortens the list, so positions in it may shift.
    selected_boosters.removeIf([](int id) { return BoosterType::GetById(id) == BoosterType::NONE; });
    last_answer = CheckOption(last_answer);
}
