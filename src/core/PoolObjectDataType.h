#pragma once
#include <QString>
#include <array>

// The kinds of rows that long lists share: the kind, the name of its entry and its template.
#define POOL_OBJECTS(X) \
    X(FRIEND_CHAT_ITEM, FRIEND_CHAT_ITEM, "FriendChatItem") \
    X(MY_CHAT_ITEM, MY_CHAT_ITEM, "MyChatItem") \
    X(FRIEND_ITEM, FRIEND_ITEM, "ListItem") \
    X(NOTIFICATION_ITEM, NOTIFICATION_ITEM, "NotificationListItem") \
    X(MATCH_HISTORY_ITEM, MATCH_HISTORY_ITEM, "MatchHistoryItem") \
    X(PLAYER_STATUS_CHANGED_ITEM, PLAYER_STATUS_CHANGED_ITEM, "PlayerStatusChangedChatItem") \
    X(CATEGORY_CHANGED_ITEM, CATEGORY_CHANGED_ITEM, "CategoryChangedChatItem") \
    X(GAME_STARTING_ITEM, GAME_STARTING_ITEM, "GameStartingChatItem") \
    X(CHAT_SESSION_ITEM, CHAT_CONTACT_ITEM, "ChatSessionItem") \
    X(LEADERBOARD_ITEM, LEADERBOARD_ITEM, "LeaderboardItem") \
    X(LEADERBOARD_REWARD_ITEM, LEADERBOARD_REWARD_ITEM, "LeagueListRewardItem") \
    X(LEADERBOARD_PROMOTION_TITLE_ITEM, LEADERBOARD_PROMOTION_TITLE_ITEM, "LeagueListPromotionTitleItem") \
    X(BET_CHANGED_ITEM, BET_CHANGED_ITEM, "BetChangedChatItem") \
    X(TROPHY_ROAD_ITEM, TROPHY_ROAD_ITEM, "TrophyRoadItem") \
    X(TROPHY_ROAD_CATEGORY_CHANGE_ITEM, TROPHY_ROAD_CATEGORY_CHANGE_ITEM, "TrophyRoadCategoryChangeItem") \
    X(WAITING_FOR_READY_ITEM, WAITING_FOR_READY_ITEM, "WaitingForReadyChatItem") \
    X(VERSUS_LEFT_CHAT_ITEM, VERSUS_LEFT_CHAT_ITEM, "VersusLeftChatItem") \
    X(VERSUS_RIGHT_CHAT_ITEM, VERSUS_RIGHT_CHAT_ITEM, "VersusRightChatItem") \
    X(VERSUS_MATCH_RESULT_CHAT_ITEM, VERSUS_MATCH_RESULT_CHAT_ITEM, "VersusResultChatItem") \
    X(VERSUS_SESSION_ITEM, VERSUS_SESSION_ITEM, "VersusSessionItemLayout") \
    X(INVITE_FRIEND_ITEM, INVITE_FRIEND_ITEM, "InviteFriendItemLayout")

enum class PoolObjectType {
#define POOL_OBJECT(type, entry, path) type,
    POOL_OBJECTS(POOL_OBJECT)
#undef POOL_OBJECT
};

struct PoolObjectDataType
{
    PoolObjectType mObjectType;
    const char* mName;
    const char* mPath;

    PoolObjectType GetObjectType() const { return mObjectType; }
    QString GetObjectPath() const { return mPath; }

#define POOL_OBJECT(type, entry, path) static const PoolObjectDataType entry;
    POOL_OBJECTS(POOL_OBJECT)
#undef POOL_OBJECT
#define POOL_OBJECT(...) +1
    static const std::array<const PoolObjectDataType*, POOL_OBJECTS(POOL_OBJECT)> ALL;      // a PoolObjectType is the index
#undef POOL_OBJECT

    static QString PathOfByType(PoolObjectType objectType) { return ALL.at(size_t(objectType))->GetObjectPath(); }
};
