import QtQuick
import Brainwisp
import "../Items" as Items

VersusGameEndPanel {
    component Title: PlainText {
        x: 150
        y: 146
        width: panel.width - 300
        height: 140
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 112
        smallest: 64
        color: Theme.ice
    }
    component Gain: Rectangle {
        property alias icon: icon.name
        property alias label: label

        width: (parent.width - 32) / 2
        height: 124
        radius: 40
        color: Theme.night

        Row {
            anchors.centerIn: parent
            spacing: 20
            Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; width: 88 }
            PlainText { id: label; anchors.verticalCenter: parent.verticalCenter; width: Math.min(implicitWidth, 320); font.pixelSize: 72 }
        }
    }

    id: panel
    fillsParent: true

    PageGround {}
    IconButton { objectName: "btnBack"; x: 24; y: 148; width: 112; height: 120; icon: "back" }
    IconButton { objectName: "btnInfo"; x: panel.width - 136; y: 148; width: 112; height: 120; icon: "info" }
    Title { objectName: "goLoseResultTextContainer"; LocalizedText { type: "VERSUS_LIST_ITEM_YOU_LOST" } }
    Title { objectName: "goDrawResultTextContainer"; LocalizedText { type: "VERSUS_PANEL_ROUND_RESULT_DRAW" } }

    Item {
        id: room
        x: (panel.width - width) / 2
        width: Math.min(1000, panel.width - 2 * Theme.margin)
        height: panel.height

        Repeater {
            model: 2
            Items.VersusGameEndPlayerLayoutNew {
                objectName: "mVersusGameEndPlayersLayout"
                isMine: index === 0
                x: index * (room.width - width)
                y: 306
                width: (room.width - 32) / 2
            }
        }
        Row {
            y: 1094
            width: parent.width
            spacing: 32
            Gain { icon: "trophy"; label.objectName: "txtTrophyReward" }
            Gain { icon: "coin"; label.objectName: "txtCoinReward" }
        }
        Items.MiniChatListLayout {
            y: 1254
            width: parent.width
            height: panel.height - 306 - y
        }
    }

    // The title lies over the players' cards, and lets touches through to them
    Item {
        objectName: "goWinResultTextContainer"
        x: (panel.width - 1080) / 2
        width: 1080

        Title { x: 150; width: 780; color: Theme.you; LocalizedText { type: "VERSUS_LIST_ITEM_YOU_WON" } }
        Repeater {
            model: [[70, 330, 20, 0], [210, 300, -30, 4], [330, 290, 60, 6], [480, 330, 10, 3], [720, 304, -50, 2], [900, 190, 30, 5], [1010, 330, 70, 0], [20, 520, 100, 3], [250, 196, 15, 6], [830, 260, 80, 5], [16, 860, -20, 4], [1040, 250, 40, 2]]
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
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: panel.width }

    IgnoreSafeArea {
        y: panel.height - 260
        width: panel.width
        height: 260
        changeTop: false

        Rectangle { anchors.fill: parent; color: Theme.night }
        Rectangle { width: parent.width; height: 4; color: Theme.felt }
    }
    Item {
        x: room.x
        y: panel.height - 222
        width: room.width
        height: 188

        IconButton { objectName: "btnMainPage"; width: 168; height: parent.height; radius: 48; face: Theme.sky; icon: "home"; iconSize: 76 }
        TileButton {
            objectName: "btnRematch"
            x: 192
            width: parent.width - 384
            height: parent.height
            size: TileButton.L
            icon: "refresh"
            LocalizedText { type: "REMATCH" }
        }
        TileButton {
            objectName: "btnGoToActiveMatch"
            x: 192
            width: parent.width - 384
            height: parent.height
            size: TileButton.L
            LocalizedText { type: "VERSUS_MATCH_ALREADY_EXIST_POPUP_GO_TO_MATCH" }
        }
        SentMark { objectName: "goRematchSent"; x: 192; width: parent.width - 384; height: parent.height }
        IconButton { objectName: "btnChat"; x: parent.width - width; width: 168; height: parent.height; radius: 48; face: Theme.sky; icon: "chat"; iconSize: 76 }
    }
}
