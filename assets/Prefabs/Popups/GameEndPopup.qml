import QtQuick
import Brainwisp
import "../Items" as Items

GameEndPopup {
    component Centered: PlainText { width: 900; horizontalAlignment: Text.AlignHCenter }
    component Gain: Rectangle {
        property alias icon: icon.name
        property alias label: label
        property alias line: line       // code enlarges this part, but not the plate

        width: 358
        height: 124
        radius: 40
        color: Theme.night

        Row {
            id: line
            anchors.centerIn: parent
            spacing: 18
            Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; width: 84 }
            PlainText { id: label; anchors.verticalCenter: parent.verticalCenter; width: Math.min(implicitWidth, 230); font.pixelSize: 64; smallest: 40 }
        }
    }
    // The x at which the coin of a step, from 1 to 5, lies on the score's bar
    function placeOnBar(step) { return 70 + 28 + 704 * step / 5 }

    property bool isMultiplierOffered: false

    id: popup
    fillsParent: true

    PopupFrame {
        gives: true
        boxHeight: 1424
        closeButton.visible: false

        Icon { objectName: "imgRays"; x: 60; y: 74; width: 780; name: "Rays" }
        Centered { objectName: "txtTitle"; y: 64; height: 80; font.pixelSize: 64 }
        Centered { objectName: "txtRankTitle"; x: 40; y: 142; width: 820; height: 120; font.pixelSize: 104; smallest: 60; color: "#FAE356" }
        Items.AvatarView { objectName: "avatar"; x: 320; y: 334; width: 260; ring: Theme.you }
        Icon { objectName: "imgCrown"; x: 374; y: 240; width: 152; name: "👑" }
        Rectangle {
            id: badge
            objectName: "rankBadge"
            x: 510
            y: 520
            width: 84
            height: 84
            radius: 42
            color: Theme.ice
            border { width: 6; color: Theme.night }
            PlainText { objectName: "txtRank"; anchors.centerIn: parent; font.pixelSize: 44; color: Theme.on(badge.color) }
        }
        Centered { objectName: "txtScore"; y: 606; height: 124; font.pixelSize: 112 }
        Centered { y: 716; height: 52; font.pixelSize: 42; color: "#94C1E2"; LocalizedText { type: "GAME_END_SCORE" } }

        ProgressBar { objectName: "scoreSlider"; x: 70; y: 826; width: 760; height: 56 }
        Repeater {
            model: [[-60, 300], [120, 560], [40, 700], [10, 780], [50, 854]]
            Item { objectName: "coinPath"; x: modelData[0]; y: modelData[1] }
        }
        Repeater {
            model: 5
            Item { objectName: "coinPath"; x: popup.placeOnBar(index + 1); y: 854 }
        }
        Repeater {
            model: 5
            Icon {
                property bool isReached: false
                objectName: "coinObjects"
                width: isReached ? 100 : 84
                name: "coin"
                tint: isReached ? "white" : "#8FA3C4"
            }
        }
        Repeater {
            model: 5
            PlainText {
                property bool isReached: false
                objectName: "coinTexts"
                x: popup.placeOnBar(index + 1) - 60
                y: 910
                width: 120
                height: 50
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 38
                color: isReached ? Theme.chalk : Theme.ice
            }
        }
        Centered { objectName: "txtAnimScore"; y: 606; height: 124; font.pixelSize: 112; visible: false }

        Gain { x: 80; y: 992; icon: "trophy"; label.objectName: "txtTrophy" }
        Gain { x: 462; y: 992; icon: "coin"; line.objectName: "coinRewardContainer"; label.objectName: "txtCoin" }

        TileButton {
            objectName: "btnRewardMultiplier"
            x: 80
            y: 1160
            width: 250
            height: 192
            size: TileButton.L
            face: Theme.violet
            icon: "play"
            label.objectName: "txtRewardMultiplier"
            visible: popup.isMultiplierOffered
        }
        TileButton {
            objectName: "btnClaimRewards"
            x: popup.isMultiplierOffered ? 354 : 80
            y: 1160
            width: 820 - x
            height: 192
            size: TileButton.L
            LocalizedText { type: "MAIN_PAGE_TROPHY_BAR_CLAIM_REWARDS"; textCase: LocalizedText.TO_UPPER }
        }
        Item {
            objectName: "confettiObject"
            x: -90
            y: -248

            Repeater {
                model: [[70, 190, 20, 0], [150, 120, -30, 1], [330, 170, 60, 2], [560, 130, 10, 3], [800, 180, -50, 4], [960, 130, 30, 5], [1010, 260, 70, 0], [40, 420, 100, 3], [1030, 520, 15, 2], [230, 214, 80, 5],
                        [690, 206, -20, 1], [30, 700, 40, 4], [1036, 800, -60, 1], [900, 236, 45, 2], [176, 420, 30, 4], [880, 470, -15, 0], [200, 610, -40, 2], [850, 700, 75, 3], [260, 520, 15, 0], [800, 590, 50, 5]]
                Rectangle {
                    x: modelData[0]
                    y: modelData[1]
                    width: 34
                    height: 20
                    radius: 5
                    rotation: modelData[2]
                    color: Theme.seats[modelData[3]]
                }
            }
        }
    }
}
