#pragma once
#include "protocol/CustomizationData.h"
#include "protocol/LeagueReward.h"
#include "protocol/PlayerStats.h"

struct Player;

// Why the server shows a card.
enum class SwipeCardShowReason { NONE, LIKE, DISLIKE, SUPERLIKE };
WIRE_STRINGS(SwipeCardShowReason,
    {NONE, ""},
    {LIKE, "like"},
    {DISLIKE, "dislike"},
    {SUPERLIKE, "superlike"})

enum class SwipeListItemActionType { RANDOM, LIKE, SUPERLIKE, UNDO };
WIRE_STRINGS(SwipeListItemActionType,
    {RANDOM, "random"},
    {LIKE, "like"},
    {SUPERLIKE, "superlike"},
    {UNDO, "undo"})

// What the player does with a card. A dislike is a LIKE with the value false.
enum class SwipeActionType { LIKE, SUPERLIKE, UNDO };
WIRE_STRINGS(SwipeActionType,
    {LIKE, "like"},
    {SUPERLIKE, "superlike"},
    {UNDO, "undo"})

// How more cards are paid for.
enum class SwipeMoreRequestType { AD, GEM };
WIRE_STRINGS(SwipeMoreRequestType,
    {AD, "ad"},
    {GEM, "gem"})

// The player on a card.
struct SwipeUser
{
    int best_trophy = 0;
    QList<CategoryStat> category_trophies;
    int coin = 0;
    CustomizationData customization;
    QString gender;
    LeagueType league = LeagueType::NONE;
    Level level;
    QString nickname;
    QString uid;
    QList<FavoriteCategory> favorite_categories;
    bool online = false;

    Player ToPlayer() const;
    static const RecordFields& Fields();
};

// A card of the deck.
struct SwipeCardItem
{
    bool is_online = false;
    int list_order = 0;                                 // the card's place in the deck; −1: the card to show now
    WireEnum<SwipeCardShowReason> reason;
    SwipeUser user;
    WireEnum<SwipeListItemActionType> action;
    int TutorialCardIndex = 0;                          // built-in cards count from 1
    static const RecordFields& Fields();
};

struct Funds
{
    int gem = 0;
    int coin = 0;
    static const RecordFields& Fields();
};
