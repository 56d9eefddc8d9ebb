#include "core/Popup.h"
#include "engine/Frame.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"

namespace {
constexpr double UNREAD_TIME = 1;
}

void BasePopup::OnAwake()
{
    BaseController::OnAwake();
    KeepTouches();
    Draw(0);
}

void BasePopup::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnBaseClose, [this] { Hide(); });
}

void BasePopup::PrepareUi()
{
    BaseController::PrepareUi();
    Show();
}

void BasePopup::OnUpdate()
{
    BaseController::OnUpdate();
    if (IsRead())
        return;
    mIsTouched = Input::WentPointerDown() || (mIsTouched && Input::IsPointerDown());
    mUnreadTime = mIsTouched ? UNREAD_TIME : mUnreadTime - Frame::Delta();
}

void BasePopup::OnPointerDown(QPointF worldPosition)
{
    const bool isComing = mState == OPEN && Tween::IsTweening(mAnimation);      // a double tap must not close the popup that it has opened
    if (!isComing && !rtBasePopupContainer.Contains(worldPosition))
        OnPressOutside();
}

void BasePopup::OnPressOutside()
{
    if (IsCancelable())
        Hide();
}

void BasePopup::Show(double)
{
    if (mState != MADE)
        return;
    mState = OPEN;
    PlaySound(Audio::POPUP_OPEN);
    mAnimation = Tween::Value(this, 0, 1, 0.4).Ease(QEasingCurve::OutQuint).OnUpdate([this](double shown) { Draw(shown); });
}

void BasePopup::Hide(bool)
{
    if (std::exchange(mState, CLOSING) == CLOSING)
        return;
    if (IsCancelable())
        Input::SpendTouch();
    OnHide();
    rtBasePopupContainer.SetBlockRaycast(false);        // a closing popup takes no more answers
    Tween::Cancel(mAnimation);
    mAnimation = Tween::Value(this, mShown, 0, 0.4).Ease(QEasingCurve::OutQuint)
        .OnUpdate([this](double shown) { Draw(shown); })
        .OnComplete([this] { HideImmediately(); });
}

// Also closes a popup whose own Hide() refuses to at this moment.
void BasePopup::HideImmediately(bool willItBeDestroyed)
{
    if (std::exchange(mState, CLOSING) != CLOSING)
        OnHide();
    BaseController::HideImmediately(willItBeDestroyed);
}

void BasePopup::Draw(double shown)
{
    mShown = shown;
    rtBasePopupContainer.SetScale(0.8 + 0.2 * shown);
    rtBasePopupContainer.SetAlpha(shown);
    imgBasePopupBackground.SetColor(QColor::fromRgbF(0, 0, 0, float(0.78 * shown)));
}

// ---- BaseSheet

void BaseSheet::Show(double time)
{
    BasePopup::Show(time);
    Slide(0);
}

void BaseSheet::OnHide()
{
    Slide(1);
}

void BaseSheet::Draw(double shown)
{
    BasePopup::Draw(shown);
    rtBasePopupContainer.SetScale(1);
    rtBasePopupContainer.SetAlpha(1);
}

void BaseSheet::Slide(double hidden)
{
    Tween::Cancel(mSlide);
    mSlide = Tween::Value(this, mHidden, hidden, 0.5).Ease(QEasingCurve::OutQuart).OnUpdate([this](double now) {
        mHidden = now;
        rtBottom.SetLocalPositionY(-(300 + rtBasePopupContainer.GetHeight()) * now);
    });
}

QML_CLASS(BasePopup)
QML_CLASS(BaseSheet)
#include "moc_Popup.cpp"
