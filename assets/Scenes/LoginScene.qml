import QtQuick
import Brainwisp
import "../Prefabs/Items" as Items

LoginSceneController {
    // An avatar to choose. The chosen one has a ring and a tick.
    component Face: Touchable {
        property alias mark: mark

        width: parent.width * 0.22
        height: width * 1.06

        Rectangle {
            id: mark
            x: -16
            y: -16
            width: parent.width + 32
            height: width
            radius: width / 2
            color: Theme.you
        }
        Items.AvatarView { objectName: "avatar"; width: parent.width }
        Rectangle {
            visible: mark.visible
            x: parent.width - 56
            y: parent.height - 72
            width: 72
            height: 72
            radius: 36
            color: Theme.you
            border { width: 8; color: Theme.felt }
            Icon { anchors.centerIn: parent; width: 44; name: "check"; tint: Theme.ink }
        }
    }
    component Piece: Tile {
        property alias icon: picture.name

        width: 92
        height: 100
        radius: 26
        Icon { id: picture; anchors.centerIn: parent; width: 54; tint: Theme.textOn(parent.parent.face) }
    }
    component LoginButton: TileButton {
        width: (parent.width - (parent.count - 1) * parent.spacing) / parent.count
        face: Theme.blue
    }

    id: scene
    fillsParent: true

    TablePattern { anchors.fill: parent }

    SafeArea {
        objectName: "SafeArea"

        Item {
            id: page
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(1000, parent.width - 80)
            height: parent.height

            // ---- The player's name and avatar
            Tile {
                id: card
                y: 48
                width: parent.width
                height: parent.height - y - 660
                radius: 56
                lip: 16
                inlay: Theme.seam

                // The input lies high: the keyboard takes the lower part of the screen
                PlainText {
                    y: 50
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.title
                    LocalizedText { type: "LOGIN_SCENE_NICK_HEADER" }
                }
                Rectangle {
                    objectName: "mAlertContainer"
                    x: field.x + 30
                    y: field.y
                    width: field.width - 60
                    height: field.height
                    radius: 32
                    color: Theme.wrong

                    PlainText {
                        objectName: "mAlertText"
                        x: 24
                        width: parent.width - 48
                        height: 60
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: 34
                        smallest: 32
                    }
                }
                Field {
                    id: field
                    objectName: "ifUsername"
                    x: 80
                    y: 204
                    width: parent.width - 160
                    LocalizedText { type: "LOGIN_SCENE_NICKNAME_TEXT_PLACE_HOLDER"; target: "placeholder" }
                }
                PlainText {
                    y: 338
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    running: true
                    font.pixelSize: Theme.small
                    color: Theme.ice
                    LocalizedText { type: "LOGIN_SCENE_NICKNAME_TIP" }
                }
                PlainText {
                    y: 440
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.head
                    LocalizedText { type: "LOGIN_SCENE_PROFILE_PIC_HEADER" }
                }
                Item {
                    id: faces
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 520
                    width: parent.width - 104
                    height: parent.height - y - 44

                    Rectangle {
                        anchors.centerIn: parent
                        width: Math.min(parent.width * 0.66, parent.height)
                        height: width
                        radius: width / 2
                        color: Theme.table

                        Piece { x: -24; y: 24; rotation: -14; face: Theme.violet; icon: "crown" }
                        Piece { x: parent.width - 70; y: 18; rotation: 12; face: Theme.sky; icon: "globe" }
                        Piece { x: -20; y: parent.height - 124; rotation: 10; face: Theme.right; icon: "check" }
                        Piece { x: parent.width - 74; y: parent.height - 120; rotation: -10; face: Theme.trophy; icon: "star" }
                    }
                    Items.AvatarView {
                        objectName: "avatarView"
                        x: (parent.width - width) / 2
                        y: (parent.height - height) / 2
                        width: parent.width * 0.47
                        ring: Theme.you
                    }
                    Face {
                        objectName: "btnAvatar1"
                        anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                        mark.objectName: "imgAvatar1Circle"
                    }
                    Face {
                        objectName: "btnAvatar2"
                        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                        mark.objectName: "imgAvatar2Circle"
                    }
                }
            }

            // ---- The ways to start
            TileButton {
                objectName: "btnStart"
                x: (parent.width - width) / 2
                y: parent.height - 620
                width: Math.min(800, parent.width)
                size: TileButton.Play
                icon: "play"
                LocalizedText { type: "LOGIN_SCENE_START_PLAY_BUTTON" }
            }
            Row {
                readonly property int count: facebook.visible + google.visible + apple.visible

                y: parent.height - 350
                width: parent.width
                spacing: 24
                LoginButton { id: facebook; objectName: "btnLoginWithFacebook"; icon: "facebook"; text: "Facebook" }
                LoginButton { id: google; objectName: "btnLoginWithGoogle"; icon: "google"; text: "Google" }
                LoginButton { id: apple; objectName: "btnLoginWithApple"; icon: "apple"; text: "Apple" }
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: parent.height - 150
                height: 64
                spacing: 24

                Touchable {
                    objectName: "btnCheckUserAgreement"
                    width: 64
                    height: 64
                    Rectangle {
                        anchors.fill: parent
                        radius: 18
                        color: Theme.paper
                        border { width: 4; color: Theme.paperRim }
                        Icon { objectName: "imgUserAgreementCheck"; anchors.centerIn: parent; width: 48; name: "check"; tint: Theme.blue }
                    }
                }
                Touchable {
                    objectName: "btnShowUserAgreement"
                    width: Math.min(terms.implicitWidth, page.width - 88)
                    height: 64
                    PlainText {
                        id: terms
                        anchors.fill: parent
                        running: true
                        font { pixelSize: Theme.small; underline: true }
                        smallest: 32
                        color: Theme.ice
                        LocalizedText { type: "LOGIN_SCENE_BY_SIGNING_UP" }
                    }
                }
            }
        }
    }
}
