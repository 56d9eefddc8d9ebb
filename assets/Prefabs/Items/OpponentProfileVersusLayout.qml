import QtQuick
import Brainwisp
import "." as Items

OpponentProfileVersusLayout {
    component Plate: Rectangle {
        default property alias texts: texts.data
        property real textWidth

        x: card.isMyPlayer ? 90 : room.width - 60 - width
        width: Math.min(640, textWidth + 88)
        height: 104
        radius: 40
        color: Theme.night

        Item { id: texts; x: 44; width: parent.width - 88; height: parent.height }
    }
    property bool isMyPlayer: false

    id: card
    height: 594

    // The player's cover: a band that slides in behind the avatar, as slanted as the line between the two halves of the screen.
    Item {
        x: (card.width - width) / 2
        y: 66
        width: card.width + 600
        height: 300
        rotation: -7

        Item {
            objectName: "coverHolder"
            width: parent.width
            height: parent.height

            Picture { objectName: "imgCover"; y: 12; width: parent.width; height: 276; cutRadius: 0 }
            Rectangle { width: parent.width; height: 14; color: Theme.night; antialiasing: true }
            Rectangle { y: 286; width: parent.width; height: 14; color: Theme.night; antialiasing: true }
        }
    }
    Item {
        id: room
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(1080, card.width)
        height: parent.height

        Item {
            objectName: "mFound"
            anchors.fill: parent

            Items.AvatarView { objectName: "avtProfile"; x: card.isMyPlayer ? 90 : room.width - 490; width: 400; ring: card.isMyPlayer ? Theme.you : Theme.chalk }
            Plate {
                y: 456
                textWidth: nickname.implicitWidth
                PlainText { id: nickname; objectName: "txtNickname"; width: parent.width; height: parent.height; font.pixelSize: 56; smallest: 42; color: card.isMyPlayer ? Theme.you : Theme.chalk }
            }
        }
        Item {
            objectName: "emptyCG"
            anchors.fill: parent

            Rectangle {
                objectName: "emptyBG"
                x: room.width - 520
                y: 4
                width: 440
                height: 440
                radius: 220
                color: "#5D31C8"
                Rectangle { x: 30; y: 30; width: 380; height: 380; radius: 190; color: "#441B95" }
                Icon { anchors.centerIn: parent; width: 190; name: "search"; tint: Theme.ticket }
            }
            Plate {
                y: 490
                textWidth: title.implicitWidth
                PlainText { id: title; width: parent.width; height: parent.height; font.pixelSize: 56; smallest: 42; LocalizedText { type: "VERSUS_OPPONENT_SEARCH_TITLE" } }
            }
        }
    }
}
