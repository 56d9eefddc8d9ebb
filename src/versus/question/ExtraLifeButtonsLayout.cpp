#include "versus/question/ExtraLifeButtonsLayout.h"
#include "app/AnalyticsManager.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "economy/AdManager.h"
#include "engine/QmlClass.h"
#include "protocol/VersusQuestionMessages.h"
#include "shop/ShopPopup.h"

void ExtraLifeButtonsLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnExtraLifeAd, [this] { WatchVideo(); });
    WhenClicked(btnExtraLifeGem, [this] { PayWithGems(); });
}

void ExtraLifeButtonsLayout::Refresh()
{
    const bool isFreeOneUsed = AppPlayer::Instance()->GetMyUser().freeUsageData.extra_life_used;
    btnExtraLifeAd.SetActive(AdManager::Instance()->IsVideoReady());
    txtExtraLifeGemCost.SetText(QString::number(AppConfig::Instance()->GetParams().v1_extra_life_cost_gem));
    txtExtraLifeGemCost.SetActive(isFreeOneUsed);
    goExtraLifeFreeText.SetActive(!isFreeOneUsed);
}

void ExtraLifeButtonsLayout::WatchVideo()
{
    AdManager::Instance()->ShowVideo(mVideoReason, [self = QPointer(this)](AdResult result) {
        if (self && result == AdResult::WATCHED)
            self->mOnChosen(ExtraLifeUseType::AD);
    });
}

void ExtraLifeButtonsLayout::PayWithGems()
{
    const User& me = AppPlayer::Instance()->GetMyUser();
    if (!me.freeUsageData.extra_life_used || me.gemCount >= AppConfig::Instance()->GetParams().v1_extra_life_cost_gem)
        return mOnChosen(ExtraLifeUseType::GEM);
    AnalyticsManager::Instance()->LogEvent("extra_life_buy_not_enough_gem");
    if (mVideoReason == "extra_life_popup")
        ShopPopup::OpenForGems();
    else
        OpenShop();
}

void ExtraLifeButtonsLayout::OpenShop()
{
    ShopPopup::OpenForGems()->OfferVideoAfterClose();
}

QML_CLASS(ExtraLifeButtonsLayout)
#include "moc_ExtraLifeButtonsLayout.cpp"
