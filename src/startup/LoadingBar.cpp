#include "startup/LoadingBar.h"
#include "core/LocalizationManager.h"

LoadingBar::LoadingBar(ViewOwner* owner)
    : slSplashProgress(owner, "GameLoadProgress"), txtProgressTitle(owner, "txtProgressTitle"),
      txtProgressValue1(owner, "txtProgressValue1"), txtProgressValue2(owner, "txtProgressValue2")
{
}

void LoadingBar::SetTitle(Strings title)
{
    txtProgressTitle.SetText(LocalizationManager::GetString(title));
}

void LoadingBar::SetValue(double percent)
{
    slSplashProgress.SetValue(percent);
    const QString text = '%' + QString::number(int(percent));
    txtProgressValue1.SetText(text);
    txtProgressValue2.SetText(text);
}
