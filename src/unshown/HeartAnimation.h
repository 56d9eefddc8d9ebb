#pragma once
#include "unshown/FallingPictures.h"

// As many falling hearts as the template holds, for ever. Smaller ones are fainter and faster.
class HeartAnimation : public FallingPictures
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<QQmlComponent> heartObjs READ Kinds)        // what new ones look like
    Q_PROPERTY(QQmlListProperty<QQuickItem> currentHearts READ Placed)      // those that are there from the start

protected:
    void OnStart() override;

private:
    void StartFall(const View& heart);
};
