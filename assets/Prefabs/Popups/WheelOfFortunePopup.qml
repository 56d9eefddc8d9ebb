import QtQuick
import Brainwisp
import "../Items" as Items

WheelOfFortunePopup {
    component Choice: TileButton {
        x: 80
        y: 920
        width: parent.width - 160
        height: 188
        size: TileButton.L
    }

    fillsParent: true

    PopupFrame {
        gives: true
        headroom: 200
        boxHeight: 1180

        Item {
            x: (parent.width - width) / 2
            y: -120
            width: 840
            height: 840

            Rectangle { y: 18; width: 840; height: 840; radius: 420; color: Theme.rim(Theme.felt) }
            Icon { objectName: "imgLights"; anchors.fill: parent; name: "Wheel/Ring" }
            Item {
                objectName: "wheel"
                anchors.fill: parent

                Repeater {
                    model: 8
                    Items.WheelSlice { objectName: "slices"; rotation: 45 * index }
                }
            }
            Tile {
                objectName: "arrow"
                x: 330
                y: 330
                width: 180
                height: 194
                radius: 54
                lip: 14
                face: Theme.you
                rotation: 8
                PlainText { anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 130; color: Theme.ink; text: "?" }
            }
            Icon { x: 354; y: -78; width: 132; height: 150; name: "Wheel/Pointer" }
        }
        PlainText {
            x: 60
            y: 742
            width: parent.width - 120
            height: 80
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 72
            LocalizedText { type: "WHEEL_POPUP_HEADER" }
        }
        PlainText {
            objectName: "txtSubtitle"
            x: 60
            y: 826
            width: parent.width - 120
            height: 56
            horizontalAlignment: Text.AlignHCenter
            running: true
            smallest: 34
            color: Theme.ice
        }
        Choice {
            objectName: "btnSpin"
            LocalizedText { type: "WHEEL_POPUP_SPIN_BTN"; textCase: LocalizedText.TO_UPPER }
        }
        Choice {
            id: again
            objectName: "btnSpinRewarded"
            icon: "play"
            LocalizedText { type: "WHEEL_POPUP_SPIN_BTN"; textCase: LocalizedText.TO_UPPER }

            Rectangle {
                x: parent.width - width - 44
                y: (parent.height - 14 - height) / 2 + 12 * again.dip
                width: 92
                height: 92
                radius: 46
                color: Theme.night
                PlainText { objectName: "txtSpinRewCount"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 52 }
            }
        }
        Choice {
            objectName: "btnClaimRewards"
            LocalizedText { type: "COLLECT"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
