import QtQuick
import Brainwisp
import "." as Items

MainPageSideButtons {
    property real cardTop: 512
    property real cardHeight: 752

    // A column of buttons. Four buttons are as high as the mode card; on a low screen the column is scaled down for that.
    component Buttons: Column {
        y: buttons.cardTop
        width: 148
        spacing: Math.max(12, (buttons.cardHeight + 6 - 4 * 176) / 3)
        scale: Math.min(1, Math.floor(36 * (buttons.cardHeight + 6) / (4 * 176 + 3 * spacing)) / 36)      // corners of fractional size would show a seam
    }

    id: buttons
    fillsParent: true

    Buttons {
        objectName: "leftButtons"
        x: Math.max(0, (buttons.width - 1080) / 2) + 40
        transformOrigin: Item.TopLeft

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
        transformOrigin: Item.TopRight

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
