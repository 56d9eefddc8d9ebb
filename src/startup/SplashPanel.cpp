#include "startup/SplashPanel.h"

SplashPanel* SplashPanel::Create(const View& parent)
{
    auto* panel = FromTemplate<SplashPanel>("Prefabs/Panels/SplashPanel", parent);
    panel->setObjectName("SplashPanel");
    return panel;
}

void SplashPanel::OnStart()
{
    BaseController::OnStart();
    mLoadingBar.ShowBundles();
}
