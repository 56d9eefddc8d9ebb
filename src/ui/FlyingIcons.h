#pragma once
#include "engine/Views.h"

// A gain made visible: copies of an icon burst out in the middle of a layer and fly into the icon, one after the other.
namespace FlyingIcons {
void Fly(const View& layer, const Image& icon, int count, double delay, const std::function<void()>& onFirstLanded, const std::function<void()>& onLastLanded);
void Stop(const View& layer);       // in the middle; nothing lands any more
}
