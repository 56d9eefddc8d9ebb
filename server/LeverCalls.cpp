// The levers (Levers.h) by HTTP, for people. curl localhost:7980/levers shows them; with -d it also sets some, as in
//   curl localhost:7980/levers -d '{"play_time": 5, "fault": {"name": "find_match", "kind": "refuse", "error": "not_enough_energy"}}'
// These set nothing, but act at once:
//   "push" {n, d, uid}             sends the message n with the data d
//   "close" {uid}                  closes the web socket
//   "profile" {uid, key: value …}  changes values of the profile
//   "hurry" {uid}                  lets a bot do at once what it has planned for later
//   "happen" {deadline}            lets all plans for a deadline happen now, such as "season_ends"
// Without a uid the first three reach all who are online, and "hurry" all bots.
#include "Accounts.h"
#include "Clock.h"
#include "Connections.h"
#include "GameServer.h"
#include "Messages.h"
#include "Town.h"
#include <variant>

namespace server {
namespace {
using Member = std::variant<bool Levers::*, int Levers::*, double Levers::*, std::string Levers::*, std::vector<std::string> Levers::*>;

const std::map<std::string, Member> LEVERS{
    {"maintenance", &Levers::maintenance}, {"maintenance_ends_at", &Levers::maintenanceEndsAt}, {"country", &Levers::country},
    {"min_version", &Levers::minVersion}, {"silent", &Levers::silent},
    {"clock_shift", &Levers::clockShift}, {"missing_bundles", &Levers::missingBundles},
    {"missing_pictures", &Levers::missingPictures}, {"photos_wait", &Levers::photosWait}, {"photos_rejected", &Levers::photosRejected},
    {"pictures_only", &Levers::picturesOnly},
    {"search_time", &Levers::searchTime}, {"play_time", &Levers::playTime}, {"boost_time", &Levers::boostTime},
    {"players", &Levers::players}, {"questions", &Levers::questions}, {"bots_right", &Levers::botsRight},
    {"bots_throw", &Levers::botsThrow}, {"bots_chat", &Levers::botsChat},
    {"bots_throw_kind", &Levers::botsThrowKind}, {"bots_wait", &Levers::botsWait}};

Levers::Fault ReadFault(const Json& data)
{
    static const std::map<std::string, Levers::Fault::Kind> kinds{{"refuse", Levers::Fault::Refuse}, {"delay", Levers::Fault::Delay},
                                                                  {"garble", Levers::Fault::Garble}, {"replace", Levers::Fault::Replace},
                                                                  {"drop", Levers::Fault::Drop}, {"close", Levers::Fault::Close}};
    const Levers::Fault usual;
    return {data.at("name"), kinds.at(data.at("kind")), data.value("nth", usual.nth), data.value("seconds", usual.seconds),
            data.value("error", usual.error), data.value("text", usual.text)};
}

void Pull(GameServer& server, const std::string& name, const Json& value)
{
    if (const auto lever = LEVERS.find(name); lever != LEVERS.end()) {
        std::visit([&](auto member) { value.get_to(server.levers.*member); }, lever->second);
        return;
    }
    if (name == "fault") {
        server.levers.faults.push_back(ReadFault(value));
        return;
    }
    const std::string only = Text(value, "uid");
    if (name == "hurry")
        return server.Get<Town>().Hurry(only);
    if (name == "happen") {
        for (const Json& about : server.clock->Planned(Text(value, "deadline")))
            server.clock->PlanAt(server.Now(), Text(value, "deadline"), about);
        return;
    }
    for (const std::string& uid : only.empty() ? server.connections->Online() : std::vector{only}) {
        if (name == "push")
            server.Send(uid, value.at("n"), value.value("d", Json()));
        else if (name == "close")
            server.CloseSockets(uid);
        else if (name == "profile")
            server.ChangeProfile(uid, value);
        else
            throw Refusal{"no lever " + name};
    }
}

Json PullLevers(GameServer& server, const Json& data)
{
    for (const auto& [name, value] : data.items())
        Pull(server, name, value);
    server.clock->CatchUp(); // stores a changed `clock_shift`, and lets happen what is due by it
    Json levers;
    for (const auto& [name, lever] : LEVERS)
        std::visit([&, &name = name](auto member) { levers[name] = server.levers.*member; }, lever);
    levers["online"] = server.connections->Online();
    return levers;
}
}

const HttpCalls calls{{"levers", PullLevers}};
}
