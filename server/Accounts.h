#pragma once
#include "Json.h"
#include <QObject>
#include <map>

class GameServer;

namespace server {
struct Account
{
    std::string uid, token;
    Json profile; // as its player gets it

    // What other players see of this one.
    Json Friend() const;
    Json Credentials() const { return {{"uid", uid}, {"name", profile["nickname"]}, {"token", token}}; }
};

class Accounts : public QObject
{
public:
    Accounts(GameServer& server, const QString& file);
    ~Accounts() override;

    static std::string NewToken();
    static Json NewProfile(const std::string& uid, const std::string& name, const std::string& country, int avatar);

    // Credentials for a device that wants to register; they sign nobody in.
    Json Prepare();
    bool IsPrepared(const std::string& uid, const std::string& token) const;

    Account& Create(const std::string& uid, const std::string& name, const std::string& country, int avatar);
    void Remove(const std::string& uid);
    Account* Find(const std::string& uid);
    Account* FindByDevice(const std::string& device);
    Account* FindBySocial(const std::string& platform, const std::string& id);
    Account* FindByShareId(const std::string& id);
    // The account that the device gets back when it has lost its credentials.
    void SetDevice(const std::string& device, const std::string& uid);

    // Brings in what time has brought: energy, and the counters of a new day.
    void Refresh(Account& account);
    // To be called after every change; writes once, at the end of the event's handling.
    void Save();

private:
    void Read();
    void Write() const;

    GameServer& mServer;
    QString mFile;
    bool mIsChanged = false;
    std::map<std::string, Account> mAccounts;
    std::map<std::string, std::string> mDevices, mPrepared;
};
}
