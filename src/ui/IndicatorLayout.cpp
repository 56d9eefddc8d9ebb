#include "ui/IndicatorLayout.h"
#include "core/ScreenServices.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
QPointer<IndicatorLayout> sInstance;
}

bool IndicatorLayout::IsThere()
{
    return sInstance && !sInstance->IsDestroyed();
}

IndicatorLayout* IndicatorLayout::Create()
{
    if (!IsThere()) {
        sInstance = FromTemplate<IndicatorLayout>("Prefabs/Popups/IndicatorPopup", GetSafeArea());
        sInstance->SetCancelable<IndicatorLayout>(true);
        sInstance->KeepTouches();
    }
    return sInstance;
}

void IndicatorLayout::ShowAtMost(double seconds)
{
    ShowUntilHidden();
    Tween::Delay(sInstance, seconds, [] { HideIndicator(); });
}

void IndicatorLayout::ShowUntilHidden()
{
    Create()->Begin();
}

void IndicatorLayout::HideIndicator()
{
    if (IsThere())
        View(sInstance).Destroy();
}

void IndicatorLayout::Show(double)
{
    Begin();
    Tween::Delay(this, PATIENCE, &ScreenServices::OnAnswerMissing);
}

void IndicatorLayout::Begin()
{
    Tween::CancelAll(this);
    Tween::CancelAll(rtIndicator.Item());
    rtIndicator.SetScale(0);
    Tween::Delay(this, 0.5, [this] { Appear(); });
}

void IndicatorLayout::Appear()
{
    Tween::Scale(rtIndicator, 1, 0.4).Ease(QEasingCurve::OutQuint);
    rtIndicator.SetRotation(0);
    Tween::Rotate(rtIndicator, -720, 5).Loop();
    Tween::Value(this, 0, 0.78, 0.4).Ease(QEasingCurve::OutQuint)
        .OnUpdate([this](double alpha) { imgPopupBackground.SetColor(QColor::fromRgbF(0, 0, 0, float(alpha))); });
}

QML_CLASS(IndicatorLayout)
#include "moc_IndicatorLayout.cpp"
