import QtQuick
import Brainwisp

// The tile of a thing, such as a cover, of which the player owns several and uses one. Code shows the tile's button, with which the player
// chooses the thing, its mark once the thing is chosen, and its badge while the thing is new.
Item {
    default property alias content: tile.content
    property alias face: tile.face
    property real dip: 0                        // how far another button on the tile is pressed down, 0 to 1

    id: choice

    Tile {
        id: tile
        anchors.fill: parent
        radius: 48
        lip: 12
        sunk: Math.max(use.dip, choice.dip)
    }
    ChoiceButton { id: use; objectName: "btnUse"; LocalizedText { type: "PROFILE_POPUP_USE" } }
    ChoiceMark {
        id: mark
        objectName: "badgeActive"

        Chip {
            visible: !Qt.colorEqual(mark.color, Theme.right)
            x: (parent.width - width) / 2
            y: parent.height - height - 46
            color: Theme.you
            border { width: 5; color: Theme.night }
            LocalizedText { type: "PROFILE_POPUP_ACTIVE" }
        }
    }
    Badge { objectName: "imgDot"; text: "!"; opacity: mark.visible ? 0 : 1 }
}
