import QtQuick
import Brainwisp
import "../Items" as Items

DailyChestPopup {
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: 1336

        PlainText {
            x: 80
            y: 54
            width: parent.width - 160
            height: 76
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.title
            smallest: 46
            LocalizedText { type: "DAILY_CHEST_POPUP_TITLE" }
        }
        PlainText {
            objectName: "txtRemTime"
            y: 128
            width: parent.width
            height: 50
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 40
            color: Theme.ice
        }
        Rectangle {
            objectName: "goCurrentChest"
            x: (parent.width - width) / 2
            y: 320
            width: 480
            height: 480
            radius: 240
            color: "#80000F35"

            Picture { objectName: "imgCurrentProgress"; anchors.fill: parent; source: "Ring"; tint: Theme.you; fill: Picture.CLOCKWISE; fillAmount: 0 }
            Icon { objectName: "imgChest"; x: 100; y: 84; width: 280; name: "chest" }
        }
        Item {
            objectName: "goOpenChest"
            visible: false
            x: (parent.width - width) / 2
            y: 396
            width: 456
            height: 456

            Icon { objectName: "imgLight"; x: -102; y: -206; width: 660; name: "Rays" }
            Icon { width: parent.width; name: "ChestBack" }
            Items.RewardCardLayout { objectName: "rewardCardLayout"; x: 78; y: -196; rotation: -3 }
            Icon { width: parent.width; name: "ChestFront" }
        }
        Rectangle {
            x: (parent.width - width) / 2
            y: 796
            width: 380
            height: 92
            radius: 46
            color: Theme.night

            PlainText {
                objectName: "txtScore"
                x: 24
                width: parent.width - 48
                height: parent.height
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 50
                smallest: 36
            }
        }
        ProgressBar { id: bar; objectName: "rtDailyProgress"; x: 120; y: 976; width: parent.width - 240 }
        Item { objectName: "miniChestParent"; x: bar.x; y: bar.y; width: bar.width; height: bar.height }
        PlainText {
            objectName: "txtDescription"
            x: 80
            y: 1100
            width: parent.width - 160
            height: 176
            running: true
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.body
            color: Theme.ice
        }
        TileButton {
            objectName: "btnClaim"
            visible: false
            x: 80
            y: 1100
            width: parent.width - 160
            size: TileButton.L
            LocalizedText { type: "DAILY_CHEST_POPUP_CLAIM_BUTTON"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
