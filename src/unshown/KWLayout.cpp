#include "unshown/KWLayout.h"
#include "engine/QmlClass.h"

void KWHorizontalLayout::componentComplete()
{
    QQuickItem::componentComplete();
    UpdateUI();
}

void KWHorizontalLayout::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (isComponentComplete())
        UpdateUI();
}

void KWHorizontalLayout::UpdateUI()
{
    QList<KWLayoutElement*> items;
    double total = mLeftMargin + mRightMargin - mItemPadding;
    for (QQuickItem* child : childItems()) {
        if (auto* item = qobject_cast<KWLayoutElement*>(child)) {
            items.append(item);
            total += item->weight + mItemPadding;
        }
    }
    double before = mLeftMargin;
    for (KWLayoutElement* item : std::as_const(items)) {
        if (mOrientation == Qt::Horizontal) {
            item->setWidth(width() * item->weight / total);
            item->setX(width() * before / total);
        } else {
            item->setHeight(height() * item->weight / total);
            item->setY(height() * (1 - (before + item->weight) / total));
        }
        before += item->weight + mItemPadding;
    }
}

QML_CLASS(KWLayoutElement)
QML_CLASS(KWHorizontalLayout)
QML_CLASS(KWVerticalLayout)
#include "moc_KWLayout.cpp"
