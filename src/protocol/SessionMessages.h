#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/SharedEnums.h"

// Messages that open and close a session. Texts that the client doesn't know stay null, and null texts are not sent.

struct LoginRequest : WebSocketData<LoginRequest>
{
    QString uid;
    QString token;
    WireEnum<PlatformType> platform;
    QString version;
    QString dev_id;
    QString idfa;                               // the advertising id
    static const RecordFields& Fields();
};

struct LoginInfoResponse : WebSocketData<LoginInfoResponse>
{
    QString uid;
    int timestamp = 0;                          // the server's time
    QString sk;                                 // the session key
    static const RecordFields& Fields();
};

struct MaintenanceResponse : WebSocketData<MaintenanceResponse>
{
    bool maintenance = false;
    double ends_at = 0;                         // server time
    static const RecordFields& Fields();
};
