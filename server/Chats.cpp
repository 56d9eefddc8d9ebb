/*
 * Keeps the private conversations and handles the requests about them. Each pair of players has
 * one record with state and counters; its messages stand in a second table under ids that begin
 * with the pair, so a conversation is a range of that sorted map. A new message passes
 * `CheckAndMove`, which refuses it or moves the state, then `Add`, and then both players are told.
 * Deleting a conversation only hides it from one player; the messages go when an account is
 * deleted.
 */
#include "Chats.h"
#include "Blocks.h"
#include "Friends.h"
#include "Messages.h"
#include "Random.h"
#include "Town.h"

namespace server {
namespace {
constexpr int PAGE = 20;
}

std::string MessageId(const std::string& chat, int number)
{
    // Leading zeros make the order of the texts that of the numbers: /00000009 comes before
    // /00000010. This holds up to 99,999,999.
    return chat + QString("/%1").arg(number, 8, 10, QChar('0')).toStdString();
}

Json PageOf(std::pair<Message, Message> messages, int before)
{
    Json page = Json::array();
    for (auto message = messages.second; message != messages.first;) {
        const Json& next = (--message)->second;
        if (before > 0 && next["created_at"] >= before)
            continue;
        // If the 20th and 21st message share a second, the page gets 21, and the next request,
        // with that second as `before`, begins at the 22nd.
        if (int(page.size()) >= PAGE && next["created_at"] != page.back()["created_at"])
            break;
        page.push_back(next);
    }
    return page;
}

Json& Chats::Of(const std::string& one, const std::string& other)
{
    // A conversation that doesn't exist is created, so merely looking at one leaves a record with
    // the state "new".
    const std::string pair = PairOf(one, other);
    Json* chat = mChats.Find(pair);
    return chat ? *chat : mChats.Add(pair, {{"state", "new"}, {"by", ""}, {"count", 0}, {one, {{"read", ""}, {"from", 0}}}, {other, {{"read", ""}, {"from", 0}}}});
}

std::vector<std::string> Chats::Partners(const std::string& uid) const
{
    std::vector<std::string> partners;
    // The space is part of the comparison: for "7" the pair "7 42" fits, but "77 42" and "17 42"
    // don't.
    for (const auto& [pair, chat] : mChats.All())
        if (const size_t space = pair.find(' '); pair.starts_with(uid + ' '))
            partners.push_back(pair.substr(space + 1));
        else if (pair.ends_with(' ' + uid))
            partners.push_back(pair.substr(0, space));
    return partners;
}

std::pair<Message, Message> Chats::Messages(const std::string& me, const std::string& other)
{
    const std::string pair = PairOf(me, other);
    Json& chat = Of(me, other);
    // From the first message that `me` hasn't deleted up to the number that the next message will
    // get. No message has that id yet, so the range ends behind the newest; it is empty when
    // `from` equals `count`.
    return {mMessages.All().lower_bound(MessageId(pair, Number(chat[me], "from"))), mMessages.All().lower_bound(MessageId(pair, Number(chat, "count")))};
}

const Json& Chats::Add(const Account& from, const std::string& to, const Json& message, double time)
{
    Json& chat = Of(from.uid, to);
    // Numbers begin at 0: with a count of 3 the new message gets number 3, and the count becomes
    // 4.
    const int number = chat["count"];
    chat["count"] = number + 1;
    const std::string id = MessageId(PairOf(from.uid, to), number);
    chat[from.uid]["read"] = id;
    // The time is cut to whole seconds, by which `PageOf` groups. The emote pack is the sender's
    // present one, so a later change doesn't alter old messages.
    return mMessages.Add(id, {{"id", id}, {"from_id", from.uid}, {"to_id", to}, {"type", Text(message, "type")}, {"quick_id", Number(message, "quick_id")},
                              {"body", Text(message, "body")}, {"created_at", qint64(time)}, {"emote_pack", from.profile["customization"]["emote_pack"]}});
}

void Chats::Forget(const std::string& uid)
{
    for (const std::string& other : Partners(uid)) {
        const std::string pair = PairOf(uid, other);
        // Covers all numbers, also those before a player's `from`, which are only hidden. The chat
        // goes last, since its count is needed here.
        for (int number = Number(Of(uid, other), "count"); number-- > 0;)
            mMessages.Remove(MessageId(pair, number));
        mChats.Remove(pair);
    }
}

namespace {
Account& Partner(GameServer& server, const Account& me, const Json& data, const char* key = "pid")
{
    Account* partner = server.accounts->Find(Text(data, key));
    if (!partner || partner == &me)
        throw Refusal{"user_not_found"};
    return *partner;
}

std::string StatusOf(GameServer& server, const Account& me, const Account& partner)
{
    if (HasBlocked(me, partner.uid) || HasBlocked(partner, me.uid))
        return "blocked";
    const Json& chat = server.Get<Chats>().Of(me.uid, partner.uid);
    // Only the player who was asked gets "new_session"; the asker gets "existing_session", and so
    // does a pair that hasn't written yet.
    return chat["state"] == "asked" && chat["by"] != me.uid ? "new_session" : "existing_session";
}

void GetSessions(GameServer& server, Account& me, const Json&)
{
    Json sessions = Json::array();
    for (const std::string& uid : server.Get<Chats>().Partners(me.uid)) {
        const Account* partner = server.accounts->Find(uid);
        // Empty if nobody has written, or nothing since this player deleted the conversation. It
        // is left out then, and a later message brings it back.
        const auto [first, end] = server.Get<Chats>().Messages(me.uid, uid);
        if (!partner || first == end)
            continue;
        const Json& last = std::prev(end)->second;
        sessions.push_back({{"uid", me.uid}, {"pid", uid}, {"profile", Friend(server, *partner)}, {"last_msg", last}, {"first_msg_id", first->first},
                            {"last_read_msg_id", server.Get<Chats>().Of(me.uid, uid)[me.uid]["read"]}, {"last_msg_timestamp", last["created_at"]}});
    }
    server.Send(me.uid, "chat_sessions", {{"sessions", sessions}});
}

void ReadMessages(GameServer& server, Account& me, const Json& data)
{
    const Account& partner = Partner(server, me, data);
    const Json page = PageOf(server.Get<Chats>().Messages(me.uid, partner.uid), Number(data, "before_msg_at"));
    server.Send(me.uid, "session_msgs", {{"msgs", page}, {"profile", Friend(server, partner)}, {"status", StatusOf(server, me, partner)}});
}

// Refuses if `me` may not write to `partner` now. Otherwise gives the conversation the state that it has after the message.
void CheckAndMove(GameServer& server, Account& me, Account& partner)
{
    Json& chat = server.Get<Chats>().Of(me.uid, partner.uid);
    const std::string state = chat["state"];
    if (StatusOf(server, me, partner) == "blocked")
        throw Refusal{"blocked"};
    if (server.Get<Friends>().AreFriends(me.uid, partner.uid)) {
        chat["state"] = "friends";
    } else if (state == "new") {
        chat.update({{"state", "asked"}, {"by", me.uid}});
    } else if (state == "friends" || (state == "rejected" && chat["by"] == me.uid)) {
        // The state "friends" outlives the friendship, so after its end both players are refused
        // until they are friends again.
        throw Refusal{"not_friend"};
    } else if (state == "asked" && chat["by"] == me.uid) {
        throw Refusal{"waiting_opponent_response"};
    } else if (state != "accepted") {
        // What remains is "asked" or "rejected" with the partner as the asker. Writing to him is
        // consent, and it also takes back one's own rejection.
        chat["state"] = "accepted";
        server.Send(partner.uid, "chat_request_accepted", {{"uid", me.uid}});
    }
}

void SendMessage(GameServer& server, Account& me, const Json& data)
{
    Account& partner = Partner(server, me, data, "to_id");
    const std::string type = Text(data, "type");
    const std::string text = QString::fromStdString(Text(data, "body")).left(500).toStdString();
    if (type == "text" ? text.empty() : type != "emote")
        throw Refusal{"unknown_message"};
    // Comes after the checks of the message, since it changes the state: a message of an unknown
    // type must not make a conversation "asked".
    CheckAndMove(server, me, partner);
    const Json message = server.Get<Chats>().Add(me, partner.uid, {{"type", type}, {"quick_id", Number(data, "quick_id")}, {"body", text}}, server.Now());
    const auto with = [&](const Account& other) {
        Json told = message;
        told["profile"] = Friend(server, other);
        return told;
    };
    server.Send(me.uid, "chat_msg_sent", with(partner));
    server.Send(partner.uid, "chat_msg_received", with(me));
}

void SetRead(GameServer& server, Account& me, const Json& data)
{
    const std::string partner = Partner(server, me, data).uid;
    const auto [first, end] = server.Get<Chats>().Messages(me.uid, partner);
    if (first != end)
        server.Get<Chats>().Of(me.uid, partner)[me.uid]["read"] = std::prev(end)->first;
    server.Send(me.uid, "set_last_read_msg_id", {{"pid", partner}, {"status", "ok"}});
}

void DeleteSession(GameServer& server, Account& me, const Json& data)
{
    const std::string partner = Partner(server, me, data).uid;
    Json& chat = server.Get<Chats>().Of(me.uid, partner);
    // Only the player who was asked rejects by deleting. If the asker deletes, his request stays
    // open for the other one.
    if (chat["state"] == "asked" && chat["by"] != me.uid)
        chat["state"] = "rejected";
    chat[me.uid]["from"] = chat["count"];
    server.Send(me.uid, "chat_session_deleted", {{"pid", partner}, {"status", "ok"}});
}

void AcceptSession(GameServer& server, Account& me, const Json& data)
{
    const std::string partner = Partner(server, me, data).uid;
    Json& chat = server.Get<Chats>().Of(me.uid, partner);
    // Without an open request nothing changes and the partner isn't told, but the answer is still
    // "ok", so a repeated request does no harm.
    if (chat["state"] == "asked" && chat["by"] != me.uid) {
        chat["state"] = "accepted";
        server.Send(partner, "chat_request_accepted", {{"uid", me.uid}});
    }
    server.Send(me.uid, "accepted", {{"pid", partner}, {"status", "ok"}});
}

void AnswerAsBot(GameServer& server, Account& bot, const Json& data)
{
    const Json lines = SmallTalk(server, Known(server.accounts->Find(Text(data, "from_id"))), "answers");
    if (lines.empty())
        return;
    Json answer{{"to_id", data["from_id"]}, {"type", "text"}, {"body", AnyOf(lines)}};
    if (!Random(5))
        answer.update({{"type", "emote"}, {"quick_id", 1 + Random(8)}, {"body", ""}});
    // The answer has the form of a player's own request. Handled by `SendMessage`, it turns
    // "asked" into "accepted".
    server.Get<Town>().LetAsk(bot, 40, "send_chat_msg", answer);
}
}

const Messages messages{
    {"get_chat_sessions", GetSessions},
    {"read_chat_session_msgs", ReadMessages},
    {"send_chat_msg", SendMessage},
    {"set_last_read_msg_id", SetRead},
    {"delete_chat_session", DeleteSession},
    {"accept_chat_session", AcceptSession},
};
const Events events{{"deleted", [](GameServer& server, Account& who) { server.Get<Chats>().Forget(who.uid); }}};
const BotAnswers answers{{"chat_msg_received", AnswerAsBot}};
}
