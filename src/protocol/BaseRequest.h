#pragma once
#include "protocol/Record.h"
#include "protocol/SharedEnums.h"

// The HTTP calls. The text of each is its path.
enum class ApiMethod
{
    TEST,
    CHECK_COUNTRY,
    PREPARE_REGISTER,
    REGISTER,
    CHECK_DEVICE,
    GET_VERSIONS,
    GET_CATEGORIES,
    GET_PARAMS,
    GET_PRODUCTS,
    GET_QUICK_MESSAGES,
    GET_BOOSTERS,
    GET_EMOTE_PACKS,
    GET_REACTIONS,
    GET_COVER_IMAGES,
    GET_FRIENDS,
    GET_LEAGUES_CONFIG,
    CHECK_SOCIAL_ACCOUNT,
    GET_AVATARS,
    GET_SERVER_CONFIG,
    GET_TROPHY_ROAD,
    UPLOAD_PROFILE_PICTURE
};
WIRE_STRINGS(ApiMethod,
    {CHECK_COUNTRY, "country"},
    {PREPARE_REGISTER, "pre_register"},
    {REGISTER, "register"},
    {CHECK_DEVICE, "check_device"},
    {GET_VERSIONS, "versions"},
    {GET_CATEGORIES, "categories"},
    {GET_PARAMS, "params"},
    {GET_PRODUCTS, "products"},
    {GET_QUICK_MESSAGES, "quick_msgs"},
    {GET_BOOSTERS, "boosters"},
    {GET_EMOTE_PACKS, "emote_packs"},
    {GET_REACTIONS, "reactions"},
    {GET_COVER_IMAGES, "cover_images"},
    {GET_FRIENDS, "get_friends"},
    {GET_LEAGUES_CONFIG, "leagues"},
    {CHECK_SOCIAL_ACCOUNT, "check_social_account"},
    {GET_AVATARS, "avatars"},
    {GET_SERVER_CONFIG, "config"},
    {GET_TROPHY_ROAD, "trophy_road"},
    {UPLOAD_PROFILE_PICTURE, "upload_avatar"})

enum class MethodType { GET, POST, PUT, DELETE };

// How a request ended. SERVER: with an answer, which may hold an error code.
enum class ApiErrorType { NO_CONNECTION, AUTH_FAILURE, TIMEOUT, SERVER, UNKNOWN };

// One field of a form.
struct PostParam
{
    QString name;
    QString text;
    QByteArray file;                            // sent in place of the text, unless it is empty
};

struct BaseResponse;

// A request is declared with its answer and its method. The members of an ApiForm are the fields that it posts:
//
//     struct GetVersionsRequest : ApiRequest<GetVersionsResponse, ApiMethod::GET_VERSIONS> {};
//     struct CheckDeviceRequest : ApiForm<CheckDeviceRequest, CheckDeviceResponse, ApiMethod::CHECK_DEVICE>
//     {
//         QString id;
//         static const RecordFields& Fields();
//     };
struct BaseRequest
{
    QList<std::pair<QString, QString>> mPathParameters;         // the query of the URL, in this order
    void AddPathParameter(const QString& key, const QString& value) { mPathParameters.append({key, value}); }

    QString GetUrl() const;                                     // empty while the server is not known

    virtual ~BaseRequest() = default;
    virtual QString GetPath() const { return Extension::GetDescription(GetApiMethod()); }
    virtual ApiMethod GetApiMethod() const = 0;
    virtual MethodType GetMethodType() const = 0;
    virtual QList<PostParam> GetPostParams() const = 0;
    // Null when the text is no answer to this request.
    virtual std::shared_ptr<BaseResponse> ReadResponse(const QString& json) const = 0;
};

// What every answer holds. If no readable answer came, listeners get a BaseResponse and no derived class.
struct BaseResponse
{
    QString error;                              // the server's error code, or what went wrong on the way

    ApiMethod mApiMethod = ApiMethod::TEST;
    std::shared_ptr<BaseRequest> mRequest;
    ApiErrorType mApiErrorType = ApiErrorType::NO_CONNECTION;
    int mStatusCode = 0;                        // 0 when no answer came

    virtual ~BaseResponse() = default;
    void SetStatusCode(int code);               // also sets mApiErrorType
    SuccessResponseErrorType GetMessage() const { return Extension::GetEnum<SuccessResponseErrorType>(error); }
    bool IsSuccess() const { return error.isEmpty(); }
    bool IsError() const { return !IsSuccess(); }
    virtual bool IsWhole() const { return true; }       // false: a value is missing that the game needs, so the answer counts as unreadable
    QString GetErrorMessage() const;            // for the player
    static const RecordFields& Fields();
};

// A request without fields.
template <class Response, ApiMethod METHOD, MethodType TYPE = MethodType::GET>
struct ApiRequest : BaseRequest
{
    ApiMethod GetApiMethod() const override { return METHOD; }
    MethodType GetMethodType() const override { return TYPE; }
    QList<PostParam> GetPostParams() const override { return {}; }

    std::shared_ptr<BaseResponse> ReadResponse(const QString& json) const override
    {
        const auto response = std::make_shared<Response>();
        const bool isRead = Json::Read(Response::Fields(), response.get(), json, JsonSource::MESSAGE);
        return isRead && (response->IsError() || response->IsWhole()) ? response : nullptr;
    }
};

template <class T, class Response, ApiMethod METHOD>
struct ApiForm : ApiRequest<Response, METHOD, MethodType::POST>
{
    QList<PostParam> GetPostParams() const override
    {
        QList<PostParam> params;
        for (const auto& [name, text] : T::Fields().ToForm(static_cast<const T*>(this)))
            params.append({name, text, {}});
        return params;
    }
};
