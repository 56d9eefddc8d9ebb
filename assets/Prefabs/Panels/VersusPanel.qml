import QtQuick
import Brainwisp
import "../Items" as Items
import "../Popups" as Popups

VersusPanel {
    id: panel
    fillsParent: true

    readonly property real room: Math.min(1080, width)
    readonly property real edge: (width - room) / 2
    readonly property real barTop: height - 260

    TablePattern { anchors.fill: parent }
    Items.MainHeaderLayout { objectName: "mMainHeaderLayout"; width: parent.width }

    Items.QuestionItemsContainerLayout {
        objectName: "mQuestionItemsContainerLayout"
        y: 556
        width: parent.width
        height: chat.y - y - 20
    }
    Items.VersusPlayersLayout { objectName: "mVersusPlayersLayout"; x: panel.edge + 40; y: 156; width: panel.room - 80 }
    Items.RoundResultsLayout { objectName: "mRoundResultsLayout"; x: panel.edge; y: 436; width: panel.room }
    Items.MiniChatListLayout {
        id: chat
        objectName: "mMiniChatListLayout"
        x: panel.edge + 40
        y: panel.barTop - 384
        width: panel.room - 80
        height: 360
    }
    Items.VersusOptionsLayout { x: panel.edge + panel.room - 40 - width; y: 424 }      // in front of the questions, since its menu opens over them

    IgnoreSafeArea {
        y: panel.barTop
        width: panel.width
        height: 260
        changeTop: false
        Rectangle {
            anchors.fill: parent
            color: Theme.night
            Rectangle { width: parent.width; height: 4; color: Theme.felt }
        }
    }
    Item {
        x: panel.edge + 40
        y: panel.barTop + 36
        width: panel.room - 80
        height: 188

        IconButton { objectName: "btnBack"; width: 168; height: 188; icon: "back"; iconSize: 72 }
        TileButton {
            objectName: "btnPlay"
            x: 192
            width: parent.width - 384
            height: 188
            size: TileButton.L
            icon: "play"
            LocalizedText { type: "PLAY" }

            Finger { objectName: "animBtnStartHandTutorial"; x: parent.width - 150; y: 90; visible: false }
        }
        TileButton {
            objectName: "btnMoreGames"
            x: 192
            width: parent.width - 384
            height: 188
            size: TileButton.L
            face: Theme.violet
            label.font.pixelSize: 52
            visible: false
            LocalizedText { type: "VERSUS_PANEL_MORE_GAMES" }

            Finger { objectName: "animBtnMoreGamesHandTutorial"; x: parent.width - 150; y: 90; visible: false }
        }
        IconButton {
            objectName: "btnChat"
            x: parent.width - width
            width: 168
            height: 188
            face: Theme.sky
            icon: "chat"
            iconSize: 72

            Badge { objectName: "unreadBadge"; visible: false; label.objectName: "txtUnread" }
        }
    }
    Popups.VersusTransitionPopup { objectName: "mVersusTransitionPopup"; visible: false }
}
