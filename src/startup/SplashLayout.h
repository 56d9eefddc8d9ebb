#pragma once
#include "core/BaseLayout.h"

// The picture of the splash scene: the game's emblem, whose flame flickers, in the middle of dancing pieces.
class SplashLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

protected:
    void OnStart() override;

private:
    View wickContainer{this, "wickContainer"};
    View fire1{this, "fire1"};
    View fire2{this, "fire2"};
    View fire3{this, "fire3"};
    ViewList<> rounds{this, "rounds"};
    ViewList<> backgroundShapes{this, "backgroundShapes"};
};
