import QtQuick
import Brainwisp
import "." as Items

LobbyChatLayout {
    readonly property real lane: 188                                    // the width of the column with the seats, at the right
    readonly property real seatsShown: (width - area.width) / lane      // 1: the seats are shown; 0: they are hidden, while the keyboard is open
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
