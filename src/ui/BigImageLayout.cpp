#include "ui/BigImageLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/AvatarView.h"

BigImageLayout* BigImageLayout::SetData(const Sprite& picture)
{
    btnClose.SetActive(false);
    avatarView->SetData(picture);
    View(this).SetActive(true);
    return this;
}

void BigImageLayout::Show(double time)
{
    BaseLayout::Show(time);
    rtAvatar.SetScale(0);
    Tween::Scale(rtAvatar, 1, time).Ease(QEasingCurve::OutQuint).OnComplete([this] { btnClose.SetActive(true); });
}

void BigImageLayout::Hide(bool willItBeDestroyed)
{
    BaseLayout::Hide(willItBeDestroyed);
    View(this).SetActive(false);
}

void BigImageLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnClose.OnClick([this] { Hide(false); });
    setAcceptedMouseButtons(Qt::AllButtons);        // keeps every touch from the card below
}

void BigImageLayout::OnPointerDown(QPointF worldPosition)
{
    if (!rtAvatar.Contains(worldPosition))
        Hide(false);
}

QML_CLASS(BigImageLayout)
#include "moc_BigImageLayout.cpp"
