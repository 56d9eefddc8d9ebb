#include "match/QuestionPanelPlayerLayout.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/Player.h"
#include "ui/AvatarView.h"

namespace {
constexpr double BUBBLE_TIME = 3;
}

void QuestionPanelPlayerLayout::OnAwake()
{
    BaseLayout::OnAwake();
    mScoreTextFirstPos = txtPlusScoreAnimation.LocalPosition();
    ResetUI();
}

// ---- Who it is

void QuestionPanelPlayerLayout::SetData(const Player* player, const QColor& circleColor)
{
    mPlayer = player;
    const QString uid = player ? player->uid : QString();
    const bool isNew = std::exchange(mUid, uid) != uid;
    if (!player)
        return;
    if (isNew) {        // he keeps his looks to the end of the match
        mCircleColor = circleColor;
        avatar->SetRing(circleColor);
        avatar->SetData(*player);
        emit playerChanged();
    }
    txtYou.SetActive(player->IsMyPlayer());
    txtNickname.SetActive(!player->IsMyPlayer());
    txtNickname.SetText(Extension::ToVXUpper(player->nickname));
    SetTotalScore(player->score);
}

bool QuestionPanelPlayerLayout::IsMyPlayer() const
{
    return mPlayer && mPlayer->IsMyPlayer();
}

int QuestionPanelPlayerLayout::GetScore() const
{
    return mPlayer ? mPlayer->score : 0;
}

void QuestionPanelPlayerLayout::SetTotalScore(int score)
{
    txtScore.SetText(QString::number(score));
}

// ---- Whether he was right

void QuestionPanelPlayerLayout::SetPlusScore(int value, QPointF from)
{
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
    for (const View& view : {mCorrectAnswerBadge, mWrongAnswerBadge, View(txtPlusScoreAnimation)}) {
        Tween::CancelAll(view.Item());
        view.SetScale(0);
    }
    txtPlusScoreAnimation.SetLocalPosition(mScoreTextFirstPos);
    ResetBoosterUI();
    ChangeDevilUI(false);
}

// ---- What he says

void QuestionPanelPlayerLayout::ShowBubble(Bubble& bubble, QPointF from, QPointF to)
{
    Tween::Cancel(bubble.hiding);
    Tween::CancelAll(bubble.view.Item());
    bubble.view.SetLocalScale(from);
    Tween::ScaleX(bubble.view, to.x(), 0.3).Ease(QEasingCurve::OutBack);
    Tween::ScaleY(bubble.view, to.y(), 0.3).Ease(QEasingCurve::OutBack);
    bubble.hiding = Tween::Delay(this, 0.3 + BUBBLE_TIME, [view = View(bubble.view.Item())] {
        Tween::ScaleX(view, 0, 0.3).Ease(QEasingCurve::OutQuint);
        Tween::ScaleY(view, 0, 0.3).Ease(QEasingCurve::OutQuint);
    });
}

void QuestionPanelPlayerLayout::ShowEmoji(const Sprite& emojiSprite)
{
    imgEmoji.SetSprite(emojiSprite);
    ShowBubble(mEmojiBubble, {0, 0}, {View(this).WorldPosition().x() > 0 ? 1.0 : -1.0, 1});       // towards the middle of the screen
}

void QuestionPanelPlayerLayout::ShowSticker(const Sprite& stickerSprite, double scale)
{
    imgSticker.SetSprite(stickerSprite);
    ShowBubble(mStickerBubble, mStickerBubble.view.LocalScale(), {scale, scale});
}

void QuestionPanelPlayerLayout::ShowMessageBubble(const QString& message)
{
    txtMessageBubble.SetText(message);
    ShowBubble(mTextMessageBubble, {0, 0}, {1, 1});
}

void QuestionPanelPlayerLayout::ShowInstantBooster(const Sprite& boosterSprite, double scale)
{
    imgInstantBubble.SetSprite(boosterSprite);
    ShowBubble(mInstantBoosterBubble, mInstantBoosterBubble.view.LocalScale(), {scale, scale});
}

// ---- What is thrown

void QuestionPanelPlayerLayout::AddBooster(const Sprite& boosterSprite, bool isPositiveBooster)
{
    const ViewList<Image>& icons = isPositiveBooster ? imgPositiveBoosters : imgNegativeBoosters;
    const bool isFirst = icons[0].GetSprite().IsNull();
    if (!isFirst)
        Tween::MoveX(icons[0], -icons[1].LocalPosition().x(), 0.2).Ease(QEasingCurve::OutQuint);
    const Image& icon = icons[isFirst ? 0 : 1];
    icon.SetSprite(boosterSprite);
    icon.SetScale(0);
    Tween::Scale(icon, 1, 0.2).After(isFirst ? 0 : 0.1).Ease(QEasingCurve::OutBack);
}

void QuestionPanelPlayerLayout::ResetBoosterUI()
{
    for (const ViewList<Image>& icons : {imgPositiveBoosters, imgNegativeBoosters}) {
        for (const Image& icon : icons) {
            Tween::CancelAll(icon.Item());
            icon.SetSprite({});
        }
        icons[0].SetLocalPositionX(0);
    }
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
