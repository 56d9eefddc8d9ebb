import QtQuick
import Brainwisp

// A centred word on a MovingPicture.
PlainText {
    property real fontSize: 44

    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: Math.max(1, fontSize)
    smallest: fontSize / 2
}
