#pragma once
#include "engine/Views.h"

enum class Strings;

// The bar that fills while the game starts, with a title above it.
class LoadingBar
{
public:
    explicit LoadingBar(ViewOwner* owner);

    void SetTitle(Strings title);
    void SetValue(double percent);
    double Value() const { return slSplashProgress.Value(); }

    void ShowBundles();                     // the progress of the content bundles
    void OnBundleEvent(int e);              // calls ShowBundles when `e` is an event of the bundles

private:
    Slider slSplashProgress;
    Label txtProgressTitle;
    Label txtProgressValue1, txtProgressValue2;         // the same text on the groove and on the fill
};
