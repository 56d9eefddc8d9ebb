#include "unshown/LeaderboardMemberOfTop3Layout.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "ui/AvatarView.h"

void LeaderboardMemberOfTop3Layout::SetData(const TopListUser& data)
{
    mData = data;
    const Friend player = data.profile.value_or(Friend());
    imgProfile->SetData(player);
    txtNickname.SetText(player.nickname);
    txtCoinsCount.SetText(GetCultureInfo().toString(data.delta_trophy));
    txtTrophyCount.SetText(GetCultureInfo().toString(data.trophy));
    const bool isLeague = data.leaderboardListType == LeaderboardListType::MY_LEAGUE;
    mCoinContainer.SetActive(isLeague);
    mTrophyContainer.SetActive(data.leaderboardListType == LeaderboardListType::GLOBAL);
    const bool hasReward = data.reward.content_type != VXContentType::NONE;
    txtRewardAmount.SetText(hasReward ? Extension::GetCurrencyFormattedValue(data.reward.amount) : QString());
    ShowBox(isLeague);
}

QML_CLASS(LeaderboardMemberOfTop3Layout)
#include "moc_LeaderboardMemberOfTop3Layout.cpp"
