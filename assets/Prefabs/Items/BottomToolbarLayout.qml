import QtQuick
import Brainwisp

BottomToolbarLayout {
    component ToolButton: Touchable {
        property alias text: label.text
        property alias icon: picture.name
        property alias badge: badge
        readonly property bool isCurrent: Math.abs(mark.x + mark.width / 2 - x - width / 2) < width / 2

        id: button
        width: buttons.width / 5
        height: buttons.height

        Item {
            x: (parent.width - width) / 2
            y: 18 + 4 * button.dip
            width: 116
            height: 84

            Icon {
                id: picture
                anchors.centerIn: parent
                width: 66
                tint: button.isCurrent ? Theme.ink : Theme.ice
            }
            Badge { id: badge; x: 78; visible: false }      // with more digits it grows to the right, away from the icon
        }
        PlainText {
            id: label
            x: 10
            y: 104 + 4 * button.dip
            width: parent.width - 20
            height: 48
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 34
            smallest: 32
            color: button.isCurrent ? Theme.ink : Theme.ice
        }
    }

    id: bar
    height: 184

    IgnoreSafeArea {
        width: bar.width
        height: bar.height
        changeTop: false

        Rectangle {
            anchors.fill: parent
            color: Theme.night
        }
        Rectangle {
            width: parent.width
            height: 4
            color: Theme.felt
        }
    }
    Item {
        id: buttons
        x: (bar.width - width) / 2
        width: Math.min(1240, bar.width) - 24
        height: bar.height

        Tile {
            id: mark
            objectName: "imgSelectedMenuBackground"
            y: -14
            width: buttons.width / 5 - 11
            height: 172
            face: Theme.you
        }
        ToolButton {
            objectName: "btnShop"
            icon: "shop"
            badge.label.objectName: "txtRewardCount"
            LocalizedText { type: "MAIN_PAGE_NAVIGATION_MARKET_BUTTON" }
        }
        ToolButton {
            objectName: "btnChat"
            x: width
            icon: "versus"
            badge.label.objectName: "txtVersusCount"
            LocalizedText { type: "MAIN_PAGE_TOOLBAR_ITEM_VERSUS" }
        }
        ToolButton {
            objectName: "btnPlay"
            x: 2 * width
            icon: "home"
            LocalizedText { type: "MAIN_PAGE_NAVIGATION_PLAY_BUTTON" }
        }
        ToolButton {
            objectName: "btnLobby"
            x: 3 * width
            icon: "social"
            badge.label.objectName: "txtMessageCount"
            LocalizedText { type: "MAIN_PAGE_TOOLBAR_ITEM_SOCIAL" }
        }
        ToolButton {
            objectName: "btnEvents"
            x: 4 * width
            icon: "events"
            LocalizedText { type: "MAIN_PAGE_NAVIGATION_EVENTS_BUTTON" }
        }
    }
}
