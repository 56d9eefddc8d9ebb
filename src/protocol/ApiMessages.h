#pragma once
#include "protocol/BaseRequest.h"
#include "protocol/CustomizationData.h"
#include <QImage>

// HTTP calls before the player is signed in, and the upload of a profile picture. Those for catalogues are in CatalogueMessages.h.

// ---- Configuration

struct GetServerConfigResponse : BaseResponse
{
    QString ip;                                 // of the game server
    QString port;
    bool active = false;
    bool maintenance = false;
    double ends_at = 0;                         // of the maintenance, server time
    bool IsWhole() const override { return maintenance || !ip.isEmpty(); }
    static const RecordFields& Fields();
};

struct GetServerConfigRequest : ApiRequest<GetServerConfigResponse, ApiMethod::GET_SERVER_CONFIG> {};

struct CheckCountryResponse : BaseResponse
{
    QString country;                            // decides the language of the first start
    bool IsWhole() const override { return !country.isEmpty(); }
    static const RecordFields& Fields();
};

struct CheckCountryRequest : ApiRequest<CheckCountryResponse, ApiMethod::CHECK_COUNTRY> {};

// ---- Accounts

// Whether the server knows a device or a social account.
enum class DeviceStatus { NEW_DEVICE, EXISTING_DEVICE };
WIRE_STRINGS(DeviceStatus,
    {NEW_DEVICE, "new_device"},
    {EXISTING_DEVICE, "existing_device"})

struct RegisterCrediantials
{
    QString uid;
    QString name;
    QString token;
    static const RecordFields& Fields();
};

struct UserLoginCredentials
{
    QString uid;
    QString token;
    static const RecordFields& Fields();
};

struct PrepareRegisterResponse : BaseResponse
{
    QString uid;
    QString token;
    bool IsWhole() const override { return !uid.isEmpty() && !token.isEmpty(); }
    static const RecordFields& Fields();
};

struct PrepareRegisterRequest : ApiRequest<PrepareRegisterResponse, ApiMethod::PREPARE_REGISTER, MethodType::POST> {};

struct RegisterResponse : BaseResponse
{
    std::optional<RegisterCrediantials> data;   // the new account; with the error "already_have_account" the one that exists
    static const RecordFields& Fields();
};

struct RegisterRequest : ApiForm<RegisterRequest, RegisterResponse, ApiMethod::REGISTER>
{
    QString id;
    QString name;
    QString token;
    QString enc_token;                          // the token, encrypted for the server: set it with SetEncToken
    QString device_id;
    QString idfa;                               // the advertising id
    QString country;                            // "TR" or "US"
    QString locale;                             // "tr_TR" or "en_US"
    QString splatform;                          // the social sign-in, if any: platform, account and token
    QString spid;
    QString sptoken;
    int avatar_id = 0;
    bool SetEncToken(const QString& key, const QString& authToken);         // false: the request cannot be sent
    static const RecordFields& Fields();
};

struct CheckDeviceResponse : BaseResponse
{
    std::optional<UserLoginCredentials> data;   // of a known device
    WireEnum<DeviceStatus> status;
    bool IsWhole() const override { return !status.text.isNull() && (status != DeviceStatus::EXISTING_DEVICE || data); }
    static const RecordFields& Fields();
};

struct CheckDeviceRequest : ApiForm<CheckDeviceRequest, CheckDeviceResponse, ApiMethod::CHECK_DEVICE>
{
    QString id;
    QString token;
    QString enc_token;                          // as in RegisterRequest
    QString device_id;
    QString idfa;
    bool SetEncToken(const QString& key, const QString& authToken);
    static const RecordFields& Fields();
};

struct CheckSocialAccountResponse : BaseResponse
{
    WireEnum<DeviceStatus> status;
    std::optional<UserLoginCredentials> data;   // of a known account
    bool IsWhole() const override { return !status.text.isNull() && (status != DeviceStatus::EXISTING_DEVICE || data); }
    static const RecordFields& Fields();
};

struct CheckSocialAccountRequest : ApiForm<CheckSocialAccountRequest, CheckSocialAccountResponse, ApiMethod::CHECK_SOCIAL_ACCOUNT>
{
    QString platform;
    QString pid;
    QString token;                              // from the provider of the sign-in
    static const RecordFields& Fields();
};

struct UplooadProfileResponse : BaseResponse
{
    QString profile_url;
    WireEnum<ProfileUploadState> profile_upload_state;
    static const RecordFields& Fields();
};

struct UploadProfileRequest : ApiForm<UploadProfileRequest, UplooadProfileResponse, ApiMethod::UPLOAD_PROFILE_PICTURE>
{
    QString id;
    QString token;                              // the session key
    QImage profileImage;                        // goes out as the file "avatar"
    QList<PostParam> GetPostParams() const override;
    static const RecordFields& Fields();
};
