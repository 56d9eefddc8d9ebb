#pragma once
#include "engine/Views.h"

// Shows a gain: `count` copies of `icon` appear in the middle of `layer` and fly to `icon`, one after the other.
namespace FlyingIcons {
void Fly(const View& layer, const Image& icon, int count, double delay, const std::function<void()>& onFirstLanded, const std::function<void()>& onLastLanded);
void Stop(const View& layer);       // destroys the icons in flight: onFirstLanded and onLastLanded aren't called any more
}
