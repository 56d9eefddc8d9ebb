#pragma once
#include <QPointer>
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// An item on the line between target1 and target2, at the share `percentage` of the way, from 0 to 1. It is placed `delay` seconds
// after the start, when the targets have their places.
class CenterRectInBethween : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* target1 MEMBER mTarget1)
    Q_PROPERTY(QQuickItem* target2 MEMBER mTarget2)
    Q_PROPERTY(double percentage MEMBER mPercentage)
    Q_PROPERTY(bool centerAtStart MEMBER mCenterAtStart)
    Q_PROPERTY(double delay MEMBER mDelay)

public:
    void Center();

protected:
    void componentComplete() override;

private:
    QQuickItem* mTarget1 = nullptr;
    QQuickItem* mTarget2 = nullptr;
    double mPercentage = 0.5, mDelay = 0.1;
    bool mCenterAtStart = true;
};
