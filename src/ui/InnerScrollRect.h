#pragma once
#include "engine/View.h"
#include <QtQml/qqmlregistration.h>

class QEventPoint;

// Decides, for one ScrollArea, whose a drag is. One that begins across the area's axis is left to the area around it, from
// its start to its end; every other stays here.
class InnerScrollRect : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* area READ Area WRITE SetArea)
    Q_PROPERTY(bool routedToParent READ IsRoutedToParent NOTIFY routedToParentChanged)

public:
    static InnerScrollRect* Of(const View& scrollArea);

    // Without it the nearest area around this one that goes the other way gets the drags; with it, no other than this one.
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
    bool mIsUndecided = false;
};
