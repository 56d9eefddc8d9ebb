#pragma once
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// An element of the two layouts below; `weight` is its share of the room.
class KWLayoutElement : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double weight MEMBER weight)

public:
    double weight = 0;
};

// Divides its width among its elements by weight. Margins and gaps are weights, too, so the proportions are the same on every screen.
class KWHorizontalLayout : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double leftMargin MEMBER mLeftMargin)
    Q_PROPERTY(double rightMargin MEMBER mRightMargin)
    Q_PROPERTY(double itemPadding MEMBER mItemPadding)

public:
    void UpdateUI();

protected:
    void componentComplete() override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

    double mLeftMargin = 0, mRightMargin = 0, mItemPadding = 0;
    Qt::Orientation mOrientation = Qt::Horizontal;
};

// Divides its height in the same way, from below: the first element is the lowest, and leftMargin is the gap below it.
class KWVerticalLayout : public KWHorizontalLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    KWVerticalLayout() { mOrientation = Qt::Vertical; }
};
