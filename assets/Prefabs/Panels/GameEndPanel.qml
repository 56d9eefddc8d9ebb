import QtQuick
import Brainwisp
import "../Items" as Items

GameEndPanel {
    property color winColor: Theme.you
    property color loseColor: Theme.felt
    readonly property real listWidth: Math.min(1000, width - 2 * Theme.margin)

    id: panel
    fillsParent: true

    PageGround {}
    ScrollArea {
        objectName: "rtContent"
        width: panel.width
        height: panel.height

        Column {
            x: (panel.width - width) / 2
            y: 156
            width: panel.listWidth
            spacing: 30

            Item {
                width: parent.width
                height: 234

                Tile {
                    id: title
                    objectName: "titleContainer"
                    width: parent.width
                    height: 224
                    radius: 48
                    lip: 16
                    face: ground.color
                    inlay: "#99FFFFFF"

                    Rectangle { id: ground; objectName: "imgTitleBackground"; visible: false; color: panel.loseColor }
                    PlainText {
                        objectName: "txtRank"
                        x: 56
                        width: parent.width - 56 - 40 - change.width - 40
                        height: parent.height
                        font.pixelSize: 78
                        smallest: 50
                        color: Theme.textOn(title.face)
                    }
                    Rectangle {
                        id: change
                        anchors { right: parent.right; rightMargin: 50; verticalCenter: parent.verticalCenter }
                        width: trophies.implicitWidth + 136
                        height: 96
                        radius: 36
                        color: Theme.night

                        Icon { x: 28; anchors.verticalCenter: parent.verticalCenter; width: 66; name: "trophy" }
                        PlainText { id: trophies; objectName: "txtDeltaTrophy"; x: 108; height: parent.height; font.pixelSize: 60 }
                    }
                }
                Tile {
                    objectName: "friendlyTitleContainer"
                    width: parent.width
                    height: 224
                    radius: 48
                    lip: 16
                    face: Theme.violet
                    inlay: "#99FFFFFF"

                    Icon { objectName: "betSprites"; x: 44; anchors.verticalCenter: parent.verticalCenter; width: 112 }
                    Icon { objectName: "betSprites"; x: parent.width - 156; anchors.verticalCenter: parent.verticalCenter; width: 112 }
                    PlainText {
                        objectName: "txtLoser"
                        x: 176
                        width: parent.width - 352
                        height: parent.height
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.Wrap
                        font.pixelSize: 60
                        smallest: 36
                    }
                }
            }
            Repeater {
                model: 10
                Items.GameEndMiniProfilePanel { objectName: "mGameEndPanelPlayerLayouts"; width: panel.listWidth }
            }
        }
    }
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: panel.width }

    IgnoreSafeArea {
        y: panel.height - 236
        width: panel.width
        height: 236
        changeTop: false

        Rectangle { anchors.fill: parent; color: Theme.night }
    }
    Item {
        x: (panel.width - width) / 2
        y: panel.height - 206
        width: panel.listWidth
        height: 176

        IconButton { objectName: "btnGoHomePage"; width: 200; height: parent.height; radius: 48; face: Theme.sky; icon: "home"; iconSize: 76 }
        TileButton {
            objectName: "btnGoNewGame"
            x: 224
            width: parent.width - x
            size: TileButton.L
            icon: "play"
            LocalizedText { type: "GAME_END_PANEL_NEW_GAME_BUTTON" }
            Finger { objectName: "playBtnTutorialAnim"; x: parent.width - 190; y: 90; clip: "point"; visible: false }
        }
        TileButton {
            objectName: "btnBackToLobby"
            width: parent.width
            size: TileButton.L
            icon: "back"
            LocalizedText { type: "GAME_END_PANEL_BACK_TO_LOBBY_BUTTON" }
        }
    }
}
