#include "match/QuestionPanelTimerPlayerLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "match/QuestionPanelPlayerLayout.h"
#include "ui/AvatarView.h"

namespace {
constexpr double FLYING_SIZE = 0.4, RESTING_SIZE = 0.5;
constexpr QPointF BELOW_AVATAR{0, -70};
}

void QuestionPanelTimerPlayerLayout::FlyTo(const QuestionPanelPlayerLayout* playerLayout, QPointF timerPosition)
{
    mPlayerLayout = playerLayout;
    avatar->SetRing(playerLayout->GetCircleColor());
    avatar->SetData(*playerLayout->GetPlayer());
    const View self(this);
    self.SetWorldPosition(timerPosition);
    const QPointF target = self.LocalPosition();            // relative to the page, which may still be sliding in
    self.SetWorldPosition(playerLayout->GetAvatar().WorldPosition());
    self.SetScale(1);
    self.SetActive(true);
    Tween::Scale(self, FLYING_SIZE, 0.2).Ease(QEasingCurve::OutBack);
    Tween::Move(self, target, 0.7).Ease(QEasingCurve::OutBack).OnComplete([self] {
        Tween::Scale(self, RESTING_SIZE, 0.2).Ease(QEasingCurve::OutBack);
    });
}

void QuestionPanelTimerPlayerLayout::FlyBack(const Sprite& boosterSprite)
{
    const View self(this);
    Tween::CancelAll(this);         // the avatar may still be flying to the countdown
    imgPositiveBooster1.SetSprite(boosterSprite);
    Tween::Scale(imgPositiveBooster1, 1, 0.2).Ease(QEasingCurve::OutBack);
    Tween::Scale(self, FLYING_SIZE, 0.1).Ease(QEasingCurve::OutBack);
    // The card may change its place meanwhile.
    const auto follow = [self, from = self.WorldPosition(), home = mPlayerLayout->GetAvatar()](double way) {
        self.SetWorldPosition(from + (home.WorldPosition() + BELOW_AVATAR - from) * way);
    };
    Tween::Value(this, 0, 1, 0.45).OnUpdate(follow).OnComplete([this, self] {
        Tween::Scale(self, RESTING_SIZE, 0.1).Ease(QEasingCurve::OutBack).OnComplete([this] { ResetData(); });
    });
}

void QuestionPanelTimerPlayerLayout::ResetData()
{
    Tween::CancelAll(this);
    Tween::CancelAll(imgPositiveBooster1.Item());       // the icon must not go on growing on the next player's avatar
    mPlayerLayout = nullptr;
    imgPositiveBooster1.SetScale(0);
    View(this).SetActive(false);
}

QML_CLASS(QuestionPanelTimerPlayerLayout)
#include "moc_QuestionPanelTimerPlayerLayout.cpp"
