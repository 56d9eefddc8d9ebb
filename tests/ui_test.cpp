/*
 * Tests the base on which the screens are built: alerts, the waiting indicator, the order of a
 * layout's hooks, small controls, pages that cover each other, and changes of scene. Most tests
 * make a control under the safe area, let time pass with Run() and press it at chosen moments,
 * often in the middle of an animation. A layout deletes itself after it is hidden, so the tests
 * hold theirs in a QPointer and read its null as "closed". The last test makes each template of
 * two resource folders once.
 */
#include "core/ScenesManager.h"
#include "core/Strings.h"
#include "engine/Device.h"
#include "engine/MainThread.h"
#include "engine/Stage.h"
#include "fixture/GameTest.h"
#include "ui/AlertPopup.h"
#include "ui/CountDown.h"
#include "ui/IndicatorLayout.h"
#include "ui/RadioButtonLayout.h"
#include "ui/TabView.h"
#include "unshown/CenterRectInBethween.h"
#include <QDirIterator>

class Ui : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        OpenEmptyPage();
    }
    static View SafeArea() { return BaseLayout::GetSafeArea(); }
};

TEST_F(Ui, AlertsCloseAsTheirButtonsSay)
{
    int answers = 0;
    const auto answer = [&answers] { ++answers; };
    // A button without an action closes the alert. One with an action leaves it open unless the
    // flag says otherwise, and that flag is passed for the positive button alone. Hence the fourth
    // case stays open although the flag is true.
    const struct { std::function<void()> action; bool hideAfterAction; const char* button; bool isClosed; } cases[] = {
        {{}, false, "btnPositive", true},
        {answer, false, "btnPositive", false},
        {answer, true, "btnPositive", true},
        {answer, true, "btnNegative", false},
        {{}, false, "btnNegative", true}};
    for (const auto& c : cases) {
        answers = 0;
        QPointer<AlertPopup> alert = AlertPopup::Create(SafeArea());
        alert->SetMessage("Emin misin?")->SetPositiveButton("iyi", c.action, c.hideAfterAction)->SetNegativeButton("Hayır", c.action);
        Run(0.5);
        EXPECT_EQ(View(alert).Find("PopupContainer").Alpha(), 1) << "the alert opens without Show()";
        // The label is put in capitals by Turkish rules, where "i" becomes "İ". The usual rules
        // would give "IYI".
        EXPECT_EQ(Label(View(alert).Find("txtPositiveButton")).Text(), "İYİ");
        Click(View(alert).Find(c.button));
        // Presses an alert that is already closing. The action must still have run only once.
        if (c.isClosed)
            Click(View(alert).Find(c.button));
        Run(0.5);
        EXPECT_EQ(answers, c.action ? 1 : 0);
        EXPECT_EQ(alert.isNull(), c.isClosed) << c.button;
        if (alert)
            View(alert).Destroy();
    }
}

TEST_F(Ui, OnlyACancelableAlertClosesByATapBesideItOrByTheBackKey)
{
    for (const bool isCancelable : {true, false}) {
        for (const bool isByKey : {true, false}) {
            QPointer<AlertPopup> alert = AlertPopup::Create(SafeArea());
            alert->SetMessage("?")->SetPositiveButton("ok")->SetCancelable(isCancelable)->Show();
            // The alert is still opening after 0.1 seconds, which is the state that the next key
            // and tap have to meet.
            Run(0.1);
            PressBackKey();
            ClickAt({0, 900});
            Run(0.5);
            ASSERT_TRUE(alert) << "neither the key nor the tap closes an alert that still opens";
            ClickAt({0, 0});
            Run(0.5);
            ASSERT_TRUE(alert) << "a tap inside the alert doesn't close it";
            isByKey ? PressBackKey() : ClickAt({0, 900});
            Run(0.5);
            EXPECT_EQ(alert.isNull(), isCancelable);
            if (alert)
                View(alert).Destroy();
        }
    }
}

TEST_F(Ui, AlertPictures)
{
    // Returns a function and doesn't show the alert at once, so the texts are fetched when a
    // picture is taken and can follow its language.
    const auto show = [](auto setUp) {
        return [setUp] {
            AlertPopup* alert = AlertPopup::Create(SafeArea());
            setUp(alert);
            alert->SetCancelable(true)->Show();
            Run(1);
        };
    };
    PictureInBothLanguages("alert", show([](AlertPopup* alert) {
        alert->SetMessage(LocalizationManager::GetString(Strings::INTERNET_CONNECTION_FAILED))
            ->SetPositiveButton(LocalizationManager::GetString(Strings::INTERNET_CONNECTION_FAILED_POSITIVE_BUTTON))
            ->SetNegativeButton(LocalizationManager::GetString(Strings::INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON));
    }));
    PictureInBothLanguages("alert_currency", show([](AlertPopup* alert) {
        alert->SetMessage(LocalizationManager::GetString(Strings::INSUFFICIENT_GEM), CurrencyType::GEM)
            ->SetPositiveButton(LocalizationManager::GetString(Strings::OK_BUTTON_TEXT));
    }));
}

TEST_F(Ui, ADialogThatIsClosedWhileItOpensNeverFlashes)
{
    // Closes the alert once before any time has passed and once partway through its opening.
    for (const double opened : {0.0, 0.1}) {
        QPointer alert = AlertPopup::Create(SafeArea());
        alert->SetMessage("?")->SetPositiveButton("ok")->Show();
        const View box = View(alert).Find("PopupContainer");
        Run(opened);
        const double shown = box.Alpha();
        alert->Hide();
        // Steps through about 0.08 seconds in small pieces, as a single check at the end would
        // miss a short rise. The loop ends when the alert is gone, since the box belongs to it.
        for (int i = 0; i < 5 && alert; ++i) {
            Run(0.016);
            EXPECT_LE(box.Alpha(), shown);
        }
        Run(0.5);
        EXPECT_FALSE(alert);
    }
}

TEST_F(Ui, TheIndicatorNeverFlashesForAQuickAnswer)
{
    IndicatorLayout* indicator = IndicatorLayout::Create();
    indicator->Show();
    // While an indicator is up, Create() hands out the same one, so several callers share it.
    EXPECT_EQ(IndicatorLayout::Create(), indicator);
    // At 0.4 seconds the indicator exists but its scale is still 0, so an answer within that time
    // shows nothing.
    Run(0.4);
    EXPECT_EQ(View(indicator).Find("rtIndicator").LocalScale(), QPointF(0, 0));
    IndicatorLayout::HideIndicator();
    EXPECT_NE(IndicatorLayout::Create(), indicator);
    // The comparison above has already made the new indicator, and this call gets that one back.
    IndicatorLayout::Create()->Show();
    Run(1);
    EXPECT_EQ(View(IndicatorLayout::Create()).Find("rtIndicator").LocalScale(), QPointF(1, 1));
    Picture("indicator");
    IndicatorLayout::HideIndicator();
}

// ---- The life of a layout

namespace {
// Writes the name of each hook into the caller's list as it is called, so a test can compare a
// whole life as one line of text. It keeps a reference, so the list has to outlive the witness.
class Witness : public BaseLayout
{
public:
    Witness(const View& parent, QStringList& heard) : mHeard(heard)
    {
        // Qt Quick keeps two parents: the first places the item in the scene, the second owns it
        // and deletes it along with itself.
        setParentItem(parent.Item());
        setParent(parent.Item());
        // Runs in the constructor, where C++ calls the virtual methods of the class being built.
        // For an Opener these are still the ones of Witness.
        Awake();
    }
    void OnEventReceive(int, const QVariantList&) override { mHeard.append("event"); }

private:
    void OnAwake() override { BaseLayout::OnAwake(); mHeard.append("awake"); }
    void BindViews() override { mHeard.append("bind"); }
    void AssignObjects() override { mHeard.append("assign"); }
    void SetListeners() override { BaseLayout::SetListeners(); mHeard.append("listen"); }
    void PrepareUi() override { BaseLayout::PrepareUi(); mHeard.append("prepare"); }
    void OnStart() override { mHeard.append("start"); }
    // Many frames in a row leave one word, so the expected text doesn't depend on the frame rate.
    // last() needs a list that isn't empty, which "awake" has seen to by then.
    void OnUpdate() override { if (mHeard.last() != "update") mHeard.append("update"); }
    void OnPause() override { mHeard.append("pause"); }
    void OnResume() override { mHeard.append("resume"); }
    void OnDisabled() override { mHeard.append("disabled"); }
    void OnDestroyed() override { BaseLayout::OnDestroyed(); mHeard.append("destroyed"); }

    QStringList& mHeard;
};

// Makes another witness in its first frame.
class Opener : public Witness
{
public:
    Opener(const View& parent, QStringList& heard, QStringList& heardByNext) : Witness(parent, heard), mHeardByNext(heardByNext) {}

private:
    void OnUpdate() override
    {
        // The new witness writes "awake" at once, so the list is no longer empty and later frames
        // make no second one.
        if (mHeardByNext.isEmpty())
            new Witness(View(this), mHeardByNext);
    }

    QStringList& mHeardByNext;
};
}

TEST_F(Ui, HooksRunOnceAndInTheirOrder)
{
    const int event = EventManager::GetNewEventId();
    // Only the first letter of a word chooses the step: "canvas off" is 'c' and "show" is 's'. A
    // new step needs a letter of its own, and an unknown letter does nothing.
    const auto happens = [event](const char* what, View& view) {
        switch (*what) {
        case 'r': Run(0.05); break;
        case 'f': RunFrame(); break;
        // Posted instead of sent, like an answer from the network. It arrives when the main thread
        // gets to it, while 'e' calls the listeners immediately.
        case 'a': MainThread::Post([event] { EventManager::Instance()->SendEvent(event); }); break;
        case 'h': view.SetActive(false); break;
        case 's': view.SetActive(true); break;
        case 'c': view.SetCanvasVisibility(false); break;
        case 'm': view.SetParent(View(Stage::TopLayer())); break;
        case 'e': EventManager::Instance()->SendEvent(event); break;
        case 'p': BaseTemplateController::SetApplicationPaused(true); BaseTemplateController::SetApplicationPaused(false); break;
        case 'd': view.Destroy(); break;
        }
    };
    // A layout is bound and started only when it first runs, so one destroyed before that hears
    // just "awake destroyed". A hidden one misses events, and hiding and showing it between two
    // frames leaves no trace. A posted answer never comes before "start", even if a pause follows
    // with no frame between. Neither a move to another layer nor a hidden canvas counts as
    // disabling.
    const struct { QStringList what; const char* heard; } cases[] = {
        {{"run", "event", "pause", "destroy", "event", "run"}, "awake bind assign listen prepare start update event pause resume destroyed"},
        {{"hide", "run", "event", "show", "hide", "show", "run", "hide", "run"}, "awake bind assign listen prepare start update disabled"},
        {{"event", "destroy", "run", "event"}, "awake destroyed"},
        {{"answer", "frame", "destroy"}, "awake bind assign listen prepare start update event destroyed"},
        {{"answer", "pause", "destroy"}, "awake bind assign listen prepare start event pause resume destroyed"},
        {{"run", "move", "run", "canvas off", "run", "destroy"}, "awake bind assign listen prepare start update destroyed"}};
    for (const auto& c : cases) {
        QStringList heard;
        QPointer witness = new Witness(SafeArea(), heard);
        View view(witness);
        for (const QString& what : c.what)
            happens(qPrintable(what), view);
        EXPECT_EQ(heard.join(' '), c.heard);
        view.Destroy();
        // Lets the removal finish while "heard" still exists, as the witness writes into it.
        Run(0.05);
    }

    QStringList heard, heardByNext;
    View opener(new Opener(SafeArea(), heard, heardByNext));
    // The answer is posted before the frame in which the opener makes its witness. That witness
    // must be bound and started before the answer reaches it, although it has had no update yet.
    happens("answer", opener);
    happens("frame", opener);
    EXPECT_EQ(heardByNext.join(' '), "awake bind assign listen prepare start event");
    opener.Destroy();
    Run(0.05);
}

// ---- Small controls

TEST_F(Ui, ACountDownCallsAtItsEndUnlessItWasHidden)
{
    const View label = Make("PlainText { text: 'soon' }", SafeArea());
    CountDown countDown{Label(label)};
    int ends = 0;
    countDown.StartCounting(125, [&ends] { ++ends; });
    Run(0.1);
    // 125 seconds are 2 * 60 + 5. The tenth of a second that has passed doesn't show, so a part of
    // a second counts as a whole one.
    EXPECT_EQ(countDown.Text(), "02:05");
    countDown.StartCounting(3, [&ends] { ++ends; });        // replaces the first countdown
    // Longer than the first 125 seconds, so a first countdown that had survived would raise "ends"
    // to 2.
    Run(130);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(countDown.Text(), "00:00");

    countDown.StartCounting(3, [&ends] { ++ends; });
    Run(1);
    // Hidden after 1 of 3 seconds; the 3 seconds below go well past the moment at which it would
    // have ended.
    countDown.SetActive(false);
    Run(3);
    EXPECT_EQ(ends, 1) << "a hidden countdown doesn't call";
}

namespace {
struct Choices : IRadioButtonSelectedEvent, ITabViewEvent
{
    QStringList heard;
    void OnRadioBtnSelected(int id, RadioButtonStatus status) override { heard.append(QString("%1 %2").arg(id).arg(int(status))); }
    void OnTabSelected(int index) override { heard.append(QString::number(index)); }
};
}

TEST_F(Ui, ARadioButtonTellsEveryPress)
{
    const View view = Make(R"(RadioButtonLayout { width: 200; height: 200
        Touchable { objectName: "selectBtn"; anchors.fill: parent; RadioMark { dot.objectName: "selectedImage" } } })", SafeArea());
    auto* button = qobject_cast<RadioButtonLayout*>(view.Item());
    Choices choices;
    button->AddListener(&choices)->SetData(7, RadioButtonStatus::SELECTED);
    Run(0.1);
    Click(view);
    EXPECT_FALSE(view.Find("selectedImage").IsActive());
    Click(view);
    EXPECT_TRUE(view.Find("selectedImage").IsActive());
    // Status 0 is unselected and 1 selected. The list has no entry for SetData(), so only presses
    // are reported.
    EXPECT_EQ(choices.heard, QStringList({"7 0", "7 1"}));
}

TEST_F(Ui, TabsSlideTheirPagesAndOnlyTheSelectedOneIsThere)
{
    const View view = Make(R"(TabView { width: 1000; height: 900; selectedPage: 1
        TabBar { width: parent.width; TabButton { text: "a" } TabButton { text: "b" } TabButton { text: "c" } }
        Item { objectName: "pages"; y: 300; width: 1000; height: 600
            Rectangle { width: 1000; height: 600 } Rectangle { width: 1000; height: 600 } Rectangle { width: 1000; height: 600 } } })", SafeArea());
    auto* tabs = qobject_cast<TabView*>(view.Item());
    Choices choices;
    tabs->AddListener(&choices);
    Run(0.1);
    const QList<View> pages = view.Find("pages").Children(), buttons = tabs->GetTabsContainer().Children();
    // Gives one word for each page: its rounded x if it is visible, or a dot if its alpha is 0. ".
    // 0 ." means that only the middle page shows, in its place.
    const auto state = [&] {
        QStringList places;
        for (const View& page : pages)
            places.append(page.Alpha() > 0 ? QString::number(qRound(page.LocalPosition().x())) : ".");
        return places.join(' ');
    };
    EXPECT_EQ(state(), ". 0 .");
    view.SetWidth(700);
    Run(0.1);
    EXPECT_NEAR(view.Find("imgSelectedTab").WorldPosition().x(), buttons[1].WorldPosition().x(), 1) << "the mark stays under its tab in a narrower view";
    Click(buttons[2]);
    Run(0.2);
    EXPECT_FALSE(state().contains('.')) << "all pages show while they slide";
    // Pressed while the pages still slide towards the third tab, so the new slide has to start
    // from wherever they are.
    Click(buttons[0]);
    Run(0.6);
    EXPECT_EQ(state(), "0 . .");
    EXPECT_NEAR(view.Find("imgSelectedTab").WorldPosition().x(), buttons[0].WorldPosition().x(), 1);
    // The page selected at the start isn't reported, and the interrupted slide is reported like
    // the other.
    EXPECT_EQ(choices.heard, QStringList({"2", "0"}));
}

TEST_F(Ui, RoomIsSharedByWeight)
{
    // The margins are weights too: 1 + 1 + 2 + 1 + 1 = 6 shares of 166.67. The second element gets
    // two of them, 333.33. The first spans 166.67 to 333.33, and its middle at 250 is -250 from
    // the centre of the row.
    const View row = Make(R"(KWHorizontalLayout { width: 1000; height: 50; leftMargin: 1; rightMargin: 1
        KWLayoutElement { weight: 1 } KWLayoutElement { weight: 2 } KWLayoutElement { weight: 1 } })", SafeArea());
    // The padding is a third share between the two, so each share is 900 / 3 = 300. The first
    // element fills -450 to -150 with its middle at -300, since y grows upwards.
    const View column = Make(R"(KWVerticalLayout { width: 50; height: 900; itemPadding: 1
        KWLayoutElement { weight: 1 } KWLayoutElement { weight: 1 } })", SafeArea());
    EXPECT_NEAR(row.Children()[0].LocalPosition().x(), -250, 0.01);
    EXPECT_NEAR(row.Children()[1].GetWidth(), 333.33, 0.01);
    EXPECT_NEAR(column.Children()[0].LocalPosition().y(), -300, 0.01) << "the first is the lowest";

    const View between = Make("CenterRectInBethween { width: 10; height: 10 }", SafeArea());
    between.Item()->setProperty("target1", QVariant::fromValue(row.Children()[0].Item()));
    // The share of the way is held at 1. The targets' middles are at -250 and 250, so an unlimited
    // 1.5 would end at 500 instead of on the second target.
    between.Item()->setProperty("percentage", 1.5);
    Run(0.2);
    EXPECT_NE(between.WorldPosition(), row.Children()[2].WorldPosition()) << "without a second target nothing is moved";
    between.Item()->setProperty("target2", QVariant::fromValue(row.Children()[2].Item()));
    qobject_cast<CenterRectInBethween*>(between.Item())->Center();
    EXPECT_LT((between.WorldPosition() - row.Children()[2].WorldPosition()).manhattanLength(), 0.01);
}

// ---- Pages and scenes

namespace {
class Page : public BaseLayout
{
public:
    explicit Page(const View& parent)
    {
        setParentItem(parent.Item());
        setParent(parent.Item());
        setSize(parent.Item()->size());
        Awake();
        SetCancelable<Page>(true, true);
    }
    // A covered page stays alive but is transparent or disabled, so a QPointer alone can't tell
    // whether it shows.
    bool IsDrawn() const { return opacity() > 0 && isEnabled(); }
};
}

TEST_F(Ui, APageCoversTheOneBeforeAndGivesItBack)
{
    QPointer first = new Page(SafeArea()), second = new Page(SafeArea());
    first->Show();
    Run(0.6);
    second->Show();
    Run(0.3);
    EXPECT_TRUE(first->IsDrawn()) << "the first page shows beside the one that slides in";
    Run(0.3);
    EXPECT_FALSE(first->IsDrawn());
    PressBackKey();
    // Checked before any time passes: the page beneath has to be back as the upper one starts to
    // leave, or there would be a gap behind it.
    EXPECT_TRUE(first->IsDrawn());
    Run(0.6);
    EXPECT_TRUE(second.isNull());

    QPointer hasty = new Page(SafeArea());
    hasty->Show();
    Run(0.1);
    // The page is hidden before it has arrived. The end of its way in must not switch off the page
    // beneath after that.
    hasty->Hide();
    Run(1);
    EXPECT_TRUE(hasty.isNull());
    EXPECT_TRUE(first->IsDrawn()) << "a page that is hidden on its way in covers nothing";

    QPointer late = new Page(SafeArea());
    late->Show();
    Run(0.2);
    // The first page comes to the front while the late one is still on its way. The late one
    // arrives 0.4 seconds later and must not cover the page now above it.
    first->Show();
    Run(0.4);
    EXPECT_TRUE(first->IsDrawn()) << "the late page has arrived beneath the first";
    Run(0.6);
    EXPECT_TRUE(first->IsDrawn()) << "the first page stays in front";
    EXPECT_FALSE(late->IsDrawn());
}

TEST_F(Ui, AGestureToGoBackClosesOneThingHoweverSlowItIs)
{
    UseFingers(true);
    // Imitates the system's gesture: a touch begins at the edge, is taken away from the app, and
    // the back key follows after the given time.
    const auto go = [](double time) {
        Press({0, 900});
        TakeTouchAway();
        Run(time);
        PressBackKey();
        Run(0.6);
    };
    // The key comes once while the alert is still closing and once when it is gone. In neither
    // case may the same gesture also close the page below.
    for (const double time : {0.1, 0.6}) {
        QPointer below = new Page(SafeArea());
        below->Show(0);
        QPointer<AlertPopup> alert = AlertPopup::Create(SafeArea());
        alert->SetMessage("?")->SetPositiveButton("ok")->SetCancelable(true)->Show();
        Run(0.5);
        go(time);
        EXPECT_TRUE(alert.isNull()) << "the press beside the alert has closed it";
        EXPECT_TRUE(below) << time;
        // With no alert left, the press beside it closes nothing, so now the key closes the page.
        go(time);
        EXPECT_TRUE(below.isNull()) << time;
    }
}

TEST_F(Ui, WhileOneFingerRestsTheOtherHandCanTap)
{
    QPointer page = new Page(SafeArea());
    page->Show(0);
    Run(0.1);
    int clicks = 0;
    const Button button(Make("Touchable { width: 200; height: 200 }", View(page)));
    button.OnClick([&clicks] { ++clicks; });
    // One finger stays at the first place while another taps the button. The tap must count as a
    // click although it isn't the first touch.
    ClickBeside({0, -900}, button.WorldRect().center());
    EXPECT_EQ(clicks, 1);

    QPointer<AlertPopup> alert = AlertPopup::Create(SafeArea());
    alert->SetMessage("?")->SetPositiveButton("ok", [&clicks] { ++clicks; })->Show();
    Run(0.5);
    ClickBeside({0, -900}, View(alert).Find("btnPositive").WorldRect().center());
    EXPECT_EQ(clicks, 2);
}

TEST_F(Ui, TheBackKeyFindsTheLayoutBeneathADeadOne)
{
    QPointer below = new Page(SafeArea());
    below->Show(0);
    // The page is deleted without Hide(), so the search for the top layout has to cope with one
    // that never said goodbye.
    delete new Page(SafeArea());
    EXPECT_EQ(BaseLayout::GetTopActivePopup(), below);
}

TEST_F(Ui, ScenesChangeAndTheBackKeyGoesBackOrAsks)
{
    auto* scenes = ScenesManager::Instance();
    // Scenes left on the stack from before would change where the back key leads.
    scenes->ClearStack();
    View(Stage::SceneLayer()).Children().first().Destroy();     // removes the empty page, as there is one scene at a time
    bool hasQuit = false;
    // Takes the place of the real quitting, which would end the test run. It refers to a local
    // variable and is therefore reset at the end of the test.
    Device::sQuitter = [&hasQuit] { hasQuit = true; };
    for (const Scenes scene : {Scenes::SPLASH, Scenes::LOGIN, Scenes::GAME, Scenes::VERSUS, Scenes::MAIN}) {
        scenes->StartScene(scene);
        Run(0.2);
        EXPECT_EQ(scenes->GetActiveScene(), scene);
        EXPECT_EQ(View(Stage::SceneLayer()).Children().size(), 1) << "the scene before is gone";
    }
    // The stack ends with VERSUS and MAIN, so one step back leads to VERSUS and a second one would
    // lead to GAME.
    PressBackKey();
    PressBackKey();         // a quick second press goes no further back
    Run(0.2);
    EXPECT_EQ(scenes->GetActiveScene(), Scenes::VERSUS);
    PressBackKey();
    // Started before the way back has finished, so two changes of scene compete and the later one
    // has to win.
    scenes->StartScene(Scenes::LOGIN);
    Run(0.2);
    EXPECT_EQ(scenes->GetActiveScene(), Scenes::LOGIN) << "a scene that is started on the way back wins";

    scenes->ClearStack();
    // MAIN is now alone on the stack, so the back key has nowhere to go and asks; the negative
    // button is the one that quits.
    scenes->StartScene(Scenes::MAIN);
    Run(0.2);
    PressBackKey();
    Run(0.5);
    const View alert = SafeArea().Find("AlertPopup");
    Click(alert.Find("btnNegative"));
    EXPECT_TRUE(hasQuit);
    Device::sQuitter = {};
}

TEST_F(Ui, EveryTemplateCanBeMade)
{
    // The folders are searched with their subfolders, so a new template is covered without a
    // change here.
    for (const char* folder : {"Scenes", "Prefabs"}) {
        for (QDirIterator files(QString(":/Brainwisp/") + folder, {"*.qml"}, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
            // Turns a resource path into the form that Instantiate() takes, without the common
            // prefix and the ending: a "Prefabs/Name.qml" below the root becomes "Prefabs/Name".
            QString path = files.next().mid(int(qstrlen(":/Brainwisp/")));
            path.chop(int(qstrlen(".qml")));
            View(Stage::Instantiate(path, SafeArea().Item())).Destroy();
        }
    }
}
