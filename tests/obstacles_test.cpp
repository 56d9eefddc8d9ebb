// What players throw over each other's answers, and how a finger clears it away.
#include "boosters/obstacles/AnswerObstacles.h"
#include "engine/Input.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "ui/question/AnswersLayout.h"
#include "protocol/Question.h"

// Keeps one layout of three answers and the obstacles over it. A test throws boosters, moves a
// finger in the stage's coordinates, and reads from "chosen" which answers got through.
class Obstacles : public SignedInGame
{
protected:
    // Starts a fresh round with these boosters, in this order. The layout is built at the first
    // call, or again after a test has set it to null, and the obstacles are then built anew for
    // its buttons.
    void Throw(const QList<BoosterType>& boosterTypes, int removedOption = NO_OPTION)
    {
        if (!answers) {
            answers = qobject_cast<AnswersLayout*>(Stage::Instantiate("Prefabs/Items/AnswersLayout", BaseLayout::GetSafeArea().Item()));
            answers->setPosition({40, 1030});
            answers->setWidth(BaseLayout::GetSafeArea().GetWidth() - 80);
            // As in a game, the first answer ends the interactions, so a list with one entry also
            // shows that no second tap counted.
            answers->OnAnswerChosen([this](int option) {
                obstacles->DisableInteractions();
                chosen.append(option);
            });
            obstacles = std::make_unique<AnswerObstacles>(answers->GetAnswerButtons());
        }
        Question question;
        question.options = {"tuz gölü", "van gölü", "beyşehir gölü"};
        // The old obstacles go before the rows are filled again and the record of choices is
        // emptied.
        obstacles->ClearBoosters();
        answers->SetData(question.options);
        chosen.clear();
        QList<UsedBoosterData> used;
        for (const BoosterType& boosterType : boosterTypes)
            used.append({"rival", "me", boosterType, removedOption, {}});
        obstacles->CheckUsedBoosters(used);
        // One obstacle comes in each frame, so five of them take 0.4 + 5 * 0.016 = 0.48 s.
        Run(0.4 + 0.016 * double(used.size()));         // until then the answers take no touch
    }
    // The middle of an answer, moved sideways by x; negative values lie to the left.
    QPointF Place(int option, double x = 0) const { return View(answers->GetAnswerButton(option)).WorldPosition() + QPointF(x, 0); }
    // A tap takes 0.06 s, half of it with the finger down, so the obstacles get frames to see both
    // states.
    void Tap(QPointF place, int count = 1)
    {
        for (int i = 0; i < count; ++i) {
            Press(place);
            Run(0.03);
            Release(place);
            Run(0.03);
        }
    }
    View Find(const char* name) const { return View(answers).Find(name); }
    // Find gives a single view, so this walks the whole tree under the layout. An inactive view is
    // not counted itself, but its children are still visited.
    int CountOf(const char* name) const
    {
        int count = 0;
        for (QList<View> views{View(answers)}; !views.isEmpty();) {
            const View view = views.takeFirst();
            count += view.Item()->objectName() == name && view.IsActive();
            views += view.Children();
        }
        return count;
    }

    QPointer<AnswersLayout> answers;
    std::unique_ptr<AnswerObstacles> obstacles;
    QList<int> chosen;
};

TEST_F(Obstacles, Look)
{
    using T = BoosterType;
    const struct { const char* name; QList<T> thrown; } cases[] = {{"ice", {T::ICE}}, {"mud", {T::MUD}}, {"mud_double", {T::MUD, T::MUD}}, {"flower", {T::FLOWER}},
        {"flower_double", {T::FLOWER, T::FLOWER}}, {"bomb", {T::BOMB}}, {"mirror", {T::MIRROR}}, {"mirror_double", {T::MIRROR, T::MIRROR}}, {"shake", {T::SHAKE}},
        {"ice_double", {T::ICE, T::ICE}}, {"all", {T::SHAKE, T::ICE, T::MUD, T::BOMB, T::FLOWER}}};
    for (const auto& c : cases) {
        PictureInBothLanguages(QString("obstacles_") + c.name, [&] {
            // Makes Throw build a new layout with new obstacles for each picture.
            answers = nullptr;
            Throw(c.thrown);
            if (c.thrown.contains(T::ICE)) {
                // One tap on the second answer and two on the third show the ice whole, cracked
                // once and cracked twice in the same picture.
                Tap(Place(1, 100));
                Tap(Place(2, 250), 2);
            }
            if (c.thrown.contains(T::MUD)) {
                // Twelve steps of 40 wipe a hole 480 long over the first answer, and twelve of 30
                // one of 360 over the second.
                Drag(Place(0, -420), {40, 2}, 12);
                Drag(Place(1, -100), {30, 1}, 12);
                Run(5);
            }
            Run(0.2);
        });
    }
    // The explosion from its first frame to 30 * 0.016 = 0.48 s after the press. Each picture
    // needs a new bomb, so the layout is destroyed every time.
    for (const int frame : {1, 3, 5, 8, 12, 18, 24, 30}) {
        View(answers).Destroy();
        answers = nullptr;
        Throw({T::BOMB});
        Press(Find("mBombObject").WorldPosition());
        Run(frame * 0.016);
        Picture(QString("explosion_%1").arg(frame));
        // Lifts the finger, which would otherwise still be down when the next bomb is thrown.
        Release({});
    }
}

TEST_F(Obstacles, IceBreaksAtTheThirdTapAndTheAnswerWaitsForAQuietMoment)
{
    Throw({BoosterType::ICE});
    // Two taps crack the ice but do not break it, so the three answers still have their three
    // blocks.
    Tap(Place(0), 2);
    EXPECT_EQ(CountOf("IceBooster"), 3);
    // The first of these six is the third tap on the ice and breaks it. The other five follow 0.06
    // s apart, too fast for the answer to open between them.
    Tap(Place(0), 6);
    EXPECT_EQ(CountOf("IceBooster"), 2);
    EXPECT_EQ(chosen, QList<int>()) << "quick taps that go on after the ice has broken are no answer";
    Run(0.3);
    Tap(Place(0));
    EXPECT_EQ(chosen, QList{0});

    // Two throws put two blocks on each answer, and each block needs its own three taps. The
    // single tap after the pause is the first on the second block, so two more break that one.
    Throw({BoosterType::ICE, BoosterType::ICE});
    Tap(Place(1), 3);
    Run(0.3);
    Tap(Place(1));
    EXPECT_EQ(chosen, QList<int>()) << "the second block of ice still covers the answer";
    Tap(Place(1), 2);
    // The ice has just broken, and the answer would open after a quiet moment. The end of the time
    // falls into this wait and must win.
    obstacles->DisableInteractions();
    answers->Close();
    Run(0.3);
    Tap(Place(1));
    EXPECT_EQ(chosen, QList<int>()) << "no answer counts after the time is over";
}

TEST_F(Obstacles, ComeOneInEachFrameAndTheAnswersOpenBehindTheLast)
{
    Throw({});
    // Called directly instead of through Throw, which would run on until everything is there.
    obstacles->CheckUsedBoosters({{"rival", "me", BoosterType::BOMB, NO_OPTION, {}}, {"rival", "me", BoosterType::FLOWER, NO_OPTION, {}},
        {"rival", "me", BoosterType::BOMB, NO_OPTION, {}}});
    // The button's "yields" property is read as the sign that its answer can be chosen.
    const auto isOpen = [this] { return answers->GetAnswerButton(0)->property("yields").toBool(); };
    for (int there = 0; there < 3; ++there) {
        // Before any frame there is nothing, then one obstacle, then two. The third frame brings
        // the last one and opens the answers.
        EXPECT_EQ(CountOf("BombBooster") + CountOf("FlowerBooster"), there);
        EXPECT_FALSE(isOpen());
        Run(0.016);
    }
    EXPECT_EQ(CountOf("BombBooster"), 2);
    EXPECT_TRUE(isOpen());

    obstacles->ClearBoosters();
    obstacles->CheckUsedBoosters({{"rival", "me", BoosterType::ICE, NO_OPTION, {}}, {"rival", "me", BoosterType::MUD, NO_OPTION, {}}});
    // Ending the interactions before a single frame has run must not lose the obstacles that still
    // wait for theirs: three blocks of ice and one layer of mud make 4.
    obstacles->DisableInteractions();
    EXPECT_EQ(CountOf("IceBooster") + CountOf("MugBooster"), 4) << "after a return all obstacles show at once, even if the time is over";
    EXPECT_FALSE(isOpen());
}

// A removed answer's row is deleted after the frame that follows, in which its mud would be drawn.
TEST_F(Obstacles, AnAnswerMayGoBeforeItsMudIsDrawn)
{
    Throw({});
    obstacles->CheckUsedBoosters({{"rival", "me", BoosterType::MUD, NO_OPTION, {}}});
    RunFrame();
    RunFrame();         // draws the first answer's mud
    // The second answer goes at once, with a duration of 0, just when its mud is next to be drawn.
    // The frame after that has to cope with the missing row.
    obstacles->ApplyRemoveOptionBooster(1, 0);
    RunFrame();
    EXPECT_EQ(CountOf("mMug"), 2);
}

TEST_F(Obstacles, MudIsWipedAwayAndTheAnswerTakenThroughTheHole)
{
    UseFingers(true);
    Throw({BoosterType::MUD});
    Press(Place(2, -400));
    Run(0.03);
    // The system reports no useful place for a touch that it takes away. If the mud took it for a
    // move to the corner, the stroke from the third answer would cross the left end of the first
    // one, where the next tap goes.
    TakeTouchAway();
    Tap(Place(0, -438));
    EXPECT_EQ(chosen, QList<int>()) << "a touch that the system takes away wipes nothing up to the window's corner";
    UseFingers(false);

    Throw({BoosterType::MUD, BoosterType::ICE});
    // The ice lies under the mud but still counts these taps. The mud stays whole, so the answer
    // remains out of reach.
    Tap(Place(0), 3);
    EXPECT_EQ(CountOf("IceBooster"), 2) << "ice feels the finger through the mud";
    Run(0.3);
    Tap(Place(0));
    EXPECT_EQ(chosen, QList<int>()) << "mud that nobody has wiped covers the answer";
    // A single step of 29 is too short to wipe. The tap at -285 goes to the middle of that stroke,
    // where a hole would be.
    Drag(Place(0, -300), {29, 0}, 1);
    Tap(Place(0, -285));
    EXPECT_EQ(chosen, QList<int>()) << "so short a stroke wipes nothing away";
    // Four steps of 50 open a hole from -300 to -100. The tap at 60 is well outside it, and the
    // one at -200 is in its middle.
    Drag(Place(0, -300), {50, 0}, 4);
    Tap(Place(0, 60));
    EXPECT_EQ(chosen, QList<int>()) << "beside the hole the mud still covers the answer";
    Tap(Place(0, -200));
    EXPECT_EQ(chosen, QList{0});
}

TEST_F(Obstacles, ABombLocksTheAnswersAndItsEndOpensOnlyThoseThatAreFree)
{
    Throw({BoosterType::BOMB, BoosterType::ICE});
    Tap(Place(0), 0);
    const View bomb = Find("mBombObject");
    // The bomb rolls, so each tap is aimed at the other half of the answer; hitting the bomb would
    // set it off.
    for (int i = 0; i < 3; ++i)
        Tap(Place(0, bomb.LocalPosition().x() > 0 ? -350 : 350));
    EXPECT_EQ(CountOf("IceBooster"), 2);
    // A press starts the explosion, and letting go somewhere else does not stop it.
    Press(bomb.WorldPosition());
    Run(0.05);
    Release({0, 900});
    EXPECT_TRUE(Find("imgExplosion").IsActive());
    // About one second into the explosion the answers are still locked. They open when it has
    // ended, which the following 1.5 s allow for.
    Run(1);
    Tap(Place(0));
    EXPECT_EQ(chosen, QList<int>());
    Run(1.5);
    EXPECT_EQ(CountOf("BombBooster"), 0);
    EXPECT_TRUE(answers->GetAnswerButton(0)->property("yields").toBool());
    EXPECT_FALSE(answers->GetAnswerButton(1)->property("yields").toBool()) << "this answer is still under ice";

    Throw({BoosterType::BOMB});
    Press(Find("mBombObject").WorldPosition());
    Run(0.05);
    // The explosion's end normally opens the free answers again. Here the time runs out in
    // between, so that end must leave them closed.
    obstacles->DisableInteractions();
    answers->Close();
    Run(3);
    EXPECT_FALSE(answers->GetAnswerButton(1)->property("yields").toBool()) << "the time was over before the explosion had ended";
}

TEST_F(Obstacles, ABombRollsToAndFroAndUnderAHeldFinger)
{
    Throw({BoosterType::BOMB});
    const View bomb = Find("mBombObject");
    double least = 0, most = 0;
    // 600 frames are 9.6 s, long enough for the bomb to reach both sides.
    for (int i = 0; i < 600; ++i) {
        Run(0.016);
        least = qMin(least, bomb.LocalPosition().x());
        most = qMax(most, bomb.LocalPosition().x());
    }
    // The bomb's middle turns 98 before the edge of the layout. If the layout were 1000 wide, it
    // would roll between -402 and 402.
    const double edge = answers->width() / 2 - 98;
    EXPECT_NEAR(least, -edge, 1);
    EXPECT_NEAR(most, edge, 1);
    // The finger goes down on the side where the bomb is not, so the press itself sets nothing
    // off. Then it stays still until the bomb rolls under it.
    Press(Place(0, bomb.LocalPosition().x() > 0 ? -200 : 200));
    EXPECT_FALSE(Find("imgExplosion").IsActive());
    Run(10);         // enough for the bomb to roll to the other side and back first
    EXPECT_EQ(CountOf("BombBooster"), 0) << "the bomb has exploded under the finger, and is gone";
}

TEST_F(Obstacles, FlowersAreBrushedAsideAndLeaveTheAnswerFreeBetweenThem)
{
    Throw({BoosterType::FLOWER});
    const View flower = Find("flower");
    const QPointF place = flower.WorldPosition();
    Tap(place);
    Run(0.8);
    EXPECT_EQ(flower.WorldPosition(), place) << "a tap only turns the flower";
    Press(place + QPointF(-40, 0));
    // Three units are not yet a push, so the flower must not move.
    MoveTo(place + QPointF(-37, 0));
    Run(0.05);
    EXPECT_EQ(flower.WorldPosition(), place);
    MoveTo(place + QPointF(-25, 0));
    // The finger is now 15 from where it went down, so the flower is to go about 120. It is on its
    // way for 0.45 s when it is measured, hence the wide tolerance.
    Run(0.45);
    const double way = flower.WorldPosition().x() - place.x();
    EXPECT_NEAR(way, 15 * 8, 40) << "eight times as far as the finger has gone since it was put down";
    Run(0.4);
    EXPECT_FALSE(flower.IsActive());
    Release(place);
    EXPECT_EQ(chosen, QList<int>());
    // Mouse and touch are both tried, because a button may take the end of a stroke for a click
    // with either.
    for (const bool isTouch : {false, true}) {
        UseFingers(isTouch);
        Drag(place, {60, 0}, 12);
        Run(0.1);
        EXPECT_EQ(chosen, QList<int>()) << "a stroke that pushes flowers is no answer";
        Press(place);
        // Goes 200 away and back, so that comparing only the first and last place would take it
        // for a tap.
        MoveTo(place + QPointF(0, -200));
        MoveTo(place);
        Release(place);
        EXPECT_EQ(chosen, QList<int>()) << "a stroke that ends where it began is no answer either";
    }
    Tap(place);
    EXPECT_EQ(chosen, QList{0});
}

// On a slow phone a finger goes a long way between two frames, and the obstacles see only where it is at each frame.
TEST_F(Obstacles, ClearingThemGivesNoAnswerOnASlowPhone)
{
    // The stroke is over before the test runs another frame, so the obstacles cannot follow it on
    // its way.
    const auto stroke = [](QPointF from, QPointF over, QPointF to) {
        Press(from);
        MoveTo(over, 0);
        Release(to);
    };
    for (const bool isTouch : {false, true}) {
        UseFingers(isTouch);
        Throw({BoosterType::FLOWER});
        double free = -450;
        // Looks from the left in steps of 10 for a place on the first answer with no flower over
        // it. There the press reaches the answer itself.
        while (Input::ViewUnder(Place(0, free), FlowerBooster::TAG))
            free += 10;
        // With 0 the stroke comes back to where it began, with 100 it ends at its far point.
        // Neither may count as a tap.
        for (const double way : {0, 100}) {
            stroke(Place(0, free), Place(0, free + 100), Place(0, free + way));
            Run(0.03);
            EXPECT_EQ(chosen, QList<int>()) << "flowers " << way;
        }
        Throw({BoosterType::FLOWER});
        // The same place takes a plain tap, so the refusals above were due to the stroke and not
        // to a closed answer. This relies on the new flowers leaving that place free too.
        Tap(Place(0, free));
        EXPECT_EQ(chosen, QList{0});

        Throw({BoosterType::MUD});
        Drag(Place(0, -300), {50, 0}, 4);
        // Both points lie in the hole from -300 to -100, so no mud is left there that could hold
        // the finger back.
        stroke(Place(0, -200), Place(0, -150), Place(0, -200));
        Run(0.03);
        EXPECT_EQ(chosen, QList<int>()) << "mud is rubbed to and fro";
        Press(Place(0, -200));
        MoveTo(Place(0, -150));
        // A wipe ends and the next press comes before a frame has run. The obstacles see the
        // finger down at both frames, and must not take the end of the first stroke for a tap. The
        // second press is then lifted without a move, and that one counts.
        Release(Place(0, -150));
        Press(Place(0, -200));
        Run(0.03);
        EXPECT_EQ(chosen, QList<int>()) << "the next wipe has begun";
        Release(Place(0, -200));
        Run(0.03);
        EXPECT_EQ(chosen, QList{0}) << "that was a tap";
    }

    Throw({BoosterType::ICE});
    Tap(Place(0), 3);
    Run(0.2);
    // 0.2 s after the last tap on the ice is still too soon. After another 0.3 s the same click is
    // taken.
    ClickAt(Place(0));
    EXPECT_EQ(chosen, QList<int>()) << "the frame in which the ice broke had begun before the tap";
    Run(0.3);
    ClickAt(Place(0));
    EXPECT_EQ(chosen, QList{0});
}

TEST_F(Obstacles, ARemovedOptionTakesItsObstaclesAlongAndTheOthersFollowTheirAnswers)
{
    using T = BoosterType;
    const QList<T> all{T::ICE, T::MUD, T::BOMB, T::FLOWER, T::SHAKE};
    for (const bool isComingBack : {false, true}) {
        // The option is removed either during the round, with an animation of 0.25 s, or as one of
        // the used boosters that a returning player gets all together. Both ways must end in the
        // same picture.
        Throw(isComingBack ? all + QList{T::REMOVE_OPTION} : all, 1);
        if (!isComingBack) {
            obstacles->ApplyRemoveOptionBooster(1, 0.25);
            Run(0.3);
        }
        // The removed row has taken its own ice, bomb and flowers with it; what is left belongs to
        // two rows.
        EXPECT_EQ(CountOf("IceBooster"), 2);
        EXPECT_EQ(CountOf("mBombObject"), 2);
        EXPECT_EQ(CountOf("flower"), 10);
        // The two answers that stay close the gap and stand evenly about the middle, 210 apart.
        EXPECT_NEAR(View(answers->GetAnswerButton(0)).LocalPosition().y(), 105, 0.1);
        EXPECT_NEAR(View(answers->GetAnswerButton(2)).LocalPosition().y(), -105, 0.1);
        // The obstacles have to move with their rows, or they would cover the wrong place.
        EXPECT_NEAR(Find("IceBooster").WorldPosition().y(), Place(0).y(), 0.1);
        EXPECT_NEAR(Find("MugBooster").Find("mRow").WorldPosition().y(), Place(0).y(), 0.1);
    }
    obstacles->ApplyRemoveObstaclesBooster();
    Run(1);
    for (const char* name : {"IceBooster", "MugBooster", "BombBooster", "FlowerBooster"})
        EXPECT_EQ(CountOf(name), 0) << name;
    Tap(Place(2));
    EXPECT_EQ(chosen, QList{2});
    // The next question brings back the row that was removed, in the middle and visible.
    Throw({});
    EXPECT_NEAR(View(answers->GetAnswerButton(1)).LocalPosition().y(), 0, 0.1);
    EXPECT_TRUE(View(answers->GetAnswerButton(1)).IsDrawn());
}
