import QtQuick
import Brainwisp

// Confetti in the colours of the leagues, in a half circle above this item's position.
Item {
    property int count: 40
    property real near: 262                     // the distances of the nearest and of the farthest piece
    property real far: 500

    id: confetti

    Repeater {
        model: confetti.count

        Rectangle {
            readonly property real part: index * 0.618 % 1
            readonly property real angle: (-172 + 164 * (index + 0.5) / confetti.count) * Math.PI / 180
            readonly property real way: confetti.near + (confetti.far - confetti.near) * part
            readonly property bool isRound: index % 4 == 1

            x: way * Math.cos(angle) - width / 2
            y: way * Math.sin(angle) - height / 2
            width: isRound ? 28 : 24 + 16 * part
            height: isRound ? 28 : 22
            radius: isRound ? 14 : 6
            rotation: 360 * (index * 0.37 % 1)
            color: Theme.leagues[index * 5 % 6]
        }
    }
}
