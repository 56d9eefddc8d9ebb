import QtQuick
import Brainwisp
import "../Items" as Items
import "." as Panels

BoosterPanel {
    readonly property real column: Math.min(1000, width - 2 * Theme.margin)
    readonly property real edge: (width - column) / 2

    id: panel
    fillsParent: true

    PageGround {}
    IgnoreSafeArea {
        width: parent.width
        height: 128
        changeBottom: false

        Rectangle { anchors.fill: parent; color: Theme.night }
    }
    Items.BoosterPanelHeaderLayout { objectName: "mHeaderLayout"; x: panel.edge }
    IconButton {
        objectName: "btnOpenBoosterChat"
        x: panel.width - panel.edge - width + 16
        y: 8
        width: 112
        height: 112
        face: Theme.sky
        icon: "chat"
    }
    Items.TimerLayout {
        objectName: "mTimerLayout"
        x: panel.edge
        y: 156
        width: panel.column
    }
    Items.BoosterSlotsLayout {
        id: slots
        objectName: "mSlots"
        x: panel.edge
        y: players.hasTwoRows ? panel.height - 632 : 838
        width: panel.column
        isFlat: players.hasTwoRows
        hasTitle: !middle.visible           // the chosen booster waits in the title's place
        attackY: (players.hasTwoRows ? panel.height - 98 : panel.height - 270) - y
    }
    Items.MatchChatLayout {
        id: chat
        objectName: "mChat"
        analyticsEvent: "booster_panel"
        icon: "smile"
        iconSize: 60
        x: panel.width - panel.edge - 240 + 16
        y: 8
        width: 112
        height: 112
        drawer {
            x: (panel.width - chat.drawer.width) / 2 - chat.x
            y: 140
            transformOrigin: Item.TopRight
        }
    }
    // In front of the slots, so that its dark layer covers them while a target is chosen. Only the players' cards and the chosen slot then
    // stand above that layer.
    Items.BoosterPlayersLayout {
        id: players
        objectName: "mPlayers"
        infoY: hasTwoRows ? 1200 : 752
    }
    Item {
        // The chosen booster waits below the text that asks for a target, or beside it if there is no room below.
        readonly property bool isBeside: players.hasTwoRows && panel.height < 1920

        id: middle
        objectName: "myBoosterAnimMidTarget"
        visible: false
        x: panel.width / 2 - (isBeside ? 260 : 0)
        y: slots.y + (isBeside ? 84 : 64)
    }
    Panels.BoosterChatPanel { objectName: "mBoosterChatPanel" }
}
