import QtQuick
import Brainwisp

RewardChestLayout {
    component Mark: Rectangle {
        property alias icon: icon.name
        property alias tint: icon.tint

        x: 100
        y: -16
        width: 56
        height: 56
        radius: 28
        color: Theme.night
        border { width: 3; color: Theme.seam }

        Icon { id: icon; anchors.centerIn: parent; width: 34 }
    }

    width: 140
    height: 148

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 40
            sunk: button.dip
            face: claimed.visible ? Theme.right : locked.visible ? Theme.blue : Theme.you

            Icon { objectName: "goChest"; anchors.centerIn: parent; width: 84; name: "chest" }
            Item {
                objectName: "goReward"
                visible: false
                anchors.fill: parent

                Icon { objectName: "imgReward"; x: 15; y: 12; width: 110; height: 64 }
                PlainText { objectName: "txtRewardAmount"; x: 10; y: 76; width: 120; height: 52; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 42; smallest: 30; color: Theme.ink }
            }
            Mark { id: claimed; objectName: "goClaimed"; icon: "check"; tint: Theme.right }
            Mark { id: locked; objectName: "goLocked"; icon: "lock"; tint: Theme.ice }
        }
    }
}
