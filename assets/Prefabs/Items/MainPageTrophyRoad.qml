import QtQuick
import Brainwisp

MainPageTrophyRoad {
    property bool isCover: false        // the next reward is a cover: the picture shows a square cut out of it

    id: road
    height: 152

    Touchable {
        id: button
        objectName: "btnTrophyRoad"
        anchors.fill: parent

        Tile {
            anchors.fill: parent
            radius: 48
            lip: 8
            sunk: button.dip

            Icon {
                objectName: "imgTrophyRoadTrophy"
                x: 24
                y: 24
                width: 92
                name: "trophy"
            }
            PlainText {
                id: trophies
                objectName: "txtTrophyBar"
                x: 138
                y: 18
                width: Math.min(implicitWidth, 300)
                height: 50
                font.pixelSize: 40
                color: Theme.you
            }
            PlainText {
                id: next
                visible: reward.text !== "" && reward.shortest < reward.room - width        // hidden if a long name of the reward needs the room
                x: reward.x - width - 10
                y: 18
                height: 50
                running: true
                font.pixelSize: 34
                color: Theme.ice
                LocalizedText { type: "MAIN_PAGE_TROPHY_NEXT_REWARD_LABEL" }
            }
            PlainText {
                readonly property real room: bar.width - trophies.width - 40
                readonly property real shortest: implicitWidth * smallest / font.pixelSize

                id: reward
                objectName: "txtTrophyRoadNextReward"
                x: bar.x + bar.width - width
                y: 18
                width: Math.min(implicitWidth, room - (next.visible ? next.width : 0))
                height: 50
                font.pixelSize: 36
                smallest: 28
            }
            ProgressBar {
                id: bar
                objectName: "rtTrophyBar"
                x: 138
                y: 82
                width: parent.width - 302

                PlainText {
                    objectName: "btnClaimTrophyRoadReward"
                    anchors.fill: parent
                    visible: false
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Theme.count
                    color: Theme.ink
                    LocalizedText { type: "MAIN_PAGE_TROPHY_BAR_CLAIM_REWARDS" }
                }
            }
            Rectangle {
                x: parent.width - 134
                y: 14
                width: 116
                height: 116
                radius: 32
                color: Theme.night

                Rectangle {
                    objectName: "trophyRoadBarLight"
                    anchors.fill: parent
                    radius: 32
                    visible: false
                    color: Theme.you
                }
                Icon {
                    objectName: "imgTrophyRoadNextReward"
                    anchors.centerIn: parent
                    width: road.isCover ? 96 : 76
                    keepAspect: !road.isCover
                    cutRadius: road.isCover ? 24 : -1
                }
            }
        }
    }
}
