import QtQuick
import Brainwisp

VersusChatItemLayout {
    id: row
    width: 1000
    height: bubble.height

    ChatBubble {
        id: bubble
        x: row.width - width
        room: row.width - 124
        aside: time.implicitWidth + 24
        face: Theme.you
        title.objectName: "txtSender"
        words.objectName: "txtMessage"
        picture.objectName: "imgMessage"

        PlainText { id: time; objectName: "txtTime"; x: parent.width - width - 40; y: 30; height: 38; running: true; font.pixelSize: Theme.count; color: Theme.inkSoft }
    }
    Icon { objectName: "goDevil"; x: bubble.x - 30; y: -20; width: 76; name: "😈" }
    Icon { objectName: "goAngel"; x: bubble.x - 30; y: -20; width: 76; name: "😇" }
}
