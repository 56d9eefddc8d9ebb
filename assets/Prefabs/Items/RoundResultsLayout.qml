import QtQuick
import Brainwisp

RoundResultsLayout {
    id: rounds
    width: 1000
    height: 104

    Rectangle {
        x: (parent.width - width) / 2
        width: markers.width + 4
        height: parent.height
        radius: 40
        color: Theme.night
    }
    Row {
        id: markers
        x: (parent.width - width) / 2

        Repeater {
            model: 7
            RoundResultItemLayout {
                objectName: "resultItemLayout"
                width: 132
                height: rounds.height

                Touchable {
                    objectName: "btnThis"
                    anchors.fill: parent

                    PlainText {
                        objectName: "txtRound"
                        anchors.fill: parent
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: Theme.head
                    }
                }
            }
        }
    }
    // The places of the square and the markers are relative to the middle, so that the square fits them at any width
    Item {
        x: parent.width / 2

        Rectangle {
            objectName: "rtSquare"
            y: 8
            width: 108
            height: 88
            radius: 32
            color: "transparent"
            border { width: 6; color: Theme.you }
        }
    }
}
