import QtQuick
import Brainwisp
import "." as Items

// The button that opens a match's quick chat: place and size are the button's. The page places `drawer`, which then opens.
MatchChatLayout {
    property alias drawer: drawer
    property string icon: "chat"
    property real iconSize: 76

    id: chat

    component Opener: IconButton {
        width: chat.width
        height: chat.height
        iconSize: chat.iconSize
    }

    Opener { objectName: "btnOpenChatPopup"; face: Theme.sky; icon: chat.icon }
    Opener { objectName: "btnCloseChatPopup"; face: Theme.you; icon: "close"; visible: false }
    Items.QuickChatLayout { id: drawer; objectName: "mQuickChatLayout" }
}
