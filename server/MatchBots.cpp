// How bots play a match: they answer after a while, right or wrong by their skill, use boosters and write messages.
#include "Accounts.h"
#include "Boosters.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "Match.h"
#include "Messages.h"
#include "Random.h"

namespace server {
namespace {
// How often a bot of middling skill answers right, by the difficulty of the question.
double Knowledge(const std::string& difficulty)
{
    static const std::map<std::string, double> shares{{"beginner", 0.9}, {"easy", 0.8}, {"normal", 0.65}, {"hard", 0.5}, {"expert", 0.4}};
    const auto share = shares.find(difficulty);
    return share != shares.end() ? share->second : 0.6;
}

const Seat* FindPerson(const std::vector<Seat>& seats)
{
    const auto person = std::find_if(seats.begin(), seats.end(), [](const Seat& seat) { return !seat.isBot; });
    return person != seats.end() ? &*person : nullptr;
}
}

int AnswerOf(GameServer& server, double skill, const Question& question)
{
    const double right = server.levers.botsRight;
    return Chance() < (right >= 0 ? right : Knowledge(question.Difficulty()) + (skill - 0.5) / 2) ? question.answer : question.AnyWrong();
}

void Match::LetBotsAnswer()
{
    for (Seat& bot : mSeats) {
        if (!bot.isBot)
            continue;
        const double delay = mPlayTime * (0.15 + 0.35 * Chance() + 0.35 * Chance());
        mServer.After(delay / 2, this, [this, &bot] { UseBoosterAsBot(bot, {REMOVE_OPTION, REMOVE_OBSTACLES, SEE_ANSWERS, JOKER}); });
        mServer.After(delay, this, [this, &bot, question = mFinished] {
            if (mPhase != Phase::Question || mFinished != question)
                return;
            Answer(bot.Uid(), AnswerOf(mServer, bot.skill, mQuestions[mFinished]));
            ChatAsBot(bot);
        });
    }
}

void Match::LetBotsUseBoosters()
{
    for (Seat& bot : mSeats)
        if (bot.isBot)
            mServer.After(mBoostTime * (0.4 + 0.5 * Chance()), this, [this, &bot] { UseBoosterAsBot(bot, {1, 2, 3, 4, 5, 6, WIN_WIN, 11}); });

    // In a player's first match a bot throws mud at him early on, so that he learns of boosters while he can still throw some back.
    const auto bot = std::find_if(mSeats.begin(), mSeats.end(), [](const Seat& seat) { return seat.isBot; });
    if (mFinished > 1 || bot == mSeats.end() || mServer.levers.botsThrow <= 0 || mServer.levers.botsThrowKind)
        return;
    for (Seat& seat : mSeats)
        if (!seat.isBot && IsFirstMatchOf(seat))
            mServer.After(mBoostTime / 3, this, [this, bot, &seat] { UseBoosterAsBot(*bot, MUD, seat); });
}

void Match::UseBoosterAsBot(Seat& bot, const std::vector<int>& kinds)
{
    const int wanted = mServer.levers.botsThrowKind;
    if (wanted ? std::find(kinds.begin(), kinds.end(), wanted) == kinds.end() : Chance() >= mServer.levers.botsThrow)
        return;
    // With the lever `bots_throw_kind` bots aim at a person, who wants to see what the booster does.
    const Seat* person = FindPerson(mSeats);
    const Seat& other = wanted && person ? *person : AnyOf(mSeats);
    // Early in a player's first match bots throw nothing else at him: the client shows him how to wipe the mud away.
    if (wanted || mFinished > 1 || other.isBot || !IsFirstMatchOf(other))
        UseBoosterAsBot(bot, wanted ? wanted : AnyOf(kinds), other);
}

void Match::UseBoosterAsBot(Seat& bot, int kind, const Seat& other)
{
    // Refused if `other` is the bot itself or has too many boosters on him already, or if it is too late. Then nothing happens.
    UseBooster(bot.Uid(), {{"b_id", kind}, {"to", other.Uid()}, {"joker", other.Uid()}});
}

void Match::ChatAsBot(Seat& bot)
{
    if (Chance() >= mServer.levers.botsChat)
        return;
    const Json& look = bot.player["customization"];
    if (Chance() < 0.3)
        return Say(bot.Uid(), {{"type", "emote"}, {"msg_id", 1 + Random(8)}});
    if (Chance() < 0.3)
        return Say(bot.Uid(), {{"type", "reaction"}, {"msg_id", AnyOf(look["reactions"])}});
    // Only phrases for real-time matches: those for duels make no sense here.
    Json phrases = Json::array();
    const Seat* reader = FindPerson(mSeats);
    const Json catalogue = mServer.catalogues->Get("quick_msgs", reader ? reader->country : bot.country);
    for (const Json& phrase : catalogue["quick_msgs"])
        if (const Json modes = phrase.value("modes", Json::array()); std::find(modes.begin(), modes.end(), "battle") != modes.end())
            phrases.push_back(phrase);
    if (phrases.empty())
        return;
    const Json& phrase = AnyOf(phrases);
    Say(bot.Uid(), {{"type", "text"}, {"text", Text(phrase, "title")}, {"msg_id", Number(phrase, "id")}});
}
}
