#include "core/PreferenceHelper.h"
#include "engine/Device.h"
#include <QDir>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {
struct Preferences : testing::Test
{
    QTemporaryDir folder;
    QString File(const char* name) const { return folder.filePath("preferences/") + name; }
    QByteArray Stored(const char* name) const
    {
        QFile file(File(name));
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    }
    void SetUp() override { Device::SetDataFolder(folder.path()); }
    void TearDown() override { Device::SetDataFolder({}); }
};
using enum PreferenceKey;
}

TEST_F(Preferences, KeepsWhatWasStored)
{
    EXPECT_EQ(PreferenceHelper::GetInt(RATE_US_SHOW_COUNT, 7), 7);
    EXPECT_EQ(PreferenceHelper::GetFloat(RATE_US_SHOW_COUNT), -1);
    PreferenceHelper::SetFloat(RATE_US_SHOW_COUNT, 0.1f);
    EXPECT_EQ(PreferenceHelper::GetFloat(RATE_US_SHOW_COUNT), 0.1f);

    EXPECT_TRUE(PreferenceHelper::GetBool(IS_CHAT_ON, true));
    PreferenceHelper::SetInt(IS_CHAT_ON, -1);
    EXPECT_FALSE(PreferenceHelper::GetBool(IS_CHAT_ON, true)) << "only 1 is true";

    PreferenceHelper::SetString(SELECTED_LANGUAGE, "");
    EXPECT_TRUE(PreferenceHelper::GetString(SELECTED_LANGUAGE).isNull());
    EXPECT_EQ(PreferenceHelper::GetString(SELECTED_LANGUAGE, "TR"), "TR");
}

TEST_F(Preferences, CredentialsAreUnreadableOnDiskAndElsewhere)
{
    PreferenceHelper::SetAuthToken("sesame-Şifre");
    PreferenceHelper::SetUId("42");
    EXPECT_EQ(PreferenceHelper::GetAuthToken(), "sesame-Şifre");
    EXPECT_EQ(Stored("UID"), "42");
    const QByteArray sealed = Stored("AUTH_TOKEN");
    EXPECT_FALSE(sealed.isEmpty() || sealed.contains("sesame") || QByteArray::fromBase64(sealed).contains("sesame"));
    EXPECT_EQ(QFile::permissions(folder.filePath("device.key")) & (QFile::ReadGroup | QFile::ReadOther), 0);

    QFile damaged(File("AUTH_TOKEN"));
    ASSERT_TRUE(damaged.open(QIODevice::WriteOnly));
    damaged.write(sealed.first(40));
    damaged.close();
    EXPECT_TRUE(PreferenceHelper::GetAuthToken().isNull());

    QTemporaryDir other;        // another device, onto which the file was copied
    Device::SetDataFolder(other.path());
    PreferenceHelper::SetAuthToken("x");
    ASSERT_TRUE(QFile::remove(other.filePath("preferences/AUTH_TOKEN")));
    QFile copy(other.filePath("preferences/AUTH_TOKEN"));
    ASSERT_TRUE(copy.open(QIODevice::WriteOnly));
    copy.write(sealed);
    copy.close();
    EXPECT_TRUE(PreferenceHelper::GetAuthToken().isNull());
}

TEST_F(Preferences, AFullDiskLosesNothing)
{
    const QByteArray blocked = folder.filePath("preferences").toLocal8Bit();
    ASSERT_TRUE(QFile(blocked).open(QIODevice::WriteOnly));     // nothing can be written below it
    PreferenceHelper::SetInt(NOT_USED_BOOSTER_COUNT, 3);
    EXPECT_EQ(PreferenceHelper::GetInt(NOT_USED_BOOSTER_COUNT, 0), 3);

    ASSERT_TRUE(QFile::remove(blocked));
    PreferenceHelper::SetUId("42");
    EXPECT_EQ(Stored("NOT_USED_BOOSTER_COUNT"), "3") << "written with the next value";
}

TEST_F(Preferences, DeleteAllAlsoForgetsTheCredentials)
{
    PreferenceHelper::SetAuthToken("token");
    PreferenceHelper::SetBool(IS_CHAT_ON, false);
    PreferenceHelper::DeleteAll();
    EXPECT_TRUE(PreferenceHelper::GetAuthToken().isNull());
    EXPECT_TRUE(PreferenceHelper::GetBool(IS_CHAT_ON, true));
    EXPECT_TRUE(QDir(folder.filePath("preferences")).isEmpty());
}
