/*
 * Wires four buttons once the component is complete and colours two images by state, green for on
 * and red for off. The two clearing buttons go through Ask(), which runs the deletion only after
 * YES. ShowState() has to follow each change, since the colours don't follow the state by
 * themselves.
 */
#include "TestButtons.h"
#include "DebugPanel.h"
#include "app/App.h"
#include "content/AssetBundleManager.h"
#include "core/BaseLayout.h"
#include "engine/Device.h"
#include "engine/Stage.h"
#include "ui/AlertPopup.h"

namespace {
// A QPointer turns null when the panel is destroyed, so the next click creates a new one instead
// of using a dangling pointer.
QPointer<DebugPanel> sConsole;
}

void TestButtons::componentComplete()
{
    QQuickItem::componentComplete();
    FindViews();
    btnSR.OnClick([this] {
        if (!sConsole)
            sConsole = DebugPanel::Create(View(Stage::TopLayer()));
        ShowState();
    });
    btnInstants.OnClick([this] {
        App::Instance()->hideInstantBoosters = !App::Instance()->hideInstantBoosters;
        ShowState();
    });
    btnClearPrefs.OnClick([] {
        Ask("Would you like to clear all of the PLAYER PREFS data and close the game?", [] {
            PreferenceHelper::DeleteAll();
            Device::Quit();
        });
    });
    btnClearAssets.OnClick([] {
        Ask("Would you like to clear all of the ASSET BUNDLES data and LANGUAGE FILE, then close the game?", [] {
            AssetBundleManager::Instance()->UnloadAndClearAllBundles();
            AssetBundleManager::Instance()->ClearAllCaches();
            PreferenceHelper::DeleteKey(PreferenceKey::LAST_SAVED_ASSET_BUNDLE_URL);
            PreferenceHelper::SetBool(PreferenceKey::LANGUAGE_CHANGED, true);
            Device::Quit();
        });
    });
    // The console is shared by all instances, so it may exist already when this one starts.
    ShowState();
}

void TestButtons::ShowState()
{
    const QColor red("#CA2050"), green("#5DAA10");
    imgSR.SetColor(sConsole ? green : red);
    imgInstants.SetColor(App::Instance()->hideInstantBoosters ? green : red);
}

void TestButtons::Ask(const QString& question, const std::function<void()>& yes)
{
    AlertPopup* alert = AlertPopup::Create(BaseLayout::GetSafeArea());
    alert->SetMessage(question)
        ->SetPositiveButton("YES", yes)
        ->SetNegativeButton("NO", [alert] { alert->Hide(true); })
        ->SetCancelable(true)
        ->Show();
}
