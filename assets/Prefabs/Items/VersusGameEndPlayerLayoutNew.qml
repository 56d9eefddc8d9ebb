import QtQuick
import Brainwisp
import "." as Items

VersusGameEndPlayerLayoutNew {
    component Banner: Tile {
        property string icon
        property alias type: words.type
        property color ink: Theme.ice

        anchors.horizontalCenter: parent.horizontalCenter
        y: card.rise
        width: Math.min(340, card.width - 60)
        height: 92
        radius: 30

        Row {
            anchors.centerIn: parent
            spacing: 14
            Icon { visible: name !== ""; anchors.verticalCenter: parent.verticalCenter; width: 50; name: icon; tint: ink }
            PlainText { id: label; anchors.verticalCenter: parent.verticalCenter; width: Math.min(implicitWidth, 300); font.pixelSize: 46; smallest: 34; color: ink; LocalizedText { id: words } }
        }
    }
    property bool isMine: false
    readonly property int rise: winner.visible ? 0 : 40      // a player who hasn't won stands lower

    id: card
    height: 756

    Tile {
        y: card.rise + 44
        width: parent.width
        height: 672
        radius: 56
        lip: 16
        face: card.isMine ? Theme.blue : Theme.violet
        rim: Theme.rim(card.isMine ? Theme.you : Theme.violet)

        Picture { objectName: "imgCover"; anchors.fill: parent; cutRadius: 56 }
        Rectangle {
            anchors.fill: parent
            visible: card.isMine
            radius: 56
            color: "transparent"
            border { width: 10; color: Theme.you }
        }
        Touchable {
            objectName: "btnOppAvatar"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 86
            width: 280
            height: 297

            Items.AvatarView { objectName: "avUser"; width: 280; ring: card.isMine ? Theme.you : Theme.chalk }
        }
        Rectangle {
            x: 32
            y: 408
            width: parent.width - 64
            height: 80
            radius: 30
            color: Theme.night
            PlainText { objectName: "txtNickname"; x: 24; width: parent.width - 48; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 46; smallest: 36; color: card.isMine ? Theme.you : Theme.chalk }
        }
        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 504
            width: 220
            height: 124
            radius: 40
            color: Theme.night
            PlainText { objectName: "txtScore"; x: 12; width: parent.width - 24; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 96; smallest: 48 }
        }
        IconButton { objectName: "btnAddFriend"; x: parent.width - 120; y: 58; width: 100; height: 108; face: Theme.sky; icon: "plus" }
    }
    Banner { id: winner; objectName: "goWinnerBanner"; face: card.isMine ? Theme.you : Theme.violet; ink: Theme.textOn(face); icon: "crown"; type: "WINNER" }
    Banner { objectName: "goResignedBanner"; type: "RESIGNED" }
    Banner { objectName: "goExpiredBanner"; type: "EXPIRED" }
}
