#pragma once
#include <QObject>
#include <functional>

// The frame loop. It runs on Qt's animation clock, which ticks at the display's rate; in tests only the test moves it.
namespace Frame {
enum Order { UPDATE, TWEENS, LATE };     // between UPDATE and TWEENS the actions given to MainThread::Post run

void Start();
double Time();          // seconds since the start; a stall counts as a third of a second at most
double Delta();         // seconds since the last frame
void EachFrame(QObject* owner, Order order, std::function<void()> step);    // calls `step` in each frame, until `owner` is deleted
}
