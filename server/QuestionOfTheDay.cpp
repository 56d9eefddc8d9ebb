// The question of the day: the first one is free, the next ones cost tickets, and a right answer draws a card.
#include "Catalogues.h"
#include "GameServer.h"
#include "Messages.h"
#include "Questions.h"
#include "Random.h"
#include "Rewards.h"
#include <cmath>

namespace server {
namespace {
constexpr int QUESTIONS_A_DAY = 3;
constexpr int ON_ITS_WAY = 10; // seconds by which an answer may come too late, as when the client has to connect again

// Rounds up, so 0.2 seconds still count as 1 and 0 means that the time is really over. An answered
// question has no time left either.
int SecondsLeft(GameServer& server, const Json& state)
{
    const auto question = state.find("question");
    if (question == state.end() || question->contains("answered"))
        return 0;
    return std::max(0, int(std::ceil(question->value("ends_at", 0.0) - server.Now())));
}

// The player's state today. A question counts for the day on which it was asked, as soon as it is answered or over.
Json& GetState(GameServer& server, Account& me)
{
    server.accounts->Refresh(me);
    Json& state = me.profile["qod"];
    const int day = Number(me.profile, "day");
    // Only the count starts anew. A question asked before midnight stays in the state and can
    // still be answered, and an unclaimed card stays, too.
    if (Number(state, "day") != day || !state.contains("played")) {
        state["day"] = day;
        state["played"] = 0;
    }
    if (state.contains("question") && SecondsLeft(server, state) == 0) {
        Json& question = state["question"];
        if (question["counts_on"] == day)
            Add(state, "played", 1);
        // Marks the question as counted, so that the next call doesn't count it again. If it was
        // asked on day 20000 and is first found over on day 20001, it doesn't use up a question of
        // the new day.
        question["counts_on"] = 0;
    }
    return state;
}

void TellState(GameServer& server, Account& me, const Json&)
{
    const Json& state = GetState(server, me);
    const int left = SecondsLeft(server, state);
    // The next day's start in seconds: for day 20000 it is 20001 * 86400 = 1728086400.
    server.Send(me.uid, "get_qod", {{"next_qod", (Number(state, "day") + 1) * 86400.0}, {"played_count", state["played"]}, {"remaning_qod", left > 0},
                                    {"remaning_ttl", left}, {"is_available", true}, {"question_count", QUESTIONS_A_DAY}});
}

// Gives the player the card that he has won and not claimed yet.
void GiveCard(GameServer& server, Account& me, Json& state)
{
    const Json card = state.value("card", Json());
    state.erase("card");
    if (!card.is_null())
        Give(server, me, card);
}

// Expects a state from `GetState`, which has counted the previous question, and no question that
// still runs, since that one is overwritten.
void Begin(GameServer& server, Account& me, Json& state)
{
    const int cost = state["played"] == 0 ? 0 : server.catalogues->Param("qod_ticket_cost");
    if (state["played"] >= QUESTIONS_A_DAY || Number(me.profile, "ticket") < cost)
        throw Refusal{"cannot_get_question"};
    const int time = server.catalogues->Param("play_time");
    state["question"] = {{"asked", server.questions->Mix(1).front()}, {"play_time", time}, {"counts_on", state["day"]},
                         {"ends_at", server.Now() + time + server.catalogues->Param("qod_opening_delay")}};
    // The price is taken before an unclaimed card is given, so what the card holds can't pay for
    // this question. The card has to be given now because the next right answer would overwrite
    // it.
    Add(me.profile, "ticket", -cost);
    GiveCard(server, me, state);
}

void GetQuestion(GameServer& server, Account& me, const Json&)
{
    Json& state = GetState(server, me);
    // Whoever asks again while the question runs gets the same one, with less time left and at no
    // further cost.
    if (SecondsLeft(server, state) == 0)
        Begin(server, me, state);
    const Question question = state["question"]["asked"];
    Json shown = question.For(Text(me.profile, "country"), server.Url());
    shown.update({{"answer", question.answer}, {"play_time", state["question"]["play_time"]}, {"ttl", SecondsLeft(server, state)}});
    server.Send(me.uid, "qod", {{"question", shown}, {"ticket", me.profile["ticket"]}});
}

// The first answer stands. If the client sends it again, it gets the stored verdict and no second
// card is drawn.
void Answer(GameServer& server, Account& me, const Json& data)
{
    Json& state = GetState(server, me);
    if (!state.contains("question") || state["question"]["asked"]["source"]["id"] != Number(data, "id"))
        throw Refusal{"question_over"};
    if (const Json question = state["question"]; !question.contains("answered")) {
        const Json cards = server.catalogues->Params().at("qod_rewards");
        // With "ends_at" at 100, an answer is accepted until just before 110. `GetState` may have
        // counted the question as over by then, but it is not counted twice.
        const bool isTrue = Number(data, "answer") == question.at("asked").at("answer") && server.Now() < question.at("ends_at").get<double>() + ON_ITS_WAY;
        const int index = isTrue ? Random(int(cards.size())) : 0;
        if (isTrue)
            state["card"] = cards[index];
        state["question"]["answered"] = {{"isTrue", isTrue}, {"rewardIndex", index}};
    }
    server.Send(me.uid, "qod_answered", state["question"]["answered"]);
}

void ClaimCard(GameServer& server, Account& me, const Json&)
{
    Json& state = GetState(server, me);
    if (!state.contains("card"))
        throw Refusal{"nothing_to_claim"};
    // Copied because `GiveCard` erases the card from the state, while the message still needs it.
    const Json card = state["card"];
    GiveCard(server, me, state);
    server.Send(me.uid, "qod_claim_rewarded", {{"amount", card["amount"]}, {"content_type", card["content_type"]}});
}
}

const Messages messages{{"get_qod", TellState}, {"qod", GetQuestion}, {"qod_answer", Answer}, {"qod_claim_reward", ClaimCard}};
}
