/*
 * Keeps the friend requests and friendships between players, answers what their games ask about
 * them, and tells the other player of a change. Two players share one row, at first "pending",
 * later "accepted". `mTied` is an index over these rows, built from them at the start and then
 * changed along with them by `Set` and `Part`. The handlers that change a tie first check and
 * throw `Refusal`, then change it, and send their messages last. The tables at the end connect all
 * this to requests, to events and to the answers of bots.
 */
#include "Friends.h"
#include "Blocks.h"
#include "Messages.h"
#include "Random.h"
#include "Town.h"

namespace server {
// The smaller uid comes first, so ("b", "a") and ("a", "b") both give "a b".
std::string PairOf(const std::string& one, const std::string& other)
{
    return std::min(one, other) + ' ' + std::max(one, other);
}

// The index isn't stored, so it is built anew from the rows. A row whose key doesn't fit its uids
// has to stay out, since `Ties` looks rows up by `PairOf` and wouldn't find it.
Friends::Friends(GameServer& server) : mTies(*server.store, "friends", {"uid", "fid", "status"})
{
    for (const auto& [pair, tie] : mTies.All())
        if (pair == PairOf(tie["uid"], tie["fid"])) // else it was damaged in the town's file
            Tie(tie["uid"], tie["fid"]);
}

void Friends::Tie(const std::string& one, const std::string& other)
{
    // Both directions, so that each player finds the other. These are sets: tying a pair again, as
    // happens when a request is accepted, adds nothing.
    mTied[one].insert(other);
    mTied[other].insert(one);
}

const Json* Friends::Find(const std::string& one, const std::string& other) const
{
    // The result points into the table, so it mustn't be used after the row is removed. Copy what
    // is needed longer.
    const auto tie = mTies.All().find(PairOf(one, other));
    return tie != mTies.All().end() ? &tie->second : nullptr;
}

bool Friends::AreFriends(const std::string& one, const std::string& other) const
{
    const Json* tie = Find(one, other);
    return tie && tie->at("status") == "accepted";
}

std::vector<Json> Friends::Ties(const std::string& uid) const
{
    std::vector<Json> ties;
    // Each uid in `mTied` must have its row in `mTies`, since `Find` is dereferenced unchecked.
    // The rows are copied, which lets `Forget` remove ties while it loops over the result.
    if (const auto tied = mTied.find(uid); tied != mTied.end())
        for (const std::string& other : tied->second)
            ties.push_back(*Find(uid, other));
    return ties;
}

std::vector<std::string> Friends::Of(const std::string& uid) const
{
    std::vector<std::string> friends;
    // The friend is at the other end of the tie: from {uid: "a", fid: "b"}, "a" gets "b" and "b"
    // gets "a".
    for (const Json& tie : Ties(uid))
        if (tie["status"] == "accepted")
            friends.push_back(tie[tie["uid"] == uid ? "fid" : "uid"]);
    return friends;
}

namespace {
void RaiseVersions(GameServer& server, const std::string& one, const std::string& other)
{
    for (const std::string& uid : {one, other})
        if (Account* account = server.accounts->Find(uid))
            Add(account->profile, "friends_version", 1);
}
}

// The order of the two uids matters, because the row's "uid" says who asked and `Asker` decides by
// it who may answer. `Accept` therefore passes the other player first, though it is `me` who acts.
void Friends::Set(GameServer& server, const std::string& asker, const std::string& asked, const char* status)
{
    mTies.Add(PairOf(asker, asked), {{"uid", asker}, {"fid", asked}, {"status", status}, {"updated_at", qint64(server.Now())}});
    Tie(asker, asked);
    RaiseVersions(server, asker, asked);
}

// Goes by `Of`, so a player with only a pending request isn't notified of the new look.
void Friends::LookChanged(GameServer& server, const std::string& uid)
{
    for (const std::string& other : Of(uid))
        if (Account* account = server.accounts->Find(other))
            Add(account->profile, "friends_version", 1);
}

// The row and both entries of the index go together, or `Ties` would look for a row that is gone.
void Friends::Part(GameServer& server, const std::string& one, const std::string& other)
{
    mTies.Remove(PairOf(one, other));
    mTied[one].erase(other);
    mTied[other].erase(one);
    RaiseVersions(server, one, other);
}

namespace {
// The player whom a request names by "uid". `me` is refused as well, so a request that comes
// through here can't tie a player to himself.
Account& Other(GameServer& server, const Account& me, const Json& data)
{
    Account* other = server.accounts->Find(Text(data, "uid"));
    if (!other || other == &me)
        throw Refusal{"user_not_found"};
    return *other;
}

// `tie` is a copy, so two different messages can be made from the same tie.
Json With(Json tie, const char* key, const Json& value)
{
    tie[key] = value;
    return tie;
}

void GetFriends(GameServer& server, Account& me, const Json&)
{
    Json friends = Json::array(), requests = Json::array();
    for (const Json& tie : server.Get<Friends>().Ties(me.uid))
        LetHappen("friends_data", [&] {
            const Json other = Friend(server, Known(server.accounts->Find(tie[tie["uid"] == me.uid ? "fid" : "uid"])));
            // An accepted tie is sent as just the friend's profile. A pending one is sent whole,
            // whoever asked, and its "uid" and "fid" show the direction.
            if (tie["status"] == "accepted")
                friends.push_back(other);
            else
                requests.push_back(With(tie, "profile", other));
        });
    server.Send(me.uid, "friends_data", {{"friends", friends}, {"requests", requests}, {"v", me.profile["friends_version"]}});
}

// Tells both players the answer to the request, each with the other's profile.
void Decide(GameServer& server, const Account& me, const Account& asker, const char* status)
{
    // Here "uid" is the player who answers and "fid" the one who asked, the other way round than
    // in the stored tie.
    const Json decided{{"uid", me.uid}, {"fid", asker.uid}, {"status", status}, {"updated_at", qint64(server.Now())}};
    const std::string name = std::string("friend_request_") + status;
    server.Send(me.uid, name, With(decided, "profile", Friend(server, asker)));
    server.Send(asker.uid, name, With(decided, "profile", Friend(server, me)));
}

// The player in `data`, whose request `me` has still to answer.
const Account& Asker(GameServer& server, const Account& me, const Json& data)
{
    const Account& asker = Other(server, me, data);
    const Json* tie = server.Get<Friends>().Find(me.uid, asker.uid);
    // The tie must come from the other player and still be open. So nobody can accept his own
    // request, and a second "accept_friend_request" is refused.
    if (!tie || tie->at("uid") != asker.uid || tie->at("status") != "pending")
        throw Refusal{"request_not_found"};
    return asker;
}

void Accept(GameServer& server, Account& me, const Json& data)
{
    const Account& asker = Asker(server, me, data);
    server.Get<Friends>().Set(server, asker.uid, me.uid, "accepted");
    Decide(server, me, asker, "accepted");
}

void Reject(GameServer& server, Account& me, const Json& data)
{
    const Account& asker = Asker(server, me, data);
    // Nothing is left of a rejected request, so `Ask` finds no tie and the same player may ask
    // again.
    server.Get<Friends>().Part(server, asker.uid, me.uid);
    Decide(server, me, asker, "rejected");
}

void Ask(GameServer& server, Account& me, const Json& data)
{
    const Account& other = Other(server, me, data);
    // An existing tie is dealt with before the block. If the other player's request is pending,
    // asking him back accepts it; `me`'s own pending request or an existing friendship is refused.
    if (const Json* tie = server.Get<Friends>().Find(me.uid, other.uid)) {
        if (tie->at("uid") == other.uid && tie->at("status") == "pending")
            return Accept(server, me, data); // the other player has already asked for the same
        throw Refusal{"already_requested"};
    }
    if (HasBlocked(other, me.uid))
        throw Refusal{"blocked"};
    server.Get<Friends>().Set(server, me.uid, other.uid, "pending");
    // A copy, since `Find` points into the table, and a message to a bot runs the bot's answer at
    // once, within `Send`.
    const Json request = *server.Get<Friends>().Find(me.uid, other.uid);
    server.Send(me.uid, "friend_request_sent", With(request, "status", "sent"));
    server.Send(other.uid, "friend_request_received", With(request, "profile", Friend(server, me)));
}

void Delete(GameServer& server, Account& me, const Json& data)
{
    const std::string other = Text(data, "uid");
    // A request that is still pending doesn't count as a friendship and is refused here.
    if (!server.Get<Friends>().AreFriends(me.uid, other))
        throw Refusal{"not_friend"};
    server.Get<Friends>().Part(server, me.uid, other);
    server.Send(me.uid, "friend_deleted", {{"uid", other}});
    server.Send(other, "friend_deleted", {{"uid", me.uid}});
}

void Search(GameServer& server, Account& me, const Json& data)
{
    Json found = Json::array();
    // Capitals are used for the lookup, so "ab12" finds the player with "AB12". If there is none,
    // the game gets an empty list, not an error.
    const Account* player = server.accounts->FindByShareId(QString::fromStdString(Text(data, "id")).toUpper().toStdString());
    if (player)
        found.push_back(Friend(server, *player));
    server.Send(me.uid, "search_players", {{"data", found}});
}

void FindFacebookFriends(GameServer& server, Account& me, const Json& data)
{
    Json profiles = Json::array();
    for (const Json& id : data.at("fb_friends")) {
        const Account* player = server.accounts->FindBySocial("fb", id);
        if (!player)
            player = &server.Get<Town>().StandIn(id); // nobody in town has linked this Facebook account: a bot stands for its owner
        // The list may hold the player's own account, which is left out.
        if (player != &me)
            profiles.push_back(Friend(server, *player));
    }
    server.Send(me.uid, "fb_profiles", {{"profiles", profiles}});
}

// Serves three events, so it doesn't take the new status from the event but asks for it with
// `Status`.
void TellStatus(GameServer& server, Account& who)
{
    for (const std::string& uid : server.Get<Friends>().Of(who.uid))
        server.Send(uid, "friend_status_changed", {{"uid", who.uid}, {"status", Status(server, who.uid)}});
}

void Forget(GameServer& server, Account& who)
{
    // `Ties` gives copies, so `Part` can change the index during the loop. Pending ties go too,
    // and those players also hear "friend_deleted".
    for (const Json& tie : server.Get<Friends>().Ties(who.uid)) {
        const std::string other = tie[tie["uid"] == who.uid ? "fid" : "uid"];
        server.Get<Friends>().Part(server, who.uid, other);
        server.Send(other, "friend_deleted", {{"uid", who.uid}});
    }
}

void AnswerRequest(GameServer& server, Account& bot, const Json& data)
{
    // A zero from `Random` rejects, any other number accepts. "uid" in the message is the player
    // who asked, as `Accept` and `Reject` expect it.
    server.Get<Town>().LetAsk(bot, 120, Random(6) ? "accept_friend_request" : "reject_friend_request", {{"uid", data["uid"]}});
}
}

const Messages messages{
    {"get_friends", GetFriends},
    {"send_friend_request", Ask},
    {"accept_friend_request", Accept},
    {"reject_friend_request", Reject},
    {"delete_friend", Delete},
    {"search_players", Search},
    {"get_fb_profiles", FindFacebookFriends},
};
const Events events{{"online", TellStatus}, {"offline", TellStatus}, {"status", TellStatus}, {"deleted", Forget}};
const BotAnswers answers{{"friend_request_received", AnswerRequest}};
}
