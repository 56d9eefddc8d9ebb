/*
 * Turns the finger's movement into the card's position and tilt, and decides on release whether
 * the card flies out or swings back. A drag passes through OnDrag to OnDragEnd, which ends in a
 * swipe or in ResetCard; the handler hears of the approach and of the decision. Sideways motion,
 * turning and swaying share StopMoving, so a new motion replaces the one before. Rising and
 * scaling run apart from them and are cancelled separately.
 */
#include "versus/swipe/SwipeCardLayout.h"
#include "app/AnalyticsManager.h"
#include "core/Strings.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "social/chat/ReportUserPopup.h"
#include "ui/DragArea.h"

namespace {
// A card let go more than 350 from the middle counts as thrown. Dragging it there from the middle
// turns it by 350 * -0.02 = -7.
constexpr double THROWN_FROM = 350, OUT_OF_SIGHT = 3000, TILT = -0.02, MOVE_TIME = 0.5, COMES_UP_AFTER = 0.3, SWAY_TIME = 0.3;
constexpr double BENEATH = 0.8;

void Log(const char* event)
{
    AnalyticsManager::Instance()->LogEvent(event);
}
}

void SwipeCardLayout::OnAwake()
{
    BaseProfileCard::OnAwake();
    const auto onBegin = [this](QPointF finger) {
        // A card caught in motion must stop first, or its tween would pull against the finger.
        StopMoving();
        isTouched = true;
        // Measured in the layout, not in rtCard: the card moves with the finger, so its own
        // coordinates would shift during the drag.
        mFinger = mapFromScene(finger).x();
    };
    rtCard->Listen(onBegin, [this](QPointF finger) { OnDrag(mapFromScene(finger).x()); }, [this](QPointF) { OnDragEnd(); });
}

void SwipeCardLayout::SetListeners()
{
    BaseProfileCard::SetListeners();
    btnProfile.OnClick([this] {
        Log("swipe_card_avatar_zoom_click");
        ShowPhoto();
    });
    WhenClicked(btnInstagram, [this] {
        Log("swipe_card_instagram_button_click");
        OpenInstagram();
    });
    WhenClicked(btnReport, [this] { Report(); });
    WhenClicked(btnTutorialSkip, [this] { OnSwipedLeft(); });
}

void SwipeCardLayout::Report()
{
    Log("swipe_card_report_button_click");
    // The pointer is a QPointer, so it is null once the earlier popup has been deleted.
    if (mReportUserPopup)
        mReportUserPopup->Hide();
    mReportUserPopup = ReportUserPopup::Create()->SetCancelable(true)->SetData(mSwipeCardData.user.uid);
}

// ---- The player

void SwipeCardLayout::SetData(const SwipeCardItem& swipeCardData, SwipeCardLayoutHandler* handler)
{
    mSwipeCardData = swipeCardData;
    mHandler = handler;
    const SwipeUser& user = mSwipeCardData.user;
    const bool isLesson = mSwipeCardData.TutorialCardIndex > 0;
    // TutorialCardIndex counts from 1: 2 shows goTutorialCards[1], and 0 matches none, which hides
    // the lessons on a reused card.
    for (int i = 0; i < goTutorialCards.size(); ++i)
        goTutorialCards[i].SetActive(i == mSwipeCardData.TutorialCardIndex - 1);

    ShowPlayer(user);
    SetCategoryItems(user.favorite_categories, true);
    imgOnlineDot.SetActive(mSwipeCardData.is_online);
    superlikeContainer.SetActive(mSwipeCardData.reason == SwipeCardShowReason::SUPERLIKE);
    txtSuperlikeName.SetText(GetString(Strings::SWIPE_CARD_YOU_GOT_SUPER_LIKED));

    if (isLesson)
        btnInstagram.SetActive(true);
    // Set both ways because a reused card may have been a lesson before.
    btnInstagram.SetInteractable(!isLesson);
    btnReport.SetInteractable(!isLesson);
}

// ---- How the card moves

double SwipeCardLayout::PositionX() const
{
    return rtCard.LocalPosition().x();
}

void SwipeCardLayout::StopMoving()
{
    // Each id is set to 0 as it is cancelled, so that no later call cancels it again.
    for (int* tween : {&mMoving, &mTurning, &mSwaying})
        Tween::Cancel(std::exchange(*tween, 0));
}

void SwipeCardLayout::Move(double x, QEasingCurve::Type curve)
{
    // Must come before the new ids are stored; otherwise the old tweens could no longer be
    // cancelled and would move the card as well.
    StopMoving();
    mTurning = Tween::Rotate(rtCard, 0, MOVE_TIME).Ease(curve);
    mMoving = Tween::MoveX(rtCard, x, MOVE_TIME).Ease(curve);
}

void SwipeCardLayout::OnDrag(double finger)
{
    // The exchange stores the new position and returns the last one: from 100 to 130 the card
    // moves 30 and turns by -0.6.
    const double moved = finger - std::exchange(mFinger, finger);
    rtCard.SetRotation(rtCard.Rotation() + moved * TILT);
    rtCard.SetLocalPositionX(PositionX() + moved);
    const double side = PositionX() / THROWN_FROM;
    const int lesson = mSwipeCardData.TutorialCardIndex;
    // The lesson fades only in its own direction. It stays opaque up to a side of 0.75, has an
    // alpha of 0.75 at 1, and is gone at 1.75.
    if ((lesson == 1 && side > 0) || (lesson == 2 && side < 0))
        goTutorialCards[lesson - 1].SetAlpha(qBound(0.0, 1.75 - std::abs(side), 1.0));
    if (mHandler)
        mHandler->OnCardApproachingSide(this, side);
}

void SwipeCardLayout::OnDragEnd()
{
    // The side goes back to 0 first, so the handler can drop what it showed for the approach
    // before it hears of a swipe.
    if (mHandler)
        mHandler->OnCardApproachingSide(this, 0);
    const int lesson = mSwipeCardData.TutorialCardIndex;
    const bool isThrown = canCompleteDrag && Input::WentPointerUp();
    // Lesson 1 can't be thrown left, nor lesson 2 right: such a throw swings back. The skip button
    // calls OnSwipedLeft directly and so passes this check.
    if (isThrown && PositionX() > THROWN_FROM && lesson != 2)
        OnSwipedRight(false);
    else if (isThrown && PositionX() < -THROWN_FROM && lesson != 1)
        OnSwipedLeft();
    else
        ResetCard(false);
}

// A card that was thrown keeps its speed; a card that lies still starts slowly.
void SwipeCardLayout::FlyOut(double x)
{
    // Also stops the card from taking touches, so it can't be caught or thrown again in flight.
    SetInteractable(false);
    Move(x, std::abs(PositionX()) > THROWN_FROM ? QEasingCurve::Linear : QEasingCurve::InQuad);
}

void SwipeCardLayout::OnSwipedRight(bool isFromHandler)
{
    // The flight starts before the handler is told, so a handler that resets the card replaces the
    // flight. With isFromHandler set, the handler isn't told of its own swipe.
    FlyOut(OUT_OF_SIGHT);
    if (mHandler && !isFromHandler)
        mHandler->OnCardSwipedRight(this);
}

void SwipeCardLayout::OnSwipedLeft(bool isFromHandler)
{
    FlyOut(-OUT_OF_SIGHT);
    if (mHandler && !isFromHandler)
        mHandler->OnCardSwipedLeft(this);
}

void SwipeCardLayout::ResetCard(bool immediate)
{
    // Undoes the fading from OnDrag.
    for (const View& lesson : goTutorialCards)
        lesson.SetAlpha(1);
    if (!immediate)
        return Move(0, QEasingCurve::OutBack);
    StopMoving();
    // A rise still under way would go on changing the height after the reset. The animated way
    // above leaves it running, since it moves the card only sideways.
    Tween::Cancel(mRising);
    rtCard.SetRotation(0);
    rtCard.SetLocalPosition({0, 0});
}

void SwipeCardLayout::SkipImmediate()
{
    StopMoving();
    rtCard.SetRotation(0);
    rtCard.SetLocalPositionX(-OUT_OF_SIGHT);
}

void SwipeCardLayout::ComeUpAnimation()
{
    Tween::Cancel(mRising);
    // Rises from the height the card has now, so after an immediate reset there is nothing left to
    // rise. It arrives 0.8 seconds after the call.
    mRising = Tween::MoveY(rtCard, 0, MOVE_TIME).After(COMES_UP_AFTER).Ease(QEasingCurve::OutBack);
}

void SwipeCardLayout::SetInteractable(bool interactable)
{
    View(this).SetBlockRaycast(interactable);
    Tween::Cancel(mScaling);
    mScaling = Tween::Scale(rtCard, interactable ? 1 : BENEATH, 0.3).Ease(QEasingCurve::InOutBack);
}

void SwipeCardLayout::HideCard(bool hide, bool immediate)
{
    Tween::Alpha(View(this), hide ? 0 : 1, immediate ? 0 : 0.25);
}

void SwipeCardLayout::ShowTutorial()
{
    // The flag is never cleared, so a card touched once no longer sways, even when it is reused.
    if (isTouched)
        return;
    StopMoving();
    const auto sway = [this](double from, double to) {
        Tween tween = Tween::Value(this, from, to, SWAY_TIME);
        tween.Ease(QEasingCurve::InOutSine).OnUpdate([this](double side) {
            rtCard.SetRotation(-5 * side);
            rtCard.SetLocalPositionX(100 * side);
        });
        return tween;
    };
    // The id is replaced at every stage, so StopMoving can cancel whichever is running. The last
    // stage starts from -1, where x is -100 and the rotation 5; the swinging must end there, or
    // the card would jump.
    mSwaying = sway(0, -1).OnComplete([this, sway] {
        mSwaying = sway(-1, 1).PingPong(4).OnComplete([this, sway] { mSwaying = sway(-1, 0); });
    });
}

QML_CLASS(SwipeCardLayout)
#include "moc_SwipeCardLayout.cpp"
