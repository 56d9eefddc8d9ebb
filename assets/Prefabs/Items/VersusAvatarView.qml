import QtQuick
import Brainwisp

VersusAvatarView {
    property alias ring: counter.ring

    id: avatar
    width: 116
    height: counter.height

    Rectangle {
        objectName: "imgRoot"
        anchors.centerIn: parent
        width: parent.width + 22
        height: parent.height + 22
        radius: width / 2
        color: Theme.night
        border { width: 6; color: counter.ring }
    }
    Counter { id: counter; width: avatar.width; figureSize: 0.86; field.objectName: "imgBack"; figure.objectName: "imgProfile" }
}
