#pragma once

// How far today's score has come on its way through the chests.
struct DailyChestProgress
{
    static constexpr int FEWEST_STEPS = 2;      // with fewer there is nothing to climb, and the chests are not offered
    static DailyChestProgress Get();            // of the signed-in player

    int claims = 0, steps = 0;
    int score = 0;              // within the current step
    int next = 0;               // what this step needs

    bool IsOffered() const { return steps >= FEWEST_STEPS; }
    bool IsOver() const { return claims == steps; }         // all of today's are open
    bool IsClaimable() const { return !IsOver() && score >= next; }
    bool operator==(const DailyChestProgress&) const = default;
};
