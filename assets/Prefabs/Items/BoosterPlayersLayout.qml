import QtQuick
import Brainwisp
import "." as Items

BoosterPlayersLayout {
    readonly property real column: Math.min(1000, width - 2 * Theme.margin)
    readonly property real cardWidth: (column - 4 * 10) / 5
    readonly property bool hasTwoRows: playerCount > 5
    property real infoY

    component Info: Rectangle {
        property alias title: label.text
        property alias label: label

        x: (parent.width - width) / 2
        y: players.infoY
        width: label.implicitWidth + 48
        height: 66
        radius: 33
        color: Theme.night
        PlainText { id: label; anchors.centerIn: parent; font.pixelSize: Theme.small }
    }

    id: players
    fillsParent: true

    Repeater {
        model: 10
        Item {
            objectName: "mPlayerPlace"
            x: (players.width - players.column) / 2 + (players.cardWidth + 10) * (index % 5 + Math.max(0, 5 - players.playerCount) / 2)
            y: 304 + 450 * Math.floor(index / 5)
            width: players.cardWidth
            height: 430
        }
    }
    Info {
        visible: !players.hasTwoRows && !target.visible
        LocalizedText { type: "GAME_SCENE_BOOSTER_PANEL_USAGE_INFO"; target: "title" }
    }
    Repeater {
        model: 10
        Items.BoosterPanelPlayerLayout { objectName: "mBoosterPanelPlayerLayout"; width: players.cardWidth }
    }

    // ---- While a target is chosen
    IgnoreSafeArea {
        objectName: "mFade"
        width: players.width
        height: players.height
        Rectangle { objectName: "imgBoosterSelectionFadePanel"; anchors.fill: parent }
    }
    Info {
        id: target
        objectName: "mTargetInfo"
        label.color: Theme.you
        LocalizedText { type: "GAME_SCENE_BOOSTER_PANEL_TARGET_INFO"; target: "title" }
    }
}
