/*
 * Checks the texts of the game in both languages: that they are complete, how the language is
 * chosen, how a downloaded file overrides the built-in texts, and how values and QML templates get
 * their words. The tests share the one LocalizationManager, which settles its language when it is
 * created. The fixture therefore destroys it after setting the device's folder and language, and a
 * test does so again to see what a restart would find. Downloaded texts are files in the data
 * folder, which is a temporary one here.
 */
#include "core/LocalizationManager.h"
#include "core/LocalizedText.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "fixture/FullDisk.h"
#include "protocol/BoosterType.h"
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include <QDirIterator>
#include <QHttpServer>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QRegularExpression>
#include <QTcpServer>
#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

namespace {
// Gives each test an own data folder and an English device, so that a file stored by one test
// can't change the texts of another.
class Localization : public testing::Test
{
protected:
    QTemporaryDir mHome;

    // The manager is destroyed last, so that the next call of Instance creates it with the new
    // folder and language.
    void SetUp() override
    {
        Device::SetDataFolder(mHome.path());
        Device::SetLanguage(QLocale::English);
        LocalizationManager::Destroy(false);
    }
    // The folder is deleted together with the fixture, so the device must not keep its path.
    void TearDown() override { Device::SetDataFolder({}); }

    static LocalizationManager* Texts() { return LocalizationManager::Instance(); }

    // Replaces a file of the same name, and the content is on the disk when the function returns,
    // because the QFile closes itself. It returns nothing because ASSERT_TRUE can be used only in
    // a void function.
    static void Store(const QString& name, const QByteArray& content)
    {
        QFile file(Device::GetDataFolder() + '/' + name);
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        file.write(content);
    }
};
}

TEST_F(Localization, BothLanguagesSayEverythingWithTheSameParameters)
{
    QHash<QString, QSet<QString>> parameters[2];
    for (int language = 0; language < 2; ++language) {
        Texts()->InitTempLanguage(language ? "TR" : "US");
// The macro runs for each entry of STRINGS. If two names had the same number, GetKey could return
// just one of them, and the check for the other would fail.
#define X(name, number) \
    EXPECT_EQ(LocalizationManager::GetKey(Strings::name), #name) << "two texts have the number " #number; \
    EXPECT_FALSE(LocalizationManager::GetString(Strings::name).isEmpty()) << #name;
        STRINGS(X)
#undef X
        const QHash<QString, QString> table = LocalizationManager::GetAllWithPrefix("");
        // Goes through the whole table, not just the names in STRINGS, so texts that are found by
        // a composed key are checked too.
        for (auto text = table.begin(); text != table.end(); ++text) {
            QSet<QString>& found = parameters[language][text.key()];
            // Everything after the percent sign is optional in the pattern, so a broken
            // placeholder or a lone % is caught as well and then fails the comparison with the
            // expected set.
            for (auto match = QRegularExpression("%\\d?\\$?s?").globalMatch(*text); match.hasNext();)
                found.insert(match.next().captured());
            // Parameters must be numbered from 0 without a gap. Two of them have to be %0$s and
            // %1$s; a text with %0$s and %2$s also has two, but not the expected ones. In the
            // pattern below, arg replaces the %1 and leaves the first % standing.
            QSet<QString> expected;
            for (int i = 0; i < found.size(); ++i)
                expected.insert(QString("%%1$s").arg(i));
            EXPECT_EQ(found, expected) << qPrintable(text.key() + ": " + *text);
            EXPECT_EQ(found, parameters[0].value(text.key())) << qPrintable(text.key() + ": " + *text);
        }
    }
    // The loop sees only keys that a table has. Comparing the key sets also finds a text that is
    // missing in one language.
    EXPECT_EQ(QSet(parameters[0].keyBegin(), parameters[0].keyEnd()), QSet(parameters[1].keyBegin(), parameters[1].keyEnd()));
}

// Without a choice of the player the device decides, and a language other than Turkish, such as
// German, gets the US texts.
TEST_F(Localization, TheLanguageIsThePlayersChoiceOrElseTheDevices)
{
    Device::SetLanguage(QLocale::German);
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "US");
    Device::SetLanguage(QLocale::Turkish);
    LocalizationManager::Destroy(false);
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "TR");

    // The stored choice outlives the destroyed manager, which is what a restart of the game relies
    // on.
    Texts()->InitLanguage("tr");
    LocalizationManager::Destroy(false);
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "US") << "the stored choice wins; only TR in capitals is Turkish";
    // The dotted i shows which rules apply: Turkish makes İ of it, other languages I. Upper-case
    // texts would be misspelt with the rules of the wrong language.
    EXPECT_EQ(LocalizationManager::GetCultureInfo().toUpper("istanbul"), "ISTANBUL");
    Texts()->InitLanguage("TR");
    EXPECT_EQ(LocalizationManager::GetCultureInfo().toUpper("istanbul"), "İSTANBUL");
    EXPECT_EQ(LocalizationManager::GetUserCultureInfo(), "tr_TR");
}

TEST_F(Localization, ADownloadedFileOverridesTheBuiltInTexts)
{
    const QString builtIn = LocalizationManager::GetString(Strings::LOGIN_SCENE_NICK_HEADER);
    EXPECT_FALSE(builtIn.isEmpty());
    // Without a file even version 0 counts as expired, so the first start will download one.
    EXPECT_TRUE(Texts()->IsFileExpired(0));

    // The key is in small letters here and is found under the constant all the same. The text asks
    // for three parameters but gets two below, and the third placeholder stays as it is.
    Store("US.json", R"({"translations":{"login_scene_nick_header":"%0$s won %1$s times, %2$s", "LN_QOD_TEXT_X":"A#B"},"v":5})");
    Texts()->LoadStringsFromJson();
    EXPECT_EQ(LocalizationManager::GetString(Strings::LOGIN_SCENE_NICK_HEADER, {"Ann", "3"}), "Ann won 3 times, %2$s");
    EXPECT_EQ(LocalizationManager::GetString("ln_qod_text_x"), "A#B");
    EXPECT_EQ(LocalizationManager::GetAllWithPrefix("LN_QOD_TEXT_X").size(), 1);
    // A file is expired when the wanted version is higher than its own: 5 is not above 5, but 6
    // is.
    EXPECT_FALSE(Texts()->IsFileExpired(5));
    EXPECT_TRUE(Texts()->IsFileExpired(6));

    // A file that breaks off in the middle has no version, which -1 stands for, so it will be
    // downloaded again.
    Store("US.json", R"({"translations":{"login_scene_nick)");
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), -1);
    // Spaces after the JSON are allowed, so the content itself is valid, and the length is the
    // only reason to reject it.
    Store("US.json", R"({"translations":{"login_scene_nick_header":"x"},"v":5})" + QByteArray(8 * 1024 * 1024, ' '));
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), -1) << "a file that is too long is not read";
    Texts()->InitLanguage("US");
    Texts()->LoadStringsFromJson();
    EXPECT_EQ(LocalizationManager::GetString(Strings::LOGIN_SCENE_NICK_HEADER), builtIn);

    Texts()->InitLanguage("TR");
    Texts()->InitLanguage("US");
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), -1) << "another language deletes the downloaded file";
}

// After one good download a row of bad ones follows: an error status, a page that is no JSON, an
// answer that is too long, a full disk and an address that is no web address. None of them may
// touch the file of the first.
TEST_F(Localization, OnlyAWholeDownloadReplacesTheStoredFile)
{
    QHttpServer server;
    QByteArray answer = R"({"translations":{"A":"new"},"v":8})";
    // The route holds answer by reference, so a test step changes what is served by assigning to
    // it. Any version other than 8 gets a 404.
    server.route("/texts/US.json", [&](const QHttpServerRequest& request) {
        return request.query().queryItemValue("v") == "8" ? QHttpServerResponse(answer) : QHttpServerResponse(QHttpServerResponse::StatusCode::NotFound);
    });
    // No port is given to listen, so the system picks a free one, which the address below asks
    // for.
    auto* door = new QTcpServer(&server);
    ASSERT_TRUE(door->listen(QHostAddress::LocalHost));
    server.bind(door);
    Texts()->SetTranslationsUrl(QString("http://127.0.0.1:%1/texts").arg(door->serverPort()));
    // Turns the callback into a result. The optional tells "not saved" from "no callback yet"; if
    // none comes within a minute, the download counts as failed.
    const auto download = [](int version) {
        std::optional<bool> result;
        Texts()->DownloadLocalizationFile(version, [&](bool isSaved) { result = isSaved; });
        return QTest::qWaitFor([&] { return result.has_value(); }, 60'000) && *result;
    };

    EXPECT_TRUE(download(8));
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), 8);
    EXPECT_FALSE(download(9)) << "an answer with an error status is not stored";
    answer = "<html>Sign in to the hotel's network</html>";
    EXPECT_FALSE(download(8));
    answer = R"({"translations":{"A":"much"},"v":8})" + QByteArray(8 * 1024 * 1024, ' ');
    EXPECT_FALSE(download(8));
    answer = R"({"translations":{"A":"unsaved"},"v":8})";
    // The lambda limits the life of FullDisk to this one download, so that the checks afterwards
    // have a working disk again.
    const bool isSaved = [&] {
        const FullDisk full;
        return download(8);
    }();
    EXPECT_FALSE(isSaved);
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), 8);
    // The folder does contain a US.json, so the refusal comes from the kind of address and not
    // from a missing file.
    Texts()->SetTranslationsUrl("file://" + mHome.path());
    EXPECT_FALSE(download(8)) << "no file of the device is opened";
    // The version alone would not prove much, since the rejected answers also say 8. Only the text
    // shows that the first file is still there.
    Texts()->LoadStringsFromJson();
    EXPECT_EQ(LocalizationManager::GetString("a"), "new");
}

TEST_F(Localization, GameValuesInWords)
{
    for (const BoosterType& kind : BoosterType::All()) {
        EXPECT_FALSE(LocalizationManager::GetBoosterStringByType(kind).isEmpty()) << kind.GetId();
        EXPECT_FALSE(LocalizationManager::GetBoosterInfoByType(kind).isEmpty()) << kind.GetId();
    }
    EXPECT_EQ(LocalizationManager::GetBoosterStringByType(BoosterType::MUD), "Mud");
    EXPECT_EQ(LocalizationManager::GetBoosterStringByType(BoosterType::NONE), "");
    EXPECT_EQ(LocalizationManager::GetLeagueString(6), "Genius");
    // Leagues have names from 1 to 6. The sum is empty only if the texts for both neighbours, 0
    // and 7, are empty.
    EXPECT_EQ(LocalizationManager::GetLeagueString(0) + LocalizationManager::GetLeagueString(7), "");
    EXPECT_EQ(LocalizationManager::GetFriendlyBetTypeLocalizedValue(FriendlyBetType::ICE_CREAM, false), "ice cream");
    EXPECT_EQ(LocalizationManager::GetFriendlyBetTypeLocalizedValue(FriendlyBetType::ICE_CREAM, true), "Ice creams");
    EXPECT_EQ(LocalizationManager::GetPercentage("25"), "25%");
    // The moment is 22:13:20 in UTC. English shows it with twelve hours, Turkish with twenty-four,
    // and the seconds are left out.
    EXPECT_EQ(LocalizationManager::GetLocalizationTimeString(1'700'000'000), "10:13 PM");
    Texts()->InitTempLanguage("TR");
    EXPECT_EQ(LocalizationManager::GetPercentage("25"), "%25");
    EXPECT_EQ(LocalizationManager::GetLocalizationTimeString(1'700'000'000), "22:13");
}

TEST_F(Localization, CategoriesAreNamedByTheCatalogue)
{
    // Stands in for the running game, from which the manager takes the catalogue. It has the ids 1
    // and 3 only, so that 2 can serve as an unknown one.
    struct State : ClientState
    {
        CategoriesData data;
        State() { data.categories = {{1, "General", "", 1, 0, {}}, {3, "History", "", 2, 1, {}}}; }
        const CategoriesData& GetCategoriesData() const override { return data; }
    } state;
    ClientState::SetCurrent(&state);
    // Id 0 is not in the catalogue but gets the title of category 1, while an unknown id gets an
    // empty text. In the other direction an unknown title gives 0, and capitals matter.
    const struct { int id; const char* title; } cases[] = {{0, "General"}, {1, "General"}, {3, "History"}, {2, ""}};
    for (const auto& c : cases)
        EXPECT_EQ(LocalizationManager::GetCategoryLocalizedValue(c.id), c.title) << c.id;
    EXPECT_EQ(LocalizationManager::GetCategoryTypeByLocalizedValue("History"), 3);
    EXPECT_EQ(LocalizationManager::GetCategoryTypeByLocalizedValue("history"), 0);
    // The state is a local variable, so the pointer to it must be gone before the test ends.
    ClientState::SetCurrent(nullptr);
}

TEST_F(Localization, TemplatesShowTextsOfTheLanguage)
{
    Texts()->InitTempLanguage("TR");
    QQmlEngine engine;
    QQmlComponent component(&engine);
    // The first LocalizedText names no target and writes into the text property of its parent; the
    // second writes into hint. The capitals of the first follow the rules of the language.
    component.setData(R"(import QtQuick; import Brainwisp
        TextInput { property string hint
            LocalizedText { type: "GAME_SCENE_OPPONENT_SEARCH_CANCEL_BUTTON"; textCase: LocalizedText.TO_UPPER }
            LocalizedText { type: "GAME_SCENE_LOBBY_PANEL_INPUT_FIELD_PLACE_HOLDER"; target: "hint" } })", {});
    const std::unique_ptr<QQuickItem> item(qobject_cast<QQuickItem*>(component.create()));
    ASSERT_TRUE(item) << qPrintable(component.errorString());
    EXPECT_EQ(item->property("text"), "VAZGEÇ");
    EXPECT_EQ(item->property("hint"), "Mesaj yaz");
    // The text of an existing item can be changed from C++, without creating it anew.
    LocalizedText::SetType(View(item.get()), Strings::MAIN_PAGE_OPTIONS_SHARE);
    EXPECT_EQ(item->property("text"), "PAYLAŞ");
}

TEST_F(Localization, EveryTextThatATemplateNamesExists)
{
    // The pattern doesn't go beyond the next closing brace, so it can't take the type of a later
    // element. Types that are not written as a plain text between quotes are not found by it.
    const QRegularExpression use("LocalizedText *\\{[^}]*\\btype: *\"([^\"]*)\"");
    // Reads the templates from the resources that are built into the program, so a new one is
    // covered without being added to a list here.
    for (QDirIterator file(":/Brainwisp", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories); file.hasNext();) {
        QFile source(file.next());
        ASSERT_TRUE(source.open(QFile::ReadOnly));
        const QString text = source.readAll();
        for (auto match = use.globalMatch(text); match.hasNext();) {
            const QString key = match.next().captured(1);
            EXPECT_FALSE(LocalizationManager::GetString(key).isEmpty()) << qPrintable(source.fileName() + ": " + key);
        }
    }
}
