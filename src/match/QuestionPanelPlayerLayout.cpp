#include "match/QuestionPanelPlayerLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/AvatarView.h"

void QuestionPanelPlayerLayout::OnAwake()
{
    BaseLayout::OnAwake();
    mScoreTextFirstPos = txtPlusScoreAnimation.LocalPosition();
    ResetUI();
}

// ---- Whether the answer was right

void QuestionPanelPlayerLayout::SetPlusScore(int value, QPointF from)
{
    View(this).SetAsLastSibling();          // the flying points pass over the neighbours' cards
    txtPlusScoreAnimation.SetText('+' + QString::number(value));
    txtPlusScoreAnimation.SetAlpha(1);
    txtPlusScoreAnimation.SetWorldPosition(from);
    Tween::Move(txtPlusScoreAnimation, mScoreTextFirstPos, 1.2).Ease(QEasingCurve::OutQuint);
    Tween::Scale(txtPlusScoreAnimation, 1.2, 1).Ease(QEasingCurve::OutQuint).OnComplete([this] {
        txtPlusScoreAnimation.SetAlpha(0);
        txtPlusScoreAnimation.SetScale(0);
    });
}

void QuestionPanelPlayerLayout::SetCorrectAnswer(double time)
{
    Tween::Scale(mCorrectAnswerBadge, 1, time).Ease(QEasingCurve::OutBack);
}

void QuestionPanelPlayerLayout::SetWrongAnswer(double time)
{
    Tween::Scale(mWrongAnswerBadge, 1, time).Ease(QEasingCurve::OutBack);
}

void QuestionPanelPlayerLayout::ResetUI()
{
    for (const View& view : {mCorrectAnswerBadge, mWrongAnswerBadge, View(txtPlusScoreAnimation), mJokerBoosterAnimationContainer}) {
        Tween::CancelAll(view.Item());
        view.SetScale(0);
    }
    txtPlusScoreAnimation.SetLocalPosition(mScoreTextFirstPos);
    ResetBoosterUI();
    ChangeDevilUI(false);
}

// ---- Instant boosters

void QuestionPanelPlayerLayout::ShowInstantBooster(const Sprite& boosterSprite, double scale)
{
    imgInstantBubble.SetSprite(boosterSprite);
    ShowBubble(mInstantBoosterBubble, mInstantBoosterBubble.view.LocalScale(), {scale, scale});
}

void QuestionPanelPlayerLayout::StartJokerBoosterAnimation(const CustomizationData& customization)
{
    PlaySound(Audio::BOOSTER_JOKER);
    imgJokerBoosterProfile->SetData(customization);
    const View card = mJokerBoosterAnimationContainer;
    Tween::CancelAll(card.Item());
    card.SetScale(0);
    imgJokerBoosterProfile.SetActive(false);
    Tween::Scale(card, 1, 0.4).Ease(QEasingCurve::OutBack).OnComplete([this, card] {
        Tween::ScaleX(card, 0, 0.15).Ease(QEasingCurve::OutQuint).OnComplete([this, card] {
            imgJokerBoosterProfile.SetActive(true);
            Tween::ScaleX(card, -1, 0.15).Ease(QEasingCurve::OutQuint);
            Tween::ScaleX(card, 0, 0.3).After(3.15).Ease(QEasingCurve::InBack);
            Tween::ScaleY(card, 0, 0.3).After(3.15).Ease(QEasingCurve::InBack);
        });
    });
}

QML_CLASS(QuestionPanelPlayerLayout)
#include "moc_QuestionPanelPlayerLayout.cpp"
