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

    void ShowBundles();                     // how far the downloaded content is
    void OnBundleEvent(int e);              // the same again, when the event tells of them

private:
    Slider slSplashProgress;
    Label txtProgressTitle;
    Label txtProgressValue1, txtProgressValue2;         // the same text on the groove and on the fill
};
