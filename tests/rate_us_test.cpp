/*
 * Checks when the player is asked to rate the game and what the stars lead to. The fixture takes
 * the place of the ReviewService: it hands out `ticket` and notes in `launched` what would have
 * been opened. SetUp() brings the player to the main scene with a won match behind him, Check()
 * lets the ReminderManager decide, and Give() taps a star. Few stars end with thanks, while many
 * launch the rating and bring coins.
 */
#include "engagement/RateUsPopup.h"
#include "engagement/ReminderManager.h"
#include "fixture/SignedInGame.h"
#include "platform/ReviewService.h"

// The popup that asks how the player likes the game.
class RateUs : public SignedInGame, private ReviewService
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        sReplacement = this;
        Enter(Scenes::MAIN);
        app->CountMatch();
        // This has to be set before the match ends, as the profile that arrives afterwards carries
        // the count into the game. The tests count on from these 20 matches.
        account.profile["total_match"] = 20;
        Receive("game_over", R"({"players": [{"uid": "me", "delta_trophy": 12}]})");
        ASSERT_TRUE(Arrives("profile"));
    }
    void TearDown() override
    {
        // The game is taken down first, while the replacement still stands. Then the pointer is
        // cleared, as the fixture it points to is about to go.
        SignedInGame::TearDown();
        sReplacement = nullptr;
    }
    // The popup; null if the player is not asked.
    static View Check()
    {
        ReminderManager::Instance()->CheckRateUs();
        Run(0.6);
        return BaseLayout::GetSafeArea().Find("RateUsPopup");
    }
    static void Give(const View& popup, int stars) { Click(popup.Find("stars").Children()[stars - 1]); }

    QString ticket = "ticket";
    QStringList launched;

private:
    // The answer comes within the call itself. An empty ticket means that no rating is possible.
    void RequestTicket(std::function<void(const QString&)> onAnswer) override { onAnswer(ticket); }
    void Launch(const QString& itsTicket) override { launched << itsTicket; }
};

TEST_F(RateUs, Look)
{
    PictureInBothLanguages("rate_us", [] {
        const View popup = Open<RateUsPopup>();
        Give(popup, 4);
        Run(0.2);
    });
    PictureInBothLanguages("rate_us_thanks", [] {
        const View popup = Open<RateUsPopup>();
        Give(popup, 5);
        Run(1);
    });
}

TEST_F(RateUs, FewStarsOnlyThank)
{
    ticket.clear();
    EXPECT_TRUE(Check().IsNull()) << "without a ticket the device takes no rating";
    // The check without a ticket doesn't count as having asked, so the popup opens now at the same
    // number of matches.
    ticket = "ticket";
    const View popup = Check();
    ASSERT_FALSE(popup.IsNull());
    Give(popup, 5);
    Run(0.3);
    // The change comes before the popup acts on the five stars. The last choice decides, so
    // nothing is launched or claimed.
    Give(popup, 3);             // the player changes the number of stars
    Run(2.5);
    EXPECT_TRUE(popup.IsNull());
    EXPECT_EQ(launched, QStringList());
    EXPECT_EQ(server->asked["claim_rate_reward"], 0);
    // The player was asked at 20 matches: 30 is still too early, 31 is enough.
    app->GetMyUser().totalMatchCount += 10;
    EXPECT_TRUE(Check().IsNull()) << "the player is asked again only after more than ten matches";
    ++app->GetMyUser().totalMatchCount;
    EXPECT_FALSE(Check().IsNull());
}

TEST_F(RateUs, ManyStarsArePaidOnceForEachPlayer)
{
    const int coins = app->GetMyUser().coinCount;
    const View popup = Check();
    ASSERT_FALSE(popup.IsNull());
    ClickAt({0, 940});          // a tap beside the popup doesn't close it
    Give(popup, 4);
    PressBackKey();             // before the popup closes by itself
    ASSERT_TRUE(Arrives("rate_rewarded"));
    EXPECT_EQ(launched, QStringList{"ticket"});
    EXPECT_EQ(app->GetMyUser().coinCount, coins + 50);
    Run(5);                                     // the coins fly to the header

    User me = app->GetMyUser();
    // 70 matches are far more than the pause of ten asks for, and the flag is cleared too. What
    // still keeps the popup shut must be remembered apart from the profile.
    me.totalMatchCount += 50;
    me.rate_rewarded = false;                   // the profile of the next sign-in doesn't have this value
    app->SetMyUser(me);
    EXPECT_TRUE(Check().IsNull());
    me.uid = "ada";
    PreferenceHelper::SetUId(me.uid);
    app->SetMyUser(me);
    EXPECT_FALSE(Check().IsNull()) << "another player on this device is asked, too";
}
