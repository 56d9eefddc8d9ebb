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
    bool hasLeft = false; // for good, perhaps with his account

    std::string Uid() const { return player["uid"]; }
    bool HasAnswered() const { return player["acted_in_turn"]; }
};

// What somebody says to those who play or wait with him, as they hear it.
Json SaidBy(const std::string& uid, const Json& data);

// What a bot of such skill picks.
int AnswerOf(GameServer& server, double skill, const Question& question);
// Of a right answer, by the share of its time that has passed. A clock that was put back meanwhile gives no more than all.
int PointsAfter(const Json& params, double share);

// One real-time match: question, boosters, question … result. Its messages reach those who are there; who comes back reads `Data`.
// Bots take the free seats, except among friends, who play for `friendlyBet` alone.
class Match : public QObject
{
public:
    Match(GameServer& server, int category, const std::vector<Account*>& players, const std::string& friendlyBet = {});

    const std::string& Id() const { return mId; }
    bool IsOver() const { return mPhase == Phase::Over; }
    bool IsFriendly() const { return !mFriendlyBet.empty(); }
    Seat* Find(const std::string& uid);
    const std::vector<Seat>& Seats() const { return mSeats; }

    // What a player does; `uid` is one of the match.
    Json Data(const std::string& uid);
    void SetOnline(const std::string& uid, bool isOnline);
    void SetReady(const std::string& uid);
    void Leave(const std::string& uid);
    void Answer(const std::string& uid, int option);
    void UseBooster(const std::string& uid, const Json& data);
    void Say(const std::string& uid, const Json& data);
    void Next(); // ends the phase, as its time does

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
    bool IsFirstMatchOf(const Seat& seat) const; // against strangers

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
    int mFinished = 0; // questions
    Phase mPhase = Phase::Created;
    double mPhaseBegan = 0;
    double mPlayTime, mBoostTime;
    Json mParams;
    QTimer mPhaseEnd;
};
}
