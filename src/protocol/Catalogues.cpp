/*
 * Maps the catalogues to JSON and answers the questions that depend on the player or the kind of
 * match. Trophy road steps hold no progress of their own: Claimed() and Active() compare their id
 * with the user's trophyRoadId, the last step claimed.
 */
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"
#include <algorithm>

// Copies stored on the device hold some members a second time, under the key in Stored().
FIELDS(Avatar, id, name, gender, desc, color_code, second_color_code, is_free, type, Stored("Type", type))
FIELDS(Category, id, title, status, order, bundle_index, modes)
FIELDS(CoverImageData, id, title, is_free, color_code, second_color_code, cover_type)
FIELDS(EmotePackData, id, title, is_free, emotes_count, Stored("Id", id), Stored("EmotesCount", emotes_count), Stored("Title", title), Stored("IsFree", is_free))
FIELDS(ReactionData, id, title, is_free, Stored("Id", id), Stored("Title", title), Stored("IsFree", is_free))
FIELDS(QuickTextMessage, id, title, modes, Stored("Modes", modes), Stored("Id", id), Stored("Title", title))
FIELDS(TrophyRoadItemData, id, trophy, content_type, item_type, amount, item_id, category)

FIELDS(AvatarsData, Key("Avatars", avatars), Key("Version", version))
FIELDS(CategoriesData, Key("Categories", categories), Key("Version", version))
FIELDS(CoverImagesData, Key("CoverImages", cover_images), Key("Version", version))
FIELDS(EmotePacksData, Key("EmotePacks", emote_packs), Key("Version", version))
FIELDS(ReactionsData, Key("Reactions", reactions), Key("Version", version))
FIELDS(TrophyRoadData, Key("TrophyRoad", trophy_road), Key("Version", version))
FIELDS(LeaguesConfigData, Key("Leagues", leagues), Key("Version", version))
FIELDS(QuickMessageData, Key("QuickTextMessages", quick_msgs), Key("Version", version))

QList<QuickTextMessage> QuickMessageData::GetMessages(QuickTextGameModes mode) const
{
    QList<QuickTextMessage> messages = quick_msgs;
    // A phrase stays if one of its modes is the wanted one. For an empty list none_of() is true,
    // so a phrase without modes is removed.
    messages.removeIf([=](const QuickTextMessage& message) {
        return std::none_of(message.modes.begin(), message.modes.end(), [=](QuickTextGameModes its) { return its == mode; });
    });
    return messages;
}

bool TrophyRoadItemData::Claimed() const
{
    // Steps are claimed in order, so with trophyRoadId 4 the steps up to 4 are claimed and 5
    // isn't.
    return ClientState::Current().GetMyUser().trophyRoadId >= id;
}

bool TrophyRoadItemData::Active() const
{
    const User& user = ClientState::Current().GetMyUser();
    // With trophyRoadId 4 and a best count of 300, step 5 is active if its trophy is 300 or less.
    // The ids must have no gaps: without a step 5, none would be active.
    return id == user.trophyRoadId + 1 && user.bestTrophyCount >= trophy;
}
