// The widgets of a question, which matches, duels and the question of the day share.
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "ui/question/AnswerButtonLayout.h"
#include "ui/question/QuestionBadgesLayout.h"
#include "ui/question/QuestionRate.h"
#include "ui/question/TimerLayout.h"

// The fixture is the listener of the widgets it opens. Their callbacks just note what they were
// told, so a test taps or lets time pass with Run() and then compares timesOver, taps and refused.
// The three add up over a whole test and nothing clears them in between.
class QuestionWidgets : public SignedInGame, public ITimerEvents, public IAnswerButtonEvent
{
protected:
    template <class Widget>
    static Widget* Open(QPointF place = {})
    {
        // Each widget gets a plain item of its own as parent, which carries the position for it.
        const View at(new QQuickItem(BaseLayout::GetSafeArea().Item()));
        at.SetLocalPosition(place);
        auto* widget = qobject_cast<Widget*>(Stage::Instantiate(QString("Prefabs/Items/") + Widget::staticMetaObject.className(), at.Item()));
        // The width has to be final before the next line takes half of it to centre the widget on
        // `place`.
        widget->setWidth(qMin(widget->width(), BaseLayout::GetSafeArea().GetWidth() - 80));
        at.Item()->setPosition(at.Item()->position() - QPointF(widget->width(), widget->height()) / 2);     // moves the parent: the widget remembers its own place
        Run(0.05);
        return widget;
    }
    static Label Text(const BaseLayout* widget, const char* name) { return Label(View(const_cast<BaseLayout*>(widget)).Find(name)); }

    void OnTimeIsOver() override { ++timesOver; }
    void OnAnswerButtonClick(AnswerButtonLayout* answer) override { taps.append(answer->GetAnswerId()); }
    void OnAnswerButtonClickButNotInteractable(AnswerButtonLayout* answer) override { refused.append(answer->GetAnswerId()); }

    int timesOver = 0;
    QList<int> taps, refused;
};

TEST_F(QuestionWidgets, ACountdownFallsWithThePointsAndEndsOnce)
{
    // The limits are percent of the elapsed time and the multipliers are points lost per percent.
    // After 9.95 of 20 seconds 49.75 percent are gone: 25 * 0.4 + 24.75 * 0.8 = 29.8, which leaves
    // the 70 points expected below.
    app->SetParamsData({R"({"score_time_params": [{"limit": 25, "multiplier": 0.4}, {"limit": 100, "multiplier": 0.8}]})", 3});
    auto* timer = Open<TimerLayout>();
    timer->AddListener(this)->SetStartRemainingTime(99, 20)->StartTimer(20);
    EXPECT_EQ(Text(timer, "txtRemainingTimeCount").Text(), "00:20") << "the countdown shows no more than the whole time";
    EXPECT_EQ(Text(timer, "txtPoint").Text(), "100 puan");
    Run(9.95);
    // 10.05 seconds are left, and the countdown rounds up.
    EXPECT_EQ(Text(timer, "txtRemainingTimeCount").Text(), "00:11");
    EXPECT_EQ(Text(timer, "txtPoint").Text(), "70 puan");
    timer->LockPoint(64);
    // 0.15 seconds are left now. Without the lock the text would have fallen to about 30 points.
    Run(9.9);
    EXPECT_EQ(Text(timer, "txtPoint").Text(), "64 puan");
    EXPECT_EQ(timesOver, 0);
    Run(2);
    EXPECT_EQ(timesOver, 1);
    // The bar comes to rest at 0.1 when the time is over, not at 0.
    EXPECT_NEAR(Slider(View(timer).Find("slTime")).Value(), 0.1, 0.001);

    timer->SetStartRemainingTime(-3, 20)->StartTimer(20);
    Run(1);
    EXPECT_EQ(Text(timer, "txtRemainingTimeCount").Text(), "00:00");
    EXPECT_EQ(timesOver, 1) << "a countdown without time left doesn't report its end";
    timer->SetStartRemainingTime(3, 20)->StartTimer(20);
    timer->PauseTimerAnimation();
    // The pause outlasts the three seconds that were left, so a timer that ran on would show
    // 00:00.
    Run(5);
    EXPECT_EQ(Text(timer, "txtRemainingTimeCount").Text(), "00:03");
}

TEST_F(QuestionWidgets, OneAnswerIsTakenAndEveryOtherTapReported)
{
    QList<AnswerButtonLayout*> answers;
    for (int i = 0; i < 3; ++i) {
        answers.append(Open<AnswerButtonLayout>({0, 300.0 - 210 * i}));
        answers[i]->AddListener(this)->SetAnswerId(i);
    }
    // A button that isn't interactable still reports its tap, but through the other callback, so
    // the tap lands in `refused`.
    answers[0]->SetInteractable(false, false);
    Click(View(answers[0]));
    EXPECT_EQ(refused, QList{0});
    Click(View(answers[2]));
    EXPECT_EQ(answers[2]->property("look").toInt(), AnswerButtonLayout::MARKED) << "an answer is marked as soon as it is tapped";
    // Once an answer is taken, taps on the others reach neither list. That holds even for button
    // 0, whose earlier tap was refused.
    Click(View(answers[1]));
    Click(View(answers[0]));
    EXPECT_EQ(taps, QList{2});
    EXPECT_EQ(refused, QList{0});
    // The reset is called on button 0 and yet frees button 1, so the buttons share the knowledge
    // that an answer was taken.
    answers[0]->ResetUI();
    Click(View(answers[1]));
    EXPECT_EQ(taps, (QList{2, 1})) << "ResetUI() prepares the buttons for the next question";
}

TEST_F(QuestionWidgets, MudLetsATapThroughWhereItIsWipedAway)
{
    auto* answer = Open<AnswerButtonLayout>();
    answer->AddListener(this);
    // The mud is a MouseArea that would swallow each press. The rectangle tagged MUG_MASK is the
    // wiped part: 200 by 200 in the middle of 1000 by 600, so it reaches 100 to each side of the
    // centre.
    const View mud = Make("MouseArea { width: 1000; height: 600; Rectangle { property string tag: 'MUG_MASK'; x: 400; y: 200; width: 200; height: 200 } }",
        BaseLayout::GetSafeArea());
    mud.SetLocalPosition({});
    answer->SetMugObject(mud);
    // Created after the mud, the drawer lies above it and covers the wiped part as well.
    const View drawer = Make("MouseArea { width: 1000; height: 600 }", BaseLayout::GetSafeArea());
    drawer.SetLocalPosition({});
    Press({0, 0});
    Run(0.03);
    Release({0, 0});
    Run(0.03);
    EXPECT_TRUE(taps.isEmpty()) << "a view above the mud takes the tap";
    drawer.Destroy();
    // The first press hits mud. The second starts in the wiped part but slides 32 to the side, too
    // far for a tap. The third slips 18 each way, about 25 in all, and still counts. `taps` is the
    // running total, so the case that succeeds has to come last.
    const struct { QPointF from, step; int taps; } cases[] = {{{-300, 0}, {}, 0}, {{0, 0}, {32, 0}, 0}, {{0, 0}, {-18, 18}, 1}};
    for (const auto& c : cases) {
        Press(c.from);
        Run(0.03);
        MoveTo(c.from + c.step);
        Release(c.from + c.step);
        Run(0.03);
        EXPECT_EQ(taps.size(), c.taps) << c.from.x() << ' ' << c.step.x();
    }
    // The last case took an answer. Without this reset the next touch would be ignored anyway and
    // the check below would prove nothing.
    answer->ResetUI();
    UseFingers(true);
    Press({0, 0});
    Run(0.03);
    TakeTouchAway();
    EXPECT_EQ(taps.size(), 1) << "a touch that the system takes away is no answer";
    UseFingers(false);
    // The mud still lies above the button. A tap in the wiped part of it also has to arrive as
    // refused when the button takes no answer.
    answer->SetInteractable(false, false);
    answer->SetIceCleaned();
    Press({0, 0});
    Run(0.03);
    Release({0, 0});
    EXPECT_EQ(refused.size(), 1);
}

TEST_F(QuestionWidgets, ThrownShakesAddUpAndEndWhereTheyBegan)
{
    auto* answer = Open<AnswerButtonLayout>();
    answer->AddShake();
    answer->AddShake();
    answer->ApplyShake(-1);
    const View shaken = View(answer).Find("mShaken");
    double highest = 0;
    // The swing is sampled over 60 short steps, nearly one second, because a single look could
    // catch it near its middle. The tolerance of 6 allows for a peak that falls between two steps.
    for (int i = 0; i < 60; ++i) {
        Run(0.016);
        highest = qMax(highest, qAbs(shaken.LocalPosition().y()));
    }
    EXPECT_NEAR(highest, 60, 6);
    answer->ShakeOff();
    // The way back may take a moment, but it has to end exactly at zero, or a button would drift a
    // little with each shake.
    Run(0.2);
    EXPECT_EQ(shaken.LocalPosition(), QPointF());
    EXPECT_EQ(shaken.Rotation(), 0);
}

TEST_F(QuestionWidgets, AQuestionIsRatedOnce)
{
    auto* rate = Open<QuestionRate>();
    for (const bool isLike : {true, false}) {
        rate->SetData(41)->SetInteractable(true);
        // Without this the message of the first round would satisfy Arrives() in the second.
        messages.clear();
        Click(View(rate).Find(isLike ? "btnLike" : "btnDislike"));
        // The opposite button is tapped right after the first. The text checked below has to thank
        // for the first tap.
        Click(View(rate).Find(isLike ? "btnDislike" : "btnLike"));
        ASSERT_TRUE(Arrives("rate_question"));
        // The thanks appear in the safe area and not inside the widget.
        EXPECT_EQ(Text(rate, "txtAlert").IsNull(), true);
        EXPECT_EQ(Label(BaseLayout::GetSafeArea().Find("txtAlert")).Text(), isLike ? "Beğenmene sevindik!" : "Sağ ol, bu soruya bakacağız");
        Run(4);
        EXPECT_FALSE(View(rate).Find("rateContainer").IsActive());
    }
    rate->SetData(42)->SetInteractable(true);
    Click(View(rate).Find("btnLike"));
    Run(0.5);
    // The next question comes half a second after the rating, before the widget has finished with
    // the last one.
    rate->SetData(43)->SetInteractable(true);
    Run(2);
    EXPECT_TRUE(View(rate).Find("rateContainer").IsActive()) << "the thanks for one question don't hide the buttons of the next";
}

TEST_F(QuestionWidgets, Look)
{
    LoadCatalogues("TR");
    ASSERT_TRUE(LoadBundles());
    PictureInBothLanguages("question_widgets", [this] {
        auto* timer = Open<TimerLayout>({0, 820});
        timer->SetStartRemainingTime(7, 10)->StartTimer(10);
        auto* last = Open<TimerLayout>({0, 690});
        last->SetStartRemainingTime(2, 10)->StartTimer(10);
        auto* stage = Open<TimerLayout>({0, 560});
        stage->SetStage(5)->SetStartRemainingTime(10, 10)->StartTimer(10);
        Question question;
        question.category = 2;
        const QuestionDifficulty difficulties[] = {QuestionDifficulty::EASY, QuestionDifficulty::NORMAL, QuestionDifficulty::HARD, QuestionDifficulty::EXPERT};
        const QPointF places[] = {{-440, 440}, {-460, 360}, {10, 360}, {0, 440}};      // a badge with a long text beside one with a short text
        for (int i = 0; i < 4; ++i) {
            question.difficulty = difficulties[i];
            // The steps add up: the categories are 2, 3, 5 and 8.
            question.category += i;
            Open<QuestionBadgesLayout>(places[i])->SetData(question);
        }
        Open<QuestionRate>({0, 230});
        const char* texts[] = {"istanbul", "Mustafa Kemal Atatürk'ün Selanik'te doğduğu evin bulunduğu mahalle", "Beyşehir gölü", "Van gölü", "Tuz gölü"};
        for (int i = 0; i < 5; ++i) {
            auto* answer = Open<AnswerButtonLayout>({0, 60.0 - 205 * i});
            answer->SetAnswerText(texts[i]);
            // The answers get 1, 3, 5, 7 and 9 avatars, to show how a row of them looks as it
            // fills up.
            for (int player = 0; player < i * 2 + 1; ++player)
                answer->CreatePlayerAvatar(CustomizationData(), QColor("#FF7BAC"));
            answer->ShowAnsweredPlayers();
            // The first answer stays untouched. The others show one state each: marked, correct,
            // wrong and not interactable.
            if (i == 1)
                answer->SetAnswerMarked();
            else if (i > 1)
                i == 2 ? answer->SetAnswerCorrect() : i == 3 ? answer->SetAnswerWrong() : answer->SetInteractable(false, true);
        }
        Run(0.4);
    });
}
