import QtQuick
import Brainwisp

// A word on a moving picture, in the middle of its place.
PlainText {
    property real fontSize: 44

    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: Math.max(1, fontSize)
    smallest: fontSize / 2
}
