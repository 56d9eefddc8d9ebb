import QtQuick
import Brainwisp

// The patterned background of a panel, over the whole screen.
IgnoreSafeArea {
    width: parent.width
    height: parent.height

    TablePattern { anchors.fill: parent }
}
