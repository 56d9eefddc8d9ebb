import QtQuick
import Brainwisp

QodRewardCardLayout {
    component Frame: Rectangle {
        anchors { fill: parent; margins: -14 }
        radius: card.width / 6 + 14
        color: Theme.you
    }

    id: item
    width: 288
    height: card.height

    Frame { objectName: "imgLight"; visible: false }
    Frame { objectName: "imgSelectable"; opacity: 0 }
    RewardCard { id: card; width: item.width; dip: button.dip }
    Rectangle {
        objectName: "checkMarkContainer"
        visible: false
        x: parent.width - 52
        y: -24
        width: 76
        height: 76
        radius: 38
        color: Theme.you
        border { width: 5; color: Theme.night }

        Icon { anchors.centerIn: parent; width: 46; name: "check"; tint: Theme.ink }
    }
    Touchable { id: button; objectName: "btnSelect"; anchors.fill: parent }
}
