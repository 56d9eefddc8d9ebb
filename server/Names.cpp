// Changes of a player's nickname, and of his name on Instagram.
#include "Accounts.h"
#include "Catalogues.h"
#include "Friends.h"
#include "GameServer.h"
#include "Messages.h"
#include <QRegularExpression>

namespace server {
namespace {
bool Fits(const std::string& text, const char* pattern)
{
    return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(QString::fromStdString(text)).hasMatch();
}

void ChangeNickname(GameServer& server, Account& me, const Json& data)
{
    const std::string name = Text(data, "value");
    const int cost = server.catalogues->Param("nickname_change_cost");
    if (!Fits(name, "(?! ).{3,15}(?<! )"))
        throw Refusal{"invalid_name"};
    if (me.profile["nickname"] == name) // the client asks again if the first answer was lost
        throw Refusal{"same_name"};
    if (Number(me.profile, "gem") < cost)
        throw Refusal{"insufficient_gem"};
    Add(me.profile, "gem", -cost);
    me.profile["nickname"] = name;
    server.Get<Friends>().LookChanged(server, me.uid);
    server.Send(me.uid, "nickname_changed", {{"nickname", name}});
}

// An empty handle removes the player's former one.
void ChangeSocials(GameServer& server, Account& me, const Json& data)
{
    const std::string handle = data.contains("value") ? Text(data["value"], "instagram") : "";
    if (!Fits(handle, "[A-Za-z0-9._]{0,30}"))
        throw Refusal{"invalid_social_url"};
    me.profile["customization"]["socials"] = {{"instagram", handle}};
    server.Send(me.uid, "socials_changed", nullptr);
}
}

const Messages messages{{"change_nickname", ChangeNickname}, {"change_socials", ChangeSocials}};
}
