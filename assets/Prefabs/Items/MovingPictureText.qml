import QtQuick
import Brainwisp

// A word on a MovingPicture, centred in its width.
PlainText {
    property real fontSize: 44

    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: Math.max(1, fontSize)
    smallest: fontSize / 2
}
