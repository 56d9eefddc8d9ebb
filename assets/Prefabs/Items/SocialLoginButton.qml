import QtQuick
import Brainwisp

SocialLoginButton {
    property alias title: title.text
    property alias sign: sign.text          // the provider's letter

    id: button
    height: 148

    Touchable {
        id: touch
        objectName: "btnLogin"
        anchors.fill: parent

        Tile {
            id: tile
            objectName: "imgButtonBg"
            anchors.fill: parent
            face: Theme.blue
            rim: face === Theme.chalk ? Theme.paperRim : Theme.rim(face)
            lip: 12
            sunk: touch.dip

            Rectangle {
                id: disc
                objectName: "imgIcon"
                x: 24
                anchors.verticalCenter: parent.verticalCenter
                width: 88
                height: 88
                radius: 44

                PlainText {
                    id: sign
                    anchors.centerIn: parent
                    font.pixelSize: 60
                    color: disc.color === Theme.chalk ? Theme.blue : Theme.chalk
                }
            }
            Column {
                x: 132
                width: parent.width - x - 24
                anchors.verticalCenter: parent.verticalCenter

                PlainText { id: title; objectName: "txtTitle"; width: parent.width }
                PlainText {
                    objectName: "txtConnectionStatus"
                    width: parent.width
                    running: true
                    font.pixelSize: 34
                    color: Theme.textOn(tile.face)
                }
            }
        }
    }
}
