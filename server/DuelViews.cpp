// How the messages carry a duel: always as one of its two players may see it.
#include "Accounts.h"
#include "Boosters.h"
#include "DuelSessions.h"
#include "Duels.h"
#include "Town.h"

namespace server {
namespace {
// `score` includes the lent points, so it can be more than the side earned itself: 60 earned and
// 40 lent are sent as 100. The fraction of `shown_at` is cut off here, while the stored play keeps
// it for timing the answer.
Json Play(const Json& duel, int side, const Json& play)
{
    const std::vector<int> used = play["used"];
    // Cleared obstacles are hidden only while the play has no result; afterwards they are listed
    // again. The stored list stays as it is, because ObstaclesThrown counts it to price the
    // thrower's next booster.
    const bool isCleared = play["result"] == "" && std::find(used.begin(), used.end(), REMOVE_OBSTACLES) != used.end();
    return {{"userId", UidOf(duel, side)}, {"side", side}, {"answer", play["answer"]}, {"answer_type", play["result"]},
            {"score", Number(play, "score") + Number(play, "lent")}, {"shown_at", play["shown_at"].get<int>()}, {"obstacles", isCleared ? Json::array() : play["obstacles"]}};
}

// `play` decides how much is revealed: the text once the question has been shown, and the right
// option only when there is a result, be it from an answer or from the time running out.
Json QuestionText(GameServer& server, const Json& question, const Json& play, const Account& me)
{
    const auto asked = question.get<Question>();
    if (play["shown_at"] == 0) // not asked yet: the client must not know its text
        return {{"id", asked.source.at("id")}, {"category", asked.category}};
    Json text = asked.For(me.profile["country"], server.Url());
    if (play["result"] != "")
        text["answer"] = asked.answer;
    return text;
}

// The question of one side's extra life, in which the other side's play stays empty.
Json ExtraLife(GameServer& server, const Json& duel, int side, const Json& extra, const Account& me)
{
    // The extra play decides here and not the play of `me`, so the opponent gets this text too as
    // soon as the question has been asked.
    Json question = QuestionText(server, extra["question"], extra["play"], me);
    question["players"] = {Play(duel, side, extra["play"]), Play(duel, 1 - side, NewPlay())};
    return question;
}
}

// The text depends on the first play of `me`: a player whose opponent has already answered still
// gets no text until he is asked himself. `players` must stay in the order of the sides, since
// GetQuestion and UseExtraLife pick the extra life from it by side.
Json DuelQuestionFor(GameServer& server, const Json& duel, const Json& question, const Account& me)
{
    Json view = QuestionText(server, question["question"], question["sides"][SideOf(duel, me.uid)], me);
    view["players"] = Json::array();
    for (int side = 0; side < 2; ++side) {
        const Json& play = question["sides"][side];
        view["players"].push_back(Play(duel, side, play));
        if (play.contains("extra"))
            view["players"].back()["extra_life"] = ExtraLife(server, duel, side, play["extra"], me);
    }
    return view;
}

Json DuelPlayer(GameServer& server, const Account& account, int duel)
{
    Json player = Friend(server, account);
    player["active"] = server.Get<Duels>().IsLooking(account, duel);
    return player;
}

Json DuelRowFor(GameServer& server, const Json& duel, const Account& me)
{
    Json row{{"id", duel["id"]}, {"session_id", duel["session"]}, {"players", duel["players"]}, {"score", {RoundsWon(duel, 0), RoundsWon(duel, 1)}},
             {"created_at", duel["created_at"]}, {"turn", duel["turn"]}, {"turn_exp_at", duel["turn_ends_at"]}, {"current_round", duel["round"]},
             {"question_index", duel["question"]}, {"vs_state", duel["state"]}, {"winner_side", duel.value("winner", NOBODY)},
             {"updated_time", duel["updated_at"]}, {"matchup_type", duel["type"]}, {"unseen_msg", 0}, {"mutes", {false, false}}};
    if (const Account* opponent = server.accounts->Find(UidOf(duel, 1 - SideOf(duel, me.uid))))
        row["opponent"] = DuelPlayer(server, *opponent, duel["id"]);
    if (const Json* session = server.Get<DuelSessions>().Find(duel["session"])) {
        row["unseen_msg"] = session->at("unseen").at(SideOf(*session, me.uid));
        // The session may list the two players the other way round. With session players A, B and
        // duel players B, A, side 0 is B, whose place in the session is 1, so `mutes[0]` comes
        // from entry 1.
        for (int side = 0; side < 2; ++side)
            row["mutes"][side] = session->at("mutes").at(SideOf(*session, UidOf(duel, side)));
    }
    return row;
}

Json DuelFor(GameServer& server, const Json& duel, const Account& me)
{
    Json view = DuelRowFor(server, duel, me);
    view.update({{"vs_type", "1v1"}, {"updated_at", duel["updated_at"]}, {"end_type", Text(duel, "end_type")}, {"game_over_data", duel.value("results", Json::array())},
                 {"instants", {InstantsUsed(duel, 0), InstantsUsed(duel, 1)}}, {"rounds", Json::array()}, {"inbox", Json::array()}});
    for (int side = 0; side < 2; ++side)
        view["board"].push_back({{"side", side}, {"total_score", PointsOf(duel, side)}, {"round_scores", Json::array()}});
    // Later rounds are left out, though the duel has held their questions since its creation.
    // `number` counts from 0, `round` from 1.
    for (int number = 0; number < duel["round"]; ++number) {
        Json round{{"round", number + 1}, {"winner", WinnerOf(duel, number)}, {"jokers", {JokersLeft(server, duel, 0, number), JokersLeft(server, duel, 1, number)}},
                   {"questions", Json::array()}};
        // Skipping what neither side has been shown also keeps obstacles on coming questions out
        // of the view.
        for (const Json& question : duel["rounds"][number])
            if (question["sides"][0]["shown_at"] > 0 || question["sides"][1]["shown_at"] > 0)
                round["questions"].push_back(DuelQuestionFor(server, duel, question, me));
        view["rounds"].push_back(round);
        for (int side = 0; side < 2; ++side)
            view["board"][side]["round_scores"].push_back(PointsOf(duel, side, number));
    }
    // Create leaves `session` at 0, and such a duel keeps the empty inbox.
    if (duel["session"] != 0)
        view["inbox"] = PageOf(server.Get<DuelSessions>().Messages(duel["session"]), 0);
    return view;
}
}
