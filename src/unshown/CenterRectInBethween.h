#pragma once
#include <QPointer>
#include <QQuickItem>
#include <QtQml/qqmlregistration.h>

// Stands on the line between two other views, at a fraction of the way, once they have their places.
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
