#include "core/ScenesManager.h"
#include "engine/Device.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "fixture/GameTest.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"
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
    const struct { std::function<void()> action; bool hideAfterAction; const char* button; bool isClosed; } cases[] = {
        {{}, false, "btnPositive", true},
        {answer, false, "btnPositive", false},
        {answer, true, "btnPositive", true},
        {answer, true, "btnNegative", false},
        {{}, false, "btnNegative", true}};
    for (const auto& c : cases) {
        answers = 0;
        QPointer<AlertPopup> alert = AlertPopup::Create(SafeArea());
        alert->SetMessage("Emin misin?")->SetPositiveButton("iyi", c.action, c.hideAfterAction)->SetNegativeButton("Hayır", c.action)->Show();
        Run(0.5);
        EXPECT_EQ(Label(View(alert).Find("txtPositiveButton")).Text(), "İYİ");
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
            alert->SetMessage("?")->SetPositiveButton("ok")->SetCancelable<AlertPopup>(isCancelable)->Show();
            Run(0.1);
            PressBackKey();
            Run(0.5);
            ASSERT_TRUE(alert) << "the key is not heard while it opens";
            ClickAt({0, 0});
            Run(0.5);
            ASSERT_TRUE(alert) << "a tap in the box";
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
    const auto show = [](auto setUp) {
        return [setUp] {
            AlertPopup* alert = AlertPopup::Create(SafeArea());
            setUp(alert);
            alert->SetCancelable<AlertPopup>(true)->Show();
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

TEST_F(Ui, TheIndicatorNeverFlashesForAQuickAnswer)
{
    IndicatorLayout* indicator = IndicatorLayout::Create();
    indicator->Show();
    EXPECT_EQ(IndicatorLayout::Create(), indicator);
    Run(0.4);
    EXPECT_EQ(View(indicator).Find("rtIndicator").LocalScale(), QPointF(0, 0));
    IndicatorLayout::HideIndicator();
    EXPECT_NE(IndicatorLayout::Create(), indicator);
    IndicatorLayout::Create()->Show();
    Run(1);
    EXPECT_EQ(View(IndicatorLayout::Create()).Find("rtIndicator").LocalScale(), QPointF(1, 1));
    Picture("indicator");
    IndicatorLayout::HideIndicator();
}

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
    EXPECT_TRUE(first->IsDrawn()) << "still to be seen beside the one that slides in";
    Run(0.3);
    EXPECT_FALSE(first->IsDrawn());
    PressBackKey();
    EXPECT_TRUE(first->IsDrawn());
    Run(0.6);
    EXPECT_TRUE(second.isNull());

    QPointer hasty = new Page(SafeArea());
    hasty->Show();
    Run(0.1);
    hasty->Hide();
    Run(1);
    EXPECT_TRUE(hasty.isNull());
    EXPECT_TRUE(first->IsDrawn()) << "hidden on its way in, it covers nothing";
}

TEST_F(Ui, TheBackKeyFindsTheLayoutBeneathADeadOne)
{
    QPointer below = new Page(SafeArea());
    below->Show(0);
    delete new Page(SafeArea());
    EXPECT_EQ(BaseLayout::GetTopActivePopup(), below);
}

TEST_F(Ui, ScenesChangeAndTheBackKeyGoesBackOrAsks)
{
    auto* scenes = ScenesManager::Instance();
    scenes->ClearStack();
    View(Stage::SceneLayer()).Children().first().Destroy();     // one scene at a time
    bool hasQuit = false;
    Device::sQuitter = [&hasQuit] { hasQuit = true; };
    for (const Scenes scene : {Scenes::SPLASH, Scenes::LOGIN, Scenes::MAIN, Scenes::GAME, Scenes::VERSUS}) {
        scenes->StartScene(scene);
        Run(0.2);
        EXPECT_EQ(scenes->GetActiveScene(), scene);
        EXPECT_EQ(View(Stage::SceneLayer()).Children().size(), 1) << "the one before is gone";
    }
    PressBackKey();
    Run(0.2);
    EXPECT_EQ(scenes->GetActiveScene(), Scenes::GAME);

    scenes->ClearStack();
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
    for (const char* folder : {"Scenes", "Prefabs"}) {
        for (QDirIterator files(QString(":/Brainwisp/") + folder, {"*.qml"}, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
            QString path = files.next().mid(int(qstrlen(":/Brainwisp/")));
            path.chop(int(qstrlen(".qml")));
            View(Stage::Instantiate(path, SafeArea().Item())).Destroy();
        }
    }
}

TEST_F(Ui, TweensEndWithTheirOwnerAndRunTheirCourse)
{
    QObject owner;
    QStringList heard;
    const auto hear = [&heard](const char* what) { return [&heard, what] { heard.append(what); }; };
    Tween::Value(&owner, 0, 1, 0).OnUpdate([&](double value) { heard.append(QString::number(value)); }).OnComplete(hear("at once"));
    EXPECT_EQ(heard, QStringList({"1", "at once"}));

    heard.clear();
    Tween::Delay(&owner, 0.3, hear("late"));
    Tween::Delay(&owner, 0.1, hear("early"));
    const int cancelled = Tween::Delay(&owner, 0.2, hear("cancelled"));
    Tween::Cancel(cancelled);
    {
        QObject dying;
        Tween::Delay(&dying, 0.1, hear("dead"));
    }
    Run(0.4);
    EXPECT_EQ(heard, QStringList({"early", "late"}));

    double value = 0;
    Tween::Value(&owner, 0, 10, 0.16).PingPong(2).OnUpdate([&value](double now) { value = now; });
    Run(0.16);
    EXPECT_NEAR(value, 10, 1.1);
    Run(0.2);
    EXPECT_EQ(value, 0);
    EXPECT_FALSE(Tween::IsTweening(&owner));
}

TEST_F(Ui, PlacesCountFromTheMiddleAndUpwards)
{
    auto* parent = new QQuickItem(SafeArea().Item());
    parent->setSize({400, 200});
    auto* item = new QQuickItem(parent);
    item->setSize({100, 50});
    View view(item);
    view.SetLocalPosition({50, 20});
    EXPECT_EQ(item->position(), QPointF(200, 55));
    view.SetWidth(200);
    EXPECT_EQ(view.LocalPosition(), QPointF(50, 20)) << "the pivot stays";
    view.SetPivotSamePosition({0, 0.5});
    EXPECT_EQ(view.LocalPosition(), QPointF(-50, 20));
    EXPECT_EQ(item->x(), 150) << "only the pivot has moved";
    view.SetTop(10);
    view.SetBottom(20);
    EXPECT_EQ(view.GetHeight(), 170);
    view.SetLocalScale({-1, 1});
    EXPECT_EQ(view.LocalScale(), QPointF(-1, 1));

    const QPointF world = view.WorldPosition();
    auto* other = new QQuickItem(SafeArea().Item());
    other->setScale(0.5);
    view.SetParent(View(other));
    EXPECT_LT((view.WorldPosition() - world).manhattanLength(), 0.01);
}
