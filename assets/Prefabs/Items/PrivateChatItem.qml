import QtQuick
import Brainwisp

PrivateChatItemLayout {
    property bool isMyMessage: false

    id: row
    width: 1000
    height: bubble.height

    Counter { visible: !row.isMyMessage; y: bubble.height - height; width: 104; figure.objectName: "imgProfile" }
    ChatBubble {
        id: bubble
        x: row.isMyMessage ? row.width - width : 124
        room: row.width - 124
        face: row.isMyMessage ? Theme.you : Theme.felt
        title.objectName: "txtMessageTime"
        words.objectName: "txtMessage"
    }
}
