import QtQuick
import Brainwisp

EmojiPanel {
    id: panel
    width: 1000
    implicitHeight: grid.height

    Grid {
        readonly property int count: visibleChildren.length
        readonly property real cell: count > 0 ? visibleChildren[0].width : 1
        readonly property int most: Math.max(1, Math.floor(panel.width / cell))

        id: grid
        objectName: "mGridLayout"
        anchors.centerIn: parent
        columns: Math.max(1, Math.ceil(count / Math.ceil(count / most)))       // rows of equal lengths
        columnSpacing: Math.min(cell / 3, (panel.width - columns * cell) / columns)

        Prototype {
            objectName: "mEmojiButtonRef"

            Touchable {
                id: button
                Icon {
                    objectName: "imgEmoji"
                    anchors.centerIn: parent
                    width: parent.width * 0.78
                    scale: 1 - 0.12 * button.dip
                }
            }
        }
    }
}
