#include "core/EventManager.h"

int EventManager::GetNewEventId()
{
    static int sEventIdIndex = 0;
    return ++sEventIdIndex;
}

void EventManager::SendEvent(int e, const QVariantList& datas)
{
    if (e != 0)     // 0: the event is a static object that hasn't been constructed yet
        mListeners.ForEach([&](EventListener* listener) { listener->OnEventReceive(e, datas); });
}
