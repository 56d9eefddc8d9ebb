/*
 * Taps are counted down until the block breaks. They come in by one of two ways, chosen by
 * IsCovered: the button's press when the ice lies open, or a look at the finger in OnUpdate when
 * something covers it. As the two exclude each other, a touch isn't counted twice. Both end in
 * TakeTap, which widens the crack or breaks the ice and tells the listener.
 */
#include "boosters/obstacles/IceBooster.h"
#include "core/MathUtils.h"
#include "engine/Input.h"
#include "engine/Picture.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double FLIGHT = 0.7, GRAVITY = 1900;
constexpr int CRACK_CHIPS = 4, BREAK_CHIPS = 12;
}

IceBooster* IceBooster::AddListener(IIceBoosterEvent* listener)
{
    mListener = listener;
    return this;
}

IceBooster* IceBooster::SetClickLife(int count)
{
    mRemainingClickLife = count;
    // The last tap breaks the ice and needs no crack, hence count - 1. With 3 taps and a width of
    // 300 the mask grows by 150 at each of the first two. qMax keeps a count of 1 from dividing by
    // zero. The width is read here, so the block must have its size by now.
    mMaskWidthForEachClick = width() / qMax(1, count - 1);
    return this;
}

IceBooster* IceBooster::SetInteractable(bool isInteracting)
{
    mIsInteracting = isInteracting;
    return this;
}

// The ice cracks when the finger comes down, not when it lifts.
void IceBooster::SetListeners()
{
    BaseLayout::SetListeners();
    btnBooster.OnPressed([this] { OnBoosterClick(false); });
}

void IceBooster::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (IsCovered() && mIsInteracting && View(this).Contains(Input::PressPosition()) && Input::WentPointerDownOn(View(this).Parent()))
        TakeTap();
}

void IceBooster::OnBoosterClick(bool isInstantBooster)
{
    // An instant booster passes both the cover and a block that is set not to interact.
    if (isInstantBooster || (mIsInteracting && !IsCovered()))
        TakeTap();
}

void IceBooster::TakeTap()
{
    if (--mRemainingClickLife > 0) {
        PlaySound(Audio::ICE_HIT);
        ThrowChips(Input::PressPosition(), 60, CRACK_CHIPS);
        rtCrackMask.SetWidth(rtCrackMask.GetWidth() + mMaskWidthForEachClick);
        return;
    }
    PlaySound(Audio::ICE_BREAK);
    ThrowChips(View(this).WorldPosition(), width(), BREAK_CHIPS);
    Hide(true);
    if (mListener)
        mListener->OnIceCleaned(this);
}

// Chips fly up and fall. They belong to the block's parent, as the block itself may be gone by then.
void IceBooster::ThrowChips(QPointF place, double spread, int count) const
{
    const View chips(new QQuickItem(parentItem()));
    chips.Item()->setZ(z() + 0.5);
    chips.SetWorldPosition(place);
    for (int i = 0; i < count; ++i) {
        auto* picture = new Picture(chips.Item());
        // Each chip gets its own slice of the spread: of 4 chips over 60 the first starts between
        // -30 and -15. The sideways speed grows with x, so the chips fly apart.
        const double size = MathUtils::Random(28, 44), x = spread * ((i + MathUtils::Random(0, 1)) / count - 0.5), turn = MathUtils::Random(-360, 360);
        const QPointF speed(x * 200 / spread + MathUtils::Random(-160, 160), MathUtils::Random(350, 750));
        picture->SetSource("Obstacles/Chip");
        picture->setSize({size, size});
        Tween::Value(picture, 0, FLIGHT, FLIGHT).OnUpdate([chip = View(picture), x, speed, turn](double time) {
            chip.SetLocalPosition({x + speed.x() * time, speed.y() * time - GRAVITY * time * time / 2});
            chip.SetRotation(turn * time);
            // Full until the last sixth of a second, then fading to nothing at the end of the
            // flight.
            chip.SetAlpha(qMin(1.0, (FLIGHT - time) * 6));
        });
    }
    // The pictures are children of this holder and go with it when their flight is over.
    chips.Destroy(FLIGHT);
}

QML_CLASS(IceBooster)
#include "moc_IceBooster.cpp"
