import QtQuick
import Brainwisp
import "." as Items

// Its place is that of the button. `drawer` is placed beside it by the page.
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
