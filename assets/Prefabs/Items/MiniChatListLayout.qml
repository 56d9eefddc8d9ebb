import QtQuick
import Brainwisp

// The messages of a duel's chat, drawn smaller than in the chat itself.
MiniChatListLayout {
    readonly property real size: 0.72

    id: chat

    Rectangle { anchors.fill: parent; radius: 48; color: Theme.night }
    Icon { objectName: "goEmpty"; anchors.centerIn: parent; width: 110; name: "chat"; tint: Theme.felt }
    ScrollArea {
        x: 24
        y: 8
        width: (chat.width - 48) / chat.size
        height: (chat.height - 16) / chat.size
        scale: chat.size
        transformOrigin: Item.TopLeft

        RecyclerView { objectName: "mChatList"; spacing: 20; marginTop: 20; marginBottom: 10 }
    }
}
