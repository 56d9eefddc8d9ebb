#pragma once
#include "Messages.h"
#include "Store.h"

namespace server {
struct Plan
{
    double at = 0;
    std::string deadline;
    Json about;
};
void to_json(Json& data, const Plan& plan);
void from_json(const Json& data, Plan& plan);

// The town's time, and what will happen in it. The lever `clock_shift` moves both; what fell due while the server was off, or in a
// time that the lever has skipped, happens afterwards in its order, and `Now` tells its own time to it.
class Clock : public QObject
{
public:
    explicit Clock(GameServer& server);

    double Now() const; // UTC, seconds since 1970
    // `deadline` is one of the `Deadlines`. A second plan for the same, about the same, takes the place of the first.
    void PlanAt(double time, const std::string& deadline, const Json& about = nullptr);
    void Cancel(const std::string& deadline, const Json& about = nullptr);
    std::vector<Json> Planned(const std::string& deadline) const; // what each is about
    double Behind() const; // how far what happens just now lies in the past
    // Lets happen what is due. Every message of a player does it first, so that nobody meets yesterday's state.
    void CatchUp();

    inline static double sOffset = 0; // of tests, which begin at the same time whatever the machine's clock tells

private:
    double Latest() const;
    void WaitForNext();

    GameServer& mServer;
    Table<Plan> mPlans;
    Table<double> mShift;
    std::set<std::pair<double, std::string>> mOrder;
    double mPast = 0; // the time of what happens just now
    QTimer mNext;
};
}
