#include "core/Popup.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void BasePopup::OnAwake()
{
    BaseController::OnAwake();
    setAcceptedMouseButtons(Qt::AllButtons);
    Draw(0);
}

void BasePopup::SetListeners()
{
    BaseController::SetListeners();
    btnBaseClose.OnClick([this] {
        PlaySound(Audio::BUTTON_CLICK);
        Hide();
    });
}

void BasePopup::PrepareUi()
{
    BaseController::PrepareUi();
    Show();
}

void BasePopup::OnPointerDown(QPointF worldPosition)
{
    if (!rtBasePopupContainer.Contains(worldPosition))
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
    OnHide();
    rtBasePopupContainer.SetBlockRaycast(false);        // a second tap is no second answer
    Tween::Cancel(mAnimation);
    mAnimation = Tween::Value(this, mShown, 0, 0.4).Ease(QEasingCurve::OutQuint)
        .OnUpdate([this](double shown) { Draw(shown); })
        .OnComplete([this] { HideImmediately(); });
}

void BasePopup::Draw(double shown)
{
    mShown = shown;
    rtBasePopupContainer.SetScale(0.8 + 0.2 * shown);
    rtBasePopupContainer.SetAlpha(shown);
    imgBasePopupBackground.SetColor(QColor::fromRgbF(0, 0, 0, float(0.78 * shown)));
}

QML_CLASS(BasePopup)
#include "moc_Popup.cpp"
