#include "ui/logos/TechnologyLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void TechnologyLogoLayout::OnStart()
{
    PopIn();
    Nod();
    for (const View& light : rtLights)
        Tween::Alpha(light, 0.2, 0.7).After(1).PingPong().Ease(QEasingCurve::InOutQuart);
}

QML_CLASS(TechnologyLogoLayout)
#include "moc_TechnologyLogoLayout.cpp"
