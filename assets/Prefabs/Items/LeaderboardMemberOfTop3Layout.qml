import QtQuick
import Brainwisp
import "." as Items

LeaderboardMemberOfTop3Layout {
    component Amount: Row {
        property alias label: label

        x: (card.width - width) / 2
        y: 396
        spacing: 12

        Icon { anchors.verticalCenter: parent.verticalCenter; width: 60; name: "trophy" }
        PlainText { id: label; height: 64; font.pixelSize: 52; color: Theme.you }
    }

    id: card
    width: 400
    height: 680

    Touchable {
        id: button
        objectName: "btnProfile"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 48
            lip: 14
            sunk: button.dip

            Items.AvatarView { objectName: "imgProfile"; x: 60; y: 30; width: 280 }
            PlainText { objectName: "txtNickname"; x: 30; y: 332; width: parent.width - 60; height: 64; horizontalAlignment: Text.AlignHCenter; smallest: 34 }
            Amount { objectName: "mCoinContainer"; label.objectName: "txtCoinsCount" }
            Amount { objectName: "mTrophyContainer"; label.objectName: "txtTrophyCount" }
            GiftBox { objectName: "imgBox"; x: (parent.width - width) / 2; y: 474; width: 120; height: 124 }
            PlainText { objectName: "txtRewardAmount"; y: 600; width: parent.width; height: 56; horizontalAlignment: Text.AlignHCenter; color: Theme.ice }
        }
    }
}
