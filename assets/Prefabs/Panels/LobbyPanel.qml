import QtQuick
import Brainwisp
import "../Items" as Items

LobbyPanel {
    id: panel
    fillsParent: true

    TablePattern { anchors.fill: parent }
    AboveKeyboard {
        id: page

        Items.LobbyPlayersLayout {
            objectName: "mPlayers"
            x: page.width - width - 20
            y: header.height + 30
            height: chat.y + chat.floor - 30 - y
            opacity: chat.seatsShown
            visible: opacity > 0
        }
        Items.LobbyChatLayout {
            id: chat
            objectName: "mChat"
            y: header.height
            width: page.width
            height: page.height - y - (start.visible ? 220 : 0)
        }
        IgnoreSafeArea {
            visible: start.visible
            y: page.height - 220
            width: page.width
            height: 220
            changeTop: false
            Rectangle { anchors.fill: parent; color: Theme.night }
        }
        TileButton {
            id: start
            objectName: "btnStart"
            x: (page.width - width) / 2
            y: page.height - 212
            width: Math.min(1000, page.width - 2 * Theme.margin)
            size: TileButton.L
            icon: "play"
            LocalizedText { type: "VERSUS_OPPONENT_SEARCH_START_BUTTON" }
        }
    }
    PageHeader {
        id: header
        LocalizedText { type: "GAME_SCENE_LOBBY_PANEL_TITLE"; target: "title" }
        IconButton { objectName: "btnInviteFriend"; x: parent.width - 136; y: 20; width: 112; height: 120; face: Theme.sky; icon: "plus"; iconSize: 60 }
    }
}
