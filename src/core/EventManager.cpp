#include "core/EventManager.h"

int EventManager::GetNewEventId()
{
    static int sEventIdIndex = 0;
    return ++sEventIdIndex;
}

void EventManager::SendEvent(int e, const QVariantList& datas)
{
    if (e != 0)     // no event has this number: its declaration has not run
        mListeners.ForEach([&](EventListener* listener) { listener->OnEventReceive(e, datas); });
}
