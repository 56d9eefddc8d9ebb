#include "startup/SplashPanel.h"
#include "engine/QmlClass.h"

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

QML_CLASS(SplashPanel)
#include "moc_SplashPanel.cpp"
