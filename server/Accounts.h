#pragma once
#include "Store.h"

class GameServer;

namespace server {
struct Account
{
    std::string uid, token;
    Json profile; // as the message "profile" carries it to the player himself
    Json habits;  // {skill, eagerness} of a bot; null for a player
    bool IsBot() const { return !habits.is_null(); }
    double Skill() const { return habits.value("skill", 0.0); } // of a bot

    Json Credentials() const { return {{"uid", uid}, {"name", profile["nickname"]}, {"token", token}}; }
};

void to_json(Json& data, const Account& account);
void from_json(const Json& data, Account& account);

// All accounts, players' and bots'. What `Find…` and `Create` return may be changed until the function that handles the message returns,
// and is stored then.
class Accounts
{
public:
    explicit Accounts(GameServer& server);

    static std::string NewId(), NewToken();
    static std::string NewKey(); // for people to read out and type: no letter or figure looks like another
    static Json NewProfile(const std::string& uid, const std::string& name, const std::string& country, int avatar);

    // New credentials for a device that wants to register. They belong to no account yet, so they sign nobody in.
    Json Prepare();
    bool IsPrepared(const std::string& uid, const std::string& token) const;

    Account& Create(const std::string& uid, const std::string& name, const std::string& country, int avatar, const Json& habits = nullptr);
    void Remove(const std::string& uid);
    const std::map<std::string, Account>& All() const { return mAccounts.All(); }
    Account* Find(const std::string& uid);
    Account* FindByDevice(const std::string& device);
    Account* FindBySocial(const std::string& platform, const std::string& id);
    Account* FindByShareId(const std::string& id);
    // Notes the account last used on a device. The device gets it back when it has lost its credentials.
    void SetDevice(const std::string& device, const std::string& uid);

    // Adds the energy that has grown since the last call, and resets the daily counters on a new day.
    void Refresh(Account& account);

private:
    Account* FindBy(const std::function<bool(const Json& profile)>& isMeant);

    GameServer& mServer;
    Table<Account> mAccounts;
    Table<std::string> mDevices;
    std::map<std::string, std::string> mPrepared;
};
}
