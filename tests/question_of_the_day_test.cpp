/*
 * Plays the daily question against a test server, first through a bare Peer's messages and then
 * through the screens. A round asks get_qod for the state, qod for a question, qod_answer for the
 * verdict with the index of the drawn card, and qod_claim_reward for its payment. The server keeps
 * the round in the profile under qod, so tests erase that entry to play afresh. Two clocks matter:
 * Run moves the screens' time, levers.clockShift the server's. Where chance would disturb a test,
 * the server is silenced and Receive supplies its messages.
 */
#include "Accounts.h"
#include "Catalogues.h"
#include "app/OwedClaims.h"
#include "engagement/QodQuestionPanel.h"
#include "engagement/QodRewardsPanel.h"
#include "engine/Stage.h"
#include "fixture/Peer.h"
#include "fixture/SignedInGame.h"

namespace {
constexpr double DAY = 86400;
}

TEST(QuestionOfTheDay, AsksOnceForFreeAndThenForTicketsAndPaysEachRightAnswerOnce)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    const server::Account& account = *server.accounts->Find(ann.account["uid"]);
    const json cards = server.catalogues->Params().at("qod_rewards");
    // One ticket pays for one question after the free one. Zero energy leaves room under the
    // capacity, so an energy card can be paid in full.
    server.ChangeProfile(account.uid, {{"ticket", 1}, {"energy", 0}});
    const auto played = [&] { return ann.Ask("get_qod", nullptr, "get_qod")["played_count"].get<int>(); };

    json state = ann.Ask("get_qod", nullptr, "get_qod");
    EXPECT_FALSE(state["remaning_qod"]);
    EXPECT_GT(state["next_qod"], server.Now());
    const json first = ann.Ask("qod", nullptr, "qod");
    const int time = first["question"]["ttl"];
    EXPECT_GT(time, first["question"]["play_time"]) << "the question has some time to open";
    // Five seconds on, the same question comes back with five seconds less. The tolerance of 1 is
    // for counting in whole seconds.
    server.levers.clockShift = 5;
    const json again = ann.Ask("qod", nullptr, "qod");
    EXPECT_EQ(again["question"]["id"], first["question"]["id"]);
    EXPECT_NEAR(again["question"]["ttl"].get<int>(), time - 5, 1);
    // An open question doesn't count as played yet; it is reported as remaining instead.
    EXPECT_EQ(played(), 0);
    EXPECT_TRUE(ann.Ask("get_qod", nullptr, "get_qod")["remaning_qod"]);

    // A right answer wins the card that was drawn. The same answer, sent again, wins no other.
    const json answer = {{"id", first["question"]["id"]}, {"answer", first["question"]["answer"]}};
    const json result = ann.Ask("qod_answer", answer, "qod_answered");
    EXPECT_TRUE(result["isTrue"]);
    // The full reply is compared, so a repeated answer can't draw another card unnoticed.
    EXPECT_EQ(ann.Ask("qod_answer", answer, "qod_answered"), result);
    EXPECT_EQ(played(), 1);
    const json card = cards[result["rewardIndex"].get<int>()];
    const std::string type = card["content_type"];
    const int before = account.profile[type];
    EXPECT_EQ(ann.Ask("qod_claim_reward", nullptr, "qod_claim_rewarded"), json({{"amount", card["amount"]}, {"content_type", type}}));
    ann.Ask("qod_claim_reward", nullptr, "nothing_to_claim");
    EXPECT_EQ(account.profile[type], before + card["amount"].get<int>());

    // A question whose time is over counts as played, and its ticket is gone.
    const json second = ann.Ask("qod", nullptr, "qod");
    EXPECT_EQ(second["ticket"], 0);
    server.levers.clockShift += 100;
    EXPECT_EQ(played(), 2);
    // The right answer comes too late and is judged false, and it doesn't count the question
    // twice.
    EXPECT_FALSE(ann.Ask("qod_answer", {{"id", second["question"]["id"]}, {"answer", second["question"]["answer"]}}, "qod_answered")["isTrue"]);
    EXPECT_EQ(played(), 2);
    ann.Ask("qod", nullptr, "cannot_get_question");
    // Five tickets pay for the third question, and four are left. The refusal after it therefore
    // comes from the limit of the day and not from a lack of tickets.
    server.ChangeProfile(account.uid, {{"ticket", 5}});
    ann.Ask("qod", nullptr, "qod");
    server.levers.clockShift += 100;
    ann.Ask("qod", nullptr, "cannot_get_question");
    EXPECT_EQ(account.profile["ticket"], 4);

    // A day later a question is free again: the tickets stay at 4.
    server.levers.clockShift += DAY;
    EXPECT_EQ(ann.Ask("qod", nullptr, "qod")["ticket"], 4);
}

// ---- The screens

class QodScreen : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        SetTickets(5);
    }
    void SetTickets(int count)
    {
        // The server's profile and the application's copy change together, or the screen and the
        // server would disagree on what can be paid.
        account.profile["ticket"] = app->GetMyUser().ticketCount = count;
        app->TellMyUser(true);
    }
    static View OpenScreen()
    {
        QodRewardsPanel::Open();
        Run(3);
        return BaseLayout::GetSafeArea().Find("QodRewardsPanel");
    }
    // Opens the screen in this state. The server is silent from now on: it draws questions and cards by chance.
    View OpenWith(const char* state)
    {
        // Silence comes first, so that no reply of the real server can replace the state given
        // here.
        server->levers.silent = true;
        Receive("get_qod", state);
        return OpenScreen();
    }
    static View Question() { return BaseLayout::GetSafeArea().Find("QodQuestionPanel"); }
    static bool QuestionOpens()
    {
        const bool isOpen = RunUntil([] { return !Question().IsNull(); });
        Run(0.6);
        return isOpen;
    }
    static QList<View> Answers()
    {
        QList<View> answers;
        // The place in this list serves as the option's number, in AnswerRight too.
        for (QQuickItem* answer : Question().Item()->findChildren<QQuickItem*>("mAnswerButton"))
            answers.append(View(answer));
        return answers;
    }
    // The asked question is taken from the server's profile, so a real draw must have happened
    // before.
    int RightAnswer() const { return account.profile["qod"]["question"]["asked"]["answer"]; }
    void AnswerRight()
    {
        // Older messages are dropped, so that Arrives waits for the reply to this tap.
        messages.clear();
        Click(Answers()[RightAnswer()]);
        EXPECT_TRUE(Arrives("qod_answered"));
    }
    static QList<View> Cards(const View& screen)
    {
        QList<View> cards;
        for (QQuickItem* card : screen.Item()->findChildren<QQuickItem*>("mRewardCard"))
            cards.append(View(card));
        return cards;
    }
    int Balance(const std::string& type) const
    {
        const User& me = app->GetMyUser();
        return type == "gem" ? me.gemCount : type == "coin" ? me.coinCount : me.energyCount;
    }
};

TEST_F(QodScreen, Look)
{
    // A ttl of 18 against a play_time of 15 leaves three seconds to open the question. The
    // pictures after 1.5 and 3.7 seconds lie on both sides of that.
    const char* const TEXT = R"({"ticket": 4, "question": {"id": 7, "difficulty": "hard", "type": "text", "text": "Yüzölçümüne göre Türkiye’nin en büyük gölü hangisidir?",
        "options": ["Tuz Gölü", "Van Gölü", "Beyşehir Gölü"], "answer": 1, "play_time": 15, "ttl": 18}})";
    const char* const MANY = R"({"ticket": 4, "question": {"id": 8, "difficulty": "easy", "type": "text", "text": "Which is a planet?",
        "options": ["Sun", "Moon", "Mars", "Sirius", "Halley’s comet", "Andromeda", "Polaris"], "answer": 2, "play_time": 15, "ttl": 15}})";
    // Width by height gives about 0.56, 0.46 and 0.60, so a slimmer and a broader window are seen
    // too.
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        Run(0.1);
        const QString name = QString("qod_%1_").arg(size.width());
        PictureInBothLanguages(name + "free", [this] { OpenWith(R"({"question_count": 3})"); });
        PictureInBothLanguages(name + "paid", [this] { OpenWith(R"({"question_count": 3, "played_count": 1, "next_qod": 99999999999})"); });
        PictureInBothLanguages(name + "done", [this] { OpenWith(R"({"question_count": 3, "played_count": 3, "next_qod": 99999999999})"); });
        PictureInBothLanguages(name + "pick", [&] {
            const View screen = OpenWith(R"({"question_count": 3})");
            Click(screen.Find("btnPlay"));
            Receive("qod", TEXT);
            Run(1.5);
            Picture(name + "opening");
            Run(2.2);
            Picture(name + "question");
            Click(Answers()[1]);
            Receive("qod_answered", R"({"isTrue": true, "rewardIndex": 4})");
            Run(2.5);
            Picture(name + "right");
            Run(9);
            Picture(name + "cards");
            Click(Cards(screen)[1]);
            Run(1);
        });
        PictureInBothLanguages(name + "wrong", [&] {
            Click(OpenWith(R"({"question_count": 3})").Find("btnPlay"));
            Receive("qod", MANY);
            Run(1);
            Click(Answers()[1]);
            Receive("qod_answered", R"({"isTrue": false})");
            Run(2.5);
        });
    }
}

TEST_F(QodScreen, APictureStaysOnItsSheet)
{
    server->levers.picturesOnly = true;
    for (const QSize size : {QSize(1080, 1920), QSize(978, 2120), QSize(1115, 1860)}) {
        Stage::Window()->resize(size);
        PictureInBothLanguages(QString("qod_%1_picture").arg(size.width()), [&] {
            // The account's country follows the language of the picture, and without the old qod
            // entry each of the six rounds gets a free question.
            account.profile["country"] = LocalizationManager::GetLanguageCode().toStdString();
            account.profile.erase("qod");
            Receive("get_qod", R"({"question_count": 3})");
            Click(OpenScreen().Find("btnPlay"));
            // In a lambda, ASSERT leaves the lambda alone, and the other sizes and languages still
            // run.
            ASSERT_TRUE(QuestionOpens());
            ASSERT_TRUE(Question().Find("imgQuestion").IsDrawn());
            EXPECT_TRUE(Question().Find("mQuestion").WorldRect().contains(Question().Find("imgQuestion").WorldRect()));
        });
    }
}

TEST_F(QodScreen, AQuestionWithoutItsPictureIsNotPlayed)
{
    server->levers.picturesOnly = server->levers.missingPictures = true;
    Click(OpenScreen().Find("btnPlay"));
    EXPECT_TRUE(RunUntil([] { return !BaseLayout::GetSafeArea().Find("AlertPopup").IsNull(); }));
    Run(4);
    EXPECT_TRUE(Question().IsNull());
    Click(BaseLayout::GetSafeArea().Find("AlertPopup/btnPositive"));
    Run(1);
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("QodRewardsPanel").IsNull());
}

TEST_F(QodScreen, ARightAnswerBringsTheCardThatWasDrawn)
{
    const View screen = OpenScreen();
    Click(screen.Find("btnPlay"));
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(QuestionOpens());
    EXPECT_EQ(server->asked["qod"], 1);
    AnswerRight();
    Run(4.2);
    EXPECT_FALSE(screen.Find("btnPlay").IsActive());
    Run(7);
    ASSERT_TRUE(Question().IsNull());

    // The card is copied before the claim, since a paid one disappears from the profile.
    const json card = account.profile["qod"]["card"];
    const std::string type = card["content_type"];
    const int before = Balance(type);
    // The card was drawn with the answer, so the one that is tapped shows it wherever it lies. The
    // second tap comes too late.
    const View tapped = Cards(screen)[2];
    Click(tapped);
    Click(Cards(screen)[3]);
    ASSERT_TRUE(Arrives("qod_claim_rewarded"));
    Run(1);
    EXPECT_EQ(Label(tapped.Find("txtRewAmount")).Text().toInt(), card["amount"].get<int>());
    EXPECT_FALSE(Cards(screen)[3].Find("frontFaceContainer").IsActive()) << "only one card can be turned";
    EXPECT_EQ(Balance(type), account.profile[type].get<int>());
    // Not strictly greater, as an energy card may find the energy full.
    EXPECT_GE(Balance(type), before);
    Click(screen.Find("btnClaim"));
    Run(0.6);
    EXPECT_TRUE(Cards(screen)[3].Find("frontFaceContainer").IsActive());
    Run(6);
    EXPECT_TRUE(screen.Find("btnTicketPlay").IsActive());
    EXPECT_EQ(Label(screen.Find("txtUsageCountLeft")).Text(), "2");

    SetTickets(0);
    Click(screen.Find("btnTicketPlay"));
    Run(2);
    EXPECT_FALSE(BaseLayout::GetSafeArea().Find("TicketRefillPopup").IsNull());
    EXPECT_EQ(server->asked["qod"], 1);
    EXPECT_EQ(server->asked["qod_claim_reward"], 1);
}

TEST_F(QodScreen, OnlyTheEnergyThatWasMissingIsCounted)
{
    // One below the capacity: of the 3 energy won, 1 fits, and the header animates just that one.
    app->GetMyUser().energyCount = app->GetParams().energy_capacity - 1;
    const View screen = OpenScreen();
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(QuestionOpens());
    // The question is real; from here on the reply and the reward are given, so the chosen answer
    // doesn't matter.
    server->levers.silent = true;
    Click(Answers()[0]);
    Receive("qod_answered", R"({"isTrue": true})");
    Run(11);
    Click(Cards(screen)[2]);
    Receive("qod_claim_rewarded", R"({"amount": 3, "content_type": "energy"})");
    Run(1);
    Click(screen.Find("btnClaim"));
    Run(1.1);
    EXPECT_EQ(Heard(App::ANIMATE_HEADER_WITH_ANIM_EVENT).value(0).value<DeltaCurrencyData>().deltaEnergy, 1);
}

TEST_F(QodScreen, AQuestionThatWasLeftWaitsUntilItsTimeIsOver)
{
    const View screen = OpenScreen();
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(Arrives("qod"));
    Run(1);
    // Back during the countdown keeps the question from opening later by itself, but leaves the
    // screen there.
    PressBackKey();
    Run(4);
    ASSERT_FALSE(screen.IsNull());
    EXPECT_TRUE(Question().IsNull());
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(QuestionOpens());
    PressBackKey();
    Run(3);
    server->levers.clockShift = 9;              // the server's time doesn't follow the test's
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(QuestionOpens());
    EXPECT_EQ(app->GetMyUser().ticketCount, 5) << "the player goes on with the same free question";
    // More than the time that is left. The panel then reports by itself that the question wasn't
    // answered right, and sends nothing to the server.
    Run(16);
    EXPECT_EQ(Heard(QodQuestionPanel::QOD_ANSWERED_EVENT), (QVariantList{false, 0}));
    EXPECT_EQ(server->asked["qod_answer"], 0);
    Run(2.5);
    EXPECT_TRUE(screen.Find("btnTicketPlay").IsActive());
}

TEST_F(QodScreen, WhoGoesElsewhereDuringTheCountdownSeesThereThatTheQuestionWaits)
{
    Click(OpenScreen().Find("btnPlay"));
    ASSERT_TRUE(Arrives("qod"));
    Run(1);
    messages.clear();
    BaseLayout* screen = BaseLayout::GetTopActivePopup();
    screen->Hide();                             // as the main scene closes what lies over the page that it shows
    screen->HideImmediately();
    EXPECT_TRUE(Arrives("get_qod"));
}

TEST_F(QodScreen, WhoGoesOnWithAQuestionBuysNoOtherOne)
{
    const View screen = OpenScreen();
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(QuestionOpens());
    PressBackKey();
    Run(4);
    // The exchange is broken off after the server has counted it, so the player waits for a
    // question that doesn't come.
    server->levers.faults = {{.name = "qod", .kind = Levers::Fault::Drop}};
    Click(screen.Find("btnPlay"));
    ASSERT_TRUE(RunUntil([this] { return server->asked["qod"] == 2; }));
    Run(7);
    // Thirty seconds put the question past its time on the server before the connection breaks.
    // The state fetched on the return must not lead to a new request.
    server->levers.clockShift = 30;
    messages.clear();
    server->CloseSockets("me");
    ASSERT_TRUE(Arrives("get_qod"));
    EXPECT_TRUE(RunUntil([&] { return screen.Find("btnTicketPlay").IsActive(); }));
    EXPECT_EQ(server->asked["qod"], 2) << "the question that the player wanted is over, and another one may cost a ticket";

    Run(1);
    Click(screen.Find("btnTicketPlay"));
    ASSERT_TRUE(QuestionOpens());
    PressBackKey();
    server->levers.silent = true;
    // The screen still shows the play button while the time runs out, and with a silent server no
    // new state corrects it. The tap must ask nothing.
    Run(20);
    Click(screen.Find("btnPlay"));
    Run(1);
    EXPECT_EQ(server->asked["qod"], 3) << "the question ended while the button was shown";

    screen.Destroy();
    Receive("get_qod", R"({"question_count": 3, "remaning_qod": true, "remaning_ttl": 6})");
    Run(7);
    app->GetQodData().remaning_qod = false;     // as a screen does that has counted the time down
    EXPECT_FALSE(OpenScreen().Find("btnPlay").IsActive()) << "the next question may cost a ticket";
    // Without remaning_qod and played_count the state reads as an unused day.
    Receive("get_qod", R"({"question_count": 3})");
    EXPECT_TRUE(BaseLayout::GetSafeArea().Find("QodRewardsPanel/btnPlay").IsActive()) << "another day has begun";
}

TEST_F(QodScreen, WhatWasWonIsPaidHoweverTheScreenEnds)
{
    // Paid means three things: the claim was sent, the server has dropped the card, and coins and
    // gems agree on both sides.
    const auto isPaid = [this] { return server->asked["qod_claim_reward"] > 0 && !account.profile["qod"].contains("card") && Balance("coin") == account.profile["coin"].get<int>() && Balance("gem") == account.profile["gem"].get<int>(); };
    for (const bool isConnected : {true, false}) {
        SCOPED_TRACE(isConnected);
        // The counters start again, or the claim of the first round would already satisfy the
        // first condition of isPaid in the second.
        server->asked.clear();
        account.profile.erase("qod");
        const View screen = OpenScreen();
        Click(screen.Find("btnPlay"));
        ASSERT_TRUE(QuestionOpens());
        if (isConnected) {
            AnswerRight();
            Run(7);
            // Back is pressed without a card being chosen, and the drawn one still has to be
            // claimed.
            PressBackKey();
        } else {
            // The answer has to leave before the screens are destroyed; the exchange is broken
            // off, and reconnecting must settle both answer and claim.
            server->levers.faults = {{.name = "qod_answer", .kind = Levers::Fault::Drop}};
            Click(Answers()[RightAnswer()]);
            ASSERT_TRUE(RunUntil([this] { return server->asked["qod_answer"] > 0; }));
            screen.Destroy();           // as when the scene changes
            Question().Destroy();
            server->CloseSockets("me");
        }
        EXPECT_TRUE(RunUntil(isPaid));
        Run(1);
        EXPECT_TRUE(account.profile["qod"]["question"]["answered"]["isTrue"]);
    }
    account.profile.erase("qod");
    Click(OpenScreen().Find("btnPlay"));
    ASSERT_TRUE(QuestionOpens());
    server->asked.clear();
    server->levers.faults = {{.name = "qod_answer", .kind = Levers::Fault::Drop}};
    Click(Answers()[RightAnswer()]);
    ASSERT_TRUE(RunUntil([this] { return server->asked["qod_answer"] > 0; }));
    // The connection stays up this time, so a new OwedClaims has to send what is owed by itself.
    OwedClaims{}.SendAll("me");                 // as when the game was killed and starts anew
    EXPECT_TRUE(RunUntil(isPaid));
}
