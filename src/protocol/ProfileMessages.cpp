/*
 * Binds the profile, history and leaderboard responses, and the changes of look and names, to
 * their wire fields. A profile arrives as one flat object whose keys fill a nested User, and
 * GetUser() then hands out an adjusted copy of it. Changes of cover, emote pack and reaction are
 * answered with a whole customization, whereas the avatar answer carries just an id.
 * ChangeSocialsResponse has no fields, so its arrival is all it tells.
 */
#include "protocol/ProfileMessages.h"
#include "core/Extension.h"

// The keys are spelled out because they differ from many member names, as "lobby_id" does from
// user.lobbyId. A member can be renamed freely as long as its key string stays. head2head belongs
// to the response itself and not to user, so code that takes the result of GetUser() has to fetch
// it separately.
FIELDS(GetProfileResponse,
    Key("uid", user.uid), Key("nickname", user.nickname), Key("share_id", user.share_id), Key("match_id", user.currentMatchId),
    Key("lobby_id", user.lobbyId), Key("trophy", user.trophyCount), Key("best_trophy", user.bestTrophyCount),
    Key("trophy_road_id", user.trophyRoadId), Key("level", user.level), Key("gem", user.gemCount), Key("coin", user.coinCount),
    Key("ticket", user.ticketCount), Key("energy", user.energyCount), Key("league", user.leagueValue),
    Key("ann_count", user.announcementCount), Key("total_won", user.totalWonCount), Key("total_match", user.totalMatchCount),
    Key("win_streak", user.winStreak), Key("best_win_streak", user.bestWinStreak), Key("friends_version", user.friendsVersion),
    Key("total_vs", user.totalVersusMatch), Key("nickname_changed_at", user.nicknameChangedTime),
    Key("last_league_reward", user.last_league_reward), Key("campaigns", user.campaigns), Key("daily_bonus", user.dailyBonusData),
    Key("social_logins", user.socialLoginsData), Key("category_trophies", user.categoryStats), Key("customization", user.customization),
    Key("blockeds", user.blockeds), Key("inventory", user.inventory), Key("spin_rewarded_count", user.spin_rewarded_count),
    Key("no_ads_ends_at", user.noAdsEndsAt), Key("share_reward_claim_cnt", user.shareRewardClaimCnt),
    Key("last_energy_at", user.lastEnergyAt), Key("video_ticket_reward_avl_at", user.video_ticket_reward_avl_at),
    Key("video_ticket_reward_count", user.video_ticket_reward_count), Key("video_energy_reward_count", user.video_energy_reward_count),
    Key("country", user.country), Key("country_changed", user.country_changed), head2head, Key("free_undo_used", user.free_undo_used),
    Key("free_usage", user.freeUsageData), Key("favorite_categories", user.favorite_categories), Key("chest", user.daily_chest),
    Key("watch_earn", user.watch_earn), Key("one_time_products", user.one_time_products))
FIELDS(GetPlayerProfileRequest, uid, share_id)
FIELDS(MatchHistoryResponse, history)
FIELDS(GetLeaderboardDataResponse, Key("top_list", data.topList), Key("friends_list", data.friendsList), Key("league_data", data.leagueData))
FIELDS(ChangeAvatarRequest, id)
FIELDS(ChangeAvatarResponse, avatar_id)
FIELDS(SelectProfileRequest, id)
FIELDS(ChangeProfilePictureSecondTimeRequest, id)
FIELDS(ProfileChangedResponse, profile_upload_state)
FIELDS(ChangeCoverImageRequest, id)
FIELDS(ChangeCoverImageResponse, customization)
FIELDS(ChangeEmotePackRequest, id)
FIELDS(ChangeEmotePackResponse, customization)
FIELDS(ChangeReactionRequest, from_id, to_id)
FIELDS(ChangeReactionResponse, customization)
FIELDS(ChangeNicknameRequest, value)
FIELDS(ChangeNicknameResponse, nickname)
FIELDS(ChangeSocialsRequest, value)
FIELDS(ChangeSocialsResponse)

User GetProfileResponse::GetUser() const
{
    // The copy leaves user as received, so the adjusted country is found in the result alone, not
    // in user.country.
    User received = user;
    received.country = Extension::ToENUpper(user.country);
    return received;
}
