#pragma once
#include "core/BaseLayout.h"

// A shape in the background of a screen. It drifts and turns from the start on, and bounces off the edges of its parent.
class BackgroundShapeLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double mass MEMBER mMass)
    Q_PROPERTY(double inertia MEMBER mInertia)

protected:
    void OnStart() override;
    void OnUpdate() override;

private:
    double mMass = 1, mInertia = 10;
    QPointF mRandomDirection, mVelocity;
    double mSpin = 0;       // degrees a second
};
