#pragma once
#include "protocol/LeagueReward.h"

// The game's collectable and configurable content. The server offers each kind as a catalogue with a version. The device stores a copy
// of each: the records whose names end in Data.

enum class UserGender { MALE, FEMALE };
WIRE_STRINGS(UserGender,
    {MALE, "male"},
    {FEMALE, "female"})

// How an avatar is obtained.
enum class AvatarType { FREE, TROPHY_ROAD, PREMIUM };
WIRE_STRINGS(AvatarType,
    {FREE, "free"},
    {TROPHY_ROAD, "trophy_road"},
    {PREMIUM, "premium"})

enum class CoverImageType { FREE, TROPHY_ROAD, PREMIUM };
WIRE_STRINGS(CoverImageType,
    {FREE, "free"},
    {TROPHY_ROAD, "trophy_road"},
    {PREMIUM, "premium"})

// The kinds of matches whose chats offer a phrase.
enum class QuickTextGameModes { BATTLE, ZINDLE };
WIRE_STRINGS(QuickTextGameModes,
    {BATTLE, "battle"},
    {ZINDLE, "zindle"})

struct Avatar
{
    int id = 0;
    QString name;
    WireEnum<UserGender> gender;
    QString desc;
    QString color_code;                         // "#FFE32A"
    QString second_color_code;
    bool is_free = false;
    WireEnum<AvatarType> type;
    static const RecordFields& Fields();
};

struct Category
{
    int id = 0;
    QString title;
    QString status;
    int order = 0;                              // place in the catalogue
    int bundle_index = 0;                       // icon and colour in the downloaded content; −1 for none
    QStringList modes;                          // ModeType texts
    bool IsCategoryAvailableInThisMode(ModeType mode) const { return modes.contains(Extension::GetDescription(mode)); }
    static const RecordFields& Fields();
};

struct CoverImageData
{
    int id = 0;
    QString title;
    bool is_free = false;
    QString color_code;
    QString second_color_code;
    WireEnum<CoverImageType> cover_type;
    static const RecordFields& Fields();
};

struct EmotePackData
{
    int id = 0;
    QString title;
    bool is_free = false;
    int emotes_count = 0;
    static const RecordFields& Fields();
};

struct ReactionData
{
    int id = 0;
    QString title;
    bool is_free = false;
    static const RecordFields& Fields();
};

// A phrase of the quick chat.
struct QuickTextMessage
{
    int id = 0;
    QString title;
    QList<WireEnum<QuickTextGameModes>> modes;
    static const RecordFields& Fields();
};

// One step of the trophy road. Steps are claimed in the order of their ids.
struct TrophyRoadItemData
{
    int id = 0;
    int trophy = 0;                             // best trophy count that unlocks it
    WireEnum<VXContentType> content_type;
    WireEnum<ItemType> item_type;               // for items
    int amount = 0;
    int item_id = 0;
    int category = 0;                           // shown by this segment of the road
    bool Claimed() const;
    bool Active() const;                        // the one step that can be claimed now
    static const RecordFields& Fields();
};

// The place where the road passes from one category to the next. The trophy road's screen makes these records.
struct TrophyRoadCategoryChangeItemData
{
    int CategoryFrom = 0;
    int CategoryTo = 0;
    int Trophy = 0;
};

struct AvatarsData
{
    QList<Avatar> avatars;
    int version = 0;
    static const RecordFields& Fields();
};

struct CategoriesData
{
    QList<Category> categories;                 // by their order
    int version = 0;
    static const RecordFields& Fields();
};

struct CoverImagesData
{
    QList<CoverImageData> cover_images;
    int version = 0;
    static const RecordFields& Fields();
};

struct EmotePacksData
{
    QList<EmotePackData> emote_packs;
    int version = 0;
    static const RecordFields& Fields();
};

struct ReactionsData
{
    QList<ReactionData> reactions;
    int version = 0;
    static const RecordFields& Fields();
};

struct TrophyRoadData
{
    QList<TrophyRoadItemData> trophy_road;
    int version = 0;
    static const RecordFields& Fields();
};

struct LeaguesConfigData
{
    QList<League> leagues;
    int version = 0;
    static const RecordFields& Fields();
};

struct QuickMessageData
{
    QList<QuickTextMessage> quick_msgs;
    int version = 0;
    QList<QuickTextMessage> GetZindleQuickTextMessages() const { return GetMessages(QuickTextGameModes::ZINDLE); }
    QList<QuickTextMessage> GetBattleQuickTextMessages() const { return GetMessages(QuickTextGameModes::BATTLE); }
    QList<QuickTextMessage> GetMessages(QuickTextGameModes mode) const;
    static const RecordFields& Fields();
};
