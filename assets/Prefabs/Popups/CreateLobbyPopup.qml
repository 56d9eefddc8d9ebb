import QtQuick
import Brainwisp

CreateLobbyPopup {
    id: popup
    fillsParent: true

    PopupFrame {
        boxHeight: 900
        titleLabel.data: LocalizedText { type: "GAME_SCENE_CREATE_LOBBY_PANEL_CREATE_LOBBY_TITLE" }

        TileButton {
            objectName: "btnCreateLobby"
            x: 80
            y: 190
            width: parent.width - 160
            size: TileButton.L
            icon: "plus"
            LocalizedText { type: "GAME_SCENE_CREATE_LOBBY_PANEL_CREATE_LOBBY_BUTTON" }
        }
        Rectangle { x: 80; y: 430; width: parent.width - 160; height: 4; color: Theme.paperRim }
        PlainText {
            x: 80
            y: 470
            width: parent.width - 160
            height: 70
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.head
            color: Theme.ink
            LocalizedText { type: "GAME_SCENE_CREATE_LOBBY_PANEL_ENTER_KEY_TITLE" }
        }
        Field { objectName: "ifAccessKey"; x: 80; y: 560; width: parent.width - 160; input.horizontalAlignment: TextInput.AlignHCenter; maximumLength: 40 }
        TileButton { objectName: "btnJoinLobby"; x: 80; y: 706; width: parent.width - 160; face: Theme.sky; LocalizedText { type: "GAME_SCENE_CREATE_LOBBY_PANEL_JOIN_LOBBY_BUTTON" } }
    }
}
