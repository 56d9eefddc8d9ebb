import QtQuick
import Brainwisp
import "../Items" as Items

BoosterChatPanel {
    fillsParent: true

    AboveKeyboard {
        id: page

        Item {
            objectName: "background"
            anchors.fill: parent

            PageGround {}
            ChatArea {
                anchors { fill: parent; topMargin: header.height; bottomMargin: chat.height }
                list.objectName: "rtScrollView"
            }
            PageHeader {
                id: header
                backButton.objectName: "btnCloseChat"
                backButton.icon: "close"
                LocalizedText { type: "SETTINGS_PANEL_SWITCH_CHAT"; target: "title" }
            }
        }
        Items.ChatInputLayout { id: chat; objectName: "mChatInput" }
    }
}
