#include "core/BaseLayout.h"
#include "core/Extension.h"
#include "engine/Tween.h"
#include "fixture/GameTest.h"
#include "ui/InfoBubbleLayout.h"
#include "ui/NotificationPopup.h"
#include "ui/ScoreAnim.h"
#include "ui/SmallCurrencyAnimation.h"
#include "ui/TooltipPopup.h"

class Toolkit : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        OpenEmptyPage();
    }
    static View SafeArea() { return BaseLayout::GetSafeArea(); }

    // Something to point at.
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
    animation->SetData(12, Box({0, -600}), target, [&] { isBack = target.Parent() == parent && target.SiblingIndex() == 1; });
    const Label amount(View(animation).Find("txtAmount"));
    Run(0.95);
    EXPECT_TRUE(target.Parent() == View(animation)) << "above the dimmed screen";
    EXPECT_EQ(parent.Children().size(), 3) << "with its place kept free";
    Run(0.4);
    Picture("score_counts");
    Run(0.35);
    EXPECT_EQ(amount.Text(), "+12");
    Run(1);
    EXPECT_TRUE(isBack);
    EXPECT_TRUE(animation.isNull());
    EXPECT_EQ(target.Item()->position(), QPointF(20, 150));
    EXPECT_TRUE(target.Children().isEmpty()) << "nothing stays in it";
}

TEST_F(Toolkit, ATooltipStandsWhereThereIsRoomAndPointsAtItsTarget)
{
    const QString text = "Bir sonraki hediyeye kadar kazanman gereken kupalar burada görünür, her maçta artar.";
    const struct { QPointF place; bool isAbove; } cases[] = {{{-450, 890}, false}, {{420, -700}, true}, {{0, 0}, false}};
    for (const auto& c : cases) {
        const View target = Box(c.place);
        QPointer tooltip = TooltipPopup::Create(SafeArea())->SetData(target, text);
        Run(0.1);
        tooltip->Hide();        // while it still grows
        Run(0.4);
        const QRectF box = View(tooltip).Find("rtContent").WorldRect(), go = target.WorldRect();
        EXPECT_EQ(box.center().y() > go.center().y(), c.isAbove);
        EXPECT_FALSE(box.intersects(go));
        EXPECT_GE(box.left(), -540 + 39);
        EXPECT_LE(box.right(), 540 - 39);
        const View arrow = View(tooltip).Find("rtArrow");
        EXPECT_NEAR(arrow.WorldPosition().x(), go.center().x(), 0.1);
        EXPECT_FALSE(arrow.WorldRect().intersects(go));
        EXPECT_TRUE(arrow.WorldRect().intersects(box)) << "in the gap between them";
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
    const auto distance = [](const auto& banner) { return 960 - View(banner).Find("mPopupRectTransform").WorldRect().bottom(); };

    Taps taps;
    const auto first = show(NotificationType::DEFAULT), second = show(NotificationType::FRIEND_REQUEST);
    first->AddListener(&taps);
    Run(0.5);
    EXPECT_NEAR(distance(first), 50, 0.1);
    EXPECT_NEAR(distance(second), 50 + 132 + 50, 0.1);
    Click(View(first).Find("btnPopup"));
    Click(View(first).Find("btnPopup"));
    EXPECT_EQ(taps.heard, QList{NotificationType::DEFAULT});
    Run(0.5);
    EXPECT_TRUE(first.isNull());

    const auto third = show(NotificationType::QUESTION_RATE, false), fourth = show(NotificationType::VERSUS_INVITE);
    Run(0.5);
    EXPECT_NEAR(distance(third), 50, 0.1) << "the place of the one that has left";
    EXPECT_NEAR(distance(fourth), 50 + 2 * (132 + 50), 0.1) << "never over one that is still there";
    EXPECT_TRUE(View(third).Find("mQuestionRateDislikeIcon").IsActive());
    EXPECT_FALSE(View(third).Find("mQuestionRateLikeIcon").IsActive());
    Run(2.4);
    EXPECT_TRUE(second.isNull() && third.isNull() && fourth.isNull()) << "2 seconds after a rating, 3 before";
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
        Run(1.7);
    });
}
