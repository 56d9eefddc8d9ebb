import QtQuick
import Brainwisp

// The bar of a TabView, with a mark under the selected tab. Its children are the TabButtons.
Rectangle {
    default property alias tabs: row.data
    readonly property real markX: mark.x - row.x

    id: bar
    width: 1000
    height: 116
    radius: Theme.corner(36)
    color: Theme.night

    Rectangle {
        id: mark
        objectName: "imgSelectedTab"
        x: 8
        y: 8
        width: row.width / Math.max(1, row.children.length)
        height: row.height
        radius: Theme.corner(28)
        color: Theme.sky
    }
    Row {
        id: row
        objectName: "tabs"
        x: 8
        y: 8
        width: bar.width - 16
        height: bar.height - 16
    }
}
