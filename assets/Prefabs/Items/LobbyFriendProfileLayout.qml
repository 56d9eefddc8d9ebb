import QtQuick
import Brainwisp
import "." as Items

LobbyFriendProfileLayout {
    property bool isMine: false
    property int number: 0

    id: seat
    width: 180
    height: 212

    Rectangle {
        visible: !player.visible
        x: 32
        width: 116
        height: 116
        radius: 58
        color: "transparent"
        border { width: 6; color: Theme.felt }
        PlainText { anchors.centerIn: parent; font.pixelSize: Theme.head; color: Theme.felt; text: seat.number }
    }
    Touchable {
        id: player
        objectName: "btnProfile"
        anchors.fill: parent

        Items.AvatarView { objectName: "imgProfile"; x: 32; width: 116; ring: seat.isMine ? Theme.you : Theme.chalk }
        PlainText {
            objectName: "txtNickname"
            x: 6
            y: 124
            width: parent.width - 12
            height: 76
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignTop
            wrapMode: Text.Wrap
            maximumLineCount: 2
            lineHeight: 0.85
            font.pixelSize: Theme.count
            color: seat.isMine ? Theme.you : Theme.chalk
        }
    }
}
