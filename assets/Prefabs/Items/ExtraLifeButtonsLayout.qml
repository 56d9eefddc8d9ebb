import QtQuick
import Brainwisp

ExtraLifeButtonsLayout {
    property real gap: 92

    id: ways
    width: 1000
    height: 152

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: ways.gap

        TileButton {
            objectName: "btnExtraLifeAd"
            width: (ways.width - ways.gap) / 2
            height: ways.height
            face: Theme.violet
            icon: "play"
            LocalizedText { type: "EXTRA_LIFE_POPUP_WATCH_BUTTON"; textCase: LocalizedText.TO_UPPER }
        }
        TileButton {
            objectName: "btnExtraLifeGem"
            width: (ways.width - ways.gap) / 2
            height: ways.height
            face: free.visible ? Theme.right : Theme.paper
            currency: free.visible ? "" : "gem"
            label { objectName: "txtExtraLifeGemCost"; font.pixelSize: 60 }

            PlainText {
                id: free
                objectName: "goExtraLifeFreeText"
                anchors.centerIn: parent
                color: Theme.ink
                LocalizedText { type: "GAME_SCENE_BOOSTER_FREE_TEXT"; textCase: LocalizedText.TO_UPPER }
            }
        }
    }
}
