// The deck of cards in which a player looks for others to duel. Two who like each other get a duel.
#include "Accounts.h"
#include "Catalogues.h"
#include "Clock.h"
#include "Duels.h"
#include "Messages.h"
#include "Random.h"
#include "Town.h"

namespace server {
namespace {
// By player: {cards: uids of others, current: the index of the card that he sees, added: the uid of the card that he has asked for,
// ads: how often he has got more cards for a video, ends_at}
struct Decks : Table<Json>
{
    // The functions below read these fields without checking for them. A stored deck that lacks
    // one is left out when the table is loaded, and `DeckOf` then deals a new one.
    explicit Decks(GameServer& server) : Table(*server.store, "swipe_decks", {"cards", "current", "added", "ads", "ends_at"}) {}
};

// Who has liked whom, until they get a duel. True: with a super invitation.
class Likes : public Table<bool>
{
public:
    explicit Likes(GameServer& server) : Table(*server.store, "swipe_likes") {}

    // The order of the two ids matters: "a b" says that a likes b, and nothing about b. Looking
    // into `All` rather than calling `Find` keeps a mere question from marking the record as
    // changed.
    bool Has(const std::string& from, const std::string& to) const { return All().contains(from + ' ' + to); }
    // `at` throws for a missing key, so `Has` must come first.
    bool IsSuper(const std::string& from, const std::string& to) const { return Has(from, to) && All().at(from + ' ' + to); }
    void Set(const std::string& from, const std::string& to, bool isSuper) { Add(from + ' ' + to, isSuper); }
    void Forget(const std::string& from, const std::string& to) { Remove(from + ' ' + to); }
};

// ---- The cards

int Count(const Json& deck)
{
    return int(deck["cards"].size());
}

int PlaceOf(const Json& deck, const std::string& uid) // `Count(deck)`: the player isn't in it
{
    const Json& cards = deck["cards"];
    return int(std::find(cards.begin(), cards.end(), uid) - cards.begin());
}

// Does nothing for the place that `PlaceOf` gives for an absent player, so callers needn't check.
// If a card before the current one goes, the index moves along: with current 3, taking place 1
// makes it 2, and the player still sees the same card.
void Take(Json& deck, int place)
{
    if (place >= Count(deck))
        return;
    deck["cards"].erase(size_t(place));
    if (place < Number(deck, "current"))
        Add(deck, "current", -1);
}

void PutNext(Json& deck, const std::string& uid)
{
    // Must come first: it prevents a second card for the same player, and it can change both the
    // index and the count that the next line uses. The index may equal the count when all cards
    // are decided, and then the card goes to the end.
    Take(deck, PlaceOf(deck, uid));
    deck["cards"].insert(deck["cards"].begin() + std::clamp(Number(deck, "current"), 0, Count(deck)), uid);
}

std::vector<std::string> Others(GameServer& server, const Account& me, const Json& deck)
{
    std::vector<std::string> others;
    // Decided cards stay in the deck, so players whom `me` has already judged aren't dealt to him
    // again while this deck lasts.
    for (const auto& [uid, other] : server.accounts->All())
        if (MayMeet(me, other) && PlaceOf(deck, uid) == Count(deck))
            others.push_back(uid);
    return others;
}

// Adds up to `count` cards. Some bots among them already like the player, and a few of those have sent him a super invitation.
bool Deal(GameServer& server, const Account& me, Json& deck, int count)
{
    std::vector<std::string> others = Others(server, me, deck);
    // Shuffled before the list is cut, so that the cut leaves a random choice. If there are fewer
    // players than `count`, all of them are dealt.
    Shuffle(others);
    others.resize(std::min<size_t>(others.size(), count));
    for (const std::string& uid : others) {
        deck["cards"].push_back(uid);
        // One bot in three likes the player, and one in four of those with a super invitation: of
        // 24 bots, about 8 and 2.
        if (server.accounts->Find(uid)->IsBot() && !Random(3))
            server.Get<Likes>().Set(uid, me.uid, !Random(4));
    }
    return !others.empty();
}

Json& DeckOf(GameServer& server, const Account& me)
{
    Json* deck = server.Get<Decks>().Find(me.uid);
    const double end = server.Now() + server.catalogues->Param("matchup_swipe_duration_sec");
    if (!deck || deck->at("ends_at") <= server.Now() || deck->at("ends_at") > end) { // ends too late: the deck was dealt while the machine's clock was ahead
        // The reference stays valid while other decks come and go, because the table keeps its
        // records in a std::map. The new deck can be empty if there is nobody to meet; `SendDeck`
        // then refuses.
        deck = &server.Get<Decks>().Add(me.uid, {{"cards", Json::array()}, {"current", 0}, {"added", ""}, {"ads", 0}, {"ends_at", end}});
        Deal(server, me, *deck, server.catalogues->Param("matchup_swipe_count"));
    }
    return *deck;
}

// Removes players whom `me` can't meet any more, and puts those next who have sent him a super invitation.
void Refresh(GameServer& server, const Account& me, Json& deck)
{
    // Goes from the end to the start, since `Take` moves up all cards behind the one it removes,
    // and a loop forwards would skip one.
    for (int place = Count(deck) - 1; place >= 0; --place) {
        const Account* other = server.accounts->Find(deck["cards"][place]);
        if (!other || !MayMeet(me, *other))
            Take(deck, place);
    }
    // Takes in players who aren't in the deck, whose place is the count, and those whose card is
    // still to come. A card before the current one has been decided and stays where it is, so the
    // player isn't asked twice.
    for (const auto& [uid, other] : server.accounts->All())
        if (server.Get<Likes>().IsSuper(uid, me.uid) && MayMeet(me, other) && PlaceOf(deck, uid) >= deck["current"])
            PutNext(deck, uid);
}

Json Card(GameServer& server, const Account& me, const Account& other, int order)
{
    const bool isOnline = Status(server, other.uid) != "offline";
    Json user{{"online", isOnline}};
    // Only these fields go to the other player. The rest of the profile, such as the gems, stays
    // out of the message.
    for (const char* key : {"uid", "nickname", "customization", "level", "league", "best_trophy", "coin", "category_trophies", "favorite_categories"})
        user[key] = other.profile[key];
    return {{"is_online", isOnline}, {"list_order", order}, {"reason", server.Get<Likes>().IsSuper(other.uid, me.uid) ? "superlike" : "random"},
            {"user", user}, {"action", "random"}};
}

void SendDeck(GameServer& server, const Account& me, const std::string& added)
{
    if (Number(me.profile["level"], "level") < server.catalogues->Param("matchup_swipe_min_level"))
        throw Refusal{"level_not_enough"};
    Json& deck = DeckOf(server, me);
    // Comes before the requested card is put in, so that this card ends up in front of the super
    // invitations.
    Refresh(server, me, deck);
    if (!added.empty()) {
        const Account* other = server.accounts->Find(added);
        if (!other || !MayMeet(me, *other))
            throw Refusal{"error_getting_swipe_list"};
        PutNext(deck, added);
        // Remembered in the deck, so that a later "swipe_list" still marks the card as the
        // requested one.
        deck["added"] = added;
    }
    if (Count(deck) == 0)
        throw Refusal{"error_getting_swipe_list"};
    Json items = Json::array();
    const int current = deck["current"];
    for (int place = 0; place < Count(deck); ++place) {
        const std::string uid = deck["cards"][place];
        // Orders count from 1, but the requested card gets -1 while it is the current one: with
        // current 2, the orders are 1, 2, -1, 4. `Refresh` has just removed cards without an
        // account, and `Known` would throw if one were left.
        items.push_back(Card(server, me, Known(server.accounts->Find(uid)), place == current && deck["added"] == uid ? -1 : place + 1));
    }
    server.Send(me.uid, "swipe_list", {{"items", items}, {"current_order", current + 1}, {"ttl", int(deck["ends_at"].get<double>() - server.Now())},
                                       {"swipe_more_ad_used", deck["ads"]}});
}

// ---- Decisions about the cards. A client that gets no answer repeats its request, which must not cost a second time.

void Pay(GameServer& server, Account& me, const char* price)
{
    const int gems = server.catalogues->Param(price);
    // Throws before anything is taken, so callers pay first and change decks or likes afterwards.
    if (Number(me.profile, "gem") < gems)
        throw Refusal{"not_enough_gems", {{"gem", me.profile["gem"]}}};
    Add(me.profile, "gem", -gems);
}

void Answer(GameServer& server, const Account& me, bool isMatch = false, int existing = -1)
{
    // The balances are read here, so a payment has to be made before the answer. An `existing` of
    // -1 means that no duel was running.
    server.Send(me.uid, "swipe_action", {{"funds", {{"gem", me.profile["gem"]}, {"coin", me.profile["coin"]}}}, {"match_up", isMatch}, {"existing_match", existing}});
}

void Meet(GameServer& server, Account& me, Account& other)
{
    Likes& likes = server.Get<Likes>();
    // Must be read before the likes are forgotten. A super invitation from either side is enough.
    // With both likes gone, a later duel between the two needs new ones.
    const bool isSuper = likes.IsSuper(me.uid, other.uid) || likes.IsSuper(other.uid, me.uid);
    likes.Forget(me.uid, other.uid);
    likes.Forget(other.uid, me.uid);
    BeginDuel(server, isSuper ? "superlike" : "like", me, other);
}

// Takes back the decision about a card: the last one or the last but one. If the answer to the last decision was lost, the player still
// sees that card, and means the one before.
void TakeBack(GameServer& server, Account& me, Json& deck, const std::string& uid)
{
    const int place = PlaceOf(deck, uid), current = deck["current"];
    // With current 5, places 3 and 4 can be taken back. Place 5 is let through as well: it is what
    // a repeated request names after the first one has moved the index back, and it costs nothing.
    if (place > current || place < current - 2)
        throw Refusal{"nothing_to_undo"};
    if (place < current) {
        Json& isUsed = me.profile["free_usage"]["undo_used"];
        // The first undo is free, and a missing flag counts as unused. Further ones cost gems
        // until the deadline "undo_is_free" clears the flag. `Pay` may throw, so it comes before
        // the deck and the likes are touched.
        if (isUsed == true) {
            Pay(server, me, "matchup_swipe_undo_gem_cost");
        } else {
            isUsed = true;
            server.clock->PlanAt(server.Now() + server.catalogues->Param("matchup_swipe_free_undo_dur_min") * 60, "undo_is_free", me.uid);
        }
        // Going back two cards withdraws both likes, or the skipped one would stay in force
        // although the player has to decide about it again.
        for (int taken = place; taken < current; ++taken)
            server.Get<Likes>().Forget(me.uid, deck["cards"][taken]);
        deck["current"] = place;
    }
    Answer(server, me);
}

void Decide(GameServer& server, Account& me, const Json& data)
{
    Json& deck = DeckOf(server, me);
    const std::string to = Text(data, "to_id"), reason = Text(data, "reason");
    if (reason == "undo")
        return TakeBack(server, me, deck, to);
    Likes& likes = server.Get<Likes>();
    const bool isSuper = reason == "superlike", wasSuper = likes.IsSuper(me.uid, to);
    Account* other = server.accounts->Find(to);
    // A super invitation counts as a like whatever "val" says. A player who is gone, or whom `me`
    // can't meet any more, is treated as a refusal, so below this `other` is never null where it
    // is used.
    const bool isLiked = (isSuper || Flag(data, "val")) && other && MayMeet(me, *other);
    const Json* running = isLiked ? server.Get<Duels>().Running(me.uid, to) : nullptr;
    // Nothing is charged if the invitation was sent before or if a duel already runs, which is the
    // case when a request is repeated after a match.
    if (isSuper && isLiked && !running && !wasSuper)
        Pay(server, me, "matchup_swipe_superlike_gem_cost");
    // Sets the index from the card's place instead of adding 1, so a repeated decision doesn't
    // skip a card. The decision also holds for a player who isn't in the deck, but then the index
    // stays.
    if (const int place = PlaceOf(deck, to); place < Count(deck))
        deck["current"] = place + 1;

    if (!isLiked) {
        likes.Forget(me.uid, to);
        return Answer(server, me);
    }
    // Also answers a repeated request whose first try began the duel: the client learns of the
    // match and gets the duel's id.
    if (running)
        return Answer(server, me, true, running->at("id"));
    // A plain like doesn't take back a super invitation that has been paid for.
    likes.Set(me.uid, to, isSuper || wasSuper);
    if (likes.Has(to, me.uid)) {
        // The client hears of the match before `Meet` begins the duel.
        Answer(server, me, true);
        return Meet(server, me, *other);
    }
    // A bot that hasn't liked the player may do so later: one in five after a plain like, one in
    // two after a super invitation.
    if (other->IsBot() && !Random(isSuper ? 2 : 5))
        server.clock->PlanAt(server.Now() + server.Get<Town>().Soon(3600), "bot_likes_back", {{"bot", to}, {"player", me.uid}});
    Answer(server, me);
}

void LikeBack(GameServer& server, const Json& about)
{
    Account *bot = server.accounts->Find(Text(about, "bot")), *player = server.accounts->Find(Text(about, "player"));
    // Much can have changed since this was planned: an account may be gone, the player may have
    // undone his like, or the two may be in a duel already. `Meet` forgets the like, so a second
    // deadline for the same pair does nothing.
    if (bot && player && server.Get<Likes>().Has(player->uid, bot->uid) && MayMeet(*bot, *player) && !server.Get<Duels>().Running(bot->uid, player->uid))
        Meet(server, *bot, *player);
}

// ---- More cards

void GetMore(GameServer& server, Account& me, const Json& data)
{
    const std::string value = Text(data, "value");
    if (value != "ad" && value != "gem")
        throw Refusal{"type_not_found"};
    Json& deck = DeckOf(server, me);
    // Asked before the payment, so that nobody spends gems or one of his videos when there are no
    // cards left to deal.
    if (Others(server, me, deck).empty())
        throw Refusal{"no_more_swipe_items"};
    if (value == "gem")
        Pay(server, me, "matchup_swipe_more_gem_cost");
    else if (deck["ads"] >= server.catalogues->Param("matchup_swipe_more_ad_limit"))
        throw Refusal{"ad_already_limit_reached"};
    else
        Add(deck, "ads", 1);
    Deal(server, me, deck, server.catalogues->Param(value == "gem" ? "matchup_swipe_more_gem_item_count" : "matchup_swipe_more_ad_item_count"));
    // The new cards lie behind the others in the deck and aren't part of this answer; "swipe_list"
    // sends them.
    server.Send(me.uid, "swipe_more", {{"gem", me.profile["gem"]}});
}

void CanWatch(GameServer& server, Account& me, const Json&)
{
    const Json& deck = DeckOf(server, me);
    // Refuses in the same case as `GetMore`, so the client doesn't show a video that could bring
    // no cards.
    if (Others(server, me, deck).empty())
        throw Refusal{"no_more_swipe_items"};
    server.Send(me.uid, "swipe_more_can_watch_ad", {{"canWatch", deck["ads"] < server.catalogues->Param("matchup_swipe_more_ad_limit")}});
}

void Forget(GameServer& server, Account& who)
{
    server.Get<Decks>().Remove(who.uid);
    // Likes are kept by pair, so both directions are removed for each account. His card may remain
    // in other decks, where `Refresh` takes it out before the deck is next sent.
    for (const auto& [uid, other] : server.accounts->All()) {
        server.Get<Likes>().Forget(uid, who.uid);
        server.Get<Likes>().Forget(who.uid, uid);
    }
}
}

const Messages messages{
    {"swipe_list", [](GameServer& server, Account& me, const Json&) { SendDeck(server, me, ""); }},
    {"swipe_add_to_list", [](GameServer& server, Account& me, const Json& data) { SendDeck(server, me, Text(data, "id")); }},
    {"swipe_action", Decide},
    {"swipe_more", GetMore},
    {"swipe_more_can_watch_ad", CanWatch},
};
const Events events{{"deleted", Forget}};
// These names must match the ones that `Decide` and `TakeBack` give to `PlanAt`.
const Deadlines deadlines{
    {"bot_likes_back", LikeBack},
    {"undo_is_free", [](GameServer& server, const Json& uid) {
        // The account may have been deleted since the undo, and then there is nothing to reset.
        if (Account* account = server.accounts->Find(uid))
            account->profile["free_usage"]["undo_used"] = false;
    }},
};
}
