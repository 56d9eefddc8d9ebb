import QtQuick
import Brainwisp
import "." as Items

AccountItemLayout {
    component Amount: Row {
        property alias icon: icon.name
        property alias label: label

        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 12

        Icon { id: icon; width: 52 }
        PlainText { id: label; height: 52; font.pixelSize: 38 }
    }
    property string caption
    property bool isNew: false

    id: card
    width: 386
    height: 700

    Tile {
        anchors.fill: parent
        radius: 48
        lip: 14
        inlay: Theme.seam

        PlainText {
            x: 24
            y: 32
            width: parent.width - 48
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.small
            smallest: 32
            color: Theme.ice
            LocalizedText { type: card.caption }
        }
        Items.AvatarView {
            objectName: "avatarView"
            x: (parent.width - width) / 2
            y: 96
            width: 176
            ring: card.isNew ? Theme.chalk : Theme.you
        }
        PlainText {
            objectName: "txtNickname"
            x: 32
            y: 300
            width: parent.width - 64
            height: 56
            horizontalAlignment: Text.AlignHCenter
            smallest: 34
        }
        Rectangle {
            x: 40
            y: 372
            width: parent.width - 80
            height: 136
            radius: 32
            color: Theme.night

            Column {
                anchors.centerIn: parent
                width: parent.width
                spacing: 8
                Amount { icon: "trophy"; label.objectName: "txtTrophyCount" }
                Amount { icon: "coin"; label.objectName: "txtCoinCount" }
            }
        }
        TileButton {
            objectName: "btnConnect"
            x: 36
            y: 528
            width: parent.width - 72
            face: card.isNew ? Theme.you : Theme.sky
            LocalizedText { type: "ACCOUNT_SELECTION_POPUP_CONNECT" }
        }
    }
}
