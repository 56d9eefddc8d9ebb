import QtQuick
import Brainwisp

ShopItemLayout {
    id: item
    width: 316
    height: 386

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            objectName: "imgBg"
            anchors.fill: parent
            face: Theme.blue
            radius: 48
            lip: 14
            inlay: "#59FFFFFF"
            sunk: button.dip

            Icon { objectName: "imgReward"; x: (parent.width - width) / 2; y: 36; width: 230; height: 138 }
            PlainText {
                objectName: "txtAmount"
                x: 24
                y: 184
                width: parent.width - 48
                height: 64
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 48
                smallest: 36
            }
            PriceTile { x: 24; y: 254; width: parent.width - 48; height: 106 }
        }
        Chip {
            objectName: "imgNoAds"
            x: parent.width + 14 - width
            y: -18
            label { objectName: "txtNoAdsDuration"; font.pixelSize: Theme.count }
            icon: "noads"
            border { width: 3; color: Theme.sky }
        }
    }
}
