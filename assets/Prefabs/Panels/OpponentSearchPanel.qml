import QtQuick
import Brainwisp
import "../Items" as Items

OpponentSearchPanel {
    id: panel
    fillsParent: true

    PageGround {}
    PlainText { objectName: "txtTitle"; y: 34; width: parent.width; height: 120; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.hero; smallest: 52 }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 178
        width: Math.min(1000, panel.width - 2 * Theme.margin)
        spacing: 26

        Items.OpponentProfileLayout { objectName: "myProfileLayout"; width: parent.width }
        Repeater {
            model: 9
            Items.OpponentProfileLayout { objectName: "mPlayerProfileLayouts"; width: parent.width }
        }
    }
    TileButton {
        objectName: "btnCancel"
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 78 }
        width: 540
        height: 148
        face: Theme.blue
        icon: "close"
        LocalizedText { type: "GAME_SCENE_OPPONENT_SEARCH_CANCEL_BUTTON" }
    }
}
