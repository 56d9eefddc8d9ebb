import QtQuick
import Brainwisp

// A moving picture in the place of a still one.
MovingPicture {
    anchors.fill: parent
}
