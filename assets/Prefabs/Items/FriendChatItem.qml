import QtQuick
import Brainwisp
import "." as Items

ChatItemLayout {
    id: row
    width: 1000
    height: bubble.height

    Touchable {
        objectName: "btnProfile"
        y: bubble.height - height
        width: avatar.width
        height: avatar.height

        Items.AvatarView { id: avatar; objectName: "avatarView"; width: 104 }
    }
    ChatBubble {
        id: bubble
        x: 124
        room: row.width - x
        title.objectName: "txtSender"
        words.objectName: "txtMessage"
        picture.objectName: "imgMessage"
    }
}
