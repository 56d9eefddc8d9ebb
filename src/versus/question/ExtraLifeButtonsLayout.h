#pragma once
#include "core/BaseLayout.h"

enum class ExtraLifeUseType;

// The two ways to an extra life: a video, if there is one, or gems. The player's first extra life is free.
class ExtraLifeButtonsLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString videoReason MEMBER mVideoReason)

public:
    // Called when the video was watched, or when the player has enough gems.
    void OnChosen(std::function<void(ExtraLifeUseType)> action) { mOnChosen = std::move(action); }
    void Refresh();
    static void OpenShop();         // for a player without enough gems

protected:
    void SetListeners() override;

private:
    void WatchVideo();
    void PayWithGems();

    Button btnExtraLifeAd{this, "btnExtraLifeAd"};
    Button btnExtraLifeGem{this, "btnExtraLifeGem"};
    Label txtExtraLifeGemCost{this, "txtExtraLifeGemCost"};
    View goExtraLifeFreeText{this, "goExtraLifeFreeText"};

    std::function<void(ExtraLifeUseType)> mOnChosen;
    QString mVideoReason;
};
