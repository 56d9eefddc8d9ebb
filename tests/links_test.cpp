/*
 * Tests how a link that opens the game turns into a lobby key or a friend's key. One test feeds
 * links straight to the manager; the other sends the game's own shared links through the script of
 * the web page first, and so checks that both ends agree.
 */
#include "engagement/ProcessDeepLinkManager.h"
#include "fixture/HeldRecords.h"
#include "protocol/ProjectSettings.h"
#include <QFile>
#include <QJSEngine>
#include <gtest/gtest.h>

// Links that open the game.
struct Links : testing::Test
{
    ProcessDeepLinkManager* links = ProcessDeepLinkManager::Instance();
    // The manager is a singleton that keeps its keys. Without this the next test would start with
    // those of the last one.
    void TearDown() override { ProcessDeepLinkManager::Destroy(false); }
};

TEST_F(Links, SayWhereTheyLead)
{
    const struct { const char* link; const char* lobby; const char* friendId; } cases[] = {
        {"brainwisp://open?lobby= k1 ", "k1", ""}, {"x?friend=AB12", "k1", "#AB12"}, {"x?friend=CD34&from=mail", "k1", "#CD34&from"},
        {"x?lobby=k2?friend=EF56", "k2", "#CD34&from"}, {"x?type=lobby&param=k3", "k2", "#CD34&from"}, {"x?lobby", "k2", "#CD34&from"}, {"lobby=k4", "k2", "#CD34&from"}};
    // The links go to the same manager one after another, so a row also expects what earlier ones
    // left: k2 comes while the friend's key stays, and the last three links change neither key.
    for (const auto& c : cases) {
        links->OnDeepLinkActivated(c.link);
        EXPECT_EQ(links->GetLobbyKey(), c.lobby) << c.link;
        EXPECT_EQ(links->GetShareKey(), c.friendId) << c.link;
    }
    links->ClearShareKey();
    EXPECT_EQ(links->GetShareKey(), "");
}

// Runs the script of the page behind a shared link.
static QString Follow(const QString& sharedLink)
{
    QFile page(SERVER_DATA "/pages/link.html");
    EXPECT_TRUE(page.open(QFile::ReadOnly));
    // Takes the text from the first <script> up to the </script> that follows it.
    const QString script = QString::fromUtf8(page.readAll()).section("<script>", 1).section("</script>", 0, 0);
    QJSEngine browser;
    // QJSEngine has no browser objects, so plain ones stand in for the elements and the location
    // that the script uses. What it writes to href can then be read back.
    browser.evaluate("var views = {open: {}, command: {}}, document = {getElementById: name => views[name]}");
    browser.globalObject().setProperty("location", browser.newObject());
    browser.globalObject().property("location").setProperty("search", sharedLink.mid(sharedLink.indexOf('?')));
    const QJSValue result = browser.evaluate(script);
    EXPECT_FALSE(result.isError()) << result.toString().toStdString();
    return browser.evaluate("views.open.href").toString();
}

TEST_F(Links, ASharedLinkComesToWhatItNames)
{
    HeldRecords records;
    links->OnDeepLinkActivated(Follow(ProjectSettings::GetLobbyDeepLinkUrl("0f3a-77")));
    links->OnDeepLinkActivated(Follow(ProjectSettings::GetFriendDeepLinkUrl("#AB12").toHtmlEscaped()));
    EXPECT_EQ(links->GetLobbyKey(), "0f3a-77");
    EXPECT_EQ(links->GetShareKey(), "#AB12");
}
