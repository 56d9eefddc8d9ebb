import QtQuick
import Brainwisp
import "." as Items

QuestionPanelPlayerLayout {
    component Mark: Rectangle {
        property alias icon: icon

        x: 116
        y: 84
        width: 54
        height: 54
        radius: 27
        border { width: 4; color: Theme.night }

        Icon { id: icon; anchors.centerIn: parent; width: 36 }
    }
    component Boosters: Item {
        property string kind

        x: 30
        Repeater {
            model: 2
            Icon { objectName: kind; x: 22 * index - width / 2; y: -width / 2; width: 46 }
        }
    }

    id: card
    width: 170
    height: 290

    Tile {
        id: tile
        y: 70
        width: 170
        height: 174
        radius: 28
        lip: 8
        face: card.isMine ? Theme.you : Theme.felt

        PlainText {
            objectName: "txtNickname"
            x: 6
            y: 64
            width: 158
            height: 44
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 34
            smallest: 32
        }
        PlainText {
            objectName: "txtYou"
            y: 64
            width: 170
            height: 44
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 34
            color: Theme.ink
            LocalizedText { type: "MULTIPLE_USE_YOU"; textCase: LocalizedText.TO_UPPER }
        }
        PlainText {
            objectName: "txtScore"
            y: 106
            width: 170
            height: 46
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 40
            color: card.isMine ? Theme.ink : Theme.you
        }
    }
    Items.AvatarView { objectName: "avatar"; x: 27; y: 16; width: 116 }

    Icon { objectName: "mDevilSkinContainer"; x: 112; y: 2; width: 58; name: "😈" }
    Boosters { kind: "imgPositiveBooster"; y: 34 }
    Boosters { kind: "imgNegativeBooster"; y: 102 }
    Mark { objectName: "mCorrectAnswerBadge"; color: Theme.right; icon { name: "check"; tint: Theme.ink } }
    Mark { objectName: "mWrongAnswerBadge"; color: Theme.wrong; icon.name: "close" }

    Item {
        objectName: "mJokerBoosterAnimationContainer"
        x: 15
        y: 16
        width: 140
        height: 196
        scale: 0

        Rectangle {
            anchors.fill: parent
            radius: 24
            color: Theme.paper
            border { width: 6; color: Theme.violet }
            Icon { anchors.centerIn: parent; width: 104; name: "🃏" }
        }
        AvatarView {
            objectName: "imgJokerBoosterProfile"
            anchors { fill: parent; margins: 6 }
            visible: false

            Rectangle { objectName: "imgBack"; anchors.fill: parent; radius: 18; color: Theme.sky }
            Icon { objectName: "imgProfile"; anchors.centerIn: parent; width: 112 }
        }
    }

    // ---- What the player says
    Rectangle {
        objectName: "mInstantBoosterBubble"
        x: -8
        y: 88
        width: 100
        height: 100
        radius: 50
        scale: 0
        color: Theme.night
        border { width: 5; color: Theme.sky }
        Icon { objectName: "imgInstantBubble"; anchors.centerIn: parent; width: 66 }
    }
    SpeechBubbles { textY: 140 }

    PlainText {
        objectName: "txtPlusScoreAnimation"
        x: 25
        y: 112                                  // covers the name, so that the score below can still be read
        width: 120
        height: 60
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 46
        color: Theme.right
        Rectangle { z: -1; anchors.fill: parent; radius: 30; color: Theme.night }
    }
}
