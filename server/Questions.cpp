/*
 * Reads the questions of a category, chooses which ones to ask and turns them into messages.
 * `Read` gives each question a random place for its right option; `Pick` prefers those that were
 * drawn longest ago, and `Mix` calls it for one category after the other. The numbers of the draws
 * are shared by all callers, so each draw influences the next. A `Question` saved as JSON keeps
 * its place for the right option, so `For` shows the same order after loading.
 */
#include "Questions.h"
#include "Accounts.h"
#include "Catalogues.h"
#include "Messages.h"
#include "Random.h"
#include <QFile>
#include <algorithm>
#include <numeric>

namespace server {
namespace {
// Categories are numbered from 1 to this.
constexpr int CATEGORIES = 12;

// Whether the question is complete in one language.
bool CanBeAsked(const Json& text)
{
    const Json &options = text.at("options"), &answer = text.at("answer");
    return text.contains("q") && options.is_array() && options.size() == 3 && answer >= 0 && answer <= 2;
}

// A question has to be complete in both languages, since `For` chooses by the player's country. A
// missing "id", "tr" or "en" throws instead of returning false.
bool IsWhole(const Json& source)
{
    return source.at("id").is_number() && CanBeAsked(source.at("tr")) && CanBeAsked(source.at("en"));
}
}

std::string Question::Picture(const std::string& host) const
{
    return source.contains("image") ? host + "/pictures/" + Text(source, "image") : std::string();
}

Json Question::For(const std::string& country, const std::string& host) const
{
    const Json& text = source.at(country == "TR" ? "tr" : "en");
    // Checked again because a question may also come from `from_json`, which doesn't look at its
    // contents.
    if (!CanBeAsked(text))
        throw std::out_of_range("This question can't be asked");
    const int right = text["answer"];
    Json options = text["options"];
    const Json answerText = options[right];
    options.erase(right);
    // With options A, B, C, right option 1 and `answer` 2, erasing B leaves A, C, and inserting it
    // at 2 gives A, C, B.
    options.insert(options.begin() + answer, answerText);
    return {{"difficulty", Difficulty()}, {"id", source.at("id")}, {"img_url", Picture(host)}, {"options", options}, {"text", text["q"]},
            {"type", source.contains("image") ? "image" : "text"}, {"category", category}};
}

int Question::AnyWrong() const
{
    // Goes one or two places on from the right one and wraps around: from 2 it reaches 0 or 1,
    // never 2 again.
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

std::vector<Question> Questions::Read(int category) const
{
    std::vector<Question> questions;
    for (const Json& source : mServer.catalogues->Data("questions/" + std::to_string(category), IsWhole)) {
        const bool hasPicture = source.contains("image");
        // A question whose picture file is missing is left out. One without a picture is left out
        // only under the lever `picturesOnly`.
        if (hasPicture ? QFile::exists(mFolder + "/pictures/" + QString::fromStdString(Text(source, "image"))) : !mServer.levers.picturesOnly)
            questions.push_back({source, category, Random(3)});
    }
    return questions;
}

std::vector<Question> Questions::Pick(int category, int count)
{
    std::vector<Question> chosen = Read(category);
    const auto asked = [this](const Question& question) {
        const auto found = mAsked.All().find(std::to_string(Number(question.source, "id")));
        return found == mAsked.All().end() ? 0 : found->second;
    };
    // The stable sort keeps this random order among questions of the same draw, and among those
    // never asked, which count as 0.
    Shuffle(chosen);
    std::stable_sort(chosen.begin(), chosen.end(), [&](const Question& a, const Question& b) { return asked(a) < asked(b); });
    // Chooses by chance from the half that was asked longest ago. Just taking the oldest would bring the same questions together again.
    chosen.resize(std::max(chosen.size() / 2, std::min<size_t>(count, chosen.size())));
    // Of 20 questions 10 are left here for a `count` of 3; of 4 questions 3 are left, as half
    // would be too few.
    Shuffle(chosen);
    chosen.resize(std::min<size_t>(count, chosen.size()));
    int last = 0;
    for (const auto& [id, time] : mAsked.All())
        last = std::max(last, time);
    // All questions of this draw get the same number, one above the highest so far.
    for (const Question& question : chosen)
        mAsked.Add(std::to_string(Number(question.source, "id")), last + 1);

    // The position in this text is the rank: "beginner" is found at 0, "easy" at 9, "normal" at
    // 14. An unknown word isn't found and sorts last.
    const std::string order = "beginner easy normal hard expert";
    std::stable_sort(chosen.begin(), chosen.end(), [&](const Question& a, const Question& b) {
        return order.find(a.Difficulty()) < order.find(b.Difficulty());
    });
    return chosen;
}

std::vector<Question> Questions::Mix(int count)
{
    std::vector<int> categories(CATEGORIES);
    std::iota(categories.begin(), categories.end(), 1);
    std::erase_if(categories, [this](int category) { return !Has(category); });
    if (categories.empty())
        throw std::out_of_range("There is no question");
    Shuffle(categories);
    std::vector<Question> mix;
    // Starts again with the first category when all have had their turn: with 12 categories, the
    // 13th question comes from the first again. `front` needs a result, which is why empty
    // categories were removed above.
    for (int i = 0; i < count; ++i)
        mix.push_back(Pick(categories[i % categories.size()], 1).front());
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
