/*
 * Runs one real-time match as a chain of phases driven by a single timer. When a phase's time is
 * over, Next opens a question or closes the open one; closing leads to a booster phase or, after
 * the last question, to the result. What players do in between is kept in the player JSON of their
 * seats, and Hurry may end a phase early. A phase must be started before its message goes out,
 * because State reads the phase and its starting time. Bots act through the same methods as
 * persons, but get no messages.
 */
#include "Match.h"
#include "Accounts.h"
#include "Boosters.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "History.h"
#include "Messages.h"
#include "Results.h"
#include "Town.h"
#include <cmath>

namespace server {
namespace {
// Seconds by which an answer may come late: clients count whole seconds, so their clocks end up to a second later.
constexpr double LATE_ANSWERS = 1.2;
// Seconds after which a match starts without the players who never say that they are ready.
constexpr double LONGEST_START = 20;
// Each seat counts for this much in the vault, bots included: four seats make 400.
constexpr int STAKE = 100;
}

Seat::Seat(const Account& account)
    : country(account.profile["country"]), isBot(account.IsBot()), skill(isBot ? account.Skill() : 0)
{
    const Json& profile = account.profile;
    for (const char* key : {"uid", "nickname", "customization", "share_id", "trophy", "coin"})
        player[key] = profile[key];
    // The lists hold for one question and are emptied by CloseQuestion, while the counts of used
    // items run through the whole match. The last answer also outlives its question, so only
    // acted_in_turn tells whether the player has answered the present one.
    player.update({{"score", 0}, {"effected_obstacles", Json::array()}, {"effected_boosters", Json::array()},
                   {"selected_boosters", Json::array()}, {"last_answer", -1}, {"acted_in_turn", false}, {"last_rem_time", 0},
                   {"used_items_count", Json::object()}, {"used_boosters_by_type", {{"booster", 0}, {"obstacle", 0}, {"booster_instant", 0}}},
                   {"active", true}});
}

Match::Match(GameServer& server, int category, const std::vector<Account*>& players, const std::string& friendlyBet)
    : mServer(server), mId(Accounts::NewToken()), mCategory(category), mFriendlyBet(friendlyBet), mCreatedAt(qint64(server.Now())), mParams(server.catalogues->Params())
{
    const Levers& levers = server.levers;
    // A lever above 0 overrides the parameter from the catalogue.
    mPlayTime = levers.playTime > 0 ? levers.playTime : Number(mParams, "play_time");
    mBoostTime = levers.boostTime > 0 ? levers.boostTime : Number(mParams, "boost_time");
    mQuestions = server.questions->Pick(category, levers.questions);
    if (mQuestions.empty()) // the category has lost its questions since the players chose it
        mQuestions = server.questions->Mix(levers.questions);
    int trophies = 0;
    for (Account* account : players) {
        // The charge comes before the seat is made, so the seat copies the profile as the charge
        // leaves it.
        ChargeMatch(server, *account, friendlyBet.empty());
        mSeats.emplace_back(*account);
        trophies += Number(account->profile, "trophy");
    }
    // Needs at least one player, for the average and for the country. The average is a whole
    // number: 900 and 1101 trophies give 1000.
    if (friendlyBet.empty())
        for (const Account* bot : server.Get<Town>().Opponents(levers.players - int(players.size()), trophies / int(players.size()), Country(mSeats[0].country)))
            mSeats.emplace_back(*bot);

    mPhaseEnd.setSingleShot(true);
    connect(&mPhaseEnd, &QTimer::timeout, this, [this] { LetHappen("match", [this] { Next(); }); });
    StartPhase(Phase::Created, LONGEST_START);
    Tell("match_created", [this](const Seat& seat) {
        Json created = State(seat.country);
        created["uid"] = mId;
        created["next_question"] = 0;
        return created;
    });
}

// Also finds players who have left. The pointer stays valid as long as the match, because mSeats
// does not grow after the constructor; the delayed actions of bots rely on that, too.
Seat* Match::Find(const std::string& uid)
{
    const auto seat = std::find_if(mSeats.begin(), mSeats.end(), [&](const Seat& seat) { return seat.Uid() == uid; });
    return seat != mSeats.end() ? &*seat : nullptr;
}

void Match::Tell(const std::string& name, const std::function<Json(const Seat&)>& data)
{
    for (const Seat& seat : mSeats)
        if (!seat.isBot && !seat.hasLeft)
            mServer.SendStep(seat.Uid(), name, data(seat));
}

// Starting a running QTimer restarts it, so the end of the former phase can no longer arrive.
void Match::StartPhase(Phase phase, double seconds)
{
    mPhase = phase;
    mPhaseBegan = mServer.Now();
    mPhaseEnd.start(int(seconds * 1000));
}

Json Match::State(const std::string& country) const
{
    Json players = Json::array(), pictures = Json::array();
    for (const Seat& seat : mSeats)
        players.push_back(seat.player);
    for (const Question& question : mQuestions)
        if (const std::string picture = question.Picture(mServer.Url()); !picture.empty())
            pictures.push_back(picture);
    Json state{{"id", mId}, {"status", mPhase == Phase::Created ? "not_started" : mPhase == Phase::Over ? "ended" : "inplay"},
               {"game_status", mPhase == Phase::Booster ? "booster" : "question"}, {"next_question_id", mFinished},
               {"created_at", mCreatedAt}, {"updated_at", qint64(mPhaseBegan)}, {"players", players}, {"bet", STAKE}, {"vault", STAKE * mSeats.size()},
               {"category", mCategory}, {"total_questions", mQuestions.size()}, {"play_time", int(std::ceil(mPlayTime))},
               {"boost_time", int(std::ceil(mBoostTime))}, {"is_friendly", !mFriendlyBet.empty()}, {"friendly_bet", mFriendlyBet}, {"image_urls", pictures}};
    // Once the last question is closed, mFinished equals the number of questions and is no valid
    // index any more.
    if (mPhase == Phase::Question)
        state["question"] = mQuestions[mFinished].For(country, mServer.Url());
    return state;
}

Json Match::Data(const std::string& uid)
{
    return State(Find(uid)->country);
}

void Match::SetOnline(const std::string& uid, bool isOnline)
{
    // The player who goes offline may be the last one for whom the others were waiting.
    Find(uid)->player["active"] = isOnline;
    Hurry();
}

void Match::SetReady(const std::string& uid)
{
    Find(uid)->isReady = true;
    Hurry();
}

void Match::Leave(const std::string& uid)
{
    // Set before the status event, so that Matches::Of already finds no match for this player when
    // the event is handled.
    Find(uid)->hasLeft = true;
    SetOnline(uid, false);
    if (Account* account = mServer.accounts->Find(uid)) {
        account->profile.erase("spent"); // who leaves a match gets nothing back
        Events::CallAll("status", mServer, *account);
    }
}

// Ends the phase early when all who are online are ready, or have answered. If no player is online, the phase takes its full time.
void Match::Hurry()
{
    // The timer is set anew instead of calling Next here, so the phase changes from the event
    // loop, after the caller is done. With 5 seconds of play time, 0.5 seconds remain after the
    // last answer; from 10 seconds on it is 1.
    if (mPhase != Phase::Created && mPhase != Phase::Question)
        return;
    bool isSomebodyHere = false;
    for (const Seat& seat : mSeats) {
        if (seat.player["active"] == false)
            continue;
        // Bots never report ready, so the start does not wait for them. A question does: it stays
        // open until the bots have answered, too.
        if (mPhase == Phase::Created ? !seat.isBot && !seat.isReady : !seat.HasAnswered())
            return;
        isSomebodyHere |= !seat.isBot;
    }
    // After a question a moment remains, in which the others see the last answer.
    if (isSomebodyHere)
        mPhaseEnd.start(mPhase == Phase::Created ? 0 : int(std::min(1.0, mPlayTime / 10) * 1000));
}

void Match::Next()
{
    if (mPhase == Phase::Question)
        CloseQuestion();
    else
        OpenQuestion();
}

void Match::OpenQuestion()
{
    // Must be read before StartPhase changes the phase.
    const bool isFirst = mPhase == Phase::Created;
    // A question of 8 seconds stays open for 9.2. Very short ones are at most doubled: 0.5 seconds
    // become 1.
    StartPhase(Phase::Question, mPlayTime + std::min(LATE_ANSWERS, mPlayTime));
    Tell(isFirst ? "game_started" : "next_state", [this](const Seat& seat) {
        const Json state = State(seat.country);
        Json opened;
        for (const char* key : {"id", "status", "game_status", "next_question_id", "question", "updated_at"})
            opened[key] = state[key];
        return opened;
    });
    LetBotsAnswer();
}

// Each step takes its multiplier in points for each percent of time up to its limit, so the limits
// must ascend. With the steps {50, 1} and {100, 0.5}, an answer after 60 percent brings 100 - 50 -
// 5 = 45 points.
int PointsAfter(const Json& params, double share)
{
    // Answers within LATE_ANSWERS can have a share above 1 and count as 100 percent.
    const double percent = std::clamp(share * 100, 0.0, 100.0);
    double points = 100, last = 0;
    for (const Json& step : params.value("score_time_params", Json::array())) {
        const double limit = step.value("limit", 100.0);
        points -= (std::min(percent, limit) - last) * step.value("multiplier", 1.0);
        last = limit;
        // Without this stop, later steps would give points back, since percent minus last would be
        // negative.
        if (percent <= limit)
            break;
    }
    return std::max(0, int(points));
}

void Match::Answer(const std::string& uid, int option)
{
    Seat& seat = *Find(uid);
    // Only the first answer to a question counts. Bots come through here as well.
    if (mPhase != Phase::Question || seat.HasAnswered() || option < 0 || option > 2)
        throw Refusal{"cannot_answer"};
    seat.player["acted_in_turn"] = true;
    seat.player["last_answer"] = option;
    // Measured against the play time, not the longer time of the phase. The points are fixed now,
    // right or wrong; Summary counts them only if the option is right.
    seat.player["last_rem_time"] = PointsAfter(mParams, (mServer.Now() - mPhaseBegan) / mPlayTime);
    // The client shows "rem_time" as the points that the answer can bring.
    const Json answered{{"uid", uid}, {"answer", option}, {"rem_time", seat.player["last_rem_time"]}};
    Tell("answered", [&](const Seat&) { return answered; });
    Hurry();
}

// Reads the seats without changing them, so it must run before CloseQuestion empties their lists
// and moves mFinished on.
Json Match::Summary()
{
    const int right = mQuestions[mFinished].answer;
    Json summary = Json::array();
    for (const Seat& seat : mSeats) {
        // Without the test, an answer to an earlier question would count again.
        const int answer = seat.HasAnswered() ? Number(seat.player, "last_answer") : -1;
        int score = answer == right ? Number(seat.player, "last_rem_time") : 0;
        // Each such effect doubles anew: 80 points become 160 with one and 320 with two.
        for (const Json& effect : seat.player["effected_boosters"])
            score *= effect["b_id"] == DOUBLE_POINT ? 2 : 1;
        summary.push_back({{"uid", seat.Uid()}, {"answer", answer}, {"c_answer", right}, {"is_correct", answer == right}, {"score", score}});
    }

    // Lets the points of `earner` count for `sharer`, too. A partner's points count for the player who has chosen him, and a joker
    // brings the points of the best other player.
    const auto share = [&](const std::string& earner, const std::string& sharer) {
        for (Json& entry : summary)
            if (entry["uid"] == earner && entry["score"] > 0) {
                // The list begins as null and becomes an array with the first push_back. A sharer
                // is entered once, even if both his partner and his joker lead to the same earner,
                // so he gets the points once.
                Json& jokers = entry["joker_data"]["jokers"];
                if (std::find(jokers.begin(), jokers.end(), sharer) == jokers.end())
                    jokers.push_back(sharer);
                entry["joker_data"]["score"] = entry["score"];
            }
    };
    // A second pass, because a joker compares the points of all entries, doublings included.
    // Shared points are not added to an entry's score, so they are not passed on to others.
    for (const Seat& seat : mSeats)
        for (const Json& effect : seat.player["effected_boosters"]) {
            if (effect["b_id"] == WIN_WIN) {
                share(effect["joker"], seat.Uid());
            } else if (effect["b_id"] == JOKER) {
                Json best{{"score", 0}, {"uid", ""}};
                // With equal points the earlier seat wins.
                for (const Json& entry : summary)
                    if (entry["uid"] != seat.Uid() && entry["score"] > best["score"])
                        best = entry;
                share(best["uid"], seat.Uid());
            }
        }
    return summary;
}

void Match::CloseQuestion()
{
    const Json summary = Summary();
    for (const Json& entry : summary) {
        // A missing answer counts as a wrong one. Who has left keeps his statistics as they are,
        // but stays in the summary.
        if (Account* account = mServer.accounts->Find(entry["uid"]); account && !Find(entry["uid"])->hasLeft)
            CountAnswer(account->profile, mQuestions[mFinished].category, entry["is_correct"]);
        const int score = entry["score"];
        Add(Find(entry["uid"])->player, "score", score);
        // If the earner has 80 points and the sharer 50 of his own, the earner gets 80 and the
        // sharer 130.
        if (entry.contains("joker_data"))
            for (const std::string joker : entry["joker_data"]["jokers"])
                Add(Find(joker)->player, "score", score);
    }
    for (Seat& seat : mSeats) {
        for (const char* list : {"effected_boosters", "effected_obstacles", "selected_boosters"})
            seat.player[list] = Json::array();
        seat.player["acted_in_turn"] = false;
    }
    // From here on mFinished is the index of the coming question, which is what the booster phase
    // announces. No booster phase follows the last question.
    if (++mFinished == int(mQuestions.size()))
        return Finish(summary);

    StartPhase(Phase::Booster, mBoostTime);
    Tell("next_state", [&](const Seat&) -> Json {
        return {{"id", mId}, {"status", "inplay"}, {"game_status", "booster"}, {"next_question_id", mFinished},
                {"updated_at", qint64(mPhaseBegan)}, {"summary", summary}};
    });
    LetBotsUseBoosters();
}

void Match::Finish(const Json& summary)
{
    // No timer is started for this phase. From now on State says "ended", and Matches::Of passes
    // this match over.
    mPhase = Phase::Over;
    std::vector<Score> scores;
    for (const Seat& seat : mSeats)
        scores.push_back({seat.Uid(), Number(seat.player, "score")});
    const Json results = mFriendlyBet.empty() ? Results(mServer, scores, mCategory, STAKE * int(mSeats.size()), int(mQuestions.size())) : FriendlyResults(scores);
    // State needs no country here, since it contains a question only while one is open.
    if (std::any_of(mSeats.begin(), mSeats.end(), [](const Seat& seat) { return !seat.isBot; }))
        mServer.Get<History>().Keep(State({}), results);
    Tell("game_over", [&](const Seat&) -> Json { return {{"players", results}, {"summary", summary}}; });
    // The match has been played to its end, so nothing is left for Matches::Open to give back. For
    // those who left, Leave has done this already.
    for (const Seat& seat : mSeats)
        if (Account* account = mServer.accounts->Find(seat.Uid()); account && !seat.hasLeft) {
            account->profile.erase("spent");
            Events::CallAll("status", mServer, *account);
        }
}

void Match::Say(const std::string& uid, const Json& data)
{
    const Json message = SaidBy(uid, data);
    Tell("match_msgs_received", [&](const Seat&) { return message; });
}

Json SaidBy(const std::string& uid, const Json& data)
{
    const std::string type = Text(data, "type");
    // Cut to 200 UTF-16 units. Only the type "text" needs a text; the other two may come with an
    // empty one.
    const QString text = QString::fromStdString(Text(data, "text")).left(200);
    if (type == "text" ? text.isEmpty() : type != "emote" && type != "reaction")
        throw Refusal{"unknown_message"};
    return {{"uid", uid}, {"type", type}, {"text", text.toStdString()}, {"msg_id", Number(data, "msg_id")}};
}
}
