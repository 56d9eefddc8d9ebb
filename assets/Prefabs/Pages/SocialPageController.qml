import QtQuick
import Brainwisp
import "../Items" as Items
import "." as Pages

SocialPageController {
    component Way: TileButton {
        width: (parent.width - parent.spacing) / 2
        face: Theme.blue
        leading: true
        label { font.pixelSize: 40; smallest: 30 }
    }

    id: page
    fillsParent: true

    TabView {
        id: tabs
        objectName: "tabView"
        anchors { fill: parent; topMargin: header.height }

        Item {
            objectName: "pages"
            y: 160
            width: tabs.width
            height: tabs.height - y

            Item {
                width: tabs.width
                height: parent.height

                Items.FriendListLayout {
                    id: friends
                    objectName: "friendsListLayout"
                    anchors.fill: parent
                    bottomRoom: 40
                }
                Grid {
                    Component.onCompleted: parent = friends.above       // moved only now, when the page has found its buttons

                    width: parent.width
                    columns: 2
                    spacing: 26

                    Way {
                        objectName: "btnFindFriends"
                        icon: "search"
                        LocalizedText { type: "SOCIAL_PAGE_ADD_FRIENDS_BUTTON" }
                    }
                    Way {
                        objectName: "btnFriendRequests"
                        icon: "social"
                        LocalizedText { type: "SOCIAL_PAGE_REQUESTS_BUTTON" }
                        Items.NotificationBadgeLayout { notificationBadgeType: NotificationBadgeLayout.FRIEND_REQUEST }
                    }
                    Way {
                        objectName: "btnShareAndEarn"
                        icon: "share"
                        label { objectName: "txtBtnShare"; horizontalAlignment: Text.AlignLeft }
                        currency: "coin"
                        coin { objectName: "goShareAndEarnCoinIcon"; anchors.verticalCenterOffset: 25 }      // beside the second line of the text
                    }
                    Way {
                        objectName: "btnLobby"
                        face: Theme.violet
                        icon: "home"
                        LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_CREATE_LOBBY" }
                    }
                }
                Column {
                    objectName: "goNoFriends"
                    x: (parent.width - width) / 2
                    y: 560
                    width: Math.min(860, parent.width - 2 * Theme.margin)
                    spacing: 32
                    visible: false

                    Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "social"; tint: Theme.seam }
                    PlainText {
                        width: parent.width
                        horizontalAlignment: Text.AlignHCenter
                        LocalizedText { type: "FRIENDS_PANEL_NO_FRIEND_TITLE" }
                    }
                }
            }
            Item {
                width: tabs.width
                height: parent.height
                Pages.MessagesPageController {}
            }
        }
        TabBar {
            x: (tabs.width - width) / 2
            y: 28
            width: Math.min(1000, tabs.width - 2 * Theme.margin)

            TabButton { LocalizedText { type: "SOCIAL_PAGE_FRIENDS_TAB" } }
            TabButton {
                LocalizedText { type: "SOCIAL_PAGE_INBOX_TAB" }
                Items.NotificationBadgeLayout { notificationBadgeType: NotificationBadgeLayout.UNREAD_MESSAGE }
            }
        }
    }
    Items.MainHeaderLayout { id: header; objectName: "mMainHeaderLayout"; width: page.width }
}
