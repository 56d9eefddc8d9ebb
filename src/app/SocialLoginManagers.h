#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "platform/SignInEvents.h"
#include "platform/SignInService.h"
#include <optional>

// What the three sign-in managers have in common. ScreenServices::Login first tells the application object of the pause, which
// closes the connection. When the provider has answered, the connection opens again, and with it the application object
// continues the sign-in: only then do the screens learn who signed in.
class SocialLogin : public QObject
{
public:
    void Login();

protected:
    using Answer = SignInService::Answer;

    explicit SocialLogin(SignInService::Provider provider) : mProvider(provider) {}
    SignInService* Service() const { return SignInService::Get(mProvider); }
    void Continue();

    virtual void TellSuccess(const Answer& account) = 0;
    virtual void TellFailure(const Answer& answer) = 0;

private:
    void OnAnswer(const Answer& answer);

    const SignInService::Provider mProvider;
    std::optional<Answer> mAccount;        // who has signed in, until the screens are told
};

template <class Manager, class Event>
class SocialLoginManager : public SocialLogin, public BaseManager<Manager>
{
public:
    void AddListener(Event* listener) { mListeners.Add(listener); }
    void RemoveListener(Event* listener) { mListeners.Remove(listener); }

protected:
    using SocialLogin::SocialLogin;
    ListenerList<Event> mListeners;
};

class FacebookLoginManager : public SocialLoginManager<FacebookLoginManager, IFacebookLoginEvent>
{
public:
    FacebookLoginManager() : SocialLoginManager(SignInService::FACEBOOK) {}
    void Logout();
    bool FacebookLoggedIn() const;              // true: Facebook remembers the player, and Login needs no screen
    void GetFriendsPlayingThisGame();           // OnGetFacebookFriends gets their ids
    void ContinueFacebookProcess() { Continue(); }

private:
    void TellSuccess(const Answer& account) override;
    void TellFailure(const Answer& answer) override;
};

class AppleLoginManager : public SocialLoginManager<AppleLoginManager, IAppleLoginEvent>
{
public:
    AppleLoginManager() : SocialLoginManager(SignInService::APPLE) {}
    void ContinueLoginProcess() { Continue(); }

private:
    void TellSuccess(const Answer& account) override;
    void TellFailure(const Answer& answer) override;
};

class GoogleLoginManager : public SocialLoginManager<GoogleLoginManager, IGoogleLoginEvent>
{
public:
    GoogleLoginManager() : SocialLoginManager(SignInService::GOOGLE) {}
    void Logout();
    void ContinueLoginProcess() { Continue(); }

private:
    void TellSuccess(const Answer& account) override;
    void TellFailure(const Answer& answer) override;
};
