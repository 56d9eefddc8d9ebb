#pragma once
#include "profile/UserCardCategoryItem.h"
#include "protocol/SwipeRecords.h"
#include <QEasingCurve>

class AvatarView;
class BigImageLayout;
class DragArea;
class ReportUserPopup;
class SwipeCardLayout;

class SwipeCardLayoutHandler
{
public:
    virtual ~SwipeCardLayoutHandler() = default;
    virtual void OnCardSwipedRight(SwipeCardLayout* card) = 0;
    virtual void OnCardSwipedLeft(SwipeCardLayout* card) = 0;
    virtual void OnCardApproachingSide(SwipeCardLayout* card, double sidePercentage) = 0;      // −1 and 1: it flies out when it is let go
};

// A player's card. It follows the finger and tilts; let go far enough to one side, it flies out, and otherwise it swings back.
class SwipeCardLayout : public BaseLayout, public ISwipeCardCategoryItemHandler
{
    Q_OBJECT
    QML_ELEMENT

public:
    static SwipeCardLayout* Create(const View& parent) { return FromTemplate<SwipeCardLayout>("Prefabs/Items/SwipeCardLayout", parent); }

    void SetData(const SwipeCardItem& swipeCardData, SwipeCardLayoutHandler* handler);     // may be used again and again
    const SwipeCardItem& GetSwipeCardData() const { return mSwipeCardData; }
    void SetCanCompleteDrag(bool canComplete) { canCompleteDrag = canComplete; }            // else it always swings back
    void SetInteractable(bool interactable);                                                // it lies on top, or smaller beneath

    void OnSwipedRight(bool isFromHandler);
    void OnSwipedLeft(bool isFromHandler = false);
    void ResetCard(bool immediate);             // to the middle
    void SkipImmediate();                       // out of sight
    void ComeUpAnimation();
    void HideCard(bool hide, bool immediate);
    void ShowTutorial();                        // sways to both sides, unless it has been touched

    void OnCategoryItemClicked(UserCardCategoryItem*) override {}

protected:
    void OnAwake() override;
    void SetListeners() override;

private:
    void SetLeagueType(LeagueType type);
    void SetCategoryItems(const QList<FavoriteCategory>& favorites);
    void Report();
    void OnDrag(double finger);
    void OnDragEnd();
    double PositionX() const;
    void Move(double x, QEasingCurve::Type curve);
    void FlyOut(double x);
    void StopMoving();

    Widget<DragArea> rtCard{this, "rtCard"};
    View imgCoverBack{this, "imgCoverBack"};
    Image imgCover{this, "imgCover"};
    Widget<AvatarView> avatarView{this, "avatarView"};
    View imgOnlineDot{this, "imgOnlineDot"};
    View goLeagueContainer{this, "goLeagueContainer"};
    Image imgLeagueIcon{this, "imgLeagueIcon"};
    View imgLeagueBG{this, "imgLeagueBG"};
    Label txtLeagueName{this, "txtLeagueName"};
    Label txtName{this, "txtName"};
    Label txtLevel{this, "txtLevel"};
    Label txtTrophy{this, "txtTrophy"};
    Button btnInstagram{this, "btnInstagram"};
    Button btnReport{this, "btnReport"};
    Button btnProfile{this, "btnProfile"};
    Widget<BigImageLayout> bigImageLayout{this, "bigImageLayout"};
    View superlikeContainer{this, "superlikeContainer"};
    Label txtSuperlikeName{this, "txtSuperlikeName"};
    ViewList<Widget<UserCardCategoryItem>> categoryItems{this, "categoryItems"};
    ViewList<> goTutorialCards{this, "goTutorialCards"};        // what the first cards teach: right, and left
    Button btnTutorialSkip{this, "btnTutorialSkip"};

    SwipeCardLayoutHandler* mHandler = nullptr;
    SwipeCardItem mSwipeCardData;
    QPointer<ReportUserPopup> mReportUserPopup;
    double mFinger = 0;
    int mMoving = 0, mTurning = 0, mRising = 0, mScaling = 0, mSwaying = 0;
    bool isTouched = false;
    bool canCompleteDrag = false;
};
