#pragma once
#include "core/BaseManager.h"
#include <QHash>
#include <QLocale>
#include <QNetworkAccessManager>
#include <QStringList>
#include <functional>

class BoosterType;
enum class FriendlyBetType;
enum class Strings;

// The texts of the game in the player's language: the table that the game carries, overridden by the file that the
// server offers. Anything that is not Turkish is English.
class LocalizationManager : public BaseManager<LocalizationManager>
{
public:
    inline static const QString TR_COUNTRY_CODE = "TR";
    inline static const QString US_COUNTRY_CODE = "US";
    inline static const QString TR_CULTURE_INFO = "tr_TR";
    inline static const QString US_CULTURE_INFO = "en_US";

    // The text of a key, with %0$s, %1$s … replaced by the parameters. Trimmed; empty when there is none.
    static QString GetString(Strings key, const QStringList& parameters = {});
    static QString GetString(const QString& key, const QStringList& parameters = {});
    static QString GetKey(Strings key);
    static QHash<QString, QString> GetAllWithPrefix(const QString& prefix);

    // Names of what the game knows by number; empty for anything else.
    static QString GetCategoryLocalizedValue(int categoryId);
    static int GetCategoryTypeByLocalizedValue(const QString& title);       // 0 when no category has it
    static QString GetLeagueString(int leagueType);
    static QString GetFriendlyBetTypeLocalizedValue(FriendlyBetType friendlyBet, bool isPlural);
    static QString GetBoosterStringByType(const BoosterType& boosterType);
    static QString GetBoosterInfoByType(const BoosterType& boosterType);
    static QString GetPercentage(const QString& number);                    // 25% or %25
    static QString GetLocalizationTimeString(qint64 createdAt);             // the time of day of a client time: 22:13 or 10:13 PM

    static QString GetLanguageCode();           // "TR" or "US"
    static QString GetSystemLanguageCode();     // the same, from the language of the device
    static QString GetUserCultureInfo();        // "tr_TR" or "en_US"
    static QLocale GetCultureInfo();            // for capitals, numbers and dates

    // ---- The language. InitLanguage also stores the choice on the device.
    void InitLanguage(const QString& country);
    void InitTempLanguage(const QString& country);
    void SetCountry(const QString& country);
    void LoadStrings(const QString& fileName);
    void UnloadLanguageFile();

    // ---- The file that the server offers, kept in the data folder.
    void SetTranslationsUrl(const QString& url) { jsonDownloadUrl = url + '/'; }
    int CheckLocalizationFileVersion() const;   // the version on the device; −1: no file, or a damaged one
    bool IsFileExpired(int latestVersion) const;
    void DownloadLocalizationFile(int latestVersion, std::function<void(bool)> onComplete);
    void LoadStringsFromJson();

    // ---- Curse words: a built-in list for each language, and its downloaded form.
    void LoadCurseWordsFromJson();
    int CheckCurseFileVersion() const;          // the version on the device, or −1
    bool IsCurseFileOutdated(int latestVersion) const;
    void DownloadCurseWordsFile(int latestVersion, std::function<void(bool)> onComplete);

private:
    friend class BaseManager<LocalizationManager>;
    LocalizationManager();
    void Download(const QString& name, const QString& content, int version, std::function<void(bool)> onComplete);

    QHash<QString, QString> mStrings;
    QStringList mCurseWords;
    QString mStringsFileName;
    QLocale mCultureInfo;
    QString localizationJsonFileName;
    QString jsonDownloadUrl;
    QString curseWordsJsonFileName;
    QString mUserLanguageCode;
    QNetworkAccessManager mNetwork;
};
