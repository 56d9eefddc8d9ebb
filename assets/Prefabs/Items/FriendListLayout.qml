import QtQuick
import Brainwisp
import "." as Items

FriendListLayout {
    readonly property alias above: above            // what pages put in here lies above the list and scrolls with it
    property alias bottomRoom: area.bottomMargin

    ScrollArea {
        id: area
        anchors.fill: parent
        contentHeight: content.y + content.height

        Column {
            id: content
            x: (area.width - width) / 2
            y: 32
            width: Math.min(1000, area.width - 2 * Theme.margin)
            spacing: 32

            Column { id: above; width: parent.width }
            Items.SectionList { objectName: "mList" }
        }
    }
}
