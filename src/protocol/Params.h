#pragma once
#include "protocol/PlayerBonuses.h"
#include "protocol/ScoreTime.h"
#include "protocol/SharedEnums.h"
#include "protocol/SocialPlatform.h"

enum class ProductSectionType { GEM, COIN, PROMO, NOAD, PROFILE_UPLOAD, TICKET, ONE_TIME_PROMO, SUBSCRIPTION, REWARDS };
WIRE_STRINGS(ProductSectionType,
    {GEM, "gem"},
    {COIN, "coin"},
    {PROMO, "promo"},
    {NOAD, "noads"},
    {PROFILE_UPLOAD, "profile_upload"},
    {TICKET, "ticket"},
    {ONE_TIME_PROMO, "one_time"},
    {SUBSCRIPTION, "subscription"},
    {REWARDS, "rewards"})

struct WatchEarnParams
{
    double period = 0;
    int benefit_count = 0;                          // videos for each period
    int reward_coin_count = 0;                      // for each video
};

// With these numbers the server tunes the whole game. Times are in seconds where nothing else is said. Some are only for the server, but
// the client stores them, too.
struct Params
{
    QList<int> bets;                                // what the bet selection offers
    QList<int> coin_win_rates;
    QList<DailyBonusReward> db_rewards;
    int gem_coin_conversion_rate = 1;               // coins that one gem is worth; 0: gems can't pay for coins
    QString ios_store_url;
    QString android_store_url;
    QString min_android_version;                    // an older game must be updated before it can be played
    QString min_ios_version;
    QString privacy_url;                            // without its end, which depends on the language: "_tr.html"
    QString terms_url;                              // the same
    QString deeplink_url;                           // the beginning of shared links and invitations
    int nickname_change_period = 0;
    int play_time = 0;
    int boost_time = 0;
    int effected_booster_limit_in_turn = 0;         // boosters that may act on one player
    int effected_obstacle_limit_in_turn = 0;        // obstacles that may be thrown at one player
    int use_booster_limit_in_turn = 0;              // boosters that one player may use
    int nickname_change_cost = 0;                   // gems
    int tutorial_coin_reward = 0;
    QString support_mail;
    int reset_booster_cost = 0;
    QString asset_bundle_url_android;
    QString asset_bundle_url_ios;
    int max_spin_rewarded_count = 0;                // spins of the wheel that can be earned with videos
    int video_promo_reward = 0;                     // unused: the shop's free coins are watch_earn_reward
    int first_booster_free_trophy_threshold = 0;    // below this best trophy count the first booster of a match is free
    int share_reward_amount = 0;
    int max_share_reward_count = 0;
    int max_point_bonus_coin = 0;                   // the top of the bonus scale at the end of a match
    QList<ScoreTime> score_time_params;
    int profile_change_cost = 0;                    // gems for a second profile picture
    int reward_multiplier_daily_limit = 0;
    int reward_multiplier_value = 0;                // offered for a video at the end of a match
    int reward_multiplier_token_exp_min = 0;
    QString clear_cache_version;                    // this version of the game drops its stored catalogues once
    QList<Reward> wheel_params;                     // the slices of the wheel
    QList<Reward> qod_rewards;                      // the cards of the question of the day
    int qod_ticket_cost = 0;
    int energy_renew_min = 1;                       // minutes in which energy grows by energy_renew_amount
    int energy_renew_amount = 1;
    int energy_capacity = 0;
    int energy_match_cost = 0;
    QList<Reward> video_ticket_rewards;             // the cards with tickets, of which the player draws one after a video
    int video_ticket_reward_limit = 0;
    int video_energy_reward_limit = 0;
    int video_energy_reward = 0;
    int gem_energy_conversion_rate = 1;             // energy that one gem buys; 0: energy isn't sold
    int qod_opening_delay = 0;
    int rate_reward_amount = 0;
    int rate_us_total_min_match = 0;                // matches of all kinds before the player is asked to rate the game
    bool energy_notification_available = false;
    int energy_notification_min_minutes = 0;        // no notification when the energy is full earlier
    QString qod_notification_time;                  // "19:30"
    int iap_reminder_interval = 0;
    int promo_reminder_interval = 0;
    int event_reminder_interval = 0;
    int no_ad_reminder_interval = 10;               // matches
    int rate_us_reminder_interval = 10;             // matches
    int show_ads_match_threshold = 3;               // matches before the first ad
    int show_ads_zindle_threshold = 1;              // the same in one-to-one matches
    QString translation_url;
    QString bundle_url;                             // with {VERSION}, {PLATFORM}, {COUNTRY} and {TYPE}
    QList<QMap<QString, int>> bundle_version_tr;
    QList<QMap<QString, int>> bundle_version_us;
    QList<SocialLinksData> social_accounts_tr;      // the first entry counts
    QList<SocialLinksData> social_accounts_default;
    QList<SocialLinksData> social_accounts_us;
    bool is_google_signin_available = false;
    QList<WireEnum<ProductSectionType>> shop_section_order;
    int matchup_swipe_count = 0;
    int matchup_swipe_duration_sec = 0;
    int matchup_swipe_free_superlike_dur_min = 0;
    int matchup_swipe_free_undo_dur_min = 0;
    int matchup_swipe_min_level = 0;
    int matchup_swipe_more_ad_dur_min = 0;
    int matchup_swipe_more_ad_limit = 0;            // refills of the swipe deck with videos
    int matchup_swipe_more_gem_cost = 0;
    int matchup_swipe_more_ad_item_count = 0;       // cards of a refill with a video
    int matchup_swipe_more_gem_item_count = 0;      // cards of a refill with gems
    int matchup_swipe_superlike_gem_cost = 0;
    int matchup_swipe_undo_gem_cost = 0;
    int zindle_chat_disable_time = 0;               // how long the chat stays open after a one-to-one match
    QList<int> daily_chest;                         // scores at which the steps of the chest open, see DailyChestScores()
    int insta_gem_price = 0;
    WireEnum<ModeType> home_mode;                   // selected until the player chooses a mode
    int v1_random_energy_cost = 0;
    int v1_answer_time = 0;
    QList<int> v1_booster_cost_array;               // coins for the first, second … obstacle of a match
    QList<int> v1_instant_costs;                    // the same for all other boosters
    int v1_limit = 0;
    int v1_round_count = 0;
    int v1_round_question_count = 0;
    int v1_turn_expires_after_min = 0;
    int v1_free_booster_trophy_threshold = 0;       // as first_booster_free_trophy_threshold
    int v1_joker_count = 0;
    int v1_joker_cost = 0;
    WireEnum<CurrencyType> v1_joker_currency;
    int v1_extra_life_cost_gem = 0;                 // once the player has used the free extra life
    bool category_for_versus = false;
    double watch_earn_period = 0;
    int watch_earn_period_benefit_count = 0;
    int watch_earn_reward = 0;
    int super_invite_suggestion_interval = 0;       // likes after which a super invite is suggested

    QList<int> DailyChestScores() const;            // how many points each step needs after the one before it
    WatchEarnParams GetWatchEarnParams() const { return {watch_earn_period, watch_earn_period_benefit_count, watch_earn_reward}; }
    void Check();
    static const RecordFields& Fields();
};

// The parameters as the device stores them. If the text can't be read, text and version are empty, so that both are fetched again.
struct ParamsData
{
    QString params;
    int version = 0;

    ParamsData() = default;
    ParamsData(const QString& text, int itsVersion) : params(text), version(itsVersion) { Check(); }
    const Params& GetParams() const;                // what the server hasn't set has the defaults above
    void Check();
    static const RecordFields& Fields();

private:
    std::shared_ptr<const Params> mParams;
};
