import QtQuick
import Brainwisp

ChatItemLayout {
    id: row
    width: 1000
    height: bubble.height

    ChatBubble {
        id: bubble
        x: row.width - width
        room: row.width - 124
        face: Theme.you
        title.objectName: "txtSender"
        words.objectName: "txtMessage"
        picture.objectName: "imgMessage"
    }
}
