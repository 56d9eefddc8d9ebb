/*
 * Drives the game's lobby and the popups around it the way a player and a server would. Server
 * messages go in through Receive and ReceiveError, taps through Click, and the outcome is read
 * from the views, from app and from the request counts in server->asked. The Lobby fixture holds a
 * LobbyData that a test changes first and then hands to app, because the scene and the panels are
 * opened after that. Run lets time pass between an action and its check, and RunUntil waits for a
 * condition.
 */
#include "core/ScreenServices.h"
#include "engagement/NotificationBadgeLayout.h"
#include "engagement/NotificationPanel.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "match/GameEndPanel.h"
#include "match/GameSceneController.h"
#include "match/lobby/CreateLobbyPopup.h"
#include "match/lobby/InviteFriendsPanel.h"
#include "match/lobby/LobbyPanel.h"
#include "match/lobby/LobbySettingsPanel.h"
#include "ui/AlertPopup.h"
#include "unshown/BetSelectionPopup.h"
#include "unshown/CategorySuggestionPopup.h"
#include <QTest>

namespace {
// Builds a friend whose uid is the first word of the name in lower case: "Hannah Price" gets
// "hannah". The JSON messages and ownerUid in the tests address friends by that uid, so two
// friends with the same first name would collide.
Friend MakeFriend(const QString& name)
{
    // The counter lives as long as the process, so an avatar depends on how many friends were made
    // before. The ids run from 1 to 8 and start over: the ninth friend gets 1 again.
    static int sAvatar = 0;
    Friend other;
    other.uid = name.split(' ').first().toLower();
    other.nickname = name;
    other.customization.avatar_id = 1 + sAvatar++ % 8;
    return other;
}

// Joins the parts without escaping them, so a quote or a backslash in uid or text would break the
// JSON.
QByteArray Said(const char* uid, const char* text)
{
    return QByteArray(R"({"uid": ")") + uid + R"(", "type": "text", "text": ")" + text + "\"}";
}
}

// The game scene with a lobby that the player has just opened.
class Lobby : public SignedInGame
{
protected:
    // The base class comes first because server and app are used right after it. If the bundles
    // don't load, the fatal assertion ends the set-up and the test body isn't run.
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        // The tests play the server's part themselves through Receive and ReceiveError; requests
        // are still counted in server->asked.
        server->levers.silent = true;
        SetLanguage("US");
        LoadCatalogues("US");
        // By default the player is the owner and sits alone in the room. Tests that need company
        // or another owner change these fields before they pass the lobby on.
        lobby.lobbyId = "room";
        lobby.ownerUid = "me";
        lobby.accessKey = "a1b2c3";
        lobby.players = {app->GetMyUser().ToFriend()};
    }
    // The lobby has to be set before the scene starts, so that the scene comes up with it. A
    // second call starts the scene again with whatever lobby holds by then.
    void OpenRoom()
    {
        app->SetLobbyData(lobby);
        StartScene(Scenes::GAME);
        Run(0.3);
    }
    // A name that isn't found gives a View that counts as false, which is how the tests check that
    // a panel is closed.
    static View Find(const char* name) { return View(BaseLayout::GetSafeArea()).Find(name); }
    // Finds one seat by its name and reaches the others through the parent. A seat whose
    // btnProfile is inactive counts as empty and is skipped. The names come back as they are
    // displayed, so "Ada" is read as "ADA".
    static QStringList Seats()
    {
        QStringList names;
        for (const View& seat : Find("mFriendItem").Parent().Children()) {
            if (seat.Find("btnProfile").IsActive())
                names.append(Label(seat.Find("txtNickname")).Text());
        }
        return names;
    }
    // Rows of different kinds keep their text under different names, so every row is tried with
    // all four and the missing ones are passed over. The result follows the order of the rows.
    static QStringList Lines()
    {
        QStringList lines;
        for (const View& row : Widget<RecyclerView>(Find("rtScrollView"))->GetDisplayItems()) {
            for (const char* name : {"txtMessage", "txtInfo", "txtItem", "txtStartingTitle"}) {
                if (const View text = row.Find(name))
                    lines.append(Label(text).Text());
            }
        }
        return lines;
    }
    LobbyData lobby;
};

// Nine messages make seven lines: what a uid outside the room says is dropped, and the second
// departure of ada adds nothing because she has already left.
TEST_F(Lobby, TheRoomFollowsWhatHappensInIt)
{
    OpenRoom();
    Receive("user_joined_lobby", R"({"data": {"uid": "ada", "nickname": "Ada"}})");
    Receive("user_joined_lobby", R"({"data": {"uid": "bora", "nickname": "Bora"}})");
    Receive("lobby_msgs_received", Said("ada", "Hello"));
    Receive("lobby_msgs_received", Said("stranger", "Hello"));
    Receive("category_changed", R"({"id": 3})");
    Receive("lobby_bet_changed", R"({"bet": "pizza"})");
    Receive("category_suggested", R"({"uid": "bora", "cat": 2})");
    Receive("user_left_lobby", R"({"uid": "ada"})");
    Receive("user_left_lobby", R"({"uid": "ada"})");
    Run(0.2);
    EXPECT_EQ(Seats(), QStringList({"IŞIL", "BORA"}));
    EXPECT_EQ(Lines(), QStringList({"ADA joined the room", "BORA joined the room", "Hello", "NEW CATEGORY: HISTORY", "LOSER BUYS PIZZA!", "How about Geography?", "ADA left the room"}));
    EXPECT_EQ(app->GetLobbyData()->categoryId, 3) << "the category changes while the settings are closed, too";
    EXPECT_EQ(app->GetLobbyData()->betType, FriendlyBetType::PIZZA);

    // The player owned the room until now. Starting and inviting belong to the owner, so both
    // buttons have to go when the ownership moves to bora.
    Receive("owner_changed", R"({"uid": "bora"})");
    EXPECT_FALSE(Find("btnStart").IsActive());
    EXPECT_FALSE(Find("btnInviteFriend").IsActive());
}

// The first room holds the player alone, and either of the two views will do as the question. With
// Ada in the room before it opens, the player isn't asked.
TEST_F(Lobby, OnlyWhoOpensANewRoomIsAskedWhomToInvite)
{
    OpenRoom();
    Run(1);
    EXPECT_TRUE(Find("InviteFriendsPanel") || Find("txtAccessKey"));
    lobby.players.append(MakeFriend("Ada"));
    OpenRoom();
    Run(1);
    EXPECT_FALSE(Find("txtAccessKey"));
}

TEST_F(Lobby, AFriendlyMatchBeginsWhenItsCountdownIsOver)
{
    lobby.players.append(MakeFriend("Ada"));
    OpenRoom();
    Receive("match_created", R"({"id": "match", "category": 3, "is_friendly": true, "friendly_bet": "pizza", "status": "not_started", "players": [{"uid": "me"}, {"uid": "ada"}]})");
    Run(1.5);
    EXPECT_EQ(Lines().last(), "HISTORY is about to start! Loser buys PIZZA.");
    // The countdown is still running at this point, so ready_to_start must not have been sent yet.
    // The wait below then ends with the first such request.
    EXPECT_EQ(Label(Find("txtTime")).Text(), "4");
    EXPECT_EQ(server->asked["ready_to_start"], 0);
    ASSERT_TRUE(RunUntil([this] { return server->asked["ready_to_start"] == 1; }));
    Run(1.5);
    EXPECT_TRUE(Find("txtGameStarted").IsActive());
}

// Rebuilds what a returning player has: a friendly match, the reconnecting flag and the lobby, all
// set before the scene starts. The chat message also arrives before there is a scene to show it,
// so it must be kept until the room is built.
TEST_F(Lobby, WhoComesBackDuringTheCountdownFindsTheRoomAndThenOnlyTheQuestion)
{
    lobby.ownerUid = "ada";
    lobby.players.append(MakeFriend("Ada"));
    auto match = std::make_shared<MatchData>();
    match->isFriendly = true;
    match->players = {app->GetMyUser().ToFriend().ToPlayer(), lobby.players.last().ToPlayer()};
    app->SetMatchData(match);
    app->SetIsReconnecting(true);
    app->SetLobbyData(lobby);
    Receive("lobby_msgs_received", Said("ada", "Hurry!"));
    StartScene(Scenes::GAME);
    Run(0.3);
    EXPECT_EQ(Seats(), QStringList({"IŞIL", "ADA"}));
    EXPECT_FALSE(Find("btnStart").IsActive());
    EXPECT_EQ(Lines().size(), 2) << "the message that came before the scene was there, and the countdown";

    // Leaves the question open while the match begins. The start of the game has to take the alert
    // away, or it would lie over the first question.
    LobbyPanel::AskToLeave();
    Run(0.5);
    Receive("game_started", R"({"status": "inplay", "game_status": "question", "question": {"id": 1, "text": "?", "options": ["a", "b", "c"]}})");
    Run(0.1);
    EXPECT_FALSE(Find("AlertPopup"));
}

TEST_F(Lobby, NobodyLeavesItForTheShopOrUnaware)
{
    OpenRoom();
    ScreenServices::OpenShop(CurrencyType::GEM);
    Run(1.5);
    EXPECT_TRUE(Find("ShopPopup"));
    EXPECT_TRUE(Find("btnInviteFriend")) << "the lobby is still open";

    // Removes the shop so that it doesn't cover the alert that the second half of the test has to
    // click.
    View(Find("ShopPopup")).Destroy();
    app->SetLobbyData({});          // the lobby has closed while the results were shown
    // Going back to a lobby that is gone must not end in an empty room: an alert tells the player,
    // and its button leads to the main scene.
    GameEndPanel::GAME_END_PANEL_BACK_TO_LOBBY.Send();
    Run(1.5);
    Click(Find("AlertPopup").Find("btnPositive"));
    EXPECT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::MAIN; }));
}

TEST_F(Lobby, ItsSettingsShowWhatTheServerHasAcceptedAndCloseWithTheOwnership)
{
    lobby.players.append(MakeFriend("Ada"));
    app->SetLobbyData(lobby);
    const View panel = Open<LobbySettingsPanel>();
    const QList<View> categories = panel.Find("mButtonsContainer").Children();
    // Category ids start at 1 and the children at 0, so choose(3) clicks categories[2]. The lambda
    // below adds 1 on the way back.
    const auto choose = [&categories](int category) { Click(categories[category - 1].Find("btnCategory")); };
    const auto marked = [&categories] {
        QList<int> marked;
        for (int i = 0; i < categories.size(); ++i) {
            if (categories[i].Find("selectionOutline").IsActive())
                marked.append(i + 1);
        }
        return marked;
    };
    choose(3);
    choose(2);
    // This answers the first of two requests. Category 3 is now the accepted one, but the request
    // for 2 is still open and keeps its mark.
    Receive("category_changed", R"({"id": 3})");
    EXPECT_EQ(marked(), QList{2}) << "the category that the player has asked for last stays marked until the server answers";
    // Refuses the request for 2. The mark falls back to 3, the last category that the server
    // accepted, and not to the one that the panel opened with.
    ReceiveError("change_lobby_category", "unknown_category");
    EXPECT_EQ(marked(), QList{3});
    const auto bet = [&panel] { return panel.Item()->property("selectedBet").toInt(); };
    const int agreed = bet();
    // The third choice has to differ from the agreed bet, or the next check fails. The refusal
    // must then bring the agreed bet back.
    Click(panel.Find("btnBet").Parent().Children()[2]);
    EXPECT_NE(bet(), agreed);
    ReceiveError("change_lobby_bet", "unknown_bet");
    EXPECT_EQ(bet(), agreed);
    Receive("owner_changed", R"({"uid": "ada"})");
    Run(1);
    EXPECT_TRUE(panel.IsNull());
}

// Ada already sits in the lobby, so two of the three friends are listed. Bora comes before Can in
// the data but is offline, and therefore moves behind him.
TEST_F(Lobby, FriendsWhoAreNotThereCanBeInvited)
{
    FriendsData friends{{MakeFriend("Ada"), MakeFriend("Bora"), MakeFriend("Can")}, {}, 1};
    friends.friends[1].status = UserStatusType::OFFLINE;
    app->SetFriendsData(friends);
    lobby.players.append(MakeFriend("Ada"));
    app->SetLobbyData(lobby);
    const View panel = Open<InviteFriendsPanel>();
    const auto rows = [&panel] { return Widget<RecyclerView>(panel.Find("srFriends"))->GetDisplayItems(); };
    ASSERT_EQ(rows().size(), 2);
    EXPECT_EQ(Label(rows()[0].Find("txtNickname")).Text(), "CAN") << "who is online comes first";
    Click(panel.Find("btnSendInvite"));
    EXPECT_EQ(server->asked["invite_lobby"], 0) << "nobody is chosen";
    Click(rows()[0].Find("btnItem"));
    Click(rows()[1].Find("btnItem"));
    // Bora has been chosen and now enters the room without the invitation. His row must disappear,
    // while the choice of Can survives and is still enough to send the request.
    Receive("user_joined_lobby", R"({"data": {"uid": "bora", "nickname": "Bora"}})");
    Run(0.1);
    ASSERT_EQ(rows().size(), 1);
    Click(panel.Find("btnSendInvite"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["invite_lobby"] == 1; }));
    Receive("invite_lobby", R"({"status": "ok"})");
    Run(1);
    EXPECT_FALSE(Find("srFriends"));
}

TEST_F(Lobby, AKeyIsFoundHoweverItIsTyped)
{
    const InputField field(Open<CreateLobbyPopup>().Find("ifAccessKey"));
    field.SetText(" A1İI ");
    EXPECT_EQ(field.Text(), "a1ii");
    // A field with nothing but spaces must not send a request. The count of one at the end of the
    // test covers this click as well.
    field.SetText("  ");
    Click(Find("btnJoinLobby"));
    field.SetText("a1");
    Click(field);
    // Two presses of Enter and the click below come before any answer, so together they may cause
    // a single join_lobby.
    for (int press = 0; press < 2; ++press)
        QTest::keyClick(Stage::Window(), Qt::Key_Return);
    Click(Find("btnJoinLobby"));
    ReceiveError("join_lobby", "lobby_not_found");
    Click(Find("btnCreateLobby"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["create_lobby"] == 1; }));
    EXPECT_EQ(server->asked["join_lobby"], 1) << "one request, however often Enter and the button are pressed";
}

TEST_F(Lobby, Looks)
{
    app->SetFriendsData({{MakeFriend("Işıl Ağaoğlu"), MakeFriend("Mert Kaya"), MakeFriend("Can")}, {}, 1});
    lobby.players += {MakeFriend("Hannah Price"), MakeFriend("Theo Marsh"), MakeFriend("Leo")};
    // The uid has to be the one that MakeFriend derives from "Hannah Price". The message is part
    // of the lobby's data, so the room opens with it already there.
    LobbyMessage said;
    said.uid = "hannah";
    said.text = "Last time I paid for everyone. Not tonight!";
    lobby.lastMessages = {said};
    PictureInBothLanguages("lobby", [this] {
        lobby.ownerUid = "me";
        OpenRoom();
        // The long name with Turkish letters shows whether a seat can hold it. One player joins
        // and another leaves, so the picture has both kinds of line.
        Receive("user_joined_lobby", R"({"data": {"uid": "oguz", "nickname": "Oğuzhan Büyükçelebioğlu", "customization": {"avatar_id": 5}}})");
        Receive("user_left_lobby", R"({"uid": "leo"})");
        Receive("lobby_bet_changed", R"({"bet": "pizza"})");
        Receive("category_suggested", R"({"uid": "theo", "cat": 3})");
        Receive("category_changed", R"({"id": 3})");
        Receive("lobby_msgs_received", Said("me", "Fine. Everybody ready?"));
        Run(0.5);
    });
    PictureInBothLanguages("lobby_start", [this] {
        lobby.ownerUid = "hannah";
        OpenRoom();
        Receive("lobby_msgs_received", Said("me", "Fine. Everybody ready?"));
        // Sends the event directly instead of a match_created message, so the picture needs no
        // match data.
        GameSceneController::FRIENDLY_MATCH_CREATED_EVENT.Send(FriendlyBetType::PIZZA, 3);
        Run(5.1);
    });
    lobby.ownerUid = "me";
    PictureInBothLanguages("lobby_settings", [] { BaseLayout::CreatePopup<LobbySettingsPanel>(true); Run(0.6); });
    PictureInBothLanguages("lobby_invite", [] { BaseLayout::CreatePopup<InviteFriendsPanel>(true); Run(0.6); });
    PictureInBothLanguages("lobby_create", [] { BaseLayout::CreatePopup<CreateLobbyPopup>(true); Run(0.6); });
    PictureInBothLanguages("lobby_suggestion", [] { BaseLayout::CreatePopup<CategorySuggestionPopup>(true); Run(0.6); });
    PictureInBothLanguages("lobby_bets", [] { BaseLayout::CreatePopup<BetSelectionPopup>(true); Run(0.6); });
}

// Rejecting removes "first". A full lobby leaves "second" in the list with its button back, since
// there may be room later. A lobby that no longer exists removes it, although "third" was clicked
// too before the answer came, so "third" remains.
TEST_F(Lobby, AnInvitationStaysUntilTheLobbyIsEnteredOrGone)
{
    app->SetFriendsData({{MakeFriend("Ada")}, {}, 1});
    for (const char* invitation : {R"({"from": "ada", "lobby": "first"})", R"({"from": "ada", "lobby": "second"})", R"({"from": "ada", "lobby": "third"})"})
        Receive("invited_lobby", invitation);
    const View panel = Open<NotificationPanel>();
    const auto rows = [&panel] { return Widget<RecyclerView>(panel.Find("srNotifications"))->GetDisplayItems(); };
    Picture("notifications");
    ASSERT_EQ(rows().size(), 3);
    Click(rows()[0].Find("btnReject"));
    Run(0.1);
    ASSERT_EQ(rows().size(), 2);
    Click(rows()[0].Find("btnAccept"));
    EXPECT_FALSE(rows()[0].Find("btnAccept").IsActive());
    ReceiveError("join_lobby", "max_users");
    Run(0.1);
    EXPECT_TRUE(rows()[0].Find("btnAccept").IsActive());
    Click(rows()[0].Find("btnAccept"));
    Click(rows()[1].Find("btnAccept"));
    ReceiveError("join_lobby", "lobby_not_found");
    Run(0.1);
    ASSERT_EQ(rows().size(), 1);
    EXPECT_EQ(app->GetNotifications().first().from, "third");

    for (int i = 0; i < 20; ++i)
        Receive("invited_lobby", R"({"from": "ada", "lobby": "more"})");
    const ScrollView area = Widget<RecyclerView>(panel.Find("srNotifications"))->Area();
    area.SetOffset({0, 500});
    // This is the first notification in the list, as checked above. Its removal rebuilds the rows
    // and must not send the list back to its start.
    app->RemoveInvitation("third");
    Run(0.1);
    EXPECT_EQ(area.Offset().y(), 500) << "the other rows stay where they are";
}

TEST_F(Lobby, ABadgeCountsWhatIsNew)
{
    const View badge(Stage::Instantiate("Prefabs/Items/NotificationBadgeLayout", BaseLayout::GetSafeArea().Item()));
    badge.Item()->setProperty("notificationBadgeType", NotificationBadgeLayout::FRIEND_REQUEST);
    // The badge is brought up to date by the event, so each reading sends it first. A hidden badge
    // reads as an empty text.
    const auto shown = [&badge] { AppEvents::REFRESH_DOTS.Send(); Run(0.1); return badge.Find("imgBG").IsActive() ? Label(badge.Find("txtCount")).Text() : QString(); };
    EXPECT_EQ(shown(), "");
    FriendsData friends;
    for (int i = 0; i < 120; ++i) {
        FriendRequest request;
        request.uid = QString::number(i);
        request.fid = "me";
        // Two of the 120 requests are new, so the badge shows 2 and not the total. Once none is
        // new, the total counts, cut from 120 to 99.
        request.is_new = i < 2;
        friends.requests.append(request);
    }
    app->SetFriendsData(friends);
    EXPECT_EQ(shown(), "2");
    for (FriendRequest& request : friends.requests)
        request.is_new = false;
    app->SetFriendsData(friends);
    EXPECT_EQ(shown(), "99") << "without new requests the badge counts the old ones, up to 99";
}
