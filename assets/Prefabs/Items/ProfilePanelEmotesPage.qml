import QtQuick
import Brainwisp
import "." as Items

ProfilePanelEmotesPage {
    id: page

    ScrollArea {
        anchors.fill: parent
        contentHeight: packs.y + packs.height + 60

        Column {
            id: packs
            x: (page.width - width) / 2
            y: 42
            width: Math.min(1000, page.width - 2 * Theme.margin)
            spacing: 60

            Prototype { objectName: "mPackRef"; Items.EmotePackLayout { width: packs.width } }
        }
    }
}
