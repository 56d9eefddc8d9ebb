#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include <QVariantList>

class EventListener
{
public:
    virtual ~EventListener() = default;
    virtual void OnEventReceive(int e, const QVariantList& datas) = 0;
};

// Lets screens, managers and the application object tell each other about changes without knowing each other.
class EventManager : public BaseManager<EventManager>
{
public:
    // 1, 2, 3 ... An event gets its number by being declared: see Event.h.
    static int GetNewEventId();

    void AddListener(EventListener* listener) { mListeners.Add(listener); }
    void RemoveListener(EventListener* listener) { mListeners.Remove(listener); }
    void SendEvent(int e, const QVariantList& datas = {});

private:
    ListenerList<EventListener> mListeners;
};
