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
        QString id, token, email, name;             // of the account; what it keeps to itself is empty
        QString nickname, givenName, familyName;    // Apple's, in place of the name
        Answer(Outcome outcome = FAILED, const QString& error = {}) : outcome(outcome), error(error) {}
    };

    static SignInService* Get(Provider provider);   // none where the device lacks it

    virtual ~SignInService() = default;
    virtual void SignIn(std::function<void(const Answer&)> onAnswer) = 0;       // answers once, on any thread
    virtual void SignOut() = 0;
    virtual bool IsSignedIn() const = 0;            // then SignIn answers without a screen
    virtual void GetFriends(std::function<void(const QString& json)> onAnswer) = 0;     // those who play: {"data": [{"id": …}]}
};
