/*
 * Tests small parts of the interface on an empty page: amounts, flying scores and icons, tooltips,
 * bubbles, banners, logos and drifting decorations. Time moves on through Run, so a test puts
 * something on the safe area, lets some time pass and measures what stands where. View positions
 * count from the middle of the parent with y growing upwards, while the QQuickItem calls count
 * from the top left corner downwards, and some tests use both. QPointer shows when a part has
 * removed itself, since it becomes null on deletion.
 */
#include "core/BaseLayout.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "engine/Picture.h"
#include "engine/Stage.h"
#include "fixture/GameTest.h"
#include "ui/Burst.h"
#include "ui/FlyingIcons.h"
#include "ui/InfoBubbleLayout.h"
#include "ui/NotificationPopup.h"
#include "ui/ScoreAnim.h"
#include "ui/SmallCurrencyAnimation.h"
#include "ui/TooltipPopup.h"
#include "unshown/FlowerArranger.h"
#include <QQuickWindow>
#include <QTest>

class Toolkit : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        OpenEmptyPage();
    }
    static View SafeArea() { return BaseLayout::GetSafeArea(); }

    // An empty box to point at.
    static View Box(QPointF place, QSizeF size = {160, 120})
    {
        View box(new QQuickItem(SafeArea().Item()));
        box.Item()->setSize(size);
        box.SetLocalPosition(place);
        return box;
    }
};

TEST_F(Toolkit, ASmallAmountShowsTheFirstChangedCurrencyAndIsGone)
{
    // The amounts fill the fields of DeltaCurrencyData in order. In the first row the 3 stands
    // before the 7 and is passed over all the same, and a 9 in the first field alone shows no
    // label at all.
    const struct { DeltaCurrencyData delta; const char* text; const char* icon; } cases[] = {
        {{0, 3, 7, 0, 0}, "+7", "coin"}, {{9, 0, 0, 0, -5}, "-5", "energy"}, {{9, 0, 0, 0, 0}, nullptr, nullptr}};
    for (const auto& c : cases) {
        QPointer animation = SmallCurrencyAnimation::Create(Box({0, 0}));
        animation->SetData(c.delta);
        Run(0.3);
        const View label = View(animation).Find("mSmallCurrencyContainer");
        EXPECT_EQ(label.IsActive(), c.text != nullptr);
        if (!c.text)
            continue;
        EXPECT_EQ(Label(label.Find("txtAmount")).Text(), c.text);
        EXPECT_EQ(Image(label.Find("imgCurrency")).GetSprite(), Sprites::Get(c.icon));
        EXPECT_GT(label.LocalPosition().y(), 30);
        Picture(QString("amount_") + c.icon);
        Run(0.7);
        EXPECT_TRUE(animation.isNull());
    }
}

TEST_F(Toolkit, AScoreFliesIntoItsTargetWhichKeepsItsPlace)
{
    const View parent = Box({0, 200}, {200, 600}), before = View(new QQuickItem(parent.Item())), target = View(new QQuickItem(parent.Item()));
    const View after = View(new QQuickItem(parent.Item()));
    target.Item()->setPosition({20, 150});
    target.Item()->setSize({148, 148});
    bool isBack = false;
    QPointer animation = ScoreAnim::Create(SafeArea());
    // Judged inside the callback, since the target must already be back with its parent, at its
    // old index, when the animation reports its end.
    animation->SetData(12, Box({0, -600}), target, [&] { isBack = target.Parent() == parent && target.SiblingIndex() == 1; });
    const Label amount(View(animation).Find("txtAmount"));
    Run(0.95);
    EXPECT_TRUE(target.Parent() == View(animation)) << "the target is lifted above the dimmed screen";
    EXPECT_EQ(parent.Children().size(), 3) << "a placeholder keeps the target's place free";
    Run(0.4);
    Picture("score_counts");
    parent.SetLocalPosition({400, 100});        // as when the page is swiped away and the window changes its size
    // Halving and moving the parent changes where the target's place is on the screen. The
    // animation has to come back to the local position and a scale of 1; one that restored the
    // screen position of the start would fail the checks below.
    parent.SetScale(0.5);
    Run(0.35);
    EXPECT_EQ(amount.Text(), "+12");
    Run(1);
    EXPECT_TRUE(isBack);
    EXPECT_TRUE(animation.isNull());
    EXPECT_EQ(target.Item()->position(), QPointF(20, 150));
    EXPECT_EQ(target.LocalScale(), QPointF(1, 1));
    EXPECT_TRUE(target.Children().isEmpty()) << "nothing stays in the target";
}

TEST_F(Toolkit, AFlightOfIconsEndsWithTheLastToLand)
{
    // The fixture has a method Picture that hides the item type of the same name, hence the
    // leading colons.
    const Image target{View(new ::Picture(SafeArea().Item()))};
    target.SetLocalPosition({0, 700});
    const View layer = Box({0, 0});
    std::array<QStringList, 20> flights;        // many flights, as the ways are random
    for (QStringList& flight : flights)
        FlyingIcons::Fly(layer, target, 5, 0, [&] { flight << "first"; }, [&] { flight << "last"; });
    Run(4);
    EXPECT_TRUE(layer.Children().isEmpty());
    for (const QStringList& flight : flights)
        EXPECT_EQ(flight, QStringList({"first", "last"}));
}

TEST_F(Toolkit, ATooltipStandsWhereThereIsRoomAndPointsAtItsTarget)
{
    const QString text = "Bir sonraki hediyeye kadar kazanman gereken kupalar burada görünür, her maçta artar.";
    // With y growing upwards, 890 lies near the top edge, so the tooltip goes below the target; at
    // -700 it has to go above. With room on both sides it goes below.
    const struct { QPointF place; bool isAbove; } cases[] = {{{-450, 890}, false}, {{420, -700}, true}, {{0, 0}, false}};
    for (const auto& c : cases) {
        const View target = Box(c.place);
        QPointer tooltip = TooltipPopup::Create(SafeArea())->SetData(target, text);
        Run(0.1);
        tooltip->Hide();        // ignored, as the tooltip still grows
        Run(0.4);
        const QRectF box = View(tooltip).Find("rtContent").WorldRect(), go = target.WorldRect();
        EXPECT_EQ(box.center().y() > go.center().y(), c.isAbove);
        EXPECT_FALSE(box.intersects(go));
        // The screen reaches from -540 to 540 and the box keeps at least 39 from either edge, so
        // it lies between -501 and 501. Near an edge it can't be centred on the target, which is
        // why the arrow is checked by itself.
        EXPECT_GE(box.left(), -540 + 39);
        EXPECT_LE(box.right(), 540 - 39);
        const View arrow = View(tooltip).Find("rtArrow");
        EXPECT_NEAR(arrow.WorldPosition().x(), go.center().x(), 0.1);
        EXPECT_FALSE(arrow.WorldRect().intersects(go));
        EXPECT_TRUE(arrow.WorldRect().intersects(box)) << "the arrow fills the gap between the two";
        Picture(QString("tooltip_%1").arg(c.place.x()));
        Run(5);
        EXPECT_TRUE(tooltip);
        Run(1);
        EXPECT_TRUE(tooltip.isNull());
    }
}

TEST_F(Toolkit, OneInfoBubbleAtATime)
{
    const auto open = [](QPointF place) {
        return InfoBubbleLayout::Create(SafeArea())->SetPosition(Box(place))->SetClosingDelay(3)->SetMaxWidth(220);
    };
    PictureInBothLanguages("bubble", [&] {
        QPointer first = open({-300, 0});
        const QString score = Extension::Colorize("400", QString("7D169D"));
        first->SetText(LocalizationManager::GetString(Strings::DAILY_CHEST_MINI_CHEST_LOCKED_INFO, {score}))->Show();
        Run(0.5);
        Picture("bubble_locked");
        EXPECT_FALSE(View(first).Find("goRewardContainer").IsActive());
        QPointer second = open({200, 0});
        second->SetText(LocalizationManager::GetString(Strings::DAILY_CHEST_MINI_CHEST_CLAIMED_INFO))->SetReward(Sprites::Get("coin"), "1.200")->Show();
        Run(0.4);
        // A new bubble drives out the old one long before its closing delay of 3 seconds: the
        // first was open for about 0.9.
        EXPECT_TRUE(first.isNull());
        EXPECT_NEAR(View(second).Find("rtContent").WorldRect().center().x(), 200, 0.1);
    });
    QPointer last = open({0, 0});
    last->Show();
    Run(3.4);
    EXPECT_TRUE(last.isNull());
}

namespace {
struct Taps : INotificationPopupEvent
{
    QList<NotificationType> heard;
    void OnNotificationPopupClicked(NotificationType type) override { heard.append(type); }
};
}

TEST_F(Toolkit, BannersStandBelowEachOtherAndLeave)
{
    const auto show = [](NotificationType type, bool isPositive = false) { return QPointer(NotificationPopup::Create(SafeArea())->SetData(type, "Merhaba", isPositive)); };
    // bottom() is the larger y of the rectangle, and as y grows upwards here, that is the upper
    // edge. The distance is therefore measured from the top of the safe area down to the top of
    // the banner.
    const auto distance = [](const auto& banner) { return SafeArea().WorldRect().bottom() - View(banner).Find("mPopupRectTransform").WorldRect().bottom(); };

    Taps taps;
    const auto first = show(NotificationType::DEFAULT), second = show(NotificationType::FRIEND_REQUEST);
    first->AddListener(&taps);
    Run(0.5);
    EXPECT_NEAR(distance(first), 50, 0.1);
    // A banner is 132 high and the gap is 50, so the second begins at 50 + 132 + 50 = 232.
    EXPECT_NEAR(distance(second), 50 + 132 + 50, 0.1);
    Click(View(first).Find("btnPopup"));
    Click(View(first).Find("btnPopup"));
    EXPECT_EQ(taps.heard, QList{NotificationType::DEFAULT});
    Run(0.5);
    EXPECT_TRUE(first.isNull());

    // The second banner hasn't moved up after the first left, so the free place at 50 is filled
    // first and the next one goes below at 50 + 2 * 182 = 414.
    const auto third = show(NotificationType::QUESTION_RATE, false), fourth = show(NotificationType::VERSUS_INVITE);
    Run(0.5);
    EXPECT_NEAR(distance(third), 50, 0.1) << "the third banner takes the place of the first";
    EXPECT_NEAR(distance(fourth), 50 + 2 * (132 + 50), 0.1) << "the fourth banner stands below the second";
    EXPECT_TRUE(View(third).Find("mQuestionRateDislikeIcon").IsActive());
    EXPECT_FALSE(View(third).Find("mQuestionRateLikeIcon").IsActive());
    Run(2.4);
    EXPECT_TRUE(second.isNull() && third.isNull() && fourth.isNull()) << "a banner about a rating stays for 2 seconds, the others for 3";
}

TEST_F(Toolkit, BannerPictures)
{
    PictureInBothLanguages("banners", [] {
        const QString name = "OĞUZHAN BÜYÜKÇELEBİOĞLU";
        const struct { NotificationType type; Strings text; bool isPositive; } banners[] = {
            {NotificationType::DEFAULT, Strings::NOTIFICATION_FRIEND_ACCEPTED, false},
            {NotificationType::FRIEND_REQUEST, Strings::NOTIFICATION_FRIEND_REQUEST, false},
            {NotificationType::FRIEND_REQUEST, Strings::NOTIFICATION_FRIEND_REQUEST_SENT, false},
            {NotificationType::QUESTION_RATE, Strings::NOTIFICATION_QUESTION_RATE_POSSITIVE, true},
            {NotificationType::QUESTION_RATE, Strings::NOTIFICATION_QUESTION_RATE_NEGATIVE, false},
            {NotificationType::VERSUS_INVITE, Strings::NOTIFICATION_VERSUS_INVITE_RECEIVED, false}};
        for (const auto& banner : banners)
            NotificationPopup::Create(SafeArea())->SetData(banner.type, LocalizationManager::GetString(banner.text, {name}), banner.isPositive);
        // Late enough for the six banners to have arrived, yet before the ones about a rating
        // leave after 2 seconds.
        Run(1.7);
    });
}

namespace {
const char* const LOGOS[] = {"ArtCulture", "GeneralKnowledge", "Geography", "History", "Literature", "MovieTv", "Music", "Nature", "Science", "Sport", "Sport2", "Technology"};

View MakeLogo(const QString& name, const View& parent)
{
    return View(Stage::Instantiate("Prefabs/CategoryLogos/" + name + "LogoLayoutPrefab", parent.Item()));
}
}

TEST_F(Toolkit, LogoPictures)
{
    // The 12 is the length of LOGOS, and the grid has 3 columns and 4 rows for it; a new logo
    // needs both changed.
    for (int i = 0; i < 12; ++i) {
        View place(new QQuickItem(SafeArea().Item()));
        place.Item()->setScale(0.7);
        // The row comes from an integer division. Logo 5 lands in the last column of the second
        // row: (5 % 3 - 1) * 350 = 350 and (1.5 - 1) * 440 = 220.
        place.SetLocalPosition({(i % 3 - 1) * 350.0, (1.5 - i / 3) * 440.0});
        MakeLogo(LOGOS[i], place).Item()->setPosition({-240, -240});
    }
    for (const char* moment : {"a", "b", "c", "d"}) {
        Run(0.9);
        Picture(QString("logos_") + moment);
    }
}

TEST_F(Toolkit, ALogoRestsWhileItIsHidden)
{
    // One number for the places of all parts: it changes as soon as any of them moves.
    const std::function<double(const View&)> pose = [&pose](const View& view) {
        // Each property has its own weight, so that equal changes don't cancel out: one step right
        // and one down give 1 - 3 = -2 instead of 0. Only the logo and its parts are summed, not
        // the page, whose fading would otherwise look like movement.
        double sum = view.LocalPosition().x() + 3 * view.LocalPosition().y() + 5 * view.LocalScale().x() + 7 * view.Rotation() + 11 * view.Alpha();
        for (const View& part : view.Children())
            sum += 1.1 * pose(part);
        return sum;
    };
    for (const char* name : LOGOS) {
        View page(new QQuickItem(SafeArea().Item())), logo = MakeLogo(name, page);
        Run(0.5);
        EXPECT_GT(logo.LocalScale().x(), 0.5) << name;
        Run(0.6);
        for (const bool isFaded : {true, false}) {
            isFaded ? page.SetAlpha(0) : page.SetActive(false);
            const double before = pose(logo);
            Run(6);
            EXPECT_EQ(pose(logo), before) << name;
            page.SetAlpha(1);
            page.SetActive(true);
            bool isMoving = false;
            // A logo may rest between its movements, so it gets up to 6 seconds to stir, and the
            // loop ends at the first change.
            for (int i = 0; i < 60 && !isMoving; ++i) {
                Run(0.1);
                isMoving = pose(logo) != before;
            }
            EXPECT_TRUE(isMoving) << name;
        }
        page.Destroy();
    }
}

TEST_F(Toolkit, CloudsCrossTheWholeScreenOnceTheTreeStands)
{
    const View logo = MakeLogo("Nature", Box({300, 0}, {480, 480})), cloud = logo.Find("imgCloud");
    Run(0.9);
    EXPECT_EQ(cloud.Alpha(), 0);
    Run(0.2);
    EXPECT_EQ(cloud.Alpha(), 1);
    double first = cloud.WorldRect().left(), last = first;
    // Follows the cloud leftwards in steps of 0.1 seconds and stops when its left edge jumps back
    // to the right, which is the start of the next crossing; last then holds the leftmost place.
    // The count of 100 ends the loop if no jump comes.
    for (int i = 0; i < 100 && cloud.WorldRect().left() <= last; ++i) {
        last = cloud.WorldRect().left();
        Run(0.1);
    }
    EXPECT_GT(first, 500);
    // first and last are left edges, so the width is added to get the right one: the cloud has to
    // be almost past the screen's edge at -540 before it starts over.
    EXPECT_LT(last + cloud.GetWidth(), -500);
}

TEST_F(Toolkit, HeartsFallForEverAndSnowKeepsComing)
{
    const View hearts = Make(R"(HeartAnimation {
        fillsParent: true
        speedRange: Qt.point(2, 4)
        scaleRange: Qt.point(0.5, 1.5)
        spawnY: 960
        useSpawnYforFallHeight: true
        heartObjs: Component { Icon { name: "❤️"; width: 90 } }
        currentHearts: [one, two, three]
        Icon { id: one; x: 100; y: 200; width: 90; name: "❤️" }
        Icon { id: two; x: 500; y: 700; width: 90; scale: 1.5; name: "❤️" }
        Icon { id: three; x: 900; y: 400; width: 90; scale: 0.5; opacity: 0.4; name: "❤️" }
    })", SafeArea());
    const View snow = Make(R"(SnowAnimation {
        fillsParent: true
        snowObjs: [Component { Icon { name: "❄️"; width: 70 } }, Component { Rectangle { width: 24; height: 24; radius: 12 } }]
    })", SafeArea());
    Run(0.1);
    EXPECT_EQ(hearts.Children()[2].Alpha(), 0.4) << "the smallest heart keeps the opacity of its template";
    EXPECT_EQ(hearts.Children()[1].Alpha(), 1);
    for (int i = 0; i < 5; ++i) {
        Run(2.9);
        EXPECT_EQ(hearts.Children().size(), 3);
    }
    Picture("hearts_and_snow");
    EXPECT_GT(snow.Children().size(), 3);
    EXPECT_LT(snow.Children().size(), 45) << "flakes that have fallen are removed";
}

TEST_F(Toolkit, ABurstGoesByItself)
{
    Burst::Play(SafeArea(), {100, 200});
    EXPECT_EQ(SafeArea().Children().size(), 1);
    Run(0.35);
    Picture("burst");
    Run(0.7);
    EXPECT_TRUE(SafeArea().Children().isEmpty());
}

TEST_F(Toolkit, AHandShowsWhatToDoWhileItIsSeen)
{
    View finger = Make("Finger {}", SafeArea());
    const View hand = finger.Children().first();
    const auto travel = [&hand] {       // how far the hand moves to the right and up, in hundreds, and how small it gets
        QRectF reach;
        double smallest = 1;
        for (int i = 0; i < 60; ++i) {
            Run(0.05);
            // The union skips null rectangles, so the empty reach takes on the first position, and
            // each position needs the size of 1 by 1 to count at all. The extra 1 vanishes in the
            // rounding: a path of 300 gives 301 / 100, which is 3.
            reach |= QRectF(hand.Item()->position(), QSizeF(1, 1));
            smallest = std::min(smallest, hand.LocalScale().x());
        }
        return QString("%1 x %2, %3").arg(qRound(reach.width() / 100)).arg(qRound(reach.height() / 100)).arg(smallest, 0, 'f', 1);
    };
    const struct { const char *clip, *travel; } cases[] = {{"tap", "0 x 0, 0.8"}, {"swipe_up", "0 x 3, 0.8"}, {"mud_swipe", "3 x 1, 0.8"}, {"none", "0 x 0, 1.0"}};
    for (const auto& c : cases) {
        // The same finger changes from clip to clip, so each must stop the one before: after
        // mud_swipe, none has to leave the hand still and at full size.
        finger.Item()->setProperty("clip", c.clip);
        EXPECT_EQ(travel(), c.travel) << c.clip;
    }
    finger.Item()->setProperty("clip", "tap");
    finger.SetActive(false);
    EXPECT_EQ(travel(), "0 x 0, 1.0") << "a hidden hand doesn't move";
}

TEST_F(Toolkit, FlowersKeepTheirDistanceAndAreScatteredAnew)
{
    auto* flowers = qobject_cast<FlowerArranger*>(Make(R"(FlowerArranger {
        fillsParent: true
        flowerSprites: ["🌸", "🌼", "🌺"]
        flowerImageToClone: Component { Picture {} }
        nameForFlowerObjects: "flower"
        minDistanceForFlowers: 100
    })", SafeArea()).Item());
    const QList<QPointF> points = flowers->GeneratePoissonPoints(5, 1000, 1000);
    ASSERT_EQ(points.size(), 5);
    for (int i = 0; i < 5; ++i) {
        for (int k = 0; k < i; ++k)
            EXPECT_GE(QLineF(points[i], points[k]).length(), 100);
    }
    EXPECT_EQ(flowers->GeneratePoissonPoints(5, 50, 50).size(), 2) << "there is room for one; the search gives up and adds the second all the same";

    Run(0.1);
    Picture("flowers");
    const QPointF before = View(flowers).Find("flower7").LocalPosition();
    QTest::keyClick(Stage::Window(), Qt::Key_Space);
    Run(0.1);
    EXPECT_NE(View(flowers).Find("flower7").LocalPosition(), before);
    // Scattering anew must replace or move the flowers; if it added to the old ones, there would
    // be more than 70.
    EXPECT_EQ(View(flowers).Children().size(), 70);
}

TEST_F(Toolkit, AShapeDriftsAboutAndStaysInItsParent)
{
    const View parent = Box({0, 0}, {200, 200});
    const View shape = Make("BackgroundShapeLayout { x: 80; y: 80; width: 40; height: 40 }", parent);
    Run(0.2);
    const QPointF before = shape.LocalPosition();
    for (int i = 0; i < 20; ++i) {
        Run(2.9);
        // The shape begins in the middle of its parent, 80 + 40 / 2 = 100, which is local position
        // 0. The parent's edges lie at 100 on each side, so the middle of the shape may pass them
        // by less than 5.
        EXPECT_LT(std::abs(shape.LocalPosition().x()), 105);
        EXPECT_LT(std::abs(shape.LocalPosition().y()), 105);
    }
    EXPECT_NE(shape.LocalPosition(), before);
    EXPECT_NE(shape.Rotation(), 0);
}
