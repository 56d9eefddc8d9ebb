#include "ui/BigImageLayout.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "ui/AvatarView.h"

BigImageLayout* BigImageLayout::Create(const View& parent)
{
    return FromTemplate<BigImageLayout>("Prefabs/Items/BigImageLayout", parent)->SetCancelable<BigImageLayout>(true);
}

BigImageLayout* BigImageLayout::SetData(const Sprite& picture)
{
    avatarView->SetData(picture);
    return this;
}

void BigImageLayout::Show(double time)
{
    BaseLayout::Show(time);
    btnClose.SetActive(false);
    rtAvatar.SetScale(0);
    Tween::Scale(rtAvatar, 1, time).Ease(QEasingCurve::OutQuint).OnComplete([this] { btnClose.SetActive(true); });
}

void BigImageLayout::SetListeners()
{
    BaseLayout::SetListeners();
    btnClose.OnClick([this] { Hide(); });
    KeepTouches();
}

void BigImageLayout::OnPointerDown(QPointF worldPosition)
{
    // GetWidth is the final width, even while the picture grows: the second press of a double tap on the photo mustn't close it.
    const QPointF way = worldPosition - rtAvatar.WorldPosition();
    if (qAbs(way.x()) > rtAvatar.GetWidth() / 2 || qAbs(way.y()) > rtAvatar.GetHeight() / 2)
        Hide();
}

QML_CLASS(BigImageLayout)
#include "moc_BigImageLayout.cpp"
