import QtQuick
import Brainwisp

// This item is a point without a size: the bubble stands on it, and grows from it.
InfoBubbleLayout {
    Bubble {
        objectName: "rtContent"
        x: -110
        y: -height - 20
        width: 220
        height: lines.height + 44

        Column {
            id: lines
            x: 20
            y: 18
            width: parent.width - 40
            spacing: 8

            PlainText {
                objectName: "txt"
                width: parent.width
                wrapMode: Text.WordWrap
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 34
                color: Theme.ink
            }
            Row {
                objectName: "goRewardContainer"
                anchors.horizontalCenter: parent.horizontalCenter
                visible: false
                spacing: 8

                Icon { objectName: "imgRewardIcon"; width: 48 }
                PlainText { objectName: "txtRewardAmount"; height: 48; font.pixelSize: Theme.small; color: Theme.ink }
            }
        }
    }
}
