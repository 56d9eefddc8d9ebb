#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include <QFile>
#include <QRandomGenerator>
#include <QSaveFile>
#include <QTimer>

namespace server {
namespace {
std::string RandomText(int length, const char* letters)
{
    std::string text;
    while (int(text.size()) < length)
        text += letters[QRandomGenerator::system()->bounded(quint32(strlen(letters)))];
    return text;
}

}

Json Account::Friend() const
{
    Json view;
    for (const char* key : {"uid", "customization", "nickname", "level", "coin", "share_id", "total_won", "trophy"})
        view[key] = profile[key];
    return view;
}

Accounts::Accounts(GameServer& server, const QString& file) : mServer(server), mFile(file)
{
    if (!file.isEmpty())
        Read();
}

Accounts::~Accounts()
{
    if (mIsChanged)
        Write();
}

std::string Accounts::NewToken()
{
    return RandomText(16, "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789");
}

Json Accounts::NewProfile(const std::string& uid, const std::string& name, const std::string& country, int avatar)
{
    return {
        {"uid", uid}, {"nickname", name}, {"share_id", "#" + RandomText(6, "ABCDEFGHJKLMNPQRSTUVWXYZ23456789")},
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
        {"watch_earn", {{"available", true}, {"available_at", 0}, {"used_count", 0}}}, {"one_time_products", Json::array()}};
}
Json Accounts::Prepare()
{
    const std::string uid = RandomText(12, "0123456789abcdef");
    return {{"uid", uid}, {"token", mPrepared[uid] = NewToken()}};
}

bool Accounts::IsPrepared(const std::string& uid, const std::string& token) const
{
    const auto prepared = mPrepared.find(uid);
    return prepared != mPrepared.end() && prepared->second == token;
}

Account& Accounts::Create(const std::string& uid, const std::string& name, const std::string& country, int avatar)
{
    mPrepared.erase(uid);
    Account& account = mAccounts[uid] = {uid, NewToken(), NewProfile(uid, name, country, avatar)};
    account.profile["energy"] = mServer.catalogues->Param("energy_capacity");
    account.profile["last_energy_at"] = mServer.Now();
    Save();
    return account;
}

void Accounts::Remove(const std::string& uid)
{
    std::erase_if(mDevices, [&](const auto& device) { return device.second == uid; });
    mAccounts.erase(uid);
    Save();
}

Account* Accounts::Find(const std::string& uid)
{
    const auto account = mAccounts.find(uid);
    return account != mAccounts.end() ? &account->second : nullptr;
}

Account* Accounts::FindByDevice(const std::string& device)
{
    const auto found = mDevices.find(device);
    return found != mDevices.end() ? Find(found->second) : nullptr;
}

Account* Accounts::FindBySocial(const std::string& platform, const std::string& id)
{
    for (auto& [uid, account] : mAccounts)
        for (const Json& login : account.profile["social_logins"])
            if (Text(login, "platform") == platform && Text(login, "pid") == id)
                return &account;
    return nullptr;
}

Account* Accounts::FindByShareId(const std::string& id)
{
    for (auto& [uid, account] : mAccounts)
        if (account.profile["share_id"] == id)
            return &account;
    return nullptr;
}

void Accounts::SetDevice(const std::string& device, const std::string& uid)
{
    if (device.empty() || mDevices[device] == uid)
        return;
    mDevices[device] = uid;
    Save();
}

void Accounts::Refresh(Account& account)
{
    Json& profile = account.profile;
    const Json params = mServer.catalogues->Params();
    const double now = mServer.Now();

    const double step = std::max(1, Number(params, "energy_renew_min")) * 60;
    const double last = profile["last_energy_at"];
    const int steps = int((now - last) / step);
    const int capacity = Number(params, "energy_capacity");
    if (steps > 0 && profile["energy"] < capacity) {
        profile["energy"] = int(std::min<double>(capacity, Number(profile, "energy") + double(steps) * Number(params, "energy_renew_amount")));
        profile["last_energy_at"] = last + steps * step;
        Save();
    }

    const int day = int(now / 86400);
    if (Number(profile, "day") == day)
        return;
    profile["day"] = day;
    for (const char* counter : {"spin_rewarded_count", "video_energy_reward_count", "video_ticket_reward_count"})
        profile[counter] = 0;
    profile["daily_bonus"]["can_claim"] = true;
    profile["chest"] = {{"claims", 0}, {"total_score", 0}, {"rewards", Json::array()}};
    Save();
}

void Accounts::Save()
{
    if (!std::exchange(mIsChanged, true))
        QTimer::singleShot(0, this, [this] { Write(); mIsChanged = false; });
}

void Accounts::Read()
{
    QFile file(mFile);
    if (!file.open(QIODevice::ReadOnly))
        return;
    const Json state = Json::parse(file.readAll().toStdString(), nullptr, false);
    try {
        for (const Json& stored : state.at("accounts")) {
            // What profiles have gained since the file was written starts like a new player's.
            Json profile = NewProfile(stored.at("uid"), "", "", 0);
            profile.update(stored.at("profile"), true);
            mAccounts[stored.at("uid")] = {stored.at("uid"), stored.at("token"), profile};
        }
        mDevices = state.at("devices").get<decltype(mDevices)>();
    } catch (const Json::exception& error) {
        // Kept aside, since the next change writes the file anew.
        qWarning("%s is damaged (%s); it is kept as %s.damaged", qPrintable(mFile), error.what(), qPrintable(mFile));
        QFile::remove(mFile + ".damaged");
        file.rename(mFile + ".damaged");
        mAccounts.clear();
        mDevices.clear();
    }
}

void Accounts::Write() const
{
    if (mFile.isEmpty())
        return;
    Json state{{"accounts", Json::array()}, {"devices", mDevices}};
    for (const auto& [uid, account] : mAccounts)
        state["accounts"].push_back({{"uid", uid}, {"token", account.token}, {"profile", account.profile}});
    QSaveFile file(mFile);
    const QByteArray text = QByteArray::fromStdString(state.dump(1, ' ', false, Json::error_handler_t::replace));
    if (!file.open(QIODevice::WriteOnly) || !file.setPermissions(QFile::ReadOwner | QFile::WriteOwner)
        || file.write(text) != text.size() || !file.commit())
        qWarning("Cannot write %s: %s", qPrintable(mFile), qPrintable(file.errorString()));
}
}
