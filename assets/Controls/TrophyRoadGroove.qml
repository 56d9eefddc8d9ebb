import QtQuick
import Brainwisp

// The middle of the trophy road: how far the player has ever come, and where he is now. Both grow upwards.
Rectangle {
    property alias best: best
    property alias now: now

    component Trophies: Rectangle {
        property real value: 0
        readonly property bool isTip: value > 0 && value < 0.99         // else it goes on in the next row

        y: parent.height * (1 - value)
        width: 34
        height: parent.height - y + (isTip ? radius : 0)                // its lower end lies under the row below
        radius: isTip ? width / 2 : 0
        visible: value > 0
    }

    id: groove
    x: 44
    width: 88
    height: parent.height
    color: Theme.night

    Trophies { id: best; x: 6; color: Theme.sky }
    Trophies { id: now; x: 48; color: Theme.you }
}
