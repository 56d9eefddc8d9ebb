/*
 * Keeps accounts and the account last used on each device in two stored tables. Prepare() hands
 * out credentials that live only in memory; Create() makes the account with a token of its own,
 * and Remove() clears the uid from all three places. Lookups go by uid, by device or by a scan
 * over the profiles. Refresh() works out time-dependent values from stored times, so it has to run
 * before they are read.
 */
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include <QDateTime>
#include <QRandomGenerator>

namespace server {
namespace {
// bounded() excludes its upper end, so with 16 letters the index runs from 0 to 15 and doesn't
// reach the terminating zero.
std::string RandomText(int length, const char* letters)
{
    std::string text;
    while (int(text.size()) < length)
        text += letters[QRandomGenerator::system()->bounded(quint32(strlen(letters)))];
    return text;
}
}

void to_json(Json& data, const Account& account)
{
    data = {{"uid", account.uid}, {"token", account.token}, {"profile", account.profile}, {"habits", account.habits}};
}

void from_json(const Json& data, Account& account)
{
    // Keys that profiles didn't have yet when this one was stored get the values of a new player. A token that was damaged in the town's
    // file gets a new value, too: an empty one would let everybody in.
    account = {Text(data, "uid"), data.value("token", Accounts::NewToken()), Accounts::NewProfile(Text(data, "uid"), "", "", 0), data.value("habits", Json())};
    // With true, nested objects are merged as well: a stored `customization` without `emote_pack`
    // keeps the default 1 instead of replacing the whole object. Arrays are replaced whole.
    account.profile.update(data.value("profile", Json::object()), true);
}

Accounts::Accounts(GameServer& server) : mServer(server), mAccounts(*server.store, "accounts"), mDevices(*server.store, "devices")
{
    // The town's file holds each uid three times. If one of them was damaged, the other two are right.
    const auto all = mAccounts.All();
    // Loops over a copy, because Remove() and Add() change the table meanwhile.
    for (const auto& [id, account] : all) {
        const Json& shown = account.profile["uid"];
        if (id == account.uid && id == shown)
            continue;
        Account mended = account;
        // Two against one: if the account and its profile agree, their uid wins over the key;
        // otherwise the key is right. Key a1 with b2 and b2 gives b2; key a1 with b2 and a1 gives
        // a1.
        mended.uid = shown == account.uid ? account.uid : id;
        mended.profile["uid"] = mended.uid;
        // Has to come before Add(): where the key was right, both use the same key, and the mended
        // account would be deleted again.
        mAccounts.Remove(id);
        mAccounts.Add(mended.uid, mended);
    }
}

std::string Accounts::NewId()
{
    return RandomText(12, "0123456789abcdef");
}

std::string Accounts::NewToken()
{
    return RandomText(16, "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789");
}

std::string Accounts::NewKey()
{
    return RandomText(6, "ABCDEFGHJKMNPQRSTUVWXYZ23456789");
}

// Energy and its time start at 0 here, since a static method has no catalogue to ask for the
// capacity. Create() fills in both.
Json Accounts::NewProfile(const std::string& uid, const std::string& name, const std::string& country, int avatar)
{
    return {
        {"uid", uid}, {"nickname", name}, {"share_id", "#" + NewKey()},
        {"match_id", ""}, {"lobby_id", ""}, {"trophy", 0}, {"best_trophy", 0}, {"trophy_road_id", 0},
        {"level", {{"level", 1}, {"xp", 0}, {"xp_comp", 0}, {"xp_next", 100}}},
        {"gem", 50}, {"coin", 500}, {"ticket", 3}, {"energy", 0}, {"league", 1},
        {"total_won", 0}, {"total_match", 0}, {"win_streak", 0}, {"best_win_streak", 0}, {"friends_version", 1}, {"total_vs", 0},
        {"campaigns", Json::array()}, {"daily_bonus", {{"can_claim", true}, {"streak", 0}, {"claimed_at", 0}}},
        {"social_logins", Json::array()}, {"category_trophies", Json::array()},
        {"customization", {{"emote_pack", 1}, {"reactions", {1, 2, 3}}, {"cover_image", 1}, {"avatar_id", avatar},
                           {"profile_img_type", 1}, {"profile_upload_state", "not_available"}}},
        {"blockeds", Json::array()}, {"inventory", Json::array()}, {"spin_rewarded_count", 0}, {"no_ads_ends_at", 0},
        {"share_reward_claim_cnt", 0}, {"last_energy_at", 0}, {"video_ticket_reward_avl_at", 0}, {"video_ticket_reward_count", 0},
        {"video_energy_reward_count", 0}, {"country", country}, {"country_changed", false},
        {"free_usage", {{"undo_used", false}, {"extra_life_used", false}, {"joker_used", false}}},
        {"favorite_categories", Json::array()}, {"chest", {{"claims", 0}, {"total_score", 0}, {"rewards", Json::array()}}},
        {"watch_earn", {{"available", true}, {"available_at", 0}, {"used_count", 0}}}, {"one_time_products", Json::array()},
        {"offers_taken", Json::object()}};
}

// The assignment yields the token just stored, so the reply and mPrepared hold the same one. It
// isn't written to the store, so a restart forgets it.
Json Accounts::Prepare()
{
    const std::string uid = NewId();
    return {{"uid", uid}, {"token", mPrepared[uid] = NewToken()}};
}

bool Accounts::IsPrepared(const std::string& uid, const std::string& token) const
{
    const auto prepared = mPrepared.find(uid);
    return prepared != mPrepared.end() && prepared->second == token;
}

Account& Accounts::Create(const std::string& uid, const std::string& name, const std::string& country, int avatar, const Json& habits)
{
    Account& account = mAccounts.Add(uid, {uid, NewToken(), NewProfile(uid, name, country, avatar), habits});
    account.profile["energy"] = mServer.catalogues->Param("energy_capacity");
    account.profile["last_energy_at"] = mServer.Now();
    // Called last, so that listeners get the account with its energy already filled in.
    Events::CallAll("registered", mServer, account);
    return account;
}

void Accounts::Remove(const std::string& uid)
{
    Account* account = mAccounts.Find(uid);
    if (!account)
        return;
    // Listeners run while the account and its devices still exist, so they can read what is about
    // to go.
    Events::CallAll("deleted", mServer, *account);
    // A copy, as the loop removes entries from the table.
    const auto devices = mDevices.All();
    for (const auto& [device, owner] : devices)
        if (owner == uid)
            mDevices.Remove(device);
    mPrepared.erase(uid);
    // Stays last: `uid` may refer to the string inside the account itself, as it does when
    // DeleteAccount() calls this.
    mAccounts.Remove(uid);
}

Account* Accounts::Find(const std::string& uid)
{
    return mAccounts.Find(uid);
}

// Goes through the accounts in the order of their uids and returns the first match, or null. The
// entries of All() are const, so Find() fetches the one that may be changed.
Account* Accounts::FindBy(const std::function<bool(const Json& profile)>& isMeant)
{
    for (const auto& [uid, account] : mAccounts.All())
        if (isMeant(account.profile))
            return mAccounts.Find(uid);
    return nullptr;
}

// Gives null for an unknown device and also when the noted account no longer exists.
Account* Accounts::FindByDevice(const std::string& device)
{
    const auto found = mDevices.All().find(device);
    return found != mDevices.All().end() ? Find(found->second) : nullptr;
}

Account* Accounts::FindBySocial(const std::string& platform, const std::string& id)
{
    return FindBy([&](const Json& profile) {
        const Json& logins = profile["social_logins"];
        return std::any_of(logins.begin(), logins.end(), [&](const Json& login) { return Text(login, "platform") == platform && Text(login, "pid") == id; });
    });
}

Account* Accounts::FindByShareId(const std::string& id)
{
    return FindBy([&](const Json& profile) { return profile["share_id"] == id; });
}

void Accounts::SetDevice(const std::string& device, const std::string& uid)
{
    // Without this check, all clients that send no device id would share one entry.
    if (!device.empty())
        mDevices.Add(device, uid);
}

void Accounts::Refresh(Account& account)
{
    Json& profile = account.profile;
    const Json params = mServer.catalogues->Params();
    const double now = mServer.Now();

    // The length of one step in seconds. At least one minute, so that a 0 in the catalogue doesn't
    // lead to a division by zero.
    const double step = std::max(1, Number(params, "energy_renew_min")) * 60;
    // If the machine's clock was ahead, "last_energy_at" can lie in the future: then the wait for energy begins now.
    const double last = std::min(profile["last_energy_at"].get<double>(), now);
    profile["last_energy_at"] = last;
    const int steps = int((now - last) / step);
    const int capacity = Number(params, "energy_capacity");
    if (steps > 0 && profile["energy"] < capacity) {
        // Calculated in double, so a long absence can't overflow an int before the capacity cuts
        // it. With 3 energy, 4 steps of 2 each and a capacity of 10, the sum 11 becomes 10.
        profile["energy"] = int(std::min<double>(capacity, Number(profile, "energy") + double(steps) * Number(params, "energy_renew_amount")));
        // Moves on by whole steps only, so the rest of the wait still counts: with steps of 600
        // seconds and 1500 gone, 2 steps are paid and 300 seconds remain.
        profile["last_energy_at"] = last + steps * step;
    }

    // Counts whole UTC days since the epoch: second 86399 is still day 0, second 86400 is day 1.
    const int day = int(now / 86400);
    if (Json& videos = profile["watch_earn"]; videos["available"] == false) {
        // Cuts the wait to one period from now at most, so a time stored while the clock was ahead
        // doesn't lock the videos for longer.
        videos["available_at"] = std::min(videos["available_at"].get<double>(), now + params.value("watch_earn_period", 0.0));
        if (now >= videos["available_at"])
            videos = {{"available", true}, {"available_at", 0}, {"used_count", 0}};
    }
    // For chests and spins a new day begins at midnight of local time, for other counters at midnight UTC, as the client's countdowns show.
    const int chestDay = int(QDateTime::fromSecsSinceEpoch(qint64(now)).date().toJulianDay());
    // Compares for a difference, not for a later day, so a clock that was set back also starts a
    // new day.
    if (Number(profile, "chest_day") != chestDay) {
        profile["chest_day"] = chestDay;
        profile["chest"] = {{"claims", 0}, {"total_score", 0}, {"rewards", Json::array()}};
        profile["daily_bonus"]["can_claim"] = true;
        profile["spin_rewarded_count"] = 0;
    }
    if (Number(profile, "day") == day)
        return;
    profile["day"] = day;
    for (const char* counter : {"video_energy_reward_count", "video_ticket_reward_count", "multiplied_count"})
        profile[counter] = 0;
    profile["video_ticket_reward_avl_at"] = 0;
    if (Json& videos = profile["watch_earn"]; videos["available"] == true) // looked up only now: adding keys moves the others
        videos["used_count"] = 0; // once all are watched, `available_at` counts, not the new day
}
}
