import QtQuick
import Brainwisp
import "." as Items

ProfilePanelHeadToHeadItem {
    component Score: Tile {
        property alias label: label

        y: 76
        width: 152
        height: 200
        radius: 40
        lip: 10
        face: Theme.night
        rim: Theme.felt
        PlainText { id: label; x: 12; width: parent.width - 24; height: parent.height; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 124; smallest: 50 }
    }
    component Way: TileButton {
        x: (parent.width - width) / 2
        y: 378
        width: 640
        size: TileButton.L
        icon: "versus"
    }
    component Name: PlainText {
        y: 300
        width: 2 * (strip.edge + 112 - 28)
        height: 56
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 42
        smallest: 32
    }
    readonly property real edge: 72 - (1000 - width) * 0.2

    id: strip
    height: 600

    Tile {
        anchors.fill: parent
        radius: 56
        lip: 16
        face: Theme.violet
        inlay: "#59FFFFFF"

        Items.AvatarView { objectName: "avFirstPlayer"; x: strip.edge; y: 56; width: 224; ring: Theme.you }
        Items.AvatarView { objectName: "avSecondPlayer"; x: parent.width - width - strip.edge; y: 56; width: 224; ring: Theme.sky }
        Name { objectName: "txtFirstUsername"; x: 28; color: Theme.you }
        Name { objectName: "txtSecondUsername"; x: parent.width - width - 28 }
        Item {
            objectName: "goScores"
            anchors.fill: parent
            Score { x: parent.width / 2 - width - 12; rotation: -5; label { objectName: "txtFirstScore"; color: Theme.you } }
            Score { x: parent.width / 2 + 12; rotation: 5; label.objectName: "txtSecondScore" }
        }
        Way { objectName: "btnVsRequest"; LocalizedText { type: "FRIENDS_PANEL_FRIEND_ITEM_DUEL" } }
        Way { objectName: "btnRematch"; LocalizedText { type: "REMATCH" } }
        Way { objectName: "btnGoToActiveMatch"; LocalizedText { type: "VERSUS_MATCH_ALREADY_EXIST_POPUP_GO_TO_MATCH" } }
        SentMark { objectName: "goRematchSent"; x: (parent.width - width) / 2; y: 378; width: 640; height: 176; radius: 48 }
    }
}
