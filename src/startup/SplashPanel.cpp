#include "startup/SplashPanel.h"
#include "engine/QmlClass.h"

SplashPanel* SplashPanel::Create(const View& parent)
{
    return FromTemplate<SplashPanel>("Prefabs/Panels/SplashPanel", parent);
}

void SplashPanel::OnStart()
{
    BaseController::OnStart();
    mLoadingBar.ShowBundles();
}

QML_CLASS(SplashPanel)
#include "moc_SplashPanel.cpp"
