#include "protocol/BaseRequest.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include "protocol/ProjectSettings.h"
#include <QUrl>

FIELDS(BaseResponse, error)

QString BaseRequest::GetUrl() const
{
    const QString path = GetPath();
    if (path.startsWith("http"))
        return path;
    const bool isForBalancer = GetApiMethod() == ApiMethod::GET_SERVER_CONFIG;
    const QString host = isForBalancer ? ProjectSettings::GetBalancerBaseUrl() : ProjectSettings::GetApiBaseUrl();
    const QString port = isForBalancer ? ProjectSettings::GetBalancerPort() : ProjectSettings::GetPort();
    if (host.isEmpty())
        return {};
    const bool hasScheme = host.startsWith("http://") || host.startsWith("https://");
    QString url = (hasScheme ? "" : "http://") + host + (host.endsWith(':') ? "" : ":") + port + (port.endsWith('/') ? "" : "/") + path;
    QChar separator = '?';
    for (const auto& [key, value] : mPathParameters + decltype(mPathParameters){{"locale", LocalizationManager::GetLanguageCode()}}) {
        url += separator + key + '=' + QString::fromLatin1(QUrl::toPercentEncoding(value));
        separator = '&';
    }
    return url;
}

void BaseResponse::SetStatusCode(int code)
{
    mStatusCode = code;
    mApiErrorType = code == 0 ? ApiErrorType::NO_CONNECTION
        : code == 200         ? ApiErrorType::SERVER
        : code == 401         ? ApiErrorType::AUTH_FAILURE
        : code == 408         ? ApiErrorType::TIMEOUT
                              : ApiErrorType::UNKNOWN;
}

QString BaseResponse::GetErrorMessage() const
{
    switch (mApiErrorType) {
    case ApiErrorType::NO_CONNECTION: return LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_NO_CONNECTION);
    case ApiErrorType::AUTH_FAILURE: return LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_AUTH_FAILURE);
    case ApiErrorType::TIMEOUT: return LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_TIMEOUT);
    case ApiErrorType::SERVER:
        if (GetMessage() != SuccessResponseErrorType::NONE)
            return Extension::GetDescription(GetMessage());
        break;
    case ApiErrorType::UNKNOWN: break;
    }
    return LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN);
}
