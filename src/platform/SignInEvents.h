#pragma once
#include <QStringList>

// What the three sign-in providers tell the screens.
class IFacebookLoginEvent
{
public:
    virtual ~IFacebookLoginEvent() = default;
    virtual void OnFacebookLoginSuccess(const QString& /*providerId*/, const QString& /*token*/, const QString& /*email*/, const QString& /*fullName*/, const QString& /*photo*/) {}
    virtual void OnFacebookLoginError() {}
    virtual void OnGetFacebookFriends(const QStringList& /*ids*/) {}
};

class IGoogleLoginEvent
{
public:
    virtual ~IGoogleLoginEvent() = default;
    virtual void OnGoogleLoginSuccess(const QString& /*providerId*/, const QString& /*token*/, const QString& /*email*/, const QString& /*fullName*/) {}
    virtual void OnGoogleLoginError(const QString& /*errorCode*/) {}
    virtual void OnGoogleLoginCanceled() {}
};

class IAppleLoginEvent
{
public:
    virtual ~IAppleLoginEvent() = default;
    virtual void OnAppleLoginSuccess(const QString& /*providerId*/, const QString& /*token*/, const QString& /*fullName*/) {}
    virtual void OnAppleLoginFailed(const QString& /*errorCode*/) {}
    virtual void OnAppleLoginCanceled() {}
};
