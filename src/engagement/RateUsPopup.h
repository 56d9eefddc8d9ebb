#pragma once
#include "core/Popup.h"
#include "engine/Tween.h"

class IRateSucceedEvent
{
public:
    virtual ~IRateSucceedEvent() = default;
    virtual void OnRateSucceed() = 0;
};

// Asks the player how many stars the game deserves. If there are enough, the popup tells its listener as it closes, whether by
// itself or by the player.
class RateUsPopup : public Popup<RateUsPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    RateUsPopup* AddListener(IRateSucceedEvent* listener);

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnPressOutside() override {}       // a stray tap must not close the popup: the player is asked again only many matches later
    void OnHide() override;

private:
    void CheckReview(int star);

    ViewList<Button> buttons{this, "btnStar"};
    ViewList<View> starImages{this, "imgStar"};
    Label txtMessage{this, "txtMessage"};

    IRateSucceedEvent* mListener = nullptr;
    int mStars = 0;
    TweenId mThanks = 0;
};
