import QtQuick
import Brainwisp
import "../Items" as Items

LeaguePromotionPopup {
    component Centered: PlainText { x: 50; width: parent.width - 100; horizontalAlignment: Text.AlignHCenter }

    property bool isRewarded: true

    id: popup
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 330
        boxHeight: popup.isRewarded ? 1290 : 1000
        closeButton.visible: false
        container.y: (height - container.height) / 2 - 40

        Repeater {
            model: [{ face: Theme.blue, rise: 96 }, { face: Theme.blue, rise: 186 }, { face: Theme.sky, rise: 276 }]
            Tile { x: 84 + 176 * index; y: 500 - modelData.rise; width: 168; height: modelData.rise; radius: 32; lip: 12; face: modelData.face }
        }
        Tile {
            x: 612
            y: 130
            width: 210
            height: 370
            radius: 40
            lip: 14
            face: Theme.you
            PlainText { objectName: "txtRank"; x: 12; y: 150; width: 186; height: 190; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 150; smallest: 70; color: Theme.ink }
        }
        Confetti { x: 700; y: -20; near: 196; far: 262; count: 20 }
        Items.AvatarView { objectName: "avatar"; x: 567; y: -174; width: 300; ring: Theme.you }

        Centered { objectName: "txtTitle"; y: 528; height: 90; font.pixelSize: 72; smallest: 46 }
        Centered { objectName: "txtNickname"; y: 616; height: 60; font.pixelSize: 44; color: Theme.ice }
        Tile {
            x: 80
            y: 712
            width: parent.width - 160
            height: 270
            radius: 48
            lip: 12
            face: Theme.violet
            inlay: "#73FFFFFF"
            visible: popup.isRewarded

            Items.LeagueRewardsLayout { objectName: "mLeagueRewardsLayout"; x: 80; y: 70 }
            Centered { objectName: "txtRewardInfo"; y: 26; height: 56; font.pixelSize: 42; smallest: 32 }
        }
        TileButton {
            objectName: "btnClaimRewards"
            x: 80
            y: frame.boxHeight - 260
            width: parent.width - 160
            height: 188
            size: TileButton.L
            label.objectName: "txtClaimRewards"
        }
    }
}
