#pragma once
#include "core/BaseManager.h"
#include "core/PoolObjectDataType.h"
#include "engine/View.h"
#include <QHash>
#include <QQueue>

// Keeps the rows that long lists have done with, so that the next list need not make new ones.
class PoolManager : public BaseManager<PoolManager>
{
public:
    // A row with scale 1; its place, content and size are the caller's to set.
    View PullFromPool(PoolObjectType objectType, const View& parent);
    void PushToPool(const View& go, PoolObjectType objectType);       // the caller has no more to do with it

private:
    struct Parked
    {
        View row;
        QString language;       // of the texts that its template has written into the row
    };
    View Ground();

    View mGround;       // where rows are parked, unseen
    QHash<PoolObjectType, QQueue<Parked>> mPool;
};
