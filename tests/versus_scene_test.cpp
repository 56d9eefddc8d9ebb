/*
 * Runs whole duels in their scene, with a test server that holds the true state and a client that
 * shows it. The tests prepare a duel, start the scene, and then act in three ways: by clicking, by
 * asking in the rival's name, or by asking in the player's name as another device would. Faults,
 * closed sockets and a shifted clock disturb the exchange, and the checks say which panel, button
 * or card must be visible then. When a test edits the server's duel directly, it calls ReadDuel
 * afterwards, or the client would keep the old state.
 */
#include "Boosters.h"
#include "Clock.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/DuelGame.h"
#include "profile/ProfilePanelNew.h"
#include "ui/RecyclerView.h"
#include "versus/VersusPanel.h"
#include "versus/VersusTransitionPopup.h"
#include "versus/attack/VersusUseBoostersPopup.h"
#include "versus/chat/ChatPanel.h"
#include "versus/list/VersusListPopup.h"
#include "versus/matchup/VersusGameEndPanel.h"
#include "versus/matchup/VersusOpponentSearchPanel.h"
#include "versus/question/VersusQuestionPanel.h"

// A duel in its scene: board, turns, rounds, and the end.
class VersusScene : public DuelGame
{
protected:
    void SetUp() override
    {
        DuelGame::SetUp();
        // The number is set in the server's account as well as in the client, so reading the
        // profile again can't bring the hints back.
        account.profile["total_vs"] = app->GetMyUser().totalVersusMatch = 5;        // enough duels that no hints come
        for (const PreferenceKey key : {PreferenceKey::VERSUS_PANEL_MORE_GAMES_BUTTON_SOFT_TUTORIAL_SHOWN, PreferenceKey::VERSUS_PANEL_CHAT_BUTTON_TUTORIAL_SHOWN,
                                        PreferenceKey::EXTRA_LIFE_POPUP_SHOWN, PreferenceKey::VERSUS_BOOSTER_TUTORIAL_SHOWN})
            PreferenceHelper::SetInt(key, 1);
    }
    void Start()
    {
        StartScene(Scenes::VERSUS);
        Run(0.5);
    }
    // Opens a duel near its end: only the player's questions from this one on are left.
    void OpenEnd(int question)
    {
        // With false the rival begins the duel, so the player is side 1. That is why the turn goes
        // to side 1 and the plays of side 1 are filled in below.
        OpenDuel(false);
        Json& duel = *server->Get<server::Duels>().Find(id);
        duel["round"] = duel["rounds"].size();
        server::GiveTurn(*server, duel, 1);
        duel["question"] = question;
        // The questions before the given one count as shown and answered wrong. With 2, for
        // example, questions 0 and 1 are done and only index 2 is still to be asked.
        for (int before = 0; before < question; ++before)
            duel["rounds"].back()[before]["sides"][1].update({{"shown_at", 1}, {"result", "wrong"}});
        // The duel was changed in the server's data without any message, so the client has to read
        // it again.
        ReadDuel();
    }
    static View Find(const char* name) { return View(Stage::SceneLayer()).Find(name); }
    static bool IsShown(const char* name) { return Find(name).IsDrawn(); }
    // Gives the first screen of this type in the scene, or null if there is none. The tests use it
    // both to reach a screen and to ask whether it is open.
    template <class Screen>
    static Screen* The() { return Stage::SceneLayer()->findChild<Screen*>(); }
    // An empty text means that the card isn't visible, so waiting for a title is also waiting for
    // the card.
    static QString Title() { return IsShown("mVersusTransitionPopup") ? Label(Find("mVersusTransitionPopup/txtMain")).Text() : QString(); }
    static void GoOn(const char* button)
    {
        // The card needs half a second before it takes a click, and what follows it needs a moment
        // to open.
        Run(0.5);
        Click(Find("mVersusTransitionPopup").Find(button));
        Run(0.7);
    }
};

TEST_F(VersusScene, ATurnEndsOnTheBoardWithOtherDuelsToGoOnWith)
{
    OpenDuel();
    Start();
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); })) << "the question comes by itself";
    // A round has three questions. After the first two the server names the next question; after
    // the third it passes the turn to the rival.
    for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_turn"})
        PlayerAnswers(true, next);
    The<VersusQuestionPanel>()->Hide(false);
    ASSERT_TRUE(RunUntil([] { return !Title().isEmpty(); }));
    EXPECT_EQ(Title(), LocalizationManager::GetString(Strings::VERSUS_TRANSITION_POPUP_TURN_COMPLETE_TITLE));
    EXPECT_FALSE(IsShown("btnPlay"));
    EXPECT_TRUE(IsShown("btnMoreGames"));
    Run(0.5);
    Click(Find("btnMoreGames"));
    EXPECT_FALSE(The<VersusListPopup>()) << "the card covers the button";
    GoOn("btnSkip");
    EXPECT_TRUE(The<VersusListPopup>());
    EXPECT_EQ(Title(), "");
    // Reading the duel again runs the same update as a message about it. While it is still the
    // rival's turn, the list must survive that.
    ReadDuel();
    Run(0.6);
    EXPECT_TRUE(The<VersusListPopup>()) << "the other duels stay when this one is read again";
    for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_state"})
        RivalAnswers(true, next);
    RivalAttacks();
    Run(0.6);
    EXPECT_FALSE(The<VersusListPopup>()) << "the list closes, as the rival waits for the player";
}

TEST_F(VersusScene, ABeginnerIsShownTheButtonsOfTheBoard)
{
    for (const bool isFirst : {false, true}) {
        // The number of duels decides which hint comes: at 5 it points to the chat, at 0 to the
        // other duels.
        account.profile["total_vs"] = app->GetMyUser().totalVersusMatch = isFirst ? 0 : 5;
        PreferenceHelper::SetInt(PreferenceKey::VERSUS_PANEL_CHAT_BUTTON_TUTORIAL_SHOWN, 0);
        OpenDuel();
        // Makes the scene behave as if the player came from a list: the question then waits for
        // btnPlay and doesn't open by itself.
        app->isVersusListItemClicked = true;
        Start();
        Click(Find("btnPlay"));
        ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
        for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_turn"})
            PlayerAnswers(true, next);
        The<VersusQuestionPanel>()->Hide(false);
        ASSERT_TRUE(RunUntil([] { return !Title().isEmpty(); }));
        GoOn("btnSkip");
        EXPECT_TRUE(IsShown("TutorialPanel"));
        Picture(isFirst ? "hint_more_games" : "hint_chat");
        Click(Find(isFirst ? "btnMoreGames" : "btnChat"));
        Run(0.7);
        EXPECT_EQ(bool(The<VersusListPopup>()), isFirst);
        EXPECT_EQ(bool(The<ChatPanel>()), !isFirst);
        EXPECT_FALSE(Find("TutorialPanel"));
    }
    // The chat comes first, because the pass with the list ends with the hint on the board, which
    // the picture and the click after the loop need.
    for (const char* cover : {"btnChat", "btnMoreGames"}) {
        OpenDuel(false);
        Start();
        Click(Find(cover));
        Run(0.7);
        for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_turn"})
            RivalAnswers(true, next);
        Run(1.2);
        EXPECT_EQ(IsShown("TutorialPanel"), !The<ChatPanel>()) << "the hint needs the board, for which the list makes way but not the chat";
    }
    Picture("hint_play");
    Click(Find("btnPlay"));
    EXPECT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
}

TEST_F(VersusScene, ABeginnerReadsHowDuelsGoOnceHeSeesTheBoard)
{
    app->GetMyUser().totalVersusMatch = 0;
    PreferenceHelper::DeleteKey(PreferenceKey::TUTORIAL_POPUP_SHOWN);
    // The search panel lies over the new scene for a while. The board is already drawn below it,
    // and the explanation must wait until the panel has gone.
    VersusOpponentSearchPanel::Create();
    OpenDuel(false);
    ScenesManager::Instance()->StartScene(Scenes::VERSUS);
    ASSERT_TRUE(RunUntil([] { return IsShown("btnMoreGames"); }));
    EXPECT_FALSE(Find("TutorialPopup")) << "not while the rival is still introduced";
    ASSERT_TRUE(RunUntil([] { return IsShown("TutorialPopup"); }));
    Run(0.5);
    Picture("how_to_on_the_board");
    // The turn comes back to the player while the explanation is open. That would bring the hint
    // for btnPlay, which has to stay away until the explanation is closed.
    for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_turn"})
        RivalAnswers(true, next);
    Run(1.2);
    EXPECT_FALSE(Find("TutorialPanel")) << "no hint while the explanation is open";
    Click(Find("btnSkipAll"));
    Run(0.6);
    Click(Find("btnPlay"));
    EXPECT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    EXPECT_FALSE(Find("TutorialPopup"));
}

TEST_F(VersusScene, TheRivalMayGoOnWhileThePlayerLooksAtHisLastAnswer)
{
    OpenDuel();
    Start();
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_turn"})
        PlayerAnswers(true, next);
    // The rival misses all three questions and declines the extra life each time. With three right
    // answers against none, the round is the player's, as the title confirms.
    for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_state"}) {
        RivalAnswers(false, "vs_next_state");
        RivalAsks("vs_extra_life", {{"match_id", id}, {"accepted", false}}, next);
    }
    // All this reaches the client while the panel still shows the player's last answer. The card
    // may come only after that panel is closed.
    RivalAttacks();
    The<VersusQuestionPanel>()->Hide(false);
    ASSERT_TRUE(RunUntil([] { return !Title().isEmpty(); }));
    EXPECT_EQ(Title(), LocalizationManager::GetString(Strings::VERSUS_TRANSITION_POPUP_ROUND_WON_TITLE));
    // The request is made in the player's name but not by the client, as from a second device. The
    // card would offer an attack that has already happened, so it must disappear.
    PlayerAsks("vs_attack", {{"match_id", id}, {"boosters", Json::array()}}, "vs_next_state");
    EXPECT_EQ(Title(), "") << "the player has attacked with another device";
}

// A joker brings the points that the other player gets for the same question.
TEST_F(VersusScene, AJokerHasItsPointsAsSoonAsBothHaveAnswered)
{
    for (const bool isFirst : {true, false}) {
        SCOPED_TRACE(isFirst);
        // Side 0 has used the joker in both passes. In the first that is the player, and the rival
        // gives the awaited answer; in the second the roles are swapped.
        OpenDuel(isFirst);
        Json& duel = *server->Get<server::Duels>().Find(id);
        // Fills the round with wrong answers, so that the joker is the only source of points for
        // side 0. Then side 1 gets a fresh play for the last question, which is the one still to
        // be answered.
        for (Json& question : duel["rounds"][0])
            for (Json& play : question["sides"])
                play.update({{"shown_at", 1}, {"result", "wrong"}});
        Json& last = duel["rounds"][0].back()["sides"];
        last[0]["used"] = {server::JOKER};
        last[1] = server::NewPlay();
        server::GiveTurn(*server, duel, 1);
        duel["question"] = 2;
        ReadDuel();
        Start();
        isFirst ? RivalAnswers(true, "vs_next_state") : PlayerAnswers(true, "vs_next_state");
        // Without this check the comparison below could pass with 0 on both sides.
        ASSERT_GT(server::PointsOf(duel, 0), 0);
        EXPECT_TRUE(RunUntil([&] { return Match()->board[0].round_scores[0] == server::PointsOf(duel, 0); }));
        // In this pass the rival answered, so the player has no question panel to close.
        if (isFirst)
            continue;
        The<VersusQuestionPanel>()->Hide(false);
        ASSERT_TRUE(RunUntil([] { return !Title().isEmpty(); }));
        // The answer of side 1 and the joker of side 0 bring equal points and everything else was
        // wrong, so the round is a draw.
        EXPECT_EQ(Title(), LocalizationManager::GetString(Strings::VERSUS_TRANSITION_POPUP_ROUND_LOST_TITLE)) << "a draw has the same title as a lost round";
    }
}

TEST_F(VersusScene, AQuestionWhosePictureIsAwaitedComesOnceAndOnlyInTime)
{
    server->levers.picturesOnly = true;
    OpenDuel();
    app->isVersusListItemClicked = true;
    Start();
    Click(Find("btnPlay"));
    // The question has arrived but its picture hasn't, so the panel is still closed. The rival
    // gives up in this gap, and the picture that comes later must not open a question of a
    // finished duel.
    ASSERT_TRUE(Arrives("vs_get_question"));
    Run(0.1);
    EXPECT_FALSE(IsShown("btnPlay"));
    RivalAsks("vs_resign", {{"id", id}}, "vs_game_over");
    Run(1.5);
    EXPECT_FALSE(VersusQuestionPanel::IsOpen());
}

TEST_F(VersusScene, AQuestionAnsweredWithAnotherDeviceWhileItsPictureIsAwaitedStaysClosed)
{
    server->levers.picturesOnly = true;
    OpenDuel();
    app->isVersusListItemClicked = true;
    Start();
    // Waits until the question has reached the client, answers it as another device, and leaves
    // 1.5 seconds for the picture. The client must then drop the question. A failed ASSERT_TRUE
    // leaves only this lambda.
    const auto answerElsewhere = [this](const char* next) {
        ASSERT_TRUE(Arrives("vs_get_question"));
        PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Right()}}, next);
        Run(1.5);
        EXPECT_FALSE(VersusQuestionPanel::IsOpen());
    };
    Click(Find("btnPlay"));
    answerElsewhere("vs_next_question");
    ASSERT_TRUE(RunUntil([] { return IsShown("btnPlay"); }));

    // An extra life opens, whatever the client believes of the duel.
    messages.clear();
    Click(Find("btnPlay"));
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    // Now the panel is open while the other device plays. It must follow each step: offer the
    // extra life after the wrong answer, and take the offer away once it was accepted elsewhere.
    PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Wrong()}}, "vs_next_state");
    ASSERT_TRUE(RunUntil([] { return IsShown("mExtraLifeButtons"); }));
    PlayerAsks("vs_extra_life", {{"match_id", id}, {"accepted", true}}, "vs_extra_life");
    ASSERT_TRUE(RunUntil([] { return !IsShown("mExtraLifeButtons"); }));
    PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Right()}}, "vs_next_question");

    // The player waits for the next question on the panel, and gets back to the board.
    ASSERT_TRUE(RunUntil([] { return IsShown("btnContinue"); }));
    // The message of the previous question is still recorded. Without clearing, the helper would
    // find it and answer before the new question has arrived.
    messages.clear();
    Click(Find("btnContinue"));
    answerElsewhere("vs_next_turn");
    EXPECT_TRUE(RunUntil([] { return !Title().isEmpty(); }));
}

TEST_F(VersusScene, AQuestionWhosePictureIsAwaitedOpensAfterAnAbsenceIfItIsStillDue)
{
    server->levers.picturesOnly = true;
    const std::string signIn = Json{{"uid", "me"}, {"timestamp", int(server->Now())}}.dump();
    for (const bool isDue : {true, false}) {
        OpenDuel();
        app->isVersusListItemClicked = true;
        Start();
        Click(Find("btnPlay"));
        ASSERT_TRUE(Arrives("vs_get_question"));
        if (!isDue) {
            // The fault is aimed at the message that reports the result, and the answer goes
            // directly to the server without waiting. The client thus still believes in its
            // question when it signs in.
            server->levers.faults = {{.name = "vs_next_state"}};
            server->Ask(account, "vs_answer", {{"match_id", id}, {"answer", Wrong()}});
        }
        messages.clear();
        Receive("login_info", signIn.c_str());
        // After the sign-in the client asks for the question again. The server repeats it if it is
        // due, and otherwise says "not_now", after which btnPlay is back on the board.
        ASSERT_TRUE(Arrives(isDue ? "vs_get_question" : "not_now"));
        Run(1.5);
        EXPECT_EQ(VersusQuestionPanel::IsOpen(), isDue);
        EXPECT_EQ(IsShown("btnPlay"), !isDue);
    }
}

TEST_F(VersusScene, TheBoardKnowsOfAQuestionThatEndedWithoutItsPanel)
{
    OpenDuel();
    for (const char* next : {"vs_next_question", "vs_next_question"})
        PlayerAnswers(true, next);
    // The third question is already running when the scene starts, but the player came from a
    // list, so no panel opens. Its expiry must be counted by the board itself: two answers and one
    // that ran out make 3.
    PlayerAsks("vs_get_question", {{"id", id}}, "vs_get_question");
    app->isVersusListItemClicked = true;
    Start();
    server->levers.clockShift += 30;
    server->clock->CatchUp();
    EXPECT_TRUE(RunUntil([this] { return Match()->GetMyAnsweredQuestionCountByRound(0) == 3; }));
}

TEST_F(VersusScene, GivesUpTheDuelThatHeWasAskedAbout)
{
    OpenDuel(false);
    Start();
    Click(Find("btnOpenOptions"));
    Run(0.4);
    Click(Find("btnResign"));
    Run(0.5);
    // A copy is needed, because OpenDuel puts the new duel's number into `id`.
    const int asked = id;
    OpenDuel(false);
    messages.clear();
    // The confirmation was opened for the first duel and must give up that one, although another
    // is open by now.
    Click(Find("btnPositive"));
    ASSERT_TRUE(Arrives("vs_game_over"));
    EXPECT_TRUE(server::IsOver(*server->Get<server::Duels>().Find(asked)));
    EXPECT_FALSE(Match()->IsMatchFinished());
}

TEST_F(VersusScene, ARoundIsFollowedByTheAttack)
{
    OpenDuel();
    for (const char* next : {"vs_next_question", "vs_next_question", "vs_next_turn"})
        PlayerAnswers(true, next);
    Start();
    for (const char* next : {"vs_next_question", "vs_next_question"})
        RivalAnswers(true, next);
    // The round is complete, but the rival has the first attack. The card for the player comes
    // only after it.
    RivalAnswers(true, "vs_next_state");
    Run(1);
    EXPECT_EQ(Title(), "") << "the rival attacks first";
    RivalAttacks();
    ASSERT_TRUE(RunUntil([] { return !Title().isEmpty(); }));
    GoOn("btnUseBoosters");
    ASSERT_TRUE(The<VersusUseBoostersPopup>());
    EXPECT_FALSE(IsShown("btnPlay"));
    Run(0.6);
    // The attack has to be made before the duel can go on, so the back key must neither close this
    // popup nor leave the scene.
    PressBackKey();
    Run(1);
    ASSERT_TRUE(The<VersusUseBoostersPopup>()) << "the back key leaves neither the attack nor the duel";

    server->levers.faults.push_back({"vs_attack", Levers::Fault::Refuse});
    Run(0.6);
    // Closing the popup and confirming still sends the attack, which is how both faults on
    // vs_attack are reached.
    Click(View(The<VersusUseBoostersPopup>()).Find("btnClose"));
    Run(0.6);
    Click(Find("btnPositive"));
    ASSERT_TRUE(RunUntil([] { return !Title().isEmpty(); })) << "after a refusal the player can attack again";

    GoOn("btnUseBoosters");
    // The server carries this attack out and only its reply is lost. After ten seconds the client
    // has given up waiting, and the duel it reads again is already in the next round of questions.
    server->levers.faults.push_back({"vs_attack", Levers::Fault::Drop});
    Run(0.6);
    Click(View(The<VersusUseBoostersPopup>()).Find("btnClose"));
    Run(0.6);
    Click(Find("btnPositive"));
    Run(10);
    EXPECT_TRUE(RunUntil([this] { return Match()->vs_state == VersusRoundState::QUESTION; })) << "without an answer the duel is read again";
}

TEST_F(VersusScene, OffersWhatTheDuelAllowsAfterARefusalAndALoss)
{
    OpenDuel();
    app->isVersusListItemClicked = true;
    Start();
    ASSERT_TRUE(IsShown("btnPlay")) << "a player who comes from a list presses Play first";
    server->levers.faults.push_back({"vs_get_question", Levers::Fault::Refuse});
    Click(Find("btnPlay"));
    EXPECT_FALSE(IsShown("btnPlay"));
    ASSERT_TRUE(RunUntil([] { return IsShown("btnPlay"); })) << "after a refusal the duel is read again";

    // After a dropped reply btnPlay stays hidden, since the question may still come. The closed
    // connection settles that, and the button returns.
    server->levers.faults.push_back({"vs_get_question", Levers::Fault::Drop});
    Click(Find("btnPlay"));
    Run(0.2);
    EXPECT_FALSE(IsShown("btnPlay"));
    server->CloseSockets("me");
    ASSERT_TRUE(RunUntil([] { return IsShown("btnPlay"); })) << "the button is back after a lost connection";
}

TEST_F(VersusScene, ShowsTheResultWhenTheRivalGivesUp)
{
    OpenDuel(false);
    Start();
    for (const bool isAway : {false, true}) {
        SCOPED_TRACE(isAway);
        // In the second pass the client is offline when the rival gives up, so it can't get the
        // message. It must find the result when it reads the duel after the new sign-in.
        if (isAway)
            server->CloseSockets("me");
        server->Ask(rival, "vs_resign", {{"id", id}});
        ASSERT_TRUE(RunUntil([] { return !VersusGameEndPanel::sInstance.isNull(); }));
        EXPECT_EQ(Match()->winner_side, Match()->GetMyPlayerSide());
        // Opening a new duel has two uses: it shows that the old result goes away, and it gives
        // the second pass a duel that isn't over.
        OpenDuel(false);
        EXPECT_FALSE(VersusGameEndPanel::sInstance) << "another duel is open";
    }
}

TEST_F(VersusScene, TheLastAnswerIsSeenBeforeTheResult)
{
    OpenEnd(1);
    Start();
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Wrong()}}, "vs_next_state");
    PlayerAsks("vs_extra_life", {{"match_id", id}}, "vs_get_question");
    PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Right()}}, "vs_game_over");
    // The duel is over, but the panel still shows the last answer. The result waits for
    // btnContinue however long the player takes, and then opens at once.
    Run(2.5);
    EXPECT_FALSE(VersusGameEndPanel::sInstance);
    Click(Find("btnContinue"));
    EXPECT_TRUE(VersusGameEndPanel::sInstance);
}

TEST_F(VersusScene, TheResultOpensWhenTheLastQuestionRunsOutOnTheBoard)
{
    OpenEnd(2);
    // The last question is asked before the scene exists, so it runs without a panel. With nothing
    // to close first, the result must open directly when the time is over.
    PlayerAsks("vs_get_question", {{"id", id}}, "vs_get_question");
    app->isVersusListItemClicked = true;
    Start();
    server->levers.clockShift += 30;
    server->clock->CatchUp();
    EXPECT_TRUE(RunUntil([] { return !VersusGameEndPanel::sInstance.isNull(); }));
}

TEST_F(VersusScene, GoesOnAfterAnswersThatNeverCome)
{
    // Gems and the used free extra life are set on both sides. The extra life then has to be paid
    // from 50 gems, which makes a wrong balance visible at the end.
    account.profile.update({{"gem", 50}, {"free_usage", {{"extra_life_used", true}, {"joker_used", false}}}});
    app->GetMyUser().gemCount = 50;
    app->GetMyUser().freeUsageData.extra_life_used = true;
    const auto lose = [this](const char* request) { server->levers.faults.push_back({request, Levers::Fault::Drop}); };
    // Set before the scene starts, because the scene asks for the first question by itself. After
    // ten seconds without a reply the client offers btnPlay.
    lose("vs_get_question");
    OpenDuel();
    Start();
    EXPECT_FALSE(IsShown("btnPlay"));
    Run(10);
    ASSERT_TRUE(RunUntil([] { return IsShown("btnPlay"); }));
    Click(Find("btnPlay"));
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    Run(0.6);

    lose("vs_answer");
    Click(Find("mAnswers").Children()[Wrong()]);
    Run(10);
    ASSERT_TRUE(RunUntil([] { return IsShown("btnExtraLifeGem"); })) << "the duel is read again, and tells what became of the answer";

    lose("vs_extra_life");
    Run(0.6);
    messages.clear();
    Click(Find("btnExtraLifeGem"));
    Run(11);
    ASSERT_TRUE(Arrives("vs_get_question")) << "the extra life that was paid for";
    // The reply with the new balance was dropped, so the client must learn it in another way. It
    // has to agree with the server, and be below 50, as the payment did take place.
    EXPECT_TRUE(RunUntil([this] { return app->GetMyUser().gemCount == account.profile["gem"]; }));
    EXPECT_LT(app->GetMyUser().gemCount, 50);
}

TEST_F(VersusScene, TheResultOpensWhenTheDuelEndsWhileTheQuestionCloses)
{
    OpenEnd(2);
    Start();
    ASSERT_TRUE(RunUntil([] { return VersusQuestionPanel::IsOpen(); }));
    // The panel begins to close and the duel ends before it is gone. The result must not depend on
    // a panel that is already leaving.
    The<VersusQuestionPanel>()->Hide(false);
    PlayerAsks("vs_answer", {{"match_id", id}, {"answer", Right()}}, "vs_game_over");
    EXPECT_TRUE(RunUntil([] { return !VersusGameEndPanel::sInstance.isNull(); }));
}

TEST_F(VersusScene, TheChatFollowsTheDuelAndGivesBackWhatTheConnectionHasSwallowed)
{
    OpenDuel(false);
    Start();
    RivalAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "Selam"}}}}, "vs_chat_mgs_received");
    EXPECT_EQ(Label(Find("txtUnread")).Text(), "1");
    Click(Find("btnChat"));
    Run(0.8);
    EXPECT_FALSE(IsShown("unreadBadge"));
    const View chat = Find("ChatPanel");
    // Collects the texts that are drawn, leaving out rows which exist but are hidden.
    const auto lines = [&] {
        QStringList lines;
        for (const auto* line : chat.Item()->findChildren<QQuickItem*>("txtMessage"))
            if (View(const_cast<QQuickItem*>(line)).IsDrawn())
                lines.append(line->property("text").toString());
        return lines;
    };
    const auto count = [&] { return Widget<RecyclerView>(chat.Find("srChatList"))->GetDisplayItems().size(); };
    for (int i = 0; i < 2; ++i)
        PlayerAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "reaction"}, {"data", {{"reaction_id", 1}}}}, "vs_chat_msg_sent");
    // One text from the rival and two equal reactions make 3. Rows must not be merged because
    // their content and time are the same.
    EXPECT_EQ(count(), 3) << "two equal messages within one second are both shown";
    // The rival began this duel, so entry 1 belongs to the player. The reference changes the
    // server's session directly, and ReadDuel brings the change to the client.
    Json& isMuted = server->Get<server::DuelSessions>().Find(Match()->session_id)->at("mutes")[1];
    for (const bool muted : {true, false}) {
        isMuted = muted;
        ReadDuel();
        EXPECT_EQ(chat.Find("goDisabledChatInfo").IsDrawn(), muted);
    }

    const InputField field(chat.Find("aifChat"));
    const auto say = [&](const char* text) {
        field.SetText(text);
        Click(chat.Find("btnSendMessage"));
    };
    say("Merhaba");
    ASSERT_TRUE(RunUntil([&] { return lines().contains("Merhaba"); }));
    // Three ways to lose a message: the server refuses it, the connection is gone and reading the
    // duel afterwards is refused too, or just the connection is gone. The empty name matches no
    // request. Each time the text must return to the field.
    for (const char* refused : {"send_vs_msg", "vs_match", ""}) {
        Run(1.1);
        server->levers.faults = {{.name = refused, .kind = Levers::Fault::Refuse}};
        if (QString(refused) != "send_vs_msg")
            server->CloseSockets("me");         // the client hasn't noticed it yet
        say("Merhaba");
        EXPECT_EQ(field.Text(), "");
        ASSERT_TRUE(RunUntil([&] { return field.Text() == "Merhaba"; })) << refused;
    }

    RivalAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "Buradayım"}}}}, "vs_chat_mgs_received");
    The<ChatPanel>()->Hide();
    Run(0.6);
    EXPECT_FALSE(IsShown("unreadBadge")) << "the message was read in the open chat";
}

TEST_F(VersusScene, TheDrawerOfTheChatStaysUntilATapBesideIt)
{
    ASSERT_TRUE(LoadBundles());
    OpenDuel(false);
    Start();
    ChatPanel::Open();
    Run(0.6);
    const View chat = Find("ChatPanel"), drawer = chat.Find("mSheet");
    const auto open = [&] {
        Click(chat.Find("btnOpenCloseEmojiPanel"));
        Run(0.5);
        return drawer.IsDrawn();
    };
    ASSERT_TRUE(open());
    const QList<View> emotes = chat.Find("mGridLayout").Children();
    for (const int i : {1, 2, 1})
        Click(emotes[i]);
    ASSERT_TRUE(RunUntil([this] { return server->asked["send_vs_msg"] >= 2; }));
    for (const char* beside : {"srChatList", "aifChat", "btnSendMessage", "btnOpenCloseEmojiPanel"}) {
        // Opens the drawer only if it is closed, so the first pass uses the one that the emotes
        // left open.
        EXPECT_TRUE(drawer.IsDrawn() || open());
        Click(chat.Find(beside));
        Run(0.5);
        EXPECT_FALSE(drawer.IsDrawn()) << beside;
    }
    // Of the clicks on 1, 2 and 1 again, the last is rejected. The click on btnSendMessage with an
    // empty field sends nothing either, so the count stays at 2.
    EXPECT_EQ(server->asked["send_vs_msg"], 2) << "only the same emote can't be sent again at once";
}

TEST_F(VersusScene, TheRivalsProfileStaysWhileTheDuelGoesOn)
{
    OpenDuel(false);
    Start();
    User shown;
    shown.uid = "oguz";
    ProfilePanelNew::Open(shown);
    Run(0.6);
    // Reading the duel updates the scene below the profile. The profile must stay open then, and
    // close only when the player chooses to go back to the duel.
    app->SendGetVersusMatchRequest();           // as after the rival's round
    ASSERT_TRUE(Arrives("vs_match"));
    Run(0.6);
    ASSERT_TRUE(The<ProfilePanelNew>());
    Click(Find("btnGoToActiveMatch"));
    EXPECT_TRUE(RunUntil([] { return !The<ProfilePanelNew>(); }));
}

TEST_F(VersusScene, Pictures)
{
    ASSERT_TRUE(LoadBundles());
    PictureInBothLanguages("versus_board", [this] {
        OpenDuel(false);
        RivalAnswers(true, "vs_next_question");
        RivalAnswers(false, "vs_next_state");
        RivalAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "text"}, {"data", {{"body", "İyi başladım!"}}}}, "vs_chat_mgs_received");
        PlayerAsks("send_vs_msg", {{"vs_match_id", id}, {"type", "emote"}, {"data", {{"emote_id", 2}}}}, "vs_chat_msg_sent");
        Start();
    });
    PictureInBothLanguages("versus_turn_over", [this] {
        OpenDuel(false);
        Start();
        auto* card = The<VersusTransitionPopup>();
        View(card).SetActive(true);
        // The card is filled by hand, without playing a turn, so the picture depends on the card
        // alone.
        card->SetData(VersusTransitionPopupType::TURN_CHANGE, {});
        Run(0.8);
    });
}
