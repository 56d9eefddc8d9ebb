import QtQuick
import Brainwisp

// The progress of the game's start: a title, and a bar with the percentage in it.
Item {
    id: loading
    width: Math.min(840, parent.width - 160)
    height: 150

    PlainText {
        objectName: "txtProgressTitle"
        width: parent.width
        height: 56
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.label
        smallest: 34
        color: Theme.ice
    }
    ProgressBar {
        id: bar
        objectName: "GameLoadProgress"
        y: parent.height - height
        width: parent.width
        height: 72
        to: 100

        PlainText {
            objectName: "txtProgressValue1"
            anchors.fill: parent
            horizontalAlignment: Text.AlignHCenter
        }
        // The percentage once more, in dark, over the filled part of the bar
        Item {
            width: bar.fill.visible ? bar.fill.x + bar.fill.width : 0
            height: parent.height
            clip: true

            PlainText {
                objectName: "txtProgressValue2"
                width: bar.width
                height: parent.height
                horizontalAlignment: Text.AlignHCenter
                color: Theme.ink
            }
        }
    }
}
