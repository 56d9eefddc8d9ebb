import QtQuick
import Brainwisp
import "../Items" as Items

LeaguesPanel {
    id: panel
    fillsParent: true

    PageGround {}
    Column {
        readonly property real room: panel.height - header.y - header.height

        x: (panel.width - width) / 2
        y: header.y + header.height + (room - height) / 2
        width: Math.min(1000, panel.width - 2 * Theme.margin)
        spacing: Math.min(40, (room - 6 * 220) / 7)

        Repeater {
            model: 6
            Items.LeagueSelectionButtonLayout { objectName: "mLeaguesSelectionButtonLayouts"; width: parent ? parent.width : 0 }
        }
    }
    PageHeader { id: header; y: 128; backButton.objectName: "btnClose"; LocalizedText { type: "LEAGUES_PANEL_TITLE"; target: "title" } }
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: parent.width }
}
