// The avatars, covers, emotes and reactions that players use.
#include "Catalogues.h"
#include "Friends.h"
#include "GameServer.h"
#include "Messages.h"
#include "Rewards.h"

namespace server {
namespace {
// `catalogue` names both the catalogue and the list inside it; `type` is the item type by which
// IsOwned looks for the item.
struct Kind
{
    const char *catalogue, *type;
};
constexpr Kind AVATAR{"avatars", "avatar"}, EMOTE_PACK{"emote_packs", "emote_pack"}, COVER{"cover_images", "cover_image"}, REACTION{"reactions", "reaction"};

// Returns `id`, but refuses an item that is neither free nor the player's own.
int Chosen(GameServer& server, const Account& me, const Kind& kind, int id)
{
    const Json items = server.catalogues->Get(kind.catalogue, "US")[kind.catalogue];
    // An id that is not in the catalogue counts as not free, so it passes only if the player owns
    // it.
    const bool isFree = std::any_of(items.begin(), items.end(), [&](const Json& item) { return Number(item, "id") == id && Flag(item, "is_free"); });
    if (!isFree && !IsOwned(me.profile, {{"content_type", "item"}, {"item_type", kind.type}, {"item_id", id}}))
        throw Refusal{"not_owned"};
    return id;
}

// Sends the whole customization as it is now, so the change must be stored before.
void Answer(GameServer& server, const Account& me, const char* name)
{
    server.Send(me.uid, name, {{"customization", me.profile.at("customization")}});
}

void SelectAvatar(GameServer& server, Account& me, const Json& data)
{
    Json& look = me.profile["customization"];
    // Chosen throws if it refuses, so neither the avatar nor the image type is changed then.
    look["avatar_id"] = Chosen(server, me, AVATAR, Number(data, "id"));
    look["profile_img_type"] = 1; // shows the avatar, not the player's photo
    // Comes after both values are set, so that the new look is in the profile by the time of this
    // call.
    server.Get<Friends>().LookChanged(server, me.uid);
    server.Send(me.uid, "avatar_updated", {{"avatar_id", look["avatar_id"]}});
}

void ChangeCover(GameServer& server, Account& me, const Json& data)
{
    me.profile["customization"]["cover_image"] = Chosen(server, me, COVER, Number(data, "id"));
    Answer(server, me, "cover_changed");
}

void ChangeEmotePack(GameServer& server, Account& me, const Json& data)
{
    me.profile["customization"]["emote_pack"] = Chosen(server, me, EMOTE_PACK, Number(data, "id"));
    Answer(server, me, "emote_pack_changed");
}

// Swaps one reaction in its place, so the order stays: with 1, 2, 3 in use, from 2 to 7 gives 1,
// 7, 3. It is refused if the old one is not in use or the new one already is, so from 2 to 3
// fails, and so does from 2 to 2. No reaction can thus be added twice.
void ChangeReaction(GameServer& server, Account& me, const Json& data)
{
    Json& current = me.profile["customization"]["reactions"];
    const int to = Chosen(server, me, REACTION, Number(data, "to_id"));
    const auto from = std::find(current.begin(), current.end(), Number(data, "from_id"));
    if (from == current.end() || std::find(current.begin(), current.end(), to) != current.end())
        throw Refusal{"not_possible"};
    *from = to;
    Answer(server, me, "reaction_changed");
}
}

const Messages messages{
    {"select_avatar", SelectAvatar}, {"change_cover", ChangeCover}, {"change_emote_pack", ChangeEmotePack}, {"change_reaction", ChangeReaction}};
}
