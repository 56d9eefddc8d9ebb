#pragma once
#include "core/BaseLayout.h"

// The button that offers coins for a video. It shows itself only to players who may and need to earn some.
class MainPageWatchAndEarnLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void CheckRewards();
    void SetButtonAction(std::function<void()> buttonAction) { mButtonAction = std::move(buttonAction); }      // runs when the video was watched

protected:
    void SetListeners() override;

private:
    Button btnRewarded{this, "btnRewarded"};
    std::function<void()> mButtonAction;
};
