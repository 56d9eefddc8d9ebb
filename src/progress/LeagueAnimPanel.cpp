#include "progress/LeagueAnimPanel.h"
#include "app/AppMatches.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "progress/LeaderBoardItemLayout.h"
#include "progress/LeagueList.h"
#include "progress/LeagueListPromotionTitleLayout.h"
#include "progress/LeagueListRewardItemLayout.h"
#include "protocol/User.h"

namespace {
constexpr double PADDING_TOP = 75, SPACING = 20;
constexpr double REST = 1, GROW_TIME = 0.3, STEP_TIME = 0.3, SEEN_FOR = 2;
constexpr double SCROLL_SPEED = 1000, SHORTEST_CLIMB = 1, LONGEST_CLIMB = 2;

int FindPlace(const LeagueData& table)
{
    const auto me = std::find_if(table.data.begin(), table.data.end(), [](const TopListUser& user) { return user.profile && user.profile->IsMyPlayer(); });
    return me == table.data.end() ? -1 : int(me - table.data.begin());
}

LeaderBoardItemLayout* AsPlayer(const View& row) { return qobject_cast<LeaderBoardItemLayout*>(row.Item()); }
}

LeagueAnimPanel* LeagueAnimPanel::Create(const View& parent)
{
    return FromTemplate<LeagueAnimPanel>("Prefabs/Panels/LeaguePanel", parent);
}

void LeagueAnimPanel::Open(int deltaTrophy, int place, std::function<void()> onClose)
{
    const auto& leaderboard = AppMatches::Instance()->GetLeaderboardData();
    const int now = leaderboard && leaderboard->leagueData.active ? FindPlace(leaderboard->leagueData) : -1;
    const int gain = now < 0 ? 0 : qMin(deltaTrophy, leaderboard->leagueData.data[now].delta_trophy);       // less if a new season has begun since
    if (gain <= 0)
        return onClose();
    LeagueAnimPanel* panel = Create(GetSafeArea())->SetCancelable(true);
    panel->mTable = leaderboard->leagueData;
    panel->deltaTrophy = gain;
    panel->mPlace = place;
    panel->SetActionOnHide(std::move(onClose));
    panel->Show();
}

void LeagueAnimPanel::PrepareUi()
{
    Panel::PrepareUi();
    const QString uid = mTable.data[FindPlace(mTable)].uid;
    mTable.IncrementTrophy(uid, -deltaTrophy, true);
    mTable.MoveAmongEquals(uid, mPlace);
    CreateLeagueList();
    mScroll.SetOffset({0, CenterOn(mMyItemLayout)});
}

void LeagueAnimPanel::OnStart()
{
    Panel::OnStart();
    Tween::Delay(this, REST, [this] { Tween::Scale(mMyItemLayout, 1.05, GROW_TIME).OnComplete([this] { AnimateRank(); }); });
}

// ---- The table

void LeagueAnimPanel::CreateLeagueList()
{
    scrollHeight = PADDING_TOP;
    for (const LeaderboardRow& row : LeagueList::Create(mTable)) {
        const auto* user = std::get_if<TopListUser>(&row);
        const View view = (user ? leagueItemRef : std::get_if<LeagueListPromotionTitleData>(&row) ? promotionItemRef : rewardItemRef).Clone();
        if (user) {
            AsPlayer(view)->SetData(*user);
            if (AsPlayer(view)->IsMine())
                mMyItemLayout = Widget<LeaderBoardItemLayout>(view);
        } else if (const auto* title = std::get_if<LeagueListPromotionTitleData>(&row)) {
            Widget<LeagueListPromotionTitleLayout>(view)->SetData(*title);
        } else {
            Widget<LeagueListRewardItemLayout>(view)->SetData(std::get<LeagueListRewardData>(row));
        }
        view.SetLocalPositionY(-scrollHeight - view.GetHeight() / 2);
        scrollHeight += view.GetHeight() + SPACING;
        allItems.append(view);
    }
    mScroll.SetContentHeight(scrollHeight);
}

double LeagueAnimPanel::CenterOn(const View& row) const
{
    const double pageHeight = mScroll.GetHeight();
    return qBound(0.0, -row.LocalPosition().y() - pageHeight / 2, qMax(0.0, scrollHeight - pageHeight));
}

// ---- The climb

void LeagueAnimPanel::AnimateRank()
{
    mTable.IncrementTrophy(mMyItemLayout->GetData().uid, deltaTrophy, false);
    const int newRank = FindPlace(mTable);
    const int from = int(allItems.indexOf(mMyItemLayout));
    int to = from;
    while (to > 0 && !(AsPlayer(allItems[to]) && AsPlayer(allItems[to])->GetData().rank == newRank))
        --to;
    const View target = allItems[to];
    const double offset = mScroll.Offset().y(), newOffset = CenterOn(target);
    const double time = qBound(SHORTEST_CLIMB, qAbs(newOffset - offset) / SCROLL_SPEED, LONGEST_CLIMB);

    Tween::Value(mScroll.Item(), offset, newOffset, time).OnUpdate([this](double now) { mScroll.SetOffset({0, now}); });
    mMyItemLayout->AnimateDeltaTrophyAndRank(newRank, deltaTrophy, time);
    Tween::MoveY(mMyItemLayout, target.LocalPosition().y(), time).Ease(QEasingCurve::OutCubic).OnComplete([this, newRank] { OnArrived(newRank); });
    for (int i = from - 1, passed = 0; i >= to; --i) {
        if (AsPlayer(allItems[i]))
            MoveDown(i, time / (from - to) * passed++);
    }
}

// Moves a row down by one place, and past the title that may lie between.
void LeagueAnimPanel::MoveDown(int index, double delay)
{
    const View row = allItems[index], below = allItems[index + 1];
    double way = row.GetHeight() + SPACING;
    if (!AsPlayer(below))
        way += below.GetHeight() + SPACING;
    Tween::MoveY(row, row.LocalPosition().y() - way, STEP_TIME).After(delay).OnComplete([this, row] {
        TopListUser user = AsPlayer(row)->GetData();
        user.userPromotionType = LeagueList::GetZone(mTable, ++user.rank);
        AsPlayer(row)->SetData(user);
    });
}

void LeagueAnimPanel::OnArrived(int newRank)
{
    Tween::Scale(mMyItemLayout, 1, GROW_TIME);
    TopListUser me = mMyItemLayout->GetData();
    me.rank = newRank;
    me.userPromotionType = LeagueList::GetZone(mTable, newRank);
    mMyItemLayout->SetData(me);
    Tween::Delay(this, SEEN_FOR, [this] { Hide(); });
}

QML_CLASS(LeagueAnimPanel)
#include "moc_LeagueAnimPanel.cpp"
