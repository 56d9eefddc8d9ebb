import QtQuick
import Brainwisp

OptionsPopup {
    fillsParent: true

    MenuFrame {
        MenuEntry {
            objectName: "btnNotifications"
            icon: "bell"
            LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_NOTIFICATION" }
            Badge { label.objectName: "txtNotificationsCount"; visible: false }
        }
        MenuEntry {
            objectName: "btnAchievements"
            icon: "crown"
            LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_ACHIEVEMENTS" }
        }
        MenuEntry {
            objectName: "btnFriends"
            icon: "social"
            LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_FRIENDS" }
            Badge { label.objectName: "txtFriendReqCount"; visible: false }
        }
        MenuEntry {
            objectName: "btnBoosters"
            icon: "star"
            LocalizedText { type: "MAIN_PAGE_OPTIONS_BOOSTERS" }
            Badge { objectName: "imgDotBoosters"; text: "!" }
        }
        MenuEntry {
            objectName: "btnSettings"
            icon: "tune"
            LocalizedText { type: "MAIN_PAGE_PLAYER_OPTIONS_SETTINGS" }
        }
        MenuEntry {
            objectName: "btnShareEarn"
            icon: "share"
            LocalizedText { type: "MAIN_PAGE_OPTIONS_SHARE_EARN" }
        }
    }
}
