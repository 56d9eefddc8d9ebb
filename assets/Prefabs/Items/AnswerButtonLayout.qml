import QtQuick
import Brainwisp
import "." as Items

AnswerButtonLayout {
    readonly property color ink: [Theme.ice, Theme.ink, Theme.chalk, Theme.ink][look]

    id: answer
    width: 1000
    height: 176
    layer.enabled: opacity > 0 && opacity < 1

    Item {
        objectName: "mShaken"
        width: answer.width
        height: answer.height
        // While the answer shakes, it is drawn as one picture, together with the avatars on its upper edge.
        layer { enabled: rotation !== 0; sourceRect: Qt.rect(0, -40, width, height + 40) }

        Touchable {
            id: button
            objectName: "btnAnswer"
            anchors.fill: parent

            Tile {
                anchors.fill: parent
                radius: 44
                lip: 14
                face: [Theme.blue, Theme.you, Theme.wrong, Theme.right][answer.look]
                inlay: answer.look === AnswerButtonLayout.DEFAULT ? "#4DFFFFFF" : "#99FFFFFF"
                sunk: answer.look === AnswerButtonLayout.MARKED ? 1 : answer.yields ? button.dip : 0

                Rectangle {
                    visible: answer.look !== AnswerButtonLayout.DEFAULT
                    x: 34
                    anchors.verticalCenter: parent.verticalCenter
                    width: 84
                    height: 84
                    radius: 42
                    color: Theme.night

                    Icon {
                        anchors.centerIn: parent
                        name: ["", "dot", "close", "check"][answer.look]
                        tint: [Theme.ice, Theme.you, Theme.chalk, Theme.right][answer.look]
                    }
                }
                PlainText {
                    objectName: "txtAnswer"
                    anchors.centerIn: parent
                    width: parent.width - 260
                    height: 132                     // two lines
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                    lineHeight: 0.95
                    font.pixelSize: 52
                    smallest: 32
                    color: answer.ink
                }
            }
        }
        Rectangle {
            objectName: "mOverlay"
            visible: false
            anchors.fill: parent
            radius: 44
            color: "#99000F35"
        }
        // The avatars of up to nine other players who chose this answer, the first one at the right
        Repeater {
            model: 9
            Items.PictureContainerLayout {
                objectName: "mPictureContainerLayout"
                x: answer.width - 102 - 62 * index
                y: -32
                z: 9 - index
            }
        }
    }
}
