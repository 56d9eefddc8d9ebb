import QtQuick
import Brainwisp

SettingSwitchButtonLayout {
    property alias icon: icon.name
    property alias title: title.text

    id: line
    height: 112

    Rectangle {
        visible: line.y > 0
        x: 40
        width: line.width - 80
        height: 3
        color: Theme.seam
    }
    Icon {
        id: icon
        x: 40
        anchors.verticalCenter: parent.verticalCenter
        tint: Theme.ice
    }
    PlainText {
        id: title
        x: 128
        width: toggle.x - x - 20
        height: parent.height
        smallest: 36
    }
    Switch {
        id: toggle
        objectName: "btnSwitch"
        label.objectName: "txtStatus"
        knob.objectName: "imgSetting"
        x: parent.width - width - 40
        anchors.verticalCenter: parent.verticalCenter
    }
}
