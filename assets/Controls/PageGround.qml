import QtQuick
import Brainwisp

// The table on which an inner page lies, over the whole screen.
IgnoreSafeArea {
    width: parent.width
    height: parent.height

    TablePattern { anchors.fill: parent }
}
