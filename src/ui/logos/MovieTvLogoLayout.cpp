#include "ui/logos/MovieTvLogoLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void MovieTvLogoLayout::OnStart()
{
    PopIn();
    InvokeRepeating(0, 5, [this] {
        Nod();
        Tween::Rotate(rtClapper1, 0, 0.2).PingPong(6);
    });
}

QML_CLASS(MovieTvLogoLayout)
#include "moc_MovieTvLogoLayout.cpp"
