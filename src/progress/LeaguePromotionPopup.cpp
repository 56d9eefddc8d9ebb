#include "progress/LeaguePromotionPopup.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include "engagement/ReminderManager.h"
#include "engine/QmlClass.h"
#include "progress/LeagueRewardsLayout.h"
#include "ui/AvatarView.h"

namespace {
constexpr double HEADER_ANIMATION = 4.5;
}

void LeaguePromotionPopup::Open(const LeagueReward& reward, std::function<void()> onComplete)
{
    CreatePopup<LeaguePromotionPopup>(true)->SetData(reward, std::move(onComplete))->Show();
}

LeaguePromotionPopup* LeaguePromotionPopup::SetData(const LeagueReward& reward, std::function<void()> onComplete)
{
    mLeagueReward = reward;
    mOnComplete = std::move(onComplete);
    const User& me = AppPlayer::Instance()->GetMyUser();
    const bool hasMoved = reward.league != me.leagueValue;
    txtTitle.SetText(hasMoved ? GetString(Strings::MAIN_PAGE_PROMOTION_POPUP_TITLE, LocalizationManager::GetLeagueString(int(me.leagueValue)))
                              : GetString(Strings::MAIN_PAGE_PROMOTION_POPUP_TITLE_NOT_PROMOTED));
    txtRewardInfo.SetText(GetString(Strings::MAIN_PAGE_PROMOTION_POPUP_REWARD_INFO, Extension::ToVXCapital(LocalizationManager::GetLeagueString(int(reward.league)))));
    txtRank.SetText(QString::number(reward.rank));
    txtNickname.SetText(Extension::ToVXUpper(me.nickname));
    avatar->SetData(me.customization);
    mLeagueRewardsLayout->SetData(reward);
    const bool isRewarded = reward.amount > 0;
    View(this).SetProperty("isRewarded", isRewarded);
    txtClaimRewards.SetText(Extension::ToVXUpper(GetString(isRewarded ? Strings::MAIN_PAGE_PROMOTION_POPUP_CLAIM_REWARDS : Strings::OK_BUTTON_TEXT)));
    return this;
}

void LeaguePromotionPopup::SetListeners()
{
    Popup::SetListeners();
    WhenClicked(btnClaimRewards, [this] { Hide(); });
}

void LeaguePromotionPopup::OnHide()
{
    Popup::OnHide();
    AppPlayer::Instance()->OnLeagueRewardShown(mLeagueReward);      // from now on the gains of the last match can be shown
    ReminderManager::Instance()->OnReminderClosed(mLeagueReward.amount > 0 ? HEADER_ANIMATION : 0);
}

void LeaguePromotionPopup::HideImmediately(bool willItBeDestroyed)
{
    if (const auto onComplete = std::exchange(mOnComplete, {}))
        onComplete();
    Popup::HideImmediately(willItBeDestroyed);
}

QML_CLASS(LeaguePromotionPopup)
#include "moc_LeaguePromotionPopup.cpp"
