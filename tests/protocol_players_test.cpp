/*
 * Tests the records that describe people: friends, players, favorite categories and the two
 * ranking lists. HeldRecords supplies the signed-in player, the lobby, the friends and the
 * categories that these records ask for, so a test has to set it up before it asks. Stored lists
 * are written and read again to see which marks survive. The ranking tests follow the order and
 * the rank numbers through several changes.
 */
#include "fixture/HeldRecords.h"
#include "protocol/LeaderboardData.h"
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

TEST(Friend, TheStoredListComesBackWithItsMarks)
{
    FriendsData data;
    data.version = 7;
    data.friends.resize(2);
    data.friends[1].uid = "b";
    data.friends[1].level = {4, 900, 50, 20};
    data.friends[1].status = UserStatusType::INGAME;
    data.friends[1].customization.profile_img_type = ProfileImageType::PROFILE_PICTURE;
    data.friends[1].isInvitationSent = true;
    // This mark and the next are set against their defaults on purpose: neither is stored, so the
    // copy has the defaults back. VXEquals still calls the two lists equal, so it doesn't compare
    // them.
    data.friends[1].isSelectedOnInviteList = true;
    data.friends[1].canSendRequest = false;
    // The first request comes with a profile and the second without one, and the copy must keep
    // that difference.
    data.requests = {{"c", "me", FriendRequestStatusType::PENDING, 5, Friend(), true}, {"me", "d", FriendRequestStatusType::PENDING, 6, {}, false}};

    const auto copy = Json::Read<FriendsData>(ObjectExtension::VXToJson(data), JsonSource::STORED);
    ASSERT_TRUE(copy);
    EXPECT_TRUE(ObjectExtension::VXEquals(data, *copy));
    EXPECT_EQ(copy->version, 7);
    const Friend* b = copy->GetFriend("b");
    ASSERT_TRUE(b);
    EXPECT_EQ(b->status, UserStatusType::INGAME);
    EXPECT_TRUE(b->isInvitationSent);
    EXPECT_FALSE(b->isSelectedOnInviteList);
    EXPECT_TRUE(b->canSendRequest);
    EXPECT_TRUE(copy->requests[0].is_new);
    EXPECT_TRUE(copy->requests[0].profile);
    EXPECT_FALSE(copy->requests[1].profile);
    EXPECT_FALSE(copy->IsThisMyFriend("c"));
}

TEST(CustomizationData, TheImageTypeIsANumberOrAName)
{
    // The number 2 and both spellings of the name stand for the same type.
    for (const QString& type : {QString("2"), QString("\"profile_picture\""), QString("\"PROFILE_PICTURE\"")}) {
        const auto look = ObjectExtension::VXFromJson<CustomizationData>(R"({"profile_img_type":)" + type + R"(,"reactions":[0,9,8,7,6]})");
        ASSERT_TRUE(look);
        EXPECT_EQ(look->profile_img_type, ProfileImageType::PROFILE_PICTURE) << type.toStdString();
        // The 0 is dropped first and then the list is cut to three, so 9, 8 and 7 stay and 6 is
        // lost.
        EXPECT_EQ(look->reactions, (QList<int>{9, 8, 7})) << "there are three slots";
    }
}

TEST(Player, WhoIsWhoIsAskedOfTheClient)
{
    // The player is questioned before HeldRecords exists, which is the state before anyone has
    // signed in.
    Player player;
    EXPECT_FALSE(player.IsMyPlayer()) << "without a signed-in player this can't be the player";
    EXPECT_EQ(player.customization.avatar_id, 1);
    EXPECT_EQ(player.customization.reactions, (QList<int>{1, 2, 3}));

    HeldRecords client;
    client.lobby.ownerUid = "owner";
    client.friends.friends.resize(1);
    client.friends.friends[0].uid = "friend";
    // Each uid fits exactly one of the three roles, so a mix-up between them would show.
    for (const QString& uid : {QString("me"), QString("friend"), QString("owner")}) {
        Friend other;
        other.uid = uid;
        other.nickname = "Ayşe";
        EXPECT_EQ(other.IsMyPlayer(), uid == "me");
        EXPECT_EQ(other.IsMyFriend(), uid == "friend");
        EXPECT_EQ(other.IsOwner(), uid == "owner");
        // The role and the nickname must survive the way from a friend to a player and back.
        EXPECT_EQ(other.ToPlayer().IsMyPlayer(), uid == "me");
        EXPECT_EQ(other.ToPlayer().GetFriendData().nickname, "Ayşe");
    }
}

TEST(User, ACardIsFilledUpWithOtherCategories)
{
    HeldRecords client;
    // Six categories with the ids 1 to 6; the first is not offered as a favorite.
    for (int id = 1; id <= 6; ++id)
        client.categories.categories.emplace_back().id = id;
    EXPECT_TRUE(GetRandomFavoriteCategories({}, 0).isEmpty());
    EXPECT_EQ(GetRandomFavoriteCategories({}, 99).size(), 5) << "all categories but the first";
    // The choice is random, so one good draw would prove little. Category 5 is already on the card
    // and must not be drawn again.
    for (int i = 0; i < 50; ++i) {
        const QList<FavoriteCategory> others = GetRandomFavoriteCategories({{5, 10, 12}}, 2);
        ASSERT_EQ(others.size(), 2);
        EXPECT_NE(others[0].category_id, others[1].category_id);
        for (const FavoriteCategory& category : others) {
            EXPECT_GT(category.category_id, 1);
            EXPECT_NE(category.category_id, 5);
            EXPECT_EQ(category.total, 1);
        }
    }
}

namespace {
// A row has a profile unless the caller passes {} for it.
TopListUser Row(const QString& uid, int trophy, int deltaTrophy, int rank, const std::optional<Friend>& profile = Friend())
{
    return {uid, trophy, deltaTrophy, rank, profile, {}, {}, {}};
}
}

TEST(LeagueData, ATrophyChangeMovesThePlayer)
{
    LeagueData league;
    // The rows are out of rank order on purpose: b and c have the same change of 3, but c has the
    // better rank.
    league.data = {Row("a", 0, 5, 0), Row("b", 0, 3, 2), Row("c", 0, 3, 1)};
    const auto order = [&] {
        QString text;
        for (const TopListUser& user : league.data)
            text += user.uid + QString::number(user.rank);
        return text;
    };
    // An unknown uid changes nobody's trophies, but the list is sorted all the same.
    league.IncrementTrophy("unknown", 50, false);
    EXPECT_EQ(order(), "a0c1b2") << "equal players keep their ranks";
    league.IncrementTrophy("b", 4, false);
    // b rises from 3 to 7 and passes a with 5. The ranks still show the old places, as the last
    // argument was false.
    EXPECT_EQ(order(), "b2a0c1");
    // b falls back to 3 and ties with c again, and the earlier ranks put c first.
    league.IncrementTrophy("b", -4, true);
    EXPECT_EQ(order(), "a0c1b2");
}

TEST(LeaderboardData, TheTopListIsSortedOnlyNearThePlayer)
{
    const HeldRecords client;
    LeaderboardData data;
    data.leagueData.active = true;
    // The row without a profile has the largest change and would lead the league, so Clean has to
    // remove it before Sort numbers the rest.
    data.leagueData.data = {Row("a", 0, 1, 0), Row("b", 0, 2, 1), Row("gone", 0, 9, 2, {})};
    data.topList = {Row("x", 10, 0, 50), Row("me", 20, 0, 51)};
    data.Clean();
    data.Sort();
    EXPECT_EQ(data.leagueData.data.size(), 2);
    EXPECT_EQ(data.leagueData.data[0].uid, "b");
    EXPECT_EQ(data.leagueData.data[1].rank, 1);
    // At rank 51 the player is too far down, so x stays first with 10 trophies against 20.
    EXPECT_EQ(data.topList[0].uid, "x");
    // One rank higher is near enough: the list is sorted, and the player gets rank 0.
    data.topList[1].rank = 50;
    data.Sort();
    EXPECT_EQ(data.topList[0].uid, "me");
    EXPECT_EQ(data.topList[0].rank, 0);
}
