/*
 * Feeds hand-made get_qod messages into a signed-in game and checks what the events page and the
 * reminder popup show for them. SetUp silences the server, so that its own answers don't replace
 * what a test has said. OpenPage must run before Shown, because it fetches the page that Shown
 * reads. A message can come before the page is opened or while it is shown.
 */
#include "engagement/EventReminderPopup.h"
#include "engagement/ReminderManager.h"
#include "fixture/SignedInGame.h"
#include "mainscene/PageViewLayout.h"

// The page of the events, and the popup that leads there.
class Events : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        server->levers.silent = true;
    }
    void OpenPage()
    {
        StartScene(Scenes::MAIN);
        PageViewLayout::Instance()->SetMenuType(MainPageMenuType::EVENTS);
        Run(1);
        page = PageViewLayout::Instance()->GetPage(MainPageMenuType::EVENTS);
    }
    void Say(const char* state) { Receive("get_qod", state); }
    void SayPlayed(int count, double next)
    {
        // The time is written with format f and no decimals, as the default would turn 1700000000
        // into 1.7e+09 and lose the seconds.
        Receive("get_qod", QString(R"({"is_available": true, "question_count": 3, "played_count": %1, "next_qod": %2})").arg(count).arg(next, 0, 'f', 0).toUtf8());
    }
    // The time if the page shows one, and "play" if it shows the button.
    QStringList Shown() const
    {
        QStringList shown;
        if (page.Find("lblTimer").IsActive())
            shown << Label(page.Find("txtTimer")).Text();
        if (page.Find("btnPlay").IsActive())
            shown << "play";
        return shown;
    }

    View page;
};

TEST_F(Events, Look)
{
    const double next = app->GetServerTime() + 21 * 3600 + 240;
    SayPlayed(1, next);
    PictureInBothLanguages("events", [this] { OpenPage(); });
    SayPlayed(3, next);
    PictureInBothLanguages("events_over", [this] { OpenPage(); });
    Say(R"({"is_available": true, "question_count": 3, "remaning_qod": true, "remaning_ttl": 38})");
    OpenPage();
    Picture("events_open");
    Say(R"({"is_available": false})");
    PictureInBothLanguages("events_none", [this] { OpenPage(); });
    SayPlayed(0, next);
    PictureInBothLanguages("event_reminder", [] { Open<EventReminderPopup>(); });
}

TEST_F(Events, ThePosterSaysWhenThereIsAQuestion)
{
    OpenPage();
    const double now = app->GetServerTime();
    // With 0 of 3 played the next time is not shown, though it is known. With 2 played, 7260
    // seconds give 2 hours and 1 minute beside the button; with all 3 played the button goes, and
    // a time that has passed leaves a dash.
    const struct { int played; double next; QStringList shown; } cases[] = {
        {0, now + 7200, {"play"}}, {2, now + 7260, {"2 sa 1 dk", "play"}}, {3, now + 7260, {"2 sa 1 dk"}}, {3, now - 1, {"-"}}};
    for (const auto& c : cases) {
        SayPlayed(c.played, c.next);
        EXPECT_EQ(Shown(), c.shown) << c.played;
    }

    // The countdown ends five seconds before the ttl: 65 counts as 60, and the 59.5 seconds left
    // after half a second are rounded up to 01:00. At the next check 31.2 seconds have passed, so
    // 28.8 are left and 00:29 is shown.
    Say(R"({"is_available": true, "question_count": 3, "played_count": 2, "remaning_qod": true, "remaning_ttl": 65})");
    Run(0.5);
    EXPECT_EQ(Shown(), QStringList({"01:00", "play"}));
    Run(30.2);
    app->TellMyUser();               // lays the page out anew, but must not restart the countdown
    Run(0.5);
    EXPECT_EQ(Shown(), QStringList({"00:29", "play"}));
    Run(30.2);
    EXPECT_EQ(Shown(), QStringList({"-", "play"}));
    EXPECT_FALSE(page.Find("emptyScreen").IsActive());

    Say(R"({"is_available": false})");
    EXPECT_TRUE(page.Find("emptyScreen").IsActive());
    EXPECT_FALSE(page.Find("qodItem").IsActive());
}

TEST_F(Events, WhoComesBackLearnsOfANewQuestion)
{
    OpenPage();
    SayPlayed(3, app->GetServerTime() - 1);
    // The new question has to come from the server's own answer, so the server may speak again
    // before the game is paused.
    server->levers.silent = false;
    BaseTemplateController::SetApplicationPaused(true);
    Run(100);
    BaseTemplateController::SetApplicationPaused(false);
    EXPECT_TRUE(RunUntil([this] { return Shown() == QStringList{"play"}; }));
}

TEST_F(Events, TheReminderLeadsToThePageAndReportsItsEndOnce)
{
    SayPlayed(0, 0);
    OpenPage();
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::MAIN);
    auto* reminders = ReminderManager::Instance();
    int next = 0;
    reminders->popups.levelUp = [&next](const LevelUpData&) { ++next; };
    reminders->HoldNextReminder();
    const View popup = Open<EventReminderPopup>();
    for (int level : {2, 3}) {
        reminders->LevelUp({{.level = level}, {}});
        reminders->CheckGameEndReminders();
    }
    // The popup closes by itself between 4.7 and 5.7 seconds, as the next one shows. The click
    // comes just before that, so an end reported by both the click and the clock would make next
    // 2.
    Run(4.9);
    Click(popup.Find("btnEvents"));
    Run(3);                                         // in these seconds the popup would also have closed by itself
    EXPECT_EQ(PageViewLayout::Instance()->GetActiveMenuType(), MainPageMenuType::EVENTS);
    EXPECT_TRUE(popup.IsNull());
    EXPECT_EQ(next, 1) << "the second new level waits until the first one is closed";

    const View other = Open<EventReminderPopup>();
    Run(4.7);
    EXPECT_FALSE(other.IsNull());
    Run(1);
    EXPECT_TRUE(other.IsNull());

    const View third = Open<EventReminderPopup>();
    Click(third.Find("btnPlay"));
    Run(1);
    EXPECT_TRUE(third.IsNull());
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("QodRewardsPanel").IsNull());
}
