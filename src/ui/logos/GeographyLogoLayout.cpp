#include "ui/logos/GeographyLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double BESIDE = 600;      // x at which the map is out of sight
}

void GeographyLogoLayout::PrepareUi()
{
    CategoryLogoLayout::PrepareUi();
    rtMap.SetLocalPositionX(BESIDE);
}

void GeographyLogoLayout::OnStart()
{
    PopIn();
    Tween::MoveX(rtMap, -BESIDE, 1).Loop(2).OnComplete([this] { ComeToRest(); });
    InvokeRepeating(5, 5, [this] { Tween::MoveX(rtMap, -BESIDE, 0.85).OnComplete([this] { ComeToRest(); }); });
}

void GeographyLogoLayout::ComeToRest()
{
    rtMap.SetLocalPositionX(BESIDE);
    Tween::MoveX(rtMap, 0, 2).Ease(QEasingCurve::OutQuart);
}

QML_CLASS(GeographyLogoLayout)
#include "moc_GeographyLogoLayout.cpp"
