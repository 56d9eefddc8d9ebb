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
    void PushToPool(const View& go, PoolObjectType objectType);       // the caller must not use the row any more

private:
    struct Parked
    {
        View row;
        QString language;       // the template has written the row's texts in this language
    };
    View Ground();

    View mGround;       // the hidden parent of the rows in the pool
    QHash<PoolObjectType, QQueue<Parked>> mPool;
};
