import QtQuick
import Brainwisp

MaintenancePanel {
    fillsParent: true

    PageGround {}

    Column {
        anchors.centerIn: parent
        width: Math.min(900, parent.width - 80)
        spacing: 48

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 432
            height: 430
            Icon { width: 432; height: 392; name: "Splash/Brain" }
            Tile {
                x: 290
                y: 260
                width: 156
                height: 166
                radius: 78
                face: Theme.you
                Icon { anchors.centerIn: parent; width: 88; name: "clock"; tint: Theme.ink }
            }
        }
        PlainText {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: 72
            LocalizedText { type: "MAINTENANCE_PANEL_HEADER" }
        }
        Tile {
            objectName: "remainingTimePanel"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 620
            height: 260
            radius: 56
            lip: 16
            inlay: Theme.seam

            PlainText {
                y: 44
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.label
                color: Theme.ice
                LocalizedText { type: "MAINTENANCE_PANEL_REMAINING_TIME" }
            }
            PlainText {
                objectName: "txtRemainingTime"
                y: 100
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 96
                color: Theme.you
            }
        }
    }
    TileButton {
        objectName: "mExitButton"
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 290
        width: Math.min(600, parent.width - 160)
        size: TileButton.L
        LocalizedText { type: "INTERNET_CONNECTION_FAILED_NEGATIVE_BUTTON" }
    }
}
