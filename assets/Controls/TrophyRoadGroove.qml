import QtQuick
import Brainwisp

// The two bars in the middle of the trophy road: the player's best trophy count, and the present one. Both bars grow upwards.
Rectangle {
    property alias best: best
    property alias now: now

    component Trophies: Rectangle {
        property real value: 0
        readonly property bool isTip: value > 0 && value < 0.99         // the bar ends in this row, with a round tip

        y: parent.height * (1 - value)
        width: 34
        height: parent.height - y + (isTip ? radius : 0)                // the round lower end is hidden under the row below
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
