import QtQuick
import Brainwisp

// Drawn from few large pictures: this page must be there at once.
SplashSceneController {
    component Piece: Icon { objectName: "backgroundShapes"; width: 152 }
    component Round: Tile { objectName: "rounds"; height: width + lip; radius: width / 2 }
    component Flame: Icon { width: 180; height: 234; transformOrigin: Item.Bottom }

    fillsParent: true

    TablePattern { anchors.fill: parent }

    SplashLayout {
        fillsParent: true

        Item {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -130
            width: 978
            height: 1240

            Item {
                anchors.fill: parent
                Piece { x: 48; y: 22; name: "Splash/Crown" }
                Piece { x: 782; y: 56; name: "Splash/Globe" }
                Piece { x: 6; y: 546; name: "Splash/Check" }
                Piece { x: 824; y: 566; name: "Splash/Star" }
            }
            Item {
                anchors.fill: parent
                Round { x: 196; y: 214; width: 92; face: Theme.trophy }
                Round { x: 712; y: 236; width: 72; face: Theme.gem }
                Round { x: 176; y: 640; width: 64; face: Theme.sky }
                Round { x: 726; y: 650; width: 84; face: Theme.violet }
            }
            Icon { objectName: "initialRound"; x: 209; y: 190; width: 560; height: 582; name: "Splash/Disc" }
            Item {
                x: 273
                y: 296
                width: 432
                height: 392

                // The wick with its flame, which rises from behind the brain
                Item {
                    objectName: "wickContainer"
                    x: (parent.width - width) / 2
                    y: -180
                    width: 180
                    height: 346
                    transformOrigin: Item.Bottom

                    Rectangle { x: 82; y: 200; width: 16; height: 146; color: Theme.paper }
                    Flame { objectName: "fire1"; name: "Splash/Fire1"; rotation: 30 }
                    Flame { objectName: "fire2"; name: "Splash/Fire2"; rotation: 30 }
                    Flame { objectName: "fire3"; name: "Splash/Fire3"; rotation: 50 }
                }
                Icon { anchors.fill: parent; name: "Splash/Brain" }
            }
            Icon { x: 49; y: 814; width: 880; height: 404; name: "Splash/Title" }
        }
    }

    SafeArea {
        objectName: "SafeArea"

        Item {
            anchors.fill: parent

            LoadingBar {
                x: (parent.width - width) / 2
                y: parent.height - 290
            }
            PlainText {
                objectName: "txtVersionNumber"
                width: parent.width
                y: parent.height - 90
                height: 44
                running: true
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                color: Theme.ice
            }
        }
    }
}
