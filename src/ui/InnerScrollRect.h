#pragma once
#include "engine/View.h"
#include <QtQml/qqmlregistration.h>

class QEventPoint;

// Decides for one ScrollArea which drags it follows. A drag that begins across the area's own direction is left to the area around
// it, until the finger lifts. The area itself takes all others.
class InnerScrollRect : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* area READ Area WRITE SetArea)
    Q_PROPERTY(bool routedToParent READ IsRoutedToParent NOTIFY routedToParentChanged)

public:
    static InnerScrollRect* Of(const View& scrollArea);

    // The outer area that gets the crosswise drags. Without it they go to the nearest area around this one that scrolls that way.
    void SetOutterScrollRectObject(const View& scrollArea) { mMainScrollView = scrollArea; }

    QQuickItem* Area() const { return mArea; }
    void SetArea(QQuickItem* area);
    bool IsRoutedToParent() const { return mRouteToParent; }
    bool eventFilter(QObject* window, QEvent* event) override;

signals:
    void routedToParentChanged();

private:
    void Decide(const QEventPoint& finger);
    void SetRouteToParent(bool isRouted);

    QQuickItem* mArea = nullptr;
    View mMainScrollView;
    bool mRouteToParent = false;
    enum { NONE, UNDECIDED, DECIDED } mTouch = NONE;
};
