#pragma once
#include "protocol/WireEnum.h"

// Where a push notification or a link leads.
enum class LinkDirectionValueType { NONE, LOBBY, FRIEND, SHOP, PROMO, CHAT, LEADERBOARD, EVENTS, SHARE, VS_MATCH, VS_INVITE, VS_INVITE_ACCEPTED };
WIRE_STRINGS(LinkDirectionValueType,
    {NONE, "none"},
    {LOBBY, "lobby"},
    {FRIEND, "friend"},
    {SHOP, "shop"},
    {PROMO, "promo"},
    {CHAT, "chat"},
    {LEADERBOARD, "leaderboard"},
    {EVENTS, "events"},
    {SHARE, "share"},
    {VS_MATCH, "vs_match"},
    {VS_INVITE, "vs_request"},
    {VS_INVITE_ACCEPTED, "vs_accepted"})

// What came with a push notification that the player opened.
struct PushNotificationData
{
    WireEnum<LinkDirectionValueType> type;
    QString data;               // the uid, lobby, chat partner or match to which the notification leads
};
