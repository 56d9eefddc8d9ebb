import QtQuick
import Brainwisp
import "../Items" as Items

ChatPanel {
    component Hint: Column {
        property alias first: first.type
        property alias second: second.type
        property bool isAnswerable: true

        width: Math.min(860, parent.width - 2 * Theme.margin)
        spacing: 20

        Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 150; name: "chat"; tint: Theme.seam }
        PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.head; LocalizedText { id: first } }
        PlainText { visible: isAnswerable; width: parent.width; horizontalAlignment: Text.AlignHCenter; wrapMode: Text.Wrap; running: true; color: Theme.ice; LocalizedText { id: second } }
    }

    fillsParent: true

    AboveKeyboard {
        id: page

        PageGround {}
        ChatArea {
            id: area
            anchors { fill: parent; topMargin: header.height; bottomMargin: chat.visible ? chat.height : rematch.visible ? page.height - rematch.y : 40 }
            list.objectName: "srChatList"
        }
        Hint { objectName: "goEnabledChatInfo"; anchors.centerIn: area; first: "VERSUS_CHAT_PANEL_ENABLED_DESC_1"; second: "VERSUS_CHAT_PANEL_ENABLED_DESC_2"; isAnswerable: chat.visible }
        Hint { objectName: "goDisabledChatInfo"; anchors.centerIn: area; first: "VERSUS_CHAT_PANEL_DISABLED_DESC_1"; second: "VERSUS_CHAT_PANEL_DISABLED_DESC_2"; isAnswerable: options.visible }
        ChatIndicatorLayout {
            objectName: "mChatIndicatorLayout"
            x: (page.width - width) / 2
            y: header.height + 20
            width: 96
            height: 96
            scale: 0

            Rectangle { anchors.fill: parent; radius: 48; color: Theme.night }
            Icon { objectName: "imgIndicator"; x: 12; y: 12; width: 72; name: "turner"; tint: Theme.you }
        }
        PageHeader {
            id: header
            color: Theme.blue
            backButton.face: Theme.sky

            Item {
                x: (parent.width - width) / 2
                width: 118 + name.width
                height: 160

                Items.AvatarView { objectName: "avatarView"; y: 31; width: 98 }
                PlainText { id: name; objectName: "txtTitle"; x: 118; width: Math.min(implicitWidth, page.width - 440); height: 160; font.pixelSize: 54; smallest: 40 }
            }
            IconButton { id: options; objectName: "btnOpenOptions"; x: parent.width - width - 24; y: 20; width: 112; height: 120; face: Theme.sky; icon: "menu" }
        }
        Items.ChatInputLayout {
            id: chat
            objectName: "mChatInput"
            sheetHeight: 780
        }
        Items.VersusQuickChatLayout {
            objectName: "mQuickChat"
            visible: chat.visible && chat.drawer > 0
            y: chat.y + 160 + 370
            width: page.width
            height: chat.sheetHeight - 370
        }
        TileButton {
            id: rematch
            objectName: "btnRematch"
            x: (page.width - width) / 2
            y: page.height - height - 40
            width: Math.min(720, page.width - 2 * Theme.margin)
            size: TileButton.L
            LocalizedText { type: "REMATCH" }
        }
    }
}
