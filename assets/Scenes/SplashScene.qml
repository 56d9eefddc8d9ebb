import QtQuick
import Brainwisp

SplashSceneController {
    component Letters: Row {
        property alias word: letters.model
        property color face

        id: row
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16

        Repeater {
            id: letters
            Tile {
                y: index % 2 * 12
                width: 160
                height: 176
                rotation: index % 2 ? 3 : -3
                lip: 16
                face: row.face
                PlainText { anchors.centerIn: parent; text: modelData; font.pixelSize: 124; color: Theme.ink }
            }
        }
    }
    component Piece: Tile {
        property alias icon: picture.name

        width: 116
        height: 124
        radius: 32
        Icon { id: picture; anchors.centerIn: parent; width: 68; tint: Theme.textOn(parent.parent.face) }
    }
    component Round: Tile {
        height: width + lip
        radius: width / 2
    }

    fillsParent: true

    TablePattern { anchors.fill: parent }

    SplashLayout {
        fillsParent: true

        Item {
            id: title
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -130
            width: 978
            height: 1240

            Item {
                objectName: "backgroundShapes"
                anchors.fill: parent
                Piece { x: 66; y: 36; rotation: -14; face: Theme.violet; icon: "crown" }
                Piece { x: 800; y: 70; rotation: 12; face: Theme.sky; icon: "globe" }
                Piece { x: 24; y: 560; rotation: 9; face: Theme.right; icon: "check" }
                Piece { x: 842; y: 580; rotation: -10; face: Theme.you; icon: "star" }
            }
            Item {
                objectName: "rounds"
                anchors.fill: parent
                Round { x: 196; y: 214; width: 92; face: Theme.trophy }
                Round { x: 712; y: 236; width: 72; face: Theme.gem }
                Round { x: 176; y: 640; width: 64; face: Theme.sky }
                Round { x: 726; y: 650; width: 84; face: Theme.violet }
            }
            Round {
                objectName: "initialRound"
                x: (parent.width - width) / 2
                y: 190
                width: 560
                lip: 22
                inlay: Theme.seam
            }
            Item {
                x: (parent.width - width) / 2
                y: 296
                width: 432
                height: 392

                // Rises from behind the brain
                Item {
                    objectName: "wickContainer"
                    x: (parent.width - width) / 2
                    y: -180
                    width: 180
                    height: 346
                    transformOrigin: Item.Bottom

                    Rectangle { x: 82; y: 200; width: 16; height: 146; radius: 8; color: Theme.paper }
                    Icon { objectName: "fire1"; name: "Splash/Fire1"; width: 180; height: 234; rotation: 30; transformOrigin: Item.Bottom }
                    Icon { objectName: "fire2"; name: "Splash/Fire2"; width: 180; height: 234; rotation: 30; transformOrigin: Item.Bottom }
                    Icon { objectName: "fire3"; name: "Splash/Fire3"; width: 180; height: 234; rotation: 50; transformOrigin: Item.Bottom }
                }
                Icon { anchors.fill: parent; name: "Splash/Brain" }
            }
            Letters { y: 820; word: ["B", "R", "A", "I", "N"]; face: Theme.paper }
            Letters { y: 1026; word: ["W", "I", "S", "P"]; face: Theme.you }
        }
    }

    SafeArea {
        objectName: "SafeArea"

        LoadingBar {
            x: (parent.width - width) / 2
            y: parent.height - 290
        }
        PlainText {
            objectName: "txtVersionNumber"
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - 90
            height: 44
            running: true
            font.pixelSize: Theme.small
            color: Theme.ice
        }
    }
}
