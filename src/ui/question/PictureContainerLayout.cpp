#include "ui/question/PictureContainerLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/AvatarView.h"

void PictureContainerLayout::OnAwake()
{
    BaseLayout::OnAwake();
    Hide();
}

PictureContainerLayout* PictureContainerLayout::SetData(const QColor& circleColor, const CustomizationData& customization)
{
    avatar->SetData(customization);
    avatar->SetRing(avatar->GetPremiumAvatar() ? Qt::transparent : circleColor);
    return this;
}

void PictureContainerLayout::Show(double /*time*/)
{
    SetVisibility(true);
    Tween::Scale(rtContainerLayout, 1, 0.2).Ease(QEasingCurve::OutBack);
}

void PictureContainerLayout::Hide(bool /*willItBeDestroyed*/)
{
    Tween::CancelAll(rtContainerLayout.Item());
    rtContainerLayout.SetScale(0);
    SetVisibility(false);
}

QML_CLASS(PictureContainerLayout)
#include "moc_PictureContainerLayout.cpp"
