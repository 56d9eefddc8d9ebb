#pragma once
#include "core/BaseLayout.h"

// The button of a sign-in provider in the settings, which also shows whether the player's account is linked to this provider.
class SocialLoginButton : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnClick(std::function<void()> action) { btnLogin.OnClick(std::move(action)); }
    void ShowLinked(const QString& nickname);
    void ShowUnlinked();

private:
    Button btnLogin{this, "btnLogin"};
    View imgButtonBg{this, "imgButtonBg"};
    View imgIcon{this, "imgIcon"};
    Label txtTitle{this, "txtTitle"};
    Label txtConnectionStatus{this, "txtConnectionStatus"};
};
