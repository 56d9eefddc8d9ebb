#include "ui/InfoBubbleLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

InfoBubbleLayout* InfoBubbleLayout::Create(const View& parent)
{
    if (sInstance && !sInstance->IsDestroyed())
        sInstance->Hide();
    sInstance = FromTemplate<InfoBubbleLayout>("Prefabs/Tools/InfoBubbleSmall", parent);
    return sInstance;
}

InfoBubbleLayout* InfoBubbleLayout::SetPosition(const View& target)
{
    View(this).SetWorldPosition(target.WorldPosition());
    return this;
}

InfoBubbleLayout* InfoBubbleLayout::SetClosingDelay(double delay)
{
    Tween::Delay(this, delay, [this] { Hide(); });
    return this;
}

InfoBubbleLayout* InfoBubbleLayout::SetText(const QString& text)
{
    txt.SetColoredText(text);
    return this;
}

InfoBubbleLayout* InfoBubbleLayout::SetMaxWidth(double width)
{
    rtContent.SetWidth(width);
    return this;
}

InfoBubbleLayout* InfoBubbleLayout::SetReward(const Sprite& icon, const QString& amount)
{
    goRewardContainer.SetActive(true);
    imgRewardIcon.SetSprite(icon);
    txtRewardAmount.SetText(amount);
    return this;
}

void InfoBubbleLayout::Show(double)
{
    View(this).SetScale(0);
    Tween::Scale(View(this), 1, 0.3).Ease(QEasingCurve::OutBack);
}

void InfoBubbleLayout::Hide(bool willItBeDestroyed)
{
    Tween::CancelAll(this);
    Tween::Scale(View(this), 0, 0.3).Ease(QEasingCurve::InBack)
        .OnComplete([this, willItBeDestroyed] { BaseLayout::Hide(willItBeDestroyed); });
}

QML_CLASS(InfoBubbleLayout)
#include "moc_InfoBubbleLayout.cpp"
