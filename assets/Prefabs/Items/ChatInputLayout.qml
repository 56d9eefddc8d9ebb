import QtQuick
import Brainwisp
import "." as Items

// The input line at the lower edge of a chat. Its height includes the part of the emotes' sheet that is open.
ChatInputLayout {
    property alias maximumLength: field.maximumLength
    readonly property real drawer: -sheet.y
    property alias sheetHeight: sheet.height    // a higher sheet has room below the emotes

    id: chat
    width: parent.width
    height: 160 + drawer
    y: parent.height - height

    Rectangle { anchors.fill: parent; color: Theme.night }
    Item {
        x: Math.max(Theme.margin, (chat.width - 1000) / 2)
        y: 22
        width: chat.width - 2 * x

        IconButton {
            objectName: "btnOpenCloseEmojiPanel"
            width: 116
            height: 116
            face: chat.drawer > 0 ? Theme.you : Theme.blue
            icon: "smile"
            iconSize: 60
        }
        Field {
            id: field
            objectName: "aifChat"
            x: 136
            width: parent.width - 2 * x
            maximumLength: 200
            LocalizedText { type: "GAME_SCENE_BOOSTER_PANEL_CHAT_PLACE_HOLDER"; target: "placeholder" }
        }
        IconButton {
            objectName: "btnSendMessage"
            x: parent.width - width
            width: 116
            height: 116
            face: Theme.sky
            icon: "send"
            iconSize: 60
        }
    }
    Item {
        id: floor
        y: chat.height
        width: chat.width

        IgnoreSafeArea { width: chat.width; changeTop: false; Rectangle { anchors.fill: parent; color: Theme.night } }
        Item {
            id: sheet
            objectName: "mSheet"
            width: chat.width
            height: 370
            visible: chat.drawer > 0

            Items.EmojiPanel {
                objectName: "mEmojiPanel"
                x: (chat.width - width) / 2
                width: Math.min(1000, chat.width - 80)
                height: Math.min(370, sheet.height)
            }
            Rectangle { width: parent.width; height: 4; color: Theme.felt }
        }
    }
}
