#pragma once
#include "core/EventManager.h"

// An event with the types of the values that come along. Sender and listeners can't disagree about them.
//
//     inline static const Event<Friend, UserStatusType> FRIENDS_STATUS_CHANGED_EVENT;
//
//     SendEvent(App::FRIENDS_STATUS_CHANGED_EVENT, changed, before);
//
//     void FriendsPage::OnEventReceive(int e, const QVariantList& datas)
//     {
//         App::FRIENDS_STATUS_CHANGED_EVENT.On(e, datas, [this](const Friend& changed, UserStatusType before) { … });
//     }
template <class... Values>
class Event
{
public:
    Event() : mId(EventManager::GetNewEventId()) {}
    operator int() const { return mId; }

    void Send(const Values&... datas) const { EventManager::Instance()->SendEvent(mId, {QVariant::fromValue(datas)...}); }

    // Calls the action when this is the event that was heard, and tells whether it is.
    template <class Action>
    bool On(int e, const QVariantList& datas, Action&& action) const
    {
        if (e != mId)
            return false;
        Call(datas, action, std::index_sequence_for<Values...>());
        return true;
    }

private:
    template <class Action, size_t... Places>
    static void Call(const QVariantList& datas, Action& action, std::index_sequence<Places...>) { action(datas.value(Places).template value<Values>()...); }

    int mId;
};
