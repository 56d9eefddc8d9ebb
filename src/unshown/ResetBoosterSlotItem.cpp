#include "unshown/ResetBoosterSlotItem.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/Owned.h"
#include <QRandomGenerator>

namespace {
constexpr double IMAGES_Y_DIFF = 160, MAX_SCALE = 0.7, MIN_SCALE = 0.6, MIN_ALPHA = 0.5;
constexpr double START_TIME = 0.3, FASTEST = 0.08, SLOWEST = 0.6, TIME_STEP = 0.08;
constexpr int LEAST_STEPS = 40, MOST_STEPS = 59;

void Place(const Image& image, double y, double closeness)
{
    image.SetLocalPositionY(y);
    image.SetScale(MIN_SCALE + (MAX_SCALE - MIN_SCALE) * closeness);
    image.SetAlpha(MIN_ALPHA + (1 - MIN_ALPHA) * closeness);
}

QList<int> GetAvailableBoosters()
{
    QList<int> ids;
    for (const BoosterData& booster : GetOwned(AppPlayer::Instance()->GetMyUser(), ItemType::BOOSTER, AppConfig::Instance()->GetBoostersData().boosters))
        ids.append(booster.id);
    return ids;
}
}

ResetBoosterSlotItem* ResetBoosterSlotItem::Create(const View& parent)
{
    return FromTemplate<ResetBoosterSlotItem>("Prefabs/Items/ResetBoosterSlotItem", parent);
}

void ResetBoosterSlotItem::SetData(int current, const QList<Sprite>& boosterSprites, const QList<Sprite>& boosterSelectedSprites,
    std::function<void()> onAnimComplete)
{
    mBoosterSprites = boosterSprites;
    mBoosterSelectedSprites = boosterSelectedSprites;
    mOnAnimComplete = std::move(onAnimComplete);
    mCurrentItemId = current;
    mCentre = 2;
    const qsizetype count = boosterSprites.size();
    for (int i = 0; i < images.size(); ++i) {
        images[i].SetSprite(count > 0 ? boosterSprites[(i + current + count - 3) % count] : Sprite());
        Place(images[i], IMAGES_Y_DIFF * (mCentre - i), i == mCentre);
    }
    mAvailableBoosters = GetAvailableBoosters();
    if (!mAvailableBoosters.contains(current))
        mAvailableBoosters.prepend(current);
}

void ResetBoosterSlotItem::StartAnimation(double delay)
{
    if (std::exchange(mIsAnimating, true))
        return;
    mTargetItemId = 0;
    mAnimTime = START_TIME;
    mStepsLeft = QRandomGenerator::global()->bounded(LEAST_STEPS, MOST_STEPS + 1);
    Tween::Delay(this, delay, [this] { Animate(); });
}

void ResetBoosterSlotItem::Animate()
{
    const bool isSlowingDown = mStepsLeft < 1 && mTargetItemId != 0;
    mAnimTime = isSlowingDown ? qMin(SLOWEST, mAnimTime + TIME_STEP) : qMax(FASTEST, mAnimTime - TIME_STEP);
    if (mStepsLeft % 4 == 0)
        PlaySound(Audio::WHEEL_SPIN);
    Tween::Value(this, 0, 1, mAnimTime).OnUpdate([this](double way) {
        for (int place = -2; place < 2; ++place)
            Place(ImageAt(place), -IMAGES_Y_DIFF * (place + way), place == -1 ? way : place == 0 ? 1 - way : 0);
    }).OnComplete([this] { OnStepEnded(); });
}

int ResetBoosterSlotItem::BoosterBefore(int steps) const
{
    const qsizetype count = mAvailableBoosters.size();
    return mAvailableBoosters[(mAvailableBoosters.indexOf(mCurrentItemId) + steps * (count - 1)) % count];
}

void ResetBoosterSlotItem::OnStepEnded()
{
    mCurrentItemId = BoosterBefore(1);
    const Image& next = ImageAt(1);             // this image has left at the bottom and comes back at the top
    next.SetSprite(mBoosterSprites.value(BoosterBefore(2) - 1));
    Place(next, 2 * IMAGES_Y_DIFF, 0);
    mCentre = (mCentre + 3) % 4;
    --mStepsLeft;
    if (mIsSkipped) {
        mCurrentItemId = mTargetItemId;
        Stop(0.01);
    } else if (mStepsLeft < 1 && mAnimTime == SLOWEST && mCurrentItemId == mTargetItemId) {
        Stop(0.1);
    } else {
        Animate();
    }
}

void ResetBoosterSlotItem::Stop(double popTime)
{
    PlaySound(Audio::CLAIM_GEM);
    Tween::Scale(ImageAt(0), 1, popTime).Ease(QEasingCurve::OutBack).OnComplete([this] {
        ImageAt(0).SetSprite(mBoosterSelectedSprites.value(mCurrentItemId - 1));
        mIsAnimating = false;
        mOnAnimComplete();
    });
}

QML_CLASS(ResetBoosterSlotItem)
#include "moc_ResetBoosterSlotItem.cpp"
