/*
 * The finger is followed frame by frame and turned into pushes and taps on the flowers. A step of
 * more than 10 is a drag and shoves the flower under it; a press without such a step ends as a
 * tap. A flower that comes to rest 60 or more from where it appeared shrinks away. mMovingFlowers
 * ties pushes and taps together: a flower listed there starts no new animation.
 */
#include "boosters/obstacles/FlowerBooster.h"
#include "core/MathUtils.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double POSITION_DIFF_THRESHOLD = 10, SOUND_POSITION_DIFF_THRESHOLD = 300;
constexpr double FORCE_MULTIPLIER = 8, DISTANCE_TO_DISAPPEAR_TRESHOLD = 60;
constexpr double TURN_TIME = 0.7, MOVE_TIME = 0.4, VANISH_TIME = 0.3;

double Length(QPointF way)
{
    return std::hypot(way.x(), way.y());
}
}

FlowerBooster* FlowerBooster::AddListener(IFlowerBoosterEvent* listener)
{
    mListener = listener;
    return this;
}

void FlowerBooster::OnAwake()
{
    ObstacleLayout::OnAwake();
    ShowFlowers(flowers);
}

void FlowerBooster::AddFlower()
{
    // A recorded place means the second set is out already. Showing it again would bring back
    // flowers that were brushed away and record their shifted places as home.
    if (!doubleFlowers.isEmpty() && !mFlowerPositions.contains(doubleFlowers.first().Item()))
        ShowFlowers(doubleFlowers);
}

void FlowerBooster::ShowFlowers(const ViewList<>& shown)
{
    for (const View& flower : shown) {
        flower.SetActive(true);
        mFlowerPositions[flower.Item()] = flower.LocalPosition();
    }
}

// ---- The finger

void FlowerBooster::OnUpdate()
{
    ObstacleLayout::OnUpdate();
    const QPointF pointer = Input::PointerPosition();
    if (WentFingerDown()) {
        mIsHeld = true;
        mPressPosition = mLastPosition = Input::PressPosition();
        mLastPositionForSound.reset();
    }
    if (!mIsHeld)
        return;
    // Before the release is looked at, so that a last step in the frame of lifting still counts as
    // a drag.
    OnDrag(pointer);
    if (!Input::IsPointerDown()) {
        mIsHeld = false;
        // OnDrag moves mLastPosition on steps of more than 10, so an unchanged value means that
        // the finger stayed near its press point.
        if (mLastPosition == mPressPosition)
            OnPointerClick(pointer);
    }
}

void FlowerBooster::TakeFinger()
{
    // Looks at the press point, not at the finger's present place, as the answer took hold of the
    // finger where it came down.
    for (const View& view : Input::ViewsUnder(mPressPosition)) {
        if (parentItem()->isAncestorOf(view.Item()))
            view.Item()->ungrabMouse();         // does nothing to views that don't hold the finger
    }
}

void FlowerBooster::OnDrag(QPointF pointer)
{
    if (Length(pointer - mLastPosition) <= POSITION_DIFF_THRESHOLD)
        return;
    if (const View flower = Input::ViewUnder(pointer, TAG))
        OnFlowerPushed(flower, pointer);
    mLastPosition = pointer;
}

void FlowerBooster::OnPointerClick(QPointF pointer)
{
    if (const View flower = Input::ViewUnder(pointer, TAG))
        OnFlowerFirstClick(flower);
}

void FlowerBooster::OnFlowerPushed(const View& flower, QPointF pointer)
{
    if (!std::exchange(mIsFirstCleaned, true) && mListener)
        mListener->OnFlowerFirstCleaned(this);
    // Comes before the check for movement: a flower still in flight also keeps the answer from
    // being pressed.
    TakeFinger();
    if (IsMoving(flower))
        return;
    mMovingFlowers.insert(flower.Item());
    const QPointF away = flower.WorldPosition() - pointer;
    // Needs mLastPosition from before this step, which is why OnDrag updates it last. A step of 20
    // gives 160, times 0.8 to 1.2, so a flight of 128 to 192.
    const double force = Length(pointer - mLastPosition) * FORCE_MULTIPLIER * MathUtils::Random(0.8, 1.2);
    Tween::Rotate(flower, MathUtils::Random(-30, 30), TURN_TIME).Ease(QEasingCurve::OutCirc);
    // The lower bound of 1 avoids a division by zero when the finger is exactly on the flower's
    // middle; the flower then stays where it is.
    Tween::Move(flower, flower.LocalPosition() + away / qMax(1.0, Length(away)) * force, MOVE_TIME).Ease(QEasingCurve::OutCirc).OnComplete([this, flower] {
        OnFlowerEscapeAnimComplete(flower);
    });
    // The first push of a press makes a sound, later ones do so when the finger is more than 300
    // away from the last sound.
    if (!mLastPositionForSound || Length(pointer - *mLastPositionForSound) > SOUND_POSITION_DIFF_THRESHOLD) {
        mLastPositionForSound = pointer;
        PlaySound(MathUtils::GetRandomSign() > 0 ? Audio::SWISH_LOW : Audio::SWISH_HIGH);
    }
}

// Several short pushes add up.
void FlowerBooster::OnFlowerEscapeAnimComplete(const View& flower)
{
    if (Length(flower.LocalPosition() - mFlowerPositions[flower.Item()]) < DISTANCE_TO_DISAPPEAR_TRESHOLD) {
        mMovingFlowers.remove(flower.Item());
        return;
    }
    // The flower stays in mMovingFlowers, so no push or tap disturbs it while it shrinks.
    Tween::Scale(flower, 0, VANISH_TIME).Ease(QEasingCurve::InCirc).OnComplete([flower] { flower.SetActive(false); });
}

void FlowerBooster::OnFlowerFirstClick(const View& flower)
{
    if (IsMoving(flower))
        return;
    mMovingFlowers.insert(flower.Item());
    Tween::Rotate(flower, MathUtils::Random(-30, 30), TURN_TIME).Ease(QEasingCurve::OutCirc).OnComplete([this, flower] { mMovingFlowers.remove(flower.Item()); });
}

void FlowerBooster::GetCleaned(std::function<void()> onComplete)
{
    for (const View& flower : flowers + doubleFlowers) {
        // A push under way would otherwise go on moving the flower while it shrinks.
        Tween::CancelAll(flower.Item());
        Tween::Scale(flower, 0, VANISH_TIME).Ease(QEasingCurve::InCirc);
        Tween::Rotate(flower, MathUtils::Random(-20, 20), VANISH_TIME).Ease(QEasingCurve::OutCirc);
    }
    Tween::Delay(this, VANISH_TIME, std::move(onComplete));
}

QML_CLASS(FlowerBooster)
#include "moc_FlowerBooster.cpp"
