import QtQuick
import Brainwisp

DailyBoostersLayout {
    height: 144

    Tile {
        anchors.fill: parent
        radius: 44
        lip: 8
        inlay: Theme.seam

        Row {
            anchors.centerIn: parent
            spacing: 24
            Icon { anchors.verticalCenter: parent.verticalCenter; width: 72; name: "star"; tint: Theme.you }
            PlainText { anchors.verticalCenter: parent.verticalCenter; font.pixelSize: Theme.head; LocalizedText { type: "MAIN_PAGE_OPTIONS_BOOSTERS" } }
        }
    }
}
