#pragma once
#include "app/AppPart.h"
#include "protocol/ClientState.h"
#include "protocol/DeltaCurrencyData.h"
#include "protocol/LeaderboardData.h"
#include "protocol/LobbyData.h"
#include "protocol/MatchData.h"
#include "protocol/MatchHistory.h"
#include "protocol/QodMessages.h"
#include "protocol/User.h"

// The real-time match that is running, the lobby that is open, and what matches leave behind: gains, history, rankings.
class AppMatches : public virtual ClientState, public AppPart<AppMatches>
{
public:
    // The game scene shares the running match and keeps it even after SetMatchData({}).
    const std::shared_ptr<MatchData>& GetMatchData() const { return mMatchData; }
    void SetMatchData(const std::shared_ptr<MatchData>& data);
    const GameStateData* GetGameStateData() const { return mGameStateData ? &*mGameStateData : nullptr; }
    void SetGameStateData(const std::optional<GameStateData>& data);
    int GetPlayerCount() const { return mPlayerCount > 1 ? mPlayerCount : 5; }
    void SetPlayerCount(int count) { mPlayerCount = count; }
    int GetLastSelectedCategoryType();
    void SetCategoryType(int categoryId);
    bool IsReconnectingToGame() const { return mIsReconnectingToGame; }
    void SetIsReconnecting(bool isReconnecting) { mIsReconnectingToGame = isReconnecting; }
    bool IsMatchOld() const { return mIsMatchOld; }         // a phase has begun since the match was read: the scene has to read it again
    bool hideInstantBoosters = false;

    LobbyData* GetLobbyData() { return mLobbyData ? &*mLobbyData : nullptr; }
    const LobbyData* GetLobbyData() const override { return mLobbyData ? &*mLobbyData : nullptr; }
    void SetLobbyData(const std::optional<LobbyData>& data);
    std::optional<User> LobbyInvitedFriend;                 // the friend to invite as soon as the lobby is open
    FriendlyBetType GetFriendlyBetType() const { return mLastFriendlyBetType; }
    void SetFriendlyBetType(FriendlyBetType type) { mLastFriendlyBetType = type; }

    void BookDuel(const struct VersusGameEndSummary& summary);
    bool LastGameWon() const { return mLastGameWon; }
    int GetTotalMatchCountAtSession() const { return totalMatchCountAtSession; }
    void CountMatch();
    int GetDeltaScore() const { return mDeltaScore; }
    void AddToDeltaScore(int score) { mDeltaScore += score; }
    void ResetDeltaScore() { mDeltaScore = 0; }
    // Balance changes of a match, which the main scene plays later.
    DeltaCurrencyData& GetDeltaCurrencyData() { return mDeltaCurrencyData; }
    void SetDeltaCurrencyData(const DeltaCurrencyData& data) { mDeltaCurrencyData = data; }
    void ResetDeltaCurrencyData();

    const QList<MatchHistory>& GetClassicMatchHistoryData() const { return mMatchHistoryData; }
    void SetMatchHistoryData(QList<MatchHistory> history);  // kept newest first
    const std::optional<LeaderboardData>& GetLeaderboardData() const { return mLeaderboardData; }
    void SetLeaderboardData(LeaderboardData data);
    void SortMyLeagueData(int deltaTrophy);                 // call it after a match
    int TakeLeaguePlace();                                  // the player's league place before the matches just played; INT_MAX without one. Forgets it
    void ShowMyLookInLeaderboard();
    QodData& GetQodData() { return mQodData; }
    void SetQodData(const QodData& data) { mQodData = data; }

protected:
    int totalMatchCountAtSession = 0;

private:
    friend class App;
    friend class AppReplies;
    void OnMatchCreated(const struct MatchCreatedResponse& reply);
    void OnPhase(const GameStateData& phase);
    void OnGameOver(const struct GameEndResponse& reply);       // AppMatchesResult.cpp
    void CountResult(bool hasWon);
    void AddGains(const DeltaTrophyData& gains);
    void AddGains(int trophies, int coins);

    // ---- In the lobby that is open (AppMatchesLobby.cpp)
    void OnUserJoinedLobby(const struct UserJoinedLobbyResponse& reply);
    void OnUserLeftLobby(const struct UserLeftLobbyResponse& reply);
    void OnOwnerChanged(const struct OwnerChangedResponse& reply);
    void OnLobbyCategoryChanged(const struct CategoryChangedResponse& reply);
    void OnLobbyBetChanged(const struct LobbyBetChangedResponse& reply);

    std::shared_ptr<MatchData> mMatchData;
    std::optional<GameStateData> mGameStateData;
    std::optional<LobbyData> mLobbyData;
    QodData mQodData;
    std::optional<LeaderboardData> mLeaderboardData;
    QList<MatchHistory> mMatchHistoryData;
    std::optional<int> mLeaguePlace;
    DeltaCurrencyData mDeltaCurrencyData;
    int mPlayerCount = 0, mDeltaScore = 0, mLastSelectedCategoryId = 0;
    FriendlyBetType mLastFriendlyBetType = FriendlyBetType::ICE_CREAM;
    bool mLastGameWon = false, mIsReconnectingToGame = false, mIsMatchOld = false;
};
