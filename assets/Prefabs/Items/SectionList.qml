import QtQuick
import Brainwisp

// A list that is as high as its rows, and doesn't scroll itself: the page around it does.
SectionList {
    id: list
    width: parent ? parent.width : 0
    height: content.height

    Column {
        id: content
        objectName: "rtContent"
        width: list.width
        spacing: 30

        Prototype { objectName: "sectionTitleReference"; PlainText { x: 8; width: content.width - 8; height: 64; font.pixelSize: 50 } }
        Prototype {
            objectName: "showMoreButtonReference"
            TileButton {
                anchors.horizontalCenter: parent ? parent.horizontalCenter : undefined
                face: Theme.blue
                icon: "down"
                LocalizedText { type: "SHOW_MORE" }
                Badge { objectName: "goCountContainer"; label.objectName: "txtCount"; color: Theme.night }
            }
        }
    }
}
