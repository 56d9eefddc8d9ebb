import QtQuick
import Brainwisp

ShopSectionsLayout {
    readonly property real contentHeight: content.height

    id: sections

    ScrollArea {
        objectName: "srContent"
        anchors.fill: parent
        contentHeight: content.height

        Column {
            id: content
            objectName: "rtContent"
            width: sections.width
            topPadding: 42
            bottomPadding: 64
            spacing: 50

            Prototype {
                objectName: "mSectionReference"

                Column {
                    width: content.width

                    PlainText { objectName: "txtTitle"; width: parent.width; height: 130; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.head }
                    EvenGrid { objectName: "grid"; x: (parent.width - width) / 2; room: 1014; columnSpacing: 33; rowSpacing: 50 }
                }
            }
        }
    }
}
