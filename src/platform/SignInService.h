#pragma once
#include <QString>
#include <functional>

// A provider with whose accounts players sign in. Its own screen covers the game until it answers.
class SignInService
{
public:
    enum Provider { FACEBOOK, APPLE, GOOGLE };

    struct Answer
    {
        enum Outcome { SIGNED_IN, CANCELED, FAILED } outcome;
        QString error;                              // of a failure, if the provider names it
        QString id, token, email, name;             // of the account; empty where the provider doesn't tell
        QString nickname, givenName, familyName;    // Apple's, in place of the name
        Answer(Outcome outcome = FAILED, const QString& error = {}) : outcome(outcome), error(error) {}
    };

    static SignInService* Get(Provider provider);   // nullptr where the device lacks the provider

    virtual ~SignInService() = default;
    virtual void SignIn(std::function<void(const Answer&)> onAnswer) = 0;       // answers once, on any thread
    virtual void SignOut() = 0;
    virtual bool IsSignedIn() const = 0;            // true: SignIn answers without a screen
    virtual void GetFriends(std::function<void(const QString& json)> onAnswer) = 0;     // friends who play this game: {"data": [{"id": …}]}
};
