#pragma once
#include "Questions.h"
#include <QObject>
#include <QTimer>
#include <functional>

class GameServer;

namespace server {
struct Account;

struct Seat
{
    explicit Seat(const Account& account);

    Json player; // as the messages carry it
    std::string country;
    bool isBot = false;
    double skill = 0; // of a bot, 0 to 1
    bool isReady = false;
    bool hasLeft = false; // for good; his account may have been deleted

    std::string Uid() const { return player["uid"]; }
    bool HasAnswered() const { return player["acted_in_turn"]; }
};

// A message that a player writes in a match or a lobby, as the others get it.
Json SaidBy(const std::string& uid, const Json& data);

// The option that a bot of this skill chooses.
int AnswerOf(GameServer& server, double skill, const Question& question);
// The points for a right answer, by the share of the question's time that has passed. It is below 0 if the machine's clock was put back,
// and then counts as 0.
int PointsAfter(const Json& params, double share);

// One real-time match: question, boosters, question … result. Players who are offline miss its messages, and read `Data` when they come
// back. Bots take the free seats, except in a friendly match, which has a `friendlyBet`.
class Match : public QObject
{
public:
    Match(GameServer& server, int category, const std::vector<Account*>& players, const std::string& friendlyBet = {});

    const std::string& Id() const { return mId; }
    bool IsOver() const { return mPhase == Phase::Over; }
    bool IsFriendly() const { return !mFriendlyBet.empty(); }
    Seat* Find(const std::string& uid);
    const std::vector<Seat>& Seats() const { return mSeats; }

    // What the player `uid` does, who must be in this match.
    Json Data(const std::string& uid);
    void SetOnline(const std::string& uid, bool isOnline);
    void SetReady(const std::string& uid);
    void Leave(const std::string& uid);
    void Answer(const std::string& uid, int option);
    void UseBooster(const std::string& uid, const Json& data);
    void Say(const std::string& uid, const Json& data);
    void Next(); // ends the present phase; called when its time is over

private:
    enum class Phase { Created, Question, Booster, Over };

    void Hurry();
    void OpenQuestion();
    void CloseQuestion();
    Json Summary();
    void Finish(const Json& summary);

    void LetBotsAnswer();
    void LetBotsUseBoosters();
    void UseBoosterAsBot(Seat& bot, const std::vector<int>& kinds);
    void UseBoosterAsBot(Seat& bot, int kind, const Seat& other);
    void ChatAsBot(Seat& bot);

    void Pay(Seat& seat, const Json& booster, const Json& used);
    bool IsFirstMatchOf(const Seat& seat) const; // whether this is the player's first match ever, and no friendly one

    Json State(const std::string& country) const;
    void Tell(const std::string& name, const std::function<Json(const Seat&)>& data);
    void StartPhase(Phase phase, double seconds);

    GameServer& mServer;
    std::string mId;
    int mCategory;
    std::string mFriendlyBet;
    qint64 mCreatedAt;
    std::vector<Seat> mSeats;
    std::vector<Question> mQuestions;
    int mFinished = 0; // how many questions are over: the index of the present one
    Phase mPhase = Phase::Created;
    double mPhaseBegan = 0;
    double mPlayTime, mBoostTime;
    Json mParams;
    QTimer mPhaseEnd;
};
}
