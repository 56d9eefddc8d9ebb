import QtQuick
import Brainwisp

LeagueListRewardItemLayout {
    id: line
    width: 1000
    height: 84

    Rectangle { anchors.fill: parent; radius: 42; color: Theme.night }
    PlainText { objectName: "txtUserRange"; x: 40; width: 300; height: line.height; color: Theme.ice }
    Row {
        x: line.width - width - 40
        height: line.height
        spacing: 14

        Icon { objectName: "imgCoin"; anchors.verticalCenter: parent.verticalCenter; name: "coin" }
        Icon { objectName: "imgGem"; anchors.verticalCenter: parent.verticalCenter; name: "gem" }
        PlainText { objectName: "txtCoinCount"; height: line.height }
    }
}
