/*
 * Checks that an event bus survives the removal of listeners while it delivers an event.
 */
#include "core/EventManager.h"
#include <gtest/gtest.h>

namespace {
struct Recorder : EventListener
{
    QList<int> heard;
    std::function<void()> also;
    void OnEventReceive(int e, const QVariantList&) override
    {
        heard.append(e);
        if (also)
            also();
    }
};
}

TEST(EventBus, AListenerThatLeavesWhileHearingDisturbsNobody)
{
    EventManager bus;
    Recorder first, second, third;
    for (Recorder* listener : {&first, &second, &third})
        bus.AddListener(listener);
    first.also = [&] { bus.RemoveListener(&first); bus.RemoveListener(&second); };

    bus.SendEvent(7);
    // Event 0 reaches nobody: the third listener is still registered here, yet its record below
    // holds only the 7.
    bus.SendEvent(0);
    EXPECT_EQ(first.heard, QList<int>{7});
    EXPECT_EQ(second.heard, QList<int>{}) << "the second listener was removed before its turn";
    EXPECT_EQ(third.heard, QList<int>{7});
}
