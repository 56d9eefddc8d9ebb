#include "ui/question/AnswerButtonLayout.h"
#include "core/Extension.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/question/PictureContainerLayout.h"

namespace {
constexpr double CANCEL_CLICK_DISTANCE = 30;        // a finger that moves farther on mud wipes, and doesn't tap
constexpr double BRUSHING_DISTANCE = 60;            // a finger that moves farther between flowers brushes them aside, and doesn't tap
const QString MUG_BOOSTER_MASK_TAG = "MUG_MASK";    // tag of the places where mud is wiped away
const QString FLOWER_TAG = "FlowerBooster";         // tag of flowers, which lie above the mud
}

void AnswerButtonLayout::OnAwake()
{
    BaseLayout::OnAwake();
    mButtonFirstPosition = View(this).LocalPosition();
}

void AnswerButtonLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnAnswer.OnClick([this] {
        if (!mFlowerBoosterObject || Input::FarthestWay() <= BRUSHING_DISTANCE)
            OnButtonClick();
    });
}

AnswerButtonLayout* AnswerButtonLayout::AddListener(IAnswerButtonEvent* listener)
{
    mListeners.append(listener);
    return this;
}

void AnswerButtonLayout::SetAnswerText(const QString& answer)
{
    txtAnswer.SetText(Extension::ToVXCapital(answer));
}

// ---- Looks

void AnswerButtonLayout::SetLook(Look look)
{
    if (look != DEFAULT)
        mOverlay.SetActive(false);      // ends the dimming, so that the right answer also shines for a player who gave none
    if (std::exchange(mLook, look) != look)
        emit lookChanged();
}

void AnswerButtonLayout::SetYielding(bool canButtonBeClicked)
{
    if (std::exchange(mCanButtonBeClicked, canButtonBeClicked) != canButtonBeClicked)
        emit lookChanged();
}

void AnswerButtonLayout::ResetUI()
{
    SetAnswerDefault();
    View(this).SetLocalPosition(mButtonFirstPosition);
    mLastMarkedAnswer = nullptr;
    mIsIceCleaned = false;
    SetVisibility(true);
    SetInteractable(true, false);
    for (const auto& picture : mPictureContainerLayouts)
        picture->Hide();
    mPlayerAnsweredCount = 0;
}

void AnswerButtonLayout::SetAnswerDefault()
{
    if (mLastMarkedAnswer == this)
        mLastMarkedAnswer = nullptr;
    SetLook(DEFAULT);
}

void AnswerButtonLayout::SetAnswerMarked()
{
    if (mLastMarkedAnswer)
        mLastMarkedAnswer->SetAnswerDefault();
    mLastMarkedAnswer = this;
    SetLook(MARKED);
}

void AnswerButtonLayout::SetInteractable(bool isInteracting, bool isTimeOverAndAnswerIsNotMarked)
{
    SetYielding(isInteracting);
    mOverlay.SetActive(isTimeOverAndAnswerIsNotMarked);
}

// ---- Taps

void AnswerButtonLayout::OnButtonClick()
{
    PlaySound(Audio::BUTTON_CLICK);
    if (mLastMarkedAnswer)
        return;
    if (!mCanButtonBeClicked) {
        ReportNotInteractable();
        return;
    }
    SetAnswerMarked();
    for (IAnswerButtonEvent* listener : QList(mListeners))
        listener->OnAnswerButtonClick(this);
}

void AnswerButtonLayout::ReportNotInteractable()
{
    for (IAnswerButtonEvent* listener : QList(mListeners))
        listener->OnAnswerButtonClickButNotInteractable(this);
}

// Mud lies above the answers and takes their touches, so the answer watches the finger itself. Touches of what lies above the mud
// don't count.
void AnswerButtonLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (mMugBoosterObject.IsNull())
        return;
    const bool wentDown = Input::WentPointerDownOn(mMugBoosterObject);
    if (wentDown)
        OnPointerDown();
    if (Input::FarthestWay() > CANCEL_CLICK_DISTANCE)
        mIsDownReady = false;
    if (Input::WentPointerUp() && !Input::IsPointerDown())      // no new wipe has begun in the same frame
        OnPointerUp();
    mIsDownReady &= Input::IsPointerDown();     // also when the system has taken the touch away, without WentPointerUp
    if (wentDown && !mCanButtonBeClicked && mIsIceCleaned && View(this).Contains(Input::PressPosition()))
        ReportNotInteractable();
}

void AnswerButtonLayout::OnPointerDown()
{
    const QPointF pointer = Input::PressPosition();
    mIsDownReady = mCanButtonBeClicked && View(this).Contains(pointer) && Input::ViewUnder(pointer, MUG_BOOSTER_MASK_TAG)
        && !Input::ViewUnder(pointer, FLOWER_TAG);
}

void AnswerButtonLayout::OnPointerUp()
{
    if (!std::exchange(mIsDownReady, false) || !View(this).Contains(Input::PointerPosition()))
        return;
    OnButtonClick();
}

// ---- Players who have chosen this answer

void AnswerButtonLayout::CreatePlayerAvatar(const CustomizationData& customization, const QColor& circleColor)
{
    if (mPlayerAnsweredCount < mPictureContainerLayouts.size())
        mPictureContainerLayouts[mPlayerAnsweredCount++]->SetData(circleColor, customization);
}

void AnswerButtonLayout::ShowAnsweredPlayers()
{
    for (int i = 0; i < mPlayerAnsweredCount; ++i)
        mPictureContainerLayouts[i]->Show();
}

void AnswerButtonLayout::ShowVersusAnsweredPlayerAvatar(const CustomizationData& customization, const QColor& circleColor)
{
    mPictureContainerLayouts.first()->SetData(circleColor, customization)->Show();
}

// ---- Effects of boosters

void AnswerButtonLayout::ApplyShake(int randomSign)
{
    if (mShakeMultiplier <= 0)
        return;
    PlayShakeSound();
    Tween::Cancel(mShakeSound);
    mShakeSound = Tween::Repeat(this, 3, [this] { PlayShakeSound(); });

    // One shake: to one side, over to the other, and back.
    QEasingCurve curve;
    curve.setCustomType([](qreal progress) { return std::sin(progress * 2 * M_PI); });
    const double strength = randomSign * mShakeMultiplier, speed = mShakeMultiplier == 1 ? 1 : 1.5;
    Tween::MoveY(mShaken, strength * 30, 0.1 / speed).After(0.1).Ease(curve).Loop();
    Tween::MoveX(mShaken, strength * 20, 0.17 / speed).After(0.15).Ease(curve).Loop();
    Tween::Rotate(mShaken, strength * 5, 0.17 / speed).After(0.15).Ease(curve).Loop();
}

void AnswerButtonLayout::PlayShakeSound()
{
    PlaySound(Audio::BOOSTER_SHAKE);
}

void AnswerButtonLayout::ShakeOff()
{
    Tween::Cancel(mShakeSound);
    Tween::CancelAll(mShaken.Item());
    mShaken.SetLocalPosition({});
    mShaken.SetRotation(0);
    mShakeMultiplier = 0;
}

void AnswerButtonLayout::FadeOut(double duration)
{
    SetInteractable(false, false);
    Tween::Alpha(View(this), 0, duration).OnComplete([this] { SetVisibility(false); });
}

void AnswerButtonLayout::FadeIn(double duration)
{
    Tween::Alpha(View(this), 1, duration).OnComplete([this] { SetVisibility(true); });
}

void AnswerButtonLayout::CleanRemoveOptionBooster()
{
    Tween::CancelAll(this);         // ends a move or a FadeOut that still runs
    View(this).SetLocalPosition(mButtonFirstPosition);
    SetVisibility(true);
}

QML_CLASS(AnswerButtonLayout)
#include "moc_AnswerButtonLayout.cpp"
