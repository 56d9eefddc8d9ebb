import QtQuick
import Brainwisp
import "../Prefabs/Items" as Items

GameSceneController {
    fillsParent: true

    TablePattern { anchors.fill: parent }
    SafeArea {
        objectName: "SafeArea"

        Column {
            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -120 }
            width: Math.min(1000, parent.width - 80)
            spacing: 64

            Item {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 340
                height: 340

                Icon {
                    anchors.fill: parent
                    name: "turner"
                    tint: Theme.you
                    RotationAnimation on rotation { from: 0; to: 360; duration: 1600; loops: Animation.Infinite }
                }
                Icon { anchors.centerIn: parent; width: 150; name: "search" }
            }
            PlainText {
                objectName: "txtTitle"
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.hero
                smallest: 60
                height: 110
            }
            Items.OnlinePlayerCount { anchors.horizontalCenter: parent.horizontalCenter }
            Row {
                objectName: "seats"
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 32

                Items.AvatarView { objectName: "myAvatar"; width: 116; ring: Theme.you }
                Repeater {
                    model: 9
                    Counter {
                        width: 116
                        ring: Theme.seam
                        field.color: Theme.felt
                        PlainText { anchors { centerIn: parent; verticalCenterOffset: -4 } text: "?"; font.pixelSize: 60; color: Theme.ice }
                    }
                }
            }
            PlainText {
                objectName: "txtResult"
                width: parent.width
                height: 60
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.head
                color: Theme.you
            }
        }
        TileButton {
            objectName: "btnCancel"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 240 }
            width: 720
            size: TileButton.L
            face: Theme.sky
            icon: "close"
            LocalizedText { type: "GAME_SCENE_OPPONENT_SEARCH_CANCEL_BUTTON" }
        }
    }
}
