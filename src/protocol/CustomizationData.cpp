/*
 * Lists the fields for reading and writing a player's look, and tidies its reactions.
 */
#include "protocol/CustomizationData.h"

FIELDS(Socials, instagram)
FIELDS(CustomizationData, emote_pack, reactions, cover_image, avatar_type, avatar_id, profile_url, profile_img_type,
    profile_upload_state, socials)

void CustomizationData::Check()
{
    // Filtering first keeps bad ids from taking places: 0, 5, 6, 7 gives 5, 6, 7.
    reactions.removeIf([](int id) { return id < 1; });
    reactions.resize(std::min<qsizetype>(reactions.size(), 3));
}
