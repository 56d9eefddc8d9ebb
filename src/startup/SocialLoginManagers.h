#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "platform/SignInEvents.h"

// The sign-in providers as the game uses them. A sign-in closes the game's connection while the provider's screen is open,
// and is continued when the connection is back.
template <class Manager, class Event>
class SocialLoginManager : public BaseManager<Manager>
{
public:
    void AddListener(Event* listener) { mListeners.Add(listener); }
    void RemoveListener(Event* listener) { mListeners.Remove(listener); }

protected:
    ListenerList<Event> mListeners;
};

class FacebookLoginManager : public SocialLoginManager<FacebookLoginManager, IFacebookLoginEvent>
{
public:
    void ContinueFacebookProcess() {}
};

class AppleLoginManager : public SocialLoginManager<AppleLoginManager, IAppleLoginEvent>
{
public:
    void ContinueLoginProcess() {}
};

class GoogleLoginManager : public SocialLoginManager<GoogleLoginManager, IGoogleLoginEvent>
{
public:
    void ContinueLoginProcess() {}
};
