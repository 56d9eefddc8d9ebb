import QtQuick
import Brainwisp

EmotePackLayout {
    id: cell
    width: 1000
    height: emotes.height + (emotes.cell > 120 ? 250 : 210)

    ChoiceTile {
        anchors.fill: parent

        PlainText { objectName: "txtTitle"; x: 40; y: 14; width: parent.width - 80; height: 60; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.label }
        EvenGrid {
            id: emotes
            objectName: "container"
            x: (parent.width - width) / 2
            y: 75
            room: cell.width - 20
            rowSpacing: 10
            topPadding: 5
            bottomPadding: 5

            Prototype {
                objectName: "imgEmoteRef"
                Item { Icon { objectName: "imgEmote"; anchors.centerIn: parent; width: parent.width * 0.78 } }
            }
        }
    }
}
