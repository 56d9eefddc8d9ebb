#include "Questions.h"
#include "Accounts.h"
#include "Messages.h"
#include "Random.h"
#include <QFile>
#include <algorithm>
#include <numeric>

namespace server {
namespace {
constexpr int CATEGORIES = 12;
}

std::string Question::Picture(const std::string& host) const
{
    return source.contains("image") ? host + "/pictures/" + Text(source, "image") : std::string();
}

Json Question::For(const std::string& country, const std::string& host) const
{
    const Json& text = source[country == "TR" ? "tr" : "en"];
    const int right = text["answer"];
    Json options = text["options"];
    const Json answerText = options[right];
    options.erase(right);
    options.insert(options.begin() + answer, answerText);
    return {{"difficulty", Difficulty()}, {"id", source["id"]}, {"img_url", Picture(host)}, {"options", options}, {"text", text["q"]},
            {"type", source.contains("image") ? "image" : "text"}, {"category", category}};
}

int Question::AnyWrong() const
{
    return (answer + 1 + Random(2)) % 3;
}

void to_json(Json& data, const Question& question)
{
    data = {{"source", question.source}, {"category", question.category}, {"answer", question.answer}};
}

void from_json(const Json& data, Question& question)
{
    question = {data.at("source"), data.at("category"), data.at("answer")};
}

Json Questions::Read(int category) const
{
    QFile file(mFolder + QString("/questions/%1.json").arg(category));
    const Json questions = file.open(QIODevice::ReadOnly) ? Json::parse(file.readAll().toStdString(), nullptr, false) : Json();
    return questions.is_array() ? questions : Json::array();
}

bool Questions::Has(int category) const
{
    return !Read(category).empty();
}

std::vector<Question> Questions::Pick(int category, int count)
{
    std::vector<Question> fresh, asked;
    for (const Json& source : Read(category)) {
        const bool hasPicture = source.contains("image");
        if (hasPicture ? !QFile::exists(mFolder + "/pictures/" + QString::fromStdString(Text(source, "image"))) : mServer.levers.picturesOnly)
            continue;
        (mAsked.contains(Number(source, "id")) ? asked : fresh).push_back({source, category, Random(3)});
    }
    Shuffle(fresh);
    Shuffle(asked);
    if (int(fresh.size()) < count) {
        for (const Question& question : asked)
            mAsked.erase(Number(question.source, "id"));
        fresh.insert(fresh.end(), asked.begin(), asked.end());
    }
    fresh.resize(std::min<size_t>(count, fresh.size()));
    for (const Question& question : fresh)
        mAsked.insert(Number(question.source, "id"));

    const std::string order = "beginner easy normal hard expert";
    std::stable_sort(fresh.begin(), fresh.end(), [&](const Question& a, const Question& b) {
        return order.find(a.Difficulty()) < order.find(b.Difficulty());
    });
    return fresh;
}

std::vector<Question> Questions::Mix(int count)
{
    std::vector<int> categories(CATEGORIES);
    std::iota(categories.begin(), categories.end(), 1);
    Shuffle(categories);
    std::vector<Question> mix;
    for (int i = 0; i < count; ++i)
        mix.push_back(Pick(categories[i % CATEGORIES], 1).front());
    return mix;
}

void Questions::Rate(int id, bool isGood)
{
    const std::string key = std::to_string(id);
    Json* rating = mRatings.Find(key);
    Add(rating ? *rating : mRatings.Add(key, Json::object()), isGood ? "likes" : "dislikes", 1);
}

const Messages messages{{"rate_question", [](GameServer& server, Account& me, const Json& data) {
    server.questions->Rate(Number(data, "qid"), Flag(data, "is_possitive"));
    server.Send(me.uid, "rate_question", nullptr);
}}};
}
