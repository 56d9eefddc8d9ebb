#include "engine/MainThread.h"
#include <mutex>
#include <vector>

namespace {
std::mutex sMutex;
std::vector<std::function<void()>> sPosted;
}

void MainThread::Post(std::function<void()> action)
{
    const std::lock_guard lock(sMutex);
    sPosted.push_back(std::move(action));
}

void MainThread::RunPosted()
{
    std::vector<std::function<void()>> actions;
    {
        const std::lock_guard lock(sMutex);
        actions.swap(sPosted);
    }
    for (const auto& action : actions)
        action();
}
