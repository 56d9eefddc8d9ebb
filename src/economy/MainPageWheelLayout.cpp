#include "economy/MainPageWheelLayout.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "economy/WheelOfFortunePopup.h"
#include "engine/QmlClass.h"

void MainPageWheelLayout::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnWheelOfFortune, &WheelOfFortunePopup::Open);
}

void MainPageWheelLayout::PrepareUi()
{
    BaseLayout::PrepareUi();
    UpdateUI();
}

void MainPageWheelLayout::UpdateUI()
{
    const User& user = AppPlayer::Instance()->GetMyUser();
    const bool isFree = user.dailyBonusData.can_claim;
    btnSpin.SetActive(isFree);
    btnRewardedSpin.SetActive(!isFree && user.spin_rewarded_count < AppConfig::Instance()->GetParams().max_spin_rewarded_count);
}

QML_CLASS(MainPageWheelLayout)
#include "moc_MainPageWheelLayout.cpp"
