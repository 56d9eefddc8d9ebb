import QtQuick

// Equal cells in rows of equal lengths, as many as have to be.
Grid {
    property real room: parent.width
    readonly property int count: visibleChildren.length
    readonly property real cell: count > 0 ? visibleChildren[0].width : 1
    readonly property int most: Math.max(1, Math.floor(room / cell))

    columns: Math.max(1, Math.ceil(count / Math.ceil(count / most)))
}
