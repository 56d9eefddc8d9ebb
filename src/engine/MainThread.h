#pragma once
#include <functional>

// Actions from other threads, run on the main thread in the next frame, in the order in which they came.
namespace MainThread {
void Post(std::function<void()> action);
void RunPosted();      // once in a frame, by the frame loop
}
