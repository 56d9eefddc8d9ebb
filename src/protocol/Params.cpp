/*
 * Turns the server's parameter text into a `Params` record and fills in usable values where it has
 * none. `ParamsData` holds the text with its version; its `Check()` parses the text, and
 * `GetParams()` hands out the result, so `Check()` must run again after the text changes. Copies
 * of a `ParamsData` share one parsed record, which is constant for that reason. Names that begin
 * with a digit can't be C++ members, so `Key()` ties them to members that begin with `v1_`.
 */
#include "protocol/Params.h"

FIELDS(ScoreTime, limit, multiplier)
FIELDS(ParamsData, params, version)
FIELDS(Params, bets, coin_win_rates, db_rewards, gem_coin_conversion_rate, ios_store_url, android_store_url, min_android_version,
    min_ios_version, privacy_url, terms_url, deeplink_url, nickname_change_period, play_time, boost_time,
    effected_booster_limit_in_turn, effected_obstacle_limit_in_turn, use_booster_limit_in_turn, nickname_change_cost,
    tutorial_coin_reward, support_mail, reset_booster_cost, asset_bundle_url_android, asset_bundle_url_ios,
    max_spin_rewarded_count, video_promo_reward, first_booster_free_trophy_threshold, share_reward_amount, max_share_reward_count,
    max_point_bonus_coin, score_time_params, profile_change_cost, reward_multiplier_daily_limit, reward_multiplier_value,
    reward_multiplier_token_exp_min, clear_cache_version, wheel_params, qod_rewards, qod_ticket_cost, energy_renew_min,
    energy_renew_amount, energy_capacity, energy_match_cost, video_ticket_rewards, video_ticket_reward_limit,
    video_energy_reward_limit, video_energy_reward, gem_energy_conversion_rate, qod_opening_delay, rate_reward_amount,
    rate_us_total_min_match, energy_notification_available, energy_notification_min_minutes, qod_notification_time,
    iap_reminder_interval, promo_reminder_interval, event_reminder_interval, no_ad_reminder_interval, rate_us_reminder_interval,
    show_ads_match_threshold, show_ads_zindle_threshold, translation_url, bundle_url, bundle_version_tr, bundle_version_us,
    social_accounts_tr, social_accounts_default, social_accounts_us, is_google_signin_available, shop_section_order,
    matchup_swipe_count, matchup_swipe_duration_sec, matchup_swipe_free_superlike_dur_min, matchup_swipe_free_undo_dur_min,
    matchup_swipe_min_level, matchup_swipe_more_ad_dur_min, matchup_swipe_more_ad_limit, matchup_swipe_more_gem_cost,
    matchup_swipe_more_ad_item_count, matchup_swipe_more_gem_item_count, matchup_swipe_superlike_gem_cost,
    matchup_swipe_undo_gem_cost, zindle_chat_disable_time, daily_chest, insta_gem_price, home_mode,
    Key("1v1_random_energy_cost", v1_random_energy_cost), Key("1v1_answer_time", v1_answer_time),
    Key("1v1_booster_cost_array", v1_booster_cost_array), Key("1v1_instant_costs", v1_instant_costs), Key("1v1_limit", v1_limit),
    Key("1v1_round_count", v1_round_count), Key("1v1_round_question_count", v1_round_question_count),
    Key("1v1_turn_expires_after_min", v1_turn_expires_after_min),
    Key("1v1_free_booster_trophy_threshold", v1_free_booster_trophy_threshold), Key("1v1_joker_count", v1_joker_count),
    Key("1v1_joker_cost", v1_joker_cost), Key("1v1_joker_currency", v1_joker_currency),
    Key("1v1_extra_life_cost_gem", v1_extra_life_cost_gem), category_for_versus, watch_earn_period,
    watch_earn_period_benefit_count, watch_earn_reward, super_invite_suggestion_interval)

void Params::Check()
{
    // The client divides by these.
    for (int* divisor : {&energy_renew_min, &energy_renew_amount})
        *divisor = std::max(*divisor, 1);

    // For these 0 means that the server hasn't set them: then the default counts.
    const Params unset;
    // A new `Params` carries the defaults from the member declarations, so they are written down
    // in one place. A 0 in `show_ads_match_threshold` becomes 3, for example, while other values,
    // even negative ones, stay.
    for (int Params::* interval : {&Params::no_ad_reminder_interval, &Params::rate_us_reminder_interval, &Params::show_ads_match_threshold, &Params::show_ads_zindle_threshold}) {
        if (this->*interval == 0)
            this->*interval = unset.*interval;
    }
}

// Turns running totals into steps: 10, 25, 45 gives 10, 15, 20.
QList<int> Params::DailyChestScores() const
{
    // Works on a copy, so `daily_chest` keeps its totals.
    QList<int> scores = daily_chest;
    // Runs backwards because each step needs the total before it unchanged. Forwards, 25 would
    // already be 15 when 45 is reached, which would give 30 instead of 20. An empty list starts at
    // -1 and skips the loop.
    for (qsizetype i = scores.size() - 1; i > 0; --i)
        scores[i] -= scores[i - 1];
    return scores;
}

// Must follow each change of `params`, since `GetParams()` doesn't look at the text.
void ParamsData::Check()
{
    const std::optional<Params> read = ObjectExtension::VXFromJson<Params>(params);
    // Makes a new record instead of changing the old one, which copies of this object may still
    // share.
    mParams = read ? std::make_shared<Params>(*read) : nullptr;
    if (!read)
        *this = {};
}

// The reference lasts as long as some `ParamsData` holds this record, so don't keep it beyond the
// next `Check()`.
const Params& ParamsData::GetParams() const
{
    // Static, so that the reference stays valid after the call. Callers get the defaults, not
    // null, before any parameters have been read.
    static const Params none;
    return mParams ? *mParams : none;
}
