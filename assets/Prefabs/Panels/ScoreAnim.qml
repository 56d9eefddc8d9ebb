import QtQuick
import Brainwisp

ScoreAnim {
    fillsParent: true
    positiveColor: Theme.you
    negativeColor: Theme.red

    Item {
        objectName: "mCanvasGroup"
        anchors.fill: parent
        opacity: 0

        IgnoreSafeArea {
            width: parent.width
            height: parent.height
            Rectangle { objectName: "imgBG"; anchors.fill: parent; color: "black"; opacity: 0 }
        }
        Rectangle {
            objectName: "textContainer"
            width: 320
            height: 148
            radius: 74
            visible: false
            color: Theme.night
            border { width: 5; color: Theme.seam }

            PlainText {
                objectName: "txtAmount"
                anchors { fill: parent; leftMargin: 24; rightMargin: 24 }
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 92
                smallest: 60
            }
        }
    }
}
