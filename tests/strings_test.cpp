#include "core/LocalizationManager.h"
#include <QHttpServer>
#include <QSettings>
#include <QStandardPaths>
#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

namespace {
class Localization : public testing::Test
{
protected:
    QTemporaryDir mHome;

    void SetUp() override
    {
        qputenv("XDG_DATA_HOME", mHome.path().toUtf8());
        qputenv("XDG_CONFIG_HOME", mHome.path().toUtf8());
        QSettings::setPath(QSettings::NativeFormat, QSettings::UserScope, mHome.path());
        QSettings().clear();
        LocalizationManager::Destroy(false);
    }

    static LocalizationManager* Texts() { return LocalizationManager::Instance(); }

    static void Store(const QString& name, const QByteArray& content)
    {
        const QString folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
        QDir().mkpath(folder);
        QFile file(folder + '/' + name);
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        file.write(content);
    }
};
}

TEST_F(Localization, TheLanguageIsThePlayersChoiceOrElseTheDevices)
{
    QLocale::setDefault(QLocale(QLocale::German));
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "US");
    QLocale::setDefault(QLocale(QLocale::Turkish));
    LocalizationManager::Destroy(false);
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "TR");

    Texts()->InitLanguage("tr");
    LocalizationManager::Destroy(false);
    EXPECT_EQ(LocalizationManager::GetLanguageCode(), "US") << "the stored choice wins; only TR in capitals is Turkish";
    EXPECT_EQ(LocalizationManager::GetCultureInfo().toUpper("istanbul"), "ISTANBUL");
    Texts()->InitLanguage("TR");
    EXPECT_EQ(LocalizationManager::GetCultureInfo().toUpper("istanbul"), "İSTANBUL");
    EXPECT_EQ(LocalizationManager::GetUserCultureInfo(), "tr_TR");
    QLocale::setDefault(QLocale::system());
}

TEST_F(Localization, ADownloadedFileOverridesTheBuiltInTexts)
{
    const QString builtIn = LocalizationManager::GetString(Strings::LOGIN_SCENE_NICK_HEADER);
    EXPECT_FALSE(builtIn.isEmpty());
    EXPECT_TRUE(Texts()->IsFileExpired(0));

    Store("US.json", R"({"translations":{"login_scene_nick_header":"%0$s won %1$s times, %2$s", "LN_QOD_TEXT_X":"A#B"},"v":5})");
    Texts()->LoadStringsFromJson();
    EXPECT_EQ(LocalizationManager::GetString(Strings::LOGIN_SCENE_NICK_HEADER, {"Ann", "3"}), "Ann won 3 times, %2$s");
    EXPECT_EQ(LocalizationManager::GetString("ln_qod_text_x"), "A#B");
    EXPECT_EQ(LocalizationManager::GetAllWithPrefix("LN_QOD_TEXT_X").size(), 1);
    EXPECT_FALSE(Texts()->IsFileExpired(5));
    EXPECT_TRUE(Texts()->IsFileExpired(6));

    Store("US.json", R"({"translations":{"login_scene_nick)");
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), -1);
    Texts()->InitLanguage("US");
    Texts()->LoadStringsFromJson();
    EXPECT_EQ(LocalizationManager::GetString(Strings::LOGIN_SCENE_NICK_HEADER), builtIn);

    Texts()->InitLanguage("TR");
    Texts()->InitLanguage("US");
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), -1) << "goes with its language";
}

TEST_F(Localization, OnlyAWholeDownloadReplacesTheStoredFile)
{
    QHttpServer server;
    QByteArray answer = R"({"translations":{"A":"new"},"v":8})";
    server.route("/texts/US.json", [&](const QHttpServerRequest& request) {
        return request.query().queryItemValue("v") == "8" ? QHttpServerResponse(answer) : QHttpServerResponse(QHttpServerResponse::StatusCode::NotFound);
    });
    const quint16 port = server.listen(QHostAddress::LocalHost);
    Texts()->SetTranslationsUrl(QString("http://127.0.0.1:%1/texts").arg(port));
    const auto download = [](int version) {
        std::optional<bool> result;
        Texts()->DownloadLocalizationFile(version, [&](bool isSaved) { result = isSaved; });
        return QTest::qWaitFor([&] { return result.has_value(); }, 5000) && *result;
    };

    EXPECT_TRUE(download(8));
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), 8);
    EXPECT_FALSE(download(9)) << "an error status";
    answer = "<html>Sign in to the hotel's network</html>";
    EXPECT_FALSE(download(8));
    EXPECT_EQ(Texts()->CheckLocalizationFileVersion(), 8);
    Texts()->LoadStringsFromJson();
    EXPECT_EQ(LocalizationManager::GetString("a"), "new");
}
