#include "app/SampleData.h"
#include "app/App.h"
#include <QFile>
#include <QRandomGenerator>

namespace {
Question MakeQuestion(const QString& text, const QStringList& options, int correct)
{
    Question question;
    question.id = 1;
    question.difficulty = QuestionDifficulty::EASY;
    question.type = QuestionType::TEXT;
    question.text = text;
    question.options = options;
    question.tutorialCorrectIndex = correct;
    return question;
}

SwipeUser MakeSwipeUser(const QString& uid, const QString& nickname, int avatar, int cover, int level, int trophies, LeagueType league)
{
    SwipeUser user;
    user.uid = uid;
    user.nickname = nickname;
    user.customization.avatar_id = avatar;
    user.customization.cover_image = cover;
    user.favorite_categories = GetRandomFavoriteCategories({}, 3);
    user.level.level = level;
    user.online = true;
    user.best_trophy = trophies;
    user.league = league;
    return user;
}
}

QString SampleData::GetDummyName()
{
    static const QStringList sNames = [] {
        QFile file(":/Brainwisp/Strings/dummy_names.txt");
        return file.open(QFile::ReadOnly) ? QString::fromUtf8(file.readAll()).split('\n', Qt::SkipEmptyParts) : QStringList("?");
    }();
    return sNames[QRandomGenerator::global()->bounded(int(sNames.size()))];
}

QStringList SampleData::GetCategoryStrings()
{
    QStringList names;
    for (const Category& category : App::Instance()->GetCategoriesData().categories)
        names.append(category.title);
    return names;
}

const QList<Question>& SampleData::GetTutorialQuestions()
{
    static const QList<Question> sQuestions{
        MakeQuestion("Düşündüğünü doğrudan söyleyen kişilere ne denir ?", {"Açık sözlü", "Kem gözlü", "Svri Zekalı"}, 0),
        MakeQuestion("Halk arasında \"çatır çatır çatlamak\" sözü hangi anlamda kullanılır?", {"Çok özlemek", "Çok kıskanmak", "Çok sevinmek"}, 1),
        MakeQuestion("\"Dilim damağıma yapıştı\" diyen biri için hangisi söylenebilir?", {"Sevinmiştir", "Susamıştır", "Sıkılmıştır"}, 1)};
    return sQuestions;
}

QList<Player> SampleData::GetTutorialPlayers()
{
    QList<Player> players;
    for (const QString name : {"DENİZ", "ECE", "MERT", "ZEYNEP"}) {
        Player bot;
        bot.uid = QString::number(players.size() + 1);
        bot.nickname = name;
        bot.customization.avatar_id = 1 + int(players.size()) % 2;
        bot.trophy = 1525;
        players.append(bot);
    }
    const User& user = App::Instance()->GetMyUser();
    Player me;
    me.uid = user.uid;
    me.nickname = user.nickname;
    me.trophy = user.trophyCount;
    me.customization = user.customization;
    return players << me;
}

QList<PlayerAnswer> SampleData::GenerateTutorialAnswers(const QList<Player>& players, int correctAnswerId)
{
    QList<PlayerAnswer> answers;
    for (const Player& player : players) {
        if (player.uid == App::Instance()->GetMyUser().uid)
            continue;
        PlayerAnswer answer;
        answer.uid = player.uid;
        answer.answer = QRandomGenerator::global()->bounded(OPTION_COUNT);
        answer.c_answer = correctAnswerId;
        answer.is_correct = answer.answer == correctAnswerId;
        answer.score = answer.is_correct ? 5 * QRandomGenerator::global()->bounded(1, 4) : 0;
        answers.append(answer);
    }
    return answers;
}

QList<DeltaTrophyData> SampleData::GetTutorialDeltaTrophyData(const QList<Player>& players)
{
    QList<DeltaTrophyData> results;
    for (const Player& player : players) {
        DeltaTrophyData result;
        result.uid = player.uid;
        results.append(result);
    }
    return results;
}

QList<SwipeUser> SampleData::GetDummySwipeUsers()
{
    const bool isTurkish = LocalizationManager::GetLanguageCode() == LocalizationManager::TR_COUNTRY_CODE;
    return {MakeSwipeUser("1", isTurkish ? "Defne" : "Emma", 1, 2, 21, 560, LeagueType::TEACHER),
            MakeSwipeUser("2", isTurkish ? "Kerem" : "Noah", 2, 10, 24, 600, LeagueType::ASSOC_PROF)};
}
