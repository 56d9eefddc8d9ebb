#include "mainscene/MainSceneController.h"
#include "core/AnalyticsManager.h"
#include "mainscene/MainPageController.h"

void MainSceneController::OnAwake()
{
    BaseSceneController::OnAwake();
    PageView()->SetCancelable<PageViewLayout>(false, true)->Show(0);
}

void MainSceneController::OnStart()
{
    BaseSceneController::OnStart();
    AnalyticsManager::Instance()->PanelOpen("main_scene_open");
    PlaySound(Audio::MAIN_LOOP);
    for (auto* header : findChildren<MainHeaderLayout*>())
        header->AddListener(this);
}

void MainSceneController::OnBuyButtonClicked(CurrencyType currencyType)
{
    if (currencyType == CurrencyType::ENERGY) {
        static_cast<MainPageController*>(View(this).Find("mMainPage").Item())->OnEnergyHeaderClicked();
    } else if (PageView()->GetActiveMenuType() != MainPageMenuType::MARKET) {
        PageView()->SetMenuType(MainPageMenuType::MARKET);
        SendEvent(ON_HEADER_BUTTON_CLICKED, currencyType);
    }
}
