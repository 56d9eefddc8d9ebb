#include "ui/MenuPopup.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double SMALL = 0.5;       // scale from which the menu grows, and to which it shrinks
}

void MenuPopup::SetListeners()
{
    BaseLayout::SetListeners();
    WhenClicked(btnClosePopup, [this] { Hide(); });
}

void MenuPopup::SetChoice(const Button& button, std::function<void()> action)
{
    button.OnClick([this, action] {
        Hide();
        action();
    });
}

void MenuPopup::OnUpdate()
{
    BaseLayout::OnUpdate();
    const QPointF finger = Input::PointerPosition();
    const bool isFirstFrame = !std::exchange(mIsWatching, true);       // WentPointerDown may still mean the touch that opened the menu
    if (!isFirstFrame && Input::WentPointerDown() && !imgMenu.Contains(finger) && !btnClosePopup.Contains(finger))
        Hide();
}

void MenuPopup::Show(double)
{
    PlaySound(Audio::POPUP_OPEN);
    cgPopup.SetScale(SMALL);
    cgPopup.SetAlpha(0);
    Tween::Scale(cgPopup, 1, 0.3).Ease(QEasingCurve::OutQuint);
    Tween::Alpha(cgPopup, 1, 0.2);
}

void MenuPopup::Hide(bool willItBeDestroyed)
{
    if (std::exchange(mIsClosing, true))
        return;
    Input::SpendTouch();
    Tween::CancelAll(cgPopup.Item());
    Tween::Scale(cgPopup, SMALL, 0.3).Ease(QEasingCurve::OutQuint).OnComplete([this, willItBeDestroyed] { BaseLayout::Hide(willItBeDestroyed); });
    Tween::Alpha(cgPopup, 0, 0.1);
}

QML_CLASS(MenuPopup)
#include "moc_MenuPopup.cpp"
