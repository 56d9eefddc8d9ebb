import QtQuick
import Brainwisp
import "." as Items

VersusListItem {
    component Action: TileButton {
        y: 76
        width: 298
        height: 98
        visible: false
        label.font.pixelSize: 40
    }
    component Plate: Rectangle {
        width: 298
        radius: 26
        color: Theme.night
        visible: false
    }
    property bool isPink: false             // the duel began because both players liked each other

    id: row
    width: parent ? parent.width : 0
    height: 192

    Touchable {
        id: button
        objectName: "btnListItem"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            face: row.isPink ? "#B82469" : Theme.felt
            radius: 44
            sunk: button.dip

            Touchable {
                objectName: "btnOppAvatar"
                x: 26
                y: 22
                width: 130
                height: 138

                Items.AvatarView { objectName: "imgAvatar"; width: 130; dot: online.visible ? Theme.right : "transparent" }
                Counter { objectName: "imgQuestionMarkAvatar"; width: 130; visible: false; field.color: Theme.violet; figure.name: "help" }
                Item { id: online; objectName: "goOnlineBadge"; visible: false }
                Badge { objectName: "goUnseenMsgBadge"; label.objectName: "txtUnseenMsgBadge"; visible: false }
            }

            // ---- The rival's name and the last message
            Item {
                id: middle
                x: 184
                width: side.x - x - 20
                height: parent.height

                Row {
                    id: names
                    y: said.width > 0 ? 18 : 61
                    spacing: 14

                    PlainText {
                        objectName: "txtNickname"
                        width: Math.min(Math.ceil(implicitWidth), middle.width - (chips.width > 0 ? chips.width + names.spacing : 0))
                        height: 60
                        smallest: 34
                    }
                    Row {
                        id: chips
                        y: 4
                        spacing: 10

                        Chip {
                            objectName: "timeLeftContainer"
                            visible: false
                            height: 52
                            color: Theme.wrong
                            icon: "clock"
                            iconTint: "white"
                            label { objectName: "txtTimeLeft"; font.pixelSize: Theme.count }
                        }
                        Chip {
                            id: news
                            objectName: "goNewBadge"
                            visible: false
                            height: 52
                            color: "#F8CC42"
                            label.font.pixelSize: Theme.count
                            LocalizedText { type: "NEW" }
                        }
                        Icon { objectName: "goSuperLikeBadge"; y: -2; visible: false; name: "💖" }
                    }
                }
                Rectangle {
                    y: 92
                    width: said.width + 52
                    height: 66
                    radius: 26
                    color: said.width > 0 ? Theme.night : "transparent"

                    Row {
                        id: said
                        x: 26
                        height: parent.height
                        spacing: 16

                        Row {
                            objectName: "goInfoContainer"
                            height: parent.height
                            spacing: 12
                            visible: false

                            PlainText {
                                id: you
                                objectName: "goYouText"
                                height: parent.height
                                visible: false
                                font.pixelSize: Theme.small
                                color: Theme.you
                                LocalizedText { type: "YOU" }
                            }
                            PlainText {
                                objectName: "txtInfo"
                                width: Math.min(Math.ceil(implicitWidth), middle.width - 52 - (you.visible ? you.width + 12 : 0) - (time.visible ? time.width + 16 : 0))
                                height: parent.height
                                visible: text !== ""
                                running: !news.visible
                                font.pixelSize: Theme.small
                                smallest: Theme.count
                                color: news.visible ? "#F8CC42" : Theme.ice
                            }
                            Icon { objectName: "imgChatMessage"; anchors.verticalCenter: parent.verticalCenter; width: 90; visible: false }
                        }
                        PlainText {
                            id: time
                            objectName: "txtInfoTime"
                            height: parent.height
                            visible: false
                            running: true
                            font.pixelSize: Theme.count
                            color: Theme.ice
                            opacity: 0.7
                        }
                    }
                }
            }

            // ---- The score and the buttons
            Item {
                id: side
                x: parent.width - width - 22
                width: accept.visible ? 236 : 298
                height: parent.height

                Plate {
                    objectName: "roundDataMyTurnContainer"
                    y: 10
                    height: 60

                    PlainText {
                        objectName: "txtRoundMyTurn"
                        x: 16
                        width: score.x - x - 8
                        height: parent.height
                        font.pixelSize: 34
                        smallest: 24
                        color: Theme.ice
                    }
                    PlainText {
                        id: score
                        objectName: "txtScoreMyTurn"
                        x: parent.width - width - 16
                        width: Math.min(implicitWidth, 130)
                        height: parent.height
                        font.pixelSize: 38
                        smallest: 26
                    }
                }
                Plate {
                    objectName: "roundDataTheirTurnContainer"
                    y: nudge.visible ? 4 : 24
                    height: nudge.visible ? 70 : 134

                    PlainText {
                        objectName: "txtScoreTheirTurn"
                        y: 8
                        width: parent.width
                        height: 68
                        visible: !nudge.visible
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: 56
                    }
                    PlainText {
                        objectName: "txtRoundTheirTurn"
                        x: 12
                        y: parent.height - height - 10
                        width: parent.width - 24
                        height: 54
                        horizontalAlignment: Text.AlignHCenter
                        font.pixelSize: 34
                        smallest: 28
                        color: Theme.ice
                    }
                }
                Action {
                    objectName: "btnPlayNow"
                    LocalizedText { type: "VERSUS_LIST_ITEM_PLAY_NOW_BUTTON" }
                    Finger { objectName: "fingerTapTutorialAnimator"; x: parent.width - 110; y: 50; visible: false }
                }
                Action { objectName: "btnSendInvite"; face: Theme.sky; LocalizedText { type: "VERSUS_LIST_ITEM_INVITE_BUTTON" } }
                Action { id: nudge; objectName: "btnNudge"; face: Theme.sky; LocalizedText { type: "VERSUS_LIST_ITEM_NUDGE_BUTTON" } }
                Action { objectName: "btnRematch"; face: Theme.sky; LocalizedText { type: "REMATCH" } }
                SentMark { objectName: "goRequestSentLabel"; y: 76; width: 298; height: 98; visible: false }
                IconButton {
                    objectName: "btnRoundDecline"
                    y: 32
                    width: 112
                    height: 120
                    visible: false
                    face: Theme.wrong
                    icon: "close"
                }
                IconButton {
                    id: accept
                    objectName: "btnRoundAccept"
                    x: 124
                    y: 32
                    width: 112
                    height: 120
                    visible: false
                    face: Theme.right
                    icon: "check"
                    iconSize: 64
                }
            }
        }
    }
}
