#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/SwipeRecords.h"

struct GetSwipeListRequest : WebSocketData<GetSwipeListRequest>
{
    static const RecordFields& Fields();
};

// Asks for the deck with this player added.
struct SwipeAddToListRequest : WebSocketData<SwipeAddToListRequest>
{
    QString id;                                         // uid
    static const RecordFields& Fields();
};

struct SwipeActionRequest : WebSocketData<SwipeActionRequest>
{
    int order = 0;                                      // list_order of the card; for an UNDO, of the card on top
    WireEnum<SwipeActionType> reason;
    bool val = false;                                   // false is a dislike
    QString to_id;                                      // the card's player; for an UNDO, of the card that comes back
    static const RecordFields& Fields();
};

struct SwipeMoreRequest : WebSocketData<SwipeMoreRequest>
{
    WireEnum<SwipeMoreRequestType> value;
    static const RecordFields& Fields();
};

struct GetSwipeListResponse : WebSocketData<GetSwipeListResponse>
{
    QList<SwipeCardItem> items;
    int current_order = 0;                              // the card to show first, counted from 1
    int ttl = 0;
    int swipe_more_ad_used = 0;                         // how often the player has got more cards for a video
    static const RecordFields& Fields();
};

struct SwipeActionResponse : WebSocketData<SwipeActionResponse>
{
    Funds funds;                                        // what the player has now
    bool match_up = false;                              // both like each other
    int existing_match = 0;                             // the match that the two already have; −1: a new one starts

    bool IsThereAnExistingMatch() const { return existing_match != -1; }
    static const RecordFields& Fields();
};

struct CurrentGemResponse : WebSocketData<CurrentGemResponse>
{
    int gem = 0;
    static const RecordFields& Fields();
};

struct SwipeMoreCanWatchAdResponse : WebSocketData<SwipeMoreCanWatchAdResponse>
{
    bool canWatch = false;
    static const RecordFields& Fields();
};
