#pragma once
#include "engine/View.h"

// Small stars that fly apart, as round a right answer. They go by themselves.
namespace Burst {
void Play(const View& parent, QPointF worldPosition);
}
