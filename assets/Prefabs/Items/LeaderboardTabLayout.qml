import QtQuick
import Brainwisp
import "." as Items

LeaderboardTabLayout {
    // A card of the podium. The lower edges of the three cards are level; cards without the box of a reward are lower.
    component Card: Items.LeaderboardMiniProfileLayout {
        property bool isFirst: false

        y: 1154 - height
        width: (tab.rowWidth - 52) / 3
        height: figure + (tab.isLeague ? 364 : 242) + (isFirst ? 34 : 0)
        figure: (isFirst ? 240 : 190) + (tab.isLeague ? 0 : 36)
    }
    property bool isLeague: true
    property real folded: 0             // 0: the podium is shown, 1: it has slid away above
    readonly property real rowWidth: Math.min(1000, width - 2 * Theme.margin)

    id: tab

    ScrollArea {
        id: area
        objectName: "srLeaderboard"
        y: 1204 - 880 * tab.folded
        width: tab.width
        height: tab.height - 324

        RecyclerView {
            objectName: "mLeaderboardListAdapter"
            marginLeft: (tab.width - tab.rowWidth) / 2
            marginRight: (tab.width - tab.rowWidth) / 2
            marginTop: 16
            marginBottom: band.height + 40
            spacing: 18
        }
    }
    ScrollRedirector {
        objectName: "rtTop3PlayersContainer"
        target: area
        y: -height * tab.folded
        width: tab.width
        height: 1189
        containmentMask: podium         // not the edges of the screen, where a thumb may rest
        layer.enabled: opacity < 1

        Item {
            id: podium
            x: (tab.width - width) / 2
            width: tab.rowWidth
            height: parent.height

            Touchable {
                id: icon
                objectName: "btnLeagueIcon"
                visible: tab.isLeague
                x: (parent.width - width) / 2
                y: first.y - height - 16
                width: 150
                height: 162
                Icon { objectName: "leagueIcon"; y: 8 * icon.dip; width: 150; height: 162; rotation: -8 }
            }
            Icon { visible: !tab.isLeague; x: (parent.width - width) / 2; y: first.y - height - 10; width: 150; name: "crown"; tint: Theme.you }

            Card { objectName: "mSecondPlayerLayout"; medal: Theme.leagues[2] }
            Card { id: first; objectName: "mFirstPlayerLayout"; x: width + 26; isFirst: true; medal: Theme.leagues[3] }
            Card { objectName: "mThirdPlayerLayout"; x: 2 * (width + 26); medal: Theme.leagues[1] }
        }
    }
    ScrollRedirector {
        id: band
        objectName: "rtMyProfileBand"
        target: area
        transformOrigin: Item.Top
        y: tab.height - height
        width: tab.width
        height: 172
        containmentMask: middle         // with the dark edge above and below the row, beneath which other rows lie

        Item { id: middle; x: mine.x; y: -24; width: tab.rowWidth; height: band.height + 24 }
        IgnoreSafeArea {
            changeTop: false
            y: -24
            width: band.width
            height: band.height + 24
            Rectangle { anchors.fill: parent; color: Theme.night }
            Rectangle { width: parent.width; height: 4; color: Theme.felt }
        }
        Items.LeaderboardItem { id: mine; objectName: "mBandItem"; x: (band.width - width) / 2; width: tab.rowWidth }
    }
}
