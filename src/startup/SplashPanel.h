#pragma once
#include "core/BaseController.h"
#include "startup/LoadingBar.h"

// Covers a scene that has to wait for the content bundles, and shows how far they are.
class SplashPanel : public BaseController
{
    Q_OBJECT
    QML_ELEMENT

public:
    static SplashPanel* Create(const View& parent);
    void OnEventReceive(int e, const QVariantList&) override { mLoadingBar.OnBundleEvent(e); }

protected:
    void OnStart() override;

private:
    LoadingBar mLoadingBar{this};
};
