import QtQuick
import Brainwisp

OptionsPopup {
    id: popup
    fillsParent: true

    component Entry: TileButton {
        width: parent.width
        height: 120
        face: Theme.blue
        iconTint: Theme.ice
        leading: true
    }

    Item {
        readonly property int overhang: 20      // room for what sticks out, while all of it fades as one

        id: group
        objectName: "cgPopup"
        x: popup.width - width + overhang
        y: -overhang
        width: 620 + 2 * overhang
        height: menu.y + menu.height + overhang
        transformOrigin: Item.TopRight
        layer { enabled: group.opacity > 0 && group.opacity < 1; smooth: true }

        // In place of the button that opened the menu
        IconButton {
            id: close
            objectName: "btnClosePopup"
            x: group.width - group.overhang - width
            y: group.overhang
            width: 128
            height: 144
            icon: "close"
        }
        Tile {
            id: menu
            objectName: "imgMenu"
            x: group.overhang
            y: close.y + close.height + 16
            width: group.width - 2 * group.overhang
            height: entries.height + 72
            radius: 48
            lip: 14
            inlay: Theme.seam

            MouseArea { anchors.fill: parent }
            Column {
                id: entries
                x: 30
                y: 30
                width: parent.width - 60
                spacing: 16

                Entry {
                    objectName: "btnNotifications"
                    icon: "bell"
                    LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_NOTIFICATION" }
                    Badge { label.objectName: "txtNotificationsCount"; visible: false }
                }
                Entry {
                    objectName: "btnAchievements"
                    icon: "crown"
                    LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_ACHIEVEMENTS" }
                }
                Entry {
                    objectName: "btnFriends"
                    icon: "social"
                    LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_FRIENDS" }
                    Badge { label.objectName: "txtFriendReqCount"; visible: false }
                }
                Entry {
                    objectName: "btnBoosters"
                    icon: "star"
                    LocalizedText { type: "MAIN_PAGE_OPTIONS_BOOSTERS" }
                    Badge { objectName: "imgDotBoosters"; text: "!" }
                }
                Entry {
                    objectName: "btnSettings"
                    icon: "tune"
                    LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_SETTINGS" }
                }
                Entry {
                    objectName: "btnShareEarn"
                    icon: "share"
                    LocalizedText { type: "MAIN_PAGE_OPTIONS_SHARE_EARN" }
                }
            }
        }
    }
}
