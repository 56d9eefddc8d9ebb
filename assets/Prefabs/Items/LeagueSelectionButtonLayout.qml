import QtQuick
import Brainwisp

LeagueSelectionButtonLayout {
    id: league
    height: 220

    Tile { objectName: "imgBaseBg"; anchors.fill: parent; radius: 48; lip: 12 }
    Rectangle {
        x: 28
        y: (parent.height - 12 - height) / 2
        width: 152
        height: 152
        radius: 40
        color: Theme.night
        Icon { objectName: "imgLeague"; anchors.centerIn: parent; width: 108; rotation: -8 }
    }
    PlainText { objectName: "txtLeagueName"; x: 212; width: reward.x - x - 24; height: parent.height - 12; font.pixelSize: 60; smallest: 40 }
    Touchable {
        id: reward
        objectName: "btnReward"
        x: parent.width - width - 28
        y: (parent.height - 12 - height) / 2
        width: 290
        height: 124

        Rectangle { anchors.fill: parent; radius: 44; color: Theme.night; border { width: reward.pressed ? 5 : 0; color: Theme.sky } }
        Row {
            anchors.centerIn: parent
            spacing: 18
            Icon { objectName: "imgCoin"; anchors.verticalCenter: parent.verticalCenter; width: 76; name: "coin" }
            Icon { objectName: "imgGem"; anchors.verticalCenter: parent.verticalCenter; width: 76; name: "gem" }
            PlainText { objectName: "txtAmount"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 56 }
        }
    }
}
