import QtQuick
import Brainwisp
import "." as Items

// A player of a match in the match history. Five of them fill the row; a sixth is cut off, which shows that the row can be scrolled.
ClassicMatchHistoryProfileItemLayout {
    width: 164
    height: 252

    Rectangle { objectName: "goMyPlayer"; anchors.fill: parent; radius: 32; color: Theme.night; border { width: 6; color: Theme.you } }
    Items.MatchHistoryPlayer {}
    Rectangle {
        objectName: "goCrown"
        x: 100
        y: 4
        width: 54
        height: 54
        radius: 27
        color: Theme.night

        Icon { anchors.centerIn: parent; width: 36; name: "crown"; tint: Theme.you }
    }
    Row {
        objectName: "goReward"
        x: (parent.width - width) / 2
        y: 198
        spacing: 6

        Icon { objectName: "imgReward"; anchors.verticalCenter: parent.verticalCenter; width: 38 }
        PlainText { objectName: "txtDeltaTrophy"; height: 46; font.pixelSize: 36 }
    }
}
