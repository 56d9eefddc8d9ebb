#pragma once
#include "engine/Tween.h"
#include "engine/View.h"
#include <QtQml/qqmlregistration.h>

// Shows with a finger what to do, again and again for as long as it is to be seen. Its only child is the picture, which
// touches its upper left corner.
class TutorialHand : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString clip READ Clip WRITE Play)

public:
    QString Clip() const { return mClip; }
    // tap, double_tap, hold, point, swipe_up, swipe_down, swipe_left, swipe_right or mud_swipe; any other rests.
    void Play(const QString& clip);

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& value) override;

private:
    void Restart();

    QString mClip = "tap";
    TweenId mTween = 0;
};
