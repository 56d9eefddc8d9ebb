#pragma once
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

class QVariantAnimation;

// The part of a button that handles touches; the template decides how the button looks.
// A button reacts on at least 132 × 132 units, even if it is drawn smaller. Where two buttons overlap so, the nearer one reacts.
class Touchable : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool pressed READ IsPressed NOTIFY pressedChanged)
    Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY interactableChanged)
    Q_PROPERTY(double dip READ Dip NOTIFY dipChanged)                      // 0: at rest, 1: pressed down; the template moves the button's face by it
    Q_PROPERTY(bool spends MEMBER mSpends)                                  // true: a click spends something, so the second tap of a double tap is ignored

public:
    explicit Touchable(QQuickItem* parent = nullptr);

    bool IsPressed() const { return mPressed; }
    bool IsInteractable() const { return mInteractable; }
    void SetInteractable(bool interactable);
    double Dip() const { return mDip; }

    void Click() { emit clicked(); }
    void TriggerClickAnimation();           // moves the button's face down and up again
    bool contains(const QPointF& point) const override;

signals:
    void pressedDown();
    void clicked();
    void pressedChanged();
    void interactableChanged();
    void dipChanged();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;

private:
    double DistanceTo(QPointF point) const;
    bool IsNeighbourNearer(QPointF point) const;
    bool IsSecondTap(const QMouseEvent& press) const;
    bool IsGlidingBy(QPointF finger) const;
    bool IsSwipe() const;
    void SetPressed(bool pressed);

    QVariantAnimation* mDipping = nullptr;  // created by the first press
    double mDip = 0;
    bool mPressed = false;
    bool mIsMeantElsewhere = false;         // the present touch is meant for something else: it never presses this button
    bool mInteractable = true;
    bool mSpends = false;
};
