#include "core/PoolManager.h"
#include "core/LocalizationManager.h"
#include "engine/Stage.h"

View PoolManager::PullFromPool(PoolObjectType objectType, const View& parent)
{
    QQueue<Parked>& parked = mPool[objectType];
    View row;
    while (row.IsNull() && !parked.isEmpty()) {
        const Parked next = parked.dequeue();
        if (next.language == LocalizationManager::GetLanguageCode())
            row = next.row;
        else
            next.row.Destroy();
    }
    if (row.IsNull()) {
        row = View(Stage::Instantiate(PoolObjectDataType::PathOfByType(objectType), parent.Item()));
        row.Item()->setObjectName(PoolObjectDataType::ALL[size_t(objectType)]->mName);
    } else {
        row.SetParent(parent);
        row.SetActive(true);
    }
    row.SetScale(1);
    return row;
}

void PoolManager::PushToPool(const View& go, PoolObjectType objectType)
{
    if (go.IsNull())
        return;
    go.SetActive(false);
    go.SetParent(Ground());
    go.SetLocalPosition({});
    go.Item()->setObjectName(PoolObjectDataType::ALL[size_t(objectType)]->mName);
    mPool[objectType].enqueue({go, LocalizationManager::GetLanguageCode()});
}

View PoolManager::Ground()
{
    if (mGround.IsNull()) {
        auto* ground = new QQuickItem(Stage::TopLayer());
        ground->setVisible(false);
        mGround = View(ground);
    }
    return mGround;
}
