import QtQuick
import Brainwisp
import "../Items" as Items

PrivateChatPanel {
    fillsParent: true

    AboveKeyboard {
        id: page

        PageGround {}
        ChatArea {
            anchors { fill: parent; topMargin: header.height; bottomMargin: chat.height + (request.visible ? request.height : 0) }
            list.objectName: "rtScrollView"
        }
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
            objectName: "imgHeaderBack"
            color: Theme.blue
            backButton.face: Theme.sky

            Touchable {
                objectName: "btnOpenFriendProfile"
                x: (parent.width - width) / 2
                y: blockedPlate.visible ? -16 : 14
                width: 20 + avatar.width + name.width
                height: 132

                Items.AvatarView {
                    id: avatar
                    objectName: "avatarView"
                    anchors.verticalCenter: parent.verticalCenter
                    width: blockedPlate.visible ? 80 : 98
                    dot: online.visible ? Theme.right : "transparent"
                }
                Item { id: online; objectName: "onlineDot" }
                PlainText {
                    id: name
                    objectName: "txtFriendName"
                    x: avatar.width + 20
                    width: Math.min(implicitWidth, page.width - 320 - x)
                    height: parent.height
                    font.pixelSize: 54
                }
            }
            Rectangle {
                id: blockedPlate
                visible: false
                x: (parent.width - width) / 2
                y: 98
                width: Math.min(reason.implicitWidth + 48, parent.width - 320)
                height: 52
                radius: 26
                color: Theme.night

                PlainText {
                    id: reason
                    objectName: "txtBlocked"
                    x: 24
                    width: parent.width - 48
                    height: parent.height
                    font.pixelSize: 34
                }
            }
            IconButton {
                objectName: "btnOpenOptions"
                x: parent.width - width - 24
                y: 20
                width: 112
                height: 120
                face: Theme.sky
                icon: "menu"
            }
        }
        Rectangle {
            id: request
            objectName: "requestContainer"
            visible: false
            y: chat.y - height
            width: page.width
            height: question.height + 240
            color: Theme.night

            PlainText {
                id: question
                x: Theme.margin
                y: 36
                width: parent.width - 2 * x
                running: true
                wrapMode: Text.Wrap
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.body
                LocalizedText { type: "PRIVATE_CHAT_PANEL_FRIEND_CHAT_REQUEST_SELECTION_QUESTION" }
            }
            Row {
                x: (parent.width - width) / 2
                y: question.y + question.height + 32
                spacing: 28

                TileButton {
                    objectName: "btnRejectRequest"
                    width: 440
                    face: Theme.sky
                    LocalizedText { type: "PRIVATE_CHAT_PANEL_FRIEND_CHAT_REQUEST_SELECTION_QUESTION_NEGATIVE_BUTTON" }
                }
                TileButton {
                    objectName: "btnAcceptRequest"
                    width: 440
                    LocalizedText { type: "PRIVATE_CHAT_PANEL_FRIEND_CHAT_REQUEST_SELECTION_QUESTION_POSITIVE_BUTTON" }
                }
            }
        }
        Items.ChatInputLayout { id: chat; objectName: "mChatInput" }
        Touchable {
            objectName: "btnBlockedChat"
            visible: false
            y: chat.y
            width: page.width
            height: 160

            Rectangle { anchors.fill: parent; color: Theme.night }
            Icon { x: Theme.margin + 10; anchors.verticalCenter: parent.verticalCenter; width: 60; name: "lock"; tint: Theme.ice }
            PlainText {
                objectName: "txtBlockedChat"
                x: Theme.margin + 100
                width: parent.width - 2 * x
                height: parent.height
                running: true
                wrapMode: Text.Wrap
                maximumLineCount: 2
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.small
                color: Theme.ice
            }
        }
    }
}
