#include "ui/TooltipPopup.h"
#include "engine/CanvasController.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include "engine/Tween.h"

namespace {
constexpr double MARGIN = 40;       // distance from the sides of the screen
}

TooltipPopup* TooltipPopup::Create(const View& parent)
{
    return FromTemplate<TooltipPopup>("Prefabs/Popups/TooltipPopup", parent);
}

TooltipPopup* TooltipPopup::SetData(const View& target, const QString& text)
{
    txtTooltip.SetText(text);
    rtToolTip.RebuildLayout();

    const QRectF rtGo = target.WorldRect();
    const bool isAbove = target.WorldPosition().y() < 0;
    const double distance = (rtGo.height() + rtToolTip.GetHeight()) / 2 + rtArrow.GetHeight();
    const double room = (Stage::Canvas()->width() - rtToolTip.GetWidth()) / 2 - MARGIN;
    rtToolTip.SetWorldPosition({qBound(-room, rtGo.center().x(), room), rtGo.center().y() + (isAbove ? distance : -distance)});
    rtArrow.SetWorldPosition({rtGo.center().x(), 0});
    rtArrow.SetLocalPositionY(rtContent.GetHeight() * (isAbove ? -0.5 : 0.5));
    rtArrow.SetRotation(isAbove ? 180 : 0);

    rtToolTip.SetScale(0);
    Show();
    Tween::Delay(this, 6, [this] { Hide(); });
    return this;
}

void TooltipPopup::Show(double)
{
    if (Tween::IsTweening(rtToolTip.Item()))
        return;
    PlaySound(Audio::POPUP_OPEN);
    Tween::Scale(rtToolTip, 1, 0.3).Ease(QEasingCurve::OutBack);
}

void TooltipPopup::Hide(bool)
{
    if (Tween::IsTweening(rtToolTip.Item()))
        return;
    Tween::Scale(rtToolTip, 0, 0.3).Ease(QEasingCurve::InBack).OnComplete([this] { BaseLayout::Hide(true); });
}

QML_CLASS(TooltipPopup)
#include "moc_TooltipPopup.cpp"
