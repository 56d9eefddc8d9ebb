#include "progress/LeaderboardPanel.h"
#include "app/AnalyticsManager.h"
#include "app/AppContent.h"
#include "app/AppMatches.h"
#include "app/AppPlayer.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "progress/LeaderboardHeaderLayout.h"
#include "progress/LeaderboardTabLayout.h"
#include "progress/LeaguesPanel.h"
#include "protocol/ProfileMessages.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"

namespace {
constexpr double MINUTE = 60;

LeaderboardData GetData()
{
    return AppMatches::Instance()->GetLeaderboardData().value_or(LeaderboardData());
}
}

void LeaderboardPanel::SetListeners()
{
    Panel::SetListeners();
    tabView->AddListener(this);
    WhenClicked(btnPlay, [this] { Hide(); });           // the button that starts a match is on the home page
    for (const Button& button : {btnOpenLeagues, Button(leagueContainer.Find("btnLeagueIcon"))})
        WhenClicked(button, [] { LeaguesPanel::Create()->SetCancelable(true)->SetData(GetData().leagueData.league)->Show(); });
}

void LeaderboardPanel::OnStart()
{
    Panel::OnStart();
    AnalyticsManager::Instance()->PanelOpen("leaderboard_panel_open");
    ShowLeague();
    OnTime();
    Tween::Repeat(this, MINUTE, [this] { OnTime(); });
}

void LeaderboardPanel::OnTabSelected(int index)
{
    mSelectedTab = index;
    if (index == 0)
        ShowLeague();
    else
        ShowWorld();
}

void LeaderboardPanel::ShowLeague()
{
    const LeagueData league = GetData().leagueData;
    const bool isPlaying = league.active && league.league != LeagueType::NONE;
    leagueContainer.SetActive(isPlaying);
    noLeagueContainer.SetActive(!isPlaying);
    if (!isPlaying)
        return;
    leagueContainer->SetData(LeagueList::CreatePodium(league), LeagueList::Create(league, LeagueList::PODIUM), true);
    Image(leagueContainer.Find("leagueIcon")).SetSprite(AppContent::GetLeaguesSprites().value(int(league.league)));
}

void LeaderboardPanel::ShowWorld()
{
    const QList<TopListUser> players = GetData().topList;
    const QList<TopListUser> podium = players.first(qMin(LeagueList::PODIUM, int(players.size())));
    globalContainer->SetData(podium, {players.begin() + podium.size(), players.end()}, false);
}

// ---- The season

void LeaderboardPanel::OnTime()
{
    const LeagueData league = GetData().leagueData;
    mLeaderboardHeaderLayout->SetData(league);
    // The table is read when the game starts. Since then a new season may have begun.
    if (league.active && Clock::FromServer(league.time) <= Clock::GetEpochTimeSec()) {
        mEndedSeason = league.time;
        SendWebSocketData(WebSocketDataType::GET_LEADERBOARD_DATA_REQUEST);
    }
}

void LeaderboardPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (const auto profile = As<GetProfileResponse>(data); profile && profile->GetUser().IsMe())
        OnProfile();
    if (dataType != WebSocketDataType::GET_LEADERBOARD_DATA_RESPONSE)
        return;
    const LeagueData league = GetData().leagueData;
    mLeaderboardHeaderLayout->SetData(league);
    OnTabSelected(mSelectedTab);
    if (mEndedSeason > 0 && league.time > std::exchange(mEndedSeason, 0))
        mIsSeasonNew = true;
}

// Tells that a new season has begun. If the old one has a result, LeaguePromotionPopup opens by itself and tells the same.
void LeaderboardPanel::OnProfile()
{
    if (std::exchange(mIsSeasonNew, false) && !AppPlayer::Instance()->GetMyUser().last_league_reward)
        AlertPopup::ShowMessage(GetString(Strings::LEADERBOARD_RESET_ALERT));
}

QML_CLASS(LeaderboardPanel)
#include "moc_LeaderboardPanel.cpp"
