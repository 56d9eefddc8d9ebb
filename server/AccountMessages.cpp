// What a signed-in player does with his account.
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Lobbies.h"
#include "Matches.h"
#include "Messages.h"
#include "ProfilePictures.h"
#include "Shop.h"
#include "Town.h"

namespace server {
namespace {
// Builds the reply from a copy of the profile, so the lobby, match and campaigns filled in below
// are sent but not stored. Refresh() comes first, so that the copy holds the current energy and
// counters.
void MyProfile(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    if (me.profile["customization"]["profile_upload_state"] == "pending") {
        const bool isGood = server.Get<ProfilePictures>().Judge(me); // called first: it adds keys to `customization`, which moves the others
        me.profile["customization"]["profile_upload_state"] = isGood ? "approved" : "rejected";
    }
    Json profile = me.profile;
    const Json* lobby = server.Get<Lobbies>().Of(me.uid);
    const Match* match = server.Get<Matches>().Of(me.uid);
    profile["lobby_id"] = lobby ? Text(*lobby, "id") : "";
    profile["match_id"] = match ? match->Id() : "";
    profile["campaigns"] = Campaigns(server, me.profile);
    server.Send(me.uid, "profile", profile);
    me.profile.erase("last_league_reward"); // sent only once
}

// Only echoes the two ids; nothing is kept in the account.
void SetPushId(GameServer& server, Account& me, const Json& data)
{
    server.Send(me.uid, "pn_id_setted", {{"onesignal_id", Text(data, "onesignal_id")}, {"push_token", Text(data, "push_token")}});
}

// remove_if moves the logins that stay to the front and erase cuts off the rest, so a platform
// that isn't linked changes nothing.
void Unlink(Account& account, const std::string& platform)
{
    Json& logins = account.profile["social_logins"];
    logins.erase(std::remove_if(logins.begin(), logins.end(), [&](const Json& login) { return Text(login, "platform") == platform; }),
                 logins.end());
}

// Unlinks the platform first, so linking leaves one login for it. The new login goes to the end,
// which SocialLink() relies on when it sends back().
void Link(Account& account, const Json& data)
{
    Unlink(account, Text(data, "platform"));
    account.profile["social_logins"].push_back(
        {{"platform", Text(data, "platform")}, {"pid", Text(data, "pid")}, {"ptoken", Text(data, "ptoken")}});
}

void SocialLink(GameServer& server, Account& me, const Json& data)
{
    if (Text(data, "platform").empty() || Text(data, "pid").empty() || Text(data, "ptoken").empty())
        throw Refusal{"bad_credentials"};
    const Account* owner = server.accounts->FindBySocial(Text(data, "platform"), Text(data, "pid"));
    // A login that the player already owns passes and is stored again with the new ptoken. Only
    // one that belongs to another account is refused, and the refusal shows that owner.
    if (owner && owner != &me)
        throw Refusal{"id_already_linked", {{"data", Json::array({Friend(server, *owner)})}, {"platform", Text(data, "platform")}}};
    Link(me, data);
    server.Send(me.uid, "account_linked", {{"data", me.profile["social_logins"].back()}});
}

void SocialUnlink(GameServer& server, Account& me, const Json& data)
{
    Unlink(me, Text(data, "platform"));
    server.Send(me.uid, "account_unlinked", {{"platform", Text(data, "platform")}});
}

// The social sign-in belongs to another account: the player keeps one of the two, and the sign-in goes with it.
void SelectSocialAccount(GameServer& server, Account& me, const Json& data)
{
    Account* owner = server.accounts->FindBySocial(Text(data, "platform"), Text(data, "pid"));
    Account* chosen = server.accounts->Find(Text(data, "uid"));
    // The choice must be either the login's present owner or the player who asks; a third account
    // is refused.
    if (!owner || !chosen || (chosen != owner && chosen != &me) || Text(data, "ptoken").empty())
        throw Refusal{"bad_credentials"};
    // If the owner is chosen, he loses the login here and gets it back with the new ptoken on the
    // next line. If the player is chosen, it moves to him.
    Unlink(*owner, Text(data, "platform"));
    Link(*chosen, data);
    // These are the credentials of the chosen account, which may be a different one from the
    // account that sent the message.
    server.Send(me.uid, "social_account_selected", {{"data", chosen->Credentials()}});
}

// Works once per account, as the flag set here refuses later calls. The token is replaced too, so
// the reply has to carry the new credentials.
void ChangeCountry(GameServer& server, Account& me, const Json& data)
{
    if (me.profile["country_changed"] == true)
        throw Refusal{"country_changed_already"};
    me.profile["country"] = Country(Text(data, "country"));
    me.profile["country_changed"] = true;
    me.token = Accounts::NewToken();
    server.Send(me.uid, "change_country", me.Credentials());
}

void DeleteAccount(GameServer& server, Account& me, const Json&)
{
    // Sent before the removal, because `me` refers to the entry that Remove() deletes and can't be
    // used after it.
    server.Send(me.uid, "delete_account", {{"status", "ok"}});
    server.accounts->Remove(me.uid);
}
}

const Messages messages{
    {"my_profile", MyProfile},
    {"set_pn_id", SetPushId},
    {"social_link", SocialLink},
    {"social_unlink", SocialUnlink},
    {"select_social_account", SelectSocialAccount},
    {"change_country", ChangeCountry},
    {"delete_account", DeleteAccount},
};
}
