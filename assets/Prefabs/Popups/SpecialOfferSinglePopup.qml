import QtQuick
import Brainwisp
import "../Items" as Items

SpecialOfferSinglePopup {
    // The plus sign between a line of the offer and the line above it
    component Plus: Rectangle {
        objectName: "plus"
        x: (parent.width - width) / 2
        y: -38
        width: 64
        height: 64
        radius: 32
        color: Theme.felt

        Icon { anchors.centerIn: parent; width: 44; name: "plus"; tint: Theme.ice }
    }

    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 300
        boxHeight: offer.y + offer.height + 76
        behind: Icon { objectName: "imgLight"; x: frame.boxWidth / 2 - 380; y: -370; width: 760; name: "Rays" }

        Item { x: -90; y: -290; width: parent.width + 180; height: 504; Items.MovingPicture { objectName: "picture" } }
        Item {
            objectName: "discount"
            x: -34
            y: -220
            width: 250
            height: 240
            rotation: -10

            Icon { anchors.fill: parent; name: "Seal" }
            PlainText { objectName: "txtDiscountPercent"; x: 30; y: 50; width: 190; height: 80; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 74; smallest: 50 }
            PlainText { x: 30; y: 122; width: 190; height: 50; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 40; LocalizedText { type: "DISCOUNT" } }
        }
        Column {
            id: offer
            x: 80
            y: 200
            width: parent.width - 160
            spacing: 22

            PlainText { objectName: "txtTitle"; width: parent.width; height: 84; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 72; smallest: 50 }
            PlainText { objectName: "txtDescription"; width: parent.width; running: true; wrapMode: Text.Wrap; horizontalAlignment: Text.AlignHCenter; color: Theme.ice }
            Item {
                objectName: "timeContainer"
                width: parent.width
                height: 90
                Chip { visible: text !== ""; x: (parent.width - width) / 2; icon: "clock"; label { objectName: "txtRemainingTime"; font.pixelSize: 40 } }
            }
            Column {
                width: parent.width
                spacing: 12

                Column {
                    width: parent.width
                    spacing: 12

                    Prototype {
                        objectName: "mContentReference"

                        Tile {
                            width: offer.width
                            height: 128
                            radius: 40
                            lip: 8
                            face: Theme.blue

                            Rectangle {
                                x: 14
                                y: 12
                                width: 130
                                height: 96
                                radius: 30
                                color: Theme.night
                                Icon { objectName: "imgContent"; x: 10; y: 9; width: 110; height: 78 }
                            }
                            PlainText { objectName: "txtContent"; x: 172; width: parent.width - x - 30; height: 120; font.pixelSize: 46; smallest: 34 }
                            Plus {}
                        }
                    }
                }
                Rectangle {
                    objectName: "adContentObj"
                    width: parent.width
                    height: 120
                    radius: 40
                    color: Theme.night

                    PlainText { objectName: "txtAdContent"; x: 30; width: parent.width - 60; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 46; smallest: 34; color: Theme.you }
                    Plus {}
                }
            }
            Item { width: 1; height: 8 }
            BaseShopItem {
                objectName: "btnBuy"
                width: parent.width
                height: 188

                Touchable {
                    id: buy
                    objectName: "btnItem"
                    anchors.fill: parent
                    spends: true

                    PriceTile { anchors.fill: parent; radius: 48; lip: 14; face: Theme.you; inlay: "#99FFFFFF"; sunk: buy.dip; label.font.pixelSize: 68 }
                }
            }
        }
    }
}
