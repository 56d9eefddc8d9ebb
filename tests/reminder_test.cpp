/*
 * Checks the order and the timing in which the ReminderManager opens its popups. Functions that
 * note a name in `shown` replace the popups, so each test plays the player's part and calls
 * OnReminderClosed() itself to let the next one come. Checks after a match and checks on the home
 * page go through the same manager, where an open reminder, an advertisement, a dialog or
 * HoldNextReminder() can make the next one wait. Run() moves the time on for the delays between
 * them.
 */
#include "core/BaseSceneController.h"
#include "economy/AdManager.h"
#include "engagement/ReminderManager.h"
#include "engine/Clock.h"
#include "fixture/SignedInGame.h"
#include "progress/LeaderboardPanel.h"
#include "protocol/QodMessages.h"
#include "ui/AlertPopup.h"

// What the player is reminded of, and when. No popup opens here: its name goes into `shown`.
class Reminders : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        reminders = ReminderManager::Instance();
        reminders->popups.levelUp = [this](const LevelUpData& levelUp) { shown << "level " + QString::number(levelUp.newLevel.level); };
        // Just the part after the last dot is noted, the same short name that Offer() takes.
        reminders->popups.offer = [this](const VXProduct& product) { shown << product.product_id.section('.', -1); };
        reminders->popups.videoPromo = [this](const std::function<void(bool)>&) { shown << "video"; };
        reminders->popups.wheel = [this] { shown << "wheel"; };
        reminders->popups.event = [this] { shown << "event"; };
        User& me = app->GetMyUser();
        // Each test begins with a player who has a few matches, no money and no offers. Without
        // coins he is one who gets the video promo.
        me.totalMatchCount = 5;
        me.coinCount = me.gemCount = 0;
        me.campaigns.clear();
    }
    void Offer(const QStringList& products)
    {
        for (const QString& product : products) {
            UserCampaign campaign;
            campaign.product_id = "com.vorbex.trivia." + product;
            campaign.ends_at = app->GetServerTime() + 1e6;
            app->GetMyUser().campaigns.append(campaign);
        }
    }
    // The names that a check on the home page adds to `shown`. The player closes the popup at once.
    QStringList CheckAtHome()
    {
        shown.clear();
        reminders->CheckReminderPopups();
        // This frees a reminder that a test has held back. The names are collected until after the
        // closing, so a second reminder that followed at once would be in the list as well.
        reminders->ReleaseNextReminder();
        reminders->OnReminderClosed(0);
        Run(0.1);
        return shown;
    }

    ReminderManager* reminders = nullptr;
    QStringList shown;
};

TEST_F(Reminders, OneIsShownAfterAnother)
{
    ASSERT_TRUE(LoadBundles());
    Offer({"promo_weekend"});
    // LevelUp() opens nothing by itself. The new level is kept until a check after a match shows
    // it.
    reminders->LevelUp({{.level = 7}, {}});
    reminders->CheckGameEndReminders();
    reminders->CheckGameEndReminders();         // for a second match that ended meanwhile
    reminders->CheckGameEndOffers();
    EXPECT_EQ(shown, QStringList{"level 7"});
    // The argument is the delay before the next reminder: nothing after 4.4 seconds, the offer
    // after 4.6.
    reminders->OnReminderClosed(4.5);
    Run(4.4);
    EXPECT_EQ(shown, QStringList{"level 7"});
    Run(0.2);
    EXPECT_EQ(shown, QStringList({"level 7", "promo_weekend"}));

    reminders->LevelUp({{.level = 8}, {}});
    reminders->CheckGameEndReminders();
    EXPECT_EQ(shown.size(), 2) << "the offer is still open";
    // The start of a scene drops the waiting reminder and also forgets the open offer, which is
    // never closed here. Otherwise the check below would still have to wait behind it.
    BaseLayout::SendEvent(BaseSceneController::SCENE_STARTED_EVENT);
    Run(5);
    EXPECT_EQ(shown.size(), 2) << "a new scene begins without the reminder that waited";
    reminders->CheckGameEndReminders();
    EXPECT_EQ(shown.last(), "level 8") << "the new level is shown after the next match";
}

TEST_F(Reminders, NothingOpensOverAnAdvertisement)
{
    ASSERT_TRUE(LoadBundles());
    Offer({"promo_weekend"});
    Enter(Scenes::GAME);
    ads.isReady = true;
    app->GetMyUser().totalMatchCount = 50;
    // The advertisement has to be open here, or the empty list below would prove nothing.
    ASSERT_TRUE(AdManager::Instance()->ShowInterstitialIfNeed("game_end_go_home", ModeType::TRIVIA_BATTLE));
    reminders->LevelUp({{.level = 7}, {}});
    reminders->CheckGameEndReminders();
    EXPECT_EQ(shown, QStringList());
    ads.End(AdResult::CLOSED_EARLY);
    // The waiting reminder opens as soon as the advertisement ends, with no time passing in
    // between.
    EXPECT_EQ(shown, QStringList{"level 7"});
    reminders->OnReminderClosed(0);
    Run(0.1);
    // The offer follows although this test never calls CheckGameEndOffers().
    EXPECT_EQ(shown, QStringList({"level 7", "promo_weekend"}));
}

TEST_F(Reminders, AtHomeOneOfEachKindComesInItsTime)
{
    ASSERT_TRUE(LoadBundles());
    QodData question;
    question.is_available = true;
    app->SetQodData(question);
    // The last two never come up in this test. One of them isn't a known product, and it must not
    // stop the others.
    Offer({"special_day_space", "promo_weekend", "starter", "no_such_product"});
    reminders->HoldNextReminder();
    reminders->CheckReminderPopups();       // the reminder waits, and the next check shows it
    EXPECT_EQ(CheckAtHome(), QStringList{"promo_weekend"});
    EXPECT_EQ(CheckAtHome(), QStringList()) << "no match was played yet";
    app->CountMatch();
    app->SetPauseForAd(true);
    // The game goes to the background and comes back.
    for (const bool isPaused : {true, false})
        BaseTemplateController::SetApplicationPaused(isPaused);
    app->SetPauseForAd(false);              // who has watched an advertisement has not been away
    // With no bonus to claim the wheel has no reason to open, which leaves the video and then the
    // event.
    app->GetMyUser().dailyBonusData.can_claim = false;
    EXPECT_EQ(CheckAtHome(), QStringList{"video"});
    EXPECT_EQ(CheckAtHome(), QStringList{"event"});
    EXPECT_EQ(CheckAtHome(), QStringList());
    // Offers keep a pause between them. Once it is over, special_day_space with no showing goes
    // ahead of promo_weekend with one.
    Run(app->GetParams().iap_reminder_interval + 1);
    EXPECT_EQ(CheckAtHome(), QStringList{"special_day_space"}) << "the offer that was shown less often comes first";
    app->GetMyUser().coinCount = 2000;
    app->GetMyUser().dailyBonusData.can_claim = true;
    EXPECT_EQ(CheckAtHome(), QStringList{"wheel"}) << "who has coins needs no video";
    // A player without a match is left alone, even though the pause between offers has passed
    // again.
    app->GetMyUser().totalMatchCount = 0;
    Run(app->GetParams().iap_reminder_interval + 1);
    EXPECT_EQ(CheckAtHome(), QStringList());
}

TEST_F(Reminders, NoneWaitsForATimeThatAClockAheadHasNoted)
{
    ASSERT_TRUE(LoadBundles());
    Offer({"promo_weekend"});
    // The noted time lies 30 days ahead. Taken at its word, it would keep offers away for at least
    // that long.
    Extension::SaveData(QMap<QString, int>{{"IAP", int(Clock::Utc().addDays(30).toSecsSinceEpoch())}}, PreferenceKey::REMINDER_SHOWN_AT);
    EXPECT_EQ(CheckAtHome(), QStringList{"promo_weekend"});
    EXPECT_EQ(CheckAtHome(), QStringList());
}

TEST_F(Reminders, ASeasonsResultCoversOnlyItsTable)
{
    reminders->popups.leagueReward = [this](const LeagueReward&, const std::function<void()>& onClose) {
        shown << "season";
        // The result is removed before onClose() runs, so what follows finds no season left to
        // show.
        app->GetMyUser().last_league_reward.reset();
        onClose();
    };
    Enter(Scenes::MAIN);
    int followed = 0;
    const auto endSeason = [&] {
        app->GetMyUser().last_league_reward = LeagueReward();
        reminders->CheckLastLeagueReward([&followed] { ++followed; });
    };
    const View dialog = Open<AlertPopup>();
    endSeason();
    // A second check for the same season opens no second popup, but its follower must not get
    // lost: both are called in the end.
    reminders->CheckLastLeagueReward([&followed] { ++followed; });
    reminders->LevelUp({{.level = 7}, {}});
    reminders->CheckGameEndReminders();
    Run(1);
    EXPECT_EQ(shown, QStringList());
    EXPECT_EQ(followed, 0);
    // The dialog held back the season and the level. With it gone the season comes first, and the
    // level waits for its closing.
    dialog.Destroy();
    Run(0.2);
    EXPECT_EQ(shown, QStringList{"season"});
    EXPECT_EQ(followed, 2);
    reminders->OnReminderClosed(0);
    Run(0.1);
    // takeLast() also removes the level, so that the last comparison sees just the seasons.
    EXPECT_EQ(shown.takeLast(), "level 7");
    reminders->OnReminderClosed(0);
    Run(0.1);

    const View table = Open<LeaderboardPanel>();
    reminders->HoldNextReminder();          // as while gains still play below the panel
    endSeason();
    // Over the table the result opens at once, despite the hold and the open panel.
    EXPECT_EQ(shown, QStringList({"season", "season"}));
}

TEST_F(Reminders, WhoIsPoorIsOfferedAVideoAfterHisTurn)
{
    User& me = app->GetMyUser();
    // The limits are 500 coins and 20 gems, both included, and a free video must be available. The
    // last two cases are equal: the offer is made once, so their order matters.
    const struct { int coins, gems; bool isFree, isOffered; } cases[] = {{501, 20, true, false}, {500, 21, true, false}, {500, 20, false, false}, {500, 20, true, true}, {500, 20, true, false}};
    for (const auto& c : cases) {
        me.coinCount = c.coins;
        me.gemCount = c.gems;
        me.watch_earn.available = c.isFree;
        EXPECT_EQ(reminders->CheckVersusWatchEarnReminder({}), c.isOffered) << c.coins << ' ' << c.gems;
    }
}
