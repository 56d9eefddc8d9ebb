#pragma once
#include "engine/Tween.h"
#include "engine/View.h"
#include <QtQml/qqmlregistration.h>

// A hand that shows a gesture again and again while it is visible. Its only child is the picture of the hand, with the fingertip at
// the upper left corner.
class TutorialHand : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString clip READ Clip WRITE Play)

public:
    QString Clip() const { return mClip; }
    // tap, double_tap, hold, point, swipe_up, swipe_down, swipe_left, swipe_right or mud_swipe. With any other name the hand rests.
    void Play(const QString& clip);

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& value) override;

private:
    void Restart();

    QString mClip = "tap";
    TweenId mTween = 0;
};
