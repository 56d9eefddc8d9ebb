#include "engine/MovingSprite.h"
#include <cmath>
#include <numbers>

MovingSprite::Layer::Pose MovingSprite::Layer::At(double seconds) const
{
    Pose pose{{}, angle, 1, opacity};
    if (motion == REST)
        return pose;
    const double round = std::fmod(seconds / time + start, 1);
    const double wave = std::sin(2 * std::numbers::pi * round);
    switch (motion) {
    case TURN: pose.angle += 360 * round; break;
    case SWAY: pose.angle += amount * wave; break;
    case FLOAT: pose.offset.setY(-amount * wave); break;
    case SLIDE: pose.offset.setX(amount * wave); break;
    case ORBIT: pose.offset = {amount * std::cos(2 * std::numbers::pi * round), amount * wave}; break;
    case PULSE: pose.scale = 1 + amount * wave; break;
    case TWINKLE: pose.opacity *= 1 - amount * (1 + wave) / 2; break;
    case REST: break;
    }
    return pose;
}

QRectF MovingSprite::Layer::Reach() const
{
    const QSizeF half = size / 2 * (motion == PULSE ? 1 + amount : 1);
    const double x = half.width() + (motion == SLIDE || motion == ORBIT ? amount : 0);
    const double y = half.height() + (motion == FLOAT || motion == ORBIT ? amount : 0);
    return {place.x() - x, place.y() - y, 2 * x, 2 * y};
}
