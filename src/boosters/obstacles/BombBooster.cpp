/*
 * Each bomb rolls between two turning points, and a finger on one starts the explosion. Rolling
 * lives on tweens: a finished move calls Roll again with the other direction. Touches are polled
 * in OnUpdate, where a finger that came down stays armed until it lifts, meets a bomb or
 * SetInteractable is called. The listener hears of the touch before the explosion starts, and of
 * its end after flash and smoke.
 */
#include "boosters/obstacles/BombBooster.h"
#include "core/MathUtils.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double SPARK_TIME = 0.08, FLASH = 0.45, SMOKE = 2, FRAME_TIME = 0.05;
constexpr int GROWING_FROM = 2, GROWING_TO = 5;         // frames of the explosion
}

BombBooster* BombBooster::AddListener(IBombBoosterEvent* listener)
{
    mListener = listener;
    return this;
}

void BombBooster::SetInteractable(bool isInteractable)
{
    mIsInteractable = isInteractable;
    mIsMouseButtonDown = false;         // a finger that is down already sets no bomb off later
}

// ---- Rolling

void BombBooster::OnAwake()
{
    ObstacleLayout::OnAwake();
    for (const View& bomb : mBombObjects)
        bomb.SetLocalPositionX(MathUtils::Random(-1, 1) * Limit(bomb));
}

void BombBooster::OnStart()
{
    ObstacleLayout::OnStart();
    for (const View& bomb : mBombObjects)
        Roll(bomb, MathUtils::GetRandomSign());
    Tween::Repeat(this, SPARK_TIME, [this] {
        for (const View& spark : mSparkObjects)
            spark.SetRotation(MathUtils::Random(0, 360));
    });
}

// How far a bomb rolls from the middle: there it turns, or it would leave the answers.
double BombBooster::Limit(const View& bomb) const
{
    return (width() - bomb.GetWidth()) / 2;
}

// After each turn a bomb has another speed.
void BombBooster::Roll(const View& bomb, int direction)
{
    const double x = bomb.LocalPosition().x(), turn = direction * Limit(bomb);
    // Measured to the full width, beyond the turning point, so the speed isn't zero even for a
    // bomb that stands at its turn. In a width of 1000 a bomb of 100 turns at 450: from -450 with
    // a draw of 5 the speed is 1450 / 5 = 290, and the way of 900 takes about 3.1 seconds.
    const double speed = qAbs(direction * width() - x) / MathUtils::Random(3, 6);
    // Without this the looping spin of the last stretch would run on beside the new one.
    Tween::CancelAll(bomb.Item());
    Tween::Rotate(bomb, bomb.Rotation() + 360 * MathUtils::GetRandomSign(), MathUtils::Random(1, 39)).Loop();
    Tween::MoveX(bomb, turn, qAbs(turn - x) / speed).OnComplete([this, bomb, direction] { Roll(bomb, -direction); });
}

// ---- Exploding

void BombBooster::OnUpdate()
{
    ObstacleLayout::OnUpdate();
    if (!mIsInteractable)
        return;
    mIsMouseButtonDown |= WentFingerDown();
    if (mIsMouseButtonDown)
        CheckMousePositionByBombs(Input::PointerPosition());
    // Cleared after the check, so a touch that comes and goes within one frame still counts.
    mIsMouseButtonDown &= Input::IsPointerDown();
}

void BombBooster::CheckMousePositionByBombs(QPointF pointer)
{
    for (const View& bomb : mBombObjects) {
        if (!bomb || QLineF(bomb.WorldPosition(), pointer).length() >= bomb.GetWidth() / 2)
            continue;
        // One press sets off one bomb: the finger must come down again for the next.
        mIsMouseButtonDown = false;
        if (mListener)
            mListener->OnBombClick(this);
        StartExplosionAnimation(bomb);
        return;
    }
}

void BombBooster::StartExplosionAnimation(const View& bomb)
{
    imgExplosion.SetLocalPosition(bomb.PositionIn(View(this)));
    imgExplosion.SetActive(true);
    Tween::Value(this, 0, 1, FLASH).Ease(QEasingCurve::InExpo).OnUpdate([this](double alpha) { imgLight.SetAlpha(alpha); }).OnComplete([this] {
        Tween::Delay(this, SMOKE, [this] {
            imgExplosion.SetActive(false);
            if (mListener)
                mListener->OnExplosionAnimationOver();
        });
    });
    for (int i = 0; i < mExplosionSprites.size(); ++i) {
        Tween::Delay(this, i * FRAME_TIME, [this, i] {
            imgExplosion.SetSprite(Sprites::Get(mExplosionSprites[i]));
            imgExplosion.SetNativeSize();
            // Frames 2 to 5 grow through 0.7, 0.8, 0.9 and 1.0, the others have full size.
            imgExplosion.SetScale(i >= GROWING_FROM && i <= GROWING_TO ? (i + 5) / 10.0 : 1);
        });
    }
}

QML_CLASS(BombBooster)
#include "moc_BombBooster.cpp"
