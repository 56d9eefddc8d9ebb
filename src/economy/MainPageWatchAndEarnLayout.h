#pragma once
#include "core/BaseLayout.h"

// The button that offers coins for a video. It shows itself only to players who may and need to earn some; until the next
// video is due it tells the time left.
class MainPageWatchAndEarnLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void CheckRewards();

protected:
    void SetListeners() override;

private:
    Button btnRewarded{this, "btnRewarded"};
    View timeContainer{this, "timeContainer"};
    Label txtRemainingTime{this, "txtRemainingTime"};
};
