#pragma once
#include "unshown/FallingPictures.h"

// Hearts that fall for ever: each that has fallen is replaced by a new one. Smaller hearts are fainter and faster.
class HeartAnimation : public FallingPictures
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<QQmlComponent> heartObjs READ Kinds)        // the first one is the template of new hearts
    Q_PROPERTY(QQmlListProperty<QQuickItem> currentHearts READ Placed)      // hearts that are there from the start

protected:
    void OnStart() override;

private:
    void StartFall(const View& heart);
};
