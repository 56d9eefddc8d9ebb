#include "progress/LeaderboardTabLayout.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "progress/LeaderboardMiniProfileLayout.h"
#include "social/PlayerProfile.h"
#include "ui/TooltipPopup.h"

namespace {
constexpr double FOLD_TIME = 0.7, FADE_TIME = 0.3, PROFILE_PAUSE = 1;
constexpr double PULL = 5;              // how far the list is pulled before the podium folds
constexpr double BAND_TOP = 340;        // below the page's header and tabs
}

void LeaderboardTabLayout::SetListeners()
{
    BaseLayout::SetListeners();
    mLeaderboardListAdapter.AddListener(this);
    srLeaderboard.OnScrolled([this] { OnScrolled(); });
    const Button box(mBandItem.Find("imgBox"));
    box.OnClick([this, box] { OnBoxClicked(mBandItem->GetData(), box); });
}

void LeaderboardTabLayout::SetData(const QList<TopListUser>& podium, const QList<LeaderboardRow>& rows, bool isLeague)
{
    const Widget<LeaderboardMiniProfileLayout> cards[]{mFirstPlayerLayout, mSecondPlayerLayout, mThirdPlayerLayout};
    for (int place = 0; place < LeagueList::PODIUM; ++place) {
        cards[place].SetActive(place < podium.size());
        cards[place]->AddListener(this);
        if (place < podium.size())
            cards[place]->SetData(podium[place], isLeague);
    }
    mMyItemLayout = {};
    const QList<LeaderboardRow>& before = mLeaderboardListAdapter.GetItems();
    const bool isSameShape = std::equal(rows.begin(), rows.end(), before.begin(), before.end(), [](const auto& a, const auto& b) { return a.index() == b.index(); });
    if (isSameShape)
        mLeaderboardListAdapter.UpdateItems(rows);
    else
        mLeaderboardListAdapter.SetData(rows);
    ShowBand(rows);
}

// ---- The player's own row

void LeaderboardTabLayout::ShowBand(const QList<LeaderboardRow>& rows)
{
    const LeaderboardRow* mine = Extension::Find(rows, [](const LeaderboardRow& row) {
        const auto* user = std::get_if<TopListUser>(&row);
        return user && user->profile && user->profile->IsMyPlayer();
    });
    rtMyProfileBand.SetActive(mine);
    if (mine)
        mBandItem->SetData(std::get<TopListUser>(*mine));
    PlaceBand();
}

void LeaderboardTabLayout::PlaceBand()
{
    const double highest = height() / 2 - BAND_TOP, lowest = rtMyProfileBand.GetHeight() - height() / 2;
    const double row = mMyItemLayout ? mMyItemLayout.PositionIn(View(this)).y() : IsMyRowAbove() ? height() : -height();
    rtMyProfileBand.SetLocalPositionY(qBound(lowest, row, highest));
    rtMyProfileBand.SetVisibility(row < lowest || row > highest);
}

// Called while no row shows the player: then all rows that exist lie on one side of the player's place.
bool LeaderboardTabLayout::IsMyRowAbove()
{
    for (const View& view : mLeaderboardListAdapter.List()->GetDisplayItems()) {
        if (const auto* item = qobject_cast<LeaderBoardItemLayout*>(view.Item()))
            return item->GetData().rank > mBandItem->GetData().rank;
    }
    return false;
}

// ---- The podium

void LeaderboardTabLayout::OnScrolled()
{
    if (mTooltipPopup)
        mTooltipPopup->Hide();
    const double offset = srLeaderboard.Offset().y();
    if (offset > PULL)
        Fold(true);
    else if (offset < -PULL)
        Fold(false);
    PlaceBand();
}

void LeaderboardTabLayout::Fold(bool isCollapsed)
{
    if (mIsCollapsed == isCollapsed || Tween::IsTweening(mFolding))
        return;
    mIsCollapsed = isCollapsed;
    srLeaderboard.SetScrollable(false);
    srLeaderboard.Stop();
    srLeaderboard.SetOffset({});
    mFolding = Tween::Value(this, !isCollapsed, isCollapsed, FOLD_TIME).Ease(QEasingCurve::OutQuint)
        .OnUpdate([this](double folded) {
            View(this).SetProperty("folded", folded);
            PlaceBand();
        });
    Tween::Alpha(rtTop3PlayersContainer, !isCollapsed, FADE_TIME);
}

// ---- What can be tapped

void LeaderboardTabLayout::OnLeaderboardItemClicked(const QString& uid)
{
    if (mProfileClicked || uid == AppPlayer::Instance()->GetMyUser().uid)
        return;
    mProfileClicked = true;
    Tween::Delay(this, PROFILE_PAUSE, [this] { mProfileClicked = false; });
    PlayerProfile::Ask(uid);
}

void LeaderboardTabLayout::OnBoxClicked(const TopListUser& data, const View& imgBox)
{
    const Strings text = data.reward.content_type == VXContentType::GEM ? Strings::VORBEX_GEM : Strings::VORBEX_COIN;
    View(mTooltipPopup).Destroy();          // Hide() would do nothing while the tooltip is still opening
    mTooltipPopup = TooltipPopup::Create(View(this));
    mTooltipPopup->SetData(imgBox, GetString(text, GetCultureInfo().toString(data.reward.amount)));
}

void LeaderboardTabLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mTooltipPopup && Input::WentPointerDown())
        mTooltipPopup->Hide();
    // Not while a finger is down: the list would jump by the whole way that the finger has come.
    if (mFolding && !Tween::IsTweening(mFolding) && !Input::IsPointerDown()) {
        mFolding = 0;
        srLeaderboard.SetScrollable(true);
    }
}

QML_CLASS(LeaderboardTabLayout)
#include "moc_LeaderboardTabLayout.cpp"
