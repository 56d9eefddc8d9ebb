#pragma once
#include <functional>

// Runs actions of other threads on the main thread: in the next frame, in the order in which they were posted.
namespace MainThread {
void Post(std::function<void()> action);
void RunPosted();      // called by the frame loop, once in each frame
}
