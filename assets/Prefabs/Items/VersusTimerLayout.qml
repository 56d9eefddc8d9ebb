import QtQuick
import Brainwisp

VersusTimerLayout {
    width: 1000
    height: 128

    Rectangle {
        anchors.fill: parent
        radius: 40
        color: Theme.night
    }
    Icon { x: 28; y: 42; width: 44; name: "clock"; tint: Theme.ice }
    PlainText {
        objectName: "txtRemainingTimeCount"
        x: 86
        width: 144
        height: parent.height
        font.pixelSize: 46
    }
    PlainText {
        objectName: "txtStageCount"
        x: bar.x
        y: 14
        width: bar.width
        height: 48
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.small
        color: Theme.ice
    }
    ProgressBar {
        id: bar
        objectName: "slTime"
        x: 244
        y: 68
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
        objectName: "txtPoint"
        x: parent.width - 28 - width
        width: 196
        height: parent.height
        horizontalAlignment: Text.AlignRight
        font.pixelSize: 40
        smallest: 32
    }
}
