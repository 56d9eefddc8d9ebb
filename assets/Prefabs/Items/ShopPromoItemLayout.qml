import QtQuick
import Brainwisp
import "." as Items

ShopPromoItemLayout {
    property alias buyText: price.caption       // a text above the price

    width: 1000
    height: 424

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            objectName: "tile"
            anchors.fill: parent
            radius: 56
            lip: 16
            inlay: Theme.seam
            sunk: button.dip

            Items.MovingPicture { objectName: "picture" }
            Column {
                x: 50
                y: 40
                width: 570
                spacing: 10

                PlainText { objectName: "txtTitle"; width: parent.width; height: 68; font.pixelSize: Theme.head; smallest: 36 }
                Chip { icon: "clock"; label.objectName: "txtRemainingTime" }
                PlainText { objectName: "txtContent"; width: 530; font.pixelSize: 40; lineHeight: 1.08; verticalAlignment: Text.AlignTop }
            }
            PriceTile { id: price; x: 640; y: 238; width: 312; height: 136; lip: 14; face: Theme.you; label.font.pixelSize: 44 }
        }
    }
    Touchable { objectName: "btnRewardImage"; x: 650; y: 24; width: 250; height: 196 }
    Rectangle {
        objectName: "goDiscount"
        x: 850
        y: -20
        width: 150
        height: 150
        radius: 75
        rotation: 8
        color: Theme.wrong
        border { width: 6; color: Theme.chalk }

        PlainText { objectName: "txtDiscountPercent"; y: 26; width: parent.width; height: 56; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 48 }
        PlainText { y: 76; width: parent.width; height: 40; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 34; LocalizedText { type: "DISCOUNT" } }
    }
}
