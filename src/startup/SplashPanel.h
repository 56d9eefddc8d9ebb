#pragma once
#include "core/Panel.h"
#include "startup/LoadingBar.h"

// Covers a scene that has to wait for the content bundles, and shows their progress.
class SplashPanel : public Panel<SplashPanel>
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnEventReceive(int e, const QVariantList&) override { mLoadingBar.OnBundleEvent(e); }

protected:
    void OnStart() override;

private:
    LoadingBar mLoadingBar{this};
};
