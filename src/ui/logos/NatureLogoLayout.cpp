#include "ui/logos/NatureLogoLayout.h"
#include "core/MathUtils.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void NatureLogoLayout::PrepareUi()
{
    CategoryLogoLayout::PrepareUi();
    SetCloudsVisibility(false);
}

void NatureLogoLayout::OnStart()
{
    PopIn([this] {
        SetCloudsVisibility(true);
        StartCloudsAnim();
    });
}

void NatureLogoLayout::SetCloudsVisibility(bool isVisible)
{
    for (const View& cloud : rtClouds)
        cloud.SetAlpha(isVisible ? 1 : 0);
}

void NatureLogoLayout::StartCloudsAnim()
{
    Drift(rtClouds[0], MathUtils::Random(6, 9), 0);
    Drift(rtClouds[1], MathUtils::Random(6, 9), MathUtils::Random(2, 2.5));
    Drift(rtClouds[2], MathUtils::Random(6, 9), MathUtils::Random(2.5, 3));
}

// Moves the cloud from just beyond the right edge of the screen to just beyond the left one, again and again.
void NatureLogoLayout::Drift(const View& cloud, double seconds, double delay)
{
    const View safeArea = GetSafeArea();
    const double middle = safeArea.PositionIn(rtLogoLayout).x(), way = safeArea.GetWidth() / 2 + cloud.GetWidth();
    cloud.SetLocalPositionX(middle + way);
    Tween::MoveX(cloud, middle - way, seconds).After(delay)
        .OnComplete([=, this] { Drift(cloud, seconds, MathUtils::Random(1, 3)); });
}

QML_CLASS(NatureLogoLayout)
#include "moc_NatureLogoLayout.cpp"
