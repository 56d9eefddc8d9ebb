import QtQuick
import Brainwisp

// The frame of all menus: a box, and a close button, which covers the button that opened the menu. Its children are the entries.
Item {
    default property alias entries: entries.data
    property alias closeButton: close
    property real menuWidth: 620
    readonly property int overhang: 20      // space for what sticks out of the menu: while the menu fades, it is drawn as one picture

    id: group
    objectName: "cgPopup"
    x: parent.width - width + overhang
    y: -overhang
    width: menuWidth + 2 * overhang
    height: menu.y + menu.height + overhang
    transformOrigin: Item.TopRight
    layer { enabled: group.opacity > 0 && group.opacity < 1; smooth: true }

    IconButton {
        id: close
        objectName: "btnClosePopup"
        x: group.width - group.overhang - width
        y: group.overhang
        width: 128
        height: 144
        icon: "close"
    }
    Tile {
        id: menu
        objectName: "imgMenu"
        x: group.overhang
        y: close.y + close.height + 16
        width: group.width - 2 * group.overhang
        height: entries.height + 72
        radius: 48
        lip: 14
        inlay: Theme.seam

        MultiPointTouchArea { anchors.fill: parent }
        Column {
            id: entries
            x: 30
            y: 30
            width: parent.width - 60
            spacing: 16
        }
    }
}
