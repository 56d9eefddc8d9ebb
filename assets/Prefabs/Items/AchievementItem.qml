import QtQuick
import Brainwisp

AchievementItemLayout {
    width: parent ? parent.width : 0
    height: texts.height + 84

    Tile {
        anchors.fill: parent
        radius: 44
        lip: 12

        Column {
            id: texts
            x: 36
            y: 32
            width: coins.x - x - 32
            spacing: 16

            PlainText { objectName: "txtAchievementTitle"; width: parent.width }
            PlainText {
                objectName: "txtAchievement"
                width: parent.width
                running: true
                wrapMode: Text.Wrap
                font.pixelSize: 36
                lineHeight: 1.1
                color: Theme.ice
            }
            ProgressBar {
                objectName: "slAchievementProgress"
                width: parent.width
                height: 52
                PlainText {
                    objectName: "txtAchievementProgress"
                    anchors.centerIn: parent
                    font.pixelSize: Theme.count
                    color: parent.part > 0.5 ? Theme.ink : Theme.chalk
                }
            }
        }
        Rectangle {
            id: coins
            x: parent.width - width - 32
            anchors.verticalCenter: parent.verticalCenter
            width: 196
            height: 172
            radius: 36
            color: Theme.night

            Icon { x: (parent.width - width) / 2; y: 20; width: 76; name: "coin" }
            PlainText { objectName: "txtCoinsCount"; x: 12; y: 104; width: parent.width - 24; horizontalAlignment: Text.AlignHCenter; smallest: 32 }
        }
    }
}
