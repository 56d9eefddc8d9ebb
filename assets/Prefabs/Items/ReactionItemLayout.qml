import QtQuick
import Brainwisp

ReactionItemLayout {
    id: cell
    width: 313
    height: 360

    ChoiceTile {
        anchors.fill: parent
        face: Theme.blue
        dip: change.dip

        Rectangle { objectName: "imgPassiveBG"; anchors.fill: parent; radius: 48; color: Theme.felt }
        Icon { objectName: "imgReaction"; x: (parent.width - width) / 2; y: 20; width: 220 }
    }
    ChoiceButton { id: change; objectName: "btnChange"; LocalizedText { type: "PROFILE_POPUP_CHANGE" } }
}
