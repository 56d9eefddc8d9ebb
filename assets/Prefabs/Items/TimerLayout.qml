import QtQuick
import Brainwisp

TimerLayout {
    id: timer
    width: 1000
    height: 108

    Rectangle {
        anchors.fill: parent
        radius: 36
        color: Theme.night
    }
    Icon { x: 28; y: 32; width: 44; name: "clock"; tint: Theme.ice }
    PlainText {
        objectName: "txtRemainingTimeCount"
        x: 86
        width: 144
        height: parent.height
        font.pixelSize: 46
    }
    ProgressBar {
        id: bar
        objectName: "slTime"
        x: 244
        y: 37
        width: parent.width - x - 236
        height: 34
        value: 1
        color: Theme.felt
        fill.objectName: "mFillImage"

        Item {
            objectName: "mFillHandleTransform"
            x: bar.fill.x + bar.fill.width - bar.fill.height / 2
            y: parent.height / 2
        }
    }
    PlainText {
        id: points
        objectName: "txtPoint"
        x: parent.width - 28 - width
        width: 196
        height: parent.height
        horizontalAlignment: Text.AlignRight
        font.pixelSize: 40
        smallest: 32
    }
    PlainText {
        objectName: "txtStageCount"
        x: points.x + 16
        width: points.width - 16
        height: parent.height
        horizontalAlignment: Text.AlignRight
        font.pixelSize: 40
        smallest: 32
    }
}
