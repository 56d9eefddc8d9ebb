/*
 * Drives the chat of a match from both ends: taps and typed text going out, and server messages
 * coming in as history lines or as bubbles on the players' cards. The fixture signs a player in,
 * puts "me" and "ada" into a match and collects in one list what a phrase drawer reports. Incoming
 * talk is fed in as match_msgs_received messages, and Run() lets time pass between steps so that
 * animations and time limits can finish. Results are read back from the widgets or from counts of
 * events and requests, while the last test takes pictures.
 */
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "match/BoosterChatPanel.h"
#include "match/GameEndPanel.h"
#include "match/MatchChatLayout.h"
#include "match/PlayerStripLayout.h"
#include "match/QuestionPanel.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "protocol/Catalogues.h"
#include "unshown/PrivateChatItemLayout.h"
#include <QQuickWindow>

// The fixture is itself the listener of the drawers it makes, so a test finds in heard both what
// was sent and that the drawer closed.
class MatchChat : public SignedInGame, public IQuickChatPanelEvents
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        ASSERT_TRUE(LoadBundles());
        // The drawer puts the first of these on its sticker button, hence the "reaction 4" that
        // the tap test expects.
        app->GetMyUser().customization.reactions = {4, 7, 2};
        auto match = std::make_shared<MatchData>();
        for (const char* uid : {"me", "ada"}) {
            Player player;
            player.uid = uid;
            player.nickname = uid;
            // The list is still empty when "me" is made, who gets avatar 1; "ada" gets 2. Both use
            // emote pack 2, which is why emote 8 appears in the history as emote_2_8.
            player.customization.avatar_id = match->players.empty() ? 1 : 2;
            player.customization.emote_pack = 2;
            match->players.push_back(player);
        }
        app->SetMatchData(match);
    }
    // Each callback adds one entry, so the order in heard is the order of the calls: a tap gives
    // its message first and "closed" second.
    void OnEmojiClicked(int itemId) override { heard.append("emote " + QString::number(itemId)); }
    void OnStickerClicked(int itemId) override { heard.append("reaction " + QString::number(itemId)); }
    void OnQuickMessageClicked(const QuickTextMessage& phrase) override { heard.append(phrase.title); }
    void OnChatPopupCanceled() override { heard.append("closed"); }

    // The drawer is laid out but not opened. Its height and buttons can be read at once, while a
    // test that taps it calls Show() first and waits.
    QuickChatLayout* MakeDrawer(const QList<QuickTextMessage>& phrases)
    {
        auto* drawer = BaseLayout::FromTemplate<QuickChatLayout>("Prefabs/Items/QuickChatLayout", BaseLayout::GetSafeArea());
        drawer->AddListener(this)->SetData(phrases);
        View(drawer).SetLocalPosition({0, -700});
        drawer->SetCancelable<QuickChatLayout>(true);
        Run(0.1);
        return drawer;
    }
    BoosterChatPanel* MakePanel(bool isOnlyKeyboard)
    {
        auto* panel = BaseLayout::FromTemplate<BoosterChatPanel>("Prefabs/Panels/BoosterChatPanel", BaseLayout::GetSafeArea());
        // Set before the first Run(), so the panel starts in the wanted form: the single line over
        // the keyboard, or the chat with its history.
        panel->isOnlyKeyboard = isOnlyKeyboard;
        panel->SetCancelable<BoosterChatPanel>(true, true, false);
        Run(0.1);
        return panel;
    }
    // The text is put into the JSON as it stands, so it must hold no quote or backslash. The id is
    // the number of an emote or reaction; a text leaves it at 0.
    void Say(const char* uid, const char* type, const char* text, int id = 0)
    {
        Receive("match_msgs_received", QString(R"({"uid": "%1", "type": "%2", "text": "%3", "msg_id": %4})").arg(uid, type, text).arg(id).toUtf8());
        Run(0.1);
    }
    // The lines of a chat from the top: the player's own begin with "> ", and a picture is its name in brackets.
    static QStringList Read(const View& panel)
    {
        QStringList lines;
        // A missing btnProfile marks the player's own row, and an active imgMessage marks a
        // picture. Emote 8 from "me" therefore reads "> [emote_2_8]".
        for (const View& row : Widget<RecyclerView>(panel.Find("rtScrollView"))->GetDisplayItems())
            lines.append((row.Find("btnProfile") ? "" : "> ") + (row.Find("imgMessage").IsActive() ? "[" + Image(row.Find("imgMessage")).GetSprite().Name() + "]" : Label(row.Find("txtMessage")).Text()));
        return lines;
    }

    static View CardOf(const View& panel, const char* uid) { return View(Widget<PlayerStripLayout>(panel.Find("mPlayers"))->GetPlayerLayout(uid)); }

    QStringList heard;
};

TEST_F(MatchChat, LongPhrasesTakeTwoOfThreeColumns)
{
    // Each place is a cell of a grid with three columns, counted from 0 along the rows. A long
    // phrase has its centre 155 left or right of the middle and reads as column 0 or 2. Four short
    // and two long phrases fill the rows s0 L2, then L3 s5, then s6 s7. The growth is 80 without
    // rows, 190 for two rows and 300 for three.
    const struct { int shortOnes, longOnes; QString places; int growth; } cases[] = {
        {4, 2, "s0 s5 s6 s7 L2 L3", 300}, {3, 1, "s0 s3 s4 L2", 190}, {4, 0, "s0 s1 s2 s3", 190}, {0, 3, "L2 L3 L8", 300}, {0, 0, "", 80}};
    for (const auto& c : cases) {
        QuickChatLayout* drawer = MakeDrawer({});
        // The height of a drawer without phrases is the base, so only differences count: three
        // rows must add 300 - 80 = 220.
        const double empty = drawer->height();
        View(drawer).Destroy();
        QList<QuickTextMessage> phrases;
        // Both titles are 14 characters long as written. The first must still count as short, so
        // the space in front of it may not be counted, while the two spaces inside the other one
        // are.
        for (int i = 0; i < c.shortOnes + c.longOnes; ++i)
            phrases.append({.id = i, .title = i < c.shortOnes ? " 13 characters" : "14  characters", .modes = {}});
        drawer = MakeDrawer(phrases);
        EXPECT_EQ(drawer->height() - empty, c.growth - 80) << "the drawer grows with the rows of phrases";
        QStringList places;
        for (const View& button : View(drawer).Find("mSmallSendMessageRef").Parent().Children()) {
            const QPointF place = button.AnchoredPosition();
            const bool isLong = qAbs(place.x()) == 155;
            const int column = place.x() < 0 ? 0 : place.x() > 0 ? 2 : 1;
            // The first row lies at -110 and the rows are 130 apart. A button at x 0 and y -240 is
            // in row 1, column 1, and so in cell 1 + 3 = 4.
            places.append((isLong ? "L" : "s") + QString::number(column + 3 * qRound((-110 - place.y()) / 130)));
        }
        EXPECT_EQ(places.join(' '), c.places);
        drawer->SetData({phrases});
        EXPECT_EQ(View(drawer).Find("mSmallSendMessageRef").Parent().Children().size(), phrases.size()) << "the drawer is filled only once";
        View(drawer).Destroy();
    }
}

TEST_F(MatchChat, WhateverIsTappedGoesOutOnceASecondAndClosesTheDrawer)
{
    QuickChatLayout* drawer = MakeDrawer({{.id = 5, .title = "Vay be!", .modes = {}}});
    const View phrase = View(drawer).Find("mSmallSendMessageRef").Parent().Children().first();
    const QList<View> emotes = View(drawer).Find("mGridLayout").Children();
    ASSERT_EQ(emotes.size(), 8);
    EXPECT_EQ(emotes[0].GetWidth(), 120);
    const struct { View button; const char* message; } cases[] = {{emotes[2], "emote 3"}, {View(drawer).Find("mStickerButton"), "reaction 4"}, {phrase, "Vay be!"}};
    for (const auto& [button, message] : cases) {
        heard.clear();
        drawer->Show();
        Run(0.4);
        Click(button);
        // This tap follows the first one at once and must leave no entry of its own.
        Click(emotes[0]);
        Run(0.3);
        EXPECT_EQ(heard, (QStringList{message, "closed"}));
        EXPECT_FALSE(drawer->IsOpen());
        // Only about 0.7 seconds have passed since the message went out, so both taps below are
        // refused, and a refused tap leaves the drawer open.
        drawer->Show();
        Run(0.4);
        Click(emotes[0]);
        Click(phrase);
        EXPECT_EQ(heard.size(), 2) << "nothing goes out within a second of the last message";
        EXPECT_TRUE(drawer->IsOpen());
        // Lets the waiting time run out; otherwise the first tap of the next case would be refused
        // too.
        Run(1);
    }
    heard.clear();
    // The drawer is still open from the last case. The back key must report the closing and no
    // message.
    drawer->SetCancelable<QuickChatLayout>(true)->Show();
    PressBackKey();
    EXPECT_EQ(heard, QStringList("closed"));
}

TEST_F(MatchChat, TheLineOverTheKeyboardClosesWithItsMessageOrByAPressBesideIt)
{
    BoosterChatPanel* panel = MakePanel(true);
    panel->Show(0);
    Run(0.1);
    ClickAt({0, 300});
    EXPECT_EQ(CountOf(BoosterChatPanel::CHAT_PANEL_CLOSED_EVENT), 1);
    // The closing event does not put the line away: without another Show() it still takes text and
    // sends it below. Hiding it is a step of its own, HideImmediately().
    Click(View(panel).Find("btnSendMessage"));
    EXPECT_EQ(CountOf(BoosterChatPanel::CHAT_PANEL_CLOSED_EVENT), 1) << "an empty line is not sent";
    Type("Selam");
    Click(View(panel).Find("btnSendMessage"));
    EXPECT_EQ(CountOf(BoosterChatPanel::CHAT_PANEL_CLOSED_EVENT), 2);
    EXPECT_TRUE(RunUntil([this] { return server->asked["send_match_msg"] == 1; }));
    panel->HideImmediately();
    Run(0.1);
    ClickAt({0, 300});
    EXPECT_EQ(CountOf(BoosterChatPanel::CHAT_PANEL_CLOSED_EVENT), 2) << "the line has gone, so a press beside it closes nothing";

    panel->Show(0);
    Type("Orada mısın?");
    server->CloseSockets();
    // The tap has to wait until the app has noticed the loss. While IsLoggedIn() still holds, it
    // would test an ordinary message.
    ASSERT_TRUE(RunUntil([this] { return !app->IsLoggedIn(); }));
    Click(View(panel).Find("btnSendMessage"));
    EXPECT_EQ(InputField(View(panel).Find("aifChat")).Text(), "Orada mısın?") << "without a connection the text stays in the line";
}

TEST_F(MatchChat, TheHistoryHoldsWhatTheMatchHasSaidUntilItIsLeft)
{
    // The panel is made now but shown after the messages, so it has to gather the history while
    // hidden.
    BoosterChatPanel* panel = MakePanel(false);
    Say("ada", "text", "<b>Selam</b>");
    // Four of the seven messages leave no line: this one, whose sender is not in the match, the
    // emotes 9 and -2147483647, which lie outside 1 to 8, and the vs_attack.
    Say("stranger", "text", "Ben kim?");
    Say("me", "emote", "", 8);
    Say("ada", "emote", "", 9);
    Say("ada", "emote", "", -2147483647);
    Say("ada", "reaction", "", 4);
    Say("ada", "vs_attack", "");
    panel->Show(0);
    Run(0.1);
    EXPECT_EQ(Read(View(panel)), (QStringList{"<b>Selam</b>", "> [emote_2_8]", "[sticker_4]"}));
    Say("me", "text", "Hadi");
    EXPECT_EQ(Read(View(panel)).last(), "> Hadi");
    // The panel is still open here, so its lines must go without it being closed or made again.
    GameEndPanel::NEW_GAME_SEARCHING.Send();
    EXPECT_TRUE(Read(View(panel)).isEmpty());
}

TEST_F(MatchChat, CardsShowWhatTheServerTells)
{
    server->levers.silent = true;
    app->GetMatchData()->GetPlayer("me")->customization.emote_pack = 1;
    auto* panel = BaseLayout::FromTemplate<QuestionPanel>("Prefabs/Panels/QuestionPanel", BaseLayout::GetSafeArea());
    panel->PrepareForNewGame();
    panel->SetData({});
    panel->PrepareForNextQuestion(false);
    Run(0.1);
    // The scale is what the bubble must reach, 0 meaning that none appears. Emote 1 comes from
    // both players but in different bubbles, as "me" now has pack 1 and "ada" pack 2.
    const struct { const char *uid, *type; int id; const char* bubble; double scale; } cases[] = {
        {"me", "emote", 1, "mEmojiBubble", 1}, {"ada", "emote", 1, "mStickerBubble", 0.85}, {"ada", "emote", 9, "mStickerBubble", 0},
        {"ada", "reaction", 3, "mStickerBubble", 1}, {"ada", "text", 0, "mTextMessageBubble", 1}, {"ada", "vs_attack", 0, "mTextMessageBubble", 0}};
    for (const auto& c : cases) {
        Say(c.uid, c.type, "Selam", c.id);
        // Together with the 0.1 in Say() this gives a bubble 0.4 seconds to reach its full size.
        // The 4 seconds below outlast it, so the next case starts without a bubble.
        Run(0.3);
        const View bubble = CardOf(View(panel), c.uid).Find(c.bubble);
        EXPECT_EQ(bubble.LocalScale().y(), c.scale) << c.type;
        Run(4);
        EXPECT_EQ(bubble.LocalScale().y(), 0) << "a bubble goes after three seconds";
    }
    app->SetChat(SwitchButtonStatus::CLOSE);
    // The same text raised a bubble in the cases above, so a scale of 0 can be put down to the
    // switch.
    Say("ada", "text", "Selam");
    Run(0.3);
    EXPECT_EQ(CardOf(View(panel), "ada").Find("mTextMessageBubble").LocalScale().y(), 0) << "the player has switched the chat off";
}

TEST_F(MatchChat, ADrawerThatWasOpenComesBackAfterTheAnswer)
{
    server->levers.silent = true;
    auto* panel = BaseLayout::FromTemplate<QuestionPanel>("Prefabs/Panels/QuestionPanel", BaseLayout::GetSafeArea());
    panel->PrepareForNewGame();
    panel->SetData({});
    Run(0.1);
    const auto isOpen = [panel] { return Widget<MatchChatLayout>(View(panel).Find("mChat"))->IsOpen(); };
    // The order matters. The first round ends with the drawer closed, so the button opens it again
    // in the second, and the second ends with it open, as the part after the loop needs.
    for (const bool isClosedByHand : {true, false}) {
        Click(View(panel).Find("btnOpenChatPopup"));
        Run(0.4);
        EXPECT_TRUE(isOpen());
        if (isClosedByHand) {
            ClickAt({0, 900});
            Run(0.1);
            EXPECT_FALSE(isOpen()) << "a press beside the drawer closes it";
        }
        panel->CloseChat();
        EXPECT_FALSE(isOpen()) << "CloseChat() closes the drawer for the booster phase";
        panel->PrepareForNextQuestion(false);
        // The player's own answer brings the drawer back, and the 1.1 seconds below leave time for
        // that. It must stay closed if the player had closed it before CloseChat().
        Receive("answered", R"({"uid": "me", "answer": 1, "rem_time": 5})");
        Run(1.1);
        EXPECT_EQ(isOpen(), !isClosedByHand);
    }
    // The drawer is open at this point, so after CloseChat() alone the next answer would bring it
    // back. PrepareForNewGame() has to make the panel forget that.
    panel->CloseChat();
    panel->PrepareForNewGame();
    panel->PrepareForNextQuestion(false);
    Receive("answered", R"({"uid": "me", "answer": 1, "rem_time": 5})");
    Run(1.1);
    EXPECT_FALSE(isOpen()) << "the drawer stays closed in another match";
}

TEST_F(MatchChat, ABubbleThatItsOwnerWrites)
{
    const Sprite photo = Sprites::Get("🦊");
    for (const bool isMine : {true, false}) {
        auto* bubble = BaseLayout::FromTemplate<PrivateChatItemLayout>("Prefabs/Items/PrivateChatItem", BaseLayout::GetSafeArea());
        // Set before the data, because the result is read straight afterwards with no Run()
        // between. The photo is expected on the other player's bubble and not on the player's own.
        bubble->setProperty("isMyMessage", isMine);
        bubble->SetMessageData("Selam", "3 dakika önce", photo);
        EXPECT_EQ(Label(View(bubble).Find("txtMessage")).Text() + Label(View(bubble).Find("txtMessageTime")).Text(), "Selam3 dakika önce");
        EXPECT_EQ(Image(View(bubble).Find("imgProfile")).GetSprite() == photo, !isMine);
    }
}

TEST_F(MatchChat, Pictures)
{
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        // The picture names carry the width alone, so each size in the list needs a width of its
        // own.
        const QString width = QString::number(size.width());
        PictureInBothLanguages("quick_chat_" + width, [this] {
            // Loaded inside the callback because the phrases depend on the language, which differs
            // between the two pictures.
            LoadCatalogues(LocalizationManager::GetLanguageCode() == "TR" ? "TR" : "US");
            MakeDrawer(app->GetQuickMessageData().GetBattleQuickTextMessages())->Show();
            Run(0.5);
        });
        for (const bool isOnlyKeyboard : {true, false}) {
            PictureInBothLanguages((isOnlyKeyboard ? "chat_line_" : "match_chat_") + width, [this, isOnlyKeyboard] {
                BoosterChatPanel* panel = MakePanel(isOnlyKeyboard);
                // Two rounds make eight messages that mix long and short texts with pictures from
                // both sides.
                for (int i = 0; i < 2; ++i) {
                    Say("ada", "text", "Son soruda çamur atmasaydın kazanıyordum, bunu unutmayacağım!");
                    Say("me", "text", "Vay be!");
                    Say("ada", "reaction", "", 4);
                    Say("me", "emote", "", 4);
                }
                panel->Show(0);
                Run(0.5);
                if (!isOnlyKeyboard)
                    Click(View(panel).Find("btnOpenCloseEmojiPanel"));
                Run(0.5);
            });
        }
    }
}
