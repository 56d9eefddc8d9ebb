/*
 * Checks the list of duels on its page and in its popup: what each row says, in which section it
 * stands and what its buttons set off. Row builds the data, Say adds a last message to the session
 * of a row, and SetRows hands the rows to the app and has the list redrawn. Lines and Seen then
 * turn what is visible into text that can be compared. Where a test silences the server, it sends
 * the answers itself, usually after waiting for the request; other tests let the server answer and
 * may use a Peer as the rival.
 */
#include "core/Strings.h"
#include "economy/EnergyRefillPopup.h"
#include "engine/Stage.h"
#include "fixture/DuelGame.h"
#include "fixture/Peer.h"
#include "mainscene/MainSceneController.h"
#include "ui/TabView.h"
#include "versus/list/VersusListItem.h"
#include "versus/list/VersusListLayout.h"
#include "versus/list/VersusListPopup.h"
#include "versus/list/VersusPageController.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/question/VersusQuestionPanel.h"

using enum VersusListItemType;

// The expected texts are Turkish, so the tests that compare them need that language to be set.
// Only the pictures switch between languages.
class VersusList : public DuelGame
{
protected:
    static VersusListItemData Row(VersusListItemType type, const QString& name = "Ada", bool isMyTurn = false)
    {
        // The counter runs on through the tests of one process, so ids don't repeat, but their
        // values depend on what ran before. A test that needs a certain id has to set it itself.
        static int sId = 0;
        VersusListItemData row;
        row.type = type;
        (type == INVITATION ? row.req_id : row.match_id) = ++sId;
        // Match or invitation, the row has a session of the same number, by which Say finds it.
        row.session_id = sId;
        row.is_my_turn = isMyTurn;
        // Each row is a minute older than the one made before it, so rows made in sequence have a
        // known order by time.
        row.created_time = row.updated_time = qint64(App::Instance()->GetServerTime()) - sId * 60;
        row.round = 2;
        row.players = {"me", name};
        row.matchup_type = VersusMatchupType::RANDOM;
        // An empty name stands for a match that has no rival yet: opponent stays unset.
        if (!name.isEmpty()) {
            row.opponent = Friend();
            row.opponent->uid = name;
            row.opponent->nickname = name;
            row.opponent->status = UserStatusType::OFFLINE;
            // The avatars go round from 1 to 8: row 7 gets 8 and row 8 gets 1 again.
            row.opponent->customization.avatar_id = 1 + sId % 8;
        }
        return row;
    }
    // The time of the message counts from the creation of the row, in seconds. A negative value
    // puts it before the match. No event is sent here, so a list already on screen needs one from
    // elsewhere.
    void Say(const VersusListItemData& row, MessageType type, const MessageData& data, const QString& from, qint64 after = 60)
    {
        VersusSessionData session;
        session.id = row.session_id;
        session.last_msg = VersusChatData();
        session.last_msg->type = type;
        session.last_msg->data = data;
        session.last_msg->from_id = from;
        session.last_msg->emote_pack = 1;
        session.last_msg->created_at = row.created_time + after;
        app->AddToVersusSessionsData(session);
    }
    static MessageData Text(const QString& body)
    {
        MessageData data;
        data.body = body;
        return data;
    }
    void SetRows(const QList<VersusListItemData>& rows)
    {
        // The data has to be in place before the event, since the list reads it when it redraws.
        app->SetVersusListData(rows);
        BaseLayout::SendEvent(App::VERSUS_LIST_DATA_CHANGED_EVENT);
        Run(0.1);
    }
    void ReceiveMatch(int id) { Receive("vs_match", R"({"match": {"players": ["me"], "id": )" + QByteArray::number(id) + "}}"); }
    static void OpenPage()
    {
        // The page must be chosen before the scene starts, because the scene opens on the default.
        // The value is static and stays for later scenes.
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::VERSUS;
        StartScene(Scenes::MAIN);
    }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    // Every section: its title, the names in it, and what its last button says
    static QStringList Lines()
    {
        QStringList lines;
        // The sections come in the order of the tree, invitations first and then the matches where
        // it is the player's turn. Tests pick them by this index, empty or not.
        for (const auto* list : Stage::SceneLayer()->findChildren<VersusListLayout*>()) {
            for (const View& piece : View(const_cast<VersusListLayout*>(list)).Find("rtContent").Children()) {
                const Label name(piece.Find("txtNickname"));
                // A piece is told by the labels in it: a nickname makes it a row, a count makes it
                // the button that unfolds the rest, and otherwise it is itself the label of a
                // title.
                lines << (name ? name.Text() : Label(piece.Find("txtCount")) ? "+" + Label(piece.Find("txtCount")).Text() : Label(piece).Text());
            }
        }
        return lines;
    }
    static VersusListItem* Show(const VersusListItemData& row)
    {
        // The item is tested alone on an empty page, without a list around it, so the second
        // argument of SetData is null.
        OpenEmptyPage();
        VersusListItem* item = VersusListItem::Create(BaseLayout::GetSafeArea());
        item->SetData(row, nullptr);
        Run(0.1);
        return item;
    }
    // The texts and buttons that show, from left to right
    static QString Seen(VersusListItem* item)
    {
        QStringList seen;
        // The order of the result is the order of these names and not of places on the screen, so
        // a moved label would go unnoticed here. A new label or button has to be added to be seen.
        for (const char* name : {"txtUnseenMsgBadge", "txtNickname", "txtTimeLeft", "goNewBadge", "goSuperLikeBadge", "goYouText", "txtInfo", "imgChatMessage",
                                 "txtRoundMyTurn", "txtScoreMyTurn", "txtRoundTheirTurn", "txtScoreTheirTurn", "btnPlayNow", "btnSendInvite", "btnNudge",
                                 "btnRoundAccept", "btnRoundDecline", "btnRematch", "goRequestSentLabel"}) {
            const View view = View(item).Find(name);
            // Labels give their text and everything else its name. A visible label without text
            // still counts and leaves an empty part between the bars.
            if (view.IsActive())
                seen << (QString(name).startsWith("txt") ? Label(view).Text() : name);
        }
        return seen.join('|');
    }
};

TEST_F(VersusList, ThePageShowsWhoseTurnItIsAndCountsWhatWaits)
{
    OpenPage();
    EXPECT_TRUE(Find("gpEmpty").IsActive());
    EXPECT_FALSE(Find("txtVersusCount").IsActive());

    QList<VersusListItemData> rows{Row(INVITATION, "Ada"), Row(FINISHED_MATCH, "Bora"), Row(ACTIVE_MATCH, "Can", true), Row(ACTIVE_MATCH, "Ece"), Row(INVITATION, "Deniz"), Row(EXPIRED_MATCH, "Fatma")};
    rows[1].unseen_msg = 9;
    rows[3].unseen_msg = 3;
    // Fatma was made last and would be the oldest. An hour more makes her the latest change, which
    // puts her above Bora among the finished.
    rows[5].updated_time += 3600;
    SetRows(rows);
    EXPECT_FALSE(Find("gpEmpty").IsActive());
    EXPECT_EQ(Label(Find("txtVersusCount")).Text(), "6");
    EXPECT_EQ(Lines(), QStringList({"DAVETLER", "Ada", "Deniz", "SIRA SENDE", "Can", "SIRA RAKİPTE", "Ece", "BİTEN DÜELLOLAR", "Fatma", "Bora"}));

    rows.clear();
    // Five rows in each of two sections still fit unfolded. With two titles and the extra button
    // of the finished ones this makes 2 + 10 + 1 = 13 lines.
    for (const char* name : {"Ada", "Bora", "Can", "Deniz", "Ece"})
        rows << Row(FINISHED_MATCH, name) << Row(ACTIVE_MATCH, name, true);
    SetRows(rows);
    EXPECT_EQ(Lines().size(), 13) << "each section shows five rows; the finished ones also have a button for more from the server";
    SetRows(rows << Row(ACTIVE_MATCH, "Fatma", true));
    EXPECT_EQ(Lines()[6], "+1");
    // The empty section of the invitations is still the first layout, which makes this one index
    // 1.
    const View myTurn = View(Stage::SceneLayer()->findChildren<VersusListLayout*>()[1]).Find("rtContent");
    Button(myTurn.Children().last()).Click();
    EXPECT_EQ(Lines()[6], "Fatma");

    // The section stays unfolded while the rivals come and go.
    Say(rows.last(), MessageType::TEXT, Text("Selam"), "Fatma");
    // Row made Fatma offline; this message alone must turn her badge on, and the redraw must bring
    // up the text said before.
    Receive("vs_opponent_joined", QString(R"({"match_id": %1})").arg(rows.last().match_id).toUtf8());
    Run(0.1);
    ASSERT_EQ(Lines()[6], "Fatma");
    EXPECT_TRUE(myTurn.Children().last().Find("goOnlineBadge").IsActive());
    EXPECT_EQ(Label(myTurn.Children().last().Find("txtInfo")).Text(), "Selam");
}

TEST_F(VersusList, ARowSaysHowAMatchStandsAndWhatCanBeDone)
{
    const qint64 now = qint64(app->GetServerTime());
    VersusListItemData row = Row(ACTIVE_MATCH, "Ada", true);
    row.my_score = 2;
    row.opponent_score = 1;
    // The extra minute keeps the full five hours from falling to four while the test runs.
    row.exp_at = now + 5 * 3600 + 60;
    row.unseen_msg = 1;
    // The result starts with a bar because the badge for one unseen message shows without a
    // number. Three messages show the 3.
    EXPECT_EQ(Seen(Show(row)), "|Ada|5 sa|2. tur|2 - 1|btnPlayNow");
    // With 20 hours left the row doesn't mention the time.
    row.exp_at = now + 20 * 3600;
    row.unseen_msg = 3;
    EXPECT_EQ(Seen(Show(row)), "3|Ada|2. tur|2 - 1|btnPlayNow");
    // Five hours would be short enough to show, but the time is left out while the rival is to
    // play.
    row.exp_at = now + 5 * 3600;
    row.is_my_turn = false;
    EXPECT_EQ(Seen(Show(row)), "3|Ada|2. tur · Sıra onda|2 - 1");
    EXPECT_EQ(Seen(Show(Row(ACTIVE_MATCH, "", true))), "Rakip aranıyor|2. tur|0 - 0|btnPlayNow");

    EXPECT_EQ(Seen(Show(Row(INVITATION))), "Ada|Seni düelloya çağırdı|btnRoundAccept|btnRoundDecline");
    EXPECT_EQ(Seen(Show(Row(SUGGESTION_INVITE))), "Ada|Davet et|btnSendInvite");
    EXPECT_EQ(Seen(Show(Row(SUGGESTION_PLAY, ""))), "Rastgele rakip|Sana bir rakip bulalım|btnPlayNow");

    // The server says who has won, whatever the scores.
    row = Row(EXPIRED_MATCH);
    row.my_score = 6;
    // The player is on side 0 by default, so he has lost in spite of 6 - 0. Below, only his index
    // changes, and the same winner makes him the one who has won.
    row.winner_side = VersusPlayerSide::PLAYER_2;
    EXPECT_EQ(Seen(Show(row)), "Ada|Kaybettin|6 - 0|btnRematch");
    row.myPlayerIndex = 1;
    // The label of the sent request takes the place of the rematch button.
    row.is_request_sent = true;
    EXPECT_EQ(Seen(Show(row)), "Ada|Kazandın|6 - 0|goRequestSentLabel");
    row.winner_side = VersusPlayerSide::NONE;
    EXPECT_EQ(Seen(Show(row)), "Ada|Berabere|6 - 0|goRequestSentLabel");
}

TEST_F(VersusList, ARowShowsWhatWasSaidLast)
{
    ASSERT_TRUE(LoadBundles());
    VersusListItemData row = Row(ACTIVE_MATCH);
    // The row is captured by reference, so the changes made to it further down count in later
    // calls. The section cuts off the name in front and the round and score at the end, which
    // leaves what the row says between them.
    const auto said = [&](MessageType type, const MessageData& data, const QString& from = "ada") {
        Say(row, type, data, from);
        return Seen(Show(row)).section('|', 1, -3);
    };
    MessageData data;
    EXPECT_EQ(said(MessageType::TEXT, Text("Bu bir deneme!!")), "Bu bir deneme!!");
    // Fifteen characters fit, as the text above shows. This one has 21 and is cut after the
    // fifteenth, with dots added.
    EXPECT_EQ(said(MessageType::TEXT, Text("Bu bir deneme, uzunca"), "me"), "goYouText|Bu bir deneme, ...");
    EXPECT_EQ(said(MessageType::ATTACK, data), "Saldırı yok");
    data.count = 3;
    EXPECT_EQ(said(MessageType::ATTACK, data), "3 engelle saldırı");
    // The count of 3 is still set; the type of the message decides what is shown.
    data.emote_id = 1;
    EXPECT_EQ(said(MessageType::EMOTE, data), "imgChatMessage");
    EXPECT_EQ(said(MessageType::RESIGN, data), "") << "a resignation is not repeated: the result tells it";
    // The match is muted on the player's side, so the text is left out.
    row.mutes = {true, false};
    EXPECT_EQ(said(MessageType::TEXT, Text("Hey")), "");

    // Until somebody writes, the row tells how the match came about.
    row.mutes = {false, false};
    row.round = 1;
    row.myPlayerIndex = 1;
    row.matchup_type = VersusMatchupType::SUPER_LIKE;
    EXPECT_EQ(said(MessageType::TEXT, Text("Hey")), "goSuperLikeBadge|Hey");
    // The session keeps its last message, but this one is a minute older than the match. The row
    // must treat the match as one where nobody has written, which brings back the badge for a new
    // one.
    Say(row, MessageType::TEXT, Text("from the match before"), "ada", -60);
    EXPECT_EQ(Seen(Show(row)), "Ada|goNewBadge|goSuperLikeBadge|Eşleştiniz!|1. tur · Sıra onda|0 - 0");
}

// ---- What the rows do

TEST_F(VersusList, AnInvitationIsDeclinedOrBecomesAMatch)
{
    Peer ada{*server}, bora{*server};
    for (Peer* peer : {&ada, &bora}) {
        peer->SignUp(peer == &ada ? "Ada" : "Bora");
        // Both rivals get the same country, as the server can refuse a match with
        // "country_not_same".
        server->ChangeProfile(peer->account["uid"], {{"country", "TR"}});
        peer->Ask("vs_matchup_request", {{"req_type", "invite"}, {"vs_type", "1v1"}, {"to_id", "me"}}, "request_added");
    }
    OpenPage();
    // The title and two invitations make three lines.
    ASSERT_TRUE(RunUntil([] { return Lines().size() == 3; }));
    const auto* requests = Stage::SceneLayer()->findChild<VersusListLayout*>();
    // Either invitation may stand first, so the test looks which one it is and judges the rest by
    // that.
    const bool isAda = requests->GetFirstVisibleItem()->GetData().opponent->nickname == "Ada";
    Click(View(requests->GetFirstVisibleItem()).Find("btnRoundDecline"));
    Run(0.1);
    EXPECT_EQ(Lines(), QStringList({"DAVETLER", isAda ? "Bora" : "Ada"})) << "a declined invitation leaves the list at once";
    (isAda ? ada : bora).Hear("vs_invite_rejected");

    // The first row is asked for anew, because the list has changed since the first was declined.
    Click(View(requests->GetFirstVisibleItem()).Find("btnRoundAccept"));
    ASSERT_TRUE(Arrives("1v1_match_started"));
    EXPECT_FALSE(VersusOpponentSearchPanel::sInstance.isNull());
    EXPECT_EQ(app->GetVersusListData().size(), 1) << "the match has taken the place of the invitation";
    EXPECT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::VERSUS; }));
}

TEST_F(VersusList, AnInvitationThatIsGoneLeavesTheList)
{
    server->levers.silent = true;
    OpenPage();
    SetRows({Row(INVITATION)});
    Click(Find("btnRoundAccept"));
    // The second press must come after the first request has reached the server and before its
    // answer. Otherwise it would not show that presses are ignored meanwhile.
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
    Click(Find("btnRoundAccept"));
    ReceiveError("vs_matchup_request", "request_not_found");
    EXPECT_TRUE(app->GetVersusListData().isEmpty());
    EXPECT_EQ(server->asked["vs_matchup_request"], 1) << "a second press is ignored until the first is answered";
}

TEST_F(VersusList, ARivalWhoCameLaterIsKnownByName)
{
    VersusListItemData row = Row(ACTIVE_MATCH, "");
    // The id has to be the one in the message below; the number from Row would not match it.
    row.match_id = 5;
    SetRows({row});
    Receive("vs_opponent_found", R"({"match_id": 5, "opponent": {"uid": "ada"}, "players": ["me", "ada"]})");
    EXPECT_EQ(app->GetVersusListItem(5)->players, QStringList({"me", "ada"})) << "the row needs her uid for a rematch";
}

TEST_F(VersusList, AMatchOpensFromAnyPage)
{
    // The server must not answer by itself, as the test decides when the match arrives: first
    // unasked for, then after the press.
    server->levers.silent = true;
    OpenPage();
    const VersusListItemData row = Row(ACTIVE_MATCH, "Ada", true);
    SetRows({row, Row(FINISHED_MATCH, "Bora")});
    const auto isOpen = [] { return ScenesManager::Instance()->GetActiveScene() == Scenes::VERSUS; };
    ReceiveMatch(row.match_id);
    Run(0.5);
    EXPECT_FALSE(isOpen()) << "a duel that the player hasn't opened stays closed when it is read";
    const auto layouts = Stage::SceneLayer()->findChildren<VersusListLayout*>();
    Click(View(layouts[1]->GetFirstVisibleItem()).Find("btnPlayNow"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_match"] == 1; }));
    // The player leaves the page between the request and its answer. The duel he asked for must
    // open all the same.
    PageViewLayout::Instance()->SetMenuType(MainPageMenuType::SOCIAL);
    ReceiveMatch(row.match_id);
    EXPECT_TRUE(RunUntil(isOpen));
}

TEST_F(VersusList, WhoOnlyLooksAtADuelGetsNoQuestion)
{
    // The value is set in the account and in the app, so the two agree whichever of them is read.
    account.profile["total_vs"] = app->GetMyUser().totalVersusMatch = 5;        // no beginner, who always has to press "Play"
    for (const auto& [button, isPlayed] : {std::pair{"btnPlayNow", true}, {"btnListItem", false}, {"btnThis", false}}) {
        SCOPED_TRACE(button);
        OpenDuel();
        OpenPage();
        Run(0.5);
        // This button is reached through the second tab, which must be opened first. The name is a
        // plain pointer, so it is made a string to compare the letters and not the addresses.
        if (button == std::string("btnThis")) {
            Click(Stage::SceneLayer()->findChild<TabView*>()->GetTabsContainer().Children()[1]);
            Run(0.5);
        }
        Click(Find(button));
        ASSERT_TRUE(RunUntil([] { return ScenesManager::Instance()->GetActiveScene() == Scenes::VERSUS; }));
        // RunUntil tells whether the question came up within the three seconds. For the two ways
        // of only looking, the whole time passes and the result must be false.
        EXPECT_EQ(RunUntil([] { return VersusQuestionPanel::IsOpen(); }, 3), isPlayed);
        EXPECT_EQ(Find("btnPlay").IsDrawn(), !isPlayed);
    }
}

TEST_F(VersusList, ARematchIsAskedForOnceUnlessItIsRefused)
{
    server->levers.silent = true;
    OpenPage();
    SetRows({Row(FINISHED_MATCH)});
    // The label is looked up at each call, since the rows are made anew in between and an old view
    // would tell nothing.
    const auto isSent = [] { return Find("goRequestSentLabel").IsActive(); };
    Click(Find("btnRematch"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));
    // The event comes without new data, so the mark survives only if it is kept outside the
    // widget.
    BaseLayout::SendEvent(App::VERSUS_LIST_DATA_CHANGED_EVENT);
    Run(0.1);
    EXPECT_TRUE(isSent()) << "the mark stays when the list is made anew";
    ReceiveError("vs_matchup_request", "country_not_same");
    Run(0.1);
    EXPECT_FALSE(isSent());
}

TEST_F(VersusList, ARefusedMatchCostsNothingAndIsExplained)
{
    OpenPage();
    const Label energy(PageViewLayout::Instance()->GetPage(MainPageMenuType::VERSUS).Find("txtEnergyCount"));
    // The event stands in for the press of the button, so the page itself is tested without the
    // popup.
    BaseLayout::SendEvent(VersusPageController::RANDOM_BUTTON_CLICKED_EVENT);
    Run(1);
    // The price of 5 is taken from the shown energy before any refusal, and the refusal below must
    // bring back the full 25.
    EXPECT_TRUE(energy.Text().startsWith("20"));
    ReceiveError("vs_matchup_request", "country_not_same");
    Run(0.6);
    EXPECT_EQ(energy.Text(), "25/25");
    EXPECT_EQ(Label(Find("AlertPopup").Find("txtMessage")).Text(), LocalizationManager::GetString(Strings::SOCIAL_PAGE_ALERT_MESSAGE_COUNTRY_NOT_SAME));
    // The old alert has to go, or the next search could find it instead of the new one.
    Find("AlertPopup").Destroy();

    ReceiveError("vs_matchup_request", "not_enough_energy");
    Run(0.6);
    // Lacking energy is the one refusal here whose button leads somewhere: the alert closes and
    // the market opens.
    Click(Find("AlertPopup").Find("btnPositive"));
    Run(0.6);
    EXPECT_TRUE(Find("AlertPopup").IsNull());
    EXPECT_EQ(PageViewLayout::Instance()->GetActiveMenuType(), MainPageMenuType::MARKET);
}

// ---- More matches

TEST_F(VersusList, ARandomMatchCostsEnergyUnlessOneWaitsAlready)
{
    server->levers.silent = true;
    const int cost = app->GetParams().v1_random_energy_cost;
    const auto setEnergy = [this](int energy) {
        app->GetMyUser().energyCount = energy;
        app->TellMyUser(true);
    };
    // One less than the price must open the refill and start nothing; the exact price further down
    // is enough.
    setEnergy(cost - 1);
    View popup = Open<VersusListPopup>();
    Click(popup.Find("btnRandom"));
    Run(0.6);
    EXPECT_FALSE(Find("EnergyRefillPopup").IsNull());
    EXPECT_EQ(CountOf(VersusPageController::RANDOM_BUTTON_CLICKED_EVENT), 0);
    Find("EnergyRefillPopup").Destroy();

    setEnergy(cost);
    Click(popup.Find("btnRandom"));
    // The second press follows at once and must not cost a second match. The run after the first
    // request leaves it a second to show up.
    Click(popup.Find("btnRandom"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] > 0; }));
    Run(1);
    EXPECT_EQ(server->asked["vs_matchup_request"], 1);
    EXPECT_EQ(CountOf(VersusPageController::RANDOM_BUTTON_CLICKED_EVENT), 1);
    // The refusal ends the running request, so the popup takes presses again for the next step.
    ReceiveError("vs_matchup_request", "has_active_match");
    Run(0.1);
    Find("AlertPopup").Destroy();

    // Who closes the sheet at once pays nothing.
    Click(popup.Find("btnRandom"));
    // The popup closes right after the press, before a request goes out. The count of requests
    // must still be 1 after a second's wait.
    PressBackKey();
    Run(1);
    EXPECT_TRUE(Find("VersusListPopup").IsNull());
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_matchup_request"] == 1; }));

    // Without any energy a new match is impossible. A match still waiting for its rival is opened
    // instead, so the app asks for "vs_match" and the price doesn't matter.
    setEnergy(0);
    const VersusListItemData waiting = Row(ACTIVE_MATCH, "", true);
    app->SetVersusListData({waiting});
    popup = Open<VersusListPopup>();
    Click(popup.Find("btnRandom"));
    EXPECT_TRUE(RunUntil([this] { return server->asked["vs_match"] == 1; }));
    ReceiveMatch(waiting.match_id);
    Run(1);
    EXPECT_TRUE(Find("VersusListPopup").IsNull());
}

TEST_F(VersusList, ABeginnerIsShownTheWayOnceEach)
{
    // Two duels make the player a beginner, and the match on his turn gives the second hint
    // something to point at.
    app->GetMyUser().totalVersusMatch = 2;
    app->SetVersusListData({Row(ACTIVE_MATCH, "Ada", true)});
    const auto hints = [] {
        // Each call opens a new popup, so what has been shown must be remembered outside it. The
        // hints come one per opening: first the random button, then the waiting match, then none.
        const View popup = Open<VersusListPopup>();
        const QString seen = QString(popup.Find("goRandomBtnTutorialAnimator").IsActive() ? "random " : "") + (popup.Find("fingerTapTutorialAnimator").IsActive() ? "continue" : "");
        popup.Destroy();
        Run(0.1);
        return seen;
    };
    EXPECT_EQ(hints(), "random ");
    EXPECT_EQ(hints(), "continue");
    EXPECT_EQ(hints(), "");
}

TEST_F(VersusList, Pictures)
{
    ASSERT_TRUE(LoadBundles());
    server->levers.silent = true;
    QList<VersusListItemData> rows{Row(INVITATION, "Oğuzhan Büyükçelebioğlu"), Row(ACTIVE_MATCH, "Işıl Ağaoğlu", true), Row(ACTIVE_MATCH, "Ada Güneş", true), Row(ACTIVE_MATCH, "Mert"),
                                   Row(ACTIVE_MATCH, "", true), Row(ACTIVE_MATCH, "Şule Çağlayan Öztürk"), Row(FINISHED_MATCH, "Deniz"), Row(EXPIRED_MATCH, "Barış")};
    rows[0].opponent->status = rows[1].opponent->status = UserStatusType::ONLINE;
    // As in the test of the texts, the minute keeps "5 hours" steady while the pictures are taken.
    rows[1].exp_at = qint64(app->GetServerTime()) + 5 * 3600 + 60;
    rows[1].unseen_msg = 3;
    Say(rows[1], MessageType::TEXT, Text("Hazırlıklı gel."), "isil");
    rows[2].round = 1;
    rows[2].matchup_type = VersusMatchupType::SUPER_LIKE;
    rows[3].my_score = 2;
    MessageData data;
    data.count = 3;
    Say(rows[3], MessageType::ATTACK, data, "me");
    // The same data goes into the next message with its count still at 3; the type makes it an
    // emote.
    data.emote_id = 2;
    Say(rows[5], MessageType::EMOTE, data, "me");
    rows[6].my_score = rows[6].opponent_score = 1;
    rows[6].winner_side = VersusPlayerSide::NONE;
    rows[7].is_request_sent = true;
    rows[7].winner_side = VersusPlayerSide::PLAYER_2;
    for (const QString country : {"US", "TR"}) {
        SetLanguage(country);
        // The rows of the first language are still in the app on the second pass, and the picture
        // of the empty page needs them gone.
        app->SetVersusListData({});
        OpenPage();
        Run(0.5);
        Picture("duels_empty_" + country.toLower());
        SetRows(rows);
        Picture("duels_" + country.toLower());
        // The popup lies over the page, so the page has to be pictured before it opens.
        Open<VersusListPopup>();
        Picture("more_duels_" + country.toLower());
    }
}
