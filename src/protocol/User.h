#pragma once
#include "protocol/Friend.h"
#include "protocol/LeagueReward.h"
#include "protocol/PlayerBonuses.h"
#include "protocol/SocialPlatform.h"
#include <QMetaType>

struct SwipeUser;

// The whole profile of a player: of the signed-in player, which the client keeps, or of another player, whose profile is shown.
struct User
{
    QString uid;
    QString nickname;
    QString share_id;                           // public, for links and searches
    QString currentMatchId;                     // the real-time match that the player is in, if any
    QString lobbyId;                            // the private lobby that the player is in, if any
    int trophyCount = 0;
    int bestTrophyCount = 0;
    int trophyRoadId = 0;                       // the last step of the trophy road that was claimed
    Level level;
    int gemCount = 0;
    int coinCount = 0;
    int ticketCount = 0;
    int energyCount = 0;
    LeagueType leagueValue = LeagueType::NONE;
    int announcementCount = 0;
    int totalWonCount = 0;
    int totalMatchCount = 0;                    // real-time matches
    int winStreak = 0;
    int bestWinStreak = 0;
    int friendsVersion = 0;                     // the version of the friend list on the server
    int totalVersusMatch = 0;
    double nicknameChangedTime = 0;
    std::optional<LeagueReward> last_league_reward;     // not shown yet, but the balances above contain it already
    QList<UserCampaign> campaigns;
    DailyBonus dailyBonusData;
    QList<SocialPlatform> socialLoginsData;
    QList<CategoryStat> categoryStats;
    CustomizationData customization;
    QStringList blockeds;                       // uids
    QList<InventoryItemData> inventory;
    int spin_rewarded_count = 0;
    double noAdsEndsAt = 0;                     // server time; −1 is for good
    int shareRewardClaimCnt = 0;
    double lastEnergyAt = 0;                    // server time of the last energy gain
    double video_ticket_reward_avl_at = 0;      // server time from which a ticket can be earned with a video
    int video_ticket_reward_count = 0;
    int video_energy_reward_count = 0;
    QString country;
    bool country_changed = false;
    bool free_undo_used = false;
    FreeUsageData freeUsageData;
    QList<FavoriteCategory> favorite_categories;
    DailyChestActivity daily_chest;
    WatchEarnData watch_earn;
    QStringList one_time_products;              // already bought
    bool rate_rewarded = false;                 // set by the client

    bool IsMyFriend() const;
    bool IsMe() const;
    Friend GetFriendData() const;
    Friend ToFriend() const { return GetFriendData(); }
    Player ToPlayer() const;
    SwipeUser ToSwipeUser() const;
};

// What comes with USER_DATA_CHANGED_EVENT. `oldUser` holds only the five balances.
struct UserDataChanged
{
    User oldUser;
    User newUser;
    bool setValuesInstantly = false;
};
Q_DECLARE_METATYPE(UserDataChanged)
