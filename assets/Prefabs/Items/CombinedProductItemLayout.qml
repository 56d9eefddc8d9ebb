import QtQuick
import Brainwisp

CombinedProductItemLayout {
    width: 316
    height: 350

    Touchable {
        id: button
        objectName: "btnItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 48
            lip: 14
            face: Theme.blue
            inlay: "#59FFFFFF"
            sunk: button.dip

            EvenGrid {
                x: (parent.width - width) / 2
                y: 28 + (180 - height) / 2
                room: 268
                spacing: 8

                Prototype {
                    objectName: "mContentReference"

                    Column {
                        width: 126

                        Icon { objectName: "imgCurrency"; anchors.horizontalCenter: parent.horizontalCenter; width: 112 }
                        PlainText { objectName: "txtAmount"; width: parent.width; height: 58; horizontalAlignment: Text.AlignHCenter; smallest: 30 }
                    }
                }
            }
            PriceTile { x: 24; y: 218; width: parent.width - 48; height: 106 }
        }
    }
}
