import QtQuick
import Brainwisp

// The price on an item of the shop. The whole item is the button, see BaseShopItem. During the purchase a turning sign replaces the price.
Tile {
    property alias label: label
    property alias caption: caption.text

    id: tile
    radius: 36
    face: Theme.paper

    PlainText {
        id: caption
        x: 20
        y: 10
        width: parent.width - 40
        height: 46
        visible: text !== "" && !loader.visible
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        smallest: 28
        color: Theme.ink
    }
    Row {
        x: (parent.width - width) / 2
        y: (parent.height - height) / 2 + (caption.text ? 22 : 0)
        spacing: 14
        visible: !loader.visible

        PlainText {
            id: label
            objectName: "txtCost"
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, tile.width - currency.width - 50)
            font.pixelSize: 38
            smallest: 28
            color: Theme.ink
        }
        Icon { id: currency; objectName: "imgCurrency"; anchors.verticalCenter: parent.verticalCenter; width: label.font.pixelSize * 1.2 }
    }
    Icon {
        id: loader
        objectName: "loader"
        anchors.centerIn: parent
        visible: false
        width: 60
        name: "turner"
        tint: Theme.ink

        RotationAnimator on rotation { running: loader.visible; from: 0; to: 360; duration: 1200; loops: Animation.Infinite }
    }
}
