import QtQuick
import Brainwisp

EmojiPanel {
    id: panel
    width: 1000
    implicitHeight: grid.height

    EvenGrid {
        id: grid
        objectName: "mGridLayout"
        anchors.centerIn: parent
        columnSpacing: Math.min(cell / 3, (room - columns * cell) / columns)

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
