#include "startup/SplashPanel.h"
#include "engine/QmlClass.h"

void SplashPanel::OnStart()
{
    Panel::OnStart();
    mLoadingBar.ShowBundles();
}

QML_CLASS(SplashPanel)
#include "moc_SplashPanel.cpp"
