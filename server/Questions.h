#pragma once
#include "GameServer.h"
#include "Store.h"

namespace server {
struct Question
{
    Json source;
    int category = 0;
    int answer = 0; // the index at which `For` puts the right option, in both languages

    std::string Difficulty() const { return Text(source, "difficulty"); }
    std::string Picture(const std::string& host) const; // its URL; empty: the question has none
    // The question as messages carry it, which don't tell the right option.
    Json For(const std::string& country, const std::string& host) const;
    int AnyWrong() const;
};
void to_json(Json& data, const Question& question);
void from_json(const Json& data, Question& question);

class Questions
{
public:
    Questions(GameServer& server, const QString& folder) : mServer(server), mFolder(folder), mRatings(*server.store, "ratings"), mAsked(*server.store, "asked") {}
    bool Has(int category) const { return !Read(category).empty(); }
    // Questions from easy to hard, none that was asked lately.
    std::vector<Question> Pick(int category, int count);
    std::vector<Question> Mix(int count); // questions of all categories in turn
    void Rate(int id, bool isGood);

private:
    std::vector<Question> Read(int category) const; // all questions that can be asked now

    GameServer& mServer;
    QString mFolder;
    Table<Json> mRatings; // by question
    Table<int> mAsked; // by question: the number of the draw that chose it last
};
}
