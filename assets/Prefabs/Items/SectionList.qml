import QtQuick
import Brainwisp

SectionList {
    readonly property alias above: above            // what moves in here lies above the first section and scrolls with it
    property alias bottomRoom: area.bottomMargin

    id: list

    ScrollArea {
        id: area
        anchors.fill: parent
        contentHeight: content.y + content.height

        Column {
            id: above
            x: content.x
            y: 32
            width: content.width
        }
        Column {
            id: content
            objectName: "rtContent"
            x: (area.width - width) / 2
            y: above.y + above.height + 32
            width: Math.min(1000, area.width - 2 * Theme.margin)
            spacing: 30

            Prototype { objectName: "sectionTitleReference"; PlainText { x: 8; width: content.width - 8; height: 64; font.pixelSize: 50 } }
            Prototype {
                objectName: "showMoreButtonReference"
                TileButton {
                    anchors.horizontalCenter: parent ? parent.horizontalCenter : undefined
                    face: Theme.blue
                    icon: "down"
                    LocalizedText { type: "SHOW_MORE" }
                }
            }
        }
    }
}
