import QtQuick
import Brainwisp

// One of several things of which the player uses one. Code shows which of its parts: the button to use it, the mark while it is
// in use or asked for, and the badge while it is new.
Item {
    default property alias content: tile.content
    property alias face: tile.face
    property real dip: 0                        // of another button on it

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
