#include "unshown/CenterRectInBethween.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "engine/View.h"

void CenterRectInBethween::componentComplete()
{
    QQuickItem::componentComplete();
    if (mCenterAtStart)
        Tween::Delay(this, mDelay, [this] { Center(); });
}

void CenterRectInBethween::Center()
{
    if (!mTarget1 || !mTarget2)
        return;
    const QPointF from = View(mTarget1).WorldPosition(), to = View(mTarget2).WorldPosition();
    View(this).SetWorldPosition(from + (to - from) * qBound(0.0, mPercentage, 1.0));
}

QML_CLASS(CenterRectInBethween)
#include "moc_CenterRectInBethween.cpp"
