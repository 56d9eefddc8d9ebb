/*
 * Keeps a photo as base64 text in a record of its owner, with the picture under "waiting" until it
 * is judged and under "shown" once it is approved. An upload comes in through `Upload`, which
 * checks and charges it, stores it with `Take` and, unless photos have to wait, calls `Judge` at
 * once. Approval also writes the photo's URL into the owner's profile, and `Open` corrects these
 * copies when the server starts. `File` serves only what is "shown".
 */
#include "ProfilePictures.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "Connections.h"
#include "Friends.h"
#include <QImage>

namespace server {
namespace {
constexpr int SHOWN = 2;  // "profile_img_type" of a player who is seen with his photo
constexpr int SIDE = 640; // pixels, width and height of a photo

// JSON strings have to be UTF-8, which the bytes of a JPEG are not, so a photo is stored as
// base64. `File` decodes it again.
std::string ToText(const std::string& bytes)
{
    return QByteArray::fromStdString(bytes).toBase64().toStdString();
}
}

// The photo's URL. Each new photo gets a new one, since clients keep the picture of a URL.
std::string ProfilePictures::Address(const std::string& uid, const Json& photo) const
{
    return mServer.Url() + "/photos/" + uid + "?" + std::to_string(Number(photo, "number"));
}

// The URLs of photos contain the server's address, which may have changed since the last start.
void ProfilePictures::Open()
{
    for (const auto& [uid, photo] : mPhotos.All())
        if (Account* owner = mServer.accounts->Find(uid); owner && photo.contains("shown")) {
            Json& address = owner->profile["customization"]["profile_url"];
            // Without this check, each start would report a new look for every player with an
            // approved photo, even if the server's address is the same.
            if (address == Address(uid, photo))
                continue;
            address = Address(uid, photo);
            mServer.Get<Friends>().LookChanged(mServer, uid);
        }
}

HttpAnswer ProfilePictures::File(const std::string& uid) const
{
    const auto photo = mPhotos.All().find(uid);
    const std::string shown = photo != mPhotos.All().end() ? Text(photo->second, "shown") : "";
    // A photo that still waits gets the same 404 as a player without one.
    return shown.empty() ? HttpAnswer{{}, "text/plain", 404} : HttpAnswer{QByteArray::fromBase64(QByteArray::fromStdString(shown)), "image/jpeg"};
}

// A later upload replaces the waiting photo. The one under "shown" stays visible until `Judge`
// approves its successor.
void ProfilePictures::Take(Account& owner, const std::string& jpeg)
{
    Json* photo = mPhotos.Find(owner.uid);
    (photo ? *photo : mPhotos.Add(owner.uid, Json::object()))["waiting"] = ToText(jpeg);
}

// Returns false, too, if no photo waits. The waiting photo is removed whatever the verdict is, so
// it can't be judged twice.
bool ProfilePictures::Judge(Account& owner)
{
    Json* photo = mPhotos.Find(owner.uid);
    const std::string waiting = photo ? Text(*photo, "waiting") : "";
    if (photo)
        photo->erase("waiting");
    if (waiting.empty() || mServer.levers.photosRejected)
        return false;
    (*photo)["shown"] = waiting;
    // Has to come before `Address`, which puts this number into the URL. Otherwise clients would
    // keep the old picture.
    Add(*photo, "number", 1);
    Json& look = owner.profile["customization"];
    look["profile_url"] = Address(owner.uid, *photo);
    look["profile_img_type"] = SHOWN;
    mServer.Get<Friends>().LookChanged(mServer, owner.uid);
    return true;
}

namespace {
// After a photo that was judged later (the lever `photos_wait`) the next upload costs gems; otherwise it is free.
Json Upload(GameServer& server, const Json& form)
{
    Account* me = server.accounts->Find(Text(form, "id"));
    if (!me || !server.connections->IsSession(me->uid, Text(form, "token")))
        throw Refusal{"bad_credentials"};
    const std::string jpeg = Text(form, "avatar");
    // Data that can't be read as a JPEG gives an empty image of size 0 x 0, so this one comparison
    // refuses it as well.
    if (QImage::fromData(QByteArray::fromStdString(jpeg), "JPG").size() != QSize(SIDE, SIDE))
        throw Refusal{"invalid_picture"};
    Json& look = me->profile["customization"];
    const std::string state = Text(look, "profile_upload_state");
    const int cost = state == "available" ? 0 : server.catalogues->Param("profile_change_cost");
    // "pending" is refused here, so a photo that waits for its verdict isn't replaced by another
    // upload.
    if (state != "available" && state != "approved" && state != "rejected")
        throw Refusal{"upload_not_available"};
    if (Number(me->profile, "gem") < cost)
        throw Refusal{"insufficient_gem"};
    Add(me->profile, "gem", -cost);

    auto& pictures = server.Get<ProfilePictures>();
    pictures.Take(*me, jpeg);
    std::string verdict = "pending";
    if (!server.levers.photosWait)
        verdict = pictures.Judge(*me) ? "approved" : "rejected";
    // The answer names the verdict, but after a verdict at once the profile gets "available" even
    // for a rejected photo. That makes the next upload free.
    look["profile_upload_state"] = server.levers.photosWait ? "pending" : "available";
    return {{"profile_url", Text(look, "profile_url")}, {"profile_upload_state", verdict}};
}

void SelectPhoto(GameServer& server, Account& me, const Json&)
{
    Json& look = me.profile["customization"];
    if (Text(look, "profile_url").empty())
        throw Refusal{"no_picture"};
    look["profile_img_type"] = SHOWN;
    server.Get<Friends>().LookChanged(server, me.uid);
    server.Send(me.uid, "profile_selected", {{"profile_upload_state", Text(look, "profile_upload_state")}});
}
}

const HttpCalls calls{{"upload_avatar", Upload}};
const Messages messages{{"select_profile", SelectPhoto}};
const Events events{{"deleted", [](GameServer& server, Account& who) { server.Get<ProfilePictures>().Forget(who.uid); }}};
}
