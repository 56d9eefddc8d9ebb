#pragma once
#include "core/BaseLayout.h"

// A sign-in provider in the settings, and whether the player's account is linked to it.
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
