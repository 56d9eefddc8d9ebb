#include "mainscene/SocialLoginButton.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

namespace {
const QColor SOCIAL_LOGIN_UNLINKED_TITLE(174, 227, 255);
}

void SocialLoginButton::ShowLinked(const QString& nickname)
{
    imgButtonBg.SetColor(Qt::white);
    imgIcon.SetColor(Constants::BASE_BLUE_COLOR);
    txtTitle.SetColor(Qt::black);
    txtConnectionStatus.SetText(Extension::ToVXCapital(nickname));
}

void SocialLoginButton::ShowUnlinked()
{
    imgButtonBg.SetColor(Constants::BASE_BLUE_COLOR);
    imgIcon.SetColor(Qt::white);
    txtTitle.SetColor(SOCIAL_LOGIN_UNLINKED_TITLE);
    txtConnectionStatus.SetText(GetString(Strings::SETTINGS_PANEL_SOCIAL_STATUS_NOT_CONNECTED));
}

QML_CLASS(SocialLoginButton)
#include "moc_SocialLoginButton.cpp"
