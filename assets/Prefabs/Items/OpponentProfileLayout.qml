import QtQuick
import Brainwisp
import "." as Items

OpponentProfileLayout {
    component Reel: Item { clip: true }
    property bool isMine: false
    property bool isSmall: false                // for a match with many rivals
    readonly property int figure: isSmall ? 112 : 152

    id: card
    height: isSmall ? 170 : 212

    Tile {
        id: tile
        anchors.fill: parent
        face: "#0836E0"
        rim: card.isMine ? "#C0971C" : "#0296EC"
        radius: 48
        lip: 14

        // Code moves coverHolder in from the left, and the cover is shown up to the holder's right edge. The cover itself doesn't move, so that
        // its round corners always match the card's.
        Item {
            id: face
            anchors.fill: parent
            Item { id: holder; objectName: "coverHolder"; width: face.width; height: face.height }
            Item {
                width: Math.min(face.width, holder.x + holder.width)
                height: face.height
                clip: true
                Picture { objectName: "imgCover"; width: face.width; height: face.height; cutRadius: 48 }
            }
        }
        Item {
            objectName: "mSearchIcon"
            anchors.fill: parent

            Reel {
                id: avatars
                x: card.isSmall ? 20 : 48
                width: card.figure + 12
                height: parent.height
                Rectangle { anchors.fill: parent; color: Theme.night }
                Repeater {
                    model: 2
                    Items.AvatarView { objectName: "imgAvatars"; x: 10; y: (avatars.height - height) / 2; width: card.figure - 8 }
                }
            }
            Reel {
                x: name.x + 26
                y: name.y
                width: name.width - 26
                height: name.height
                Repeater {
                    model: 2
                    PlainText { objectName: "txtOpponentNames"; width: name.width - 26; height: name.height; font.pixelSize: card.isSmall ? 36 : 42 }
                }
            }
            Item {
                visible: !card.isSmall
                x: parent.width - 122
                y: 106
                width: 72
                height: 72
                Icon { objectName: "imgSearch"; width: 72; name: "search"; tint: Theme.ice }
            }
        }
        Item {
            objectName: "mFound"
            anchors.fill: parent

            Rectangle {
                anchors.fill: parent
                visible: card.isMine
                radius: 48
                color: "transparent"
                border { width: 10; color: Theme.you }
            }
            Items.AvatarView { objectName: "avtProfile"; x: card.isSmall ? 22 : 42; y: 20; width: card.figure; ring: card.isMine ? Theme.you : Theme.chalk }
            Rectangle {
                id: plate
                objectName: "imgNicknameBg"
                x: name.x
                y: name.y
                width: name.width
                height: name.height
                radius: 26
                color: "#0296EC"
                PlainText { objectName: "txtNickname"; x: 26; width: parent.width - 40; height: parent.height; font.pixelSize: card.isSmall ? 36 : 42; smallest: 30; color: Theme.on(plate.color) }
            }
            Rectangle {
                objectName: "imgCheck"
                x: parent.width - (card.isSmall ? 76 : 116)
                y: parent.height - (card.isSmall ? 70 : 88)
                width: card.isSmall ? 56 : 68
                height: width
                radius: width / 2
                color: Theme.right
                Icon { anchors.centerIn: parent; width: parent.width * 0.68; name: "check"; tint: Theme.ink }
            }
        }
        Item { id: name; x: card.isSmall ? 152 : 236; y: card.isSmall ? 18 : 30; width: parent.width - x - (card.isSmall ? 20 : 48); height: card.isSmall ? 58 : 66 }
        Rectangle {
            x: name.x
            y: name.y + name.height + (card.isSmall ? 10 : 16)
            width: 214
            height: name.height
            radius: 26
            color: "#0836E0"
            Icon { x: 18; anchors.verticalCenter: parent.verticalCenter; width: 48; name: "trophy" }
            PlainText { objectName: "txtTrophy"; x: 76; width: 120; height: parent.height; font.pixelSize: 40 }
        }
    }
}
