import QtQuick
import Brainwisp

VersusAnswerReveal {
    property real duskY: 0          // the screen is dimmed from here down

    id: reveal
    fillsParent: true

    IgnoreSafeArea {
        y: reveal.duskY
        width: parent.width
        height: parent.height - y
        changeTop: false

        Rectangle { objectName: "mAfterQuestionOverlay"; anchors.fill: parent; opacity: 0; color: "#80000000" }
    }
    PlainText {
        objectName: "txtScoreAnimation"
        width: 200
        height: 84
        scale: 0
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 60
        color: Theme.right
        Rectangle { z: -1; anchors.fill: parent; radius: 42; color: Theme.night }
    }
}
