#include "protocol/BaseRequest.h"
#include "core/LocalizationManager.h"

FIELDS(BaseResponse, error)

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
