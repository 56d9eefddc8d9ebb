#include "unshown/BackgroundShapeLayout.h"
#include "core/MathUtils.h"
#include "engine/Frame.h"
#include "engine/QmlClass.h"

namespace {
constexpr double PUSH = 100, PUSH_SECONDS = 0.02;
}

void BackgroundShapeLayout::OnStart()
{
    mRandomDirection = {MathUtils::Random(-20, 20), double(QRandomGenerator::global()->bounded(-20, 20))};
    mVelocity = mRandomDirection * PUSH * PUSH_SECONDS / mMass;
    mSpin = PUSH / mInertia;
}

void BackgroundShapeLayout::OnUpdate()
{
    View self(this);
    if (!self.IsDrawn())
        return;
    const QPointF place = self.LocalPosition();
    const auto turnBack = [](double& speed, double at, double edge) {
        if (std::abs(at) > edge)
            speed = std::copysign(speed, -at);
    };
    turnBack(mVelocity.rx(), place.x(), self.Parent().GetWidth() / 2);
    turnBack(mVelocity.ry(), place.y(), self.Parent().GetHeight() / 2);
    self.SetLocalPosition(place + mVelocity * Frame::Delta());
    self.SetRotation(self.Rotation() + mSpin * Frame::Delta());
}

QML_CLASS(BackgroundShapeLayout)
#include "moc_BackgroundShapeLayout.cpp"
