#include "mainscene/ContactUsPopup.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/Extension.h"
#include "engine/Device.h"
#include "engine/QmlClass.h"
#include <QSysInfo>

void ContactUsPopup::SetListeners()
{
    Popup::SetListeners();
    btnSend.OnClick([this] { Send(); });
}

void ContactUsPopup::Send()
{
    Device::OpenAddress(GetMailAddress(inputText.Text()));
    HideImmediately();
}

QString ContactUsPopup::GetMailAddress(const QString& message)
{
    const User& me = AppPlayer::Instance()->GetMyUser();
    const QString line(35, '_');
    const QString body = message + "\n\n" + line + "\n\nIMPORTANT!\n\n"
        "User Id:\t\t\t" + me.uid + "\n"
        "Nickname:\t\t\t" + me.nickname + "\n"
        "Version:\t\t\t" + GetApplicationVersion() + "\n"
        "Platform:\t\t\t" + GetPlatformTypeString() + "\n"
        "Device Model:\t\t" + QSysInfo::currentCpuArchitecture() + "\n"
        "OS:\t\t\t" + QSysInfo::prettyProductName() + "\n"
        "Memory Size:\t\t" + QString::number(Device::GetMemoryMB()) + " MB\n"
        "\n" + line + "\n";
    return "mailto:" + AppConfig::Instance()->GetParams().support_mail + "?subject=Destek&body=" + Extension::EscapeURL(body.trimmed());
}

QML_CLASS(ContactUsPopup)
#include "moc_ContactUsPopup.cpp"
