/*
 * Checks helpers in isolation: stored preferences, text and number formats, clock arithmetic, the
 * log, sounds and the pool of rows. Much of the code under test keeps process-wide state, such as
 * the data folder, the clock source, the server delta and the language. The Preferences and Times
 * fixtures therefore set that state before a test and put the folder and the clock back
 * afterwards. The language isn't put back, so a test that depends on it has to choose its own
 * first. Sounds and Pool build on GameTest, whose Run lets time pass, while the voice test mixes
 * into a plain buffer.
 */
#include "core/Constants.h"
#include "core/DateUtils.h"
#include "core/Extension.h"
#include "core/L.h"
#include "core/LocalizationManager.h"
#include "core/MathUtils.h"
#include "core/PoolManager.h"
#include "core/PreferenceHelper.h"
#include "core/SoundManager.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/Speaker.h"
#include "engine/Stage.h"
#include "fixture/FullDisk.h"
#include "fixture/GameTest.h"
#include "protocol/QodMessages.h"
#include "ui/question/TimerLayout.h"
#include <QDir>
#include <QLoggingCategory>
#include <QTemporaryDir>
#include <QTimeZone>
#include <gtest/gtest.h>

namespace {
// Gives each test a temporary folder of its own, so no key has a value at the start. Files are
// also looked at directly, because PreferenceHelper may answer from memory what never reached the
// disk.
struct Preferences : testing::Test
{
    QTemporaryDir folder;
    QString File(const char* name) const { return folder.filePath("preferences/") + name; }
    // Reads the raw bytes past PreferenceHelper. A missing file and an empty one both give an
    // empty array, so an expected text proves that the file exists.
    QByteArray Stored(const char* name) const
    {
        QFile file(File(name));
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    }
    void SetUp() override { Device::SetDataFolder(folder.path()); }
    // Runs before the folder member is destroyed, so Device doesn't keep the path of a deleted
    // folder.
    void TearDown() override { Device::SetDataFolder({}); }
};
using enum PreferenceKey;

struct StoredRecord
{
    int amount = 0;
    QString name;
    static const RecordFields& Fields();
};
FIELDS(StoredRecord, amount, name)
}

TEST_F(Preferences, KeepsWhatWasStored)
{
    // A key without a value gives the caller's default, here 7, or -1 where GetFloat is called
    // without one.
    EXPECT_EQ(PreferenceHelper::GetInt(RATE_US_SHOW_COUNT, 7), 7);
    EXPECT_EQ(PreferenceHelper::GetFloat(RATE_US_SHOW_COUNT), -1);
    PreferenceHelper::SetFloat(RATE_US_SHOW_COUNT, 0.1f);
    // The comparison is exact, so the stored form needs enough digits to bring back the same
    // float.
    EXPECT_EQ(PreferenceHelper::GetFloat(RATE_US_SHOW_COUNT), 0.1f);

    EXPECT_TRUE(PreferenceHelper::GetBool(IS_CHAT_ON, true));
    // Something is stored now, so the default of true no longer applies.
    PreferenceHelper::SetInt(IS_CHAT_ON, -1);
    EXPECT_FALSE(PreferenceHelper::GetBool(IS_CHAT_ON, true)) << "only 1 is true";

    // An empty text counts as no value: it reads back as null, and the default takes its place.
    PreferenceHelper::SetString(SELECTED_LANGUAGE, "");
    EXPECT_TRUE(PreferenceHelper::GetString(SELECTED_LANGUAGE).isNull());
    EXPECT_EQ(PreferenceHelper::GetString(SELECTED_LANGUAGE, "TR"), "TR");
}

TEST_F(Preferences, CredentialsAreUnreadableOnDiskAndElsewhere)
{
    // The letters outside ASCII show that the text survives the conversion to bytes and back.
    PreferenceHelper::SetAuthToken("sesame-Şifre");
    PreferenceHelper::SetUId("42");
    EXPECT_EQ(PreferenceHelper::GetAuthToken(), "sesame-Şifre");
    EXPECT_EQ(Stored("UID"), "42");
    const QByteArray sealed = Stored("AUTH_TOKEN");
    // The last condition rules out a token that is merely Base64 encoded. The user id above, in
    // contrast, is stored as plain text.
    EXPECT_FALSE(sealed.isEmpty() || sealed.contains("sesame") || QByteArray::fromBase64(sealed).contains("sesame"));
    // The key lies beside the preferences folder, not in it, and neither the group nor others may
    // read it.
    EXPECT_EQ(QFile::permissions(folder.filePath("device.key")) & (QFile::ReadGroup | QFile::ReadOther), 0);

    QFile damaged(File("AUTH_TOKEN"));
    ASSERT_TRUE(damaged.open(QIODevice::WriteOnly));
    // Cuts the sealed text off after 40 bytes. The null expected below also shows that the token
    // is read from the file again and not from a copy in memory.
    damaged.write(sealed.first(40));
    damaged.close();
    EXPECT_TRUE(PreferenceHelper::GetAuthToken().isNull());

    QTemporaryDir other;        // another device, onto which the file was copied
    Device::SetDataFolder(other.path());
    // Makes the second folder's own key and its preferences folder. Without this step the copied
    // token could be unreadable just because there is no key at all, which would prove nothing
    // about a different key.
    PreferenceHelper::SetAuthToken("x");
    ASSERT_TRUE(QFile::remove(other.filePath("preferences/AUTH_TOKEN")));
    QFile copy(other.filePath("preferences/AUTH_TOKEN"));
    ASSERT_TRUE(copy.open(QIODevice::WriteOnly));
    copy.write(sealed);
    copy.close();
    EXPECT_TRUE(PreferenceHelper::GetAuthToken().isNull());
}

TEST_F(Preferences, ADamagedTextCountsAsNothingStored)
{
    // A record, a list and a map take different paths through the parser, so each shape is stored
    // once under its own key and read back.
    Extension::SaveData(StoredRecord{3, "Ayşe"}, PARAMS_DATA);
    Extension::SaveData(QList<int>{4, 2}, DOT_ACTIVE_AVATARS);
    Extension::SaveData(QMap<QString, int>{{"WELCOME", 1}}, FREE_TUTORIAL_STATE);
    EXPECT_EQ(PreferenceHelper::GetData<StoredRecord>(PARAMS_DATA)->name, "Ayşe");
    EXPECT_EQ(PreferenceHelper::GetData<QList<int>>(DOT_ACTIVE_AVATARS), (QList<int>{4, 2}));
    EXPECT_EQ((*PreferenceHelper::GetData<QMap<QString, int>>(FREE_TUTORIAL_STATE))["WELCOME"], 1);

    // In turn: no text, a list whose second entry isn't a number, an object cut off within a name,
    // and an object with a text where a number belongs. A half-read value doesn't count either:
    // [1,"a"] must not come back as a list holding 1.
    for (const char* damaged : {"", "[1,\"a\"]", R"({"amount":3,"na)", R"({"amount":"x"})"}) {
        for (PreferenceKey key : {PARAMS_DATA, DOT_ACTIVE_AVATARS, FREE_TUTORIAL_STATE})
            PreferenceHelper::SetData(key, damaged);
        EXPECT_FALSE(PreferenceHelper::GetData<StoredRecord>(PARAMS_DATA)) << damaged;
        EXPECT_FALSE(PreferenceHelper::GetData<QList<int>>(DOT_ACTIVE_AVATARS)) << damaged;
        // The extra parentheses keep the macro from taking the comma between the map's types for
        // the end of its argument.
        EXPECT_FALSE((PreferenceHelper::GetData<QMap<QString, int>>(FREE_TUTORIAL_STATE))) << damaged;
    }
}

TEST_F(Preferences, AFullDiskLosesNothing)
{
    // Puts a 3 on the disk first, so that a failed write has something it could destroy.
    PreferenceHelper::SetInt(NOT_USED_BOOSTER_COUNT, 3);
    {
        // The disk counts as full for as long as this object lives, which is until the end of the
        // block.
        const FullDisk full;
        PreferenceHelper::SetInt(NOT_USED_BOOSTER_COUNT, 4);
        PreferenceHelper::SetAuthToken("token");        // the token is encrypted with a key that doesn't exist yet
    }
    // A failed write must leave the old file whole, so the file can't be emptied before the new
    // content is safely down. Meanwhile the game goes on with the 4 from memory.
    EXPECT_EQ(Stored("NOT_USED_BOOSTER_COUNT"), "3");
    EXPECT_EQ(PreferenceHelper::GetInt(NOT_USED_BOOSTER_COUNT, 0), 4);
    EXPECT_EQ(PreferenceHelper::GetAuthToken(), "token");
    // Storing an unrelated key is what triggers the second attempt for the values that are still
    // waiting, the token and its key included.
    PreferenceHelper::SetUId("42");
    EXPECT_EQ(Stored("NOT_USED_BOOSTER_COUNT"), "4") << "the lost value is written with the next one";
    EXPECT_FALSE(Stored("AUTH_TOKEN").isEmpty());
}

TEST_F(Preferences, AFolderThatCannotBeMadeLosesNothing)
{
    const QByteArray blocked = folder.filePath("preferences").toLocal8Bit();
    ASSERT_TRUE(QFile(blocked).open(QIODevice::WriteOnly));     // a file in place of the folder, so that nothing can be written there
    PreferenceHelper::SetInt(NOT_USED_BOOSTER_COUNT, 3);
    EXPECT_EQ(PreferenceHelper::GetInt(NOT_USED_BOOSTER_COUNT, 0), 3);

    // With the obstacle gone, the next write has to make the folder as well as both files.
    ASSERT_TRUE(QFile::remove(blocked));
    PreferenceHelper::SetUId("42");
    EXPECT_EQ(Stored("NOT_USED_BOOSTER_COUNT"), "3") << "the lost value is written with the next one";
}

TEST_F(Preferences, DeleteAllAlsoForgetsTheCredentials)
{
    PreferenceHelper::SetAuthToken("token");
    // Stores the opposite of the default asked for below, so that true can come back only if the
    // value is gone.
    PreferenceHelper::SetBool(IS_CHAT_ON, false);
    PreferenceHelper::DeleteAll();
    EXPECT_TRUE(PreferenceHelper::GetAuthToken().isNull());
    EXPECT_TRUE(PreferenceHelper::GetBool(IS_CHAT_ON, true));
    EXPECT_TRUE(QDir(folder.filePath("preferences")).isEmpty());
}

TEST(Texts, CapitalsFollowTheLanguage)
{
    // Turkish pairs i with İ and ı with I, so "ILI" becomes "ılı" there, while English turns
    // "WORLD I" into "world i". Blanks at both ends are dropped. The die takes two UTF-16 units,
    // which must stay together, and as it is the first character of its word, the "d" after it
    // stays small.
    const struct { const char *language, *text, *upper, *lower, *capital; } cases[] = {
        {"TR", " istanbul ILI ", "İSTANBUL ILI", "istanbul ılı", "İstanbul Ilı"},
        {"US", "hello WORLD i", "HELLO WORLD I", "hello world i", "Hello World I"},
        {"US", "🎲dice", "🎲DICE", "🎲dice", "🎲dice"},
        {"TR", "", "", "", ""},
    };
    for (const auto& c : cases) {
        LocalizationManager::Instance()->InitTempLanguage(c.language);
        EXPECT_EQ(Extension::ToVXUpper(c.text), c.upper);
        EXPECT_EQ(Extension::ToVXLower(c.text), c.lower);
        EXPECT_EQ(Extension::ToVXCapital(c.text), c.capital);
        // Stays English in the Turkish rows too, where the i would otherwise become İ.
        EXPECT_EQ(Extension::ToENUpper(" tri "), "TRI");
    }
}

TEST(Texts, EscapedAndColoured)
{
    // A blank becomes %20 and not a plus, and ç is escaped as its two UTF-8 bytes, C3 and A7.
    EXPECT_EQ(Extension::EscapeURL("a b+ç&"), "a%20b%2B%C3%A7%26");
    // The alpha of 3 is left out, and a zero component still takes two digits.
    EXPECT_EQ(Extension::Colorize("5", QColor(255, 0, 171, 3)), "<color=#FF00AB>5</color>");
    // Alpha comes last here, 80 in hex being 128, whereas QColor's own eight-digit form has it
    // first. Six digits mean opaque, and an empty text gives white.
    EXPECT_EQ(Extension::ToColor("#0836e080"), QColor(8, 54, 224, 128));
    EXPECT_EQ(Extension::ToColor("#0836e0"), QColor(8, 54, 224));
    EXPECT_EQ(Extension::ToColor(""), QColor(255, 255, 255));
}

TEST(Numbers, ShortForms)
{
    // Currency is cut off and counts are rounded, so nobody is shown more coins than he has: 1999
    // gives 1.99K but 2K as a count. Currency keeps at most three digits, as in 12.3K and 999K. A
    // count picks its unit before rounding, which is why 999'999 becomes 1000K and not 1M.
    // Negative values aren't shortened.
    const struct { int value; const char *currency, *count; } cases[] = {
        {-5000, "-5000", "-5000"}, {999, "999", "999"}, {1000, "1K", "1K"}, {1050, "1.05K", "1.1K"}, {1999, "1.99K", "2K"},
        {2100, "2.1K", "2.1K"}, {12'345, "12.3K", "12.3K"}, {99'999, "99.9K", "100K"}, {999'999, "999K", "1000K"},
        {2'500'000, "2.5M", "2.5M"}, {2'147'483'647, "2.14B", "2.1B"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Extension::GetCurrencyFormattedValue(c.value), c.currency);
        EXPECT_EQ(Extension::FormatNumberToKMB(c.value), c.count);
    }
    // The limit lies below one half: 2.45 goes up and 2.44 goes down, as if the number were first
    // rounded to one decimal, 2.5, and then to 3.
    EXPECT_EQ(MathUtils::RoundToInt(2.45), 3);
    EXPECT_EQ(MathUtils::RoundToInt(2.44), 2);
}

TEST(Numbers, ChanceStaysWithinItsBounds)
{
    QSet<int> drawn, signs;
    for (int i = 0; i < 500; ++i) {
        // 12 percent of 20 is 2.4, which leaves the whole numbers from 18 to 22. Comparing the
        // sets checks that no draw falls outside and also that both ends can be reached, for which
        // 500 draws are plenty.
        drawn.insert(Extension::RandomizeWithPercentage(20, 12));
        signs.insert(MathUtils::GetRandomSign());
    }
    EXPECT_EQ(drawn, (QSet{18, 19, 20, 21, 22}));
    EXPECT_EQ(signs, (QSet{-1, 1}));

    QList<int> list{1, 2, 3, 4, 5, 6, 7, 8, 9};
    const QList<int> before = list;
    // A fair shuffle returns nine entries in their old order once in 362'880 times, so one change
    // in five tries is enough. Sorting afterwards shows that no entry was lost or doubled.
    int changes = 0;
    for (int i = 0; i < 5; ++i)
        changes += Extension::Shuffle(list) != before;
    EXPECT_GT(changes, 0);
    std::sort(list.begin(), list.end());
    EXPECT_EQ(list, before);
}

namespace {
// Stops the clock at a known moment, so that texts about time can be compared exactly.
struct Times : testing::Test
{
    double now = 0;
    void SetUp() override
    {
        Clock::SetSource([] { return QDateTime({2025, 7, 1}, {9, 0}, QTimeZone::utc()).toSecsSinceEpoch(); });       // noon in Istanbul
        now = Clock::GetEpochTimeSec();
        // The delta is local time minus server time. Local time is three hours ahead of UTC here,
        // so the server's clock is 100 seconds behind UTC, which reveals code that mixes up the
        // two.
        Clock::SetServerDelta(3 * 3600 + 100);
        LocalizationManager::Instance()->InitTempLanguage("US");
    }
    void TearDown() override
    {
        Clock::SetSource({});
        Clock::SetServerDelta(0);
    }
    // Builds the expected text from the same catalogue, so a test checks the chosen key and number
    // and doesn't depend on the wording.
    static QString Text(Strings key, int count) { return LocalizationManager::GetString(key, {QString::number(count)}); }
};
constexpr Strings MINUTE = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_MINUTE_AGO, MINUTES = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_MINUTES_AGO,
                  HOUR = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_HOUR_AGO, HOURS = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_HOURS_AGO,
                  DAY = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_DAY_AGO, DAYS = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_DAYS_AGO,
                  JUST_NOW = Strings::MY_PROFILE_PANEL_MATCH_HISTORY_TIME_JUST_NOW;
}

TEST_F(Times, AgesOfServerTimes)
{
    // The ages lie on both sides of each limit. Units are cut off, not rounded: 7199 seconds are
    // 1.99 hours and count as one, with the key for the singular. A negative age, from a server
    // time slightly ahead, still reads as just now.
    const struct { int age; Strings key; int count; } cases[] = {
        {-30, JUST_NOW, 0}, {59, JUST_NOW, 0}, {60, MINUTE, 1}, {119, MINUTE, 1}, {120, MINUTES, 2}, {7199, HOUR, 1},
        {86'399, HOURS, 23}, {86'400, DAY, 1}, {172'800, DAYS, 2},
    };
    for (const auto& c : cases)
        EXPECT_EQ(DateUtils::GetPastTimeString(qint64(Clock::GetServerTime()) - c.age), Text(c.key, c.count).toLower()) << c.age;
    // The difference is the time zone alone, without the server's 100 seconds.
    EXPECT_EQ(DateUtils::GetNowSec() - DateUtils::GetUtcNowSec(), 3 * 3600);
}

TEST_F(Times, RemainingTimes)
{
    // 90'061 is 86'400 + 3600 + 60 + 1, and the last second is dropped. 86'399.7 is rounded to a
    // full day first, and parts that are zero are left out. Without days the text keeps its
    // leading blank. Less than a minute gives no text, while a time that is over gives a dash.
    const struct { double left; QString text; } cases[] = {
        {90'061, "1 d 1 h 1 m"}, {3660, " 1 h 1 m"}, {86'399.7, "1 d"}, {30, ""}, {0, "-"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(Constants::SetRemainingTimeText(now + c.left), c.text) << c.left;

    // Hours are cut off but never fall below one while time is left: 20 and 119 minutes both give
    // 1. Days aren't split off, so 1800 minutes give 30.
    const struct { int minutes, hours; } matches[] = {{20, 1}, {119, 1}, {30 * 60, 30}};
    for (const auto& match : matches)
        EXPECT_EQ(Constants::SetVersusRemainingTimeText(Clock::GetServerTime() + match.minutes * 60), " " + Text(Strings::VERSUS_LIST_ITEM_REMAINING_TIME, match.hours));
    EXPECT_EQ(Constants::SetVersusRemainingTimeText(Clock::GetServerTime()), "-");

    // Rounded to the nearest second, with negative times held at zero. Hours are dropped: 3725
    // seconds are 1 h 2 min 5 s and show as 02:05.
    const struct { double left; const char* text; } countdowns[] = {{-0.5, "00:00"}, {59.4, "00:59"}, {59.5, "01:00"}, {3599, "59:59"}, {3725, "02:05"}};
    for (const auto& c : countdowns)
        EXPECT_EQ(Constants::SetRemainingTimeTextMinutesSeconds(c.left), c.text);

    // At noon this is one minute short of twelve hours, so the count ends just before midnight.
    EXPECT_EQ(Constants::GetRemainingHoursMinutesTillMidnight(), " 11 h 59 m");
}

TEST_F(Times, ASummerTimeThatBeginsMeanwhileEndsNothing)
{
    double utc = QDateTime({2016, 3, 27}, {0, 59, 50}, QTimeZone::utc()).toSecsSinceEpoch();     // ten seconds before the clocks in Istanbul go from 3 to 4
    // Holds the variable by reference, so raising utc below moves the clock. TearDown takes the
    // source away again before the next test.
    Clock::SetSource([&utc] { return utc; });
    const double before = Clock::GetEpochTimeSec(), server = 1'700'000'000;
    // The server's time has nothing to do with the date above; this delta alone ties the two
    // clocks together.
    Clock::SetServerDelta(before - server);
    GetQodDataResponse open;
    open.data.remaning_qod = true;
    open.data.remaning_ttl = 60;
    // Has to come before the clock moves, as the 60 seconds are counted from here.
    open.Check();
    utc += 20;
    // Twenty seconds passed, but local time jumped by an hour more. Code that subtracts local
    // times would find the 30 seconds below long over, when 10 are left.
    ASSERT_EQ(Clock::GetEpochTimeSec() - before, 3600 + 20);
    EXPECT_EQ(TimerLayout::GetRemainingTime(int(server), 30), 10);
    EXPECT_EQ(Clock::FromServer(server + 30) - Clock::GetEpochTimeSec(), 10);
    // Five seconds are held back as a margin, on top of the 20 that passed, which leaves 35.
    EXPECT_EQ(open.data.GetSecondsOpen(), 60 - 20 - 5);
}

TEST(Log, IsSilentUntilADeveloperListens)
{
    // Static because the handler is a plain function pointer, so its lambda can't capture
    // anything.
    static QStringList sLines;
    const QtMessageHandler before = qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& line) { sLines.append(line); });
    L::E("Tag", "quiet", LogEnvType::DEV);
    QLoggingCategory::setFilterRules("game.debug=true");
    L::E("Tag", "message", LogEnvType::DEV);
    L::E("Tag", {}, LogEnvType::ALL, false);
    L::E("message", LogEnvType::PROD);
    // Rules and handler are put back before the first ASSERT, which would leave the test on
    // failure and keep the handler installed for the tests that follow.
    QLoggingCategory::setFilterRules({});
    qInstallMessageHandler(before);
    ASSERT_EQ(sLines.size(), 3);
    EXPECT_EQ(sLines.first(2), (QStringList{"Tag : message", "Tag : "}));
    EXPECT_TRUE(sLines.last().endsWith(" : message")) << "this line begins with the date";
}

class Sounds : public GameTest {};

TEST_F(Sounds, EveryClipIsThereAndPlaysForItsLength)
{
    // The order matters: the checks below rely on the three loops being first, GAME_STARTING being
    // number 11 and WHEEL_SPIN number 19.
    const Audio* const all[] = {
        &Audio::MAIN_LOOP, &Audio::GAME_LOOP, &Audio::OPPONENT_SEARCH_LOOP, &Audio::BUTTON_CLICK, &Audio::PANEL_OPEN, &Audio::POPUP_OPEN,
        &Audio::SWISH_LOW, &Audio::SWISH_HIGH, &Audio::TIMER, &Audio::WRONG_ANSWER, &Audio::CORRECT_ANSWER, &Audio::GAME_STARTING, &Audio::LOSE,
        &Audio::WIN, &Audio::SEND_EMOJI, &Audio::SEND_STICKER, &Audio::CLAIM_GEM, &Audio::CLAIM_TROPHY, &Audio::CLAIM_COIN, &Audio::WHEEL_SPIN,
        &Audio::WHEEL_LIGHTS, &Audio::BOOSTER_COMMON_NEGATIVE, &Audio::BOOSTER_COMMON_POSITIVE, &Audio::BOOSTER_ICE, &Audio::BOOSTER_JOKER,
        &Audio::BOOSTER_MUD, &Audio::BOOSTER_REMOVE_ANSWER, &Audio::BOOSTER_SHAKE, &Audio::BOOSTER_2X, &Audio::BOOSTER_BOMB,
        &Audio::BOOSTER_MIRROR, &Audio::BOMB_EXPLOSION, &Audio::ICE_BREAK, &Audio::ICE_HIT, &Audio::MUD_CLEAN};
    std::vector<SoundSource> sources(std::size(all));
    for (size_t i = 0; i < sources.size(); ++i) {
        const bool isLoop = all[i]->audioType == AudioType::LOOP;
        sources[i].Play(all[i]->audioClip, 1, all[i]->pitch, isLoop);
        EXPECT_TRUE(sources[i].IsPlaying()) << all[i]->audioClip;
    }
    Run(0.5);
    EXPECT_FALSE(sources[11].IsPlaying()) << "this clip lasts 0.45 s";
    // 0.45 s at 0.7 of the speed take about 0.64 s, so this one is still heard after half a
    // second.
    EXPECT_TRUE(sources[19].IsPlaying()) << "the same clip lasts longer at 0.7 of its speed";
    // Long enough for the longest clip that doesn't loop; after that the three loops remain.
    Run(40);
    for (size_t i = 0; i < sources.size(); ++i)
        EXPECT_EQ(sources[i].IsPlaying(), i < 3) << all[i]->audioClip;
}

TEST(Voices, LoopWithoutASeamAndStopWithoutAClick)
{
    // 100 samples at 500 a second last 0.2 s, which are 200 places in the output at 1000 a second.
    const int length = 100, outputRate = 1000;
    const auto make = [](bool isLooping) {
        QByteArray samples;
        for (int i = 0; i < length; ++i) {
            // One full turn of a sine, so the end runs smoothly into the start. 16384 is half the
            // 16-bit range, hence the peak of 0.5 below.
            const qint16 sample = qint16(16384 * std::sin(2 * M_PI * i / length));
            samples.append(reinterpret_cast<const char*>(&sample), 2);
        }
        auto voice = std::make_unique<Voice>();
        voice->samples = samples;
        voice->rate = 500;
        voice->isLooping = isLooping;
        return voice;
    };
    std::vector<float> heard(1000, 0);
    const auto loop = make(true);
    ASSERT_TRUE(loop->Mix(heard.data(), 1000, outputRate));
    // Five rounds of the loop. Places between two samples must be interpolated: repeating the
    // nearest sample would be off by up to 0.016, a straight line by about 0.0003. Place 199 lies
    // between the last sample and the first, so the seam is covered too.
    for (int i = 0; i < 1000; ++i)
        ASSERT_NEAR(heard[i], 0.5 * std::sin(2 * M_PI * i / (2 * length)), 0.001) << "the loop plays at half its speed; place " << i;

    loop->isStopping = true;
    heard.assign(50, 0);
    EXPECT_FALSE(loop->Mix(heard.data(), 50, outputRate));
    // A voice still playing would give about 0.29 here, so the fade is over within 20 places.
    // False tells the caller that the voice is finished.
    EXPECT_EQ(heard[20], 0);

    heard.assign(300, 0);
    EXPECT_FALSE(make(false)->Mix(heard.data(), 300, outputRate)) << "without a loop the voice ends after 200 samples";
    // A loop would be at its peak of 0.5 here.
    EXPECT_EQ(heard[250], 0);
}

class Pool : public GameTest {};

TEST_F(Pool, RowsComeBackInTheirOrder)
{
    OpenEmptyPage();
    const View list(new QQuickItem(Stage::SceneLayer()));
    PoolManager* pool = PoolManager::Instance();
    QList<View> rows;
    for (int i = 0; i < 3; ++i) {
        rows.append(View(new QQuickItem(list.Item())));
        // A changed scale shows below that pulling a row resets it.
        rows[i].SetScale(2);
        pool->PushToPool(rows[i], PoolObjectType::CHAT_SESSION_ITEM);
        EXPECT_FALSE(rows[i].IsActive());
    }
    pool->PushToPool({}, PoolObjectType::CHAT_SESSION_ITEM);

    // First in, first out: a list that returns its rows and pulls them again gets them in the same
    // order.
    const View first = pool->PullFromPool(PoolObjectType::CHAT_SESSION_ITEM, list);
    EXPECT_EQ(first, rows[0]);
    EXPECT_TRUE(first.IsActive());
    EXPECT_EQ(first.Parent(), list);
    EXPECT_EQ(first.LocalScale(), QPointF(1, 1));
    EXPECT_EQ(first.Item()->objectName(), "CHAT_SESSION_ITEM");
    EXPECT_EQ(pool->PullFromPool(PoolObjectType::CHAT_SESSION_ITEM, list), rows[1]);
    // Contacts share the prefab of the chat sessions, so a path can't be derived from the name of
    // its type.
    EXPECT_EQ(PoolObjectDataType::CHAT_CONTACT_ITEM.GetObjectPath(), "Prefabs/Items/ChatSessionItem");
}

TEST_F(Pool, ARowWithTheTextsOfAnotherLanguageIsNotUsedAgain)
{
    OpenEmptyPage();
    // Switches the language before it pulls, so what comes out must carry the texts of that
    // country.
    const auto pull = [](const char* country) {
        SetLanguage(country);
        return PoolManager::Instance()->PullFromPool(PoolObjectType::GAME_STARTING_ITEM, View(Stage::SceneLayer()));
    };
    const View row = pull("TR");
    const QString text = Label(row.Find("txtGameStarted")).Text();
    PoolManager::Instance()->PushToPool(row, PoolObjectType::GAME_STARTING_ITEM);
    EXPECT_NE(Label(pull("US").Find("txtGameStarted")).Text(), text);
}
