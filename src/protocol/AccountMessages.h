#pragma once
#include "protocol/ApiMessages.h"
#include "protocol/BaseWebSocketData.h"
#include "protocol/Friend.h"
#include "protocol/SocialPlatform.h"

// Messages about the account itself: linked sign-ins, country, notifications, deletion. Requests without content have no struct.
// `pid` and `ptoken` are the account and the token at the provider of a sign-in.

// ---- Social sign-ins

struct SocialLinkRequest : WebSocketData<SocialLinkRequest>
{
    WireEnum<SocialPlatformType> platform;
    QString pid;
    QString ptoken;
    QString email;
    static const RecordFields& Fields();
};

struct SocialLinkResponse : WebSocketData<SocialLinkResponse>
{
    SocialPlatform data;
    static const RecordFields& Fields();
};

// Comes with the error "id_already_linked".
struct SocialAlreadyLinkedResponse : WebSocketData<SocialAlreadyLinkedResponse>
{
    QList<Friend> data;                                 // first: the player to whom the sign-in belongs
    WireEnum<SocialPlatformType> platform;
    static const RecordFields& Fields();
};

// Sent when a sign-in already belongs to another player: chooses with which of the two to go on.
struct SelectSocialAccountRequest : WebSocketData<SelectSocialAccountRequest>
{
    QString uid;
    QString pid;
    QString ptoken;
    WireEnum<SocialPlatformType> platform;
    static const RecordFields& Fields();
};

struct SelectedSocialAccountResponse : WebSocketData<SelectedSocialAccountResponse>
{
    RegisterCrediantials data;                          // to sign in with from now on
    static const RecordFields& Fields();
};

struct SocialUnlinkRequest : WebSocketData<SocialUnlinkRequest>
{
    WireEnum<SocialPlatformType> platform;
    static const RecordFields& Fields();
};

struct SocialUnlinkResponse : WebSocketData<SocialUnlinkResponse>
{
    WireEnum<SocialPlatformType> platform;
    static const RecordFields& Fields();
};

// ---- Country and deletion

struct ChangeCountryRequest : WebSocketData<ChangeCountryRequest>
{
    QString country;
    QString locale;
    static const RecordFields& Fields();
};

struct ChangeCountryResponse : WebSocketData<ChangeCountryResponse>
{
    QString name;
    QString token;                                      // to sign in with from now on
    QString uid;
    static const RecordFields& Fields();
};

struct DeleteAccountResponse : WebSocketData<DeleteAccountResponse>
{
    QString status;
    static const RecordFields& Fields();
};

// ---- Push notifications

struct SetPushNotificationConfigRequest : WebSocketData<SetPushNotificationConfigRequest>
{
    QString onesignal_id;                               // the push service's id for this device
    QString push_token;
    static const RecordFields& Fields();
};

struct PushNotificationIdResponse : WebSocketData<PushNotificationIdResponse>
{
    QString onesignal_id;
    QString push_token;
    static const RecordFields& Fields();
};
