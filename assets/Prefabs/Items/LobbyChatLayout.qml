import QtQuick
import Brainwisp
import "." as Items

LobbyChatLayout {
    readonly property real lane: 188                                    // of the seats, at the right
    readonly property real seatsShown: (width - area.width) / lane      // 0 while somebody types
    readonly property real floor: input.y

    id: chat

    ChatArea {
        id: area
        objectName: "rtChat"
        width: chat.width - chat.lane
        height: input.y - 20
        list.objectName: "rtScrollView"
    }
    Items.ChatInputLayout { id: input; objectName: "mChatInput" }
}
