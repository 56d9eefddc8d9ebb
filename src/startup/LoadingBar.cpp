#include "startup/LoadingBar.h"
#include "content/AssetBundleManager.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"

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
    const QString text = LocalizationManager::GetPercentage(QString::number(int(percent)));
    txtProgressValue1.SetText(text);
    txtProgressValue2.SetText(text);
}

void LoadingBar::ShowBundles()
{
    const auto* bundles = AssetBundleManager::Instance();
    txtProgressTitle.SetText(QString("%1 (%2/%3)").arg(LocalizationManager::GetString(Strings::SPLASH_SCENE_CONTENTS_ARE_DOWNLOADING))
        .arg(bundles->GetCurrentCount()).arg(AssetBundleType::ALL.size()));
    SetValue(100 * bundles->GetProgress());
}

void LoadingBar::OnBundleEvent(int e)
{
    if (e == AssetBundleManager::ASSET_BUNDLE_PROGRESS_EVENT || e == AssetBundleManager::ASSET_BUNDLE_TYPE_PART_COMPLETE_EVENT
        || e == AssetBundleManager::ASSET_BUNDLE_FAILED_EVENT)
        ShowBundles();
}
