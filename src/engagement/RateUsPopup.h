#pragma once
#include "core/Popup.h"
#include "engine/Tween.h"

class IRateSucceedEvent
{
public:
    virtual ~IRateSucceedEvent() = default;
    virtual void OnRateSucceed() = 0;
};

// Asks how many stars the game deserves. Who gives it enough of them is told to the listener, also when the player closes
// the popup before it does so itself.
class RateUsPopup : public Popup<RateUsPopup>
{
    Q_OBJECT
    QML_ELEMENT

public:
    RateUsPopup* AddListener(IRateSucceedEvent* listener);

protected:
    void SetListeners() override;
    void PrepareUi() override;
    void OnPressOutside() override {}       // it is many matches until he is asked again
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
