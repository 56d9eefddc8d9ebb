// One-to-one matches and the question of the day, as far as the start of the game asks for them.
#include "Accounts.h"
#include "GameServer.h"
#include "Messages.h"

namespace server {
const Messages messages{
    {"get_vs_matches", [](GameServer& server, Account& me, const Json&) {
        server.Send(me.uid, "vs_matches", {{"vs_matches", Json::array()}});
    }},
    {"get_vs_sessions", [](GameServer& server, Account& me, const Json&) {
        server.Send(me.uid, "vs_match_sessions", {{"sessions", Json::array()}});
    }},
    {"get_vs_match_requests", [](GameServer& server, Account& me, const Json&) {
        server.Send(me.uid, "vs_match_requests", {{"list", Json::array()}});
    }},
    {"get_qod", [](GameServer& server, Account& me, const Json&) {
        server.Send(me.uid, "get_qod", {{"next_qod", 0}, {"played_count", 0}, {"remaning_qod", false}, {"remaning_ttl", 0},
                                        {"is_available", true}, {"question_count", 1}});
    }},
};
}
