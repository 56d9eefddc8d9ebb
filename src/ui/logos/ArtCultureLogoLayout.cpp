#include "ui/logos/ArtCultureLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

namespace {
constexpr double ASIDE = 6;
}

void ArtCultureLogoLayout::OnStart()
{
    mLeftEyePositionX = rtEyeLeft.LocalPosition().x();
    mRightEyePositionX = rtEyeRight.LocalPosition().x();
    PopIn();
    Look(ASIDE, 1);
}

void ArtCultureLogoLayout::Look(double aside, double delay)
{
    Tween::MoveX(rtEyeLeft, mLeftEyePositionX + aside, 0.3).After(delay).Ease(QEasingCurve::InOutQuart);
    Tween::MoveX(rtEyeRight, mRightEyePositionX + aside, 0.3).After(delay).Ease(QEasingCurve::InOutQuart)
        .OnComplete([this, aside] { Look(ASIDE - aside, 0.8); });
}

QML_CLASS(ArtCultureLogoLayout)
#include "moc_ArtCultureLogoLayout.cpp"
