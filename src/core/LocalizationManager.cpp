#include "core/LocalizationManager.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/SaveFile.h"
#include "engine/WebFiles.h"
#include "protocol/BoosterType.h"
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QNetworkReply>

namespace {
const QLocale ENGLISH(QLocale::English, QLocale::UnitedStates);
const QLocale TURKISH(QLocale::Turkish, QLocale::Turkey);
constexpr qint64 LONGEST_FILE = 4 * 1024 * 1024;

// The name of a `Strings` value, which is also its key in the tables of assets/Strings.
QString NameOf(int key)
{
    static const QHash<int, QString> names {
#define X(name, number) {number, #name},
        STRINGS(X)
#undef X
    };
    return names.value(key);
}

// The name and the description of each booster, by its BoosterType id.
const QHash<int, std::pair<Strings, Strings>> BOOSTER_TEXTS {
    {1, {Strings::BOOSTER_ICE, Strings::BOOSTER_INFO_ICE}},
    {2, {Strings::BOOSTER_MUG, Strings::BOOSTER_INFO_MUG}},
    {3, {Strings::BOOSTER_DOUBLE_POINT, Strings::BOOSTER_INFO_DOUBLE_POINT}},
    {4, {Strings::BOOSTER_BOMB, Strings::BOOSTER_INFO_BOMB}},
    {5, {Strings::BOOSTER_MIRROR, Strings::BOOSTER_INFO_MIRROR}},
    {6, {Strings::BOOSTER_SHAKE, Strings::BOOSTER_INFO_SHAKE}},
    {7, {Strings::BOOSTER_REMOVE_OPTION, Strings::BOOSTER_INFO_REMOVE_OPTION}},
    {8, {Strings::BOOSTER_WIN_WIN, Strings::BOOSTER_INFO_WIN_WIN}},
    {9, {Strings::BOOSTER_REMOVE_OBSTACLES, Strings::BOOSTER_INFO_REMOVE_OBSTACLES}},
    {10, {Strings::BOOSTER_SEE_ANSWERS, Strings::BOOSTER_INFO_SEE_ANSWERS}},
    {11, {Strings::BOOSTER_FLOWER, Strings::BOOSTER_INFO_FLOWER}},
    {12, {Strings::BOOSTER_JOKER, Strings::BOOSTER_INFO_JOKER}},
};

QString Fill(QString text, const QStringList& parameters)
{
    for (int i = 0; i < parameters.size(); ++i)
        text.replace(QString("%%1$s").arg(i), parameters[i]);
    return text.trimmed();
}

QString StoredPath(const QString& name)
{
    return Device::GetDataFolder() + '/' + name + ".json";
}

// An empty object when the file is missing, damaged or too long.
QJsonObject ReadObject(const QString& path)
{
    QFile file(path);
    return file.size() <= LONGEST_FILE && file.open(QFile::ReadOnly) ? QJsonDocument::fromJson(file.readAll()).object() : QJsonObject();
}

int StoredVersion(const QString& name)
{
    const QJsonObject object = ReadObject(StoredPath(name));
    return object.isEmpty() ? -1 : object["v"].toInt();
}
}

LocalizationManager::LocalizationManager()
{
    if (const QString selected = PreferenceHelper::GetString(PreferenceKey::SELECTED_LANGUAGE); !selected.isEmpty())
        InitLanguage(selected);
    else
        InitTempLanguage(GetSystemLanguageCode());
}

QString LocalizationManager::GetKey(Strings key)
{
    return NameOf(int(key));
}

QString LocalizationManager::GetString(Strings key, const QStringList& parameters)
{
    return GetString(GetKey(key), parameters);
}

QString LocalizationManager::GetString(const QString& key, const QStringList& parameters)
{
    const LocalizationManager* manager = Instance();
    return manager ? Fill(manager->mStrings.value(ENGLISH.toUpper(key)), parameters) : QString("");
}

QHash<QString, QString> LocalizationManager::GetAllWithPrefix(const QString& prefix)
{
    QHash<QString, QString> found = Instance()->mStrings;
    found.removeIf([&](auto entry) { return !entry.key().startsWith(prefix); });
    return found;
}

QString LocalizationManager::GetCategoryLocalizedValue(int categoryId)
{
    for (const Category& category : ClientState::Current().GetCategoriesData().categories) {
        if (category.id == std::max(categoryId, 1))
            return category.title.isNull() ? QString("") : category.title;
    }
    return "";
}

int LocalizationManager::GetCategoryTypeByLocalizedValue(const QString& title)
{
    for (const Category& category : ClientState::Current().GetCategoriesData().categories) {
        if (category.title == title)
            return category.id;
    }
    return 0;
}

QString LocalizationManager::GetLeagueString(int leagueType)
{
    using enum Strings;
    constexpr Strings NAMES[] {NONE, LEAGUE_STUDENT, LEAGUE_TEACHER, LEAGUE_ASSOC_PROF, LEAGUE_PROFESSOR, LEAGUE_SCHOLAR, LEAGUE_GENIUS};
    return GetString(leagueType > 0 && leagueType < int(std::size(NAMES)) ? NAMES[leagueType] : NONE);
}

QString LocalizationManager::GetFriendlyBetTypeLocalizedValue(FriendlyBetType friendlyBet, bool isPlural)
{
    const QString name = Extension::GetDescription(friendlyBet);
    return GetString("GAME_SCENE_CREATE_LOBBY_PANEL_FRIENDLY_BET_TYPE_" + QString(isPlural ? "" : "FOR_") + name);
}

QString LocalizationManager::GetBoosterStringByType(const BoosterType& boosterType)
{
    return GetString(BOOSTER_TEXTS.value(boosterType.GetId()).first);
}

QString LocalizationManager::GetBoosterInfoByType(const BoosterType& boosterType)
{
    return GetString(BOOSTER_TEXTS.value(boosterType.GetId()).second);
}

QString LocalizationManager::GetPercentage(const QString& number)
{
    return GetLanguageCode() == TR_COUNTRY_CODE ? '%' + number : number + '%';
}

QString LocalizationManager::GetLocalizationTimeString(qint64 createdAt)
{
    const QTime time = QDateTime::fromSecsSinceEpoch(createdAt).toUTC().time();
    return ENGLISH.toString(time, GetLanguageCode() == TR_COUNTRY_CODE ? "HH:mm" : "h:mm AP");
}

QString LocalizationManager::GetLanguageCode() { return Instance()->mUserLanguageCode; }
QLocale LocalizationManager::GetCultureInfo() { return Instance()->mCultureInfo; }

QString LocalizationManager::GetSystemLanguageCode()
{
    return Device::GetLanguage() == QLocale::Turkish ? TR_COUNTRY_CODE : US_COUNTRY_CODE;
}

QString LocalizationManager::GetUserCultureInfo()
{
    return GetLanguageCode() == TR_COUNTRY_CODE ? TR_CULTURE_INFO : US_CULTURE_INFO;
}

void LocalizationManager::InitLanguage(const QString& country)
{
    const QString code = country == TR_COUNTRY_CODE ? TR_COUNTRY_CODE : US_COUNTRY_CODE;
    PreferenceHelper::SetString(PreferenceKey::SELECTED_LANGUAGE, code);
    InitTempLanguage(code);
}

void LocalizationManager::InitTempLanguage(const QString& country)
{
    SetCountry(country);
    LoadStrings(mStringsFileName);
}

void LocalizationManager::SetCountry(const QString& country)
{
    for (const QString& other : {US_COUNTRY_CODE, TR_COUNTRY_CODE}) {
        if (other == country)
            continue;
        QFile::remove(StoredPath(other));
        QFile::remove(StoredPath(other + "_CURSE_WORDS"));
    }
    const bool isTurkish = ENGLISH.toUpper(country) == TR_COUNTRY_CODE;
    mUserLanguageCode = isTurkish ? TR_COUNTRY_CODE : US_COUNTRY_CODE;
    mCultureInfo = isTurkish ? TURKISH : ENGLISH;
    mStringsFileName = isTurkish ? "strings_tr" : "strings_us";
    localizationJsonFileName = mUserLanguageCode;
    curseWordsJsonFileName = mUserLanguageCode + "_CURSE_WORDS";
}

// One "KEY = text" in each line; a line that begins with /* is a comment.
void LocalizationManager::LoadStrings(const QString& fileName)
{
    mStrings.clear();
    QFile file(":/Brainwisp/Strings/" + fileName + ".txt");
    if (!file.open(QFile::ReadOnly))
        return;
    const QStringList lines = QString::fromUtf8(file.readAll()).split('\n');
    for (const QString& line : lines) {
        QStringList fields = line.trimmed().split('=');
        if (fields.size() < 2 || fields[0].startsWith("/*"))
            continue;
        QString key = fields.takeFirst().trimmed();
        if (const QString name = NameOf(key.toInt()); !name.isEmpty())
            key = name;
        fields[0] = fields[0].trimmed();
        mStrings[key] = fields.join('=');
    }
}

void LocalizationManager::UnloadLanguageFile()
{
    mStrings.clear();
    mCurseWords.clear();
}

int LocalizationManager::CheckLocalizationFileVersion() const { return StoredVersion(localizationJsonFileName); }
int LocalizationManager::CheckCurseFileVersion() const { return StoredVersion(curseWordsJsonFileName); }
bool LocalizationManager::IsFileExpired(int latestVersion) const { return CheckLocalizationFileVersion() < latestVersion; }
bool LocalizationManager::IsCurseFileOutdated(int latestVersion) const { return CheckCurseFileVersion() < latestVersion; }

void LocalizationManager::DownloadLocalizationFile(int latestVersion, std::function<void(bool)> onComplete)
{
    Download(localizationJsonFileName, "translations", latestVersion, std::move(onComplete));
}

void LocalizationManager::DownloadCurseWordsFile(int latestVersion, std::function<void(bool)> onComplete)
{
    Download(curseWordsJsonFileName, "curse_words", latestVersion, std::move(onComplete));
}

// Only a complete file with the expected content replaces the stored one, in one move.
void LocalizationManager::Download(const QString& name, const QString& content, int version, std::function<void(bool)> onComplete)
{
    QNetworkRequest request(WebFiles::ToUrl(jsonDownloadUrl + name + ".json?v=" + QString::number(version)));
    request.setTransferTimeout(15000);
    QNetworkReply* reply = mNetwork.get(request);
    QObject::connect(reply, &QNetworkReply::readyRead, reply, [reply] {
        if (reply->bytesAvailable() > LONGEST_FILE)
            reply->abort();
    });
    QObject::connect(reply, &QNetworkReply::finished, &mNetwork, [=] {
        reply->deleteLater();
        const QByteArray body = reply->readAll();
        const bool isWhole = reply->error() == QNetworkReply::NoError && QJsonDocument::fromJson(body).object().contains(content);
        onComplete(isWhole && SaveFile(StoredPath(name), body));
    });
}

void LocalizationManager::LoadStringsFromJson()
{
    const QJsonObject translations = ReadObject(StoredPath(localizationJsonFileName))["translations"].toObject();
    for (auto entry = translations.begin(); entry != translations.end(); ++entry)
        mStrings[ENGLISH.toUpper(entry.key().trimmed())] = entry.value().toString();
}

void LocalizationManager::LoadCurseWordsFromJson()
{
    const QJsonValue words = ReadObject(":/Brainwisp/Strings/" + curseWordsJsonFileName + ".json")["curse_words"];
    if (words.isArray())
        mCurseWords = words.toVariant().toStringList();
}
