import QtQuick
import Brainwisp

AvatarLayout {
    property alias ring: counter.ring

    id: avatar
    fillsParent: true

    Counter {
        id: counter
        width: avatar.width
        figureSize: 0.86
        field.objectName: "imgBack"
        figure.objectName: "imgProfile"
    }
}
