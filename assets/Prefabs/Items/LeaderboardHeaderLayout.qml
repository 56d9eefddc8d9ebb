import QtQuick
import Brainwisp

LeaderboardHeaderLayout {
    id: header
    height: 160

    Column {
        anchors.verticalCenter: parent.verticalCenter
        width: header.width

        PlainText { objectName: "txtTitle"; width: parent.width; height: 66; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 56; smallest: 42 }
        Item {
            objectName: "remainingTimeContainer"
            width: parent.width
            height: 44
            PlainText { objectName: "txtReminingTime"; anchors.fill: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 34; color: Theme.ice }
        }
    }
}
