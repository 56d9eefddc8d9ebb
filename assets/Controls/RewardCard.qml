import QtQuick
import Brainwisp

// A reward's card, with its two faces. Code turns it over and gives it its colour, picture and amount.
Item {
    property real dip: 0                        // 0 at rest, 1 while a finger presses the card down

    id: card
    objectName: "wholeCardContainer"
    width: 288
    height: width * 424 / 288

    component Face: Tile {
        anchors.fill: parent
        radius: card.width / 6
        lip: Math.round(card.width / 20)
        inlay: "#8CFFFFFF"
        sunk: card.dip
    }

    Item {
        objectName: "backFaceContainer"
        anchors.fill: parent
        visible: false

        Face {
            face: Theme.violet

            Picture {
                anchors { fill: parent; margins: card.width / 12 }
                source: "CardPattern"
                cutRadius: card.width / 10
            }
            Tile {
                anchors.centerIn: parent
                width: card.width * 0.46
                height: width * 1.1
                radius: width * 0.28
                lip: width / 11
                face: Theme.you
                rotation: -8

                PlainText {
                    anchors.fill: parent
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: parent.width * 0.74
                    color: Theme.ink
                    text: "?"
                }
            }
        }
    }
    Item {
        objectName: "frontFaceContainer"
        anchors.fill: parent

        Face {
            id: front
            objectName: "imgBg"
            face: Theme.blue

            Rectangle {
                x: (parent.width - width) / 2
                y: card.height * 0.11
                width: Theme.disc(card.width * 0.72)
                height: width
                radius: Theme.corner(width / 2)
                color: Qt.darker(front.face, 1.35)

                Icon { objectName: "imgRew"; anchors.centerIn: parent; width: parent.width * 0.8 }
            }
            Rectangle {
                x: card.width * 0.13
                y: card.height * 0.68
                width: card.width * 0.74
                height: card.height * 0.2
                radius: Theme.corner(height / 2)
                color: Theme.night

                PlainText {
                    objectName: "txtRewAmount"
                    anchors.fill: parent
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: card.height * 0.145
                }
            }
        }
    }
}
