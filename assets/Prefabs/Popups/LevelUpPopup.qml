import QtQuick
import Brainwisp
import "../Items" as Items

LevelUpPopup {
    fillsParent: true

    PopupFrame {
        id: frame
        gives: true
        headroom: 540
        boxHeight: 1060
        container.y: (height - container.height) / 2 - 60       // centres the box together with the avatar on top of it
        behind: [
            Icon { objectName: "imgLight"; x: frame.boxWidth / 2 - 424; y: -422; width: 848; name: "Rays" },
            Confetti { objectName: "mParticleContainer"; x: frame.boxWidth / 2; y: -20 }
        ]

        Items.AvatarView { objectName: "avatar"; x: (parent.width - width) / 2; y: -240; width: 440; ring: Theme.you }
        Item {
            x: parent.width / 2 + 230
            y: 125
            scale: 1.47

            Icon { id: star; objectName: "imgLevelBackground"; x: -64; y: -64; width: 128; height: 128; name: "LevelStar" }
            PlainText { objectName: "txtLevelCount"; x: -50; y: -42; width: 100; height: 76; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 65; smallest: 40; color: Theme.ink }
        }
        PlainText {
            x: 50
            y: 262
            width: parent.width - 100
            height: 120
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 104
            smallest: 60
            LocalizedText { type: "LEVEL_UP_POPUP_TITLE" }
        }
        ProgressBar { objectName: "imgLevelProgress"; x: (parent.width - width) / 2; y: 410; width: 600; height: 52 }
        Tile {
            objectName: "rewardContainer"
            x: 80
            y: 520
            width: parent.width - 160
            height: 236
            radius: 48
            lip: 12
            face: Theme.violet
            inlay: "#73FFFFFF"

            Icon { objectName: "imgReward"; x: 50; y: 22; width: 300; height: 180 }
            PlainText { objectName: "txtRewardCount"; x: 380; width: parent.width - x - 40; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 140; smallest: 70 }
        }
        TileButton {
            objectName: "btnCollectRewards"
            x: 80
            y: 806
            width: parent.width - 160
            height: 188
            size: TileButton.L
            LocalizedText { type: "LEVEL_UP_POPUP_COLLECT_REWARDS"; textCase: LocalizedText.TO_UPPER }
        }
    }
}
