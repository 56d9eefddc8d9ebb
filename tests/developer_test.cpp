/*
 * Drives the developers' tools: the log panel, the test buttons and two controllers that react to
 * keys. Each test starts on an empty page with an application object but no signed-in player.
 * Clicks and key presses go through the window, and callbacks put in place of panels, lists and
 * the quit action record what the tools do.
 */
#include "DebugPanel.h"
#include "Test.h"
#include "TestController.h"
#include "app/App.h"
#include "core/BaseLayout.h"
#include "engine/Device.h"
#include "engine/Stage.h"
#include "fixture/GameTest.h"
#include <QQuickWindow>
#include <QTest>

class Developer : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        OpenEmptyPage();
        App::Instance();
    }
    void TearDown() override
    {
        App::Destroy(false);
        GameTest::TearDown();
    }
    static void Key(Qt::Key key)
    {
        QTest::keyClick(Stage::Window(), key);
        Run(0.02);
    }
};

TEST_F(Developer, TheLogShowsWhatItIsTold)
{
    DebugPanel* debug = DebugPanel::Create(BaseLayout::GetSafeArea());
    // An overlong entry must be cut and end in dots, and markup in an entry must appear as plain
    // text instead of being interpreted by the label.
    debug->Log(QString(500, 'x'), "#FFE32A");
    debug->Log("<b>second</b>", "#FFE32A");
    Click(View(debug).Find("btnOpen"));
    Run(0.1);
    const QString text = Label(View(debug).Find("debugText")).Text();
    EXPECT_TRUE(text.contains(QString(180, 'x') + "...")) << qPrintable(text);
    EXPECT_TRUE(text.contains("&lt;b&gt;second"));
    Picture("debug_panel");
}

TEST_F(Developer, ClearingAsksFirst)
{
    bool hasQuit = false;
    Device::sQuitter = [&hasQuit] { hasQuit = true; };
    App::Instance()->SetMusicSound(SwitchButtonStatus::OPEN);
    const View buttons(Stage::Instantiate("Prefabs/TestButtons", BaseLayout::GetSafeArea().Item()));
    Click(buttons.Find("btnInstants"));
    EXPECT_TRUE(App::Instance()->hideInstantBoosters);
    Picture("test_buttons");
    Click(buttons.Find("btnClearPrefs"));
    Run(1);
    EXPECT_FALSE(hasQuit);
    Click(BaseLayout::GetSafeArea().Find("AlertPopup").Find("btnPositive"));
    EXPECT_TRUE(hasQuit);
    // Music was switched on above, so getting the default of false here shows that the stored
    // value is gone.
    EXPECT_FALSE(PreferenceHelper::GetBool(PreferenceKey::IS_MUSIC_SOUND_ON, false));
    Device::sQuitter = {};
}

TEST_F(Developer, TutorialStepsComeByKey)
{
    QList<TutorialState> shown;
    int hidden = 0;
    auto* controller = new TestController(BaseLayout::GetSafeArea().Item());
    // Both panels share the same two callbacks, so one list and one counter record what either of
    // them is told.
    controller->questiontutorialpanel = controller->boostertutorialpanel = {[&](const TutorialData& step) { shown.append(step.tutorialState); }, [&] { ++hidden; }};
    Key(Qt::Key_1);
    Key(Qt::Key_0);
    Run(2);
    EXPECT_TRUE(shown.isEmpty()) << "key 0 cancels a step that still waits";
    EXPECT_EQ(hidden, 2);
    // Four key presses yield three steps: the warning about boosters comes once, the step about
    // using one twice.
    for (int i = 0; i < 2; ++i) {
        Key(Qt::Key_4);
        Key(Qt::Key_7);
    }
    EXPECT_EQ(shown, QList<TutorialState>({TutorialState::WATCH_OUT_TO_USED_BOOSTERS_ON_YOU, TutorialState::USE_BOOSTER_ON_SOMEONE, TutorialState::USE_BOOSTER_ON_SOMEONE}));
}

TEST_F(Developer, AListIsFilledByKey)
{
    auto* test = new ::Test(BaseLayout::GetSafeArea().Item());
    QList<int> added;
    // A batch is noted as its index and size, a single item as -1. The expected 0, 5, -1 is
    // therefore five friends inserted at the front, then one more.
    test->InsertRange = [&](int index, const QList<Friend>& friends) { added << index << int(friends.size()); };
    test->AddItem = [&](const Friend&) { added << -1; };
    Key(Qt::Key_Z);
    Key(Qt::Key_Q);
    EXPECT_EQ(added, QList<int>({0, 5, -1}));
    EXPECT_EQ(test->friends.size(), 6);
}
