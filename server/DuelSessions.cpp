/*
 * Keeps one lasting session for each pair of players, with their wins, last score, mutes and chat,
 * across all their duels. Begin ties a duel to the session of its pair, Write adds chat messages,
 * and End books the result and writes it into the chat. A session keeps the order of players from
 * its first duel, and a later duel may have them the other way round. So a side in the duel must
 * be turned into a place in the session with SideOf before its lists are used.
 */
#include "DuelSessions.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "Duels.h"
#include "Messages.h"
#include "Random.h"
#include "Town.h"

namespace server {
DuelSessions::DuelSessions(GameServer& server)
    : mServer(server), mSessions(*server.store, "duel_sessions", {"id", "players", "duel", "count", "updated_at", "wins", "last_score", "mutes", "unseen"}),
      mMessages(*server.store, "duel_messages", {"created_at"})
{
    // Where a session was damaged in the town's file, its players go on with their duels in a new one.
    for (const auto& [id, duel] : server.Get<Duels>().All())
        if (duel["session"] != 0 && !Find(duel["session"]))
            Begin(*server.Get<Duels>().Find(duel["id"]));
}

// The pointers lead into the table itself, so they must not be used once their session is removed.
std::vector<const Json*> DuelSessions::Of(const std::string& uid) const
{
    std::vector<const Json*> sessions;
    for (const auto& [id, session] : mSessions.All())
        if (SideOf(session, uid) != NOBODY)
            sessions.push_back(&session);
    return sessions;
}

// Needs a duel with both players. A rematch finds the old session, so wins and chat go on, and
// "duel" then names the newest duel.
void DuelSessions::Begin(Json& duel)
{
    Json* session = nullptr;
    // Of gives read-only sessions, so the one to be changed is fetched again by its id.
    for (const Json* known : Of(UidOf(duel, 0)))
        if (SideOf(*known, UidOf(duel, 1)) != NOBODY)
            session = Find(known->at("id"));
    if (!session) {
        const int id = NewNumber(mSessions.All());
        session = &mSessions.Add(std::to_string(id), {{"id", id}, {"players", duel["players"]}, {"wins", {0, 0}}, {"last_score", {0, 0}},
                                                      {"mutes", {false, false}}, {"unseen", {0, 0}}, {"count", 0}});
    }
    session->update({{"duel", duel["id"]}, {"updated_at", qint64(mServer.Now())}});
    duel["session"] = session->at("id");
}

void DuelSessions::End(const Json& duel)
{
    Json& session = Known(Find(duel["session"]));
    const int winner = duel["winner"];
    const Json players = duel["players"];
    Json wins, score;
    for (int side = 0; side < 2; ++side) {
        // Say the session has A, B with wins 3, 1, and the duel has B, A with winner 0. Side 0 is
        // place 1, so the session's wins become 3, 2, while the message lists 2, 3 in the order of
        // its uids.
        const int place = SideOf(session, players[side]), won = session["wins"][place].get<int>() + (side == winner);
        session["wins"][place] = won;
        wins.push_back(won);
        score.push_back(RoundsWon(duel, side));
        session["last_score"][place] = score.back();
    }
    session["updated_at"] = qint64(mServer.Now());

    const std::string end = duel["end_type"];
    // IsResult must know the same three types, or results would count as unseen.
    const char* type = end == "normal" ? "vs_match" : end == "resign" ? "vs_resign" : "vs_expire";
    // The line is written in the name of the loser, or of side 0 if neither side won.
    const Account& from = Known(mServer.accounts->Find(players[winner == 0 ? 1 : 0]));
    const Json line = Write(duel, from, type, {{"score", score}, {"h2h", wins}, {"uids", players}});
    // Write tells only the receiver, so the player in whose name it was written is told here.
    mServer.Get<Duels>().Tell(from.uid, duel, "vs_chat_mgs_received", line);
}

// Messages go first, because their ids are built from the session's count: a count of 3 removes
// the numbers 2, 1 and 0.
void DuelSessions::Forget(const std::string& uid)
{
    const std::vector<const Json*> sessions = Of(uid);
    for (const Json* session : sessions) {
        const std::string id = std::to_string(session->at("id").get<int>());
        for (int number = session->at("count"); number-- > 0;)
            mMessages.Remove(MessageId(id, number));
        mSessions.Remove(id);
    }
}

// Gives the first message and the place behind the last, found by the id that the next message
// would get. This relies on ids that sort by number within a session. With a count of 0 both are
// equal.
std::pair<Message, Message> DuelSessions::Messages(int session) const
{
    const Json& known = mSessions.All().at(std::to_string(session));
    const std::string chat = std::to_string(session);
    return {mMessages.All().lower_bound(MessageId(chat, 0)), mMessages.All().lower_bound(MessageId(chat, known["count"]))};
}

namespace {
// Chat messages that tell the end of a duel. They never count as unseen, since players hear of the end in other ways, too.
bool IsResult(const std::string& type)
{
    return type == "vs_match" || type == "vs_resign" || type == "vs_expire";
}
}

// Stores a message, tells the receiver and returns the line for the caller to send to the writer.
Json DuelSessions::Write(const Json& duel, const Account& from, const std::string& type, const Json& data)
{
    Json& session = Known(Find(duel["session"]));
    const std::string to = UidOf(duel, 1 - SideOf(duel, from.uid)), id = MessageId(std::to_string(session["id"].get<int>()), session["count"]);
    // The id above took the old count, so messages are numbered from 0 without gaps.
    Add(session, "count", 1);
    session["updated_at"] = qint64(mServer.Now());
    const int place = SideOf(session, to);
    // The mute that counts is the receiver's own. It only stops the unseen count; the message is
    // stored and told all the same.
    if (!IsResult(type) && session["mutes"][place] == false && !mServer.Get<Duels>().IsLooking(Known(mServer.accounts->Find(to)), duel["id"]))
        session["unseen"][place] = session["unseen"][place].get<int>() + 1;
    Json line = mMessages.Add(id, {{"id", id}, {"vs_match_id", duel["id"]}, {"from_id", from.uid}, {"to_id", to}, {"type", type},
                                   {"emote_pack", from.profile["customization"]["emote_pack"]}, {"data", data}, {"session_id", session["id"]},
                                   {"created_at", qint64(mServer.Now())}});
    // Only the line that is sent gets this field; the stored message stays without it.
    line["match_id"] = duel["id"];
    mServer.Get<Duels>().Tell(to, duel, "vs_chat_mgs_received", line);
    return line;
}

// Wins, last score and mutes are in the order of the session, and "side" says which place is the
// player's own. An opponent who has no account any more is left out.
Json DuelSessions::View(const Json& session, const Account& me)
{
    const int place = SideOf(session, me.uid);
    Json view{{"id", session["id"]}, {"match_id", session["duel"]}, {"updated_at", session["updated_at"]}, {"h2h", session["wins"]},
              {"last_score", session["last_score"]}, {"side", place}, {"mutes", session["mutes"]}};
    if (const Account* opponent = mServer.accounts->Find(UidOf(session, 1 - place)))
        view["opponent"] = DuelPlayer(mServer, *opponent, session["duel"]);
    if (const auto [first, end] = Messages(session["id"]); first != end)
        view["last_msg"] = std::prev(end)->second;
    return view;
}

namespace {
// A session of other players is refused just like one that doesn't exist.
Json& MySession(GameServer& server, const Account& me, int id)
{
    Json* session = server.Get<DuelSessions>().Find(id);
    if (!session || SideOf(*session, me.uid) == NOBODY)
        throw Refusal{"session_not_found"};
    return *session;
}

void GetSessions(GameServer& server, Account& me, const Json&)
{
    Json sessions = Json::array();
    for (const Json* session : server.Get<DuelSessions>().Of(me.uid))
        LetHappen("vs_match_sessions", [&] { sessions.push_back(server.Get<DuelSessions>().View(*session, me)); });
    server.Send(me.uid, "vs_match_sessions", {{"sessions", sessions}});
}

void GetSession(GameServer& server, Account& me, const Json& data)
{
    server.Send(me.uid, "vs_match_session", {{"session", server.Get<DuelSessions>().View(MySession(server, me, Number(data, "id")), me)}});
}

// MySession comes first, so that a player can read only chats in which he takes part.
void ReadMessages(GameServer& server, Account& me, const Json& data)
{
    const int session = MySession(server, me, Number(data, "sid"))["id"];
    server.Send(me.uid, "vs_session_msgs", {{"msgs", PageOf(server.Get<DuelSessions>().Messages(session), Number(data, "before_msg_at"))}, {"session_id", session}});
}

// The chat of a duel stays open for a while after its end.
bool CanWrite(GameServer& server, const Json& duel)
{
    // After the end, the time counts from the duel's last update. A duel that still waits for its
    // second player has nobody to write to.
    const double end = duel["updated_at"].get<double>() + server.catalogues->Param("zindle_chat_disable_time");
    return duel["players"].size() == 2 && (!IsOver(duel) || server.Now() < end);
}

Json Body(const Json& data, const std::string& type)
{
    static const std::map<std::string, const char*> numbers{{"emote", "emote_id"}, {"reaction", "reaction_id"}, {"quick_msg", "quick_msg_id"}};
    // Cuts the text to 500 UTF-16 units. An empty "text" message finds no entry in the map below
    // and is refused, while the other types may come without text.
    const std::string text = QString::fromStdString(Text(data, "body")).left(500).toStdString();
    if (type == "text" && !text.empty())
        return {{"body", text}};
    const auto number = numbers.find(type);
    if (number == numbers.end())
        throw Refusal{"unknown_message"};
    return {{"body", text}, {number->second, Number(data, number->second)}};
}

void SendMessage(GameServer& server, Account& me, const Json& data)
{
    const Json& duel = MyDuel(server, me, Number(data, "vs_match_id"));
    if (!CanWrite(server, duel))
        throw Refusal{"no_active_match"};
    const std::string type = Text(data, "type");
    // Body refuses an unknown type before Write runs, so the session's count stays as it was.
    server.Send(me.uid, "vs_chat_msg_sent", server.Get<DuelSessions>().Write(duel, me, type, Body(data.value("data", Json()), type)));
}

// The id is that of a duel, which leads to the session. The mute therefore holds for later duels
// of the pair, too, and each player switches only his own.
void SwitchMute(GameServer& server, Account& me, const Json& data)
{
    Json& session = MySession(server, me, MyDuel(server, me, Number(data, "id"))["session"]);
    Json& isMuted = session["mutes"][SideOf(session, me.uid)];
    isMuted = !isMuted.get<bool>();
    server.Send(me.uid, "chat_muted", nullptr);
}
}

const Messages messages{
    {"get_vs_sessions", GetSessions},
    {"get_vs_session", GetSession},
    {"read_vs_msgs", ReadMessages},
    {"send_vs_msg", SendMessage},
    {"vs_chat_mute", SwitchMute},
};
}
