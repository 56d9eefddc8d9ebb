// How a device gets an account, over HTTP: a new one, or one that exists already.
#include "Accounts.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include <QString>

namespace server {
namespace {
void CheckPrepared(GameServer& server, const Json& form)
{
    if (!server.accounts->IsPrepared(Text(form, "id"), Text(form, "token")))
        throw Refusal{"bad_credentials"};
}

Json PrepareRegister(GameServer& server, const Json&)
{
    return server.accounts->Prepare();
}

Json CheckDevice(GameServer& server, const Json& form)
{
    CheckPrepared(server, form);
    const Account* account = server.accounts->FindByDevice(Text(form, "device_id"));
    if (!account)
        return {{"status", "new_device"}};
    return {{"status", "existing_device"}, {"data", account->Credentials()}};
}

// The token isn't verified: there is no sign-in provider to ask, since the client only plays one. An empty token is refused.
Json CheckSocialAccount(GameServer& server, const Json& form)
{
    if (Text(form, "pid").empty() || Text(form, "token").empty())
        throw Refusal{"bad_credentials"};
    const Account* account = server.accounts->FindBySocial(Text(form, "platform"), Text(form, "pid"));
    if (!account)
        return {{"status", "new_device"}};
    return {{"status", "existing_device"}, {"data", account->Credentials()}};
}

// The avatar that the new player has chosen, if it is free for all; otherwise 0.
int FirstAvatar(GameServer& server, const Json& form, const std::string& country)
{
    const std::string wanted = Text(form, "avatar_id");
    const Json avatars = server.catalogues->Get("avatars", country)["avatars"];
    for (const Json& avatar : avatars)
        if (std::to_string(Number(avatar, "id")) == wanted && Text(avatar, "type") == "free")
            return Number(avatar, "id");
    return 0;
}

Json Register(GameServer& server, const Json& form)
{
    CheckPrepared(server, form);
    if (const Account* mine = server.accounts->Find(Text(form, "id")))
        return {{"data", mine->Credentials()}}; // registered already: the client has missed the first answer
    const std::string platform = Text(form, "splatform"), id = Text(form, "spid"), device = Text(form, "device_id");
    const Account* known = id.empty() ? server.accounts->FindByDevice(device) : server.accounts->FindBySocial(platform, id);
    if (known)
        throw Refusal{"already_have_account", {{"data", known->Credentials()}}};

    const QString name = QString::fromStdString(Text(form, "name")).trimmed().left(15);
    if (name.isEmpty())
        throw Refusal{"invalid_name"};
    const std::string country = Country(Text(form, "country"));
    Account& account = server.accounts->Create(Text(form, "id"), name.toStdString(), country, FirstAvatar(server, form, country));
    if (!id.empty())
        account.profile["social_logins"].push_back({{"platform", platform}, {"pid", id}, {"ptoken", Text(form, "sptoken")}});
    server.accounts->SetDevice(device, account.uid);
    return {{"data", account.Credentials()}};
}
}

const HttpCalls calls{
    {"pre_register", PrepareRegister},
    {"check_device", CheckDevice},
    {"check_social_account", CheckSocialAccount},
    {"register", Register},
};
}
