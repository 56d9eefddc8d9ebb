#pragma once
#include "core/BaseLayout.h"

struct VXProduct;

// The base of every screen that talks to the server: it hears each message, HTTP reply, sign-in result and ad event
// from its start to its end, whoever caused them, and picks out its own.
class BaseController : public BaseLayout
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    // The answers come to the hooks of platform/SignInEvents.h.
    static void LoginWithFacebook();
    static void LoginWithApple();
    static void LoginWithGoogle();
    static void LogoutFacebook();
    static void StartGetFacebookFriendsProcess();

    void SetListeners() override;
    void OnDestroyed() override;

    // Pays with a currency of the game. App applies the reply, then the screens hear it; a refusal comes as an error.
    void BuyProduct(const VXProduct& product);
};
