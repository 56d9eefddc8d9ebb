#pragma once
#include "core/BaseLayout.h"

// The busy indicator, which covers the whole screen. There is at most one. Its picture appears only after half a second: a quick
// answer doesn't make it flash.
class IndicatorLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr double PATIENCE = 10;  // seconds to wait for the server's answer

    static IndicatorLayout* Create();       // returns the present indicator, or a new one
    static void ShowAtMost(double seconds); // for a request whose answer the player can do without
    static void ShowUntilHidden();          // only where HideIndicator is sure to be called, as after a sign-in
    static void HideIndicator();
    static bool IsThere();

    void Show(double time = 0.5) override;  // stays until HideIndicator; after PATIENCE seconds OnAnswerMissing tells the player
    void Hide(bool) override {}             // ignores the back key, which must not close the popup that waits for the answer

private:
    void Begin();
    void Appear();

    View imgPopupBackground{this, "imgPopupBackground"};
    View rtIndicator{this, "rtIndicator"};
};
