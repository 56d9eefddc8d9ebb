#pragma once
#include "engine/Tween.h"
#include "profile/BaseProfileCard.h"
#include "protocol/SwipeRecords.h"
#include <QEasingCurve>

class DragArea;
class ReportUserPopup;
class SwipeCardLayout;

class SwipeCardLayoutHandler
{
public:
    virtual ~SwipeCardLayoutHandler() = default;
    virtual void OnCardSwipedRight(SwipeCardLayout* card) = 0;
    virtual void OnCardSwipedLeft(SwipeCardLayout* card) = 0;
    virtual void OnCardApproachingSide(SwipeCardLayout* card, double sidePercentage) = 0;      // beyond −1 and 1 the card flies out when it is let go
};

// A player's card. It follows the finger and tilts. Let go far enough to one side, the card flies out; otherwise it swings back.
class SwipeCardLayout : public BaseProfileCard
{
    Q_OBJECT
    QML_ELEMENT

public:
    static SwipeCardLayout* Create(const View& parent) { return FromTemplate<SwipeCardLayout>("Prefabs/Items/SwipeCardLayout", parent); }

    void SetData(const SwipeCardItem& swipeCardData, SwipeCardLayoutHandler* handler);     // cards are reused
    const SwipeCardItem& GetSwipeCardData() const { return mSwipeCardData; }
    void SetCanCompleteDrag(bool canComplete) { canCompleteDrag = canComplete; }            // false: the card always swings back
    void SetInteractable(bool interactable);                                                // false: it lies beneath another card, and is smaller

    void OnSwipedRight(bool isFromHandler);
    void OnSwipedLeft(bool isFromHandler = false);
    void ResetCard(bool immediate);             // moves the card back to the middle
    void SkipImmediate();                       // moves the card out of sight at once
    void ComeUpAnimation();
    void HideCard(bool hide, bool immediate);
    void ShowTutorial();                        // sways the card to both sides, unless it has been touched

protected:
    void OnAwake() override;
    void SetListeners() override;

private:
    void Report();
    void OnDrag(double finger);
    void OnDragEnd();
    double PositionX() const;
    void Move(double x, QEasingCurve::Type curve);
    void FlyOut(double x);
    void StopMoving();

    Widget<DragArea> rtCard{this, "rtCard"};
    View imgOnlineDot{this, "imgOnlineDot"};
    Button btnReport{this, "btnReport"};
    Button btnProfile{this, "btnProfile"};
    View superlikeContainer{this, "superlikeContainer"};
    Label txtSuperlikeName{this, "txtSuperlikeName"};
    ViewList<> goTutorialCards{this, "goTutorialCards"};        // explain on the first card how to swipe right, on the second how to swipe left
    Button btnTutorialSkip{this, "btnTutorialSkip"};

    SwipeCardLayoutHandler* mHandler = nullptr;
    SwipeCardItem mSwipeCardData;
    QPointer<ReportUserPopup> mReportUserPopup;
    double mFinger = 0;
    TweenId mMoving = 0, mTurning = 0, mRising = 0, mScaling = 0, mSwaying = 0;
    bool isTouched = false;
    bool canCompleteDrag = false;
};
