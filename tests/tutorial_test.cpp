/*
 * Lays a tutorial hint over a small page with two buttons and checks which touches pass through it
 * and what ends it. Show() builds a step from a state and the views to light, and the panel
 * reports its end through a callback that counts. Depending on the state, a step ends by a press
 * on its control, a tap beside it, time, or the control's disappearance. Later tests put the hint
 * over real obstacles and over the trophy road.
 */
#include "engagement/TutorialPanel.h"
#include "boosters/obstacles/IceBooster.h"
#include "boosters/obstacles/MugBooster.h"
#include "core/PreferenceHelper.h"
#include "core/Strings.h"
#include "engine/Stage.h"
#include "fixture/SignedInGame.h"
#include "progress/TrophyRoadPanel.h"
#include "ui/AlertPopup.h"

class Tutorial : public SignedInGame
{
protected:
    void SetUp() override
    {
        SignedInGame::SetUp();
        page = Make(R"(Item {
            anchors.fill: parent
            TileButton { objectName: "btnPlay"; x: 100; y: 900; width: 500; text: "Play" }
            TileButton { objectName: "btnOther"; x: 100; y: 1300; width: 500; text: "Other" }
        })", BaseLayout::GetSafeArea());
        // Capturing the pointer is enough, as it refers to a string literal that outlives the
        // loop.
        for (const char* name : {"btnPlay", "btnOther"})
            Button(page.Find(name)).OnClick([this, name] { pressed.append(name); });
    }
    // Each view gets its own light, but the hand points at the last one only. With an empty list
    // there is neither light nor hand.
    TutorialPanel* Show(TutorialState state, const QList<View>& lit)
    {
        TutorialData step;
        step.tutorialState = state;
        step.message = GetString(Strings::TUTORIAL_VERSUS_PANEL_PLAY_BUTTON);
        for (const View& view : lit)
            step.Light(view);
        if (!lit.isEmpty())
            step.PointAt(lit.last(), TutorialHandAnimation::TAP);
        step.onComplete = [this] { ++completed; };
        // The QPointer turns null when the panel is deleted, so a panel still alive is reused and
        // a finished one is replaced.
        if (!panel)
            panel = TutorialPanel::Create();
        return panel->SetData(step);
    }
    static QString GetString(Strings key) { return LocalizationManager::GetString(key); }
    static bool IsShown() { return View(Stage::SceneLayer()).Find("TutorialPanel").IsDrawn(); }

    View page;
    QPointer<TutorialPanel> panel;
    QStringList pressed;
    int completed = 0;
};

TEST_F(Tutorial, OnlyTheControlOfTheStepCanBePressed)
{
    const View play = page.Find("btnPlay"), other = page.Find("btnOther");
    // Both buttons are lit and the hand points at the second, yet for this state only "btnPlay"
    // may be pressed and end the step.
    Show(TutorialState::VERSUS_PANEL_PLAY_BUTTON, {play, other});
    Run(0.5);
    Picture("two_holes");
    Click(other);
    ClickAt({0, 700});
    Run(1);
    EXPECT_TRUE(IsShown());
    Press(play.WorldPosition());
    MoveTo({0, 700});
    Release({0, 700});
    Run(0.1);
    EXPECT_EQ(pressed, QStringList()) << "a finger that has left the button doesn't press it";
    Click(play);
    EXPECT_EQ(pressed, QStringList("btnPlay"));
    EXPECT_EQ(completed, 1);
    // The hint is still fading, since its panel is expected to be gone only after the 0.6 seconds
    // below.
    Click(other);
    EXPECT_EQ(pressed.size(), 2) << "a hint that fades out blocks nothing";
    Run(0.6);
    EXPECT_FALSE(panel);
}

TEST_F(Tutorial, AStepEndsByItselfByATapBesideItOrWithItsControl)
{
    const View play = page.Find("btnPlay");
    Show(TutorialState::TIMER_POINT, {play});
    ClickAt({0, 700});
    // The second tap comes while the hint ends and must not complete the step again.
    ClickAt({0, 700});
    Run(1.2);
    EXPECT_FALSE(IsShown());
    EXPECT_EQ(completed, 1);
    Run(4);

    Show(TutorialState::VERSUS_PANEL_CHAT_BUTTON, {play});
    AlertPopup* alert = AlertPopup::Create()->SetCancelable(false)->SetPositiveButton("OK");
    // Ten seconds are more than the hint's own time, which lies between the 2 seconds after which
    // it still shows and the 8 after which it is gone.
    Run(10);
    alert->Hide();
    Run(2);
    EXPECT_TRUE(IsShown()) << "the time under an alert doesn't count, as nobody reads the hint";
    Run(6);
    EXPECT_FALSE(IsShown());

    completed = 0;
    // With nothing lit, only time can end this step: it shows at 2.9 seconds and is gone by 3.6.
    Show(TutorialState::WAIT_FOR_OPPONENTS, {});
    Run(2.9);
    EXPECT_TRUE(IsShown());
    Picture("no_hole");
    Run(0.7);
    EXPECT_FALSE(IsShown());
    EXPECT_EQ(completed, 1);
    EXPECT_EQ(Heard(TutorialPanel::ON_TUTORIAL_STATE_FINISHED_EVENT).value(0).value<TutorialState>(), TutorialState::WAIT_FOR_OPPONENTS);

    Show(TutorialState::SELECT_BOOSTER, {play});
    alert = AlertPopup::Create()->SetCancelable(false)->SetPositiveButton("OK");
    Run(3);
    alert->Hide();
    Run(2);
    // The press goes through to the button but doesn't end this step, unlike the first test's
    // state. Hiding the button does.
    Click(play);
    Run(1);
    EXPECT_TRUE(IsShown()) << "this hint stays until its control is gone";
    play.SetActive(false);
    Run(2);
    EXPECT_FALSE(IsShown());
    Click(page.Find("btnOther"));
    EXPECT_EQ(pressed, QStringList({"btnPlay", "btnOther"}));
}

TEST_F(Tutorial, ObstaclesFeelTheWholeTouchThroughTheHole)
{
    struct Cleaned : IMugBoosterEvent, IIceBoosterEvent
    {
        void OnMugFirstCleaned(MugBooster*) override { ++count; }
        void OnIceCleaned(IceBooster*) override { ++count; }
        int count = 0;
    } cleaned;
    const View answers = Make("Item { x: 40; y: 900; width: 1000; height: 596 }", page);
    // Two taps are needed to clean the ice, so the count becomes 1 only if the tap that closes the
    // hint also reaches it.
    IceBooster* ice = IceBooster::Create(answers)->SetClickLife(2)->AddListener(&cleaned);
    Show(TutorialState::REMOVE_ICE, {View(ice)});
    Run(0.5);
    for (int tap = 0; tap < 2; ++tap)
        Click(View(ice));
    EXPECT_EQ(cleaned.count, 1) << "the first tap closes the hint, the second one is not lost";
    Run(1);
    EXPECT_FALSE(IsShown());

    MugBooster* mud = MugBooster::Create(answers)->AddListener(&cleaned);
    Show(TutorialState::REMOVE_MUD, {answers});
    Run(0.5);
    Click(answers);
    Run(1);
    EXPECT_TRUE(IsShown()) << "a tap wipes nothing";
    Drag(View(mud).WorldPosition(), {40, 0}, 6);
    // One for the ice above and one for the mud, as both boosters share this listener.
    EXPECT_EQ(cleaned.count, 2);
    Run(1);
    EXPECT_FALSE(IsShown());
}

TEST_F(Tutorial, TheFirstRewardOfTheTrophyRoadIsPointedAtOnce)
{
    ASSERT_TRUE(LoadBundles());
    // The chained assignment gives the app's user and the server's account the same 40 trophies,
    // so that the panel offers a claim that the server accepts.
    account.profile["best_trophy"] = app->GetMyUser().bestTrophyCount = 40;
    PictureInBothLanguages("trophy_road", [] {
        // Reset inside the callback, as the hint appears only while it isn't recorded as shown and
        // each picture needs it anew.
        PreferenceHelper::SetBool(PreferenceKey::TROPHY_ROAD_TUTORIAL_SHOWN, false);
        TrophyRoadPanel::OpenForClaiming({});
        Run(1.5);
    });
    // The flag is now set by the opening before, so this time no hint may appear.
    TrophyRoadPanel::OpenForClaiming({});
    Run(1.5);
    EXPECT_FALSE(IsShown());
    PreferenceHelper::SetBool(PreferenceKey::TROPHY_ROAD_TUTORIAL_SHOWN, false);
    TrophyRoadPanel::OpenForClaiming({});
    Run(1.5);
    const View hole = View(Stage::SceneLayer()).Find("imgReverseMask");
    ASSERT_TRUE(IsShown());
    // Clicks where the hole is and not on the button itself. The server's answer then proves that
    // the hole lies over the claim button.
    ClickAt(hole.WorldRect().center());
    EXPECT_TRUE(Arrives("trophy_road_claimed"));
    Run(0.6);
    EXPECT_FALSE(IsShown());
}
