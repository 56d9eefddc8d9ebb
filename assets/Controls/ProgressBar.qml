import QtQuick
import Brainwisp

// A progress bar. Code sets the value and may set the colour.
Rectangle {
    property real value: 0
    property real from: 0
    property real to: 1
    property alias fill: fill               // the coloured part; its right end is the moving one
    readonly property real part: Math.max(0, Math.min(1, (value - from) / (to - from)))

    id: bar
    height: 44
    radius: Theme.corner(height / 2)
    color: Theme.night

    Rectangle {
        id: fill
        x: 4
        y: 4
        width: height + (bar.width - 8 - height) * bar.part
        height: bar.height - 8
        radius: Theme.corner(height / 2)
        color: Theme.you
        visible: bar.part > 0

        Rectangle {
            x: parent.radius / 2
            y: 4
            width: parent.width - parent.radius
            height: parent.height / 5
            radius: Theme.corner(height / 2)
            color: "#73FFFFFF"
        }
    }
}
