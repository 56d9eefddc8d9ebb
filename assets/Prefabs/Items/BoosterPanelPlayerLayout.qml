import QtQuick
import Brainwisp
import "." as Items

BoosterPanelPlayerLayout {
    component Received: Rectangle {
        property string kind
        property string sign
        property string point
        property bool isEmpty: icons.count > 0 && icons.itemAt(0).source === ""

        id: plate
        x: 10
        width: card.width - 20
        height: 74
        radius: 24
        color: Theme.night

        Icon { visible: plate.isEmpty; anchors.centerIn: parent; width: 36; name: plate.sign; tint: Theme.seam }
        Item {
            objectName: plate.point
            anchors.centerIn: parent

            Repeater {
                id: icons
                model: 2
                Icon { objectName: plate.kind; x: 36 * index - width / 2; y: -width / 2; width: 54 }
            }
        }
    }

    id: card
    width: 192
    height: 430

    Touchable {
        id: button
        objectName: "btnPlayer"
        anchors.fill: parent

        Tile {
            y: 64
            width: card.width
            height: card.height - 64
            radius: 40
            lip: 10
            face: card.isMine ? Theme.you : Theme.felt
            sunk: button.dip

            PlainText {
                objectName: "txtNickname"
                x: 8
                y: 82
                width: parent.width - 16
                height: 46
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 36
                smallest: 30
            }
            PlainText {
                objectName: "txtYou"
                y: 82
                width: parent.width
                height: 46
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 36
                color: Theme.ink
                LocalizedText { type: "MULTIPLE_USE_YOU"; textCase: LocalizedText.TO_UPPER }
            }
            PlainText {
                objectName: "txtScore"
                y: 128
                width: parent.width
                height: 50
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 44
                color: card.isMine ? Theme.ink : Theme.you
            }
            Received { y: 188; kind: "imgPositiveBooster"; sign: "up"; point: "positiveBoosterPointMiddleTransform" }
            Received { y: 268; kind: "imgNegativeBooster"; sign: "down"; point: "boosterPointMiddleTransform" }
        }
    }
    Items.AvatarView { objectName: "avatar"; x: (card.width - width) / 2; width: 140 }
    Rectangle {
        visible: used.text !== ""
        x: card.width - 62
        y: 92
        width: 54
        height: 54
        radius: 27
        color: Theme.violet
        border { width: 4; color: Theme.night }
        PlainText { id: used; objectName: "txtSelectedBoostersLength"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.count }
    }
    Icon { objectName: "mDevilSkinContainer"; x: 4; y: -4; width: 64; name: "😈" }
    SpeechBubbles { textY: 140 }
}
