import QtQuick
import Brainwisp
import "../Items" as Items

LeagueAnimPanel {
    id: panel
    fillsParent: true

    PageGround {}
    ScrollArea {
        objectName: "mScroll"
        anchors { fill: parent; topMargin: 160 }
        scrollable: false                           // only code scrolls it

        Item {
            objectName: "scrollContent"
            x: (panel.width - width) / 2
            width: Math.min(1000, panel.width - 2 * Theme.margin)

            Prototype {
                objectName: "leagueItemRef"
                Items.LeaderboardItem { width: parent.width; z: scale > 1 ? 1 : 0; raised: (scale - 1) / 0.05 }
            }
            Prototype {
                objectName: "promotionItemRef"
                Items.LeagueListPromotionTitleItem { width: parent.width }
            }
            Prototype {
                objectName: "rewardItemRef"
                Items.LeagueListRewardItem { width: parent.width }
            }
        }
    }
    PageHeader { backButton.visible: false; LocalizedText { type: "LEADERBOARD_PANEL_TITLE"; target: "title" } }
}
