import QtQuick
import Brainwisp

FreeShopItemLayout {
    component Way: TileButton {             // only looks like a button: the whole item is one
        enabled: false
        x: 24
        y: 254
        width: parent.width - 48
        height: 106
        label { font.pixelSize: 38; smallest: 28 }
    }

    width: 316
    height: 386

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 48
            lip: 14
            inlay: Theme.seam
            sunk: button.dip

            Icon { objectName: "imgReward"; x: (parent.width - width) / 2; y: 36; width: 230; height: 138 }
            PlainText {
                objectName: "txtTitle"
                x: 24
                y: 184
                width: parent.width - 48
                height: 64
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 48
                smallest: 30
            }
            Way { objectName: "btnFree"; LocalizedText { type: "GAME_SCENE_BOOSTER_FREE_TEXT"; textCase: LocalizedText.TO_UPPER } }
            Way { objectName: "btnRewarded"; icon: "play"; LocalizedText { type: "COLLECT"; textCase: LocalizedText.TO_UPPER } }
            Chip { x: (parent.width - width) / 2; y: 274; icon: "clock"; label.objectName: "txtRemainingTime" }
        }
        Rectangle { objectName: "imgDot"; x: parent.width - 30; y: -10; width: 40; height: 40; radius: 20; color: Theme.wrong; border { width: 5; color: Theme.chalk } }
    }
}
