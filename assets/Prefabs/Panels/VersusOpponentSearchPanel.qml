import QtQuick
import Brainwisp
import "../Items" as Items

VersusOpponentSearchPanel {
    // One half of the background, larger than half of the screen, so that it still covers that half when it is slanted
    component Half: TablePattern {
        x: -300
        width: panel.width + 600
        height: panel.height / 2 + 300
        rotation: -7
        smooth: true
    }
    component Edge: Rectangle { width: parent.width; antialiasing: true }

    id: panel
    fillsParent: true

    Item {
        objectName: "goBottomPart"
        width: panel.width
        height: panel.height

        Half {
            y: panel.height / 2 - 12
            transformOrigin: Item.Top
            ground: Theme.violet
            track: "#7B3BFF"
            Edge { y: -2; height: 16; color: "#9A69FF" }
        }
        SafeArea {
            Items.OpponentProfileVersusLayout { objectName: "opponentProfileLayout"; y: parent.height - 844; width: parent.width }
        }
    }
    Item {
        objectName: "goTopPart"
        width: panel.width
        height: panel.height

        Half {
            y: panel.height / 2 - 76 - height
            transformOrigin: Item.Bottom
            ground: Theme.blue
            track: "#1243E4"
            Edge { y: parent.height + 26; height: 30; color: Theme.night }
            Edge { y: parent.height - 2; height: 30; color: "#041E86" }
        }
        SafeArea {
            Items.OpponentProfileVersusLayout { objectName: "myProfileLayout"; isMyPlayer: true; y: 170; width: parent.width }
        }
    }
    Item {
        objectName: "goParticles"
        x: (panel.width - width) / 2
        y: (panel.height - height) / 2
        width: 1080
        height: 1920

        Repeater {
            model: [[250, 900, 54, 20, Theme.right], [180, 1010, 36, -30, Theme.trophy], [330, 1150, 44, 50, Theme.sky], [470, 1210, 30, 10, Theme.seats[0]],
                    [800, 780, 52, -20, Theme.seats[0]], [880, 900, 34, 35, Theme.right], [700, 680, 40, 12, Theme.sky], [560, 640, 30, -40, Theme.trophy],
                    [960, 800, 26, 60, Theme.chalk], [110, 930, 26, 15, Theme.chalk], [820, 1010, 40, 28, Theme.chalk]]
            Tile {
                x: modelData[0]
                y: modelData[1]
                width: modelData[2]
                height: width * 1.12
                radius: width * 0.28
                lip: width * 0.14
                rotation: modelData[3]
                face: modelData[4]
            }
        }
        Icon { x: 320; y: 710; width: 440; name: "DuelBurst" }
        PlainText { x: 320; y: 710; width: 440; height: 426; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 172; text: "VS"; rotation: -7 }
    }
    SafeArea {
        Item {
            objectName: "goButtons"
            x: (parent.width - width) / 2
            y: parent.height - 214
            width: Math.min(1000, parent.width - 2 * Theme.margin)
            height: 176

            TileButton {
                objectName: "btnCancel"
                width: 340
                height: parent.height
                face: Theme.sky
                LocalizedText { type: "VERSUS_OPPONENT_SEARCH_CANCEL_BUTTON" }
            }
            TileButton {
                objectName: "btnStart"
                x: 364
                width: parent.width - x
                size: TileButton.L
                icon: "play"
                LocalizedText { type: "VERSUS_OPPONENT_SEARCH_START_BUTTON"; textCase: LocalizedText.TO_UPPER }
            }
        }
    }
}
