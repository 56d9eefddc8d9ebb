/*
 * Runs the main scene for a signed-in player and checks its pages, header, banners, popups and
 * layout from the outside. The fixture gives the player fixed balances, a test opens the scene on
 * some page, and then swipes, clicks, app events or server messages set it in motion. Run lets
 * animations go on, after which the test reads the active page, the visible texts or the number of
 * recorded events. Since that record also holds what opening a scene causes, tests that count page
 * changes clear it first. Balances reach the header only after the changed user has been
 * announced.
 */
#include "app/UnseenGain.h"
#include "core/Strings.h"
#include "economy/HeaderAnimPanel.h"
#include "engagement/ProcessDeepLinkManager.h"
#include "engagement/QodRewardsPanel.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainPageController.h"
#include "mainscene/MainSceneController.h"
#include "protocol/ProjectSettings.h"
#include "protocol/PushNotificationData.h"
#include "protocol/VersusMessages.h"
#include "protocol/WebSocketManager.h"
#include "startup/AccountChange.h"
#include "ui/IndicatorLayout.h"
#include "versus/list/VersusPageController.h"
#include "versus/swipe/SwipePageController.h"
#include <QQuickWindow>

using enum MainPageMenuType;

class MainScene : public SignedInGame
{
protected:
    // The base has to go first, because the server and the app used below come from it. The
    // balances are the starting point for the numbers expected in the header tests, so a change
    // here changes those as well.
    void SetUp() override
    {
        SignedInGame::SetUp();
        // Tests that need real answers over the connection set this back to false themselves.
        server->levers.silent = true;
        User& me = app->GetMyUser();
        me.trophyCount = 2480;
        me.gemCount = 345;
        me.coinCount = 12450;
        me.ticketCount = 7;
        me.energyCount = 18;
        me.lastEnergyAt = app->GetServerTime() - 348;
        // Writing the fields doesn't announce anything; this call passes the new balances on.
        app->TellMyUser();
    }

    // The wish for a page is written before the scene starts, since the scene picks its first page
    // while starting. Without an argument it writes MAIN and so overrides an earlier wish.
    static void Open(MainPageMenuType page = MAIN)
    {
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = page;
        StartScene(Scenes::MAIN);
    }
    // Looked up on each call instead of being kept, because Open can start another scene with a
    // layout of its own.
    static PageViewLayout* Pages() { return PageViewLayout::Instance(); }
    static View Scene() { return View(Stage::SceneLayer()); }
    // The pages have separate headers, so the page whose header is meant must be named. They can
    // show different numbers at the same moment, as only a visible one counts up.
    static MainHeaderLayout* Header(MainPageMenuType page) { return Pages()->GetPage(page).Item()->findChild<MainHeaderLayout*>(); }
    // Strips rich text tags, so "<b>18</b>/25" would be read as "18/25" and tests don't depend on
    // the markup.
    static QString TextOf(const View& view, const char* label) { return Label(view.Find(label)).Text().remove(QRegularExpression("<[^>]*>")); }

    // Which pages are drawn: "..#.." is the home page alone.
    static QString Shown()
    {
        QString shown;
        // The position in the text is the enum value: MARKET 0, VERSUS 1, MAIN 2, SOCIAL 3, EVENTS
        // 4. That is also the order of the pages from left to right.
        for (int i = 0; i < 5; ++i)
            shown += Pages()->GetPage(MainPageMenuType(i)).Alpha() > 0 ? '#' : '.';
        return shown;
    }
    // The texts of the banners on the screen. Closes the banners.
    static QStringList Banners()
    {
        QStringList texts;
        for (auto* banner : BaseLayout::GetSafeArea().Item()->findChildren<NotificationPopup*>()) {
            // A banner that is already marked as destroyed can still be found among the children,
            // and its text must not be reported a second time.
            if (!banner->IsDestroyed())
                texts << TextOf(View(banner), "txtAlert");
            View(banner).Destroy();
        }
        return texts;
    }
};

// ---- Pages

TEST_F(MainScene, ASwipeMovesOnePageOrNone)
{
    // A gesture consists of "steps" moves by "step", followed by 15 moves by "last" if that isn't
    // null. Speed and distance both matter: six moves of 40 make 240 and turn the page when let go
    // at speed, but with 15 slow moves of 1 at the end they make 255, less than half of a page
    // 1080 wide, and the page returns. Fourteen moves make 560, or 575 with the slow end, which is
    // past the half, so the page turns even though the finger has nearly stopped.
    const struct { MainPageMenuType from; QPointF step; int steps; QPointF last; MainPageMenuType to; int events; const char* what; } cases[] = {
        {MAIN, {-40, 0}, 6, {}, SOCIAL, 1, "a quick swipe"},
        {MAIN, {90, 0}, 10, {}, VERSUS, 1, "a long quick swipe"},
        {MAIN, {-400, 0}, 1, {}, SOCIAL, 1, "a swipe that comes in a single move, as on a slow phone"},
        {MAIN, {-40, 0}, 6, {-1, 0}, MAIN, 1, "after a swipe that stops early the page comes back, and arrives again"},
        {MAIN, {-40, 0}, 14, {-1, 0}, SOCIAL, 1, "a slow swipe over half of the page"},
        {MARKET, {40, 0}, 6, {}, MARKET, 0, "there is nothing before the first page"},
        {EVENTS, {-40, 0}, 14, {}, EVENTS, 0, "there is nothing after the last page"},
        {MAIN, {0, 60}, 10, {}, MAIN, 0, "a vertical drag turns no page"}};
    for (const auto& c : cases) {
        Open(c.from);
        EXPECT_EQ(Pages()->GetActiveMenuType(), c.from);
        // Drops what opening the scene has recorded, so that only the arrival after the swipe is
        // counted.
        events.clear();
        // Coordinates start at the middle of the screen. Beginning half the way back keeps long
        // swipes on it: ten moves of 90 run from -450 to 450.
        const QPointF start = -c.step * c.steps / 2;
        Press(start);
        for (int i = 1; i <= c.steps; ++i)
            MoveTo(start + c.step * i);
        for (int i = 1; i <= 15 && !c.last.isNull(); ++i)
            MoveTo(start + c.step * c.steps + c.last * i);
        Release(start + c.step * c.steps + c.last * 15);
        Run(0.6);
        EXPECT_EQ(Pages()->GetActiveMenuType(), c.to) << c.what;
        EXPECT_EQ(CountOf(PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT), c.events) << c.what;
        // Arriving means more than being the active page: it must stand in the middle, and the
        // last two checks demand that it alone is drawn.
        EXPECT_NEAR(Pages()->GetPage(c.to).WorldPosition().x(), 0, 0.5) << c.what;
        EXPECT_EQ(Shown().indexOf('#'), int(c.to)) << c.what;
        EXPECT_EQ(Shown().count('#'), 1) << c.what;
    }
}

TEST_F(MainScene, AGestureOfTheSystemTurnsNoPage)
{
    // Only a touch can be taken away by the system, so this test needs fingers in place of the
    // mouse.
    UseFingers(true);
    Open();
    Press({500, 0});
    for (int i = 1; i <= 4; ++i)
        MoveTo({500.0 - 40 * i, 0});
    // The touch ends without a release after 160 to the left. The page must not take this for a
    // swipe, nor stay where the finger left it.
    TakeTouchAway();
    Run(0.6);
    EXPECT_EQ(Pages()->GetActiveMenuType(), MAIN);
    EXPECT_NEAR(Pages()->GetPage(MAIN).WorldPosition().x(), 0, 0.5);
}

TEST_F(MainScene, ATouchpadLeavesNoPageHalfOnTheScreen)
{
    Open();
    for (const auto device : {QInputDevice::DeviceType::TouchPad, QInputDevice::DeviceType::Mouse}) {      // some systems report a touchpad as a mouse
        // A sideways scroll of 240 must not shift the home page, whichever kind of device reports
        // it.
        Wheel({0, 0}, {-240, 0}, device);
        EXPECT_NEAR(Pages()->GetPage(MAIN).WorldPosition().x(), 0, 0.5);
    }
}

TEST_F(MainScene, AFingerCatchesTheSlidingPageWhereItIs)
{
    Open(MARKET);
    Pages()->SetMenuType(EVENTS);
    // Short enough that the page is still on its way from MARKET to EVENTS.
    Run(0.08);
    const auto place = [] { return Pages()->GetPage(EVENTS).WorldPosition().x(); };
    const double before = place();
    Press({300, 0});
    Run(0.3);
    // Compared exactly, since a held page must not creep on at all during the 0.3 seconds.
    EXPECT_EQ(place(), before);
    for (int i = 1; i <= 4; ++i)
        MoveTo({300.0 - 20 * i, 0});
    // The finger has moved 80 to the left. The range from 80 to 0 leaves room for the part of the
    // way that is used up before a drag is recognized.
    EXPECT_NEAR(place(), before - 40, 40);
    Release({220, 0});
    Run(1);
    EXPECT_EQ(place(), 0);

    QStringList clicked;
    const View page = Pages()->GetPage(VERSUS);
    // Once the page rests, this item covers x 690 to 890, beside the middle at 540 where the tap
    // goes. It can only be under the finger while the page slides.
    Button(Make("Touchable { x: 690; width: 200; height: 800 }", page)).OnClick([&clicked] { clicked += "what glides by"; });
    // As wide as the page, so it is still under the finger when the page has come to rest.
    Button(Make("Touchable { y: 900; width: 1080; height: 500 }", page)).OnClick([&clicked] { clicked += "what stays there"; });
    Pages()->SetMenuType(VERSUS);
    Run(0.2);
    // Here y grows upwards from the middle: 300 is 660 below the top edge, at the height of the
    // first item, and -200 is 1160 below it, within the second.
    ClickAt({0, 300});
    ClickAt({0, -200});
    EXPECT_EQ(clicked, QStringList("what stays there"));
    Run(1);
    EXPECT_EQ(Shown(), ".#...") << "a tap doesn't stop the sliding pages";
}

TEST_F(MainScene, TheToolbarLeadsToThePagesAndOnlyWhatPassesIsDrawn)
{
    Open();
    EXPECT_EQ(Shown(), "..#..");
    const View bar = Scene().Find("BottomToolbarContainer");
    const View mark = bar.Find("imgSelectedMenuBackground");
    // The names mislead: btnChat leads to the duels and btnLobby to the social page. Going from
    // the first page straight to the last makes the pages between them pass by.
    const std::pair<const char*, MainPageMenuType> buttons[] = {{"btnShop", MARKET}, {"btnEvents", EVENTS}, {"btnChat", VERSUS}, {"btnLobby", SOCIAL}, {"btnPlay", MAIN}};
    for (const auto& [name, page] : buttons) {
        const View button = bar.Find(name);
        Click(button);
        Run(0.1);
        EXPECT_EQ(Pages()->GetActiveMenuType(), page);
        // During the slide more than one page must be drawn, or the screen would show a gap; half
        // a second later the others have to be hidden again.
        EXPECT_GT(Shown().count('#'), 1) << name;
        Run(0.5);
        EXPECT_EQ(Shown().indexOf('#'), int(page));
        EXPECT_EQ(Shown().count('#'), 1) << name;
        // The mark has to end up beneath the chosen button, which itself stands raised at y 17.
        EXPECT_NEAR(mark.WorldPosition().x(), button.WorldPosition().x(), 0.01) << name;
        EXPECT_NEAR(button.LocalPosition().y(), 17, 0.01);
    }
    events.clear();
    Click(bar.Find("btnPlay"));
    EXPECT_EQ(CountOf(PageViewLayout::MAIN_PAGE_TAB_CHANGED_EVENT), 0) << "the page is there already";

    // A classic game keeps the home page, while the other mode is started from the duels page.
    BaseLayout::SendEvent(MainPageController::START_BUTTON_CLICKED_EVENT, GameMode::CLASSIC);
    Run(2);
    EXPECT_EQ(Pages()->GetActiveMenuType(), MAIN);
    BaseLayout::SendEvent(MainPageController::START_BUTTON_CLICKED_EVENT, GameMode::ZINDLE);
    Run(2);
    EXPECT_EQ(Pages()->GetActiveMenuType(), VERSUS);
}

TEST_F(MainScene, AWishForAnotherFirstPageHoldsForOneScene)
{
    Open(VERSUS);
    EXPECT_EQ(Shown(), ".#...");
    // Started directly and not through Open, which would write MAIN itself and hide whether the
    // scene had reset the wish.
    ScenesManager::Instance()->StartScene(Scenes::MAIN);
    Run(0.2);
    EXPECT_EQ(Shown(), "..#..");
}

// ---- The header

TEST_F(MainScene, TheHeaderFollowsThePlayer)
{
    Open(MARKET);
    const View header(Header(MARKET));
    EXPECT_EQ(TextOf(header, "txtTrophyValue"), "2480");
    // 12450 is shown with three digits, as "12.4K".
    EXPECT_EQ(TextOf(header, "txtCoinCount"), "12.4K");
    EXPECT_EQ(TextOf(header, "txtEnergyCount"), "18/25");
    // 251 seconds are left and the fixture set the last energy 348 seconds back, which together is
    // one second short of ten minutes.
    EXPECT_EQ(TextOf(header, "txtEnergyTimer"), "04:11");

    app->GetMyUser().trophyCount = 2500;
    app->GetMyUser().gemCount = 300;
    app->GetMyUser().energyCount = 19;
    app->TellMyUser();
    // In the middle of the count: a rising number is green, a falling one red, and the trophies
    // must lie strictly between 2480 and 2500.
    Run(0.4);
    Picture("counting");
    EXPECT_EQ(Label(header.Find("txtTrophyValue")).Color(), QColor("#00FF00"));
    EXPECT_EQ(Label(header.Find("txtGemCount")).Color(), QColor("#FF0000"));
    EXPECT_GT(TextOf(header, "txtTrophyValue").toInt(), 2480);
    EXPECT_LT(TextOf(header, "txtTrophyValue").toInt(), 2500);
    EXPECT_EQ(TextOf(View(Header(EVENTS)), "txtTrophyValue"), "2500") << "the header of a hidden page doesn't count up";
    // After one second in all the count is over, and color, scale and markup must be back to what
    // they were.
    Run(0.6);
    EXPECT_EQ(TextOf(header, "txtTrophyValue"), "2500");
    EXPECT_EQ(Label(header.Find("txtEnergyCount")).Text(), "19/25") << "as it is without counting";
    EXPECT_EQ(Label(header.Find("txtTrophyValue")).Color(), QColor(Qt::white));
    EXPECT_EQ(header.Find("txtTrophyValue").LocalScale().x(), 1);

    app->GetMyUser().coinCount = 7;
    app->TellMyUser(true);
    EXPECT_EQ(TextOf(header, "txtCoinCount"), "7") << "TellMyUser(true) changes the number at once";

    // The header takes off 5 in advance, 19 to 14, while the user's own count stays at 19. The
    // next announcement therefore brings the 19 back.
    BaseLayout::SendEvent(VersusPageController::RANDOM_BUTTON_CLICKED_EVENT);
    Run(1);
    EXPECT_EQ(TextOf(header, "txtEnergyCount"), "14/25") << "the energy goes down before the server has answered";
    app->TellMyUser();
    Run(1);
    EXPECT_EQ(TextOf(header, "txtEnergyCount"), "19/25") << "the server has taken no energy";
}

TEST_F(MainScene, ABalanceTellsWhatItIsAndItsPlusLeadsToTheShop)
{
    Open(SOCIAL);
    const View header(Header(SOCIAL));
    // Searches anew on every call, because the popup comes and goes. It lies beside the header,
    // under the same parent.
    const auto tooltip = [&header] { return header.Parent().Find("TooltipPopup"); };
    Click(header.Find("imgCoin"));
    Run(0.4);
    EXPECT_EQ(TextOf(tooltip(), "txtTooltip"), "Altın 12.450");
    Picture("tooltip");
    // A tap on the tooltip leaves it open; the tap beside it further down closes it.
    Click(tooltip().Find("rtContent"));
    Run(0.4);
    EXPECT_FALSE(tooltip().IsNull());
    ClickAt({0, 0});
    Run(0.4);
    EXPECT_TRUE(tooltip().IsNull());

    // Only 0.1 seconds lie between the taps, so the second balance is tapped while the first
    // tooltip is still new. One tooltip must remain, the later one.
    for (const char* balance : {"imgCoin", "imgGem"}) {
        Click(header.Find(balance));
        Run(0.1);
    }
    Run(0.6);
    EXPECT_EQ(TextOf(tooltip(), "txtTooltip"), "Elmas 345");
    ClickAt({0, 0});
    Run(0.4);
    EXPECT_TRUE(tooltip().IsNull()) << "the second tooltip has taken the place of the first";

    Click(header.Find("btnBuyGem"));
    Run(0.6);
    EXPECT_EQ(Pages()->GetActiveMenuType(), MARKET);
    ASSERT_EQ(CountOf(MainSceneController::ON_HEADER_BUTTON_CLICKED), 1);
    Click(View(Header(MARKET)).Find("btnBuyCoin"));
    EXPECT_EQ(CountOf(MainSceneController::ON_HEADER_BUTTON_CLICKED), 1) << "the shop is there already";

    // The same button on a panel that covers the page has to close the panel, turn to the shop and
    // explain the balance there.
    Open(EVENTS);
    QodRewardsPanel::Open();
    Run(3);
    Click(BaseLayout::GetSafeArea().Find("QodRewardsPanel").Find("btnBuyGem"));
    Run(1.2);
    EXPECT_EQ(Pages()->GetActiveMenuType(), MARKET);
    EXPECT_EQ(TextOf(View(Header(MARKET)).Parent().Find("TooltipPopup"), "txtTooltip"), "Elmas 345");

    // This time the shop is already the active page, so no page change can be what closes the
    // panel. It has to go within 0.1 seconds.
    QodRewardsPanel::Open();
    Run(3);
    Click(BaseLayout::GetSafeArea().Find("QodRewardsPanel").Find("btnBuyGem"));
    Run(0.1);
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("QodRewardsPanel").IsNull()) << "the shop lies beneath";
}

TEST_F(MainScene, ANumberWaitsForItsIcon)
{
    Open(MARKET);
    const View header(Header(MARKET));
    // The price counts at once, 12450 - 5000 = 7450. The 100 gems are in the user's balance at
    // once too, but the header holds them back at 345 until their icons have arrived.
    Receive("purchased", R"({"currency": "coin", "cost": 5000, "content": [{"content_type": "gem", "amount": 100}]})");
    Run(1.2);
    EXPECT_EQ(app->GetMyUser().gemCount, 445);
    EXPECT_EQ(TextOf(header, "txtCoinCount"), "7.45K");
    EXPECT_EQ(TextOf(header, "txtGemCount"), "345");
    Run(4);
    EXPECT_EQ(TextOf(header, "txtGemCount"), "445");

    {
        app->GetMyUser().gemCount += 5;
        app->TellMyUser();
        // As long as this object lives, its 5 gems are kept out of the header: 450 are owned and
        // 445 shown. Spending 50 goes through in the meantime, to 400 owned and 395 shown. The end
        // of the block destroys it and releases the 5.
        const UnseenGain wheel({.deltaGem = 5});
        Run(1);
        EXPECT_EQ(TextOf(header, "txtGemCount"), "445");
        app->GetMyUser().gemCount -= 50;
        app->TellMyUser();
        Run(1);
        EXPECT_EQ(TextOf(header, "txtGemCount"), "395");
    }
    Run(1);
    EXPECT_EQ(TextOf(header, "txtGemCount"), "400") << "the gain shows at last, though its screen has gone without playing it";

    // The reward is already part of the 400 gems, so while it hasn't been shown the header
    // displays 400 - 30 = 370.
    app->GetMyUser().last_league_reward = LeagueReward{.type = CurrencyType::GEM, .amount = 30};
    app->TellMyUser();
    Run(1);
    EXPECT_EQ(TextOf(header, "txtGemCount"), "370");
    BaseLayout::SendEvent(MainPageController::START_BUTTON_CLICKED_EVENT, GameMode::CLASSIC);
    Run(1);
    EXPECT_EQ(TextOf(header, "txtEnergyCount"), "13/25") << "the energy goes down while a gain waits, too";
    // Two gains wait independently. With 500 owned, the purchase is released after its animation
    // and the header shows 470; the remaining 30 need OnLeagueRewardShown.
    Receive("purchased", R"({"content": [{"content_type": "gem", "amount": 100}]})");
    Run(5);
    EXPECT_EQ(TextOf(header, "txtGemCount"), "470") << "the purchase is counted in, while the reward of the league still waits for its popup";
    app->OnLeagueRewardShown(*app->GetMyUser().last_league_reward);
    Run(1);
    EXPECT_EQ(TextOf(header, "txtGemCount"), "500");
}

TEST_F(MainScene, GainsFlyIntoACopyOfTheHeader)
{
    Open();
    // The balance is raised and announced first and the animation asked for afterwards, so the
    // delta is already contained in the user's numbers. The copy of the header has to arrive at
    // its old numbers by leaving the gain out.
    const auto play = [this](const DeltaCurrencyData& delta) {
        User& me = app->GetMyUser();
        me.trophyCount += delta.deltaTrophy;
        me.gemCount += delta.deltaGem;
        me.coinCount += delta.deltaCoin;
        me.ticketCount += delta.deltaTicket;
        app->TellMyUser();
        BaseLayout::SendEvent(App::ANIMATE_HEADER_WITH_ANIM_EVENT, delta);
    };
    const auto icons = [](const View& panel) { return panel.Find("rtAnimPanel").Children(); };
    play({30, 0, 7, 0, 0});
    Run(0.5);
    const View panel = Scene().Find("HeaderAnimPanel");
    ASSERT_TRUE(panel.IsActive());
    // Two currencies are gained, and each brings its own group of icons.
    EXPECT_EQ(icons(panel).size(), 6 + 5);
    EXPECT_EQ(TextOf(panel, "txtTrophyValue"), "2480") << "the copy begins with the old number";
    EXPECT_NEAR(panel.Find("mHeaderLayout").WorldRect().bottom(), View(Pages()).WorldRect().bottom(), 0.5) << "the copy lies right over the page's own header";
    Run(1.2);
    Picture("gain");
    Run(1.2);
    Picture("gain_counts");

    play({0, 10, 0, 3, 0});       // a second gain while the first one still plays
    Run(0.5);
    // Ten icons and not 21: those of the first gain are gone once the second begins.
    EXPECT_EQ(icons(panel).size(), 5 + 5);
    EXPECT_TRUE(panel.Find("btnTicketDetail").IsActive());
    EXPECT_EQ(TextOf(panel, "txtTicketCount"), "7");
    EXPECT_EQ(TextOf(panel, "txtCoinCount"), "12.4K");
    Run(5);
    // The interrupted gain doesn't finish on its own, so both together send a single event.
    EXPECT_EQ(CountOf(HeaderAnimPanel::HEADER_ANIM_FINISHED_EVENT), 1);
    EXPECT_EQ(TextOf(panel, "txtTicketCount"), "10");
    EXPECT_FALSE(panel.IsActive());

    play({-6, 0, 7, 0, 0});
    Run(0.5);
    // 2480 + 30 - 6 = 2504. The loss shows from the start, and only the other currency is counted
    // up.
    EXPECT_EQ(TextOf(panel, "txtTrophyValue"), "2504") << "lost trophies don't come back while a gain is counted";
    Run(5);

    play({});
    Run(0.1);
    EXPECT_FALSE(panel.IsActive()) << "an empty gain shows nothing";
}

// ---- What arrives

TEST_F(MainScene, BannersTellWhatHappenedElsewhere)
{
    // Set before the scene opens, since the expected texts below are the English ones.
    SetLanguage("US");
    Open();
    Friend other;
    other.uid = "ada";
    other.nickname = "Ada";
    other.status = UserStatusType::ONLINE;
    // The winner is handed in apart from the score. Two cases below share the score 4-2 and differ
    // only in the winner, which proves that the text doesn't go by the score.
    const auto match = [&other](VersusMatchupType type, int mine, int theirs, VersusPlayerSide winner = VersusPlayerSide::PLAYER_1) {
        VersusListItemData item;
        item.opponent = other;
        item.matchup_type = type;
        item.my_score = mine;
        item.opponent_score = theirs;
        item.winner_side = winner;
        return QVariant::fromValue(item);
    };
    const auto message = [&other](MessageType type) {
        VersusSessionData session;
        session.opponent = other.ToPlayer();
        session.last_msg = VersusChatData();
        // There has to be a message in place before its type can be set.
        session.last_msg->type = type;
        return QVariant::fromValue(session);
    };
    VersusPlayerInvitedResponse invitation;
    invitation.request.opponent = other;
    const QVariant ada = QVariant::fromValue(other);
    // An empty text means that no banner may appear. The friend is online in both status cases,
    // but the second value decides: OFFLINE gives a banner, INGAME gives none.
    const struct { int event; QVariantList datas; const char* text; } cases[] = {
        {App::FRIEND_REQUEST_ACCEPTED_EVENT, {ada}, "ADA is now your friend!"},
        {App::FRIENDS_STATUS_CHANGED_EVENT, {ada, QVariant::fromValue(UserStatusType::OFFLINE)}, "ADA is online"},
        {App::FRIENDS_STATUS_CHANGED_EVENT, {ada, QVariant::fromValue(UserStatusType::INGAME)}, ""},
        {App::INVITED_LOBBY_EVENT, {ada}, "ADA invites you to a room"},
        {App::VERSUS_MATCH_STARTED_EVENT, {match(VersusMatchupType::SUPER_LIKE, 0, 0)}, "You matched with ADA. The duel is on!"},
        {App::VERSUS_MATCH_STARTED_EVENT, {match(VersusMatchupType::RANDOM, 0, 0)}, ""},
        {App::VERSUS_MATCH_ENDED_EVENT, {match(VersusMatchupType::RANDOM, 4, 2)}, "You beat ADA 4-2!"},
        {App::VERSUS_MATCH_ENDED_EVENT, {match(VersusMatchupType::RANDOM, 4, 2, VersusPlayerSide::PLAYER_2)}, "Your duel with ADA is over: 4-2"},
        {App::VERSUS_MESSAGE_RECEIVED_EVENT, {message(MessageType::EMOTE)}, "ADA sent you a message"},
        {App::VERSUS_MESSAGE_RECEIVED_EVENT, {message(MessageType::RESIGN)}, ""},
        {App::VERSUS_INVITE_RECEIVED_EVENT, {QVariant::fromValue(invitation)}, "ADA challenges you to a duel"}};
    for (const auto& c : cases) {
        EventManager::Instance()->SendEvent(c.event, c.datas);
        // Banners also removes what it has read, so the next case starts with an empty screen.
        EXPECT_EQ(Banners().join('|').toStdString(), c.text);
    }

    // A chat message is told only if somebody else has sent it and the social page isn't the
    // active one; the player's own message stays silent even on the home page.
    for (const auto& [page, from, isTold] : {std::tuple(MAIN, "ada", true), {MAIN, "me", false}, {SOCIAL, "ada", false}}) {
        Pages()->SetMenuType(page);
        Receive("chat_msg_received", QString(R"({"id": "1", "from_id": "%1", "type": "text", "body": "hi"})").arg(from).toUtf8());
        EXPECT_EQ(Banners().size(), isTold);
    }

    SwipePageController::Open();
    Run(0.6);
    EventManager::Instance()->SendEvent(App::VERSUS_INVITE_RECEIVED_EVENT, {QVariant::fromValue(invitation)});
    Run(0.5);
    // A tap on the banner must lead to the duels and also close the swipe page that lies over
    // them.
    Click(Scene().Find("btnPopup"));
    Run(0.6);
    EXPECT_EQ(Pages()->GetActiveMenuType(), VERSUS);
    EXPECT_FALSE(BaseLayout::GetTopActivePopup()) << "the swipe page no longer covers the duels";
}

TEST_F(MainScene, APushLeadsWhereItSays)
{
    const struct { LinkDirectionValueType type; MainPageMenuType page; } cases[] = {
        {LinkDirectionValueType::CHAT, SOCIAL}, {LinkDirectionValueType::EVENTS, EVENTS}, {LinkDirectionValueType::SHOP, MARKET},
        {LinkDirectionValueType::VS_INVITE, VERSUS}, {LinkDirectionValueType::SHARE, MAIN}};
    // Covers both ways a push can arrive: set before the scene exists, so that the scene finds it
    // while starting, or set while the scene runs beneath an open swipe page.
    for (const bool isRunning : {false, true}) {
        for (const auto& c : cases) {
            const auto push = std::make_shared<PushNotificationData>();
            push->type = c.type;
            isRunning ? Open() : Scene().Children().value(0).Destroy();
            if (isRunning)
                SwipePageController::Open();
            app->SetPushNotificationData(push);
            if (!isRunning)
                Open();
            Run(1);
            EXPECT_EQ(Pages()->GetActiveMenuType(), c.page);
            // The push is used up once followed, or the next scene would be led to the same page
            // again.
            EXPECT_FALSE(app->GetPushNotificationData());
            // A popup may be left in one case only: the scene was running and the push led to the
            // home page. A push to another page has to close the swipe page.
            EXPECT_EQ(BaseLayout::GetTopActivePopup() != nullptr, isRunning && c.page == MAIN);
        }
    }
}

TEST_F(MainScene, WhatOpenedTheGameWaitsForTheConnection)
{
    server->levers.silent = false;
    // The address is changed before the sockets are closed; the other way round, the game could
    // reconnect to the test server and log in again.
    ProjectSettings::SetApiUrlAndPort("127.0.0.1", "1");
    server->CloseSockets();
    ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("x?friend=AB12");
    const auto push = std::make_shared<PushNotificationData>();
    push->type = LinkDirectionValueType::EVENTS;
    app->SetPushNotificationData(push);
    Open();
    Run(1);
    // Both the link and the push are pending now, and without a login neither may be followed.
    EXPECT_EQ(Pages()->GetActiveMenuType(), MAIN);
    // With the right address back, the game connects by itself; the push then turns the page and
    // the link asks for the friend's profile.
    ProjectSettings::SetApiUrlAndPort(QString::fromStdString(server->Host()), QString::number(server->Port()));
    EXPECT_TRUE(RunUntil([] { return Pages()->GetActiveMenuType() == EVENTS; }));
    EXPECT_TRUE(RunUntil([this] { return server->asked["player_profile"] == 1; }));

    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("x?friend=CD34");
    // While the game runs, handing over the link isn't all: the event makes the scene look at it.
    // The server's count goes on from the first link, hence 2.
    ProcessDeepLinkManager::LINK_OPENED_EVENT.Send();
    EXPECT_TRUE(RunUntil([this] { return server->asked["player_profile"] == 2; })) << "a link that is opened while the game runs";
}

TEST_F(MainScene, NothingCoversTheShop)
{
    Open();
    SwipePageController::Open();
    Run(0.6);
    ReceiveError("swipe_action", "not_enough_gems");
    Run(0.6);
    // Accepting the alert leads to the shop, and both the alert and the swipe page beneath it have
    // to be gone by then.
    Click(Scene().Find("AlertPopup").Find("btnPositive"));
    Run(1);
    EXPECT_EQ(Pages()->GetActiveMenuType(), MARKET);
    EXPECT_FALSE(BaseLayout::GetTopActivePopup());
}

TEST_F(MainScene, ALobbyOpensOrSaysWhyNot)
{
    Open();
    // Returns the alert's text and destroys the alert, so that the next refusal can't read the
    // text of the one before.
    const auto refuse = [this](const char* error) {
        ReceiveError("join_lobby", error);
        const View alert = Scene().Find("AlertPopup");
        const QString text = TextOf(alert, "txtMessage");
        View(alert).Destroy();
        return text;
    };
    ProcessDeepLinkManager::Instance()->OnDeepLinkActivated("x?lobby=full");
    ProcessDeepLinkManager::LINK_OPENED_EVENT.Send();
    EXPECT_TRUE(IndicatorLayout::IsThere()) << "a duel that is opened now would hide the lobby";
    EXPECT_EQ(refuse("max_users"), LocalizationManager::GetString(Strings::LOBBY_MAX_USERS));
    EXPECT_FALSE(IndicatorLayout::IsThere());
    // An error that has no text of its own leaves the message empty.
    EXPECT_EQ(refuse("something_else"), "");

    // The answer alone opens the game scene, even for a lobby that belongs to somebody else.
    Receive("lobby_data", R"({"id": "theirs", "owner_id": "ada"})");
    Run(0.2);
    EXPECT_EQ(ScenesManager::Instance()->GetActiveScene(), Scenes::GAME);
    EXPECT_EQ(app->GetLobbyData()->ownerUid, "ada");
    EXPECT_EQ(CountOf(MainSceneController::JOIN_LOBBY_RESPONSE_EVENT), 1);
}

// A new session has a new connection, which only the splash scene may open.
TEST_F(MainScene, NothingOvertakesTheStartOfANewSession)
{
    // Changes the account in the middle of the delivery of a message, so the listeners after it
    // receive the lobby of a player who is already gone.
    struct ChangeOfPlayer : QObject, WebSocketListener
    {
        void OnWebSocketDataReceive(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>&) override
        {
            // Other messages pass; only the created lobby triggers the change.
            if (type != WebSocketDataType::CREATE_LOBBY_RESPONSE)
                return;
            AccountChange::Replace("other", token);
            AccountChange::StartAnew();
        }
        QString token;
    } player;
    player.token = QString::fromStdString(server->accounts->Create("other", "Oğuz", "TR", 2).token);
    WebSocketManager::Instance()->AddListener(&player);         // added first, so that the player changes before the main scene hears of the lobby
    Open();
    // The lobby has to come from the server, because the message must run through the listeners in
    // their order.
    server->levers.silent = false;
    BaseUtilityController::SendWebSocketData(WebSocketDataType::CREATE_LOBBY_REQUEST);
    ASSERT_TRUE(Arrives("lobby_created"));
    // Does what the back key does, in the gap between the request for a new start and the splash
    // scene.
    ScenesManager::Instance()->StartPreviousScene();
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("AlertPopup").IsNull()) << "the back key must not ask about leaving while the splash scene is about to start";
    EXPECT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::SPLASH; }));
    ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::MAIN; }, 60));
    EXPECT_EQ(app->GetMyUser().nickname, "Oğuz");
    EXPECT_FALSE(app->GetLobbyData()) << "the next search must not open the former player's lobby";
}

TEST_F(MainScene, TheConsentIsAskedForOnce)
{
    for (const bool isAccepted : {false, true}) {
        app->SetUserConsentQuestionAvailable(true);
        // Without the stored mark the player counts as never asked, so both rounds of the loop
        // begin alike.
        PreferenceHelper::DeleteKey(PreferenceKey::USER_CONSENT_SHOWN_BEFORE);
        Open();
        const View alert = Scene().Find("AlertPopup");
        // The mark is set when the question appears and not when it is answered, so a player who
        // quits without answering isn't asked again.
        EXPECT_EQ(PreferenceHelper::GetInt(PreferenceKey::USER_CONSENT_SHOWN_BEFORE, 0), 1);
        EXPECT_FALSE(app->IsUserConsentQuestionAvailable());
        Click(alert.Find(isAccepted ? "btnPositive" : "btnNegative"));
        Run(1);
        EXPECT_TRUE(alert.IsNull());
        // A refusal is stored as an empty text, which reads the same as no entry at all.
        EXPECT_EQ(PreferenceHelper::GetString(PreferenceKey::USER_CONSENT_ACCEPTED), isAccepted ? "1" : "");
    }
}

// ---- The look

TEST_F(MainScene, EveryShapeOfScreen)
{
    const struct { const char* name; QSize pixels; } screens[] = {{"phone", {1080, 1920}}, {"tall", {1080, 2340}}, {"low", {1080, 1801}}, {"tablet", {1440, 1920}}};
    for (const auto& screen : screens) {
        Stage::Window()->resize(screen.pixels);
        Run(0.1);
        for (const QString country : {"US", "TR"}) {
            SetLanguage(country);
            Open();
            // Numbers of different length, so that the pictures show the badges with one digit and
            // with more than two.
            Pages()->SetUnreadMessageCount(120);
            Pages()->SetUnreadVersusCount(2);
            Pages()->SetUnclaimedRewardCount(1);
            Picture(QString("main_%1_%2").arg(screen.name, country.toLower()));
            Pages()->SetMenuType(SOCIAL);
            Run(1);
            Picture(QString("social_%1_%2").arg(screen.name, country.toLower()));
        }
        const View bar = Scene().Find("BottomToolbarContainer");
        // World coordinates grow upwards, so bottom() of a rectangle, its larger y, is the upper
        // edge on the screen. The header must touch the top of the screen and the toolbar the
        // lower edge, over the full width.
        EXPECT_NEAR(View(Header(SOCIAL)).WorldRect().bottom(), Scene().WorldRect().bottom(), 0.5);
        EXPECT_NEAR(bar.WorldRect().top(), Scene().WorldRect().top(), 0.5);
        EXPECT_EQ(bar.GetWidth(), Scene().GetWidth());
    }
    // The window can change its shape while the scene is shown.
    Stage::Window()->resize(1080, 1920);
    // The scene isn't opened again here. After the tablet's width the running scene itself must
    // put the social page back in the middle and the mark beneath its button.
    Run(0.1);
    EXPECT_NEAR(Pages()->GetPage(SOCIAL).WorldPosition().x(), 0, 0.01);
    const View bar = Scene().Find("BottomToolbarContainer");
    EXPECT_NEAR(bar.Find("imgSelectedMenuBackground").WorldPosition().x(), bar.Find("btnLobby").WorldPosition().x(), 0.01);
}
