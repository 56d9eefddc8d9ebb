import QtQuick
import Brainwisp
import "." as Items

VersusSessionItemLayout {
    component Score: Rectangle {
        property alias score: score
        property alias what: what.type

        width: 178
        height: 124
        radius: 36
        color: Theme.night

        PlainText { x: 12; y: 12; width: parent.width - 24; height: 44; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.count; smallest: 20; color: Theme.ice; LocalizedText { id: what } }
        PlainText { id: score; x: 12; y: 56; width: parent.width - 24; height: 56; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Theme.label; smallest: 30 }
    }

    id: row
    width: 1000
    height: 176

    Touchable {
        id: button
        objectName: "btnThis"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            lip: 8
            sunk: button.dip

            Touchable {
                objectName: "btnAvatar"
                x: 22
                y: 24
                width: 118
                height: 118
                Items.AvatarView { objectName: "imgAvatar"; width: 118 }
            }
            PlainText {
                objectName: "txtNickname"
                x: 162
                y: info.visible ? 22 : 54
                width: all.x - x - 20
                height: 60
                font.pixelSize: Theme.body
                smallest: 32
            }
            Item {
                id: info
                objectName: "goInfoContainer"
                x: 162
                y: 84
                width: all.x - x - 20
                height: 60

                PlainText { id: you; objectName: "goYouText"; width: visible ? implicitWidth + 12 : 0; height: 60; font.pixelSize: Theme.small; color: Theme.ice; LocalizedText { type: "YOU" } }
                PlainText {
                    objectName: "txtInfo"
                    x: you.width
                    width: time.x - x - 12
                    height: 60
                    maximumLineCount: 1
                    running: true
                    font.pixelSize: Theme.small
                }
                Icon { objectName: "imgChatMessage"; x: you.width; y: 2; width: 56 }
                PlainText { id: time; objectName: "txtInfoTime"; x: parent.width - width; width: implicitWidth; height: 60; running: true; font.pixelSize: Theme.count; color: Theme.ice }
            }
            Score { id: all; x: parent.width - 2 * width - 40; y: 22; score.objectName: "txtAllGamesScoreText"; what: "VERSUS_OPPONENTS_ALL_GAMES" }
            Score { x: parent.width - width - 24; y: 22; score.objectName: "txtLastGameScoreText"; what: "VERSUS_OPPONENTS_LAST_GAME" }
        }
    }
}
