import QtQuick
import Brainwisp

// The tile of a booster that can be bought: picture, name and price. `look` is a BoosterLayout.Look.
Touchable {
    property int look
    property bool hasName: true
    property bool isPaper: false                // true: a price beyond the balance stands on a light plate, and a lack of gems turns the whole tile red
    property bool lacksGems: false
    readonly property bool isDull: isTooDear || look === BoosterLayout.LOCKED
    readonly property bool isTooDear: look === BoosterLayout.INSUFFICIENT
    property color face: isPaper && lacksGems ? Theme.wrong : [Theme.right, Theme.violet, Theme.you, Theme.felt, Theme.felt][look]

    id: slot
    objectName: "btnBooster"

    Item {
        objectName: "rtBoosterBackground"
        width: slot.width
        height: slot.height

        Tile {
            anchors.fill: parent
            face: slot.face
            radius: slot.hasName ? 40 : 32
            lip: slot.isDull && !slot.hasName ? 8 : 10
            sunk: slot.isDull ? 0 : slot.dip

            Icon {
                objectName: "imgBoosterIcon"
                x: (parent.width - width) / 2
                y: slot.hasName ? 12 : (plate.y - height) / 2
                width: slot.hasName ? 104 : 76
            }
            PlainText {
                objectName: "txtTitle"
                visible: slot.hasName
                x: 10
                y: 124
                width: parent.width - 20
                height: 48
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 34
                smallest: 28
                color: Theme.textOn(slot.face)
            }
            Rectangle {
                id: plate
                x: 12
                y: parent.height - height - 12
                width: parent.width - 24
                height: 52
                radius: Theme.corner(20)
                color: slot.isPaper && slot.isTooDear && !slot.lacksGems ? Theme.paper : Theme.night

                Row {
                    objectName: "mPriceContainer"
                    anchors.centerIn: parent
                    height: 52
                    spacing: 8

                    Icon { objectName: "imgCurrency"; y: 6; width: 40 }
                    PlainText {
                        objectName: "txtPrice"
                        height: 52
                        font.pixelSize: Theme.small
                        color: !slot.isTooDear || (slot.isPaper && slot.lacksGems) ? Theme.chalk : slot.isPaper ? Theme.wrong : Theme.red
                    }
                }
                PlainText {
                    objectName: "mFreeText"
                    anchors.fill: parent
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.small
                    smallest: 28
                    LocalizedText { type: "GAME_SCENE_BOOSTER_FREE_TEXT" }
                }
            }
        }
        Rectangle {
            visible: !slot.interactable && !slot.isDull
            anchors.fill: parent
            radius: slot.hasName ? 40 : 32
            color: "#A6000F35"
        }
        Badge {
            visible: slot.isTooDear
            text: "!"
        }
        Rectangle {
            visible: slot.look === BoosterLayout.LOCKED
            x: parent.width + 14 - width
            y: -14
            width: 60
            height: 60
            radius: Theme.corner(30)
            color: Theme.night
            border { width: 4; color: Theme.seam }
            Icon { anchors.centerIn: parent; width: 36; name: "lock" }
        }
    }
}
