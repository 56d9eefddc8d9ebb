/*
 * Gives the town's time and lets stored plans happen when it is reached. `mPlans` holds the plans
 * by id, and `mOrder` sorts the same ids by time, so both must change together. `CatchUp` takes
 * the due plans one by one, then starts the timer that calls it again.
 */
#include "Clock.h"
#include "GameServer.h"
#include <QDateTime>

namespace server {
void to_json(Json& data, const Plan& plan)
{
    data = {{"at", plan.at}, {"deadline", plan.deadline}, {"about", plan.about}};
}

void from_json(const Json& data, Plan& plan)
{
    plan = {data.value("at", 0.0), Text(data, "deadline"), data.value("about", Json())};
}

Clock::Clock(GameServer& server) : mServer(server), mPlans(*server.store, "plans"), mShift(*server.store, "clock")
{
    for (const auto& [id, plan] : mPlans.All())
        mOrder.emplace(plan.at, id);
    if (const double* shift = mShift.Find("shift"))
        server.levers.clockShift = *shift;
    // The timer isn't started here, but by the first `PlanAt` or `CatchUp`.
    mNext.setSingleShot(true);
    connect(&mNext, &QTimer::timeout, this, &Clock::CatchUp);
}

double Clock::Latest() const
{
    return QDateTime::currentMSecsSinceEpoch() / 1000.0 + sOffset + mServer.levers.clockShift;
}

double Clock::Now() const
{
    return mPast > 0 ? mPast : Latest();
}

double Clock::Behind() const
{
    return Latest() - Now();
}

std::vector<Json> Clock::Planned(const std::string& deadline) const
{
    std::vector<Json> about;
    for (const auto& [id, plan] : mPlans.All())
        if (plan.deadline == deadline)
            about.push_back(plan.about);
    return about;
}

void Clock::PlanAt(double time, const std::string& deadline, const Json& about)
{
    // Otherwise the former time would stay in `mOrder` and lead to the new plan.
    Cancel(deadline, about);
    const std::string id = deadline + about.dump();
    mPlans.Add(id, {time, deadline, about});
    mOrder.emplace(time, id);
    WaitForNext();
}

void Clock::Cancel(const std::string& deadline, const Json& about)
{
    const std::string id = deadline + about.dump();
    if (const Plan* plan = mPlans.Find(id)) {
        mOrder.erase({plan->at, id});
        mPlans.Remove(id);
    }
}

void Clock::CatchUp()
{
    if (const double shift = mServer.levers.clockShift; !mShift.All().contains("shift") || mShift.All().at("shift") != shift)
        mShift.Add("shift", shift);
    while (!mOrder.empty() && mOrder.begin()->first <= Now()) {
        const std::string id = mOrder.begin()->second;
        const Plan plan = mPlans.All().at(id);
        // Removed before it happens, so that its function can plan the same again and a failing
        // plan isn't repeated.
        mOrder.erase(mOrder.begin());
        mPlans.Remove(id); // not by Cancel(): where the town's file is damaged, the plan no longer tells its id
        // A plan for 12:00 that renews itself for `Now` plus an hour, met at 14:30, thus happens
        // for 12:00, 13:00 and 14:00 and then waits for 15:00.
        mPast = plan.at;
        if (const auto* happen = Deadlines::Find(plan.deadline))
            LetHappen(plan.deadline, [&] { (*happen)(mServer, plan.about); });
        mPast = 0;
    }
    WaitForNext();
}

void LetHappen(const std::string& name, const std::function<void()>& happen)
{
    try {
        happen();
    } catch (const Refusal&) {
        // A refusal is no fault: the plan came too late, or another player was faster.
    } catch (const std::exception& error) {
        qWarning("%s: %s", name.c_str(), error.what());
    }
}

void Clock::WaitForNext()
{
    // At most a second: the lever can move the clock at any time.
    const double wait = mOrder.empty() ? 1 : std::clamp(mOrder.begin()->first - Now(), 0.0, 1.0);
    // The extra millisecond makes up for the cut fraction: 0.2504 seconds become 251 ms, while 250
    // would be too early.
    mNext.start(int(wait * 1000) + 1);
}
}
