import QtQuick
import Brainwisp

LeagueListPromotionTitleLayout {
    component Arrow: Icon { y: (line.height - height) / 2; width: 48; name: "up" }

    id: line
    width: 1000
    height: 84

    Rectangle { anchors.fill: parent; radius: 42; color: Theme.night }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 26

        Arrow { objectName: "imgLeftArrow" }
        PlainText { objectName: "txtTitle"; width: Math.min(implicitWidth, line.width - 220); height: line.height; font.pixelSize: 38; smallest: 30 }
        Arrow { objectName: "imgRightArrow" }
    }
}
