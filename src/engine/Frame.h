#pragma once
#include <QObject>
#include <functional>

// The frame loop. It follows Qt's animation clock: the display's rate in the running game, and time that tests move.
namespace Frame {
enum Order { UPDATE, TWEENS, LATE };     // posted work of other threads runs between UPDATE and TWEENS

void Start();
double Time();          // seconds that the loop has counted; a long stall counts as a short one
double Delta();         // seconds of the current frame
void EachFrame(QObject* owner, Order order, std::function<void()> step);    // ends with its owner
}
