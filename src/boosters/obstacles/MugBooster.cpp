#include "boosters/obstacles/MugBooster.h"
#include "boosters/obstacles/FlowerBooster.h"
#include "boosters/obstacles/MudLayer.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double POSITION_DIFF_THRESHOLD = 30, SOUND_POSITION_DIFF_THRESHOLD = 300, FINGER = 92;
constexpr double STRETCHING = 20, CLEANING = 0.2, CLEANING_STEP = 0.15;
const QString USABLE_TAG = "QuestionPage_NotAnswerButton";
}

MugBooster* MugBooster::AddListener(IMugBoosterEvent* listener)
{
    mListener = listener;
    return this;
}

void MugBooster::OnStart()
{
    ObstacleLayout::OnStart();
    for (int i = 0; i < mMugs.size(); ++i)      // each starts a little later, so that no frame has to draw all of them
        Tween::Value(mMugs[i].Item(), 1, 2, STRETCHING).After(0.05 * i).OnUpdate([mug = mMugs[i]](double factor) { mug->Stretch(factor); });
}

void MugBooster::AddMug()
{
    for (const auto& mug : mMugs) {
        if (mug)
            mug->SetDouble();
    }
    mFilledMugs = 0;
}

// Draws one layer in each frame: all at once would hold up the question that opens.
void MugBooster::FillNextMug()
{
    if (const auto& mug = mMugs[mFilledMugs++])
        mug->Fill();
}

// ---- The finger

void MugBooster::OnUpdate()
{
    ObstacleLayout::OnUpdate();
    if (mFilledMugs < mMugs.size())
        return FillNextMug();
    const QPointF pointer = Input::PointerPosition();
    if (WentFingerDown()) {
        mIsHeld = true;
        mPressPosition = mLastPosition = Input::PressPosition();
    }
    if (!mIsHeld)
        return;
    OnDrag(pointer);
    if (!Input::IsPointerDown()) {
        mIsHeld = false;
        if (Input::WentPointerUp() && mLastPosition == mPressPosition)
            OnPointerClick(pointer);
    }
}

void MugBooster::OnDrag(QPointF pointer)
{
    if (Input::ViewUnder(pointer, FlowerBooster::TAG))
        mLastPosition = pointer;            // the finger brushes the flower, not the mud below
    else if (QLineF(mLastPosition, pointer).length() > POSITION_DIFF_THRESHOLD)
        Wipe(pointer);
}

void MugBooster::Wipe(QPointF to)
{
    for (const auto& mug : mMugs) {
        if (mug)
            mug->Wipe(mLastPosition, to, FINGER);
    }
    mLastPosition = to;
    const bool isFirst = !std::exchange(mIsFirstCleaned, true);
    if (isFirst || QLineF(mLastPositionForSound, to).length() > SOUND_POSITION_DIFF_THRESHOLD) {
        mLastPositionForSound = to;
        PlaySound(Audio::MUD_CLEAN);
    }
    if (isFirst && mListener)
        mListener->OnMugFirstCleaned(this);
}

void MugBooster::OnPointerClick(QPointF pointer)
{
    if (const Button button(Input::ViewUnder(pointer, USABLE_TAG)); button)
        button.Click();
}

void MugBooster::GetCleaned(std::function<void()> onComplete)
{
    double delay = 0;
    for (const auto& mug : mMugs) {
        if (!mug)
            continue;
        const QRectF place = mug.WorldRect();
        Tween::Value(mug.Item(), place.left(), place.right(), CLEANING).After(delay).OnUpdate([mug, place](double x) {
            mug->Wipe({place.left(), place.center().y()}, {x, place.center().y()}, place.height() + 100);
        });
        delay += CLEANING_STEP;
    }
    Tween::Delay(this, delay - CLEANING_STEP + CLEANING, std::move(onComplete));
}

QML_CLASS(MugBooster)
#include "moc_MugBooster.cpp"
