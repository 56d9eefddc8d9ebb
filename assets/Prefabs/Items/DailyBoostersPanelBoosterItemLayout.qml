import QtQuick
import Brainwisp

DailyBoostersPanelBoosterItemLayout {
    width: 176
    height: 184

    Tile {
        anchors.fill: parent
        radius: 44
        inlay: Theme.seam

        Icon { objectName: "imgBooster"; anchors.centerIn: parent; width: 116 }
    }
}
