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

// The town's time, which the lever `clock_shift` can move, and what is planned to happen in it. Plans whose time came while the server
// was off, or was skipped by the lever, happen afterwards in their order. During each of them `Now` returns the planned time.
class Clock : public QObject
{
public:
    explicit Clock(GameServer& server);

    double Now() const; // UTC, seconds since 1970
    // Calls the function of this name in `Deadlines` when the time has come. Replaces a plan with the same `deadline` and `about`.
    void PlanAt(double time, const std::string& deadline, const Json& about = nullptr);
    void Cancel(const std::string& deadline, const Json& about = nullptr);
    std::vector<Json> Planned(const std::string& deadline) const; // the `about` of each plan
    double Behind() const; // by how many seconds the plan that happens now is late; 0 when none does
    // Lets all plans happen whose time has come. Called before each message is handled, so that no player meets an outdated state.
    void CatchUp();

    inline static double sOffset = 0; // set by tests: they begin at a fixed date, whatever the machine's clock says

private:
    double Latest() const;
    void WaitForNext();

    GameServer& mServer;
    Table<Plan> mPlans;
    Table<double> mShift;
    std::set<std::pair<double, std::string>> mOrder;
    double mPast = 0; // the planned time of the plan that happens now; 0 when none does
    QTimer mNext;
};
}
