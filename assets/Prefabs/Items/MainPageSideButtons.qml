import QtQuick
import Brainwisp
import "." as Items

MainPageSideButtons {
    property real cardTop: 512
    property real pitch: 194

    component Buttons: Column {
        y: buttons.cardTop
        width: 148
        spacing: buttons.pitch - 176
    }

    id: buttons
    fillsParent: true

    Buttons {
        objectName: "leftButtons"
        x: Math.max(0, (buttons.width - 1080) / 2) + 40

        Items.DailyChestButtonLayout { objectName: "dailyChestButtonLayout" }
        Items.MainPageWheelLayout { objectName: "wheelLayout" }
        Items.MainPageQodLayout { objectName: "qodLayout" }
        SideButton {
            objectName: "btnShareEarn"
            icon: "📣"
            plate.visible: false
            LocalizedText { type: "MAIN_PAGE_OPTIONS_SHARE" }
        }
    }
    Buttons {
        objectName: "rightButtons"
        x: buttons.width - Math.max(0, (buttons.width - 1080) / 2) - 188

        SideButton {
            objectName: "btnLeaderBoard"
            icon: "🏅"
            plate.visible: plateLabel.text !== ""
            plateLabel.objectName: "txtLeagueRank"
            LocalizedText { type: "MAIN_PAGE_SIDE_LEAGUE" }
        }
        Items.MainPageWatchAndEarnLayout { objectName: "mWatchAndEarnLayout" }
    }
}
