#include "progress/LeaderBoardItemLayout.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/AvatarView.h"
#include <cmath>

namespace {
constexpr QColor BAND_IDLE_COLOR{0, 31, 86};
}

void LeaderBoardItemLayout::SetData(const TopListUser& data)
{
    UpdateUI(data);
    avatar->SetData(data.profile.value_or(Friend()));
    const bool isLeague = data.leaderboardListType == LeaderboardListType::MY_LEAGUE;
    mCoinContainer.SetActive(isLeague);
    mTrophyContainer.SetActive(data.leaderboardListType == LeaderboardListType::GLOBAL);

    const Reward& reward = data.reward;
    ShowBox(isLeague && (reward.content_type == VXContentType::NONE || (reward.range[0] <= data.rank + 1 && data.rank + 1 <= reward.range[1])));

    View(this).SetProperty("isMine", IsMine());
    if (mListener && IsMine())
        mListener->OnMyItemInit(this);
}

void LeaderBoardItemLayout::UpdateUI(const TopListUser& data)
{
    mData = data;
    txtRank.SetText(QString::number(data.rank + 1));
    txtUsername.SetText(data.profile ? Extension::ToVXUpper(data.profile->nickname) : QString());
    txtCoinsCount.SetText(GetCultureInfo().toString(data.delta_trophy));
    txtTrophyCount.SetText(GetCultureInfo().toString(data.trophy));

    const bool isUp = data.userPromotionType == UserPromotionType::UP, isDown = data.userPromotionType == UserPromotionType::DOWN;
    imgBandBg.SetColor(isUp ? Constants::BASE_GREEN_COLOR : isDown ? Constants::BASE_RED_COLOR : BAND_IDLE_COLOR);
    txtRank.SetColor(isUp ? Constants::BASE_DARK_BLUE_COLOR : QColor(Qt::white));
}

void LeaderBoardItemLayout::AnimateDeltaTrophyAndRank(int newRank, int deltaTrophy, double time)
{
    const int gain = mData.delta_trophy;
    mData.delta_trophy += deltaTrophy;
    Tween::Value(this, gain, mData.delta_trophy, time).OnUpdate([this](double shown) { txtCoinsCount.SetText(GetCultureInfo().toString(int(std::floor(shown)))); });
    Tween::Value(this, mData.rank, newRank, time).OnUpdate([this](double shown) { txtRank.SetText(QString::number(int(std::floor(shown)) + 1)); });
}

void LeaderBoardItemLayout::SetViewOut()
{
    if (mListener)
        mListener->OnMyItemOut();
}

QML_CLASS(LeaderBoardItemLayout)
#include "moc_LeaderBoardItemLayout.cpp"
