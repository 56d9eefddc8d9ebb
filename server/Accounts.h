#pragma once
#include "Store.h"

class GameServer;

namespace server {
struct Account
{
    std::string uid, token;
    Json profile; // as its player gets it
    Json habits;  // of a bot, and nobody else's
    bool IsBot() const { return !habits.is_null(); }

    Json Credentials() const { return {{"uid", uid}, {"name", profile["nickname"]}, {"token", token}}; }
};

void to_json(Json& data, const Account& account);
void from_json(const Json& data, Account& account);

// Everybody in town. What `Find…` and `Create` hand out may be changed until the message's function returns, and is stored then.
class Accounts
{
public:
    explicit Accounts(GameServer& server);

    static std::string NewId(), NewToken();
    static std::string NewKey(); // for people to read out and type: no letter or figure looks like another
    static Json NewProfile(const std::string& uid, const std::string& name, const std::string& country, int avatar);

    // Credentials for a device that wants to register; they sign nobody in.
    Json Prepare();
    bool IsPrepared(const std::string& uid, const std::string& token) const;

    Account& Create(const std::string& uid, const std::string& name, const std::string& country, int avatar, const Json& habits = nullptr);
    void Remove(const std::string& uid);
    const std::map<std::string, Account>& All() const { return mAccounts.All(); }
    Account* Find(const std::string& uid);
    Account* FindByDevice(const std::string& device);
    Account* FindBySocial(const std::string& platform, const std::string& id);
    Account* FindByShareId(const std::string& id);
    // The account that the device gets back when it has lost its credentials.
    void SetDevice(const std::string& device, const std::string& uid);

    // Brings in what time has brought: energy, and the counters of a new day.
    void Refresh(Account& account);

private:
    Account* FindBy(const std::function<bool(const Json& profile)>& isMeant);

    GameServer& mServer;
    Table<Account> mAccounts;
    Table<std::string> mDevices;
    std::map<std::string, std::string> mPrepared;
};
}
