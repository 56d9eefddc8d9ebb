// Mistakes that somebody makes who edits the game's content: the server leaves out what is broken, and goes on.
#include "Accounts.h"
#include "Catalogues.h"
#include "Clock.h"
#include "Questions.h"
#include "fixture/Peer.h"
#include <QTemporaryDir>
#include <filesystem>

namespace {
// Stands outside the fixture because Qt takes a plain function as message handler, and a lambda
// that captures something can't become one.
QStringList sLog;

// Gives each test its own copy of the game's content to damage, and collects what Qt logs
// meanwhile. Tests that edit files before `Listen` show how a server starts with broken content;
// the others edit what it has already read.
struct ServerEdits : testing::Test
{
    void SetUp() override
    {
        // The server member exists by now, built on a folder that was still empty. The copy keeps
        // the edits away from the real content.
        std::filesystem::copy(GameServer::DataFolder().toStdString(), folder.path().toStdString(), std::filesystem::copy_options::recursive);
        sLog.clear();
        before = qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& line) { sLog += line; });
    }
    // Without this, the log lines of later tests would still end up in `sLog`.
    void TearDown() override { qInstallMessageHandler(before); }

    std::string Read(const QString& name)
    {
        QFile file(folder.filePath(name));
        // Only an EXPECT is possible here, since ASSERT returns without a value and this function
        // has to return one.
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        return file.readAll().toStdString();
    }
    void Write(const QString& name, const std::string& text)
    {
        QFile file(folder.filePath(name));
        // The flush comes before the time is set, because a write that waits until the file closes
        // would change the time again. A failed ASSERT leaves only this function, not the test.
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text.c_str()) == qint64(text.size()) && file.flush());
        file.setFileTime(QDateTime::currentDateTime().addSecs(++edits), QFileDevice::FileModificationTime); // two edits within a second would have the same time
    }

    // Comes before the server, which needs its path, and is therefore deleted after the server is
    // gone.
    QTemporaryDir folder;
    GameServer server{{}, folder.path()};
    Peer ann{server};
    int edits = 0;
    QtMessageHandler before = nullptr;
};
}

TEST_F(ServerEdits, AQuestionThatLacksSomethingIsLeftOutAndNamedOnce)
{
    const json whole = json::parse(Read("questions/1.json"))[0];
    json broken = json::array();
    const auto add = [&](const std::function<void(json&)>& damage) {
        broken.push_back(whole);
        // The size is taken after the copy is added, so ids run from 5001. It is set before the
        // damage, which may remove it again.
        broken.back()["id"] = 5000 + broken.size();
        damage(broken.back());
    };
    for (const char* key : {"id", "tr", "en"})
        add([key](json& question) { question.erase(key); });
    for (const char* key : {"q", "options", "answer"})
        add([key](json& question) { question["en"].erase(key); });
    // With three options the answers are 0 to 2, so 3 points at nothing. The next case leaves only
    // two options.
    add([](json& question) { question["tr"]["answer"] = 3; });
    add([](json& question) { question["tr"]["options"].erase(2); });
    Write("questions/2.json", broken.dump());
    // Category 2 has been written with broken questions alone; category 1 gets the same ones and a
    // whole one.
    broken.push_back(whole);
    Write("questions/1.json", broken.dump());

    // The second round shows that the same mistakes aren't logged again: eight broken questions
    // give eight lines, not sixteen.
    for (int time = 0; time < 2; ++time) {
        const std::vector<server::Question> left = server.questions->Pick(1, 100);
        ASSERT_EQ(left.size(), 1u);
        EXPECT_EQ(left[0].source, whole);
    }
    EXPECT_EQ(sLog.filter("questions/1.json").size(), broken.size() - 1);
    // 5005 is the fifth case, the question whose English options are gone.
    EXPECT_EQ(sLog.filter("questions/1.json").filter("5005").size(), 1);

    // A category without a usable question counts as absent, and a mix is filled from the others.
    EXPECT_FALSE(server.questions->Has(2));
    const std::vector<server::Question> mix = server.questions->Mix(12);
    EXPECT_EQ(mix.size(), 12u);
    EXPECT_TRUE(std::none_of(mix.begin(), mix.end(), [](const server::Question& question) { return question.category == 2; }));
}

TEST_F(ServerEdits, AFileWithACommaTooManyCountsAsItWasBefore)
{
    ASSERT_TRUE(server.Listen());
    ann.SignUp("Ann");
    const json versions = ann.Get("versions?locale=US");
    for (const QString name : {"catalogues/params", "catalogues/products", "small_talk", "chests", "questions/1", "bundles/reactions"}) {
        const auto content = [&]() -> json {
            return name.startsWith("catalogues") ? server.catalogues->Get(name.section('/', 1).toStdString(), "US") : server.catalogues->Data(name.toStdString());
        };
        // This must be read before the edit, so that the server holds a good version to fall back
        // on.
        const json before = content();
        std::string text = Read(name + ".json");
        text.insert(text.find('\n') + 1, ",");
        Write(name + ".json", text);
        EXPECT_EQ(content(), before) << qPrintable(name);
        EXPECT_EQ(sLog.filter(name).filter("line 2, column 1").size(), 1) << qPrintable(name);
    }
    EXPECT_EQ(ann.Get("versions?locale=US"), versions);
    const json bundles = ann.Get("params?locale=US")["params"]["bundle_version_us"][0];
    EXPECT_GT(ann.Fetch("bundles/US/android/reactions_" + bundles["reactions"].dump()).size(), 1000);
    Peer bob(server);
    EXPECT_EQ(bob.SignUp("Bob")["nickname"], "Bob");
}

TEST_F(ServerEdits, ANewTownLacksOnlyWhatCannotBeRead)
{
    // Unlike in the test above, this file is broken before the server has read it, so there is no
    // earlier version to use.
    Write("small_talk.json", "{,}");
    json bots = json::parse(Read("bots.json"));
    const size_t people = bots.size();
    bots[0].erase("skill");
    Write("bots.json", bots.dump());
    ASSERT_TRUE(server.Listen());
    // Nobody has signed up yet, so the accounts are the bots, less the one without a skill.
    EXPECT_EQ(server.accounts->All().size(), people - 1);

    EXPECT_EQ(ann.SignUp("Ann")["nickname"], "Ann");
    const json bot = ann.Ask("get_friends", nullptr, "friends_data")["friends"][0]["uid"];
    ann.Ask("send_chat_msg", {{"to_id", bot}, {"type", "text"}, {"body", "Hi!"}}, "chat_msg_sent");
    EXPECT_EQ(sLog.filter("send_chat_msg"), QStringList()); // the bot has no text for an answer, which is no error
}

TEST_F(ServerEdits, MatchesAndDuelsGoOnWhateverIsTakenFromThem)
{
    json params = json::parse(Read("catalogues/params.json")), phrases = json::parse(Read("catalogues/quick_msgs.json"));
    for (const char* key : {"1v1_round_count", "1v1_round_question_count"})
        params["params"].erase(key);
    // Text where a number belongs: a value of the wrong type must do no more harm than a missing
    // one.
    params["params"]["score_time_params"][0]["limit"] = "20";
    for (json& phrase : phrases["quick_msgs"])
        phrase.erase("title");
    Write("catalogues/params.json", params.dump());
    Write("catalogues/quick_msgs.json", phrases.dump());
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = 0;
    server.levers.playTime = server.levers.boostTime = 0.2;
    server.levers.botsChat = 1;
    ann.SignUp("Ann");
    ann.Ask("find_match", {{"category", 1}}, "find_match");
    // Emptied between the search and the match, which must still come with its full number of
    // questions.
    Write("questions/1.json", "[]");
    EXPECT_EQ(ann.Hear("match_created")["total_questions"], server.levers.questions);
    ann.Ask("ready_to_start", nullptr, "game_over");

    const json duel = ann.Ask("vs_matchup_request", {{"req_type", "random"}, {"vs_type", "1v1"}}, "1v1_match_started");
    EXPECT_EQ(ann.Ask("vs_get_question", {{"id", duel["match_id"]}}, "vs_get_question")["question"]["options"].size(), 3u);
}

TEST_F(ServerEdits, ASeasonEndsInALeagueWithoutRewards)
{
    json catalogue = json::parse(Read("catalogues/leagues.json"));
    // The leagues move up after this, so index 0 below is what was the second league. The season's
    // end then meets a league without rewards, a reward without a range and a reward that is an
    // avatar.
    catalogue["leagues"].erase(0);
    catalogue["leagues"][0].erase("rewards");
    catalogue["leagues"][1]["rewards"][0].erase("range");
    catalogue["leagues"][2]["rewards"] = {{{"range", {1, 100}}, {"content_type", "item"}, {"item_type", "avatar"}, {"item_id", 1}}};
    Write("catalogues/leagues.json", catalogue.dump());
    ASSERT_TRUE(server.Listen());
    // A week ahead, which takes the server past the end of the season.
    server.levers.clockShift = 7 * 86400;
    server.clock->CatchUp();
    EXPECT_EQ(sLog.filter("season_ends"), QStringList());
}

TEST_F(ServerEdits, TheShopSellsOnlyWhatHasAPriceAndGivesSomething)
{
    json catalogue = json::parse(Read("catalogues/products.json"));
    json& products = catalogue["products"];
    const size_t whole = products.size();
    const auto add = [&](const std::function<void(json&)>& damage) {
        // Copies go in at the front, so the last product stays whole and is the pattern for each
        // new copy.
        products.insert(products.begin(), products.back());
        products[0]["product_id"] = "broken_" + std::to_string(products.size());
        damage(products[0]);
    };
    for (const char* key : {"product_id", "content", "cost", "currency"})
        add([key](json& product) { product.erase(key); });
    add([](json& product) { product["cost"] = -100; });
    add([](json& product) { product["content"][0] = {{"content_type", "gems"}, {"amount", 80}}; });
    // A negative amount would take gems from the buyer instead of giving them.
    add([](json& product) { product["content"][0] = {{"content_type", "gem"}, {"amount", -80}}; });
    add([](json& product) { product["content"][0]["item_type"] = "avatars"; });
    Write("catalogues/products.json", catalogue.dump());

    ASSERT_TRUE(server.Listen());
    ann.SignUp("Ann");
    EXPECT_EQ(ann.Get("products?locale=US")["products"].size(), whole);
    // The front one is the last that was damaged. It still has its id, so a player could ask for
    // it by name.
    ann.Ask("purchase", {{"product_id", products[0]["product_id"]}}, "not_for_sale");
    server.ChangeProfile(ann.account["uid"], {{"coin", 4000}});
    EXPECT_EQ(ann.Ask("purchase", {{"product_id", "com.vorbex.trivia.gem_80"}}, "purchased")["cost"], 4000);
}
