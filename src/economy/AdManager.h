#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "platform/IAdEvent.h"

// Rewarded videos and interstitials.
class AdManager : public BaseManager<AdManager>
{
public:
    void AddListener(IAdEvent* listener) { mListeners.Add(listener); }
    void RemoveListener(IAdEvent* listener) { mListeners.Remove(listener); }
    void ContinueAdProcess() {}

    bool mIsAskedUserConsent = true;        // false: the law wants the player to be asked, and nobody has yet

private:
    ListenerList<IAdEvent> mListeners;
};
