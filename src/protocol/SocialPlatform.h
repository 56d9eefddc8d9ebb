#pragma once
#include "protocol/Record.h"

enum class SocialPlatformType { NONE, FACEBOOK, APPLE, GOOGLE };
WIRE_STRINGS(SocialPlatformType,
    {NONE, ""},
    {FACEBOOK, "fb"},
    {APPLE, "apple"},
    {GOOGLE, "google"})

// A social sign-in that is linked to the account.
struct SocialPlatform
{
    WireEnum<SocialPlatformType> platform;
    QString pid;            // the account's id there
    QString ptoken;
    static const RecordFields& Fields();
};

// The game's own community pages.
struct SocialLinksData
{
    QString discord;
    QString facebook;
    QString instagram;
    QString twitter;
    static const RecordFields& Fields();
};
