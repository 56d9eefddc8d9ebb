import QtQuick
import Brainwisp

// A MovingPicture that fills its parent.
MovingPicture {
    anchors.fill: parent
}
