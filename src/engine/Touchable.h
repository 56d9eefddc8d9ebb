#pragma once
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

class QVariantAnimation;

// The part of a button that feels the finger; what it looks like is its template's matter.
// It reacts on at least 132 × 132 units, also when it is drawn smaller; between two neighbours the nearer one does.
class Touchable : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool pressed READ IsPressed NOTIFY pressedChanged)
    Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY interactableChanged)
    Q_PROPERTY(double dip READ Dip NOTIFY dipChanged)                      // 0 at rest, 1 when the face is down
    Q_PROPERTY(bool spends MEMBER mSpends)                                  // at once: a double tap does it only once

public:
    explicit Touchable(QQuickItem* parent = nullptr);

    bool IsPressed() const { return mPressed; }
    bool IsInteractable() const { return mInteractable; }
    void SetInteractable(bool interactable);
    double Dip() const { return mDip; }

    void Click() { emit clicked(); }
    void TriggerClickAnimation();           // the face goes down and up again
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
    void SetPressed(bool pressed);

    QVariantAnimation* mDipping = nullptr;  // made by the first press
    double mDip = 0;
    bool mPressed = false;
    bool mIsMeantElsewhere = false;         // the finger that is down: it presses nothing, however it moves
    bool mInteractable = true;
    bool mSpends = false;
};
