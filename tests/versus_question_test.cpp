// The question screen of a duel. The test also plays the rival; the server keeps the rules.
#include "Clock.h"
#include "engine/Clock.h"
#include "engine/Stage.h"
#include "fixture/DuelGame.h"
#include "protocol/VersusQuestionMessages.h"
#include "protocol/WebSocketManager.h"
#include "ui/question/AnswerButtonLayout.h"
#include "versus/question/ExtraLifePopup.h"
#include "versus/question/VersusPastQuestionPopup.h"
#include "versus/question/VersusQuestionPanel.h"

namespace {
// Does with the panel what the scene of a duel does.
struct Scene : WebSocketListener
{
    // The listener is registered by address for as long as the object lives, so a Scene must not
    // be copied or outlive the manager. The fixture keeps it in an optional and resets it before
    // the base is taken down.
    Scene() { WebSocketManager::Instance()->AddListener(this); }
    ~Scene() override { WebSocketManager::Instance()->RemoveListener(this); }

    // The next question and the one from an extra life both go into the same panel, which is shown
    // again. After a sign-in the duel is asked for anew, since anything may have happened to it
    // meanwhile. The panel is used without a null check, so Open() replaces a destroyed one at
    // once.
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override
    {
        if (const auto next = As<VersusGetNextQuestionResponse>(data))
            panel->SetData(next->question)->Show();
        else if (const auto extraLife = As<VersusUseExtraLifeResponse>(data))
            panel->SetData(extraLife->question)->Show();
        else if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE)
            App::Instance()->SendGetVersusMatchRequest();
    }

    QPointer<VersusQuestionPanel> panel;
};
}

class VersusQuestionTest : public DuelGame
{
protected:
    void SetUp() override
    {
        DuelGame::SetUp();
        // Marks the explanation of extra lives as seen, so a wrong answer leads straight to the
        // buttons on the panel. The one test about the explanation sets this back.
        PreferenceHelper::SetBool(PreferenceKey::EXTRA_LIFE_POPUP_SHOWN, true);
        OpenDuel();
        scene.emplace();
        Open();
    }
    void TearDown() override
    {
        scene.reset();
        DuelGame::TearDown();
    }
    void Open()
    {
        // On the first call there is no panel yet, and Destroy works on an empty View. The new
        // panel starts with its canvas hidden and becomes visible when Scene shows it with a
        // question.
        View(scene->panel).Destroy();
        scene->panel = qobject_cast<VersusQuestionPanel*>(Stage::Instantiate("Prefabs/Panels/VersusQuestionPanel", BaseLayout::GetSafeArea().Item()));
        scene->panel->SetCancelable<VersusQuestionPanel>(false, true);
        scene->panel->CanvasVisibility(false);
    }

    // Calls `act`, and waits for the message that follows.
    void Until(const char* name, const std::function<void()>& act, double seconds = 0.6)
    {
        // Cleared before the act, or a message of the same name from an earlier step would end the
        // wait at once. A failed ASSERT_TRUE leaves only this method; the test itself goes on.
        messages.clear();
        act();
        ASSERT_TRUE(Arrives(name));
        Run(seconds);
    }
    void Ask()
    {
        // Goes past the panel's buttons: the request is made in the player's name, and the
        // question reaches the panel through Scene like any other.
        PlayerAsks("vs_get_question", {{"id", id}}, "vs_get_question");
        Run(0.6);
    }
    void Answer(bool isRight, const char* next)
    {
        // The option is looked up before the click, because the answer moves the duel on. Waiting
        // just 0.3 seconds leaves the colours of the answer on screen for the checks that follow.
        const int option = isRight ? Right() : Wrong();
        Until(next, [&] { Click(View(Button(option))); }, 0.3);
    }
    void ClickOn(const char* name) { Click(Panel().Find(name)); }
    void LetTimeRunOut()
    {
        // Thirty seconds are more than a question lasts. CatchUp then lets the server handle what
        // has fallen due, so no test has to wait in real time.
        server->levers.clockShift += 30;
        server->clock->CatchUp();
    }
    // Loses the connection, with all that the game sends during `act`. Waits until `answer` comes over the next connection.
    void LoseDuring(const std::function<void()>& act, const char* answer)
    {
        // The silence must begin before the act, so that its request gets no answer. Closing the
        // sockets and lifting the silence happen inside Until, after the old messages were
        // cleared, so `answer` can only come from what the client does after reconnecting.
        server->levers.silent = true;
        act();
        Until(answer, [this] {
            server->CloseSockets();
            server->levers.silent = false;
        });
    }

    View Panel() { return View(scene->panel); }
    bool IsShown(const char* name) { return Panel().Find(name).IsDrawn(); }
    QString Text(const char* name) { return Label(Panel().Find(name)).Text(); }
    // Relies on the children of mAnswers being in the order of the options. The cast gives null if
    // a child is of another type.
    AnswerButtonLayout* Button(int option) { return qobject_cast<AnswerButtonLayout*>(Panel().Find("mAnswers").Children()[option].Item()); }
    int LookOf(int option) { return Button(option)->property("look").toInt(); }
    // Looks at the first round only. The reference points into the client's match, so the tests
    // call this anew after each message and don't keep the result.
    const VersusPlayer& Mine(int question) { return *Match()->rounds[0].questions[question].GetMyPlayer(); }

    std::optional<Scene> scene;
};

TEST_F(VersusQuestionTest, Look)
{
    ASSERT_TRUE(LoadBundles());
    ads.isReady = true;
    server->levers.clockShift = app->GetServerTime() - server->Now();       // the game's time went on while the bundles were loaded
    // With the free extra life used up, the pictures show the one that has to be paid for.
    app->GetMyUser().freeUsageData.extra_life_used = true;
    PictureInBothLanguages("versus_question", [&] {
        Open();
        Ask();
        Run(2);
    });
    Open();
    Ask();
    Answer(false, "vs_next_state");
    Picture("versus_question_wrong");
    // The result is pictured first. The offer of an extra life appears on the same panel about two
    // and a half seconds later.
    Run(2.5);
    Picture("versus_question_extra_life");
    PictureInBothLanguages("extra_life", [&] { SignedInGame::Open<ExtraLifePopup>([](auto* popup) { popup->SetData({}); }); });
}

TEST_F(VersusQuestionTest, ARightAnswerIsInTheMatchAndTheNextQuestionFollows)
{
    Ask();
    EXPECT_TRUE(VersusQuestionPanel::IsOpen());
    EXPECT_EQ(Text("txtStageCount"), "1. soru");
    EXPECT_NE(Text("txtRemainingTimeCount"), "00:00");
    // Both values are read before the answer: the points are about to grow, and after it the right
    // option would be that of another question. Later the same button must be back to its default
    // look.
    const int right = Right(), points = app->GetMyUser().daily_chest.total_score;
    Answer(true, "vs_next_question");
    EXPECT_EQ(LookOf(right), AnswerButtonLayout::CORRECT);
    EXPECT_EQ(Mine(0).answer_type, "correct");
    EXPECT_EQ(Mine(0).answer, right);
    EXPECT_GT(Mine(0).score, 0);
    EXPECT_EQ(Match()->GetMyBoardPlayer()->round_scores, QList{Mine(0).score});
    EXPECT_EQ(Text("txtPoint"), QString("%1 puan").arg(Mine(0).score));
    EXPECT_EQ(app->GetMyUser().daily_chest.total_score, points + Mine(0).score);
    // The client adds the points to the daily chest by itself, so the total in the server's
    // account is compared too. Both must have grown by the same score.
    EXPECT_EQ(account.profile["chest"]["total_score"], points + Mine(0).score);
    EXPECT_FALSE(IsShown("btnContinue"));
    Run(2.2);
    EXPECT_FALSE(IsShown("btnExtraLifeGem"));
    Until("vs_get_question", [&] { ClickOn("btnContinue"); });
    EXPECT_EQ(Text("txtStageCount"), "2. soru");
    EXPECT_FALSE(IsShown("btnContinue"));
    EXPECT_EQ(LookOf(right), AnswerButtonLayout::DEFAULT);
}

TEST_F(VersusQuestionTest, AnExtraLifeTakesThePlaceOfTheQuestionThatWasMissed)
{
    PreferenceHelper::SetBool(PreferenceKey::EXTRA_LIFE_POPUP_SHOWN, false);
    // No gems and no video leave the free extra life as the only way, so the button in the popup
    // must work at a balance of 0.
    app->GetMyUser().gemCount = 0;
    app->GetMyUser().watch_earn.available = false;          // a poor player would be offered a video here
    Ask();
    Answer(false, "vs_next_state");
    Run(2.8);
    const View popup = BaseLayout::GetSafeArea().Find("ExtraLifePopup");
    ASSERT_FALSE(popup.IsNull()) << "the first extra life is explained";
    EXPECT_TRUE(popup.Find("goExtraLifeFreeText").IsDrawn());
    EXPECT_FALSE(popup.Find("btnExtraLifeAd").IsDrawn()) << "there is no video";
    ClickAt({0, 940});                  // a tap beside the popup doesn't give the extra life up
    Until("vs_extra_life", [&] { Click(popup.Find("btnExtraLifeGem")); });
    EXPECT_EQ(Text("txtStageCount"), "1. soru");
    Answer(true, "vs_next_question");
    // The question that was missed keeps its "wrong". The second try hangs below it as extra_life
    // with an answer of its own, and its points count for the round.
    EXPECT_EQ(Mine(0).answer_type, "wrong");
    EXPECT_EQ(Mine(0).extra_life->GetMyPlayer()->answer_type, "correct");
    EXPECT_GT(Match()->GetMyBoardPlayer()->round_scores[0], 0);

    Run(2.2);
    Until("vs_get_question", [&] { ClickOn("btnContinue"); });
    EXPECT_EQ(Text("txtStageCount"), "2. soru");
    Answer(false, "vs_next_state");
    Run(2.8);
    // The explanation comes once. At the second wrong answer the panel makes the offer itself, and
    // btnContinue declines it.
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("ExtraLifePopup").IsNull());
    Until("vs_get_question", [&] { ClickOn("btnContinue"); });
    EXPECT_EQ(Text("txtStageCount"), "3. soru") << "the extra life was declined";

    // The next extra life costs more gems than the player has, and the shop opens.
    account.profile["gem"] = app->GetMyUser().gemCount = 0;
    // Gems and coins are set in the client and in the server's account alike. The client decides
    // by its own numbers to open the shop, while the server checks the purchase against the
    // account.
    account.profile["coin"] = app->GetMyUser().coinCount = 4500;
    Answer(false, "vs_next_state");
    Run(2.8);
    ClickOn("btnExtraLifeGem");
    Run(0.6);
    const View shop = BaseLayout::GetSafeArea().Find("ShopPopup");
    Click(shop.Find("ShopItemLayout").Find("btnItem"));
    Run(0.6);
    Until("purchased", [] { Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive")); }, 1.6);
    EXPECT_TRUE(shop.IsNull());
    Until("vs_extra_life", [&] { ClickOn("btnExtraLifeGem"); });
    EXPECT_EQ(Text("txtStageCount"), "3. soru");
    // The balance was 0 and the purchase brought 80 gems, so what is left is 80 minus the price of
    // one extra life.
    EXPECT_EQ(account.profile["gem"], 80 - app->GetParams().v1_extra_life_cost_gem);
}

TEST_F(VersusQuestionTest, WhatGetsLostWithTheConnectionIsDoneAgain)
{
    Ask();
    const int right = Right();
    // Three requests get lost in turn: an answer, the wish for the next question, and an extra
    // life. Each time the expected message shows that the client repeated the request after it had
    // signed in again.
    LoseDuring([&] { Click(View(Button(right))); }, "vs_next_question");
    EXPECT_EQ(Mine(0).answer, right);
    Run(2.5);
    LoseDuring([&] { ClickOn("btnContinue"); }, "vs_get_question");
    Answer(false, "vs_next_state");
    Run(2.5);
    LoseDuring([&] { ClickOn("btnExtraLifeGem"); Run(1.1); }, "vs_extra_life");

    // The question ends while the player is away.
    Until("vs_match", [&] { server->CloseSockets(); LetTimeRunOut(); });
    // No message told the client that the question had ended. It learns this from the duel that
    // Scene asks for after the sign-in, and the panel closes.
    EXPECT_FALSE(VersusQuestionPanel::IsOpen());
}

TEST_F(VersusQuestionTest, TheMissedQuestionStaysWhenTheAnswerToAnExtraLifeGetsLost)
{
    Ask();
    Answer(false, "vs_next_state");
    Run(2.5);
    // Unlike silence, Drop lets the server carry out the request and loses only the reply. The
    // extra life is therefore in use, and after the reconnect the replacing question arrives as
    // vs_get_question.
    server->levers.faults.push_back({"vs_extra_life", Levers::Fault::Drop});
    ClickOn("btnExtraLifeGem");
    ASSERT_TRUE(RunUntil([this] { return server->asked["vs_extra_life"] == 1; }));
    Until("vs_get_question", [this] { server->CloseSockets(); });
    EXPECT_EQ(Text("txtStageCount"), "1. soru");
    EXPECT_EQ(Mine(0).answer_type, "wrong");
    Answer(true, "vs_next_question");
    EXPECT_EQ(Mine(0).answer_type, "wrong");
    EXPECT_EQ(Mine(0).extra_life->GetMyPlayer()->answer_type, "correct");
}

TEST_F(VersusQuestionTest, TheCountdownGoesOnWhileThePlayerIsAway)
{
    Ask();
    // Takes the last two characters, so "00:17" gives 17. That is enough while less than a minute
    // is left.
    const auto seconds = [this] { return Text("txtRemainingTimeCount").right(2).toInt(); };
    const int before = seconds();
    BaseTemplateController::SetApplicationPaused(true);
    Clock::SetServerDelta(Clock::GetServerDelta() - 5);         // five seconds pass without a frame
    BaseTemplateController::SetApplicationPaused(false);
    // The allowance of 1 covers a second that turns over between the two readings.
    EXPECT_NEAR(seconds(), before - 5, 1);
}

TEST_F(VersusQuestionTest, WhenTheTimeIsOverTheRightAnswerShows)
{
    for (int question = 0; question < 3; ++question) {
        Ask();
        const int right = Right();
        Until("vs_question_expired", [&] { LetTimeRunOut(); }, 0.3);
        EXPECT_EQ(LookOf(right), AnswerButtonLayout::CORRECT);
        // A question that ran out has no option stored but counts as "wrong", so code that counts
        // answers must not go by the option alone.
        EXPECT_EQ(Mine(question).answer, NO_OPTION);
        EXPECT_EQ(Mine(question).answer_type, "wrong");
        Run(2.3);
    }
    // Now it is the rival's turn. When the rival's time runs out, the player's panel stays open.
    server->Ask(rival, "vs_get_question", {{"id", id}});
    Until("vs_question_expired", [&] { LetTimeRunOut(); });
    EXPECT_TRUE(VersusQuestionPanel::IsOpen());
    EXPECT_EQ(Match()->GetMyBoardPlayer()->round_scores, QList{0});
    ClickOn("btnContinue");
    Run(0.6);
    EXPECT_FALSE(VersusQuestionPanel::IsOpen());
    // Two kinds of expiry have passed over the same panel, the player's and the rival's. It must
    // still report its closing just once, after btnContinue.
    EXPECT_EQ(CountOf(VersusQuestionPanel::QUESTION_PANEL_HIDED_EVENT), 1);
}

TEST_F(VersusQuestionTest, AResultThatComesWhileItClosesIsInTheMatch)
{
    Ask();
    // A refused answer opens an alert, and confirming it closes the panel. The test then waits
    // only 0.1 seconds, so that the expiry arrives while the panel is still on its way out.
    server->levers.faults.push_back({"vs_answer", Levers::Fault::Refuse});
    Click(View(Button(0)));
    ASSERT_TRUE(RunUntil([] { return !BaseLayout::GetSafeArea().Find("AlertPopup").IsNull(); }));
    Run(0.5);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    Run(0.1);
    Until("vs_match", [&] { LetTimeRunOut(); });
    EXPECT_EQ(Mine(0).answer_type, "wrong");
}

TEST_F(VersusQuestionTest, APastQuestionShowsBothAnswersAndTheOneThatReplacedIt)
{
    ASSERT_TRUE(LoadBundles());
    VersusQuestion question;
    question.text = "Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?";
    question.type = QuestionType::TEXT;
    question.options = {"tuz gölü", "van gölü", "beyşehir gölü"};
    question.answer = 1;
    question.category = 2;
    VersusPlayer me, other;
    other.side = VersusPlayerSide::PLAYER_2;
    VersusQuestion extra = question;
    extra.answer = 2;
    me.answer = 2;
    // The order matters. `extra` gets its players before `me` receives the extra life, so the
    // replacing question has none of its own, and its popup offers no further one. `question`
    // takes `me` afterwards, with the extra life attached.
    extra.players = {me, other};
    me.extra_life = std::make_shared<VersusQuestion>(extra);
    question.players = {me, other};
    const auto look = [](const View& popup, int option) { return popup.Find("mAnswers").Children()[option].Item()->property("look").toInt(); };
    PictureInBothLanguages("versus_past_question", [&] {
        // The last argument is the option to mark as chosen. Option 0 turns WRONG here beside the
        // right option 1; with NO_OPTION below, option 0 keeps its default look.
        const View popup = SignedInGame::Open<VersusPastQuestionPopup>([&](auto* popup) { popup->SetData(question, 4, 1, 0); });
        EXPECT_EQ(look(popup, 0), AnswerButtonLayout::WRONG);
        EXPECT_EQ(look(popup, 1), AnswerButtonLayout::CORRECT);
    });
    const View popup = SignedInGame::Open<VersusPastQuestionPopup>([&](auto* popup) { popup->SetData(question, 4, 1, NO_OPTION); });
    EXPECT_EQ(look(popup, 0), AnswerButtonLayout::DEFAULT);
    EXPECT_TRUE(popup.Find("mAnswers").Children()[1].Find("mPictureContainerLayout").IsDrawn());
    Click(popup.Find("btnExtraLifeQuestion"));
    Run(0.6);
    // The newest popup is the last child of the safe area. In it option 2 is the right one, as set
    // in `extra`.
    const View second = BaseLayout::GetSafeArea().Children().last();
    EXPECT_EQ(look(second, 2), AnswerButtonLayout::CORRECT);
    EXPECT_FALSE(second.Find("btnExtraLifeQuestion").IsDrawn());
}
