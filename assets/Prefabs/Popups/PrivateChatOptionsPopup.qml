import QtQuick
import Brainwisp

PrivateChatOptionsPopup {
    fillsParent: true

    MenuFrame {
        x: parent.width - width + overhang - 24
        y: 20 - overhang
        closeButton { width: 112; height: 120; face: Theme.sky }

        MenuEntry {
            objectName: "btnDeleteChat"
            icon: "trash"
            LocalizedText { type: "PRIVATE_CHAT_PANEL_DELETE_CHAT" }
        }
        MenuEntry {
            objectName: "btnBlock"
            icon: "lock"
            LocalizedText { type: "PRIVATE_CHAT_PANEL_BLOCK" }
        }
        MenuEntry {
            objectName: "btnReport"
            icon: "flag"
            LocalizedText { type: "PRIVATE_CHAT_PANEL_REPORT" }
        }
        MenuEntry {
            objectName: "btnMute"
            icon: "mute"
            LocalizedText { type: "PRIVATE_CHAT_PANEL_MUTE" }
        }
    }
}
