/*
 * Tests the swiping of players, first with a single card and then with the whole page. For the
 * card, the fixture is itself the handler and notes what the card reports. For the page, the
 * server is mostly silent: it counts the requests, and the test delivers the answers by hand with
 * Receive, which lets it choose when they come and what they say. Swipe waits for a new request,
 * Answer confirms it, and Top then names the card that lies in the middle. A test that needs real
 * answers switches the silence off.
 */
#include "core/Extension.h"
#include "core/PreferenceHelper.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/swipe/SwipeDeck.h"
#include "versus/swipe/SwipePageController.h"
#include <QQuickWindow>

// ---- One card

class SwipeCard : public SignedInGame, public SwipeCardLayoutHandler
{
protected:
    // The words are appended and not assigned, so a card that reported its swipe twice would show
    // as "rightright".
    void OnCardSwipedRight(SwipeCardLayout*) override { said += "right"; }
    void OnCardSwipedLeft(SwipeCardLayout*) override { said += "left"; }
    void OnCardApproachingSide(SwipeCardLayout*, double sidePercentage) override { side = sidePercentage; }

    // Makes a card without a deck. The short run lets it take its place before a test reads
    // positions from it.
    SwipeCardLayout* Show(const SwipeCardItem& data)
    {
        SwipeCardLayout* card = SwipeCardLayout::Create(BaseLayout::GetSafeArea());
        card->SetData(data, this);
        card->SetInteractable(true);
        Run(0.1);
        return card;
    }

    QString said;
    double side = 0;
};

TEST_F(SwipeCard, FollowsTheFingerAndFliesOutWhenItIsFarEnough)
{
    // A way of 200 is too short and 360 is enough. A card that may not complete its drag comes
    // back even from 400. Lesson 1 accepts only the right side and lesson 2 only the left, so the
    // other way has no effect there.
    const struct { int lesson; bool canComplete; double way; const char* said; } cases[] = {
        {0, true, 200, ""}, {0, true, 360, "right"}, {0, true, -360, "left"}, {0, false, 400, ""},
        {1, true, -400, ""}, {1, true, 400, "right"}, {2, true, 400, ""}, {2, true, -400, "left"}};
    for (const auto& [lesson, canComplete, way, expected] : cases) {
        SCOPED_TRACE(testing::Message() << lesson << ' ' << way);
        SwipeCardItem data;
        data.TutorialCardIndex = lesson;
        SwipeCardLayout* card = Show(data);
        card->SetCanCompleteDrag(canComplete);
        const View body = View(card).Find("rtCard");
        const QPointF middle = body.WorldPosition();
        said.clear();
        Press(middle);
        MoveTo(middle + QPointF(way, 30));
        EXPECT_NEAR(body.LocalPosition().x(), way, 2) << "the card follows at once";        // the mouse moves in whole pixels
        // The card tilts by 0.02 for each unit, against the way it is moved: 360 to the right
        // gives -7.2.
        EXPECT_NEAR(body.Rotation(), way * -0.02, 0.04);
        // The side is a share of 350, with the sign of the direction: 200 gives 0.57, and 360 goes
        // a little beyond 1.
        EXPECT_NEAR(side, way / 350, 0.01);
        Release(middle + QPointF(way, 30));
        // Letting go takes the hint of the side back at once, whether the card flies out or
        // returns.
        EXPECT_EQ(side, 0);
        EXPECT_EQ(said, expected);
        Run(0.6);
        // An empty expected text begins with its end mark, which counts as false, so the card has
        // to be back at 0. Otherwise it has flown 3000 to the side it was swiped to.
        EXPECT_NEAR(body.LocalPosition().x(), *expected ? std::copysign(3000, way) : 0, 0.01);
        View(card).Destroy();
    }
}

// The finger is at 400, where letting go would count as a swipe. A touch that the system takes
// away is no decision of the player, so the card returns and reports nothing.
TEST_F(SwipeCard, ComesBackWhenTheSystemTakesTheTouchAway)
{
    UseFingers(true);
    SwipeCardLayout* card = Show({});
    card->SetCanCompleteDrag(true);
    const View body = View(card).Find("rtCard");
    Press({0, 0});
    for (const int way : {100, 400})
        MoveTo({double(way), 0});
    EXPECT_GT(body.LocalPosition().x(), 350);
    TakeTouchAway();
    Run(0.6);
    EXPECT_NEAR(body.LocalPosition().x(), 0, 0.01);
    EXPECT_EQ(said, "");
}

TEST_F(SwipeCard, ShowsWhatIsKnownOfThePlayer)
{
    SwipeCardItem data;
    // There is no such league, so the card has to hide its badge instead of showing a wrong one.
    data.user.league = LeagueType(99);
    // The second number gives the order: 3 has 1, 2 has 3 and 4 has 5. Category 5 with 8 would be
    // the fourth and finds no room. Category 1 and the unknown 77 don't appear, although their 0
    // would put them first.
    data.user.favorite_categories = {{1, 0, 90}, {5, 8, 9}, {3, 1, 9}, {77, 0, 9}, {4, 5, 9}, {2, 3, 9}};
    const View card(Show(data));
    EXPECT_FALSE(card.Find("goLeagueContainer").IsActive());
    QStringList titles;
    for (const View& item : card.Find("categoryItems").Parent().Children())
        titles.append(Label(item.Find("txtTitle")).Text());
    QStringList expected;
    for (const int id : {3, 2, 4})
        expected.append(Extension::ToVXCapital(app->GetCategoryById(id)->title));
    EXPECT_EQ(titles, expected);

    // The button needs a handle that is a plain name. Letters, digits, dots and underscores are
    // accepted; an empty one, a slash or a question mark hides the button. The same card gets the
    // data again, so the button must also be able to disappear.
    for (const auto& [handle, isShown] : std::initializer_list<std::pair<const char*, bool>>{{"", false}, {"ada.l_1", true}, {"ada/../x", false}, {"ada?x=1", false}}) {
        data.user.customization.socials.instagram = handle;
        qobject_cast<SwipeCardLayout*>(card.Item())->SetData(data, this);
        EXPECT_EQ(card.Find("btnInstagram").IsActive(), isShown) << handle;
    }
}

// ---- The page

class SwipePage : public SignedInGame
{
protected:
    // Marks the practice cards and the hint as seen, so that the first card is a real player;
    // tests about them take the mark back. Silence comes last, because signing in needs the
    // server's answers.
    void SetUp() override
    {
        SignedInGame::SetUp();
        PreferenceHelper::SetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, true);
        PreferenceHelper::SetBool(PreferenceKey::SWIPE_SUPER_LIKE_TUTORIAL_SHOWN, true);
        server->levers.silent = true;
    }
    // The panel of a duel is held by a static pointer and not by the page. It has to go before the
    // game does, or the next test would find it.
    void TearDown() override
    {
        View(VersusOpponentSearchPanel::sInstance).Destroy();
        SignedInGame::TearDown();
    }

    // The players on the cards are called "Card1", "Card2" …
    void OpenPage(int count = 6, int current = 1)
    {
        // The list is delivered by hand after the page has opened, and the wait lets the cards
        // come in before a test touches them.
        page = Open<SwipePageController>([](auto* screen) { screen->SetData(); });
        ReceiveList(count, current);
        Run(1.5);
    }
    // Both the uid and the nickname are made from the order. Where orders has no entry, the
    // position in the list is used, so an empty one gives Card1, Card2 and so on; {2, -1} gives
    // Card2 and Card-1.
    void ReceiveList(int count, int current, const QList<int>& orders = {})
    {
        QByteArrayList cards;
        for (int i = 1; i <= count; ++i) {
            const QByteArray order = QByteArray::number(orders.value(i - 1, i));
            cards.append(R"({"list_order": )" + order + R"(, "user": {"uid": "u)" + order + R"(", "nickname": "Card)" + order + R"("}})");
        }
        Receive("swipe_list", R"({"current_order": )" + QByteArray::number(current) + R"(, "items": [)" + cards.join(',') + "]}");
    }
    // Asks the deck at each call, because the current card changes with every swipe and a kept
    // pointer would mean the wrong one.
    SwipeCardLayout* Card() const { return Widget<SwipeDeck>(page.Find("mDeck"))->GetCurrentCard(); }
    // Empty while no card lies in the middle, such as when one is flying out or waits outside for
    // its answer. Tests use this to tell a pending swipe from a finished one.
    QString Top() const { return View(Card()).IsActive() && std::abs(View(Card()).Find("rtCard").LocalPosition().x()) < 1 ? Card()->GetSwipeCardData().user.nickname : ""; }

    // Drags in ten steps, so 400 becomes ten times 40, and then waits for one more request than
    // before. It suits only swipes that reach the server; practice cards and swipes without a
    // connection need Drag itself.
    void Swipe(double way)
    {
        const int asked = server->asked["swipe_action"];
        Drag(View(Card()).WorldPosition(), {way / 10, 0}, 10);
        EXPECT_TRUE(RunUntil([&] { return server->asked["swipe_action"] > asked; }));
    }
    // The funds are part of each answer and set the player's gems to 40. The wait afterwards gives
    // the deck time to bring the next card.
    void Answer(const QByteArray& more = R"("match_up": false, "existing_match": -1)")
    {
        Receive("swipe_action", R"({"funds": {"gem": 40, "coin": 500}, )" + more + "}");
        Run(0.7);
    }

    // The opponent is u1, the player on Card1, so it fits a match that follows a like of the first
    // card.
    static constexpr char STARTED[] = R"({"match": {"id": 7, "players": ["me", "u1"], "opponent": {"uid": "u1", "nickname": "Card1"}}})";
    View page;
};

// An undo is sent as a swipe_action too and waits for its answer, hence the count goes up by one
// for likes, dislikes and undos alike. The first undo is free and the next has a price.
TEST_F(SwipePage, TheDeckGoesOnAndBack)
{
    OpenPage();
    EXPECT_EQ(Top(), "Card1");
    EXPECT_FALSE(Button(page.Find("btnUndo")).IsInteractable());
    Swipe(-400);
    Answer();
    EXPECT_EQ(Top(), "Card2");
    Click(page.Find("btnLike"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["swipe_action"] == 2; }));
    Answer();
    EXPECT_EQ(Top(), "Card3");

    EXPECT_TRUE(page.Find("goFreeUndo").IsActive());
    Click(page.Find("btnUndo"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["swipe_action"] == 3; }));
    Answer();
    EXPECT_EQ(Top(), "Card2");
    EXPECT_FALSE(Button(page.Find("btnUndo")).IsInteractable()) << "no second undo in a row";
    EXPECT_TRUE(page.Find("goCostUndo").IsActive());
    Swipe(400);
    Answer();
    EXPECT_EQ(Top(), "Card3");
    // Set after the last answer, since each answer overwrites the gems. One gem less than the
    // price is the closest case that must fail.
    app->GetMyUser().gemCount = app->GetParams().matchup_swipe_undo_gem_cost - 1;
    Click(page.Find("btnUndo"));
    Run(0.2);
    EXPECT_EQ(server->asked["swipe_action"], 4) << "without enough gems the server isn't asked";
}

// With an empty list there is nothing to explain, and the tutorial must not count as shown. It has
// to appear on the next visit, when there are cards.
TEST_F(SwipePage, TheFirstVisitExplainsItselfIfSomebodyIsThere)
{
    PreferenceHelper::DeleteKey(PreferenceKey::TUTORIAL_POPUP_SHOWN);
    PreferenceHelper::SetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, false);
    const auto pages = [] { return BaseLayout::GetSafeArea().Find("TutorialPopup"); };
    page = Open<SwipePageController>([this](auto* screen) {
        screen->SetData();
        ReceiveList(0, 1);
    });
    Run(1);
    EXPECT_TRUE(pages().IsNull());
    for (int closed = 0; closed < 2; ++closed) {        // first the popup about the empty deck, then the page
        PressBackKey();
        Run(1);
    }
    OpenPage();
    ASSERT_TRUE(pages().IsDrawn());
    PressBackKey();
    Run(0.6);
    EXPECT_TRUE(pages().IsNull());
    // Practice cards send nothing to the server, so Swipe would wait in vain here.
    Drag(View(Card()).WorldPosition(), {40, 0}, 10);
    Run(1);
    EXPECT_EQ(Card()->GetSwipeCardData().TutorialCardIndex, 2) << "the first cards are there to practise";
}

TEST_F(SwipePage, AnAddedPlayerComesNext)
{
    OpenPage();
    // The second list says that order 2 is the current one. Card1 is behind it and does not come
    // back, while the negative order marks a player who was put in between and goes before Card2.
    ReceiveList(4, 2, {2, -1, 1, 3});
    Run(1.5);
    EXPECT_EQ(Top(), "Card-1");
    Swipe(400);
    Answer();
    EXPECT_EQ(Top(), "Card2");
}

TEST_F(SwipePage, ASwipeThatIsRefusedOrLostBringsTheSameCardBack)
{
    OpenPage();
    // In each case the swipe has left no trace on the server's side, so the deck must show the
    // card again and not skip the player.
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"refused", [this] { ReceiveError("swipe_action", "refused"); }},
        {"no answer", [] { Run(10); }},
        {"the connection is lost", [this] {
            // The server must answer now, or the game could not sign in again. The old messages
            // are cleared so that Arrives waits for a new profile and does not find an earlier
            // one.
            server->levers.silent = false;
            messages.clear();
            server->CloseSockets("me");
            ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
            Run(0.6);
            EXPECT_EQ(Top(), "Card1");
            Drag(View(Card()).WorldPosition(), {40, 0}, 10);        // without a connection the swipe can't be sent
            Run(0.6);
            EXPECT_EQ(Top(), "Card1");
            ASSERT_TRUE(Arrives("profile")) << "the game is connected again";
            server->levers.silent = true;
        }}};
    for (const auto& [what, end] : ends) {
        SCOPED_TRACE(what);
        Swipe(400);
        Run(0.3);
        // The card stays away while the answer is open; it neither returns too early nor lets the
        // next one come.
        EXPECT_EQ(Top(), "");
        end();
        Run(0.7);
        EXPECT_EQ(Top(), "Card1");
    }
    Swipe(-400);
    Answer();
    EXPECT_EQ(Top(), "Card2");

    Click(page.Find("btnUndo"));
    Run(0.2);
    ReceiveError("swipe_action", "not_enough_gems");
    Run(0.7);
    EXPECT_EQ(Top(), "Card2") << "a refused undo moves nothing";
}

// After 11 the game has given up waiting and has brought the card back. The answer that comes then
// shows that the like was counted after all, so the deck moves on.
TEST_F(SwipePage, ALateAnswerStillCounts)
{
    OpenPage();
    Swipe(400);
    Run(11);
    EXPECT_EQ(Top(), "Card1");
    Answer();
    EXPECT_EQ(Top(), "Card2");

    Swipe(400);
    Run(11);
    Swipe(-400);
    Answer();
    // Answers come in the order of the requests. The first one belongs to the like, so the dislike
    // goes on waiting, and two answers move the deck by one card only, from Card2 to Card3.
    EXPECT_EQ(Top(), "") << "this answers the like; the dislike still has no answer";
    Answer();
    EXPECT_EQ(Top(), "Card3");
}

// Closes the page at three moments: before the answer to the last card, before an invitation is
// sent, and after a match has been announced. What arrives or falls due later must not open
// anything.
TEST_F(SwipePage, AClosedPageDoesNothingMore)
{
    const auto close = [this] { qobject_cast<SwipePageController*>(page.Item())->Hide(); };
    OpenPage(1);
    Swipe(-400);
    close();
    Answer();
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("SwipeOutPopup").IsNull());

    OpenPage();
    Click(page.Find("btnSuperLike"));
    Run(1.2);
    close();
    Run(1);
    // The count includes the dislike of the first part, so 1 means that the invitation added
    // nothing.
    EXPECT_EQ(server->asked["swipe_action"], 1) << "the page closed before the invitation was sent";

    OpenPage();
    Swipe(400);
    Answer(R"("match_up": true, "existing_match": -1)");
    Receive("1v1_match_started", STARTED);
    close();
    EXPECT_FALSE(app->GetVersusMatchData()) << "the duel doesn't open, but waits in the list";
}

TEST_F(SwipePage, TheDiceTellsOfMissingEnergyDuringADuelToo)
{
    Enter(Scenes::VERSUS);
    OpenPage();
    Click(page.Find("btnRandom"));
    ReceiveError("vs_matchup_request", "not_enough_energy");
    Run(0.6);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    Run(0.6);
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("EnergyRefillPopup").IsNull());
}

// The duel is announced by a message of its own after the match. The deck waits for it over 5, but
// not over 20, because a duel that never comes must not block the page.
TEST_F(SwipePage, AMatchOpensItsDuelHoweverLateItComes)
{
    for (const double late : {0.5, 5.0, 20.0}) {
        SCOPED_TRACE(late);
        OpenPage();
        Swipe(400);
        Answer(R"("match_up": true, "existing_match": -1)");
        EXPECT_TRUE(page.Find("goItsAMatch").IsActive());
        Run(late);
        // No duel is delivered in this case. The limit of 12 only separates the long wait from the
        // two short ones.
        if (late > 12) {
            EXPECT_EQ(Top(), "Card2") << "the deck goes on if no duel comes";
            continue;
        }
        Receive("1v1_match_started", STARTED);
        Run(2.5);
        ASSERT_TRUE(VersusOpponentSearchPanel::sInstance);
        EXPECT_FALSE(page.Find("goItsAMatch").IsActive());
        // Cancelling leaves the duel for later and leads back to the deck, which has gone on to
        // the next card in the meantime.
        Click(View(VersusOpponentSearchPanel::sInstance).Find("btnCancel"));
        Run(1);
        EXPECT_EQ(Top(), "Card2");
        EXPECT_FALSE(app->GetVersusMatchData()) << "the duel waits in the list";
        page.Destroy();
    }
}

TEST_F(SwipePage, AMatchWithWhomThePlayerPlaysAlreadyOpensThatDuel)
{
    OpenPage();
    Swipe(400);
    // The answer names a running match, so no start message will follow. The game has to ask for
    // match 57 itself.
    Answer(R"("match_up": true, "existing_match": 57)");
    Run(2);
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_match"] == 1; }));
}

TEST_F(SwipePage, TheFirstCardsTeachBothWays)
{
    PreferenceHelper::SetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, false);
    OpenPage();
    // The mark is set when the cards appear and not when they are done, so a player who leaves
    // early will not get them again.
    EXPECT_TRUE(PreferenceHelper::GetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, false));
    ReceiveList(6, 1);                          // a second list changes nothing
    Run(1.5);
    const QString first = Top();
    EXPECT_NE(first, "Card1");
    // The size changes while the buttons are moved for the lesson. Their return to the right place
    // is checked further down.
    Stage::Window()->resize(540, 1100);         // as when a phone unfolds
    Run(0.1);
    Click(page.Find("btnDislike"));
    Run(0.6);
    EXPECT_EQ(Top(), first) << "the first practice card can only be liked";
    Click(page.Find("btnLike"));
    Run(0.7);
    EXPECT_NE(Top(), first);
    // The second practice card wants the other direction. Again nothing is sent, so the drag is
    // made without waiting for a request.
    Drag(View(Card()).WorldPosition(), {-40, 0}, 10);
    Run(0.7);
    EXPECT_EQ(Top(), "Card1");
    EXPECT_FALSE(page.Find("goTutorialBG").IsActive());
    EXPECT_EQ(page.Find("btnLike").Item()->y(), page.Find("btnDislike").Item()->y());
    EXPECT_EQ(server->asked["swipe_action"], 0);
    Click(page.Find("btnDislike"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["swipe_action"] == 1; })) << "the button is back in its place and works";
}

// The fourth like is held back: no request goes out, the card returns and the popup offers the
// stronger invitation. Sending that one counts as the swipe of this card, so Card5 follows.
TEST_F(SwipePage, AfterSomeLikesASuperInvitationIsSuggested)
{
    OpenPage();
    for (int like = 0; like < 3; ++like) {
        Swipe(400);
        Answer();
    }
    EXPECT_EQ(Top(), "Card4");
    Drag(View(Card()).WorldPosition(), {40, 0}, 10);
    Run(1.5);
    EXPECT_TRUE(RunUntil([this] { return server->asked["swipe_action"] == 3; }));
    EXPECT_EQ(Top(), "Card4");
    const View popup = BaseLayout::GetSafeArea().Find("SuperInviteSuggestionPopup");
    Click(popup.Find("btnSend"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["swipe_action"] == 4; }, 3));
    Answer();
    EXPECT_EQ(Top(), "Card5");
}

TEST_F(SwipePage, AnEmptyDeckIsFilledUpAndGoesOn)
{
    // Two cards with the second as the current one leave just Card2, so a single swipe empties the
    // deck.
    OpenPage(2, 2);
    Swipe(-400);
    Answer();
    const View popup = BaseLayout::GetSafeArea().Find("SwipeOutPopup");
    ASSERT_FALSE(popup.IsNull());
    EXPECT_FALSE(page.Find("btnsHolder").IsActive());
    // The purchase doesn't bring cards itself. It makes the page ask for the list a second time,
    // and the popup and the missing buttons are put right when the list arrives.
    Receive("swipe_more", R"({"gem": 3})");
    EXPECT_TRUE(RunUntil([this] { return server->asked["swipe_list"] == 2; }));
    Run(0.4);
    EXPECT_EQ(page.Find("goLoadingAnim").LocalScale().x(), 2) << "the loading animation stays until the cards are there";
    ReceiveList(5, 3);
    Run(0.7);
    EXPECT_EQ(Top(), "Card3");
    EXPECT_TRUE(page.Find("btnsHolder").IsActive());
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("SwipeOutPopup").IsNull());
}

TEST_F(SwipePage, OpensWithAGivenPlayer)
{
    server->levers.silent = false;
    const auto& people = server->accounts->All();
    // Takes a player whom the server really has, since it answers by itself here. The nickname is
    // compared at the end because the page gets only the uid.
    const auto bot = std::find_if(people.begin(), people.end(), [](const auto& entry) { return entry.second.IsBot() && entry.second.profile["country"] == "TR"; });
    page = Open<SwipePageController>([&](auto* screen) { screen->SetData(QString::fromStdString(bot->first)); });
    ASSERT_TRUE(Arrives("swipe_list"));
    Run(1.5);
    EXPECT_EQ(Top().toStdString(), bot->second.profile["nickname"].get<std::string>());
}

TEST_F(SwipePage, Pictures)
{
    ASSERT_TRUE(LoadBundles());
    server->levers.silent = false;
    const auto open = [this] {
        // Clearing the messages after the list has come makes the next round wait for its own
        // list, as this runs once for each language.
        page = Open<SwipePageController>([](auto* screen) { screen->SetData(); });
        Arrives("swipe_list");
        messages.clear();
        Run(1.5);
    };
    PictureInBothLanguages("swipe_deck", open);
    PictureInBothLanguages("swipe_right", [&] {
        open();
        const QPointF middle = View(Card()).WorldPosition();
        Press(middle);
        // The finger stays down at 260, so the picture shows the tilted card with the hint of its
        // side.
        MoveTo(middle + QPointF(260, 0));
        Run(0.1);
    });
    PictureInBothLanguages("swipe_first", [&] {
        PreferenceHelper::SetBool(PreferenceKey::SWIPE_TUTORIAL_CARDS_SHOWN, false);
        open();
    });
    PictureInBothLanguages("swipe_match", [&] {
        open();
        // Silence is needed only for the match, whose answer the test writes itself. It is lifted
        // again because the next language opens the page with a real list.
        server->levers.silent = true;
        Swipe(400);
        Answer(R"("match_up": true, "existing_match": -1)");
        Run(0.6);
        server->levers.silent = false;
    });
}
