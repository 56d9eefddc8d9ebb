/*
 * Looks settings up by name at each call and builds server addresses, shared links and the
 * encrypted token from them. The environment type picks which balancer settings are read. The game
 * server's address is not a setting: it is kept in two variables that SetApiUrlAndPort() fills,
 * and the getters return empty texts until then. Shared links start from the deeplink_url in the
 * client's current params.
 */
#include "protocol/ProjectSettings.h"
#include "core/SystemUtils.h"
#include "engine/Aes.h"
#include "engine/Device.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"
#include <QRegularExpression>
#include <QSettings>

namespace {
QString sApiBaseUrl, sApiPort;

QString Setting(const QString& name, const QString& defaultValue = {})
{
    const QString fromOutside = qEnvironmentVariable(qPrintable("BRAINWISP_" + name));
    // An environment variable that is set but empty counts as missing, so settings.ini decides,
    // and after it the default.
    return fromOutside.isEmpty() ? QSettings(Device::GetDataFolder() + "/settings.ini", QSettings::IniFormat).value(name, defaultValue).toString() : fromOutside;
}

QString EnvName()
{
    switch (ProjectSettings::ENV_TYPE()) {
    case ProjectSettings::EnvType::LOCAL: return "LOCAL";
    case ProjectSettings::EnvType::DEV: return "DEV";
    case ProjectSettings::EnvType::PROD: break;
    }
    return "PROD";
}

QString DeepLink(const QString& type)
{
    // The "?" is already used here, so callers add further parameters with "&".
    return ClientState::Current().GetParamsData().GetParams().deeplink_url + "?type=" + type;
}
}

ProjectSettings::EnvType ProjectSettings::ENV_TYPE()
{
    const QString name = Setting("ENV_TYPE").toUpper();
    // Case does not matter, and a missing or unknown name means PROD.
    return name == "LOCAL" ? EnvType::LOCAL : name == "DEV" ? EnvType::DEV : EnvType::PROD;
}

QString ProjectSettings::ENCRYPTION_TOKEN_KEY() { return Setting("ENCRYPTION_TOKEN_KEY"); }
QString ProjectSettings::FACEBOOK_GRAPH_HOST() { return Setting("FACEBOOK_GRAPH_HOST"); }
// "REWARDED_ZONE" on iOS reads AD_REWARDED_ZONE_ID_IOS; every other platform reads the Android
// name.
QString ProjectSettings::GetAdId(const QString& kind) { return Setting("AD_" + kind + (SystemUtils::IS_IOS() ? "_ID_IOS" : "_ID_ANDROID")); }
// Only "1" is on; "true" counts as off.
bool ProjectSettings::IsOn(const char* name) { return Setting(name) == "1"; }

QString ProjectSettings::GetBalancerBaseUrl() { return Setting("BALANCER_BASE_URL_" + EnvName(), ENV_TYPE() == EnvType::LOCAL ? "http://127.0.0.1" : ""); }
QString ProjectSettings::GetBalancerPort() { return Setting("BALANCER_PORT_" + EnvName(), ENV_TYPE() == EnvType::LOCAL ? "7979" : "17878"); }

void ProjectSettings::SetApiUrlAndPort(const QString& url, const QString& port)
{
    sApiBaseUrl = url;
    sApiPort = port;
}

QString ProjectSettings::GetApiBaseUrl() { return sApiBaseUrl; }
QString ProjectSettings::GetPort() { return sApiPort; }
QString ProjectSettings::GetWebSocketUrl() { return sApiBaseUrl.isEmpty() ? "" : "ws://" + sApiBaseUrl + ':' + sApiPort + "/ws"; }

QString ProjectSettings::GetShareLinkUrl() { return DeepLink("share"); }
QString ProjectSettings::GetLobbyDeepLinkUrl(const QString& lobbyKey) { return DeepLink("lobby") + "&param=" + lobbyKey; }
// Drops the leading "#", which would otherwise start the URL's fragment and cut the id off from
// the query.
QString ProjectSettings::GetFriendDeepLinkUrl(const QString& shareId) { return DeepLink("friend") + "&param=" + shareId.mid(1); }

QString ProjectSettings::GetInstagramUrl(const QString& handle)
{
    // The pattern is anchored to match the whole handle, so "a/b" and an empty handle both give an
    // empty result.
    static const QRegularExpression sHandle(QRegularExpression::anchoredPattern("[A-Za-z0-9._]+"));
    return sHandle.match(handle).hasMatch() ? Setting("INSTAGRAM_URL", "https://www.instagram.com/") + handle : QString();
}

QString ProjectSettings::EncryptToken(const QString& key, const QString& authToken)
{
    // left(16) counts characters, not bytes: a non-ASCII letter takes several bytes in UTF-8.
    const std::optional<QByteArray> bytes = Aes::EncryptBlocks(authToken.left(16).toUtf8(), key.toUtf8());
    if (!bytes || bytes->isEmpty())
        return {};
    QStringList numbers;
    // char may be signed, so without the cast the byte 0xFF could be written as -1 and not as 255.
    for (const char byte : *bytes)
        numbers.append(QString::number(uchar(byte)));
    return numbers.join(',');
}
