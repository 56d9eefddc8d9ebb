#pragma once
#include "core/BaseLayout.h"

// The one busy indicator over the whole screen. It appears only after half a second, so that a quick answer never flashes it.
class IndicatorLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr double PATIENCE = 10;  // that a player has with the server

    static IndicatorLayout* Create();       // the one that is there, if any
    static void ShowAtMost(double seconds); // for an answer without which the player can go on
    static void ShowUntilHidden();          // only for what always ends by itself, as a sign-in
    static void HideIndicator();
    static bool IsThere();

    void Show(double time = 0.5) override;  // until the server answers; the player is told when it doesn't
    void Hide(bool) override {}             // the back key closes nothing behind it that waits for an answer

private:
    void Begin();
    void Appear();

    View imgPopupBackground{this, "imgPopupBackground"};
    View rtIndicator{this, "rtIndicator"};
};
