import QtQuick
import Brainwisp

TooltipPopup {
    Item {
        objectName: "rtToolTip"
        width: content.width
        height: content.height

        Item { id: arrow; objectName: "rtArrow"; width: 36; height: 36 }
        Bubble {
            id: content
            objectName: "rtContent"
            width: label.width + 72
            height: label.height + 60
            pointerX: arrow.x + arrow.width / 2
            pointsUp: arrow.rotation === 0

            PlainText {
                id: label
                objectName: "txtTooltip"
                x: 36
                y: 26
                width: Math.min(implicitWidth, 560)
                wrapMode: Text.WordWrap
                horizontalAlignment: Text.AlignHCenter
                running: true
                font.pixelSize: Theme.small
                color: Theme.ink
            }
        }
    }
}
