import QtQuick
import Brainwisp
import "." as Items

VersusChatItemLayout {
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
        aside: time.implicitWidth + 24
        title.objectName: "txtSender"
        words.objectName: "txtMessage"
        picture.objectName: "imgMessage"

        PlainText { id: time; objectName: "txtTime"; x: parent.width - width - 40; y: 30; height: 38; running: true; font.pixelSize: Theme.count; color: Theme.ice }
    }
    Icon { objectName: "goDevil"; x: bubble.x + bubble.width - 46; y: -20; width: 76; name: "😈" }
    Icon { objectName: "goAngel"; x: bubble.x + bubble.width - 46; y: -20; width: 76; name: "😇" }
}
