import QtQuick
import Brainwisp

// Laid out for 1000 × 1516, and scaled to fit into any other size.
QodEventItem {
    property alias ground: ground

    id: item
    width: 1000
    height: 1516

    Tile { id: ground; anchors.fill: parent; radius: 56; lip: 16; inlay: Theme.seam }
    Item {
        anchors.centerIn: parent
        width: 1000
        height: 1516
        scale: Math.min(item.width / width, item.height / height)

        Icon { x: 20; y: 20; width: 960; name: "Rays"; rotation: 7.5 }
        Repeater {
            model: [["coin", "100"], ["energy", "3"], ["gem", "15"], ["coin", "250"], ["coin", "500"]]

            Tile {
                readonly property real turn: (index - 2) * 20.5
                readonly property bool isGem: modelData[0] === "gem"

                x: 500 + 530 * Math.sin(turn * Math.PI / 180) - width / 2
                y: 812 - 530 * Math.cos(turn * Math.PI / 180) - height / 2
                width: 188
                height: 268
                rotation: turn
                radius: 36
                lip: 12
                face: isGem ? Theme.violet : Theme.blue
                inlay: "#8CFFFFFF"

                Rectangle {
                    x: 28
                    y: 30
                    width: 132
                    height: width
                    radius: width / 2
                    color: Qt.darker(parent.color, 1.35)

                    Icon { anchors.centerIn: parent; width: 92; name: modelData[0] }
                }
                Rectangle {
                    x: 22
                    y: 180
                    width: 144
                    height: 52
                    radius: 26
                    color: Theme.night

                    PlainText { anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 38; text: modelData[1] }
                }
            }
        }
        Tile {
            x: 320
            y: 456
            width: 360
            height: 396
            rotation: -8
            radius: 96
            lip: 26
            face: Theme.you
            inlay: "#99FFFFFF"

            PlainText { width: 360; height: 366; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 270; color: Theme.ink; text: "?" }
        }
        PlainText {
            objectName: "txtHeader"
            x: 200
            y: 896
            width: 600
            height: 220
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            maximumLineCount: 2
            lineHeight: 0.9
            font.pixelSize: 96
            smallest: 60
        }
        Rectangle {
            readonly property bool alone: !play.visible

            id: time
            objectName: "lblTimer"
            x: 500 - width / 2
            y: alone ? 1286 : 1136
            width: timer.implicitWidth + (alone ? 240 : 140)
            height: alone ? 140 : 76
            radius: height / 2
            color: Theme.night

            Rectangle { objectName: "purpleTimerBG"; anchors.fill: parent; radius: parent.radius; color: Theme.violet }
            Row {
                anchors.centerIn: parent
                spacing: time.alone ? 28 : 16

                Icon { anchors.verticalCenter: parent.verticalCenter; width: time.alone ? 88 : 48; name: "clock"; tint: timer.color }
                PlainText { id: timer; objectName: "txtTimer"; font.pixelSize: time.alone ? 88 : 42; color: Theme.ice }
            }
        }
        TileButton {
            id: play
            objectName: "btnPlay"
            x: 140
            y: 1248
            width: 720
            size: TileButton.Play
            icon: "play"
            LocalizedText { type: "PLAY"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
