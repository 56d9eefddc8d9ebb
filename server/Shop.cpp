// What players buy.
#include "Shop.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include "Rewards.h"

namespace server {
namespace {
constexpr int DAY = 86400, OFFER_RUNS = 3 * DAY; // seconds. An offer ends after three days, and then begins anew
constexpr int FOR_GOOD = -1; // a time without advertisements that never ends
constexpr int NEWCOMER_MATCHES = 3;

// All offers share the same runs, counted from time 0: at 600000 the run is number 2, and it ends
// at 3 * 259200 = 777600. The value stays the same during a run, so it also serves as the name of
// that run in "offers_taken".
int OfferEnd(const GameServer& server)
{
    return (int(server.Now()) / OFFER_RUNS + 1) * OFFER_RUNS;
}

// `profile` and `product` are const, so the fields read here with [] must exist: nlohmann's
// library doesn't add a missing key to a const object.
bool IsOffered(const GameServer& server, const Json& profile, const Json& product)
{
    const auto& content = product["content"];
    // One owned item is enough to withhold a whole bundle.
    if (std::any_of(content.begin(), content.end(), [&](const Json& line) { return IsOwned(profile, line); }))
        return false;
    // A product without content has only its time without advertisements to sell, which is worth
    // nothing to a player who has that for good.
    if (content.empty() && profile["no_ads_ends_at"] == FOR_GOOD)
        return false;
    const Json &bought = profile["one_time_products"], &id = product["product_id"];
    // A promo is held back only if it was bought in the run that is on now. Once the next run
    // begins, `OfferEnd` gives another number and the offer is back. The list of one-time products
    // isn't asked about promos.
    if (Text(product, "section") == "promo")
        return Number(profile["offers_taken"], Text(product, "product_id").c_str()) != OfferEnd(server);
    return std::find(bought.begin(), bought.end(), id) == bought.end();
}

// Puts a bought avatar, cover or emote pack to use at once.
void Wear(Json& look, const Json& item)
{
    // The other types, such as a booster, change nothing here. For a cover or an emote pack, the
    // type is also the key in the profile.
    const std::string type = Text(item, "item_type");
    if (type == "avatar")
        look.update({{"avatar_id", item["item_id"]}, {"profile_img_type", 1}}); // shows the avatar, not the player's photo
    else if (type == "cover_image" || type == "emote_pack")
        look[type] = item["item_id"];
}

// Takes a product that can be bought only once off the player's list; with a part of a combined offer ("is_decoy") all its other parts.
void UseUp(GameServer& server, Json& profile, const Json& products, const Json& product)
{
    const Json& id = product["product_id"];
    if (Text(product, "section") == "promo")
        profile["offers_taken"][id.get<std::string>()] = OfferEnd(server);
    // The loop also meets the bought product itself. If A and B are decoys and C isn't, buying A
    // lists both A and B. A product that is no decoy lists only itself, and only if it has
    // "one_time_use".
    for (const Json& other : products)
        if (Flag(product, "is_decoy") ? Flag(other, "is_decoy") : Flag(product, "one_time_use") && other["product_id"] == id)
            profile["one_time_products"].push_back(other["product_id"]);
}

void Purchase(GameServer& server, Account& me, const Json& data)
{
    // A copy that has to live until the end of the function, since `product` points into it.
    const Json products = server.catalogues->Get("products", "US")["products"];
    const auto product = std::find_if(products.begin(), products.end(), [&](const Json& one) { return one["product_id"] == Text(data, "product_id"); });
    Json& profile = me.profile;
    // The client may show a list that is out of date, so the conditions for an offer are checked
    // again at the moment of buying.
    if (product == products.end() || !IsOffered(server, profile, *product))
        throw Refusal{"not_for_sale"};
    const std::string currency = Text(*product, "currency");
    const int cost = Number(*product, "cost"), adFreeDays = Number(*product, "no_ads_duration");
    // The last refusal. Everything after it changes the profile, so a purchase is either refused
    // whole or carried out.
    if (Number(profile, currency.c_str()) < cost)
        throw Refusal{currency == "gem" ? "insufficient_gem" : "insufficient_gold"};

    Add(profile, currency.c_str(), -cost);
    for (const Json& line : (*product)["content"]) {
        if (Text(line, "content_type") == "item") {
            AddItem(profile, line);
            Wear(profile["customization"], line);
        } else {
            // Bought amounts go straight to the balance and not through `Give`, which would cut
            // energy off at the capacity.
            Add(profile, Text(line, "content_type").c_str(), Number(line, "amount"));
        }
    }
    // Days are added to what is left: with 2 days to go, buying 7 gives 9, while a time that is
    // over counts from now. A player who has no advertisements for good must keep that: `max`
    // would take the -1 for a time long past and turn it into a few days.
    if (const double end = profile["no_ads_ends_at"]; adFreeDays == FOR_GOOD)
        profile["no_ads_ends_at"] = FOR_GOOD;
    else if (adFreeDays > 0 && end != FOR_GOOD)
        profile["no_ads_ends_at"] = std::max(end, server.Now()) + adFreeDays * DAY;
    UseUp(server, profile, products, *product);
    server.Send(me.uid, "purchased", {{"product_id", (*product)["product_id"]}, {"currency", currency}, {"cost", cost},
                                      {"content", (*product)["content"]}, {"no_ads_duration", adFreeDays}});
}

void BuyEnergy(GameServer& server, Account& me, const Json&)
{
    server.accounts->Refresh(me);
    Json& profile = me.profile;
    // Reads the profile anew at each call, so the refusals carry the old balances and the last
    // message the new ones.
    const auto balances = [&]() -> Json { return {{"gem", profile["gem"]}, {"energy", profile["energy"]}, {"last_energy_at", profile["last_energy_at"]}}; };
    // The price below follows from what is missing: 5 missing count as 6, and at a rate of 2 they
    // cost 3 gems. The rate is raised to at least 1, so that a 0 in the catalogue can't cause a
    // division by zero.
    const int capacity = server.catalogues->Param("energy_capacity"), missing = capacity - Number(profile, "energy");
    if (missing <= 0)
        throw Refusal{"energy_already_full", balances()};
    // Energy is sold in pairs.
    const int cost = (missing + missing % 2) / std::max(1, server.catalogues->Param("gem_energy_conversion_rate"));
    if (Number(profile, "gem") < cost)
        throw Refusal{"insufficient_gem", balances()};
    Add(profile, "gem", -cost);
    profile["energy"] = capacity;
    profile["last_energy_at"] = server.Now();
    server.Send(me.uid, "bought_energy", balances());
}
}

bool IsProduct(const Json& record)
{
    // `at` throws if the record lacks one of these fields, so such a record ends in an exception
    // and not in false.
    const Json &content = record.at("content"), &cost = record.at("cost");
    const std::string currency = Text(record, "currency");
    // A price of 0 is allowed, but a negative one would pay the buyer in `Purchase`. Empty content
    // passes too, as products that sell only time without advertisements need it.
    return !Text(record, "product_id").empty() && (currency == "coin" || currency == "gem") && cost.is_number() && cost >= 0
        && content.is_array() && std::all_of(content.begin(), content.end(), IsReward);
}

// No offers in the first matches: a new player first learns what gems are worth.
Json Campaigns(GameServer& server, const Json& profile)
{
    // Players with 0, 1 or 2 matches get an empty list.
    if (Number(profile, "total_match") < NEWCOMER_MATCHES)
        return Json::array();
    const Json products = server.catalogues->Get("products", "US")["products"];
    Json campaigns = Json::array();
    // Uses the same test as `Purchase`, so an offer that was bought in this run drops out of the
    // list until the next.
    for (const Json& product : products)
        if (Text(product, "section") == "promo" && IsOffered(server, profile, product))
            campaigns.push_back({{"product_id", product["product_id"]}, {"ends_at", OfferEnd(server)}, {"offer", true}});
    return campaigns;
}

const Messages messages{{"purchase", Purchase}, {"buy_energy", BuyEnergy}};
}
