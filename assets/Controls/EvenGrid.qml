import QtQuick

// A grid of equal cells that needs as few rows as possible, and spreads the cells evenly over them.
Grid {
    property real room: parent.width
    readonly property int count: visibleChildren.length
    readonly property real cell: count > 0 ? visibleChildren[0].width : 1
    readonly property int most: Math.max(1, Math.floor(room / cell))

    columns: Math.max(1, Math.ceil(count / Math.ceil(count / most)))
}
