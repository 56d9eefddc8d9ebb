/*
 * Plays the private chats from the list of conversations to the open panel, against a test server
 * on which two other accounts write to the player. Tests let those accounts talk through the
 * server, wait for the message that reaches the game, and then read the texts on the screen.
 * Refused requests, a silent server and cut connections are set up on the server's side. Since
 * "messages" collects what has arrived, a test clears it where it must wait for a new message of a
 * kind that came before.
 */
#include "Chats.h"
#include "Friends.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "mainscene/MainSceneController.h"
#include "protocol/ProjectSettings.h"
#include "social/chat/MessagesPageController.h"
#include "social/chat/PrivateChatPanel.h"
#include "social/chat/ReportUserPopup.h"
#include "ui/RecyclerView.h"
#include <QQuickWindow>

// The player on the page of the messages. Ada is a friend, Can a stranger.
class PrivateChat : public SignedInGame
{
protected:
    // Runs before SetUp signs the player in, so the game never gets to see the welcome messages.
    // The two accounts below are created even earlier, as members.
    PrivateChat()
    {
        auto& chats = server->Get<server::Chats>();
        // Moving the player's "from" up to the count hides the conversation so far from him.
        // Otherwise these chats would be in each list and each number.
        for (const std::string& bot : chats.Partners("me"))         // deletes the messages with which bots have welcomed the player
            chats.Of("me", bot)["me"]["from"] = chats.Of("me", bot)["count"];
    }
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        server->Get<server::Friends>().Set(*server, "me", "ada", "accepted");
        // Has to be set before the scene starts, because it decides which page the scene opens
        // with.
        PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::SOCIAL;
        StartScene(Scenes::MAIN);
    }

    // Goes the way of a real message: the server handles it for the sender and passes it on to the
    // player.
    void Say(server::Account& who, const std::string& text) { server->Ask(who, "send_chat_msg", {{"to_id", "me"}, {"type", "text"}, {"body", text}}); }
    // Adds earlier messages between the player and Ada, and lets the game read the conversations
    void Remember(int count)
    {
        // Every third message, beginning with number 0, is the player's own. The times rise by
        // 1000 from one to the next, so of 70 messages number 69 is the newest.
        for (int i = 0; i < count; ++i)
            server->Get<server::Chats>().Add(i % 3 ? ada : account, i % 3 ? "me" : "ada", {{"type", "text"}, {"body", "no. " + std::to_string(i)}}, server->Now() - 1000 * (count - i));
        // The messages were put straight into the server's store, which tells the game nothing, so
        // it has to ask.
        app->AskForChatSessions();
        EXPECT_TRUE(Arrives("chat_sessions"));
    }
    View OpenChat(const char* uid)
    {
        MessagesPageController::OpenChat(uid);
        // The panel may have to wait until the messages are read, so it is not expected at once.
        EXPECT_TRUE(RunUntil([] { return !Panel().IsNull(); }));
        Run(0.6);
        return Panel();
    }
    void Lose()
    {
        // The address changes before the sockets close. In the other order the game could sign in
        // again at once.
        ProjectSettings::SetApiUrlAndPort("127.0.0.1", "1");
        server->CloseSockets();
        ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    }
    void ComeBack()
    {
        ProjectSettings::SetApiUrlAndPort(QString::fromStdString(server->Host()), QString::number(server->Port()));
        // Forgets the login_info of the first sign-in, which would end the wait below too early.
        messages.clear();
        ASSERT_TRUE(Arrives("login_info"));
        Run(0.5);
    }

    // Looked up anew at each call, so it is null when no chat is open and never a panel from
    // before.
    static View Panel() { return BaseLayout::GetSafeArea().Find("PrivateChatPanel"); }
    // Returns the bare widget, which lives only as long as its view; do not keep it after the
    // panel has closed.
    static RecyclerView* List(const View& owner, const char* name = "rtScrollView") { return Widget<RecyclerView>(owner.Find(name)).operator->(); }
    static ScrollView Area() { return List(Panel())->Area(); }
    // The list keeps rows just for what it displays, so these are the texts in view and not the
    // whole conversation.
    static QStringList Texts(RecyclerView* list, const char* label)
    {
        QStringList texts;
        for (const View& row : list->GetDisplayItems())
            texts.append(Label(row.Find(label)).Text());
        return texts;
    }
    static void ShowMessages() { MainSceneController::GO_TO_PRIVATE_CHAT_EVENT.Send(); }
    static QStringList Lines() { return Texts(List(Panel()), "txtMessage"); }
    // Reads the alert and takes it away, so the next call tells whether a new one has come.
    // Without an alert the text is empty.
    static QString AlertText()
    {
        const View alert = BaseLayout::GetSafeArea().Find("AlertPopup");
        const QString text = Label(alert.Find("txtMessage")).Text();
        if (alert)
            alert.Destroy();
        return text;
    }
    static void TypeAndSend(const QString& text)
    {
        Click(Panel().Find("aifChat"));
        Type(text);
        Click(Panel().Find("btnSendMessage"));
    }

    // The name has markup in it, to show that names appear as they were typed and are not
    // formatted.
    server::Account& ada = server->accounts->Create("ada", "<b>Ada</b>", "TR", 2);
    server::Account& can = server->accounts->Create("can", "Can", "TR", 3);
};

TEST_F(PrivateChat, TheListShowsWhatIsNew)
{
    // Up to 30 characters are shown. The first text has 31 and loses its last one, the second has
    // exactly 30 and stays whole. In the third the cut would fall into an emoji made of several
    // units, so it is made before it, after 29.
    const struct { const char* text; const char* shown; } cases[] = {
        {"<i>thirty letters, no more!</i>", "<i>thirty letters, no more!</i..."},
        {"123456789012345678901234567890", "123456789012345678901234567890"},
        {"12345678901234567890123456789👍🏽!", "12345678901234567890123456789..."}};
    for (const auto& c : cases) {
        Say(ada, c.text);
        ASSERT_TRUE(Arrives("chat_msg_received"));
        messages.clear();
        EXPECT_EQ(Texts(List(View(Stage::SceneLayer()), "rtChatSessions"), "txtLastMessage"), QStringList(QString(c.shown)));
    }
    Say(can, "Selam");
    ASSERT_TRUE(Arrives("chat_msg_received"));
    const auto rows = [] { return List(View(Stage::SceneLayer()), "rtChatSessions"); };
    const auto unread = [] { return Label(View(PageViewLayout::Instance()).Find("txtMessageCount")).Text(); };
    // Ada has written three messages and Can one, but conversations are counted, not messages.
    EXPECT_EQ(unread(), "2");
    OpenChat("ada");
    ASSERT_TRUE(Arrives("set_last_read_msg_id"));
    EXPECT_EQ(unread(), "1");
    TypeAndSend("Merhaba");
    ASSERT_TRUE(Arrives("chat_msg_sent"));
    Run(0.1);
    EXPECT_EQ(unread(), "1") << "the player's own message is not unread";
    EXPECT_EQ(Texts(rows(), "txtUsername"), (QStringList{"<b>Ada</b>", "Can"}));
    // One report was enough: the player's own message does not cause another.
    EXPECT_EQ(server->asked["set_last_read_msg_id"], 1);

    const auto when = [] { return Texts(List(Panel()), "txtSender").last(); };
    const QString before = when();
    // The times are told relative to now, so after more than two minutes they must read
    // differently without any new message.
    Run(125);
    EXPECT_NE(when(), before) << "the times move on";
    EXPECT_NE(Texts(rows(), "txtLastMessageTime").first(), before);
}

TEST_F(PrivateChat, OldMessagesComeWhileHeScrollsAndNothingJumps)
{
    Remember(70);
    OpenChat("ada");
    EXPECT_EQ(Lines().last(), "no. 69");
    EXPECT_EQ(server->asked["read_chat_session_msgs"], 1);
    // The first attempt fails; scrolling asks again.
    server->levers.faults = {{.name = "read_chat_session_msgs", .kind = Levers::Fault::Refuse}};
    QSet<QString> seen;
    for (int i = 0; i < 2000 && !seen.contains("no. 0"); ++i) {
        // Follows the row in the middle of the view through one step. Older messages may be put in
        // above it meanwhile, and it must keep both its text and its place.
        const QList<View> rows = List(Panel())->GetDisplayItems();
        const View row = rows.at(rows.size() / 2);
        const QString text = Label(row.Find("txtMessage")).Text();
        const double place = row.WorldPosition().y();
        Run(0.02);
        EXPECT_EQ(Label(row.Find("txtMessage")).Text(), text);
        EXPECT_NEAR(row.WorldPosition().y(), place, 1) << qPrintable(text);
        const QStringList lines = Lines();
        // Collects over all steps what was ever in view, since the list never displays everything
        // at once.
        seen.unite(QSet(lines.cbegin(), lines.cend()));
        const double offset = Area().Offset().y();
        // Goes up by 60 at a time. At the end it jumps back to 30, because the game asks for older
        // messages when the list is scrolled, and a list at rest would not ask again after the
        // refusal.
        Area().SetOffset({0, offset > 0 ? qMax(0.0, offset - 60) : 30});        // at the upper end the list is moved to and fro, as by a finger
    }
    EXPECT_EQ(seen.size(), 70);
    // The size of the stored list is checked as well as the set of texts, in which a message that
    // came twice would not show.
    EXPECT_EQ(app->GetPrivateChatMessages("ada")->size(), 70);
    Area().SetNormalizedPosition(1);
    Run(0.5);
    // The chat is read 20 at a time: one request at the opening, one that was refused, and three
    // that bring the count to 40, 60 and 70.
    EXPECT_EQ(server->asked["read_chat_session_msgs"], 5) << "the game stops asking when there are no older messages";
}

TEST_F(PrivateChat, NothingIsLostOrDoubledWhileHeIsAway)
{
    Remember(30);
    // Two missed messages fit into one reading and join what the game has. Thirty do not, so a gap
    // would be left between the old and the new ones.
    for (const int missed : {2, 30}) {
        OpenChat("ada");
        // This message gets lost on its way.
        server->levers.silent = true;
        TypeAndSend("Duydun mu?");
        Run(0.2);
        // The field is emptied on sending, before any answer, so the text must be kept elsewhere
        // until it is confirmed.
        EXPECT_EQ(InputField(Panel().Find("aifChat")).Text(), "");
        Lose();
        TypeAndSend("nobody hears this");
        server->levers.silent = false;
        // Put into the store without a word to the game, as for a player who is not connected.
        for (int i = 0; i < missed; ++i)
            server->Get<server::Chats>().Add(ada, "me", {{"type", "text"}, {"body", "missed " + std::to_string(i)}}, server->Now() + i);
        Say(ada, "waits for him");
        // In the first turn a message from another chat comes too, which must not end up in this
        // one. In the second turn the first reading after the return fails.
        if (missed == 2)
            Say(can, "somebody else");
        else
            server->levers.faults = {{.name = "read_chat_session_msgs", .kind = Levers::Fault::Refuse}};      // the next message makes the game ask again
        ComeBack();
        ASSERT_TRUE(missed == 2 || Arrives("refused"));
        const QString live = QString("after %1").arg(missed);
        Say(ada, live.toStdString());
        // This message arrives live. It must come after the missed ones, not before or between
        // them.
        ASSERT_TRUE(RunUntil([live] { return Lines().last() == live; }));
        Run(0.6);
        EXPECT_EQ(Lines().sliced(Lines().size() - 3), (QStringList{QString("missed %1").arg(missed - 1), "waits for him", live}));
        // Only the beginning is compared, because a second text was sent after this one while the
        // connection was gone.
        EXPECT_TRUE(InputField(Panel().Find("aifChat")).Text().startsWith("Duydun mu?")) << "the lost text is back in the field, and can be sent again";
        QSet<QString> ids;
        for (const PrivateMessage& message : *app->GetPrivateChatMessages("ada"))
            ids.insert(message.id);
        // The set has each id once, so equal sizes mean that no message is there twice.
        EXPECT_EQ(ids.size(), app->GetPrivateChatMessages("ada")->size());
        // In the first turn 20 old ones are joined by four new ones: two missed, the one that
        // waited and the live one. In the second only the newest 20 remain.
        EXPECT_EQ(ids.size(), missed == 2 ? 20 + 4 : 20) << "messages from before a gap are dropped, and read again when they are scrolled to";
        EXPECT_FALSE(Lines().contains("somebody else"));
        PressBackKey();
        Run(0.6);
        EXPECT_TRUE(Panel().IsNull());
    }
}

TEST_F(PrivateChat, AStrangerIsAcceptedOrRefused)
{
    // The refusal comes first and closes its panel, so that the accepted chat is still open for
    // the lines after the loop.
    for (const bool isAccepted : {false, true}) {
        messages.clear();
        Say(isAccepted ? can : server->accounts->Create("eve", "Eve", "TR", 4), "Selam");
        ASSERT_TRUE(Arrives("chat_msg_received"));
        OpenChat(isAccepted ? "can" : "eve");
        EXPECT_TRUE(Panel().Find("requestContainer").IsActive());
        Click(Panel().Find(isAccepted ? "btnAcceptRequest" : "btnRejectRequest"));
        ASSERT_TRUE(Arrives(isAccepted ? "accepted" : "chat_session_deleted"));
        Run(0.6);
        // Refusing deletes the conversation and closes the panel; accepting keeps both and only
        // removes the request.
        EXPECT_EQ(Panel().IsNull(), !isAccepted);
        EXPECT_EQ(app->GetChatSessions().size(), isAccepted ? 1 : 0);
    }
    EXPECT_FALSE(Panel().Find("requestContainer").IsActive());
    TypeAndSend("Merhaba");
    EXPECT_TRUE(RunUntil([] { return Lines() == QStringList({"Selam", "Merhaba"}); }));
}

TEST_F(PrivateChat, WhyHeMayNotWriteIsSaidAndHisWordsStay)
{
    // Each reason has its own text, but only "blocked" also shows the red label.
    const struct { const char* error; Strings text; bool isRed; } cases[] = {
        {"waiting_opponent_response", Strings::WAITING_FOR_OPPONENT_RESPONSE, false},
        {"not_friend", Strings::PRIVATE_CHAT_PANEL_NOT_FRIEND, false},
        {"blocked", Strings::PRIVATE_CHAT_PANEL_BLOCKED, true}};
    OpenChat("ada");
    for (const auto& c : cases) {
        server->levers.faults = {{.name = "send_chat_msg", .kind = Levers::Fault::Refuse, .error = c.error}};
        // The words of the turn before were left in the field, and typing would add to them.
        InputField(Panel().Find("aifChat")).SetText("");
        TypeAndSend("Selam");
        ASSERT_TRUE(Arrives(c.error));
        const QString reason = LocalizationManager::GetString(c.text, {"<b>Ada</b>"});
        EXPECT_EQ(AlertText(), reason);
        EXPECT_EQ(InputField(Panel().Find("aifChat")).Text(), "Selam");
        // The button that now covers the field gives the same reason again when it is tapped.
        Click(Panel().Find("btnBlockedChat"));
        EXPECT_EQ(AlertText(), reason);
        EXPECT_EQ(Panel().Find("txtBlocked").IsActive(), c.isRed);
        // A message from Ada shows that she can be answered, so the cover goes away without
        // another attempt to send.
        Say(ada, "Selam sana da");
        EXPECT_TRUE(RunUntil([] { return !Panel().Find("btnBlockedChat").IsActive(); }));
        EXPECT_FALSE(Panel().Find("txtBlocked").IsActive());
    }
}

TEST_F(PrivateChat, TheMenuDeletesBlocksAndReports)
{
    Say(ada, "Selam");
    ASSERT_TRUE(Arrives("chat_msg_received"));
    OpenChat("ada");
    // Opens the menu, taps one of its buttons and waits for the server's answer. The same button
    // blocks and unblocks, so the answer tells which of the two has happened.
    const auto choose = [this](const char* button, const char* answer) {
        Click(Panel().Find("btnOpenOptions"));
        Run(0.4);
        Click(Panel().Find(button));
        EXPECT_TRUE(Arrives(answer)) << button;
        Run(0.6);
    };
    choose("btnBlock", "user_blocked");
    TypeAndSend("Selam");
    ASSERT_TRUE(Arrives("blocked"));
    // Called here to clear the alert away, which would cover the menu.
    AlertText();
    EXPECT_TRUE(Panel().Find("btnBlockedChat").IsActive());
    choose("btnBlock", "user_unblocked");
    EXPECT_FALSE(Panel().Find("btnBlockedChat").IsActive());
    EXPECT_TRUE(app->GetMyUser().blockeds.isEmpty());

    Click(Panel().Find("btnOpenOptions"));
    Run(0.4);
    Click(Panel().Find("btnReport"));
    Run(0.5);
    const View popup = BaseLayout::GetSafeArea().Find("ReportUserPopup");
    // The fault serves for one request. The popup stays open after the refusal, so the second tap
    // on the same button can succeed.
    server->levers.faults = {{.name = "report_user", .kind = Levers::Fault::Refuse}};
    Click(popup.Find("sendButton"));
    ASSERT_TRUE(Arrives("refused"));
    EXPECT_EQ(AlertText(), LocalizationManager::GetString(Strings::API_ERROR_MESSAGE_UNKNOWN));
    Click(popup.Find("sendButton"));
    ASSERT_TRUE(Arrives("user_reported"));
    EXPECT_EQ(AlertText(), LocalizationManager::GetString(Strings::REPORT_USER_REPORTED_DESC));
    Run(0.6);
    EXPECT_EQ(AlertText(), "") << "the player is told only once";

    choose("btnDeleteChat", "chat_session_deleted");
    EXPECT_TRUE(Panel().IsNull());
    EXPECT_TRUE(app->GetChatSessions().isEmpty());
}

TEST_F(PrivateChat, OnlyTheChatThatHeOpenedLastIsShown)
{
    Say(ada, "Selam");
    Say(can, "Hey");
    ASSERT_TRUE(Arrives("chat_msg_received"));
    const auto name = [] { return Label(Panel().Find("txtFriendName")).Text(); };
    // Opening this chat once brings its messages into memory, so it can be shown later without
    // waiting.
    OpenChat("can");
    PressBackKey();
    Run(0.6);
    MessagesPageController::OpenChat("ada");        // the game still has to read these messages
    MessagesPageController::OpenChat("can");        // these are in memory
    // The answer awaited here is the one for Ada's chat. It comes when Can's is already chosen,
    // and must not bring hers to the front.
    messages.clear();
    ASSERT_TRUE(Arrives("session_msgs"));
    Run(0.6);
    EXPECT_EQ(name(), "Can");
    // Nothing was sent from the open chat, so the refusal belongs to another one and must not
    // cover this one's field.
    ReceiveError("send_chat_msg", "blocked");       // a message to somebody else is refused
    EXPECT_FALSE(Panel().Find("btnBlockedChat").IsActive());
}

TEST_F(PrivateChat, HeMayWriteAgainWhenTheOtherNoLongerBlocksHim)
{
    Say(ada, "Selam");
    for (const bool isBlocked : {true, false}) {
        // The chat is closed when this happens, so the panel has to learn the state each time it
        // opens.
        server->Ask(ada, isBlocked ? "block_user" : "unblock_user", {{"uid", "me"}});
        OpenChat("ada");
        EXPECT_EQ(Panel().Find("btnBlockedChat").IsActive(), isBlocked);
        PressBackKey();
        Run(0.6);
    }
}

TEST_F(PrivateChat, ThePageOfFriendsTellsWhatWaits)
{
    const auto find = [](const char* name) { return View(Stage::SceneLayer()).Find(name); };
    EXPECT_FALSE(find("btnFriendRequests").Find("txtCount").IsActive());
    server->Ask(can, "send_friend_request", {{"uid", "me"}});
    ASSERT_TRUE(Arrives("friend_request_received"));
    Run(0.1);
    EXPECT_EQ(Label(find("btnFriendRequests").Find("txtCount")).Text(), "1");

    EXPECT_TRUE(Label(find("txtBtnShare")).Text().contains("50"));
    EXPECT_TRUE(find("goShareAndEarnCoinIcon").IsActive());
    User me = app->GetMyUser();
    // With as many claims as the limit allows, the button loses both the reward and its coin icon.
    me.shareRewardClaimCnt = app->GetParams().max_share_reward_count;
    app->SetMyUser(me);
    Run(0.1);
    EXPECT_EQ(Label(find("txtBtnShare")).Text(), LocalizationManager::GetString(Strings::SOCIAL_PAGE_SHARE)) << "nothing is left to earn";
    EXPECT_FALSE(find("goShareAndEarnCoinIcon").IsActive());

    const QString sent = LocalizationManager::GetString(Strings::FRIENDS_PANEL_DUEL_INVITE_SENT_ALERT);
    // Only an invitation that was sent is confirmed with an alert; the other two answers pass
    // without one.
    const struct { const char* status; QString text; } cases[] = {{"sent", sent}, {"accept", ""}, {"reject", ""}};
    for (const auto& c : cases) {
        Receive("request_added", QString(R"({"type": "invite", "status": "%1"})").arg(c.status).toUtf8());
        EXPECT_EQ(AlertText(), c.text) << c.status;
    }
}

TEST_F(PrivateChat, Pictures)
{
    Say(can, "Selam");
    Say(ada, "Taktik bu! Akşam bir düello daha yapalım mı?");
    const auto show = [this](const QString& name, const std::function<void()>& what) {
        PictureInBothLanguages(name, [this, what] {
            // A language other than Turkish gets the US catalogues, so the texts fit the language
            // of the picture.
            LoadCatalogues(LocalizationManager::GetLanguageCode() == "TR" ? "TR" : "US");
            PageViewLayout::DEFAULT_SELECTED_MENU_TYPE = MainPageMenuType::SOCIAL;
            // The scene starts again for each picture and language, which also closes the panel of
            // the picture before.
            ScenesManager::Instance()->StartScene(Scenes::MAIN);
            Run(1);
            // Runs once per language, so whatever a picture needs, such as a refusal by the
            // server, is set up inside it.
            what();
            Run(0.7);
        });
    };
    show("social_friends", [] {});
    show("social_messages", [] { ShowMessages(); });
    show("private_chat", [this] {
        OpenChat("ada");
        TypeAndSend("Olur, dokuzda buradayım.");
        Run(0.5);
        Click(Panel().Find("btnOpenCloseEmojiPanel"));
    });
    show("private_chat_menu", [this] {
        OpenChat("ada");
        Click(Panel().Find("btnOpenOptions"));
    });
    show("private_chat_request", [this] { OpenChat("can"); });
    show("private_chat_blocked", [this] {
        OpenChat("ada");
        server->levers.faults = {{.name = "send_chat_msg", .kind = Levers::Fault::Refuse, .error = "blocked"}};
        TypeAndSend("Selam");
        ASSERT_TRUE(Arrives("blocked"));
        // Takes the alert out of the picture, so that the covered field can be seen.
        AlertText();
    });
    show("report", [] { ReportUserPopup::Create(BaseLayout::GetSafeArea())->SetCancelable(true)->Show(); });
}
