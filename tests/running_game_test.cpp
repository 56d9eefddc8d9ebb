/*
 * Checks that a second start of the game passes on what it was to open to the one already running,
 * and that HandOver() returns false when there is none.
 */
#include "engine/Device.h"
#include "platform/RunningGame.h"
#include <QTemporaryDir>
#include <QTest>
#include <atomic>
#include <gtest/gtest.h>
#include <thread>

TEST(RunningGame, IsToldWhatASecondOneWasToOpen)
{
    QTemporaryDir folder;
    Device::SetDataFolder(folder.path());
    EXPECT_FALSE(RunningGame::HandOver({"alone"}));
    QStringList heard;
    RunningGame::Listen([&heard](const QStringList& opened) { heard = opened; });
    std::atomic<int> taken = -1;
    // The second game needs a thread of its own, because this one has to process events while
    // HandOver() waits for an answer.
    std::thread second([&taken] { taken = RunningGame::HandOver({"", "brainwisp://open?lobby=k1"}); });
    EXPECT_TRUE(QTest::qWaitFor([&taken] { return taken != -1; }, 60'000));
    second.join();
    EXPECT_EQ(taken, 1);
    EXPECT_EQ(heard, QStringList({"", "brainwisp://open?lobby=k1"}));
    Device::SetDataFolder({});
}
