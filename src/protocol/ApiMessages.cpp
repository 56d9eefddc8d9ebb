#include "protocol/ApiMessages.h"
#include "protocol/ProjectSettings.h"
#include <QBuffer>

FIELDS(GetServerConfigResponse, error, ip, port, active, maintenance, ends_at)
FIELDS(CheckCountryResponse, error, country)
FIELDS(RegisterCrediantials, uid, name, token)
FIELDS(UserLoginCredentials, uid, token)
FIELDS(PrepareRegisterResponse, error, uid, token)
FIELDS(RegisterResponse, error, data)
FIELDS(RegisterRequest, id, name, token, enc_token, device_id, idfa, country, locale, splatform, spid, sptoken, avatar_id)
FIELDS(CheckDeviceResponse, error, data, status)
FIELDS(CheckDeviceRequest, id, token, enc_token, device_id, idfa)
FIELDS(CheckSocialAccountResponse, error, status, data)
FIELDS(CheckSocialAccountRequest, platform, pid, token)
FIELDS(UplooadProfileResponse, error, profile_url, profile_upload_state)
FIELDS(UploadProfileRequest, id, token)

bool RegisterRequest::SetEncToken(const QString& key, const QString& authToken)
{
    enc_token = ProjectSettings::EncryptToken(key, authToken);
    return !enc_token.isNull();
}

bool CheckDeviceRequest::SetEncToken(const QString& key, const QString& authToken)
{
    enc_token = ProjectSettings::EncryptToken(key, authToken);
    return !enc_token.isNull();
}

QList<PostParam> UploadProfileRequest::GetPostParams() const
{
    QList<PostParam> params = ApiForm::GetPostParams();
    QBuffer picture;
    picture.open(QIODevice::WriteOnly);
    profileImage.save(&picture, "JPG");
    params.append({"avatar", {}, picture.data()});
    return params;
}
