import QtQuick
import Brainwisp
import "." as Items

VersusPlayersLayout {
    component Score: PlainText {
        y: 34
        width: Math.min(190, plate.x - 172)
        height: 76
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 68
        smallest: 44
        color: Theme.you
    }
    component Name: PlainText {
        y: 182
        width: (strip.width - plate.width) / 2 - 32
        height: 44
        font.pixelSize: Theme.small
        smallest: Theme.count
    }
    component Wins: Row {
        property string slot
        property string crown

        id: wins
        y: 118
        spacing: 6
        Repeater {
            model: 4
            Rectangle {
                objectName: wins.slot
                width: 44
                height: 44
                radius: 22
                color: Theme.night

                Rectangle {
                    objectName: wins.crown
                    anchors.fill: parent
                    radius: 22
                    color: Theme.you
                    Icon { anchors.centerIn: parent; width: 30; name: "crown"; tint: Theme.ink }
                }
            }
        }
    }

    id: strip
    width: 1000
    height: 250

    Item {
        objectName: "rtThis"
        anchors.fill: parent

        Tile { anchors.fill: parent; radius: 48; lip: 14 }

        Items.AvatarView { objectName: "avMyPlayer"; x: 24; y: 18; width: 148; ring: Theme.you }
        Score { objectName: "txtMyScore"; x: (172 + plate.x - width) / 2 }
        Wins { x: (172 + plate.x - width) / 2; slot: "mMyRoundResultItem"; crown: "goMyWinIcon" }
        Name { objectName: "txtMyUsername"; x: 24 }

        Rectangle {
            id: plate
            x: (parent.width - width) / 2
            y: 30
            width: 220
            height: 176
            radius: 48
            color: Theme.night

            PlainText {
                objectName: "txtRound"
                x: 12
                y: 20
                width: parent.width - 2 * x
                height: 48
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: 38
                smallest: Theme.count
                color: Theme.ice
            }
            PlainText { objectName: "txtMyGameScore"; x: 12; y: 76; width: 70; height: 72; horizontalAlignment: Text.AlignRight; font.pixelSize: 64 }
            PlainText { x: 82; y: 76; width: 56; height: 72; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 56; text: "–" }
            PlainText { objectName: "txtOppGameScore"; x: 138; y: 76; width: 70; height: 72; font.pixelSize: 64 }
        }

        Touchable {
            objectName: "btnOppAvatar"
            x: parent.width - 172
            y: 18
            width: 148
            height: 157

            Items.AvatarView { objectName: "avOppPlayer"; width: 148; ring: "#B98CFF" }
            Counter {
                objectName: "goAvatarQuestion"
                width: 148
                ring: Theme.seam
                field.color: Theme.night
                figure { name: "help"; tint: Theme.ice }
                figureSize: 0.5
            }
        }
        Score { objectName: "txtOppScore"; x: (strip.width - 172 + plate.x + plate.width - width) / 2 }
        Wins { x: (strip.width - 172 + plate.x + plate.width - width) / 2; slot: "mOppRoundResultItem"; crown: "goOppWinIcon" }
        Name { objectName: "txtOppUsername"; x: strip.width - 24 - width; horizontalAlignment: Text.AlignRight }

        BoosterUsingBubbleLayout {
            objectName: "mLeftBoosterUsingBubbleLayout"
            x: strip.width - 94
            y: -24
            width: 112
            height: 112
            scale: 0

            Rectangle {
                anchors.fill: parent
                radius: 56
                color: Theme.paper
                border { width: 6; color: Theme.violet }
                Icon { objectName: "imgBooster"; anchors.centerIn: parent; width: 72 }
            }
        }
    }
}
