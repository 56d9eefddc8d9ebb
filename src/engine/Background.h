#pragma once
#include "engine/MainThread.h"
#include <QPointer>
#include <QThreadPool>

// For work that takes too long for one frame, such as decoding a picture. `work` runs on another thread, and `then` gets its result
// on the main thread, unless `owner` has been deleted meanwhile.
template <class Work, class Then>
void RunInBackground(QObject* owner, Work work, Then then)
{
    QThreadPool::globalInstance()->start([owner = QPointer(owner), work = std::move(work), then = std::move(then)]() mutable {
        MainThread::Post([owner = std::move(owner), then = std::move(then), result = work()]() mutable {
            if (owner)
                then(std::move(result));
        });
    });
}
