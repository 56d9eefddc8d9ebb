import QtQuick
import Brainwisp
import "." as Items

ProfilePanelCoversPage {
    id: page

    ScrollArea {
        anchors.fill: parent
        contentHeight: grid.y + grid.height + 60

        Grid {
            readonly property real cell: Math.min(484, (page.width - 2 * Theme.margin - columnSpacing) / columns)

            id: grid
            x: (page.width - width) / 2
            y: 42
            columns: 2
            columnSpacing: 32
            rowSpacing: 32

            Prototype { objectName: "mCoverRef"; Items.CoverSelectionLayout { width: grid.cell } }
        }
    }
}
