#pragma once
#include "engine/View.h"

// Small stars that fly apart, as around a right answer, and vanish by themselves.
namespace Burst {
void Play(const View& parent, QPointF worldPosition);
}
