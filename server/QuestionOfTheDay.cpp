// The question of the day, as far as the start of the game asks for it.
#include "Accounts.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
const Messages messages{{"get_qod", [](GameServer& server, Account& me, const Json&) {
    server.Send(me.uid, "get_qod", {{"next_qod", 0}, {"played_count", 0}, {"remaning_qod", false}, {"remaning_ttl", 0},
                                    {"is_available", true}, {"question_count", 1}});
}}};
}
