#include "protocol/Friend.h"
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
    data.friends[1].isSelectedOnInviteList = true;
    data.friends[1].canSendRequest = false;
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
    for (const QString& type : {QString("2"), QString("\"profile_picture\""), QString("\"PROFILE_PICTURE\"")}) {
        const auto look = ObjectExtension::VXFromJson<CustomizationData>(R"({"profile_img_type":)" + type + R"(,"reactions":[0,9,8,7,6]})");
        ASSERT_TRUE(look);
        EXPECT_EQ(look->profile_img_type, ProfileImageType::PROFILE_PICTURE) << type.toStdString();
        EXPECT_EQ(look->reactions, (QList<int>{9, 8, 7})) << "three slots";
    }
}
