import QtQuick
import Brainwisp
import "." as Items

ProfilePanelAvatarsPage {
    id: page

    ScrollArea {
        anchors.fill: parent
        contentHeight: grid.y + grid.height + 60

        Grid {
            readonly property real cell: Math.min(226, (page.width - 2 * Theme.margin + columnSpacing) / columns - columnSpacing)

            id: grid
            objectName: "mGridLayout"
            x: (page.width - width) / 2
            y: 42
            columns: 4
            columnSpacing: 32
            rowSpacing: 32

            Items.ProfilePictureUploadButtonLayout { objectName: "mPpUploadButtonLayout"; width: grid.cell }
            Prototype { objectName: "mProfilePicSelectionRef"; Items.AvatarSelectionLayout { width: grid.cell; isPhoto: true } }
            Prototype { objectName: "mAvatarRef"; Items.AvatarSelectionLayout { width: grid.cell } }
        }
    }
}
