#include "app/App.h"
#include "protocol/MatchMessages.h"
#include "protocol/VersusMatchData.h"

// What a match leaves in the player's record.

namespace {
constexpr int GOOD_TROPHY_GAIN = 3;     // LastGameWon() is true for more than this

CategoryStat& GetCategoryStat(User& user, int category)
{
    for (CategoryStat& stat : user.categoryStats) {
        if (stat.category_id == category)
            return stat;
    }
    CategoryStat stat;
    stat.category_id = category;
    user.categoryStats.append(stat);
    return user.categoryStats.last();
}

// `player.score` lacks the last question, whose answers are in `summary`.
int GetFinalScore(const Player& player, const QList<PlayerAnswer>& summary)
{
    int score = player.score;
    for (const PlayerAnswer& answer : summary) {
        const bool isShared = answer.joker_data && answer.joker_data->score != 0 && answer.joker_data->jokers.contains(player.uid);
        if (answer.uid == player.uid || isShared)
            score += answer.score;
    }
    return score;
}

void CountStreak(bool hasWon, int& streak, int& best)
{
    streak = hasWon ? streak + 1 : 0;
    best = qMax(best, streak);
}
}

void AppMatches::OnGameOver(const GameEndResponse& reply)
{
    if (mMatchData)
        mMatchData->state = AppState::ENDED;
    mMatchHistoryData.clear();              // the stored list lacks this match
    User& me = AppPlayer::Instance()->GetMyUser();
    me.currentMatchId.clear();
    // Of several players with the same gain the first one has won.
    const auto winner = std::max_element(reply.players.begin(), reply.players.end(),
        [](const DeltaTrophyData& a, const DeltaTrophyData& b) { return a.delta_trophy < b.delta_trophy; });
    // Only a friendly match brings nobody trophies. `mMatchData` may be missing if the match ends while the player comes back to it.
    const bool isRanked = winner != reply.players.end() && winner->delta_trophy > 0;
    if (isRanked)
        CountResult(winner->uid == me.uid);
    if (const Player* player = mMatchData && isRanked ? mMatchData->GetMyPlayer() : nullptr)
        me.daily_chest.total_score += qMax(0, GetFinalScore(*player, reply.summary));       // this score opens the next chest
    for (const DeltaTrophyData& result : reply.players) {
        if (result.uid == me.uid)
            AddGains(result);
    }
    AppPlayer::Instance()->TellMyUser();
    App::Instance()->ReadProfileAgain();        // for the level and the favorite categories, which the message leaves out
}

void AppMatches::CountResult(bool hasWon)
{
    User& me = AppPlayer::Instance()->GetMyUser();
    CategoryStat& stat = GetCategoryStat(me, GetLastSelectedCategoryType());
    me.totalWonCount += hasWon;
    CountStreak(hasWon, me.winStreak, me.bestWinStreak);
    stat.total_won += hasWon;
    CountStreak(hasWon, stat.win_streak, stat.best_win_streak);
}

void AppMatches::AddGains(const DeltaTrophyData& gains)
{
    mLastGameWon = gains.delta_trophy > GOOD_TROPHY_GAIN;
    AddGains(gains.delta_trophy, gains.delta_coin);
    CategoryStat& stat = GetCategoryStat(AppPlayer::Instance()->GetMyUser(), GetLastSelectedCategoryType());
    stat.trophy = qMax(0, stat.trophy + gains.delta_trophy);
    stat.best_trophy = qMax(stat.best_trophy, stat.trophy);
}

void AppMatches::AddGains(int trophies, int coins)
{
    User& me = AppPlayer::Instance()->GetMyUser();
    me.trophyCount = qMax(0, me.trophyCount + trophies);
    const int best = me.bestTrophyCount;
    me.bestTrophyCount = qMax(best, me.trophyCount);
    me.coinCount += coins;
    mDeltaCurrencyData.deltaTrophy += trophies;
    mDeltaCurrencyData.deltaBestTrophy += me.bestTrophyCount - best;
    mDeltaCurrencyData.deltaCoin += coins;
}

void AppMatches::BookDuel(const VersusGameEndSummary& summary)
{
    mLastGameWon = summary.GetMyDeltaTrophy() > 0;
    AddGains(summary.GetMyDeltaTrophy(), summary.GetMyDeltaCoin());
    SortMyLeagueData(summary.GetMyDeltaTrophy());
    AppPlayer::Instance()->TellMyUser();
    App::Instance()->ReadProfileAgain();        // for the level and the favorite categories, as in OnGameOver
}
