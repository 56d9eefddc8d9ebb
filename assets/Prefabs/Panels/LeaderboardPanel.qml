import QtQuick
import Brainwisp
import "../Items" as Items

LeaderboardPanel {
    id: panel
    fillsParent: true

    PageGround {}
    TabView {
        id: tabs
        objectName: "tabView"
        anchors.fill: parent

        Item {
            objectName: "pages"
            width: tabs.width
            height: tabs.height

            Item {
                width: tabs.width
                height: tabs.height

                Items.LeaderboardTabLayout { objectName: "leagueContainer"; width: parent.width; height: parent.height }
                Column {
                    objectName: "noLeagueContainer"
                    anchors.centerIn: parent
                    width: Math.min(860, panel.width - 2 * Theme.margin)
                    spacing: 40

                    Icon { anchors.horizontalCenter: parent.horizontalCenter; width: 160; name: "🏅" }
                    PlainText { width: parent.width; horizontalAlignment: Text.AlignHCenter; LocalizedText { type: "MY_PROFILE_PANEL_MATCH_HISTORY_NO_ANY_MATCH" } }
                    TileButton { objectName: "btnPlay"; anchors.horizontalCenter: parent.horizontalCenter; width: 480; LocalizedText { type: "PLAY" } }
                }
            }
            Items.LeaderboardTabLayout { objectName: "globalContainer"; width: tabs.width; height: tabs.height; isLeague: false }
        }
        TabBar {
            x: (tabs.width - width) / 2
            y: 184
            width: Math.min(1000, tabs.width - 2 * Theme.margin)

            TabButton { LocalizedText { type: "LEADERBOARD_PANEL_TAB_LEAGUE_LEADERBOARD" } }
            TabButton { LocalizedText { type: "LEADERBOARD_PANEL_TAB_TOP_LEADERBOARD" } }
        }
    }
    PageHeader {
        Items.LeaderboardHeaderLayout { objectName: "mLeaderboardHeaderLayout"; x: 160; width: parent.width - 320 }
        IconButton { objectName: "btnOpenLeagues"; x: parent.width - 136; y: 20; width: 112; height: 120; icon: "crown" }
    }
}
